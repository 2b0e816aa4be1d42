import { clamp, type Tune } from "../../core";
import { boostTarget, CORTE, type E, escalaGiro, F3S, fator2s, kBoost2s, tauCompound } from "../engine";
import { potencia } from "../exact-math";
import { atraso, novoAtraso } from "../step-math";
import { segurando } from "./launch-limiter-step";
import type { Sim } from "./record";
import { semTirarPe } from "./shifting";
import { P } from "./working";

/** Time that the blow-off valve vents, s, and the boost (bar) from which it does. */
const ALIVIO = 0.25;
const ALIVIO_MIN = 0.4;

const enche = novoAtraso();
const esvazia = novoAtraso();
const abertura = novoAtraso();

/** Boost after this step, with the lags (s) of a rising and a falling target. */
const segue = (boost: number, alvo: number, sobe: number, desce: number): number =>
  boost + (alvo - boost) * (alvo > boost ? atraso(enche, P.dt, sobe) : atraso(esvazia, P.dt, desce));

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
    const alvo = boostTarget(e, t, P.rpm, s.gear) * s.cargaMotor * naTroca(s);
    if (T.tipo === "centr" && s.boost > ALIVIO_MIN && alvo < s.boost * 0.5) s.bov = ALIVIO;
    s.boost = segue(s.boost, alvo, 0.035, 0.06);
    return;
  }
  passoTurbo(s, e, t);
}

function passoTurbo(s: Sim, e: E, t: Tune): void {
  const T = e.turbo!;
  const { rpm } = P;
  let alvo = P.corte ? 0 : boostTarget(e, t, rpm, s.gear) * s.cargaMotor;
  // Pressure that the wastegate works against.
  let mola = -1;
  if (segurando()) {
    const k = kBoost2s(s.f2s) * (s.corteInj ? CORTE.boostInj : 1);
    if (P.arma2s) {
      mola = boostTarget(e, t, Math.max(rpm, T.s0), s.gear) * (s.corteInj ? 1 : fator2s(t));
      alvo = Math.max(alvo, mola * k);
    } else {
      mola = boostTarget(e, t, rpm, s.gear);
      alvo = Math.max(alvo, mola * F3S * k);
    }
  }
  alvo *= naTroca(s);
  if (s.launched && t.rampaBoost > 0 && (e.ecu === "m2" || e.ecu === "m3")) {
    alvo *= 0.4 + 0.6 * Math.min(1, s.sinceLaunch / t.rampaBoost);
  }
  if (s.boost > ALIVIO_MIN && alvo < s.boost * 0.5) s.bov = ALIVIO;
  s.boost = segue(s.boost, alvo, alvo > s.boost ? tauSubida(s, e) : 0.12, 0.12);

  if (mola < 0) mola = alvo;
  const abre = mola > 0.15 ? clamp((s.boost - 0.85 * mola) / (0.15 * mola), 0, 1) : 0;
  s.wgAbre += (abre - s.wgAbre) * atraso(abertura, P.dt, 0.04);
}

/** Seconds in which the turbine spools at this speed and load. */
function tauSubida(s: Sim, e: E): number {
  const T = e.turbo!;
  if (T.comp) return tauCompound(e, P.rpm, s.boost, s.cargaMotor);
  const fluxo = clamp(P.rpm / (T.s0 * escalaGiro(e.vd)), 0.25, 1.6) * (0.3 + 0.7 * clamp(s.cargaMotor, 0, 1));
  return T.tau * potencia(Math.max(fluxo, 0.2), -1.1);
}
