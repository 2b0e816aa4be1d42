import type { Race } from "../core";
import type { Burn } from "./types";

/** Reach of the puddle behind and ahead of the driven wheel, m; most droplets and marks. */
export const BURN_VIS = { gotas: 18, marcas: 20, poca: [1, 0.8] } as const;

/** What one car's burnout leaves on the ground. */
export interface BurnVis {
  /** The puddle along the track, m. */
  poca: [de: number, ate: number] | null;
  /** The driven wheel's offset from the nose, m. */
  dxRoda: number | null;
}

declare module "../core/records" {
  interface Race {
    _bv?: BurnVis;
  }
}

export const novoBurnVis = (): BurnVis => ({ poca: null, dxRoda: null });

/** The player's burn record in the burnout, null outside. */
export const burnPiloto = (R: Race): Burn | null => (R.fase === "burnout" ? R.burn : null);

/** One step, with the driven wheel at `x` m. */
export function passoBurnVis(_v: BurnVis, _b: Burn, _x: number, _dt: number): void {}

/** Colour name of new burnout smoke. */
export function corFumacaBurn(_b: Burn): string {
  return "";
}

/** Outer and inner colour of a smoke puff around the grey level c0; null for an unknown colour name. */
export function tonsFumacaBurn(_cor: string, _c0: number): [fora: string, dentro: string] | null {
  return null;
}
