import type { EntradaSim, Sim } from "./record";

/** Moves a car by `dt` seconds. The caller advances `s.time`. */
export function stepCar(_s: Sim, _dt: number, _input: EntradaSim): void {}
