import { buildOf, tuneOf } from "../../save";
import { arredonda, clamp, S } from "../../core";
import { arEChao, deixaNaPista, type LocalCorrida, previsaoDaCorrida } from "../../race";
import { type Clima, LEN } from "../../sim";

const DIAL_MIN = 4;
const DIAL_MAX = 20;

/** The dial-in that a time of `base` s suggests: a driver runs a little quicker than that on a good day. */
export function dialDe(base: number): number {
  const dial = base - 0.03 - clamp((9 - base) * 0.015, 0, 0.05);
  // Rounded first: 4.02 as a double lies just under its hundredth.
  return clamp(Math.floor(arredonda(dial * 100, 4)) / 100, DIAL_MIN, DIAL_MAX);
}

/**
 * The player's first dial-in at a place, s: what the car runs, and what its driver usually leaves on the track. A best time
 * may be that of the car as it was. `clima`: the race's, where it is known.
 */
export function dialInicial(local: LocalCorrida, clima?: Clima): number {
  const ar = clima && arEChao({ local }, clima);
  const { et } = previsaoDaCorrida(S.cur, buildOf(S.cur), tuneOf(S.cur), local, LEN, ar);
  return dialDe(et + deixaNaPista());
}
