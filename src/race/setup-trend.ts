/*
 * Gives setup comparisons a fixed answer: marking a reference stores nothing, the trend is
 * constant and its text is empty.
 */
import type { Build, Tune } from "../core";
import type { LocalCorrida } from "./types";

export type OrigemAcerto = "passada" | "box";
export interface Tendencia {
  k: "mesmo" | "ganha" | "perde" | "igual";
  origem: OrigemAcerto;
}

/** The setup that later ones are compared with. */
export function marcaAcertoRef(_car: string, _b: Build, _t: Tune, _origem: OrigemAcerto): void {}

/**
 * Reads none of its arguments; each call builds a new object, so callers share no state through
 * it.
 */
export function tendenciaBox(_car: string, _b: Build, _t: Tune, _local: LocalCorrida, _dist: number): Tendencia {
  return { k: "mesmo", origem: "box" };
}

export function textoTendencia(_t: Tendencia): string {
  return "";
}
