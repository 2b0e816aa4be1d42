import { buildOf, tuneOf } from "../../save";
import { arredonda, clamp, S } from "../../core";
import { arEChao, type LocalCorrida, previsaoDaCorrida } from "../../race";
import { type ArEChao, climaDoDia, LEN } from "../../sim";

const DIAL_MIN = 4;
const DIAL_MAX = 20;

/** The dial-in that a time of `base` s suggests: a driver runs a little quicker than that on a good day. */
export function dialDe(base: number): number {
  const dial = base - 0.03 - clamp((9 - base) * 0.015, 0, 0.05);
  // Rounded first: 4.02 as a double lies just under its hundredth.
  return clamp(Math.floor(arredonda(dial * 100, 4)) / 100, DIAL_MIN, DIAL_MAX);
}

/** So far behind the forecast, s, a best time is that of the car as it was. */
const OUTRO_CARRO = 0.3;

/** The player's first dial-in at a place, s: what the car runs in the air of the race, as near as its driver has come to it. */
export function dialInicial(local: LocalCorrida, clima = climaDoDia(S.dia)): number {
  const preve = (ar?: ArEChao): number => previsaoDaCorrida(S.cur, buildOf(S.cur), tuneOf(S.cur), local, LEN, ar).et;
  const falta = (S.records[`${S.cur}:${local}`] ?? 0) - preve();
  return dialDe(preve(arEChao({ local }, clima)) + (falta > 0 && falta < OUTRO_CARRO ? falta : 0));
}
