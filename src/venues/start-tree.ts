import type { Contexto, Race } from "../core";

/** What the lamps of the start tree show: its lanes, and the blue lamp of an armed tree. */
export interface FasesArvore {
  azul: boolean;
}

/** The lamps of a race, with the player's car at `x` m and `v` m/s. */
export const faixasArvore = (_R: Race, _s: { x: number; v: number }): FasesArvore => ({ azul: false });

/** Draws the tree with its top at (x, y). */
export function drawTree(_g: Contexto, _x: number, _y: number, _f: FasesArvore): void {}

/** The glow of the lamps drawn last, over the cars; how many still flash. */
export const brilhoArvore = (_g: Contexto): number => 0;
