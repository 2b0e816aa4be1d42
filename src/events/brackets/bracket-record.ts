import { type Build, S } from "../../core";
import type { LocalCorrida } from "../../race";
import type { ClimaPedido } from "../fixed-climate";
import { nomeJogador } from "../player-name";

/** One of the seven others. */
export interface PilotoElim {
  nome: string;
  /** Member of the cast; else a generated driver with a portrait of that seed. */
  char: string | null;
  sem?: string;
  /** Key of `RIVAIS`, for a driver of the story. */
  k?: string;
  car: string;
  b: Build;
  pers?: string;
  /** Time over 201 m that the driver aims at against the player, s. */
  etAlvo: number;
  /** Time over the race's distance that decides seeding and the heats without the player, s. */
  etCorrida: number;
}

/** An entrant: index of a driver, or −1 for the player. */
export type Inscrito = number;
export const EU: Inscrito = -1;

/** First round of eight, by seed: 1-8, 4-5, 2-7, 3-6. */
export const PARES = [
  [0, 7],
  [3, 4],
  [1, 6],
  [2, 5],
] as const;

export interface LutaElim {
  a: Inscrito | null;
  b: Inscrito | null;
  /** Who won; null until it is decided. */
  v: Inscrito | null;
}

/** What a night of eight drivers is about, before the draw. */
export interface DefElim {
  id: string;
  titulo: string;
  local: LocalCorrida;
  regras?: string;
  dist: number;
  /** Reais, before the difficulty level. */
  premio: number;
  famaRua?: number;
  famaPista?: number;
  origem: "agenda" | "historia";
  ofertaId?: string;
  cenario?: string | null;
  noite?: boolean;
  noprep?: boolean;
  clima?: ClimaPedido | null;
  rolando?: boolean;
  /** Scenes played after it. */
  vitoria?: string;
  derrota?: string;
  /** What a driver says before the heat against the player, by character. */
  falas?: Readonly<Record<string, string>>;
  pil: PilotoElim[];
}

export interface Elim extends DefElim {
  /** All eight by their times, the quickest first. */
  seeds: Inscrito[];
  chave: LutaElim[];
  semi: LutaElim[];
  final: LutaElim | null;
  /** 0 quarter-finals, 1 semi-finals, 2 final. */
  rodada: number;
  /** The player lost a heat. */
  eliminado: boolean;
  /** All eight in final order; null until the night is over. */
  resultado: Inscrito[] | null;
  /** The heat that the player went to race. */
  luta: { rodada: number; op: Inscrito } | null;
  /** Prize and day are settled. */
  fechado: boolean;
  /** Game day of the draw. */
  dia: number;
}

declare module "../../core/records" {
  interface Save {
    /** The eight-driver elimination under way, or the last one until its result is put away. */
    elim?: Elim | null;
  }
}

export const RODADAS_ELIM = ["Quartas de final", "Semifinal", "Final"];
export const NA_RODADA = ["nas quartas de final", "na semifinal", "na final"];

/** The elimination that still has heats to run. */
export const elimEmCurso = (): Elim | null => (S?.elim && !S.elim.resultado ? S.elim : null);

export const nomeElim = (E: Elim, i: Inscrito | null): string =>
  i === EU ? nomeJogador() : i === null ? "—" : (E.pil[i]?.nome ?? "—");

/** The heats of the round under way. */
export const listaRodada = (E: Elim): LutaElim[] =>
  E.rodada === 0 ? E.chave : E.rodada === 1 ? E.semi : E.final ? [E.final] : [];
