import { PLACAS } from "../../../src/instruments";

export interface Well {
  x: number;
  y: number;
  r: number;
}

/** Proportions of a plate and the places that the game gives its dials, in heights. */
export function wellsOf(style: string): { wide: number; wells: Well[] } {
  const { asp, dials = [] } = PLACAS[style];
  return { wide: asp, wells: dials.flatMap((d) => (d ? [{ x: d[0] * asp, y: d[1], r: d[2] }] : [])) };
}
