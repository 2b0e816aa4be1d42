/*
 * Paints two kinds of street writing out of filled rectangles: thin strokes in one given colour,
 * and fat four-letter words stamped from the bits of the pixel font. Nothing is kept between
 * calls; the wall's position picks the word and the caller's generator the colours.
 */
import type { Contexto } from "../../platform";
import { FONTE } from "../pixel/glyphs";
import { sorteia } from "./chance";
import { escCor } from "./colours";
import type { PaletaCena } from "./palettes";
import { retCen } from "./sprites";

/** n tag letters, 5 px apart and `alt` to `alt` + 2 px tall. */
export function pixoCen(g: Contexto, x: number, y: number, n: number, cor: string, alt: number): void {
  g.fillStyle = cor;
  for (let i = 0; i < n; i++) {
    const xx = x + 5 * i;
    // The extra runs 0, 1, 2, 0, so `alt` 6 gives 6, 7, 8 and 6 px. The right stroke starts 2 px
    // lower and is 2 px shorter, so both end on the same row.
    const h = alt + ((7 * i) % 3);
    g.fillRect(xx, y, 1, h);
    g.fillRect(xx + 3, y + 2, 1, h - 2);
    g.fillRect(xx + 1, y, 1, 1);
    g.fillRect(xx + 2, y + 1, 1, 1);
    if (i % 2) g.fillRect(xx, y + Math.floor(h / 2), 4, 1);
  }
}

const SPRAY = ["#ff5a8a", "#39c8e8", "#ffd23a", "#7ae04a", "#b06aff", "#ff8a2a"];
const PALAVRAS = ["GRAU", "RUAS", "VRAU", "TATU", "SOLA", "ZICA", "FOGO"];

/** Four fat letters across a rectangle, one up, one down. */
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
  const contorno = Pal.c("#141418");
  // A glyph has five rows: h = 22 gives blocks of 4 px, 20 px in all.
  const e = Math.max(1, Math.floor((h - 2) / 5));
  const letras = [...PALAVRAS[Math.abs(Math.round(x)) % PALAVRAS.length]].map((letra, i) => ({
    bits: FONTE[letra],
    x0: x + Math.round(w * (0.02 + 0.25 * i)),
    y0: y + 1 + (i % 2),
    cor: cores[(i + 1) % 2],
  }));
  const carimba = (
    cor: string,
    { bits, x0, y0 }: (typeof letras)[number],
    dx: number,
    dy: number,
    lado: number,
  ): void => {
    for (let k = 0; k < 15; k++)
      if (bits[k] === "1") retCen(g, cor, x0 + (k % 3) * e + dx, y0 + Math.floor(k / 3) * e + dy, lado, lado);
  };
  // All outlines go first, or a letter's outline would cut into its finished neighbour.
  for (const letra of letras) carimba(contorno, letra, -1, -1, e + 3);
  for (const letra of letras) {
    carimba(escCor(letra.cor, 0.3), letra, 0, 0, e + 1);
    carimba(letra.cor, letra, 0, 0, e);
    retCen(g, Pal.c("#ffffff"), letra.x0 + 1, letra.y0 + 1, Math.max(1, e - 1), 1);
  }
}
