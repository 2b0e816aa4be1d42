import { buildOf, tuneOf } from "../../save";
import { type Build, type Corrida, type Race, S, type Tune } from "../../core";
import { LEN, type PrevisaoET } from "../../sim";
import { previsaoDaCorrida } from "../entry/predicted-run";
import { corrida, race } from "../state";
import { distDe } from "../entry/ticket";

/** What every part of the pre-race card reads. */
export interface DadosPre {
  c: Corrida;
  R: Race;
  car: string;
  b: Build;
  t: Tune;
  /** Length of the run, m, and whether it is the quarter mile. */
  dist: number;
  longa: boolean;
  previsao: PrevisaoET;
}

export function dadosPre(): DadosPre {
  const c = corrida!;
  const car = S.cur;
  const b = buildOf(car);
  const t = tuneOf(car);
  const dist = distDe(c);
  return { c, R: race!, car, b, t, dist, longa: dist > LEN, previsao: previsaoDaCorrida(car, b, t, c.local, dist) };
}
