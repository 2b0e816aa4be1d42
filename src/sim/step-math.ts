import { expo } from "./exact-math";

/** Last answer of one first-order lag. */
export interface Atraso {
  dt: number;
  tau: number;
  parte: number;
}

export const novoAtraso = (): Atraso => ({ dt: Number.NaN, tau: Number.NaN, parte: Number.NaN });

/**
 * Share of the gap to its target that a lag of `tau` seconds closes in `dt`. Every step asks the same pair again: each
 * place that asks keeps its own answer in `a`.
 */
export function atraso(a: Atraso, dt: number, tau: number): number {
  if (a.dt !== dt || a.tau !== tau) {
    a.dt = dt;
    a.tau = tau;
    a.parte = 1 - expo(-dt / tau);
  }
  return a.parte;
}
