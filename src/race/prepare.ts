import type { FaseCorrida } from "./types";

/** Length of the escape area behind the line, m. */
export function escapeDe(_dist: number): number {
  return 230;
}

/** Builds the live race of a phase from the current ticket. */
export function prepararCorrida(_fase: Exclude<FaseCorrida, "fim">): void {}
