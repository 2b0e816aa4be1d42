import { RIVAIS } from "../../rules";
import { type Corrida, ganchos } from "../../core";
import type { CampeonatoHistoria, EventoHistoria } from "../story-tables/races";
import { abrirCorrida, poeCorrida } from "../../race";
import { modo } from "../../shell";
import { fila, tocarFila, type ItemFila } from "../../characters";
import { climaFixo } from "../fixed-climate";

/** What the records of a story race say of the place and its weather. */
export const ondeCorre = ({
  local,
  regras,
  dist,
  noprep,
  cenario,
  noite,
  clima,
}: EventoHistoria | CampeonatoHistoria): Pick<
  Corrida,
  "local" | "regras" | "dist" | "noprep" | "cenario" | "noite" | "clima"
> => ({
  local,
  regras,
  ...(dist === 402 && { dist }),
  ...(noprep && { noprep }),
  ...(cenario && { cenario }),
  ...(noite !== undefined && { noite }),
  ...(clima && { clima: climaFixo(clima, noite) }),
});

/** Personality of a driver of `RIVAIS`. */
export const persDe = (chave: string): string | undefined =>
  Object.hasOwn(RIVAIS, chave) ? RIVAIS[chave].pers : undefined;

/** Opens a race. A refused one leaves no ticket behind. */
export function abreBilhete(c: Corrida): void {
  try {
    abrirCorrida(c);
  } finally {
    if (modo !== "corrida") poeCorrida(null);
  }
}

/** Plays the scenes that come before a race, and those that wait already, then opens it. */
export function abreDepoisDasCenas(c: Corrida, cenas: readonly (ItemFila | null | undefined)[]): void {
  fila.push(...cenas.filter((cena) => cena != null));
  if (fila.length) tocarFila(() => abreBilhete(c));
  else abreBilhete(c);
}

/** The missions under way ask for that championship. */
export const missaoPedeCamp = (id: string): boolean =>
  !!ganchos.ativas?.().some(({ obj }) => obj.some((o) => o.tipo === "camp" && o.camp === id));
