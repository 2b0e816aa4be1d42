import { S } from "../../core";
import { ATOS, missaoFeita } from "../../events";
import { missaoDef } from "../../story";
import { CIRC_SLOTS, type FaseCircuito, FASES } from "./phases";

/** How the player stands in one phase. */
export interface EstadoFase {
  /** Best stars and races run, by race. */
  est: number[];
  tent: number[];
  /** The boss that the game made up is beaten. */
  chefe: boolean;
  /** The bonus for all five races is paid. */
  todas?: boolean;
}

declare module "../../core/records" {
  interface Save {
    circ?: {
      /** −1 eases the rivals after losses, 1 tightens them after wins. */
      dd: number;
      fases: Record<string, EstadoFase>;
    };
  }
}

/** What was raced: one of the five, from 0, or the boss. */
export type Vaga = number | "chefe";

export const circ = (): NonNullable<typeof S.circ> => (S.circ ??= { dd: 0, fases: {} });

export function circFase(id: string): EstadoFase {
  const { fases } = circ();
  if (!Object.hasOwn(fases, id)) {
    fases[id] = { est: Array(CIRC_SLOTS).fill(0), tent: Array(CIRC_SLOTS).fill(0), chefe: false };
  }
  return fases[id];
}

export function chefeVencido(F: FaseCircuito): boolean {
  if (F.tipo) return !!S.flags["cba_podio"];
  const { chefe, id } = F;
  if ("missao" in chefe && chefe.missao && missaoFeita(S, chefe.missao)) return true;
  if ("camp" in chefe && S.camp[chefe.camp]?.campea) return true;
  return circFase(id).chefe;
}

/** The story has the act that the phase waits for. */
export const faseNoJogo = ({ minAto }: FaseCircuito): boolean => minAto === undefined || !!ATOS[minAto];

export const vitoriasFase = (id: string): number => circFase(id).est.filter((n) => n > 0).length;
export const estrelasFase = (id: string): number => circFase(id).est.reduce((soma, n) => soma + n, 0);

/** The phase at that place of the table is open: by the story, and by the phase before it. */
export function faseLiberada(i: number): boolean {
  if (i <= 0) return S.ato >= 1;
  const F = FASES[i];
  if (!F || S.ato < (F.minAto ?? 0)) return false;
  if (F.missao && missaoDef(F.missao) && !missaoFeita(S, F.missao)) return false;
  if (F.flag && !S.flags[F.flag]) return false;
  const antes = FASES[i - 1];
  return chefeVencido(antes) || (!antes.tipo && vitoriasFase(antes.id) === CIRC_SLOTS);
}

/** The furthest open phase. */
export const faseAtual = (): FaseCircuito => FASES.findLast((_, i) => faseLiberada(i)) ?? FASES[0];

export const jaVenceuCirc = ({ id }: FaseCircuito, vaga: Vaga): boolean =>
  vaga === "chefe" ? circFase(id).chefe : circFase(id).est[vaga] > 0;
