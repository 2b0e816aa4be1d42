import { clamp, type Tune } from "../../core";
import { type E, F2S, fase2s, tem2Step, tempo2s, tipoCorte } from "../engine";
import type { Sim } from "./record";
import { P } from "./working";

/** rpm below the limit from which the engine counts as held by a launch limiter. */
const PERTO = 250;

/** Which launch limiter waits for the launch, and the rev limit of this step. */
export function armaLimitadores(s: Sim, e: E, t: Tune): void {
  P.arma2s = !s.launched && tem2Step(e);
  P.arma3s = !s.launched && e.step3 && !s.livre && t.largada > 0;
  P.naLargada = (P.arma2s || P.arma3s) && s.clutch < 0.5;
  P.limite = P.naLargada ? (P.arma2s ? t.twostep : t.largada) : t.limiter;
  s.corteInj = (P.arma2s || P.arma3s) && tipoCorte(e, t, P.arma2s ? "2s" : "3s") === "inj";
}

/** Without a launch limiter the foot holds the engine near the launch rpm: share of the pedal that it gives. */
export function peNaLargada(s: Sim, t: Tune): number {
  if (P.arma2s || P.arma3s || s.launched || !P.clutchPressed || s.livre || !(t.largada > 0)) return 1;
  return clamp((t.largada - P.rpm) / 350, 0, 1);
}

/**
 * Cuts the engine above its limit. While the 2-step builds up, the cut latches: the engine bounces, deeper in the
 * early phases.
 */
export function corta(s: Sim, e: E): void {
  const { dt, pedal, rpm, limite } = P;
  P.carregando = P.naLargada && s.f2s < 1;
  P.fundo = F2S.fundo[fase2s(s.f2s) - 1];
  P.estalou = false;
  if (!P.carregando) {
    P.corte = rpm > limite;
    s.c2s = false;
    if (s.vivo2s && (P.arma2s || P.arma3s) && pedal <= 0.5) s.f2s = Math.max(0, s.f2s - F2S.volta * dt);
    return;
  }
  if (rpm > limite) {
    P.estalou = !s.c2s;
    s.c2s = true;
  } else if (rpm < limite - P.fundo) s.c2s = false;
  P.corte = s.c2s;
  const segura = pedal > 0.5 && rpm > limite - P.fundo - PERTO;
  s.f2s = clamp(s.f2s + (segura ? dt / tempo2s(e) : -F2S.volta * dt), 0, 1);
}

/** Notes whether a launch limiter holds the engine, and for how long. */
export function marcaLimitador(s: Sim, t: Tune): void {
  const pisando = P.pedal > 0.5;
  const folga = PERTO + P.fundo;
  s.em2s = P.arma2s && pisando && P.rpm > t.twostep - folga;
  s.em3s = P.arma3s && s.clutch < 0.5 && pisando && P.rpm > t.largada - folga;
  s.seg2s = s.em2s || s.em3s ? s.seg2s + P.dt : 0;
  s.estaloT += P.dt;
}

/** The engine is held at the launch rpm: what a turbo spools on. */
export const segurando = (): boolean =>
  P.naLargada && P.pedal > 0.5 && (P.carregando ? P.rpm > P.limite - P.fundo - PERTO : P.corte);
