/*
 * Paints two kinds of wall writing straight onto a given canvas: thin tags built from single-pixel
 * strokes, whose shapes follow from the letter's index alone, and round letters whose colours come
 * from the caller's random source.
 */
import type { Contexto } from "../core";
import { pxDisco } from "../shell";
import { sorteia } from "./chance";
import type { PaletaCena } from "./palettes";
import { retCen } from "./sprites";

/** n tag letters, 5 px apart and `alt` to `alt` + 2 px tall. */
export function pixoCen(g: Contexto, x: number, y: number, n: number, cor: string, alt: number): void {
  g.fillStyle = cor;
  for (let i = 0; i < n; i++) {
    const xx = x + 5 * i;
    // Heights go round in threes: with `alt` 6 the letters are 6, 7, 8 and 6 px tall.
    const h = alt + ((7 * i) % 3);
    g.fillRect(xx, y, 1, h);
    g.fillRect(xx + 3, y + 2, 1, h - 2);
    g.fillRect(xx + 1, y, 1, 1);
    g.fillRect(xx + 2, y + 1, 1, 1);
    if (i % 2) g.fillRect(xx, y + Math.floor(h / 2), 4, 1);
  }
}

const SPRAY = ["#ff5a8a", "#39c8e8", "#ffd23a", "#7ae04a", "#b06aff", "#ff8a2a"];

/** Four bubble letters across a rectangle. */
export function grafiteCen(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  r: () => number,
  Pal: PaletaCena,
): void {
  const cores = [Pal.c(sorteia(r, SPRAY)), Pal.c(sorteia(r, SPRAY))];
  const meio = y + Math.round(h / 2);
  const raio = Math.round(h / 2);
  // Centres for a width of 100: 15, 38, 61 and 84 px from the left.
  const letras = [0, 1, 2, 3].map((i) => x + Math.round(w * (0.15 + 0.23 * i)));
  // All dark discs come before the coloured ones, so no outline covers a neighbour's fill; the
  // radii differ by 2 px, which leaves the rim.
  for (const cx of letras) pxDisco(g, cx, meio, raio + 1, Pal.c("#141418"));
  letras.forEach((cx, i) => {
    pxDisco(g, cx, meio, raio - 1, cores[(i + 1) % 2]);
  });
  for (let i = 0; i < 4; i++) retCen(g, Pal.c("#ffffff"), x + Math.round(w * (0.12 + 0.23 * i)), y + 2, 2, 1);
}
