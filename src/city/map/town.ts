import type { Contexto } from "../../platform";
import { VH } from "../../shell";
import { pxR, rngCena } from "../art";
import { casa, TELHADOS } from "./houses";
import { naObra } from "./plots";
import { arvore } from "./small-pieces";

// The town itself: all of it in design x, on a context moved to the stage, from `esq` to `dir`.

/** Where the screen ends on both sides of the 640 px stage. */
export interface Bordas {
  esq: number;
  dir: number;
}

const GRAMA = "#2b4f33";
export const ASFALTO = "#3b3a44";
const FAIXA = "#d8d4c4";
const AMARELA = "#e0b02a";

/** Left edges of the vertical streets, their width, and [top, height] of the others: a street and the avenue. */
export const RUAS_X = [170, 430] as const;
export const LARGURA = 14;
export const RUAS_Y = [
  [118, 14],
  [250, 22],
] as const;

/** Seeds the details of the houses. */
const DETALHES = 1954;

/** The blocks reach this far past the screen's borders. */
const SOBRA = 40;
const QUADRA_MIN = 20;
const QUADRAS_Y = [
  [-20, 118],
  [132, 250],
  [272, 380],
] as const;

export function grama(g: Contexto, { esq }: Bordas, W: number, R: () => number): void {
  pxR(g, esq, 0, W, VH, GRAMA);
  for (let i = 0; i < 2 * W; i++) {
    const cor = R() < 0.5 ? "#2f5838" : "#27482f";
    const x = Math.floor(R() * W);
    pxR(g, esq + x, Math.floor(R() * VH), 2, 1, cor);
  }
}

/** Left bank of the river at a height; it is so wide. */
const margem = (y: number): number => 26 + Math.round(10 * Math.sin(y / 46));
const RIO = 22;

/** Nobody builds in the water, nor right beside it. */
const noRio = (x: number, y: number, w: number, h: number): boolean =>
  [y, y + h].some((beira) => x < margem(beira) + RIO + 4 && margem(beira) - 4 < x + w);

/** The river that the town grew along; the streets cross it on bridges. */
export function rio(g: Contexto): void {
  for (let y = 0; y < VH; y += 2) {
    const x = margem(y);
    pxR(g, x - 2, y, RIO + 4, 2, "#a3946a");
    pxR(g, x, y, RIO, 2, "#1b466a");
    pxR(g, x + RIO - 4, y, 3, 2, "#285b83");
    if (y % 14 < 2) pxR(g, x + 4 + ((y * 5) % 11), y, 5, 0.5, "#3d7299");
  }
}

const TUFOS = ["#3c6a46", "#2f5638", "#437449"] as const;

/** Pavement and lawn of a block. */
function terreno(g: Contexto, x: number, y: number, w: number, h: number, D: () => number): void {
  pxR(g, x + 2, y + 2, w - 4, h - 4, "#7d7a86");
  for (let dx = 6; dx < w - 4; dx += 5) for (const dy of [2, h - 5]) pxR(g, x + dx, y + dy, 0.5, 3, "#6a6774");
  for (let dy = 6; dy < h - 4; dy += 5) for (const dx of [2, w - 5]) pxR(g, x + dx, y + dy, 3, 0.5, "#6a6774");
  pxR(g, x + 5, y + 5, w - 10, h - 10, "#35603e");
  for (let n = (w * h) / 45; n > 0; n--) {
    const dx = Math.floor(D() * 2 * (w - 12)) / 2;
    const dy = Math.floor(D() * 2 * (h - 11)) / 2;
    pxR(g, x + 5 + dx, y + 5 + dy, 1.5, 0.5, TUFOS[Math.floor(D() * TUFOS.length)]);
  }
}

/** Houses and trees on a loose grid. The order of R's draws is the town's plan; D is free for details. */
function casas(g: Contexto, x: number, y: number, w: number, h: number, R: () => number, D: () => number): void {
  for (let bx = x + 8; bx < x + w - 22; bx += 20 + Math.floor(R() * 10)) {
    for (let by = y + 8; by < y + h - 20; by += 22 + Math.floor(R() * 6)) {
      if (R() < 0.18) {
        if (!naObra(bx + 3, by + 3, 10, 12) && !noRio(bx + 3, by + 3, 10, 12)) arvore(g, bx + 8, by + 8, 5);
        continue;
      }
      const cores = TELHADOS[Math.floor(R() * TELHADOS.length)];
      const larg = 14 + Math.floor(R() * 6);
      const alt = 12 + Math.floor(R() * 5);
      if (!naObra(bx, by, larg, alt) && !noRio(bx, by, larg, alt)) casa(g, bx, by, larg, alt, cores, D);
    }
  }
}

export function* quadras(g: Contexto, { esq, dir }: Bordas, R: () => number): Generator<void> {
  const D = rngCena(DETALHES);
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
      terreno(g, x, y, w, h, D);
      casas(g, x, y, w, h, R, D);
      yield;
    }
  }
  // The houses step back, so that the places stand out.
  pxR(g, esq, 0, dir - esq, VH, "#1a143430");
}

export function ruas(g: Contexto, { esq, dir }: Bordas): void {
  for (const x of RUAS_X) pxR(g, x, 0, LARGURA, VH, ASFALTO);
  for (const [y, h] of RUAS_Y) pxR(g, esq, y, dir - esq, h, ASFALTO);
  for (let x = esq; x < dir; x += 10) pxR(g, x, 124, 5, 1, FAIXA);
  for (const x of RUAS_X) for (let y = 0; y < VH; y += 10) pxR(g, x + 6, y, 1, 5, FAIXA);
  for (let x = esq; x < dir; x += 12) for (const y of [260, 262]) pxR(g, x, y, 7, 1, AMARELA);
  for (const [y, h] of RUAS_Y) for (const beira of [y - 2, y + h]) pxR(g, margem(y) - 6, beira, RIO + 12, 2, "#9a96a6");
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
