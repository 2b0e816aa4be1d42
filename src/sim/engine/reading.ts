import { molde } from "../fractions";
import type { MisturaNitro } from "./nitrous-mix";

/** What the engine does at one point: torque, mixture, spark and how close it is to harm. */
export interface LeituraTorque {
  /** Net crank torque, N·m; negative when friction exceeds what combustion gives. */
  T: number;
  /** Lambda of the whole charge, and of the engine's own fuel. */
  lam: number;
  lamMotor: number;
  /** Spark advance in use, the same capped near the best one, the highest without knock and the best one, degrees. */
  adv: number;
  advEff: number;
  knockLim: number;
  mbt: number;
  /** Degrees past the knock limit × load. */
  knock: number;
  /** Lambda past the lean threshold × load. */
  lean: number;
  misfire: boolean;
  /** Restriction of the induction, 1 = free. */
  restr: number;
  /** Injector duty 0..1 and pulse in ms; 0 without module injection. */
  duty: number;
  ms: number;
  /** Closed-loop correction, climate factor and target lambda of the module. */
  malha: number;
  comp: number;
  alvo: number | null;
  /** The high profile of a variable cam is in use. */
  vtec: boolean;
  /** Degrees of `adv` that the module gives for the climate. */
  pontoClima: number;
  /** The pump ran short and leaned the mixture. */
  faltaBomba: boolean;
  /** Demand against what the pump gives now. */
  usoBomba: number;
  /** N·m that drive a belt-driven supercharger. */
  perdaComp: number;
  /** Hydraulic lock of rich nitromethane. */
  calco: number;
  nx: MisturaNitro | null;

  // Diesel engines only: exhaust °C, smoke 0..1, fuel quantity and cylinder pressure against the factory's.
  diesel?: boolean;
  egt?: number;
  fumaca?: number;
  debito?: number;
  pcil?: number;
}

const comFracoes = molde<LeituraTorque>(["alvo"]);

/** A blank reading for callers that let `engineTorque` write into the same record step after step. */
export const novaLeitura = (): LeituraTorque =>
  comFracoes({
    T: 0,
    lam: 1,
    lamMotor: 1,
    adv: 0,
    advEff: 0,
    knockLim: 0,
    mbt: 0,
    knock: 0,
    lean: 0,
    misfire: false,
    restr: 1,
    duty: 0,
    ms: 0,
    malha: 0,
    comp: 1,
    alvo: null,
    vtec: false,
    pontoClima: 0,
    faltaBomba: false,
    usoBomba: 0,
    perdaComp: 0,
    calco: 0,
    nx: null,
  });

/** What the module makes of its maps at one point. */
export interface LeituraModulo {
  /** Injector pulse in ms and duty 0..1. */
  ms: number;
  duty: number;
  lam: number;
  adv: number;
  /** Manifold pressure, bar. */
  map: number;
  /** Closed-loop correction. */
  malha: number;
  /** Climate factor on the fuel. */
  comp: number;
  /** Target lambda. */
  alvo: number;
  /** The high profile of a variable cam is in use. */
  vtec: boolean;
}

export const novaLeituraModulo = (): LeituraModulo => ({
  ms: 0,
  duty: 0,
  lam: 1,
  adv: 0,
  map: 0,
  malha: 0,
  comp: 1,
  alvo: 0.85,
  vtec: false,
});
