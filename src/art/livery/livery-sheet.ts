/*
 * Draws a contact sheet: a grid of dressed cars, and below it logos and stickers enlarged. Three
 * sample lists pair a title with a function that dresses a build; the sheet joins them, and a
 * sample's position in the joined list decides its car, paint, number and cell.
 */
import { defaultBuild } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, K, OPACA, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { desenhaCarro } from "../car/car-drawer";
import { aplicaModeloPlot, MODELOS_PRONTOS } from "./ready-designs";
import { LOGOS_PLOT, type LogoPlot, logoPlot } from "./sponsor-logos";
import { ADESIVOS, LUGARES_ADESIVO } from "./sticker-table";
import { telaAdesivo } from "./stickers";
import { MODELOS_PLOT } from "./wrap-tables";

// Wraps, stickers and logos on one sheet, to be looked at while drawing them. Only development builds carry it.

const COLUNAS = 5;
const LARG = 330;
const ALT = 128;

const CARROS = ["fernao", "imperial_cupe", "lince", "astra", "kensei", "fusca", "bravio", "tropeira", "marola_perua"];
const PINTURAS = ["vermelho", "branco", "azul", "preto", "prata", "laranja", "roxo"];

/** One car of the sheet. */
type Amostra = readonly [titulo: string, veste: (id: string, b: Build) => void];

const classicos: readonly Amostra[] = Object.entries(MODELOS_PLOT).map(([m, nome]) => [
  "classico " + nome,
  (_, b) => {
    b.plot = { m };
  },
]);

const prontos: readonly Amostra[] = MODELOS_PRONTOS.map(({ id: mod, nome }) => [
  nome,
  (id, b) => {
    aplicaModeloPlot(id, b, mod);
  },
]);

/** Every sticker once, four to a car. */
const adesivados: readonly Amostra[] = [0, 4, 8, 12].map((de) => [
  "adesivos",
  (_, b) => {
    // The slice has no upper end: the places decide how many ids are taken, and a place past the
    // last sticker gets undefined.
    const ids = Object.keys(ADESIVOS).slice(de);
    b.visual = "serie";
    b.adesivos = Object.fromEntries(Object.keys(LUGARES_ADESIVO).map((lugar, i) => [lugar, ids[i]]));
    b.nomePorta = true;
    b.nomeP = "Ana Faísca";
  },
]);

function carro(g: CanvasRenderingContext2D, n: number, [titulo, veste]: Amostra): void {
  // Nine cars and seven paints share no factor, so a pairing comes back only after 63 samples: n =
  // 9 is the first car again, but in "azul".
  const id = CARROS[n % CARROS.length];
  const b: Build = { ...defaultBuild(id), paint: PINTURAS[n % PINTURAS.length], visual: "prep", num: n * 9 + 3 };
  // Dressing comes after the defaults, so a sample can replace them, as the sticker samples do
  // with visual.
  veste(id, b);
  const x = (n % COLUNAS) * LARG + 10;
  // Lower edge of the row less 12, which leaves room for the title: n = 7 stands at x 670, y 244.
  const y = (Math.floor(n / COLUNAS) + 1) * ALT - 12;
  desenhaCarro(g, id, b, x, y, { estatico: true });
  pxText(g, titulo, x, y + 4, "#1d1d22");
}

/** Wraps and stickers on cars; under them every logo and every sticker, enlarged. */
export function folhaDePlotagens(): Tela {
  const amostras = [...classicos, ...prontos, ...adesivados];
  const linhas = Math.ceil(amostras.length / COLUNAS);
  const [folha, g] = canvasDe(COLUNAS * LARG * K, (linhas * ALT + 90) * K, OPACA);
  g.scale(K, K);
  g.fillStyle = "#6f7a86";
  g.fillRect(0, 0, folha.width, folha.height);
  for (const [n, amostra] of amostras.entries()) carro(g, n, amostra);
  const telas = [
    ...(Object.keys(LOGOS_PLOT) as LogoPlot[]).map(logoPlot),
    ...Object.keys(ADESIVOS).map(telaAdesivo),
  ].filter((c) => c !== null);
  for (const [n, c] of telas.entries()) {
    // Thirteen to a row: n = 14 lands at x 135, 50 below the last row of cars.
    g.drawImage(c, 10 + (n % 13) * 125, linhas * ALT + 6 + Math.floor(n / 13) * 44, c.width * 1.5, c.height * 1.5);
  }
  return folha;
}
