import type { Build, Tune } from "../../core";
import type { Medida } from "../../catalogue";
import type { Composto, EixoL, OpcoesSim } from "./record";

/** Tyre compounds by the build's tyre category. */
export const TIRE: Record<string, Composto> = {
  rua: { mu: 1.05, r: 0.287, ideal: 28, pk: 0.11, queda: 0.22, prep: 1.25, ref: 195 },
  radial: { mu: 1.25, r: 0.29, ideal: 24, pk: 0.1, queda: 0.34, prep: 1.74, ref: 205 },
  drag_radial: { mu: 1.55, r: 0.292, ideal: 16, pk: 0.12, queda: 0.36, prep: 1.75, ref: 235 },
  slick: { mu: 1.85, r: 0.315, ideal: 10, pk: 0.16, queda: 0.26, prep: 1.9, ref: 230 },
  magrela: { mu: 0.9, r: 0.29, ideal: 30, pk: 0.09, queda: 0.3, prep: 1, ref: 135 },
};

/** Grip of a compound and size, without the rubbing of the arch. */
export function muPneu(
  comp: string,
  _med: Medida,
  _psi: number,
  _temp: number,
  _cond: number,
  _opts: OpcoesSim,
): number {
  return TIRE[comp].mu;
}

/** Tyre force factor at a slip ratio. */
export function curvaPneu(tire: Composto, slip: number): number {
  return slip / tire.pk;
}

/** Second compound of a four-wheel-drive car, or null. */
export function eixoLSim(_id: string, _b: Build, _t: Tune, _opts: OpcoesSim, _temp: number): EixoL | null {
  return null;
}
