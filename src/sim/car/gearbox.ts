import type { Build, Tune } from "../../core";
import type { Caixa } from "../../catalogue";
import type { E } from "../engine/engine";
import type { Cx, OpcoesSim, Sim } from "./record";

declare module "../../core/records" {
  interface Tune {
    /** Gearbox settings: ratios per gearbox, first gear of a planetary box, converter. */
    cx?: { rel?: Record<string, number[]>; prim?: number; conv?: string };
  }
}

/** Shift time in s by gear set. */
export const TROCA: Record<string, number> = { serie: 0.24, curto: 0.22, competicao: 0.12 };

export function caixaSim(_id: string, _b: Build, t: Tune, _E: E, _opts: OpcoesSim): Cx {
  return {
    id: "serie",
    tipo: "manual",
    gears: t.gears,
    re: 3.2,
    conv: null,
    trava: false,
    flat: false,
    eta: 1,
    quedaTroca: 0,
    nm: 400,
    rapido: false,
    troca: 0.24,
    botao: false,
  };
}
/** Forward ratios of the fitted box. */
export function marchasDe(_id: string, _b: Build, t: Tune): number[] {
  return t.gears;
}
/** Ratios of a gearbox of `CAIXAS`: the tune's own when they are valid. */
export function relCx(_t: Tune, _k: string): number[] {
  return [];
}
export function reDe(_id: string, _b: Build, _t: Tune): number {
  return 3.2;
}
/** Torque rating of a new box, N·m. */
export function nmCaixa(_id: string, _b: Build): number {
  return 400;
}
export function primeiraDe(_t: Tune, C: Caixa): number {
  return C.marchas[0];
}
/** Aftermarket converter in use. */
export function convDe(_t: Tune): string {
  return "r4500";
}
/** Ratio of the engaged gear. */
export function relMarcha(s: Sim): number {
  return s.gears[s.gear];
}
/** Engine rpm that the road speed gives through the engaged gear. */
export function wheelRpm(s: Sim): number {
  return (s.v / s.r) * relMarcha(s) * s.final * (30 / Math.PI);
}
