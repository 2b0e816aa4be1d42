/*
 * Paints a stand from the hub down to the ground: three discs for the hub, then a column of
 * one-pixel rows that widens into a foot.
 */
import type { Contexto } from "../../platform";
import { pxDisco } from "../../shell";

/** A jack stand under a hub that has no wheel. */
export function cavalete(g: Contexto, x: number, yCubo: number, chao: number, r: number): void {
  x = Math.round(x);
  const yc = Math.round(yCubo);
  // At least four rows, even when the hub is at or below the ground, which also keeps the division
  // by h valid.
  const h = Math.max(4, chao - yc);
  const lb = Math.round(0.55 * r);
  const ret = (rx: number, ry: number, w: number, a: number, cor: string): void => {
    g.fillStyle = cor;
    g.fillRect(rx, ry, w, a);
  };
  pxDisco(g, x, yc, Math.max(3, Math.round(0.42 * r)), "#16151c");
  pxDisco(g, x, yc, Math.max(2, Math.round(0.34 * r)), "#4a4852");
  pxDisco(g, x, yc, Math.max(1, Math.round(0.12 * r)), "#9a98a6");
  for (let k = 0; k < h; k++) {
    // With r = 20 the half width grows from 2 towards 11.
    const w = Math.round(2 + ((lb - 2) * k) / h);
    const y = yc + k + 2;
    ret(x - w - 1, y, 2 * w + 3, 1, "#16151c");
    ret(x - w, y, 2 * w + 1, 1, k < 2 ? "#e0b02a" : "#a3302a");
  }
  ret(x - lb - 2, chao - 2, 2 * lb + 5, 2, "#16151c");
}
