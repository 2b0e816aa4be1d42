import type { Tune } from "../../core";
import { expo, potencia } from "../exact-math";
import type { E } from "./engine";
import type { Sobrealimentacao } from "./forced-induction";
import { porMarcha } from "./map-grids";
import { recursosModulo } from "./module-kinds";
import { alvoCompound, enchimento, pressaoPolia } from "./superchargers";

const ultima = { vd: Number.NaN, k: Number.NaN };

function calculaEscala(vd: number): void {
  ultima.vd = vd;
  ultima.k = potencia(1.8 / vd, 0.35);
}

/** How much earlier than on 1.8 litres a turbine spools. Kept for the last displacement: every step asks it. */
export function escalaGiro(vd: number): number {
  if (vd !== ultima.vd) calculaEscala(vd);
  return ultima.k;
}

/** Share of a belt-driven supercharger's pressure at that speed. */
export function curvaCompressor(e: E, rpm: number): number {
  const giro = rpm / e.lim;
  if (e.turbo?.tipo === "centr") return Math.min(1.12, giro * giro);
  return (1 - 0.55 * expo(-Math.max(0, rpm - 700) / 650)) * (0.94 + 0.06 * Math.min(1, giro));
}

/** What the wastegate, or the module in this gear, lets a turbo reach: spring, screw and boost per gear, bar. */
export function pressaoTurbo(e: E, t: Tune, gear: number | null | undefined): number {
  const mola = e.spring + 0.1 * t.parafuso;
  if (!recursosModulo(e.ecu)?.boostGear || (gear != null && gear < 0)) return mola;
  const naMarcha = porMarcha(t.boostGear, gear ?? 0);
  return Math.max(mola, naMarcha);
}

/** Boost that a turbine, or two in series, heads for. */
export function alvoTurbo(T: Sobrealimentacao, e: E, t: Tune, rpm: number, gear?: number | null): number {
  const alvo = pressaoTurbo(e, t, gear);
  return T.comp ? alvoCompound(e, alvo, rpm) : alvo * enchimento(e, T.s0, rpm);
}

/** Boost that the engine heads for at that speed, bar. */
export function boostTarget(e: E, t: Tune, rpm: number, gear?: number | null): number {
  const T = e.turbo;
  if (!T) return 0;
  return T.mec ? pressaoPolia(e, t) * curvaCompressor(e, rpm) : alvoTurbo(T, e, t, rpm, gear);
}
