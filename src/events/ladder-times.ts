import { buildOf, DEGRAUS, mkBuild, tuneDegrau, tuneOf } from "../catalogue";
import type { LocalCorrida } from "../race";
import { S } from "../shell";
import { predictET } from "../sim";

/** Predicted times of the ladder's cars, by "step:place": the ladder never changes. */
export const ETS_DEGRAU = new Map<string, number>();

/** What the car of a ladder step runs over 201 m at a place, s. */
export function etDegrau(i: number, local: LocalCorrida): number {
  const chave = `${i}:${local}`;
  let et = ETS_DEGRAU.get(chave);
  if (et === undefined) {
    const passo = DEGRAUS[i];
    const b = mkBuild(passo.car, passo.b);
    et = predictET(passo.car, b, tuneDegrau(passo, b), local).et;
    ETS_DEGRAU.set(chave, et);
  }
  return et;
}

/** What the current car runs there as it stands. */
export const etJogador = (local: LocalCorrida): number => predictET(S.cur, buildOf(S.cur), tuneOf(S.cur), local).et;
