/*
 * Paints a small sign by laying the fill one pixel inside a full border rectangle, with a lighter
 * top row.
 */
import type { Contexto } from "../../platform";
import { pxText, claCor, retCen } from "../../shell";

/** A bordered sign, its text centred. */
export function placaCen(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  fundo: string,
  borda: string,
  txt?: string,
  corTxt = borda,
  e = 1,
): void {
  retCen(g, borda, x, y, w, h);
  retCen(g, fundo, x + 1, y + 1, w - 2, h - 2);
  retCen(g, claCor(fundo, 0.18), x + 1, y + 1, w - 2, 1);
  // With `h` 9 and `e` 1 the text starts 2 rows down.
  if (txt) pxText(g, txt, x + Math.round(w / 2), y + Math.round((h - 5 * e) / 2), corTxt, e, "center");
}
