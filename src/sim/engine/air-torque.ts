import { clamp } from "../../core/numbers";
import { expo, potencia } from "../exact-math";
import type { E } from "./engine";
import { fatorEscape } from "./exhaust-header";
import { icCalor } from "./knock";
import { capCompound } from "./superchargers";

export interface TorqueAr {
  /** Torque that the air allows, N·m, before mixture, spark, load and friction. */
  base: number;
  /** Restriction of the induction, 1 = free. */
  restr: number;
  /** Volumetric efficiency. */
  ve: number;
}

function eficiencia(e: E, rpm: number): number {
  const cam = e.vtec && rpm < e.vtec.rpm ? e.vtec.baixo : e.cam;
  const x = (rpm - cam.pk) / cam.w;
  let ve = cam.ve * (0.62 + 0.38 * expo(-(x * x)));
  if (e.cmd.ativo) ve *= 1 + e.cmd.tilt * clamp(-x, -1.5, 1.5);
  if (e.alim === "itb") ve *= 1.06;
  return e.escC ? ve * fatorEscape(e, rpm) : ve;
}

/** Air-limited torque. `saida`: a record to write into, for callers that don't keep it. */
export function airTorque(e: E, rpm: number, boost: number, saida: TorqueAr = { base: 0, restr: 1, ve: 0 }): TorqueAr {
  const T = e.turbo;
  const ve = eficiencia(e, rpm);
  const semPressao = (1250 * ve * e.vd) / (4 * Math.PI);

  const cvNA = (semPressao * rpm) / 7023;
  const vazao = e.alimCap * e.vd * (T ? 1 + 0.95 * boost : 1);
  const uso = (cvNA * (1 + boost)) / Math.max(vazao, 1);
  const uso2 = uso * uso;
  const restr = potencia(1 + uso2 * uso2 * uso2, -1 / 6);

  let base = semPressao * restr * (1 + (e.dens - 1) * (T ? 0.45 : 1));
  if (boost !== 0) {
    const quente = 1 + 0.11 * boost * icCalor(e, rpm, boost) * (T ? T.calor : 1);
    base *= (1 + boost / 1.013) / quente;
  }

  if (T) {
    const cv = (base * rpm) / 7023;
    const cap = T.comp ? capCompound(e, boost) : T.cap;
    if (cv > cap) base *= potencia(cap / cv, 0.85);
    if (!T.mec) {
      // Off boost a large turbine chokes a small engine.
      const tamanho = clamp((T.rotor * Math.sqrt(1.8 / e.vd) - 45) / 55, 0, 1);
      const piso = 0.92 - 0.14 * tamanho;
      base *= piso + (1 - piso) * clamp(boost / 0.3, 0, 1);
    }
  }

  saida.base = base;
  saida.restr = restr;
  saida.ve = ve;
  return saida;
}
