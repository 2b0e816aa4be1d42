import type { Tune } from "../../core";
import { boostTarget, pressaoTurbo } from "./boost";
import type { E } from "./engine";
import { type RecursosModulo, recursosModulo } from "./module-kinds";
import { pressaoPolia } from "./superchargers";
import { engineTorque } from "./torque";

/** What the module's screens show. */
export interface EstadoModulo {
  ecu: string;
  recursos: RecursosModulo;
  injecao: boolean;
  lam: number;
  alvo: number | null;
  /** Closed-loop correction now, and the most it may be. */
  malha: number;
  malhaMax: number;
  /** Fuel added for the climate, as a fraction. */
  comp: number;
  duty: number;
  ms: number;
  ponto: number;
  pontoClima: number;
  knock: number;
  /** Boost target of the gear, at this speed, and the boost given, bar. */
  pressaoAlvo: number;
  pressaoGiro: number;
  pressaoLida: number;
  tAr: number;
  pressao: number;
  tMotor: number;
  umid: number;
  vtec: boolean;
}

/** The module's readout at one point; null without a module. */
export function estadoModulo(e: E, t: Tune, rpm: number, load = 1, boost = 0, gear = 3): EstadoModulo | null {
  const recursos = recursosModulo(e.ecu);
  if (!recursos) return null;
  const r = engineTorque(e, t, rpm, load, boost, null, gear);
  return {
    ecu: e.ecu,
    recursos,
    injecao: e.injecao,
    lam: r.lam,
    alvo: r.alvo || null,
    malha: r.malha,
    malhaMax: t.malha ? recursos.malha : 0,
    comp: r.comp - 1,
    duty: r.duty,
    ms: r.ms,
    ponto: r.adv,
    pontoClima: r.pontoClima,
    knock: r.knock,
    pressaoAlvo: e.turbo ? (e.turbo.mec ? pressaoPolia(e, t) : pressaoTurbo(e, t, gear)) : 0,
    pressaoGiro: boostTarget(e, t, rpm, gear),
    pressaoLida: boost,
    tAr: e.tAr,
    pressao: e.pressao,
    tMotor: e.tMotor,
    umid: e.umid,
    vtec: r.vtec,
  };
}
