import type { Build, Tune } from "../../core";
import type { ComQuebra } from "../../race";
import type { Clima, DynoPoint, E, Sim } from "../../sim";
import type { Puxada } from "../auto/pull-points";
import type { CorrecaoClima } from "./climate-factors";
import type { LayoutQuadroDino } from "./dash-layout";
import type { Amostra } from "./samples";
import type { TelaManual } from "./manual-screen";

/** A gear change; `t` counts from the start of the run, s. */
export interface TrocaDino {
  t: number;
  baixo: boolean;
}

/** What the dyno's own sensors read: °C and bar. */
export interface SensoresDino {
  tAgua: number;
  tOleo: number;
  tAr: number;
  pOleo: number;
  pComb: number;
}

/** A stretch under load in one gear, with the foot held still. */
export interface TrechoDino {
  t0: number;
  t1: number;
  g: number;
  tps: number;
  r0: number;
  r1: number;
  risco0: number;
  /** Not at full throttle. */
  parcial: boolean;
}

/** A line of the operator or a message, shown until `ate`, ms. */
export interface DizDino {
  tipo: string;
  txt: string;
  ate: number;
}

/** The car that is driven on the roller. `b` and `t` are the very records of the save or of the customer's job. */
export interface DinoMan {
  id: string;
  b: Build;
  t: Tune;
  cliente: boolean;
  E: E;
  s: Sim;
  cl: Clima;
  cf: CorrecaoClima;
  /** Share of the power that reaches the wheels. */
  ef: number;
  /** The simulated pull of this setup in this air, and its highest power. */
  refCv: number;
  refPts: DynoPoint[];
  ligado: boolean;
  /** 0 neutral, 1 first. */
  marcha: number;
  /** Throttle in effect, 0..1. */
  tps: number;
  /** s in which the clutch bites. */
  dump: number;
  /** The clutch was held in the frame before. */
  segurava: boolean;
  embToque: boolean;
  freioToque: boolean;
  /** Run clock, s, and s since the last sample. */
  tempo: number;
  acAm: number;
  log: Amostra[];
  trocas: TrocaDino[];
  seg: TrechoDino | null;
  /** The open stretch as it is drawn: power and number of samples by rpm. */
  curvaViva: Map<number, { cv: number; n: number }>;
  cvAgora: number;
  sens: SensoresDino;
  riscoCalor: number;
  riscoOleo: number;
  /** When each kind of line was last said, ms. */
  falas: Record<string, number>;
  fala: DizDino | null;
  msg: DizDino | null;
  quebrou: boolean;
  /** The blow-up in the dyno room. */
  quebra: ComQuebra | null;
  ui: TelaManual | null;
  /** When the forecast is due, ms; 0 when none is. */
  prevEm: number;
  /** What it found. */
  prevista: string | null;
  ultimaPts: Puxada | null;
  aoMedir: ((pts: Puxada) => void) | null;
  /** The last measured pull stays on the big screen. */
  mostraRes: boolean;
  /** Its report wasn't opened yet. */
  relNovo: boolean;
  perDyno: number;
  layQ: LayoutQuadroDino;
  /** So many parts of the dashboard are there: none until its cluster is painted, then one more in each frame. */
  partes: number;
  /** Cooling: factor, °C from which heat does harm, °C that the oil loses. */
  arref: { k: number; ferve: number; oleo: number };
  /** °C that the thermostat keeps when nothing else simulates the cooling. */
  termostato: number;
}

/** The run on the roller; null while there is none. */
export let dinoMan: DinoMan | null = null;
export const poeDinoMan = (D: DinoMan | null): void => {
  dinoMan = D;
};

/** m/s above which the roller still turns fast. */
const RODANDO = 8;

/** The driver has no eyes for anything else: on the pedal, or the roller still fast. */
export const dirigindo = (D: DinoMan | null): boolean =>
  D !== null && (D.tps > 0.05 || D.s.v > RODANDO || D.seg !== null);

/** The engine turns. */
export const gira = ({ ligado, s }: Pick<DinoMan, "ligado" | "s">): boolean => ligado && !s.broke;
