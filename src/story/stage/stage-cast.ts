import { ladoALado } from "../../characters";
import { drawChar, type Lampada } from "../../city";
import type { Contexto } from "../../platform";
import { VH, VW } from "../../shell";

const ESCALA = 2;

/** Where member i of a cast of n stands, as a share of the screen's width. */
export function lugarNoPalco(i: number, n: number): number {
  if (n === 1) return 0.8;
  if (n === 2) return [0.7, 0.86][i];
  // From four on they close up, or the last one would stand half off the screen.
  return n === 3 ? 0.62 + 0.13 * i : 0.58 + (0.34 * i) / (n - 1);
}

/** How the cast that was drawn last stands. */
let visto: { palco: readonly string[]; poses: readonly string[] } | null = null;

/** The cast in front of the stage, its feet `pe` above the lower edge; by night in the light of a lamp. */
export function desenhaElenco(g: Contexto, palco: readonly string[], pe: number, luz: Lampada | null): void {
  if (visto?.palco !== palco) visto = { palco, poses: ladoALado(palco) };
  for (const [i, id] of visto.poses.entries())
    drawChar(g, id, lugarNoPalco(i, palco.length) * VW, VH - pe, ESCALA, luz);
}
