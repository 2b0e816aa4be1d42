import type { Lugar } from "../../shell";
import type { Pn, Sim } from "../../sim";
import type { LinhaLog, Troca } from "../types";

/** Marks of the performance meter: three distances, and the time to 100 km/h (60 mph). */
export type MarcaLivre = "t60" | "t201" | "t402" | "t100";

/** Times in s, and the speeds in m/s at the distance marks. */
export type Marcas = Partial<Record<MarcaLivre | "v60" | "v201" | "v402", number>>;

/** One timed launch. */
export interface Medicao extends Marcas {
  /** Where it began, m. */
  x0: number;
  /** Simulated time at which the car moved; null until then. */
  t0: number | null;
  /** Distance, time and speed of the step before. */
  d: number;
  t: number;
  v: number;
  vmax: number;
  fim: boolean;
  /** It ended because the driver braked. */
  freou: boolean;
  /** The car is too strong for the 201 m mark. */
  sem201: boolean;
}

/** The datalog of a launch. */
export interface SaidaLivre {
  s: Sim;
  log: LinhaLog[];
  trocas: Troca[];
  picoBoost: number;
  picoDuty: number;
  slipMax: number;
}

/** A stretch between two stops: where it began, and what the car had taken by then. */
export interface Trecho {
  x0: number;
  /** Engine risk, %, wheelspin and clutch slip. */
  r0: number;
  pat0: number;
  gas0: number;
}

/** Where an outing leads back to. */
export interface VoltaLivre {
  local: Lugar;
  localAnt: Lugar;
  janela: string | null;
  janelaArgs: Record<string, unknown>;
}

declare module "../types" {
  interface Livre {
    /** Launches timed past 60 ft. */
    saidas: number;
    melhor: Marcas;
    med: Medicao | null;
    /** The last launch that moved: shown while the meter waits. */
    ultMed: Medicao | null;
    ultimo: SaidaLivre | null;
    /** Top speed forwards, m/s, and distance, km. */
    vmax: number;
    km: number;
    /** s at rest with the throttle released. */
    tParado: number;
    /** The clutch was held while armed; else s on the throttle without it. */
    segurou: boolean;
    revT: number;
    /** s in which the clutch bites. */
    dump: number;
    trecho: Trecho | null;
    /** Ending after a blow-up, and after a broken front suspension, has run. */
    quebrou: boolean;
    suspFim: boolean;
    /** Notices and repairs that happen once. */
    aviso201: boolean;
    pneuAvisou: boolean;
    /** What was already said of heat and oil. */
    calorDito: Set<string>;
    pneuTroca: boolean;
    /** Condition of the tyres when the outing began, %. */
    pneuSaiu: number;
    /** The puncture that this outing will have. */
    furo: Pn["furoEm"];
  }
}

declare module "../../core/records" {
  interface Corrida {
    /** Free drive: where it leads back to. */
    volta?: VoltaLivre;
  }
}
