import type { Race } from "../core";
import type { LinhaLog, Troca } from "./types";

/** What the datalog chart of a run is drawn from. */
export type RegistroDaPassada = Pick<Race, "s" | "picoBoost" | "picoDuty" | "slipMax"> & {
  log: LinhaLog[];
  trocas: Troca[];
};

/** The datalog chart of a run; null while nothing can draw it. */
export const blocoDatalog = (_r: RegistroDaPassada): HTMLElement | null => null;
