import type { Build, Tune } from "../../core";
import type { Modelo } from "../../catalogue";

/** Running mass with the driver, kg. */
export interface MassaEixos {
  f: number;
  r: number;
  total: number;
  /** Front share. */
  pf: number;
  /** Ballast that the minimum-weight rule added. */
  lastroRegra: number;
}

export function massaEixos(_id: string, _b: Build, _t?: Tune | null): MassaEixos {
  return { f: 600, r: 400, total: 1000, pf: 0.6, lastroRegra: 0 };
}
/** Minimum weight in kg; 0 for an unknown car. */
export function pesoMinimo(_id: string, _b: Build): number {
  return 0;
}
/** kg that wheel-well and chassis works add or save on each axle. */
export function pesoChassi(_c: Modelo, _b: Build): { f: number; r: number } {
  return { f: 0, r: 0 };
}
