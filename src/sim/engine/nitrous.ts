import type { Build, Tune } from "../../core";
import type { E } from "./engine";

/** The owner's nitrous settings, kept in the tune over the defaults of the engine. */
export interface AcertoNitro {
  /** cv */
  shot: number;
  modo: "auto" | "botao";
  /** Fuel of the kit, %. */
  comb: number;
  /** Seconds after the launch. */
  atraso: number;
  rpmMin: number;
  /** Start of the ramp in %, and its length in seconds. */
  ini: number;
  rampa: number;
  /** % per gear. */
  porMarcha: number[];
  /** Degrees of ignition pulled per 50 cv. */
  retardo: number;
  ligado: boolean;
  /** Bottle heater setting, psi. */
  aqPsi: number;
  purgaAuto: boolean;
}

/** The nitrous kit of a car in a run. */
export interface Nos {
  kit: string;
  /** The nitrous fuel comes through the engine's injectors. */
  seco: boolean;
  dist: number;
  shot: number;
  comb: number;
  modo: "auto" | "botao";
  atraso: number;
  rpmMin: number;
  /** A module programs the kit. */
  prog: boolean;
  ini: number;
  rampa: number;
  porMarcha: number[] | null;
  retardo: number;
  ligado: boolean;
  /** Bottle: capacity, content now and at the start, kg; pressure now and at the start, psi. */
  cap: number;
  kg: number;
  kg0: number;
  psi: number;
  psi0: number;
  /** Bottle heater, and its setting. */
  aq: boolean;
  aqPsi: number;
  /** The line was purged; seconds left of the purge cloud. */
  purgado: boolean;
  purga: number;
  /** Flow share of this step. */
  ativo: number;
  /** Seconds open in the run; seconds since the solenoids closed. */
  tOn: number;
  tOff: number;
  /** kg used. */
  usado: number;
  /** The button is held. */
  botao: boolean;
  /** A hard hit is pending. */
  pancada: boolean;
  /** Flow share left by the gas in an unpurged line. */
  bolha: number;
  /** Lambda of the last nitrous step. */
  lam: number;
}

/** Nitrous share of one torque reading. */
export interface MisturaNitro {
  /** Base torque added, N·m. */
  baseN: number;
  /** Lambda of the nitrous charge and of the engine's own. */
  lamN: number;
  lamMotor: number;
  faltaBomba: boolean;
  usoBomba: number;
  /** cv of nitrous flowing. */
  cvN: number;
  /** Share of the wanted fuel that a dry kit gets, and the injector duty with it. */
  entrega: number;
  duty: number;
  /** Degrees of ignition pulled. */
  retardo: number;
  /** Boost in bar that the nitrous counts as. */
  bEq: number;
}

export interface OpcoesNitro {
  /** Content of the bottle, kg; full when absent. */
  nitroKg?: number;
  /** Pressure, psi. */
  nitroPsi?: number;
  /** Air in °C that the pressure follows. */
  nitroTemp?: number;
}

declare module "../../core/records" {
  interface Tune {
    /** Nitrous settings that differ from the kit's defaults. */
    nitro?: Partial<AcertoNitro>;
  }
}

/** The nitrous kit at the start of a run, or null without one that works. */
export function nitroInicio(_id: string, _b: Build, _t: Tune, _opts?: OpcoesNitro | null, _E?: E): Nos | null {
  return null;
}
