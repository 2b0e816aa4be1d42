import type { LinhaCena } from "../../characters";
import type { Ato } from "./act-titles";
import type { EncomendaHistoria } from "./client-cars";
import type { Missao } from "../../rules";
import type { CampeonatoHistoria, EliminatoriaHistoria, EventoHistoria, FalasEntrePassadas, Revanche } from "./races";

// The story is data: its blocks fill these tables in the order of the acts, and later ones may change earlier rows.

/** By act number. */
export const ATOS: Ato[] = [];
export const CENAS: Record<string, readonly LinhaCena[]> = {};
/** In the order of the story. */
export const MISSOES: Missao[] = [];
export const EVENTOS: Record<string, EventoHistoria> = {};
export const CAMPEONATOS: Record<string, CampeonatoHistoria> = {};
/** Nights of eight drivers. */
export const ELIM_HIST: Record<string, EliminatoriaHistoria> = {};
export const ENCOMENDAS: Record<string, EncomendaHistoria> = {};
/** Rivals who can be challenged again, by character. */
export const REVANCHES: Record<string, Revanche> = {};
/** What a rival says between the runs of a night, by the `entre` of its race or, for that race alone, by its id. */
export const ENTRE_SERIE: Record<string, FalasEntrePassadas> = {};

/** What the rival of that race says between the runs. */
export function falasDaNoite(id: string): FalasEntrePassadas {
  const chave = [id, EVENTOS[id].entre].find((k) => k !== undefined && Object.hasOwn(ENTRE_SERIE, k));
  return chave === undefined ? {} : ENTRE_SERIE[chave];
}
