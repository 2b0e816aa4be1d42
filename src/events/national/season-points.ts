import type { TemporadaCBA } from "./stage-record";

/** The points of a season, the highest first; of equal ones the name that scored first. */
export const pontosDaTemporada = ({ pontos }: Pick<TemporadaCBA, "pontos">): (readonly [nome: string, pts: number])[] =>
  Object.entries(pontos).sort(([, a], [, b]) => b - a);
