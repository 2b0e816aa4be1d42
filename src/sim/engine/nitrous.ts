import type { Build, Tune } from "../../core";
import { clamp } from "../../core/numbers";
import { part } from "../../catalogue";
import { expo, potencia } from "../exact-math";
import type { E } from "./engine";
import { engineSpec } from "./spec";

export const NOS = {
  /** Pressure in psi, and lambda at 100 % of the kit's fuel, that the jets are made for. */
  psiRef: 950,
  lamJet: 0.8,
  /** Bar of boost that the nitrous counts as when it doubles the torque. */
  bEq: 0.9,
  /** cv that the pistons take per N·m of strength. */
  pistao: 0.222,
  /** kg per second and cv; psi lost per second with 100 cv flowing; kg of a purge. */
  kgCvS: 0.000756,
  queda: 12,
  purgaKg: 0.03,
  /** Shots on offer, cv. */
  shots: [25, 50, 75, 100, 125, 150, 175, 200, 250, 300, 350, 400, 450, 500],
};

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

/** Settings of a new kit. */
export const nitroPad = (e?: E | null): AcertoNitro => ({
  shot: 50,
  modo: "auto",
  comb: 100,
  atraso: 0.3,
  rpmMin: clamp(Math.round((0.55 * (e?.lim ?? 6500)) / 250) * 250, 2500, 5000),
  ini: 50,
  rampa: 1,
  porMarcha: [70, 100, 100, 100, 100],
  retardo: 2.5,
  ligado: true,
  aqPsi: 950,
  purgaAuto: true,
});

export const nitroCfg = (t: Tune, e?: E | null): AcertoNitro => ({ ...nitroPad(e), ...t.nitro });

/** Bottle pressure at that temperature in °C, psi. */
export const psiDaTemp = (graus: number): number => clamp(Math.round(760 * expo(0.0225 * (graus - 20))), 300, 1150);

/** Pressure that still pushes: it fades with the last fifth of the bottle. */
export function psiUtil(n: Nos): number {
  const cheio = Math.max(0, n.kg) / (0.2 * n.cap);
  return cheio < 1 ? n.psi * potencia(cheio, 0.7) : n.psi;
}

const kitDe = (b: Build) => (b.nitro && b.nitro !== "nao" ? part("nitro", b.nitro) : undefined);

/** Largest shot that the kit and the engine take, cv; 0 without a kit. */
export function shotMax(b: Build, cil = 4): number {
  const kit = kitDe(b);
  if (!kit?.shot) return 0;
  const teto = Math.min(kit.shot * potencia(cil / 4, 0.7), 75 * cil) + 1;
  return Math.max(25, ...NOS.shots.filter((shot) => shot <= teto));
}

/** The nitrous kit at the start of a run, or null without one that works. */
export function nitroInicio(id: string, b: Build, t: Tune, opts?: OpcoesNitro | null, e?: E | null): Nos | null {
  const kit = kitDe(b);
  if (!kit?.shot) return null;
  const motor = e ?? engineSpec(id, b);
  if (kit.seco && !motor.injecao) return null;
  const cfg = nitroCfg(t, motor);
  const shot = Math.min(cfg.shot, shotMax(b, motor.cil));
  if (!(shot > 0)) return null;

  const prog = motor.ecu !== "none";
  const aq = !!b.aqNitro && b.aqNitro !== "nao";
  const aqPsi = clamp(cfg.aqPsi, 800, 1100);
  const cap = kit.kg ?? 0;
  const kg = clamp(opts?.nitroKg ?? cap, 0, cap);
  const psi = opts?.nitroPsi ?? (aq ? aqPsi : psiDaTemp(opts?.nitroTemp ?? 26));
  return {
    kit: kit.id,
    seco: !!kit.seco,
    dist: kit.dist ?? 1,
    shot,
    comb: clamp(cfg.comb, 60, 150),
    modo: cfg.modo,
    atraso: clamp(cfg.atraso, 0, 5),
    rpmMin: cfg.rpmMin,
    prog,
    ini: clamp(cfg.ini, 10, 100) / 100,
    rampa: prog ? clamp(cfg.rampa, 0, 4) : 0,
    porMarcha: prog ? cfg.porMarcha : null,
    retardo: prog ? clamp(cfg.retardo, 0, 5) : 0,
    ligado: cfg.ligado,
    cap,
    kg,
    kg0: kg,
    psi,
    psi0: psi,
    aq,
    aqPsi,
    purgado: true,
    purga: 0,
    ativo: 0,
    tOn: 0,
    tOff: Number.POSITIVE_INFINITY,
    usado: 0,
    botao: false,
    pancada: false,
    bolha: 1,
    lam: 0,
  };
}

/** The kit held fully open, for a dyno sweep. */
export function nosFixo(id: string, b: Build, t: Tune, o?: { psi?: number } | null): Nos | null {
  const n = nitroInicio(id, b, t, { nitroPsi: o?.psi });
  if (n) n.ativo = 1;
  return n;
}
