import type { Build, Tune } from "../core";

/** Date of the Sunday on which the ranking week of a moment began. */
export function semanaRanking(_agora = Date.now()): string {
  return "";
}

/** Keeps the best time of the week by "unit:place" and the car's class; true when this one is. */
export function melhorDaSemana(_chave: string, _b: Build, _t: Tune, _tempo: number): boolean {
  return false;
}
