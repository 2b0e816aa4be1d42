import { clamp } from "../../core/numbers";
import { FAISCA } from "../../catalogue";
import type { E } from "./engine";
import { climaKnock } from "./engine-climate";
import { lamEquiv } from "./fuel";
import { NM } from "./nitromethane";
import { type LeituraTorque, novoPonto, type PontoDoAr } from "./reading";

/** What the intercooler of an engine makes of heat and knock at one point: factors, 1 without one. */
export function resfria(e: E, p: PontoDoAr): void {
  p.icCalor = 1;
  p.icKnock = 1;
  if (!e.ic) return;
  const tipo = e.icT;
  const f = e.semGelo && tipo.semGelo ? tipo.semGelo : tipo;
  p.icCalor = f.calor;
  p.icKnock = f.knock;
  if (tipo.apertado && e.icFab > 0) {
    const vazao = (((1 + Math.max(0, p.boost)) * p.rpm) / 1000) * e.vd;
    const passou = clamp((vazao / e.icFab - 1) / 0.5, 0, 1);
    p.icCalor += (tipo.apertado.calor - p.icCalor) * passou;
    p.icKnock += (tipo.apertado.knock - p.icKnock) * passou;
  }
  if (tipo.soak && e.icQuente > 0) {
    const quente = tipo.soak * e.icQuente;
    p.icCalor += (1 - p.icCalor) * quente;
    p.icKnock += (1 - p.icKnock) * quente;
  }
}

const ponto = novoPonto();

/** Highest advance without knock at a point that `resfria` has been to, for the mixture of `r`: written into it. */
export function limitaPonto(e: E, p: PontoDoAr, r: Pick<LeituraTorque, "lam" | "knockLim">): void {
  const { rpm, boost } = p;
  const rica = 0.85 - lamEquiv(e, r.lam);
  const calor = e.turbo ? Math.sqrt(e.turbo.calor) : 1;
  r.knockLim =
    35 -
    9.5 * boost * p.icKnock * calor +
    e.fuel.oct +
    (rica > 0 ? 40 * rica : 0) -
    (rpm < 2500 ? 3 : 0) -
    8 * (e.calor - 1) +
    e.cab.frio +
    climaKnock(e) +
    e.cmd.knock;
}

const limite = { lam: 0.5, knockLim: 0.5 };

/** Highest advance without knock, degrees. */
export function knockLimit(e: E, rpm: number, boost: number, lam: number): number {
  ponto.rpm = rpm;
  ponto.boost = boost;
  resfria(e, ponto);
  limite.lam = lam;
  limitaPonto(e, ponto, limite);
  return limite.knockLim;
}

/** Advance of best torque, degrees. */
export const mbtAdv = (rpm: number, boost: number, e?: E | null): number =>
  31 + (rpm > 3000 ? 2 : 0) - 6.5 * boost - NM.mbt * (e ? e.fuel.nm : 0);

/** Boost up to which individual coils fire cleanly, bar. */
export function limiteFaisca(e: E): number {
  const limite = e.fuel.nm ? FAISCA.limite.nitrometano : (FAISCA.limite[e.fuel.nome] ?? FAISCA.limite.gasolina);
  return e.amp ? limite + FAISCA.comAmp : limite;
}
