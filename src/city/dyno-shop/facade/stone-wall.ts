/*
 * Builds a wall course by course from the random source `R`, as a generator that the caller has to
 * step. Each course gets one height, and its stones supply their own widths until the box is full.
 * The order of the calls to `R` decides the picture, so an added or moved call changes every stone
 * after it.
 */
import type { Contexto } from "../../../platform";
import { sorteia } from "../../../shell";
import { poligono, pxR, tomCor } from "../../art";

export const PEDRAS = ["#6e604f", "#7c6c58", "#5e5244", "#86745e", "#665a4c", "#73675a", "#5a5048", "#8a7a64"] as const;

/** Irregular stones in courses, cut off at the box; it pauses after every course. */
export function* pedrasFachada(
  g: Contexto,
  x0: number,
  y0: number,
  w: number,
  h: number,
  R: () => number,
  cores: readonly string[] = PEDRAS,
): Generator<void> {
  // The clip stays on `g` across the pauses, so other painting on `g` between two steps would be
  // cut to this box too. Only a run to the end reaches the restore.
  g.save();
  g.beginPath();
  g.rect(x0, y0, w, h);
  g.clip();
  pxR(g, x0, y0, w, h, "#2a241e");
  for (let y = y0 - 2; y < y0 + h; ) {
    const alt = 6 + Math.floor(5 * R());
    // A course starts up to 11 px left of the box so that the joints don't line up.
    for (let x = x0 - Math.floor(12 * R()); x < x0 + w; ) x += pedra(g, x, y, alt, R, cores);
    y += alt;
    yield;
  }
  g.restore();
}

/** One stone; answers its width. */
function pedra(g: Contexto, x: number, y: number, h: number, R: () => number, cores: readonly string[]): number {
  const w = 8 + Math.floor(15 * R());
  const cor = sorteia(R, cores);
  const sorte = R();
  const dy = sorte < 0.25 ? -0.5 : sorte >= 0.75 ? 0.5 : 0;
  poligono(g, cor, [
    [x + 1 + 2 * R(), y + 0.5 + dy],
    [x + w - 0.5, y + 0.5 + 1.5 * R()],
    [x + w - 1 - 1.5 * R(), y + h - 0.5],
    [x + 0.5, y + h - 0.5 - 1.5 * R()],
  ]);
  pxR(g, x + 2, y + 1.5 + dy, w - 5, 0.5, tomCor(cor, 1.22));
  pxR(g, x + 2, y + h - 1.5, w - 4, 0.5, tomCor(cor, 0.7));
  return w;
}
