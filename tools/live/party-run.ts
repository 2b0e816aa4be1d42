// A party of sixteen simulated drivers, an hour by default: npx tsx tools/live/party-run.ts [minutes] [seats] [seed]
import { festa } from "./party";

const [minutos = 60, vagas = 16, semente = 1] = process.argv.slice(2).map(Number);
console.log(await festa(semente, minutos, vagas === 8 ? 8 : 16));
