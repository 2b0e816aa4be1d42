import { categoriaCarro } from "../../save";
import { S } from "../../core";
import { gcSave } from "./season-record";
import {
  ANO_GC,
  CAL_GC,
  type CatGc,
  CATS_GC,
  type EventoDoAno,
  JANELA_GC,
  ORDEM_CATS_GC,
  SERIES_GC,
  type SerieGc,
} from "./season-tables";

/** The championship year of a game day, from 1, and the day in it. */
export const anoGc = (dia = S.dia): number => Math.floor((dia - 1) / ANO_GC) + 1;
export const diaNoAno = (dia = S.dia): number => ((dia - 1) % ANO_GC) + 1;

/** The game day of an event of a year. */
export const absGc = (ano: number, d: EventoDoAno): number => (ano - 1) * ANO_GC + d.dia;

/** What the save knows an event of a year by. */
export const chaveEvGc = (ano: number, { id }: EventoDoAno): string => `${ano}:${id}`;

/** Its last day for entries. */
export const fechaGc = (ano: number, d: EventoDoAno): number => absGc(ano, d) + JANELA_GC;

export const serieGc = (id: string): SerieGc =>
  Object.hasOwn(SERIES_GC, id) ? SERIES_GC[id as keyof typeof SERIES_GC] : SERIES_GC.sprintol;

/** Events of a series may be entered. */
export function gcLiberado(id: string): boolean {
  if (!S?.flags["ato1"]) return false;
  const { minNivel, minFama } = serieGc(id);
  return S.nivel >= minNivel || S.famaPista >= minFama;
}

export type SituacaoGc = "feito" | "andamento" | "futuro" | "aberto" | "perdido";

export function situacaoGc(ano: number, d: EventoDoAno): SituacaoGc {
  const gc = gcSave();
  const k = chaveEvGc(ano, d);
  if (gc && Object.hasOwn(gc.feitos, k)) return "feito";
  if (gc?.ev?.k === k) return "andamento";
  if (S.dia < absGc(ano, d)) return "futuro";
  return S.dia <= fechaGc(ano, d) ? "aberto" : "perdido";
}

/** An event of the calendar in its year. */
export interface DataGc {
  ano: number;
  d: EventoDoAno;
  /** Game day. */
  abs: number;
}

/** What takes entries today, and what comes next. */
export function eventosDoMomento(): { abertos: DataGc[]; proximo: DataGc | undefined } {
  const y = anoGc();
  const datas = [y - 1, y, y + 1]
    .filter((ano) => ano > 0)
    .flatMap((ano) => CAL_GC.map((d) => ({ ano, d, abs: absGc(ano, d) })));
  return {
    abertos: datas.filter(({ ano, d }) => situacaoGc(ano, d) === "aberto"),
    proximo: datas.find(({ abs }) => abs > S.dia),
  };
}

/** The event that opens on a game day, if the current car may enter it. */
export const campeonatoQueAbre = (dia: number): string | undefined =>
  CAL_GC.find((d) => d.dia === diaNoAno(dia) && gcLiberado(d.serie) && catNoEvento(d))?.titulo;

/** The championship class of one of the player's cars; null for none. */
export function catGcDoCarro(id = S.cur): CatGc | null {
  const cod = categoriaCarro(id)?.cod;
  return ORDEM_CATS_GC.find((cat) => CATS_GC[cat].cods.some((c) => c === cod)) ?? null;
}

/** The class in which the current car would run an event; null when the event doesn't run it. */
export function catNoEvento({ cats }: EventoDoAno): CatGc | null {
  const cat = catGcDoCarro();
  return cat && cats.includes(cat) ? cat : null;
}
