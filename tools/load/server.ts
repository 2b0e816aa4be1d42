// One server of the game in a process of its own, started by house.ts. The settings come from the environment.
import { liga } from "../../server/main";
import { leAjustes } from "../../server/settings";

const { porta } = await liga(leAjustes(process.env));
process.send?.(`http://127.0.0.1:${porta}`);

/** Share of one core since the last question, %. */
let antes = { cpu: process.cpuUsage(), em: performance.now() };
process.on("message", () => {
  const { user, system } = process.cpuUsage(antes.cpu);
  const agora = performance.now();
  process.send?.((user + system) / 10 / (agora - antes.em));
  antes = { cpu: process.cpuUsage(), em: agora };
});
process.on("disconnect", () => process.exit());
