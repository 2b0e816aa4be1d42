import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { novidadesDemais } from "./old-browsers.ts";

// Names what breaks the house. A room imports only from those above it in the table of ARCHITECTURE.md; and with the folder
// of a built game behind it: what the oldest browsers that the game promises could neither read nor do.

const raiz = join(import.meta.dirname, "..");
const tabela = readFileSync(join(raiz, "ARCHITECTURE.md"), "utf8").split("\n## Rules")[0];
const ordem = [...tabela.matchAll(/^\| `(\w+)` \|/gm)].map(([, sala]) => sala);

const salaDe = (arquivo: string): string => relative(join(raiz, "src"), arquivo).split("/")[0];
const faltas: string[] = [];

for (const item of readdirSync(join(raiz, "src"), { recursive: true, withFileTypes: true })) {
  const arquivo = join(item.parentPath, item.name);
  const sala = salaDe(arquivo);
  if (!item.isFile() || sala === item.name || !item.name.endsWith(".ts") || item.name.endsWith(".test.ts")) continue;
  const andar = ordem.indexOf(sala);
  if (andar < 0) faltas.push(`src/${sala} has no row in ARCHITECTURE.md`);
  for (const [, alvo] of readFileSync(arquivo, "utf8").matchAll(
    /(?:\bfrom|\bimport|\bimport\(|\bmodule) ?"(\.[^"]+)"/g,
  )) {
    const destino = salaDe(join(dirname(arquivo), alvo));
    if (ordem.indexOf(destino) > andar) faltas.push(`${relative(raiz, arquivo)} → ${alvo}`);
  }
}

const unicas = [...new Set(faltas)].sort();
if (unicas.length) {
  console.error(`These imports point up the ladder of ARCHITECTURE.md:\n${unicas.join("\n")}\n${unicas.length} in all`);
  process.exitCode = 1;
}

for (const pasta of process.argv.slice(2)) {
  const novas = novidadesDemais(pasta);
  if (!novas.length) continue;
  console.error(`Chrome 70 or Safari 15 don't know this in ${pasta}:\n${novas.join("\n")}`);
  process.exitCode = 1;
}
