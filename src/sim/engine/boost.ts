import type { Tune } from "../../core";
import { smooth } from "../../core/numbers";
import { expo, potencia } from "../exact-math";
import type { E } from "./engine";
import { porMarcha } from "./map-grids";
import { recursosModulo } from "./module-kinds";
import { alvoCompound, pressaoPolia } from "./superchargers";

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

/** Boost that the engine heads for at that speed, bar. */
export function boostTarget(e: E, t: Tune, rpm: number, gear?: number | null): number {
  const T = e.turbo;
  if (!T) return 0;
  if (T.mec) return pressaoPolia(e, t) * curvaCompressor(e, rpm);
  const alvo = pressaoTurbo(e, t, gear);
  if (T.comp) return alvoCompound(e, alvo, rpm);
  const s0 = T.s0 * escalaGiro(e.vd);
  return alvo * smooth((rpm - 0.72 * s0) / (0.5 * s0));
}
