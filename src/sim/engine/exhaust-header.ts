import type { FormaColetorEsc } from "../../catalogue";
import { expo, tangenteHiper } from "../exact-math";
import type { E } from "./engine";

/** Tuned header of an aspirated engine: it lifts the cam's efficiency around, or from, an engine speed. */
export interface ColetorSintonizado {
  /** Gain at every speed. */
  base: number;
  /** Gain above `rpm`, or around it. */
  alto?: number;
  meio?: number;
  rpm: number;
  largura: number;
}

/** Tubular turbo header: factors on the turbo and on the cam's efficiency. */
export interface ColetorTubular {
  s0: number;
  tau: number;
  cap: number;
  ve: number;
}

/** Exhaust headers by shape; cast-iron ones change nothing. */
export const COLETORES_ESC: { x1: ColetorSintonizado; x2x1: ColetorSintonizado; tub: ColetorTubular } = {
  x1: { base: 0.02, alto: 0.055, rpm: 4400, largura: 1300 },
  x2x1: { base: 0.005, meio: 0.04, rpm: 3800, largura: 1400 },
  tub: { s0: 0.92, tau: 0.88, cap: 1.06, ve: 1.01 },
};

export const coletorSintonizado = (tipo: FormaColetorEsc | undefined): ColetorSintonizado | undefined =>
  tipo === "x1" || tipo === "x2x1" ? COLETORES_ESC[tipo] : undefined;

/** Efficiency factor of a tuned header; 1 without one. */
export function fatorEscape(e: E, rpm: number): number {
  const c = e.escC;
  if (!c) return 1;
  const x = (rpm - c.rpm - e.M.pkShift) / c.largura;
  return 1 + c.base + (c.alto ? c.alto * tangenteHiper(x) : (c.meio ?? 0) * expo(-(x * x)));
}
