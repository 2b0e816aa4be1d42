import { expo } from "./exact-math";

/** Last answer of one first-order lag. */
export interface Atraso {
  quanto: number;
  parte: number;
}

export const novoAtraso = (): Atraso => ({ quanto: Number.NaN, parte: Number.NaN });

function calcula(a: Atraso, quanto: number): void {
  a.quanto = quanto;
  a.parte = 1 - expo(-quanto);
}

/**
 * Share of the gap to its target that a first-order lag closes in `quanto` of its time constants. Most steps ask the
 * same again: each place that asks keeps its own answer in `a`.
 */
export function atraso(a: Atraso, quanto: number): number {
  if (a.quanto !== quanto) calcula(a, quanto);
  return a.parte;
}
