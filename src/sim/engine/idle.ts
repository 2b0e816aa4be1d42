import type { Tune } from "../../core";
import type { E } from "./engine";

/** How an engine idles. */
export interface Lenta {
  /** rpm reached, aimed at, and natural to the engine. */
  rpm: number;
  alvo: number;
  natural: number;
  /** Cam lope, lean hunting and rich stumble, 0..1. */
  embola: number;
  caca: number;
  pesa: number;
  /** Misfire share, 0..0.12. */
  falha: number;
  /** Smoothness that injection and closed loop give. */
  lisa: number;
  lam: number;
  /** Mixture trim in use, steps. */
  mist: number;
  injecao: boolean;
  malha: boolean;
}

export function lentaDe(_E: E, _t: Tune): Lenta {
  return {
    rpm: 900,
    alvo: 900,
    natural: 900,
    embola: 0.15,
    caca: 0,
    pesa: 0,
    falha: 0,
    lisa: 0,
    lam: 0.92,
    mist: 0,
    injecao: false,
    malha: false,
  };
}
/** Idle rpm after `tm` seconds. */
export const giroLenta = (L: Lenta, _tm: number): number => L.rpm;
