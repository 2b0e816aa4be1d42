import { clamp, type Tune } from "../../core";
import { type E, F2S, fase2s, tem2Step, tempo2s, tipoCorte } from "../engine";
import type { Sim } from "./record";
import { PASSO } from "./working";

/** rpm below the limit from which the engine counts as held by a launch limiter. */
const PERTO = 250;

/** Which launch limiter waits for the launch, and the rev limit of this step. */
export function armaLimitadores(s: Sim, e: E, t: Tune): void {
  PASSO.arma2s = !s.launched && tem2Step(e);
  PASSO.arma3s = !s.launched && e.step3 && !s.livre && t.largada > 0;
  PASSO.naLargada = (PASSO.arma2s || PASSO.arma3s) && s.clutch < 0.5;
  PASSO.limite = PASSO.naLargada ? (PASSO.arma2s ? t.twostep : t.largada) : t.limiter;
  s.corteInj = (PASSO.arma2s || PASSO.arma3s) && tipoCorte(e, t, PASSO.arma2s ? "2s" : "3s") === "inj";
}

/** Without a launch limiter the foot holds the engine near the launch rpm: share of the pedal that it gives. */
export function peNaLargada(s: Sim, t: Tune): number {
  if (PASSO.arma2s || PASSO.arma3s || s.launched || !PASSO.clutchPressed || s.livre || !(t.largada > 0)) return 1;
  return clamp((t.largada - PASSO.rpm) / 350, 0, 1);
}

/**
 * Cuts the engine above its limit. While the 2-step builds up, the cut latches: the engine bounces, deeper in the
 * early phases.
 */
export function corta(s: Sim, e: E): void {
  const { dt, pedal, rpm, limite } = PASSO;
  PASSO.carregando = PASSO.naLargada && s.f2s < 1;
  PASSO.fundo = F2S.fundo[fase2s(s.f2s) - 1];
  PASSO.estalou = false;
  if (!PASSO.carregando) {
    PASSO.corte = rpm > limite;
    s.c2s = false;
    if (s.vivo2s && (PASSO.arma2s || PASSO.arma3s) && pedal <= 0.5) s.f2s = Math.max(0, s.f2s - F2S.volta * dt);
    return;
  }
  if (rpm > limite) {
    PASSO.estalou = !s.c2s;
    s.c2s = true;
  } else if (rpm < limite - PASSO.fundo) s.c2s = false;
  PASSO.corte = s.c2s;
  const segura = pedal > 0.5 && rpm > limite - PASSO.fundo - PERTO;
  s.f2s = clamp(s.f2s + (segura ? dt / tempo2s(e) : -F2S.volta * dt), 0, 1);
}

/** Notes whether a launch limiter holds the engine, and for how long. */
export function marcaLimitador(s: Sim, t: Tune): void {
  const pisando = PASSO.pedal > 0.5;
  const folga = PERTO + PASSO.fundo;
  s.em2s = PASSO.arma2s && pisando && PASSO.rpm > t.twostep - folga;
  s.em3s = PASSO.arma3s && s.clutch < 0.5 && pisando && PASSO.rpm > t.largada - folga;
  s.seg2s = s.em2s || s.em3s ? s.seg2s + PASSO.dt : 0;
  s.estaloT += PASSO.dt;
}

/** The engine is held at the launch rpm: what a turbo spools on. */
export const segurando = (): boolean =>
  PASSO.naLargada &&
  PASSO.pedal > 0.5 &&
  (PASSO.carregando ? PASSO.rpm > PASSO.limite - PASSO.fundo - PERTO : PASSO.corte);
