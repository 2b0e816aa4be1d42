import type { Build, Tune } from "../../core";
import { LEN, type PrevisaoET, previsaoJogador } from "../../sim";
import type { LocalCorrida } from "../types";

/** What the assisted driver would run with that setup. */
export const previsaoDaCorrida = (car: string, b: Build, t: Tune, local: LocalCorrida, dist: number): PrevisaoET =>
  previsaoJogador(car, b, t, local, dist);

/** Predicted time over the distance of the race. */
export const etPrevisto = (p: PrevisaoET, dist: number): number => (dist > LEN ? p.etFim : p.et);
