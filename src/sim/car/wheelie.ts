import type { Build, Tune } from "../../core";
import type { Modelo } from "../../catalogue";
import type { BarraF, Emp, PrevisaoET, Sim } from "./record";

declare module "../../core/records" {
  interface Tune {
    /** Height setting of an adjustable wheelie bar, 1..10. */
    barraAlt?: number;
  }
}

/** Wheelies; lengths in cm unless said. */
export const EMPINA = {
  /** Master switch. */
  ligado: true,
  /** Wheelie height at the front wheel: the most that a track run may show without a wheelie bar. */
  limite: 20,
  /** Art px per cm. */
  pxCm: 0.6,
  /** Load-transfer ratio that holds the front exactly at the wheelie height. */
  sobraLim: 0.8,
  /** Radius of gyration in pitch, wheelbases. */
  giro: 0.42,
  /** Extra drag with the nose up, × the sine of the pitch. */
  kAr: 2.2,
  /** The dragging rear bumper: share of the driven-tyre load lost, and its drag in car weights. */
  raspaPeso: 0.3,
  raspaAtrito: 0.12,
  /** Speed of the front wheel at touch-down that bends and breaks the suspension, m/s. */
  pouso: { pancada: 1.4, quebra: 2.6 },
  /** Degrees beyond the wheelie height from which the front does not come down by itself. */
  alivia: 1.6,
  /** Repairs, R$. */
  dano: { empenada: 600, maoDeObra: 900, minimo: 1500, paraChoque: 450 },
  /** Bent front: rolling resistance in car weights, grip factor. */
  desalinhado: { rol: 0.012, mu: 0.97 },
  /** Broken front: the nose drags. */
  quebrado: { rol: 0.3 },
  /** Bump stop without a row or usable art, degrees. */
  batentePadrao: 18,
  /** Pitch beyond the wheelie height at which the rear bumper touches the road, degrees. */
  batente: {
    imperial_cupe: 19.7,
    imperial_rural: 12.1,
    bravio: 22.8,
    fusca: 19,
    chevette: 20.2,
    cometa_picape: 18,
    soberano: 20,
    caicara: 19.7,
    soberano_perua: 16.3,
    santa_luzia: 13.1,
    cerrado: 22.1,
    jaguatirica: 22.9,
    jaguatirica_v6: 22.9,
    boiadeira: 17.7,
    tropeira: 19.4,
    imperial_embaixador: 15,
  } as Record<string, number>,
  /** Wheelie bar of a front-drive car. */
  fwd: {
    /** Bar length behind the rear axle, wheelbases. */
    barraEnt: 0.5,
    /** Height settings at or below which the small wheels rest on the ground, and lift the rear wheels. */
    encosta: 4,
    levanta: 3,
    /** Transfer that passes untouched: clearance / 12 × this × car weight. */
    dedo: 0.35,
    cmPorPonto: 1.5,
    /** Rolling resistance of the small wheels, car weights: on the ground, and with the rear wheels in the air. */
    rol: 0.004,
    rolAr: 0.006,
    /** Share of the braking force left with the rear wheels in the air. */
    freio: 0.7,
    /** Above this speed (m/s) the drive force loses this share per 30 m/s. */
    solto: [50, 0.04] as [number, number],
    /** Grip factor of a bar touching the ground on the street. */
    quica: 0.96,
  },
};
/** The wheelie height in art px. */
export const LIM_PX = 12;
export const cmDoPx = (px: number): number => px / 0.6;

/** The wheelie record of a car, made on the first call. */
export function empDe(s: Sim, _c: Modelo = s.c): Emp {
  throw new Error("empDe");
}
/** Prepares the player's car right after `carSim`, with the bend that the last run left. */
export function iniciaEmpinada(_s: Sim | null | undefined, _id: string): Emp | null {
  return null;
}
export function passoEmpinada(_s: Sim, _dt: number, _sobra: number, _c?: Modelo): void {}
export function empinadaNoChao(_s: Sim, _dt: number): void {}
/** Pitch at which the rear bumper touches the road, degrees. */
export function batenteDe(_id: string): number {
  return EMPINA.batentePadrao;
}
export function iniciaBarraFwd(_s: Sim, _opts?: { local?: string }): void {}
export function transfBarraFwd(_s: Sim, transfer: number, _mg: number): number {
  return transfer;
}
export function modoBarraFwd(_b: Build, _t: Tune): Pick<BarraF, "modo" | "cm" | "folga"> {
  return { modo: "encostada", cm: 0, folga: 0 };
}
export function textoBarraFwd(_b: Build, _t: Tune): string {
  return "encostada no chão";
}
/** Front weight share with the rear wheels lifted. */
export const frenteBarraFwd = (frente: number): number => 1 - (1 - frente) / 1.5;

/** Books the damage of a run into the save and returns the texts to show. */
export function empinadaFimPassada(_id: string, _s: Sim): string[] {
  return [];
}
export function danoEmpinada(_id: string): { susp: 0 | 1 | 2; paraChoque: boolean } {
  return { susp: 0, paraChoque: false };
}
export function custoDanoEmpinada(_id: string): number {
  return 0;
}
export function consertaEmpinada(_id: string): void {}
/** Why the car may not race, or null. */
export function motivoEmpinada(_id: string): string | null {
  return null;
}
/** Highest front lift of the run, cm. */
export function empinadaMaxCm(_s: Sim | null | undefined): number {
  return 0;
}
export function empinouSemBarra(_s: Sim | null | undefined): boolean {
  return false;
}
export function fraseEmpinada(_s: Sim): string {
  return "";
}
export function fraseQuebrou(): string {
  return "Empinou sem wheelie bar, caiu e quebrou a suspensão dianteira.";
}
export function textoPrevisaoEmpinada(_p: Pick<PrevisaoET, "empFora" | "empCm"> | null | undefined): string | null {
  return null;
}
/** The car's class forbids a wheelie bar. */
export function motivoSemBarra(_id: string, _b: Build): boolean {
  return false;
}
/** Changes `t` until the predicted run stays inside the limit; returns the number of changes. */
export function seguraFrente(_id: string, _b: Build, _t: Tune, _local?: string): number {
  return 0;
}
