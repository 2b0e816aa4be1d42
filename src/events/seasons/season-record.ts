import { S } from "../../core";
import { type CatGc, defGc, ehCatGc } from "./season-tables";

/** An entrant of an event: number in the cast, or −1 for the player. */
export type InscritoGc = number;
export const EU_GC: InscritoGc = -1;
/** The player in a season's table of points. */
export const CHAVE_EU = "eu";

/** One of the 23 drivers who race a class for a year. */
export interface PilotoGc {
  k: number;
  nome: string;
  /** Seed of the portrait. */
  av: string;
  /** Number of the mould whose car it is. */
  m: number;
  /** Time over 201 m, s, how much it spreads, and the reaction, s. */
  et: number;
  cons: number;
  rt: number;
  pers: string;
  paint: string;
  roda: string;
  num: number;
  /** Joins the pot. */
  adere: boolean;
}

export interface EtapaGc {
  /** The player's place, from 1; null when not there. */
  voce: number | null;
  vencedor: InscritoGc;
  /** Run without the player. */
  faltou?: true;
}

/** The season of one class in one year. */
export interface TemporadaGc {
  /** By cast number, and "eu". */
  pontos: Record<string, number>;
  /** The scoring events, by id. */
  etapas: Record<string, EtapaGc>;
  pilotos: PilotoGc[] | null;
  /** A key of `pontos`, once the title is decided. */
  campeao: string | null;
}

export interface TrofeuGc {
  ano: number;
  /** Event id, or "temporada". */
  id: string;
  titulo: string;
  cat: string;
  pos: number;
  premio: number;
  dia: number;
  tudo?: TudoOuNada | null;
}

export type TudoOuNada = "ganhou" | "perdeu";

export type FaseGc = "vistoria" | "treino" | "tomada" | "chave" | "fim";

export interface TemposGc {
  et: number;
  rt: number | null;
}

/** A run that counted, or why it didn't. */
export type PassadaGc = TemposGc | { motivo: string };

export interface LutaGc {
  a: InscritoGc | null;
  b: InscritoGc | null;
  /** Null until it is decided; a heat of two empty places has no winner. */
  v?: InscritoGc | null;
  obs?: string;
  /** What the player ran in it. */
  eu?: TemposGc;
}

export interface PremiosGc {
  /** The pot of the class. */
  pote: number;
  /** The player's money, before the double-or-nothing. */
  eu: number;
  linhas: string[];
  /** Who takes the pot. */
  ganhador?: InscritoGc | null;
}

/** The event that the player is in. */
export interface EventoGc {
  /** Event key: year and id. */
  k: string;
  id: string;
  ano: number;
  cat: CatGc;
  dist: 201 | 402;
  adere: boolean;
  taxa: number;
  indice: number | null;
  fase: FaseGc;
  treinos: PassadaGc[];
  tomadas: PassadaGc[];
  /** Best qualifying times of the others, s; 99 without one. */
  quali: { k: number; et: number }[];
  rivais: number[];
  cidades: readonly string[] | null;
  /** By seed position; null for an empty place. */
  seeds: (InscritoGc | null)[] | null;
  ordemQuali: InscritoGc[] | null;
  rod: LutaGc[][] | null;
  r: number;
  eliminado: boolean;
  resultado: InscritoGc[] | null;
  premios: PremiosGc | null;
  /** A run that was opened and isn't booked yet. */
  emCurso: { tipo: "tomada" | "tudo" } | { tipo: "chave"; r: number } | null;
  tudo: TudoOuNada | null;
}

export interface FeitoGc {
  pos: number;
  cat: string;
  premio: number;
  desistiu?: true;
}

export interface GCamp {
  anos: Record<string, { cats: Record<string, TemporadaGc> }>;
  trofeus: TrofeuGc[];
  ev: EventoGc | null;
  /** Finished events by their key. */
  feitos: Record<string, FeitoGc>;
}

declare module "../../core/records" {
  interface Save {
    /** The yearly championships. */
    gcamp?: Partial<GCamp>;
  }
}

/** The championships of the loaded game, complete; null without one. */
export function gcSave(): GCamp | null {
  if (!S) return null;
  const gc = (S.gcamp ??= {});
  gc.anos ??= {};
  gc.trofeus ??= [];
  gc.feitos ??= {};
  // An event or a class that the game doesn't know would hold every other one.
  if (!gc.ev || !defGc(gc.ev.id) || !ehCatGc(gc.ev.cat)) gc.ev = null;
  return gc as GCamp;
}

/** The event that the player is in. */
export const eventoEmCurso = (): EventoGc | null => gcSave()?.ev ?? null;

const temporadaNova = (): TemporadaGc => ({ pontos: {}, etapas: {}, pilotos: null, campeao: null });

/** The season of a class in a year. */
export function anoCatGc(ano: number, cat: CatGc): TemporadaGc {
  const { anos } = gcSave()!;
  const { cats } = (anos[ano] ??= { cats: {} });
  return (cats[cat] ??= temporadaNova());
}
