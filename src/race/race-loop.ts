import type { Race } from "../core";
import type { Sim } from "../sim";

/** Engine speed, rpm. */
export const rpmDe = (s: Sim): number => (s.we * 60) / (2 * Math.PI);

/** The race stands still: a dialog lies over it. */
export function corridaPausada(_R: Race): boolean {
  return false;
}

/** Advances and draws the race by one frame. */
export function tickCorrida(_dt: number): void {}

/** Ends the run 250 ms from now. */
export function marcaFim(_R: Race): void {}
