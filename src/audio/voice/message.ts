import type { GeometriaDoMotor } from "../../sim";
import { clamp } from "../../core/numbers";

/** Everything that drives a voice; a message may leave out any field, which then keeps its value. */
export interface ParametrosDaVoz {
  rpm: number;
  /** 0..1. */
  carga: number;
  /** Bar over the air's own pressure. */
  boost: number;
  /** 1 with an exhaust turbo, its wheel in mm, 1 with two of them. */
  turbo: number;
  rotor: number;
  bi: number;
  cil: number;
  perfil: string;
  /** Valves per cylinder. */
  valv: number;
  alim: string;
  /** Lope of the cam 0..1. */
  bravo: number;
  /** Idle: lean hunting, rich stumble, smoothness 0..1, and the extra chance of a misfire per firing. */
  caca: number;
  pesa: number;
  lisa: number;
  falhaL: number;
  /** Ignition cut: 0 none, 1 with bangs, 2 silent, 3 crackling. */
  corte: number;
  /** 0 quiet .. 4 open. */
  escape: number;
  vol: number;
  /** Opening of the wastegate 0..1, and whether it blows through a pipe of its own. */
  wg: number;
  wgBaixo: number;
  /** Whine of the gearbox 0..1, heard while the drive is locked. */
  cambio: number;
  travado: number;
  /** Share of straight-cut gears, their teeth per turn of the crank, load on the box 0..1. */
  cxReto: number;
  cxZ: number;
  cxCarga: number;
  /** "blower", "centr" or "". */
  comp: string;
  /** Large supercharger: rotor turns per turn of the crank, size, 1 for a screw. */
  blwRel: number;
  blwTam: number;
  blwPar: number;
  /** rpm at which a variable cam switches; 0 without. */
  vtec: number;
  motor: GeometriaDoMotor | null;
  /** 1: another car's voice, without the noises heard only from close by. */
  leve: number;
}

/** Blow-off valve, flutter, shift cut of `dur` seconds with fire, one pop. */
export interface EventoDaVoz {
  tipo: "espirro" | "flauta" | "corte" | "estalo";
  forca?: number;
  dur?: number;
}

export type MensagemDaVoz = Partial<ParametrosDaVoz> | EventoDaVoz;

export const PARAMETROS_INICIAIS: Readonly<ParametrosDaVoz> = {
  rpm: 0,
  carga: 0,
  boost: 0,
  turbo: 0,
  rotor: 0,
  bi: 0,
  cil: 0,
  perfil: "ap",
  valv: 0,
  alim: "",
  bravo: 0,
  caca: 0,
  pesa: 0,
  lisa: 0,
  falhaL: 0,
  corte: 0,
  escape: 1,
  vol: 0,
  wg: 0,
  wgBaixo: 0,
  cambio: 0,
  travado: 0,
  cxReto: 0,
  cxZ: 0,
  cxCarga: 0,
  comp: "",
  blwRel: 0,
  blwTam: 0,
  blwPar: 0,
  vtec: 0,
  motor: null,
  leve: 0,
};

/** What the filters can follow. Another player's car sends these numbers too. */
const FAIXAS: Partial<Record<keyof ParametrosDaVoz, readonly [number, number]>> = {
  rpm: [0, 30_000],
  carga: [0, 1],
  boost: [0, 10],
  bravo: [0, 1],
  caca: [0, 1],
  pesa: [0, 1],
  lisa: [0, 1],
  falhaL: [0, 1],
  vol: [0, 4],
  cambio: [0, 1],
  cxCarga: [0, 1],
  blwRel: [0, 10],
  blwTam: [0, 10],
};

/** Strongest and longest event. */
const EVENTO_MAX = 4;

/** Strength or length of an event; one that is no number counts as left out. */
export const medida = (v?: number): number | undefined =>
  typeof v === "number" && Number.isFinite(v) ? clamp(v, 0, EVENTO_MAX) : undefined;

const CAMPOS = Object.keys(PARAMETROS_INICIAIS) as (keyof ParametrosDaVoz)[];

/** Takes a message over into `p`. A number that is none would spoil the voice for good: the value before it stays. */
export function mesclaParametros(p: ParametrosDaVoz, m: Readonly<Partial<ParametrosDaVoz>>): void {
  const destino: Record<string, unknown> = p as unknown as Record<string, unknown>;
  for (const campo of CAMPOS) {
    const v = m[campo];
    if (v === undefined || (campo === "perfil" && !v)) continue;
    if (typeof v !== "number") {
      destino[campo] = v;
      continue;
    }
    if (!Number.isFinite(v)) continue;
    const faixa = FAIXAS[campo];
    destino[campo] = faixa ? clamp(v, faixa[0], faixa[1]) : v;
  }
}
