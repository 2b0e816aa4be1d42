import { linha, S } from "../../core";
import { chavePuxada } from "../../save";
import type { LogCompacto } from "./channels";
import type { TrocaDino } from "./run-record";

/** One point of a curve that was measured by hand. */
export interface PontoMedido {
  rpm: number;
  /** At the wheel and, with the losses, at the engine; torque of the engine. */
  cv: number;
  motor: number;
  kgfm: number;
  lam: number;
  boost: number;
  adv: number;
  kn: boolean;
  lean: boolean;
  duty: number;
  ms: number;
  knock: number;
  leanV: number;
  mf: boolean;
  bomba: boolean;
  restr: number;
  malha: number;
  comp: number;
  alvo: number;
}

/** A pull made by hand, as the datalogger keeps it. */
export interface ResultadoDino {
  /** Running number over all cars. */
  n: number;
  dia: number;
  g: number;
  tps: number;
  r0: number;
  r1: number;
  dur: number;
  /** Peak power at the wheel and at the engine, cv, and its speed. */
  roda: number;
  motor: number;
  rpm: number;
  kgfm: number;
  rpmT: number;
  ef: number;
  clima: { temp: number; umid: number; p: number; sae: number; din: number };
  /** What the automatic pull shows for this setup, and what it would give in today's air; wheel cv. */
  auto: number;
  autoHoje: number;
  parcial: boolean;
  limpo: boolean;
  curva: PontoMedido[];
  amostras: LogCompacto;
  trocas: TrocaDino[];
}

declare module "../../core/records" {
  interface Save {
    /** Pulls made by hand, by the key of the stored pull, the newest first. */
    dinoLog?: Record<string, ResultadoDino[]>;
    dinoSeq?: number;
  }
}

/** Pulls kept a car, and cars. */
export const DINO_N = 4;
const CHAVES = 8;

/** The stored pulls of the car on the bench. */
export function puxadasManuais(chave = chavePuxada()): readonly ResultadoDino[] {
  const lista = linha(S.dinoLog, chave);
  return Array.isArray(lista) ? lista : [];
}

export function guardaPuxadaManual(res: ResultadoDino): void {
  const chave = chavePuxada();
  const log = (S.dinoLog ??= {});
  log[chave] = [res, ...puxadasManuais(chave)].slice(0, DINO_N);
  const outras = Object.keys(log).filter((k) => k !== chave);
  for (const k of outras.slice(0, Math.max(0, outras.length + 1 - CHAVES))) delete log[k];
}
