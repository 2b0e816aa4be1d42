import type { Build, Tune } from "../../core";
import type { OpcoesCorridaAuto, PrevisaoET, Sim, TraceRow } from "./record";

/** Distances in m: 1/8 mile (the usual finish), 1/4 mile, 60 ft. */
export const LEN = 201.17;
export const LEN402 = 402.34;
export const SIXTY = 18.29;

/** Drives a car down the strip by itself. */
export function autoRun(_id: string, _b: Build, _t: Tune, _opts: OpcoesCorridaAuto = {}): { s: Sim; tr: TraceRow[] } {
  throw new Error("autoRun");
}
export function predictET(
  _id: string,
  _b: Build,
  _t: Tune,
  _local = "pista",
  _dist?: number | null,
  _piloto?: "assistido" | null,
): PrevisaoET {
  return { et: 99, t60: 9, vmax: 0, tr: [], broke: null, etFim: 99, vFim: 0, empCm: 0, empFora: false };
}
/** Prediction with the assisted driver. */
export const previsaoJogador = (id: string, b: Build, t: Tune, local?: string, dist?: number | null): PrevisaoET =>
  predictET(id, b, t, local, dist, "assistido");
/** Launch rpm with the best predicted time. */
export function preStageIdeal(_id: string, _b: Build, t: Tune, _local?: string): number {
  return t.largada;
}
