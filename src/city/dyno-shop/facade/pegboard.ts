/*
 * Paints a tool board at fixed coordinates, back to front: the board, then its holes, then the
 * tools that hang over them. Nothing is kept between calls.
 */
import type { Contexto } from "../../../platform";
import { pxDisco } from "../../../shell";
import { caixaHD, pxR } from "../../art";

/** x and length of the spanners. */
const CHAVES = [
  [406, 20],
  [412, 24],
  [418, 28],
] as const;

/** Tools on a board with holes. */
export function painelDeFerramentas(g: Contexto): void {
  caixaHD(g, 398, 110, 96, 38, "#a8834f");
  for (let x = 402; x < 492; x += 5) for (let y = 114; y < 146; y += 5) pxR(g, x, y, 1, 1, "#5a4020");
  for (const [x, comp] of CHAVES) {
    pxDisco(g, x + 1, 116, 2.5, "#c9ced6");
    pxR(g, x, 116, 2, comp, "#c9ced6");
    // Painted in the board's own colour, this notch cuts the disc open into the spanner's jaw, so
    // it has to follow the disc.
    pxR(g, x + 0.5, 113, 1, 2.5, "#a8834f");
  }
  for (const x of [428, 433]) caixaHD(g, x, 114, 3, 26, "#c8201a");
  caixaHD(g, 444, 116, 4, 26, "#7a4a2c");
  caixaHD(g, 439, 113, 14, 6, "#8a8a8a");
  caixaHD(g, 463, 125, 5, 12, "#2a2a2e");
  caixaHD(g, 460, 116, 14, 9, "#e0b02a");
  caixaHD(g, 480, 116, 10, 14, "#5a5f6c");
}
