import type { Contexto } from "../../platform";
import { pxDisco, pxText } from "../../shell";
import { caixaHD, type Ponto, poligono, pontilhado, pxR, pxRets, traco } from "../art";

// What hangs on the back wall. The marks on the calendar, the trophies and the keys are drawn in every frame.

export function calendario(g: Contexto): void {
  pxR(g, 204.5, 75, 36, 42, "rgba(0,0,0,.28)");
  caixaHD(g, 203, 73, 36, 42, "#efe9d8");
  caixaHD(g, 203, 73, 36, 9, "#c8313a");
  for (const x of [211, 229]) {
    pxR(g, x, 70, 2, 6, "#1a1a20");
    pxR(g, x, 70, 0.5, 5, "#8a8e98");
  }
  pxText(g, "DESAFIOS", 221, 75.5, "#f2ead8", 1, "center");
  for (let c = 0; c < 5; c++) {
    for (let r = 0; r < 4; r++) {
      pxR(g, 206 + 6.5 * c, 86 + 6.5 * r, 5, 5, "#9a917c");
      pxR(g, 206 + 6.5 * c, 86 + 6.5 * r, 5, 0.5, "#c9c0a8");
    }
  }
}

export function flamula(g: Contexto): void {
  for (const x of [247, 288]) {
    traco(g, "#1a1a20", 0.5, [
      [267.5, 64],
      [x, 67],
    ]);
  }
  pxR(g, 267, 63, 1, 1.5, "#c9ced6");
  poligono(g, "rgba(0,0,0,.25)", [
    [248, 69],
    [291, 69],
    [269.5, 96],
  ]);
  poligono(g, "#1f8a3a", [
    [246, 67],
    [289, 67],
    [267.5, 94],
  ]);
  poligono(g, "#f2d21b", [
    [250, 69],
    [285, 69],
    [267.5, 90],
  ]);
  pxR(g, 246, 67, 43, 1.5, "#14131c");
  for (let i = 0; i < 5; i++) pxR(g, 254 + 6.5 * i, 67, 2, 2, "#f2f0e8");
  pxText(g, "BRASIL", 267.5, 72, "#1f4fa0", 1, "center");
}

export function prateleiraDeTrofeus(g: Contexto): void {
  pxR(g, 252, 125, 94, 3, "rgba(0,0,0,.28)");
  for (const x of [256, 334]) {
    caixaHD(g, x, 125, 4, 8, "#4a3420");
    pxR(g, x + 1, 131, 2, 1, "#2a1c10");
  }
  caixaHD(g, 250, 120, 94, 5, "#6a4a2e");
  for (let x = 254; x < 340; x += 13) pxR(g, x, 122 + (x % 2), 7, 0.5, "#543820");
}

/** A little house for the keys. */
export function casinhaDeChaves(g: Contexto): void {
  pxR(g, 348, 127, 30, 23, "rgba(0,0,0,.28)");
  caixaHD(g, 346, 124, 30, 24, "#7a5a3a");
  pontilhado(g, 347, 126, 28, 21, "#6a4a2e", 2);
  poligono(g, "#4a3420", [
    [344, 126],
    [361, 115],
    [378, 126],
  ]);
  poligono(g, "#8a6440", [
    [349, 125],
    [361, 117],
    [373, 125],
  ]);
  pxDisco(g, 361, 121, 1.5, "#e0b02a");
}

/** Fluorescent lamp under the beam. */
export function lampadaDoTeto(g: Contexto, noite: boolean): void {
  for (const x of [300, 340]) pxR(g, x, -4, 0.5, 5, "#1a1a20");
  caixaHD(g, 292, 1, 56, 4, "#e8e8ec");
  pxRets(g, [
    [294, 4.5, 52, 1.5, noite ? "#ffffff" : "#d8dce4"],
    [293, 4.5, 1, 1.5, "#5a5f6c"],
    [346, 4.5, 1, 1.5, "#5a5f6c"],
  ]);
}

const BLOCO = "#d8d2c2";
const BLOCO_W = 14;
const BLOCO_H = 16;

/** Middle of every breeze block of a band. */
function* meiosDosBlocos(x0: number, x1: number, y0: number, y1: number): Generator<Ponto> {
  for (let y = y0; y < y1; y += BLOCO_H) {
    for (let x = x0; x < x1; x += BLOCO_W) yield [x + BLOCO_W / 2, y + BLOCO_H / 2];
  }
}

/** The four triangles of a hole, whose cross is 1.5 px thick; `borda` moves their upper edges down. */
function furo(g: Contexto, cor: string, [cx, cy]: Ponto, borda = 0): void {
  for (const dx of [-1, 1]) {
    const x = cx + 0.75 * dx;
    poligono(g, cor, [
      [x, cy - 5.5 + 1.5 * borda],
      [x + 4 * dx, cy - 0.5],
      [x, cy - 0.5],
    ]);
    poligono(g, cor, [
      [x, cy + 1 + borda],
      [x + (4 - 0.8 * borda) * dx, cy + 1 + borda],
      [x, cy + 6],
    ]);
  }
}

/** What shows through it: the thickness of the block hides the upper edges of the sky. */
const ceuNoFuro = (g: Contexto, cor: string, meio: Ponto): void => furo(g, cor, meio, 0.5);

/** Breeze blocks over the box x0..x1, y0..y1, with the sky behind their holes. */
export function cobogosGaragem(g: Contexto, x0: number, x1: number, y0: number, y1: number, noite: boolean): void {
  pxR(g, x0 - 2, y0 - 2, x1 - x0 + 4, y1 - y0 + 4, "#8a8478");
  for (const meio of meiosDosBlocos(x0, x1, y0, y1)) {
    const [cx, cy] = meio;
    caixaHD(g, cx - 7, cy - 8, BLOCO_W, BLOCO_H, BLOCO, { luz: false });
    furo(g, "#6e685c", meio);
    ceuNoFuro(g, noite ? "#141c3e" : "#bfe0f4", meio);
    pxRets(g, [
      [cx - 6.5, cy - 7.5, 13, 0.5, "#ece6d8"],
      [cx - 6.5, cy + 7, 13, 0.5, "#a8a294"],
    ]);
  }
}

/** The day behind the holes: the roof's shade, which lies over the whole wall, doesn't reach the sky. */
export function luzNosCobogos(g: Contexto, x0: number, x1: number, y0: number, y1: number): void {
  for (const meio of meiosDosBlocos(x0, x1, y0, y1)) ceuNoFuro(g, "rgba(110,170,215,.42)", meio);
}
