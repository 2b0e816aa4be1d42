import { buildOf, tuneOf } from "../../save";
import { arredonda, clamp, S } from "../../core";
import { type LocalCorrida, previsaoDaCorrida } from "../../race";
import { LEN } from "../../sim";

const DIAL_MIN = 4;
const DIAL_MAX = 20;

/** The dial-in that a time of `base` s suggests: a driver runs a little quicker than that on a good day. */
export function dialDe(base: number): number {
  const dial = base - 0.03 - clamp((9 - base) * 0.015, 0, 0.05);
  // Rounded first: 4.02 as a double lies just under its hundredth.
  return clamp(Math.floor(arredonda(dial * 100, 4)) / 100, DIAL_MIN, DIAL_MAX);
}

/** The player's first dial-in at a place, s. */
export function dialInicial(local: LocalCorrida): number {
  const previsto = previsaoDaCorrida(S.cur, buildOf(S.cur), tuneOf(S.cur), local, LEN).et;
  return dialDe(Math.max(S.records[`${S.cur}:${local}`] ?? 0, previsto));
}
