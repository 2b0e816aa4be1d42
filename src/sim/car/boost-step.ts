import { clamp, type Tune } from "../../core";
import { alvoTurbo, boostTarget, CORTE, type E, escalaGiro, F3S, fator2s, kBoost2s, tauCompound } from "../engine";
import type { Sobrealimentacao } from "../engine/forced-induction";
import { expo, potencia } from "../exact-math";
import { atraso, novoAtraso } from "../step-math";
import { segurando } from "./launch-limiter-step";
import type { Sim } from "./record";
import { semTirarPe } from "./shifting";
import { PASSO } from "./working";

/** Time that the blow-off valve vents, s, and the boost (bar) from which it does. */
const ALIVIO = 0.25;
const ALIVIO_MIN = 0.4;

const sobe = novoAtraso();
const desce = novoAtraso();
const abertura = novoAtraso();

/** Lifting the foot through a shift takes most of the boost target. */
const naTroca = (s: Sim): number => (s.shifting > 0 && !semTirarPe(s) ? 0.25 : 1);

/** Moves the boost towards its target. */
export function passoBoost(s: Sim, e: E, t: Tune): void {
  const T = e.turbo;
  if (!T) {
    s.wgAbre = 0;
    return;
  }
  if (T.mec) {
    const alvo = boostTarget(e, t, PASSO.rpm, s.gear) * s.cargaMotor * naTroca(s);
    if (T.tipo === "centr" && s.boost > ALIVIO_MIN && alvo < s.boost * 0.5) s.bov = ALIVIO;
    s.boost += (alvo - s.boost) * (alvo > s.boost ? atraso(sobe, PASSO.dt / 0.035) : atraso(desce, PASSO.dt / 0.06));
    return;
  }
  miraTurbo(T, s, e, t);
  giraTurbo(T, s, e);
  abreValvula(s);
}

/** Boost that the turbo heads for, and the pressure that the wastegate works against. */
function miraTurbo(T: Sobrealimentacao, s: Sim, e: E, t: Tune): void {
  const livre = alvoTurbo(T, e, t, PASSO.rpm, s.gear);
  PASSO.alvoBoost = PASSO.corte ? 0 : livre * s.cargaMotor;
  PASSO.mola = -1;
  if (segurando()) {
    PASSO.mola = livre;
    seguraTurbo(T, s, e, t);
  }
  PASSO.alvoBoost *= naTroca(s);
  if (s.launched && t.rampaBoost > 0 && e.modulo >= 2) {
    PASSO.alvoBoost *= 0.4 + 0.6 * Math.min(1, s.sinceLaunch / t.rampaBoost);
  }
  if (PASSO.mola < 0) PASSO.mola = PASSO.alvoBoost;
}

/** A launch limiter spools the turbo up. */
function seguraTurbo(T: Sobrealimentacao, s: Sim, e: E, t: Tune): void {
  let parte = F3S;
  if (PASSO.arma2s) {
    PASSO.mola = alvoTurbo(T, e, t, Math.max(PASSO.rpm, T.s0), s.gear) * (s.corteInj ? 1 : fator2s(t));
    parte = 1;
  }
  PASSO.alvoBoost = Math.max(PASSO.alvoBoost, PASSO.mola * parte * kBoost2s(s.f2s) * (s.corteInj ? CORTE.boostInj : 1));
}

/** The turbine takes its time to spool, by engine speed and load. */
function giraTurbo(T: Sobrealimentacao, s: Sim, e: E): void {
  const { alvoBoost } = PASSO;
  if (s.boost > ALIVIO_MIN && alvoBoost < s.boost * 0.5) s.bov = ALIVIO;
  if (!(alvoBoost > s.boost)) {
    s.boost += (alvoBoost - s.boost) * atraso(desce, PASSO.dt / 0.12);
    return;
  }
  let tau: number;
  if (T.comp) tau = tauCompound(e, PASSO.rpm, s.boost, s.cargaMotor);
  else {
    const fluxo = clamp(PASSO.rpm / (T.s0 * escalaGiro(e.vd)), 0.25, 1.6) * (0.3 + 0.7 * clamp(s.cargaMotor, 0, 1));
    tau = T.tau * potencia(Math.max(fluxo, 0.2), -1.1);
  }
  s.boost += (alvoBoost - s.boost) * (1 - expo(-PASSO.dt / tau));
}

function abreValvula(s: Sim): void {
  const { mola } = PASSO;
  const abre = mola > 0.15 ? clamp((s.boost - 0.85 * mola) / (0.15 * mola), 0, 1) : 0;
  s.wgAbre += (abre - s.wgAbre) * atraso(abertura, PASSO.dt / 0.04);
}
