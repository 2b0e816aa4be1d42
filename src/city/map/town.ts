import type { Contexto } from "../../core";
import { VH } from "../../shell";
import { pxR } from "../art";
import { arvore, telhado } from "./small-pieces";

// The town itself: all of it in design x, on a context moved to the stage, from `esq` to `dir`.

/** Where the screen ends on both sides of the 640 px stage. */
export interface Bordas {
  esq: number;
  dir: number;
}

const GRAMA = "#2b4f33";
const ASFALTO = "#3b3a44";
const FAIXA = "#d8d4c4";
const AMARELA = "#e0b02a";

/** Left edges of the vertical streets, their width, and [top, height] of the others: a street and the avenue. */
const RUAS_X = [170, 430] as const;
const LARGURA = 14;
const RUAS_Y = [
  [118, 14],
  [250, 22],
] as const;

/** The blocks reach this far past the screen's borders. */
const SOBRA = 40;
const QUADRA_MIN = 20;
const QUADRAS_Y = [
  [-20, 118],
  [132, 250],
  [272, 380],
] as const;

/** Roofs, each with its dark edge. */
const TELHADOS = [
  ["#8a5a4a", "#5e3a30"],
  ["#6a6e86", "#44465a"],
  ["#9a8a6a", "#6a5e46"],
  ["#5a7a8a", "#3a5260"],
  ["#a06a4a", "#6e4630"],
  ["#7a6a8a", "#4e4460"],
] as const;

export function grama(g: Contexto, { esq }: Bordas, W: number, R: () => number): void {
  pxR(g, esq, 0, W, VH, GRAMA);
  for (let i = 0; i < 2 * W; i++) {
    const cor = R() < 0.5 ? "#2f5838" : "#27482f";
    const x = Math.floor(R() * W);
    pxR(g, esq + x, Math.floor(R() * VH), 2, 1, cor);
  }
}

/** Middle of the river at a height. */
const leito = (y: number): number => 30 + Math.round(10 * Math.sin(y / 46));

/** The town is built right over the river: it shows along the streets, under the bridges and between the blocks. */
export function rio(g: Contexto, { esq }: Bordas): void {
  for (let y = -4; y <= VH + 2; y += 2) {
    const a = leito(y) - 4 + esq;
    const b = leito(y) + 18;
    pxR(g, Math.min(a, b), y, Math.abs(b - a), 2, "#1d4f78");
  }
  for (let y = 0; y < VH; y += 2) {
    pxR(g, leito(y) + 14, y, 2, 2, "#2f6c9c");
    pxR(g, leito(y) + 16, y, 2, 2, "#c9b67a");
  }
}

/** Houses and trees on a loose grid. The order of the draws is the town's plan. */
function casas(g: Contexto, x: number, y: number, w: number, h: number, R: () => number): void {
  for (let bx = x + 8; bx < x + w - 22; bx += 20 + Math.floor(R() * 10)) {
    for (let by = y + 8; by < y + h - 20; by += 22 + Math.floor(R() * 6)) {
      if (R() < 0.18) {
        arvore(g, bx + 8, by + 8, 5);
        continue;
      }
      const [cor, escuro] = TELHADOS[Math.floor(R() * TELHADOS.length)];
      const larg = 14 + Math.floor(R() * 6);
      telhado(g, bx, by, larg, 12 + Math.floor(R() * 5), cor, escuro);
    }
  }
}

export function quadras(g: Contexto, { esq, dir }: Bordas, R: () => number): void {
  const colunas = [
    [esq - SOBRA, 58],
    [58, 170],
    [184, 430],
    [444, dir + SOBRA],
  ] as const;
  for (const [x, x2] of colunas) {
    const w = x2 - x;
    if (w < QUADRA_MIN) continue;
    for (const [y, y2] of QUADRAS_Y) {
      const h = y2 - y;
      pxR(g, x + 2, y + 2, w - 4, h - 4, "#7d7a86");
      pxR(g, x + 5, y + 5, w - 10, h - 10, "#35603e");
      casas(g, x, y, w, h, R);
    }
  }
}

export function ruas(g: Contexto, { esq, dir }: Bordas): void {
  for (const x of RUAS_X) pxR(g, x, 0, LARGURA, VH, ASFALTO);
  for (const [y, h] of RUAS_Y) pxR(g, esq, y, dir - esq, h, ASFALTO);
  for (let x = esq; x < dir; x += 10) pxR(g, x, 124, 5, 1, FAIXA);
  for (const x of RUAS_X) for (let y = 0; y < VH; y += 10) pxR(g, x + 6, y, 1, 5, FAIXA);
  for (let x = esq; x < dir; x += 12) for (const y of [260, 262]) pxR(g, x, y, 7, 1, AMARELA);
  // The avenue crosses the river.
  for (const y of [247, 273]) pxR(g, 14, y, 46, 2, "#9a96a6");
}

/** Trees of the pavements and gardens. */
const ARVORES = [
  [90, 140],
  [120, 168],
  [210, 228],
  [395, 160],
  [400, 300],
  [620, 300],
  [470, 300],
  [480, 232],
  [140, 210],
  [560, 330],
] as const;

export function arborizacao(g: Contexto): void {
  for (const [x, y] of ARVORES) arvore(g, x, y, 6);
}
