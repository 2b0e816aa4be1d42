/*
 * Draws a rack that stands on the ground line: shelves, then posts in front of them, then slanting
 * braces. `xs` must run from left to right and `niveis` from low to high, and neither may be
 * empty.
 */
import type { Contexto } from "../../platform";
import { pxLinha } from "../../shell";
import { pxR } from "../art";
import type { Cor } from "./light";

const CHAO = 200;

/** Wooden rack with posts at `xs` and shelves at `niveis`, the highest last. */
export function armacaoDesm(g: Contexto, xs: readonly number[], niveis: readonly number[], C: Cor): void {
  const [de, ate] = [xs[0] - 3, xs[xs.length - 1] + 7];
  for (const y of niveis) {
    pxR(g, de, y, ate - de, 5, "#0a0a0e");
    pxR(g, de + 1, y + 1, ate - de - 2, 3, C("#6a4a32"));
    pxR(g, de + 1, y + 1, ate - de - 2, 1, C("#9a6a42"));
  }
  const topo = niveis[niveis.length - 1];
  for (const x of xs) {
    pxR(g, x - 1, topo, 7, CHAO - topo, "#0a0a0e");
    pxR(g, x, topo, 5, CHAO - topo, C("#5a3a28"));
    pxR(g, x + 2, topo, 1, CHAO - topo, C("#8a5a3a"));
    pxR(g, x - 2, 197, 9, 3, C("#3a2a20"));
  }
  // A brace runs from under the upper shelf at one post to just above the lower shelf at the next:
  // (18, 121) to (76, 157) for the left pile. A single shelf gets none.
  for (let i = 1; i < xs.length; i++)
    for (let n = 1; n < niveis.length; n++)
      pxLinha(g, xs[i - 1] + 4, niveis[n] + 5, xs[i], niveis[n - 1] - 1, C("#4a3020"));
}
