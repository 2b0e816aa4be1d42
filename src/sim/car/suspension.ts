import type { Build, Tune } from "../../core";
import type { Modelo } from "../../catalogue";
import type { Susp } from "./record";

/** Suspension settings as the player set them; what is missing takes the default. */
export interface AjusteSus {
  /** Ride height, mm. */
  altF: number;
  altR: number;
  /** Spring rate, kgf/mm, and preload, mm. */
  molaF: number;
  molaR: number;
  preF: number;
  preR: number;
  /** Damper clicks 1..10, 1 soft. */
  compF: number;
  compR: number;
  retF: number;
  retR: number;
  /** Anti-squat, %. */
  asq: number;
}

declare module "../../core/records" {
  interface Tune {
    sus?: Partial<AjusteSus>;
  }
}

/** Attitude of the car: centre of gravity factor, weight shift, cm past the bump stop and where the bump stop is. */
export interface Atitude {
  cg: number;
  dpf: number;
  bat: number;
  lim: number;
}

export function ajusteSusp(_c: Modelo, _b: Build, _t: Tune): AjusteSus {
  return { altF: 0, altR: 0, molaF: 4, molaR: 4, preF: 5, preR: 5, compF: 5, compR: 5, retF: 5, retR: 5, asq: 100 };
}
/** [lowest, highest] ride height in mm. */
export function faixaAltura(_b: Build, _eixo: "F" | "R"): [number, number] {
  return [-80, 0];
}
/** [front, rear] ride-height change in cm. */
export function alturaSusp(_c: Modelo, _b: Build, _t: Tune): [number, number] {
  return [0, 0];
}
export function atitudeSusp(_c: Modelo, _b: Build, _t: Tune): Atitude {
  return { cg: 1, dpf: 0, bat: 0, lim: 7 };
}
/** cm by which the driven tyre rubs the arch. */
export function raspaPneu(_c: Modelo, _b: Build, _t: Tune): number {
  return 0;
}
export function suspDe(c: Modelo, b: Build, t: Tune): Susp {
  return suspSemMola(c, b, t);
}
export function suspSemMola(_c: Modelo, _b: Build, _t: Tune): Susp {
  return {
    cg: 1,
    dpf: 0,
    bat: 0,
    altMed: 0,
    raspa: 0,
    cdaF: 1,
    k: 1.06,
    tau: 0.05,
    z: 0.6,
    amp: 0,
    empina: 1,
    choque: 0.07,
    sobeT: 0,
    wF: 20,
    zExt: 1,
    zComp: 1,
    wR: 20,
    zRExt: 1,
    zRComp: 1,
    semSusp: true,
  };
}
