import { molde } from "../fractions";
import type { Nos } from "./nitrous";
import type { MisturaNitro } from "./nitrous-mix";

/** What an engine breathes at one point. */
export interface TorqueAr {
  /** Torque that the air allows, N·m, before mixture, spark, load and friction. */
  base: number;
  /** Restriction of the induction, 1 = free. */
  restr: number;
  /** Volumetric efficiency. */
  ve: number;
}

/**
 * An engine speed and a boost, with what the engine breathes there. The numbers of a step pass between the large
 * functions of the model in such records: a browser wraps each one that they hand over by itself, and every run would
 * leave garbage.
 */
export interface PontoDoAr extends TorqueAr {
  rpm: number;
  boost: number;
  /** How far the intercooler weakens heat and knock there. */
  icCalor: number;
  icKnock: number;
}

/** With the throttle fill, 0..1. */
export interface PontoDoMotor extends PontoDoAr {
  load: number;
}

/** All that the torque depends on, besides the engine and its tune. */
export interface PontoDeTorque extends PontoDoMotor {
  /** The launch limiter sets the advance: to `ponto2s`, which has taken over by `k2s` (0..1). */
  segura: boolean;
  ponto2s: number;
  k2s: number;
  /** From 0; −1 in reverse. */
  gear: number;
  /** The kit while it fires. */
  nos: Nos | null;
}

export const novoPonto: () => PontoDeTorque = (() => {
  const comFracoes = molde<PontoDeTorque>();
  return () =>
    comFracoes({
      // A name of its own first: records that begin alike share their layout, and where one holds a text or a list, a
      // number takes new room at every step.
      icCalor: 1,
      icKnock: 1,
      rpm: 0,
      boost: 0,
      base: 0,
      restr: 1,
      ve: 0,
      load: 0,
      segura: false,
      ponto2s: 0,
      k2s: 1,
      gear: -1,
      nos: null,
    });
})();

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
  /** Closed-loop correction, climate factor and target lambda of the module; no target without one. */
  malha: number;
  comp: number;
  alvo: number;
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
  egt: number;
  fumaca: number;
  debito: number;
  pcil: number;
}

const comFracoes = molde<LeituraTorque>();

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
    alvo: 0,
    vtec: false,
    pontoClima: 0,
    faltaBomba: false,
    usoBomba: 0,
    perdaComp: 0,
    calco: 0,
    nx: null,
    egt: 0,
    fumaca: 0,
    debito: 0,
    pcil: 1,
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
