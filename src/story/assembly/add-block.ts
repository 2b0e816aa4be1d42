import { mkBuild } from "../../catalogue";
import { type LinhaRival, REGRAS, type Regra, RIVAIS, type Missao } from "../../rules";
import type { Build } from "../../core";
import type { LinhaCena } from "../../characters";
import {
  atoNumero,
  type EncomendaHistoria,
  type CampeonatoHistoria,
  type EliminatoriaHistoria,
  type EventoHistoria,
  type FalasEntrePassadas,
  type Revanche,
  ATOS,
  CAMPEONATOS,
  CENAS,
  ELIM_HIST,
  ENCOMENDAS,
  ENTRE_SERIE,
  EVENTOS,
  MISSOES,
  REVANCHES,
} from "../../events";
import type { GanchosDoBloco } from "./content-hooks";

/** A client's car before its build is made: `pecas` go over the model's own. */
export interface LinhaEncomenda extends Omit<EncomendaHistoria, "build"> {
  pecas?: Partial<Build>;
}

/** What one block of acts adds to the story. Everything but the missions goes by id. */
export interface BlocoHistoria {
  /** First and last act. */
  atos?: readonly [de: number, ate: number];
  /** Opponents; `pecas` go over the model's own. */
  rivais?: Readonly<Record<string, LinhaRival>>;
  cenas?: Readonly<Record<string, readonly LinhaCena[]>>;
  missoes?: readonly Missao[];
  eventos?: Readonly<Record<string, EventoHistoria>>;
  campeonatos?: Readonly<Record<string, CampeonatoHistoria>>;
  eliminatorias?: Readonly<Record<string, EliminatoriaHistoria>>;
  encomendas?: Readonly<Record<string, LinhaEncomenda>>;
  revanches?: Readonly<Record<string, Revanche>>;
  entreSerie?: Readonly<Record<string, FalasEntrePassadas>>;
  regras?: Readonly<Record<string, Regra>>;
  ganchos?: GanchosDoBloco;
}

/** What the blocks hand to other rooms, in block order. */
export const GANCHOS_HIST: GanchosDoBloco[] = [];

const comCarro = <T extends { car: string; pecas?: Partial<Build> }>({
  pecas,
  ...resto
}: T): Omit<T, "pecas"> & { build: Build } => ({ ...resto, build: mkBuild(resto.car, pecas) });

/** Adds a block to the tables. */
export function juntaBloco(b: BlocoHistoria): void {
  if (b.atos) for (let n = b.atos[0]; n <= b.atos[1]; n++) ATOS[n] = atoNumero(n);
  for (const [id, r] of Object.entries(b.rivais ?? {})) RIVAIS[id] = comCarro(r);
  for (const [id, e] of Object.entries(b.encomendas ?? {})) ENCOMENDAS[id] = comCarro(e);
  // The records themselves: some of their fields are worked out whenever they are read.
  Object.assign(CENAS, b.cenas);
  Object.assign(EVENTOS, b.eventos);
  Object.assign(CAMPEONATOS, b.campeonatos);
  Object.assign(ELIM_HIST, b.eliminatorias);
  Object.assign(REVANCHES, b.revanches);
  Object.assign(ENTRE_SERIE, b.entreSerie);
  Object.assign(REGRAS, b.regras);
  MISSOES.push(...(b.missoes ?? []));
  if (b.ganchos) GANCHOS_HIST.push(b.ganchos);
}

/** The mission with that id. */
export const missaoDef = (id: string): Missao | undefined => MISSOES.find((m) => m.id === id);

/** Lets an earlier mission lead on to these ones too, and to that act. Without that mission nothing happens. */
export function ligaMissao(id: string, prox: readonly string[], atoFim?: number): void {
  const m = missaoDef(id);
  if (!m) return;
  m.prox = [...new Set([...(m.prox ?? []), ...prox])];
  if (atoFim !== undefined) m.ato_fim = atoFim;
}

/** Takes the narrator's lines that match out of an earlier scene, and adds lines at its end. */
export function trocaNarracao(cena: string, sai: (texto: string) => boolean, entra: readonly LinhaCena[] = []): void {
  const linhas = CENAS[cena];
  if (linhas) CENAS[cena] = [...linhas.filter(({ q, t }) => q !== "narr" || !t || !sai(t)), ...entra];
}
