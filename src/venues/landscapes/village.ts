/*
 * Builds a house and a church out of rectangles that stand on row `base` and grow upwards. The
 * house takes its size and colours from the caller's random numbers, while the church depends on
 * its arguments alone.
 */
import { type Pincel, sorteia, escCor, CEN_JANELAS } from "../../shell";

const PAREDES = ["#f0e8d8", "#e8c8a0", "#b8d0d8", "#e8d890", "#d8a890", "#c8d8b0"];

/** A small house with a tiled roof; returns its width. */
export function casinha({ c, ret }: Pincel, r: () => number, x: number, base: number, noite: boolean): number {
  const w = 10 + Math.floor(9 * r());
  const h = 6 + Math.floor(3 * r());
  const parede = c(sorteia(r, PAREDES));
  // Light and window colour are drawn by day too, so the same seed gives the same houses by day
  // and by night.
  const acesa = r() < 0.6;
  const cor = sorteia(r, CEN_JANELAS);
  ret(parede, x, base - h, w, h);
  ret(escCor(parede, 0.25), x + w - 3, base - h, 3, h);
  for (let j = 0; j < 4; j++) ret(c(j ? "#b85a38" : "#d87a50"), x + 2 - j, base - h - 4 + j, w - 4 + 2 * j, 1);
  ret(c("#5a3a2a"), x + 2, base - 4, 2, 4);
  ret(noite && acesa ? cor : c("#4a5a6a"), x + 6, base - h + 2, 2, 2);
  // The width of the walls alone: the lowest roof row sticks out 1 px on each side.
  return w;
}

/** A white church with one or two towers; its middle stands at x. */
export function igreja({ c, ret }: Pincel, x: number, base: number, torres: 1 | 2, noite: boolean): void {
  const branco = c("#f4f0e4");
  const sombra = escCor(branco, 0.2);
  const azul = c("#3a6aa8");
  ret(branco, x - 12, base - 20, 24, 20);
  ret(sombra, x + 7, base - 20, 5, 20);
  for (let j = 0; j < 8; j++) ret(j < 2 ? azul : branco, x - 2 - j, base - 28 + j, 4 + 2 * j, 1);
  for (const tx of torres === 2 ? [x - 18, x + 10] : [x - 4]) {
    const topo = base - (torres === 2 ? 34 : 42);
    ret(branco, tx, topo, 8, base - topo);
    ret(sombra, tx + 6, topo, 2, base - topo);
    ret(azul, tx - 1, topo, 10, 1);
    ret(noite ? "#ffd890" : c("#3a3a44"), tx + 3, topo + 4, 2, 4);
    for (let j = 0; j < 8; j++) ret(azul, tx + 4 - Math.ceil((j + 1) / 2), topo - 8 + j, 2 * Math.ceil((j + 1) / 2), 1);
    ret(c("#e0c060"), tx + 3, topo - 13, 1, 5);
    ret(c("#e0c060"), tx + 2, topo - 12, 3, 1);
  }
  // Cornice, door and window come after the towers, because a single tower covers x - 4 to x + 4
  // and would hide them.
  ret(azul, x - 12, base - 20, 24, 1);
  ret(c("#6a4028"), x - 3, base - 9, 6, 9);
  ret(noite ? "#ffd890" : c("#5a7a9a"), x - 1, base - 16, 3, 4);
}
