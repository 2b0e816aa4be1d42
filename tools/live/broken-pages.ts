// Real pages race each other while a line breaks: npx tsx tools/live/broken-pages.ts [part of a scene's name]
import { servidorDeTeste } from "../../server/testing";
import { abreNavegador } from "../browser";
import { cenas, corre, corredor } from "./broken-scenes";

/**
 * Without an argument this is the empty string, which every scene's name includes, so all of them
 * run.
 */
const [nome = ""] = process.argv.slice(2);

const navegador = await abreNavegador();
const servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
const ana = await corredor(navegador, servidor, "Ana", 20);
const bia = await corredor(navegador, servidor, "Bia", 50);
const ruins: string[] = [];
for (const c of cenas().filter((cena) => cena.nome.includes(nome))) {
  // A scene that throws, for instance on a timeout, counts as failed and the next one still runs.
  // Only the first line of the error is kept, to fit the one line printed per scene.
  const r = await corre([ana, bia], c).catch((e: Error) => ({ ok: false, texto: e.message.split("\n")[0] }));
  console.log(r.ok ? "ok  " : "RUIM", c.nome.padEnd(28), r.texto);
  if (!r.ok) ruins.push(c.nome);
}
console.log(ruins.length ? `two winners, or no end: ${ruins.join(", ")}` : "one winner at most, everywhere");
await navegador.fecha();
await servidor.fecha();
process.exit(ruins.length ? 1 : 0);
