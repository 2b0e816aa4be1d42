// Draws engines and engine bays into a picture, without a browser:
//   npx tsx tools/engine-bay.ts motor.png ap,v8 turbo=t58 ic=front     engines of families, with parts
//   npx tsx tools/engine-bay.ts cofre.png cofre:fernao,bravio          bays of cars
//   npx tsx tools/engine-bay.ts cofre.png cofre:ap,boxer               bays of the first car with such an engine
// "todos" stands for all of them, a part "zoom=3" for larger pixels, "colunas=2" for the width of the sheet.
import { writeFileSync } from "node:fs";
import { createCanvas, type Canvas } from "@napi-rs/canvas";
import { exemploDe, exemploDoCarro, folhaDeMotores3 } from "../src/bay3d";
import { CARS, MOTORES } from "../src/catalogue";
import type { Build } from "../src/core";
import { preparaArteNoNode } from "./art-in-node";

const [arquivo, quais = "todos", ...partes] = process.argv.slice(2);
if (!arquivo) throw new Error("para onde? npx tsx tools/engine-bay.ts motor.png ap turbo=t58");

preparaArteNoNode();
const { zoom = "1", colunas, falta, ...pecas } = Object.fromEntries(partes.map((p) => p.split("=")));
const build: Partial<Build> = falta ? { ...pecas, falta: falta.split(",") } : pecas;
const noCofre = quais.startsWith("cofre");
const nomes = quais.replace(/^cofre:?/, "") || "todos";
const ids = nomes === "todos" ? Object.keys(noCofre ? CARS : MOTORES) : nomes.split(",");
const exemplos = ids.map((id) => (Object.hasOwn(MOTORES, id) ? exemploDe(id, build) : exemploDoCarro(id, build)));

const inicio = performance.now();
const largura = Number(colunas ?? Math.min(ids.length, noCofre ? 6 : 5));
const folha = folhaDeMotores3(exemplos, noCofre, largura) as unknown as Canvas;
const ms = performance.now() - inicio;

const k = Number(zoom);
const grande = createCanvas(folha.width * k, folha.height * k);
const g = grande.getContext("2d");
g.imageSmoothingEnabled = false;
g.drawImage(folha, 0, 0, grande.width, grande.height);
writeFileSync(arquivo, grande.toBuffer("image/png"));
console.log(`${arquivo}: ${exemplos.length} desenhos, ${(ms / exemplos.length).toFixed(0)} ms cada um`);
