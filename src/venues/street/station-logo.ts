import type { Contexto } from "../../platform";

/** Rows of the yellow diamond, in units. */
const LOSANGO = [1, 3, 5, 5, 3, 1];

/** The mark of the Posto Brasil with its corner at (x, y), e px a unit. It shines by itself: no scene lights it. */
export function logoPostoBrasil(g: Contexto, x: number, y: number, e = 1): void {
  // Half units fall between the pixels of the small sizes: the frame takes a whole one there.
  const moldura = Math.ceil(e / 2) / e;
  const ret = (cor: string, dx: number, dy: number, w: number, h: number): void => {
    const x0 = Math.round(x + dx * e);
    const y0 = Math.round(y + dy * e);
    g.fillStyle = cor;
    g.fillRect(x0, y0, Math.round(x + (dx + w) * e) - x0, Math.max(1, Math.round(y + (dy + h) * e) - y0));
  };
  ret("#f2f0e8", -moldura, -moldura, 7 + 2 * moldura, 6 + 2 * moldura);
  ret("#1f8a3a", 0, 0, 7, 6);
  for (const [j, w] of LOSANGO.entries()) ret("#f2d21b", 3.5 - w / 2, j, w, 1);
  ret("#2050c0", 2.5, 1.5, 2, 3);
  ret("#2050c0", 2, 2, 3, 2);
  ret("#f2f0e8", 2, 2.5, 3, 0.5);
}
