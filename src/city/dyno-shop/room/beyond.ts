/*
 * Paints props at fixed positions left of x = 0 and from x = 648 on. There is no test of the
 * screen's width: what lies beyond the canvas simply isn't seen. Each prop is layered back to
 * front, and a single entry point paints them all.
 */
import type { Contexto } from "../../../platform";
import { pxDisco } from "../../../shell";
import { caixaHD, pxR, pxRets } from "../../art";

// What a wide screen shows beside the stage: tyres and the lift's column on the left, the compressor on the right.

function prateleiraDePneus(g: Contexto): void {
  // Each tyre's radius of 11 puts its centre 11 px above the board, and the step of 22 px makes
  // neighbours touch. The board comes after its tyres.
  for (const y of [96, 150]) {
    for (let k = 0; k < 5; k++) {
      for (const [r, cor] of [
        [11, "#0c0c12"],
        [10, "#26262c"],
        [5, "#3a3a42"],
        [3, "#14131a"],
      ] as const)
        pxDisco(g, -138 + 22 * k, y - 11, r, cor);
    }
    caixaHD(g, -150, y, 112, 6, "#5a5f6c");
  }
  for (const x of [-152, -40]) caixaHD(g, x, 90, 4, 106, "#3a3d48");
}

function colunaVermelha(g: Contexto): void {
  caixaHD(g, -28, 194, 18, 6, "#5a5f6c");
  caixaHD(g, -24, 40, 10, 156, "#c8201a");
  pxR(g, -23, 41, 2, 154, "#ee5a4a");
  pxR(g, -17, 41, 2, 154, "#7a140c");
  // Six bands of 2 px make the warning stripes from y = 120 to 132, yellow first.
  for (let i = 0; i < 6; i++) pxR(g, -23, 120 + 2 * i, 8, 2, i % 2 ? "#14131c" : "#e0b02a");
  caixaHD(g, -58, 176, 34, 4, "#8a909c");
  caixaHD(g, -26, 36, 14, 5, "#8a140e");
}

function compressor(g: Contexto): void {
  pxR(g, 650, 196, 64, 4, "#00000060");
  caixaHD(g, 648, 172, 62, 22, "#c8201a");
  pxR(g, 650, 174, 58, 2, "#e85a4a");
  pxR(g, 650, 188, 58, 2, "#7a1a14");
  caixaHD(g, 660, 158, 22, 14, "#3a3d48");
  for (let k = 0; k < 5; k++) pxR(g, 662, 160 + 2.5 * k, 18, 1, "#5a5f6c");
  pxDisco(g, 692, 164, 6, "#2a2d36");
  pxDisco(g, 692, 164, 4, "#8a909c");
  pxR(g, 692, 161, 0.5, 3, "#c8201a");
  for (const x of [654, 702]) {
    pxDisco(g, x, 196, 3, "#0c0c12");
    pxDisco(g, x, 196, 1, "#5a5f6c");
  }
}

function pilhaDePneus(g: Contexto): void {
  // The pile grows upwards from y = 182. The step of 14 is 1 px less than a tyre's height of 15,
  // so each tyre covers the upper edge of the one below and no gap shows.
  for (let i = 0; i < 4; i++) {
    const y = 182 - 14 * i;
    pxRets(g, [
      [724, y, 44, 15, "#0c0c10"],
      [724.5, y + 0.5, 43, 14, "#26262c"],
      [724.5, y + 0.5, 43, 0.5, "#3c3c46"],
    ]);
    for (let x = 727; x <= 763; x += 3) pxR(g, x, y + 3, 1.5, 9, "#18181e");
  }
}

export function foraDoPalco(g: Contexto): void {
  prateleiraDePneus(g);
  colunaVermelha(g);
  compressor(g);
  pilhaDePneus(g);
}
