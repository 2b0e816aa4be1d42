import type { E } from "./engine";
import { NM } from "./nitromethane";
import { ALIM } from "./tables";

/** Fuel constant of the injector pulse. */
export const KF = 8;
/** Injector duty beyond which a longer pulse adds no fuel. */
export const DUTY_MAX = 0.92;
/** Injector dead time of parts that name none, ms. */
export const TEMPO_MORTO = 0.9;

/** The main jet that gives lambda 1 at 4000 rpm without boost. */
export const gicIdeal = (e: E): number => ALIM[e.alim].gic * Math.sqrt(e.fuel.mult);

/** Injector pulse in ms, dead time aside, that gives lambda 1 for that air torque. */
export const msEstequio = (e: E, base: number): number => (((KF * Math.max(base, 0)) / e.cil) * e.fuel.mult) / e.vazao;

/** Time of one four-stroke cycle, ms. */
export const cicloMs = (rpm: number): number => 120000 / Math.max(rpm, 300);

/** Lambda as petrol would show it: nitromethane asks for a much richer mixture. */
export const lamEquiv = (e: E, lam: number): number => lam / e.fuel.k;

/** Torque that nitromethane adds, as a factor. */
export const ganhoNm = (e: E, lamE: number): number =>
  e.fuel.nm ? 1 + NM.ganho * e.fuel.nm * Math.min(1, 0.87 / Math.max(lamE, 0.3)) : 1;

/** How close rich nitromethane is to locking a cylinder. */
export const calcoHidraulico = (e: E, rpm: number, load: number, lamE: number): number =>
  e.fuel.nm ? load * Math.max(0, 0.66 - lamE) * e.fuel.nm * (rpm < 3500 ? 1.5 : 1) : 0;
