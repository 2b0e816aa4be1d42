/*
 * Builds the tyres from flat shapes, back to front: the lying stack, the opening of its top tyre,
 * then the upright wheel in front. Later shapes cover earlier ones, so the order of the calls is
 * the order of depth. The two helpers draw from the position they are given and keep no state.
 */
import type { Contexto } from "../../platform";
import { pxAnel, pxDisco } from "../../shell";
import { arco, caixaRedonda, elipse, pxR, pxRets, traco } from "../art";

/** Three worn tyres in a stack, and a wheel that leans on them. */
export function pneusGaragem(g: Contexto): void {
  pxR(g, 540, 196, 60, 5, "rgba(0,0,0,.4)");
  // Bottom tyre first: each is 16 px high but sits only 15 px above the last, so it covers the top
  // row of the one below.
  for (const [x, y] of [
    [547, 180],
    [549, 165],
    [547, 150],
  ]) {
    pneuDeitado(g, x, y);
  }
  // One looks down into the top one.
  elipse(g, "#34343c", 573, 151, 17, 2.6);
  elipse(g, "#16161a", 573, 151, 14, 2);
  elipse(g, "#060608", 573, 151.5, 10, 1.4);
  rodaEmPe(g, 558, 181);
}

function pneuDeitado(g: Contexto, x: number, y: number): void {
  caixaRedonda(g, "#0c0c10", x, y, 48, 16, 5);
  caixaRedonda(g, "#26262c", x + 0.5, y + 0.5, 47, 15, 4.5);
  for (let dx = 4; dx < 46; dx += 3) pxR(g, x + dx, y + 4, 1, 8, "#16161a");
  pxRets(g, [
    [x + 4, y + 1, 40, 1.5, "#34343c"],
    [x + 8, y + 1, 14, 0.5, "#4c4c56"],
    [x + 3, y + 13.5, 42, 1, "#0c0c10"],
  ]);
}

/** Steel wheel with a street tyre. */
function rodaEmPe(g: Contexto, cx: number, cy: number): void {
  pxDisco(g, cx, cy, 17, "#0c0c10");
  pxDisco(g, cx, cy, 16, "#26262c");
  pxAnel(g, cx, cy, 15, 16, "#3c3c46", 3.4, 4.9);
  // The marks end at 23 * 0.26 = 5.98 rad, short of the full turn of 6.28, so the last doesn't
  // land on the first.
  for (const [x, y] of arco(cx + 0.5, cy + 0.5, 14.5, 14.5, 0, 23 * 0.26, 23)) {
    pxR(g, Math.round(x - 0.5), Math.round(y - 0.5), 1, 1, "#0c0c10");
  }
  for (const [r, cor] of [
    [10, "#0c0c10"],
    [9, "#a9aeb8"],
    [7, "#6a707a"],
  ] as const) {
    pxDisco(g, cx, cy, r, cor);
  }
  for (let k = 0; k < 6; k++) {
    const a = 0.3 + 1.047 * k;
    traco(g, "#c9ced6", 2, [
      [cx + 0.5, cy + 0.5],
      [cx + 0.5 + 7 * Math.cos(a), cy + 0.5 + 7 * Math.sin(a)],
    ]);
  }
  pxDisco(g, cx, cy, 2, "#3a3d48");
  pxR(g, cx - 5, cy - 7, 3, 1, "#e8ecf2");
}
