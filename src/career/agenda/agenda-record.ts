import { type Save, S } from "../../core";
import { ehRegistro } from "../../core/kinds";
import { CARS } from "../../catalogue";
import { DEGRAUS } from "../../rules";
import type { LocalCorrida } from "../../race";
import { REVANCHES } from "../../events";
import { FORMATOS_AG } from "./competitions";

/** The main rival of an offer: somebody with a name, or a driver made up for it. */
export type RivalDaOferta =
  | { rk: string; nome: string; char: string; car: string; tier: number }
  | {
      rk?: undefined;
      nome: string;
      /** Step of the rival ladder. */
      degrau: number;
      car: string;
      paint: string;
      roda: string;
      visual: "prep";
      /** Seed of the portrait. */
      sem: string;
      pers: string;
    };

export interface Oferta {
  id: string;
  comp: string;
  nome: string;
  formato: string;
  local: LocalCorrida;
  regras: string;
  dist: 201 | 402;
  /** Race day. */
  dia: number;
  /** Reais, before the difficulty level. */
  inscricao: number;
  premio: number;
  fama: number;
  /** Invitation points of a win. */
  pontos: number;
  /** What the player's car was expected to run over 201 m, and what the main rival aims at, s. */
  pet: number;
  alvo: number;
  tier: number;
  nivel: string;
  nivelTxt: string;
  rival: RivalDaOferta;
  porque: string;
  cenario: string | null;
  /** Index race: the index, and what the rival aims at, s. */
  indice?: number;
  alvoIndice?: number;
}

/** The offer that the player entered. */
export interface Escolha extends Oferta {
  feita: boolean;
  venceu: boolean | null;
}

export interface SemanaPassada {
  semana: number;
  nome: string;
  /** Absent for a refusal. */
  local?: LocalCorrida;
  res: "venceu" | "perdeu" | "faltou" | "recusou";
  pts?: number;
}

export interface Agenda {
  /** The week whose offers these are; −1 before the first one. */
  semana: number;
  ofertas: Oferta[];
  escolha: Escolha | null;
  /** An elimination that was still being run when its week was over. */
  pendente: Escolha | null;
  recusou: boolean;
  /** Invitation points. */
  convite: number;
  /** Offers chosen on each side. */
  lado: Record<LocalCorrida, number>;
  /** Past weeks, the newest first. */
  hist: SemanaPassada[];
}

declare module "../../core/records" {
  interface Save {
    agenda?: Agenda;
  }
}

/** Invitation points that open the door of the champions' night. */
export const PONTOS_CONVITE = 5;

/** Act from which on the week has an agenda. */
const ATO = 2;
const HIST_MAX = 8;

/** A stored offer that this version can still race. */
function serve(o: unknown): boolean {
  if (!ehRegistro(o) || !ehRegistro(o["rival"])) return false;
  const { formato, local, rival } = o as unknown as Oferta;
  const conhecido = rival.rk === undefined ? Object.hasOwn(DEGRAUS, rival.degrau) : Object.hasOwn(REVANCHES, rival.rk);
  return (
    Object.hasOwn(FORMATOS_AG, formato) && (local === "rua" || local === "pista") && conhecido && rival.car in CARS
  );
}

const agendaNova = (): Agenda => ({
  ...{ semana: -1, ofertas: [], escolha: null, pendente: null, recusou: false, convite: 0 },
  ...{ lado: { rua: 0, pista: 0 }, hist: [] },
});

/** Completes the agenda of a save. */
export function migrarAgenda(s: Save): Save {
  if (!s) return s;
  const A = (s.agenda ??= agendaNova());
  A.ofertas = A.ofertas.filter(serve);
  if (!serve(A.escolha)) A.escolha = null;
  if (!serve(A.pendente)) A.pendente = null;
  s.elim ??= null;
  s.rec402 ??= {};
  return s;
}

/** The agenda of the loaded game. */
export const agendaSave = (): Agenda | null => (S ? migrarAgenda(S).agenda! : null);

export const agendaLiberada = (): boolean => !!S && S.ato >= ATO;

// ── weeks: the player counts them from 1 ──

export const semanaDe = (dia: number): number => Math.floor((dia - 1) / 7);
export const inicioSemana = (semana: number): number => 7 * semana + 1;
export const fimSemana = (semana: number): number => 7 * semana + 7;

export function anotaSemana(A: Agenda, s: SemanaPassada): void {
  A.hist = [s, ...A.hist].slice(0, HIST_MAX);
}
