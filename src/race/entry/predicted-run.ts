import type { Build, Tune } from "../../core";
import { LEN, type PrevisaoET, previsaoJogador } from "../../sim";
import type { LocalCorrida } from "../types";

/** Cards are rebuilt at every touch, and a prediction takes thousands of steps. */
const PREVISOES = new Map<string, PrevisaoET>();
const GUARDA = 6;

/** What the assisted driver would run with that setup. */
export function previsaoDaCorrida(car: string, b: Build, t: Tune, local: LocalCorrida, dist: number): PrevisaoET {
  const chave = JSON.stringify([car, b, t, local, dist]);
  let p = PREVISOES.get(chave);
  if (!p) {
    p = previsaoJogador(car, b, t, local, dist);
    if (PREVISOES.size >= GUARDA) PREVISOES.delete(PREVISOES.keys().next().value!);
    PREVISOES.set(chave, p);
  }
  return p;
}

/** Predicted time over the distance of the race. */
export const etPrevisto = (p: PrevisaoET, dist: number): number => (dist > LEN ? p.etFim : p.et);
