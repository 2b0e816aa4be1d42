import { ganchos, linha, S } from "../../core";
import { nomeJogador } from "../player-name";
import type { PilotoCBA } from "./series-drivers";
import { ETAPAS_TEMPORADA } from "./series-tables";

/** The season of one class. */
export interface TemporadaCBA {
  /** The next stage, 1 to 6; 7 once the season is over. */
  etapa: number;
  /** By name, in the order in which they first scored. */
  pontos: Record<string, number>;
  /** A stored driver may have lost build and tune: `hidrataTemporada` brings them back. */
  pilotos: PilotoCBA[];
  historico: { etapa: number; vencedor: string; voce: number | null }[];
  campeao?: string;
}

/** An entrant: index of a driver, or −1 for the player. */
export type SeedCBA = number;
export const EU_CBA: SeedCBA = -1;

export interface LutaCBA {
  a: SeedCBA | null;
  b: SeedCBA | null;
  /** Who won; null until it is decided. */
  v: SeedCBA | null;
}

/** A qualifying run of the player, or why it doesn't count. */
export type TomadaCBA = { rt: number | null; et: number | null; total: number } | { motivo: string };

/** The stage under way. */
export interface EtapaCBA {
  cat: string;
  num: number;
  fase: "tomada" | "chave" | "fim";
  tomadas: TomadaCBA[];
  /** Best run of each driver; 99 without one. */
  quali: { i: number; total: number }[];
  /** All eight as they qualified. */
  seeds?: SeedCBA[];
  chave: LutaCBA[] | null;
  semi?: LutaCBA[];
  final?: LutaCBA;
  /** The match for the third place. */
  terc?: LutaCBA;
  /** 0 quarter-finals, 1 semi-finals, 2 final and third place. */
  rodada: number;
  eliminado: boolean;
  /** The heat that the player last went to race. */
  lutaAtual?: { rodada: number; terceiro: boolean };
  log: never[];
  /** The eight names in final order. */
  resultado?: string[];
}

declare module "../../core/records" {
  interface Save {
    /** National seasons by class. */
    temporada?: Record<string, TemporadaCBA>;
    /** The national stage under way, of whatever class. */
    etapa?: EtapaCBA | null;
  }
}

/** The season of a class as it is stored. */
export const temporadaSalva = (cat: string): TemporadaCBA | undefined => S.temporada && linha(S.temporada, cat);

/** The season that the next stage belongs to: one that is over makes way for another as long as the story asks for the class. */
export function temporadaAberta(cat: string): TemporadaCBA | undefined {
  const tp = temporadaSalva(cat);
  return tp && tp.etapa > ETAPAS_TEMPORADA && ganchos.pedePodio?.(cat) ? undefined : tp;
}

/** The stage under way, with its season. */
export function etapaEmCurso(): EtapaCBA | null {
  const E = S?.etapa;
  return E && temporadaSalva(E.cat) ? E : null;
}

/** A bracket entrant as every list names it. */
export function nomeSeed(E: Pick<EtapaCBA, "cat">, s: SeedCBA | null): string {
  if (s === EU_CBA) return nomeJogador();
  return (s === null ? null : temporadaSalva(E.cat)?.pilotos[s]?.nome) ?? "—";
}
