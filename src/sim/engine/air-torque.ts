/*
 * Works out the torque that an engine's air allows at one speed and boost. A single point record
 * passes through four steps in `respira`: cylinder filling, intake restriction, boost with its
 * heat, then what the compressor can feed. Later steps read the `ve` and `base` that earlier ones
 * wrote, so their order is fixed.
 */
import { clamp } from "../../core/numbers";
import { expo, potencia } from "../exact-math";
import type { E } from "./engine";
import { fatorEscape } from "./exhaust-header";
import { resfria } from "./knock";
import { novoPonto, type PontoDoAr, type TorqueAr } from "./reading";
import { capCompound } from "./superchargers";

/** Volumetric efficiency. */
function enche(e: E, p: PontoDoAr): void {
  const { rpm } = p;
  const cam = e.vtec && rpm < e.vtec.rpm ? e.vtec.baixo : e.cam;
  const x = (rpm - cam.pk) / cam.w;
  let ve = cam.ve * (0.62 + 0.38 * expo(-(x * x)));
  if (e.cmd.ativo) ve *= 1 + e.cmd.tilt * clamp(-x, -1.5, 1.5);
  if (e.alim === "itb") ve *= 1.06;
  p.ve = e.escC ? ve * fatorEscape(e, rpm) : ve;
}

/** Torque of the air that the induction lets through. */
function aspira(e: E, p: PontoDoAr): void {
  const { rpm, boost } = p;
  const T = e.turbo;
  const semPressao = (1250 * p.ve * e.vd) / (4 * Math.PI);
  const cvNA = (semPressao * rpm) / 7023;
  const vazao = e.alimCap * e.vd * (T ? 1 + 0.95 * boost : 1);
  const uso = (cvNA * (1 + boost)) / Math.max(vazao, 1);
  const uso2 = uso * uso;
  // A smooth knee: demand at half of `vazao` costs next to nothing, equal demand leaves 0.89 and
  // double leaves about 0.50, so power flattens out near `vazao`.
  p.restr = potencia(1 + uso2 * uso2 * uso2, -1 / 6);
  p.base = semPressao * p.restr * (1 + (e.dens - 1) * (T ? 0.45 : 1));
}

/** Boost packs more air, and heats it. */
function aquece(e: E, p: PontoDoAr): void {
  const { boost } = p;
  if (boost === 0) return;
  resfria(e, p);
  const quente = 1 + 0.11 * boost * p.icCalor * (e.turbo ? e.turbo.calor : 1);
  p.base *= (1 + boost / 1.013) / quente;
}

/** A compressor feeds so much power; off boost, a large turbine chokes a small engine. */
function sopra(e: E, p: PontoDoAr): void {
  const T = e.turbo;
  if (!T) return;
  const { boost } = p;
  const cv = (p.base * p.rpm) / 7023;
  const cap = T.comp ? capCompound(e, boost) : T.cap;
  // Power above the cap is squeezed, not cut off: at twice the cap the factor is 0.5^0.85 = 0.55,
  // which leaves about 1.11 times the cap.
  if (cv > cap) p.base *= potencia(cap / cv, 0.85);
  if (T.mec) return;
  const tamanho = clamp((T.rotor * Math.sqrt(1.8 / e.vd) - 45) / 55, 0, 1);
  const piso = 0.92 - 0.14 * tamanho;
  p.base *= piso + (1 - piso) * clamp(boost / 0.3, 0, 1);
}

/**
 * Reused by each `airTorque` call, which therefore copies the numbers out; handing out this record
 * would let the next call change an earlier answer.
 */
const pedido = novoPonto();

/** Air-limited torque. */
export function airTorque(e: E, rpm: number, boost: number): TorqueAr {
  pedido.rpm = rpm;
  pedido.boost = boost;
  respira(e, pedido);
  const { base, restr, ve } = pedido;
  return { base, restr, ve };
}

/** `airTorque` at a point that takes the answer itself. */
export function respira(e: E, p: PontoDoAr): void {
  enche(e, p);
  aspira(e, p);
  aquece(e, p);
  sopra(e, p);
}
