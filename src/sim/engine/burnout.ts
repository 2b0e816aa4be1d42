import type { Tune } from "../../core";
import { clamp, lerp } from "../../core/numbers";
import type { Sim } from "../car/record";
import { expo, potencia } from "../exact-math";
import { boostTarget, escalaGiro } from "./boost";
import type { E } from "./engine";
import { temAlivio } from "./launch-limiters";
import { novaLeitura } from "./reading";
import { engineTorque } from "./torque";

export const BURNF = {
  /** Tyre friction on water, dry and cold, and what heat adds. */
  muAgua: 0.62,
  muSeco: 0.72,
  muQuente: 0.28,
  rpmRef: 4500,
  /** Share of the tyre load at zero rpm. */
  v0: 0.15,
  /** Drying time scale; heat per second at full spin; share of it lost to water. */
  seca: 1.4,
  calor: 0.34,
  agua: 0.5,
  /** Extra heat per 2500 rpm above 5000. */
  acima: 0.45,
  /** The rpm band of a good burnout. */
  giro: [4000, 5000],
};

/** Lowest burnout limit of a module that takes effect, rpm. */
export const BURN_MOD_MIN = 3000;

/** The engine of one burnout; its owner keeps it from step to step. */
export interface MotorBurnout {
  rpm: number;
  carga: number;
  boost: number;
  /** Seconds to the next bounce off the limiter. */
  corteT: number;
  flame: number;
  /** Spin of the tyres, 0..1. */
  fritando: number;
  bov: number;
  /** The turbo built boost since the last lift. */
  bovArmado: boolean;
  /** On the limiter, and vented, in this step. */
  noCorte: boolean;
  espirrou: boolean;
}

export interface EntradaBurnout {
  /** Pedal 0..1. */
  ped: number;
  lim: number;
  /** Load with the pedal up. */
  cargaMin?: number;
  /** The wheels do not load the engine. */
  solto?: boolean;
  /** A 3-step or a module holds the engine: it bounces faster. */
  rapido?: boolean;
  /** The chosen cut makes no flames. */
  limpo?: boolean;
  /** Water on the tyre 0..1, and its heat. */
  molhado?: number;
  temp?: number;
  /** Idle, rpm. */
  lenta?: number;
  /** Engine speed that rolling wheels impose, rpm. */
  rodaRpm?: number | null;
}

/** Tyre friction while it spins. */
export function muBurnout(s: Sim, molhado = 0, temp = 0): number {
  const seco = (BURNF.muSeco + BURNF.muQuente * clamp(temp, 0, 1.3)) * clamp(s.tire.mu / 1.25, 0.8, 1.3);
  return lerp(seco, BURNF.muAgua, clamp(molhado, 0, 1));
}

const reducao = (s: Sim): number => s.gears[0] * s.final;

/** Load of the spinning tyres at the engine, N·m. */
export function cargaPneuBurnout(s: Sim, rpm: number, molhado = 0, temp = 0): number {
  const giro = rpm / BURNF.rpmRef;
  const parado = (muBurnout(s, molhado, temp) * s.N0 * (s.r || 0.29)) / (reducao(s) * 0.88);
  return parado * clamp((rpm - 1500) / 800, 0, 1) * (BURNF.v0 + (1 - BURNF.v0) * giro * giro);
}

export const fritaBurnout = (rpm: number): number => clamp((rpm - 1800) / 2500, 0, 1);

export const excessoBurnout = (rpm: number): number => 1 + BURNF.acima * Math.max(0, (rpm - 5000) / 2500);

/** Water left on the tyre and heat gained in `dt`. */
export const pneuBurnout = (
  rpm: number,
  frita: number,
  molhado: number,
  dt: number,
): { molhado: number; calor: number } => ({
  molhado: Math.max(0, molhado - (dt * frita * (0.4 + (0.6 * rpm) / BURNF.rpmRef)) / BURNF.seca),
  calor: dt * BURNF.calor * frita * (1 - BURNF.agua * molhado) * excessoBurnout(rpm),
});

/** The 3-step's burnout limit of a car that never set one. */
export function burn3Padrao(e: E, t?: Tune | null): number {
  const lim = t?.limiter || e.lim;
  return clamp(Math.round((0.72 * lim) / 100) * 100, 4300, Math.max(4300, lim - 600));
}

export const temBurnMod = (e: E, t: Tune): boolean => e.modulo >= 2 && t.burnMod >= BURN_MOD_MIN;

/** Rev limit of the burnout. */
export function giroBurnout(e: E, t: Tune): number {
  if (e.step3) return Math.min(t.limiter, t.burn3 || burn3Padrao(e, t));
  return temBurnMod(e, t) ? Math.min(t.limiter, t.burnMod) : t.limiter;
}

/** Something holds the burnout clearly below the rev limiter. */
export const giroBurnoutLimitado = (e: E, t: Tune): boolean =>
  (e.step3 || temBurnMod(e, t)) && giroBurnout(e, t) < t.limiter - 50;

const leitura = novaLeitura();

/** Drops off the limiter: how far and for how long varies, as on a real one. */
function bate(M: MotorBurnout, o: EntradaBurnout): void {
  const entre = (de: number, mais: number): number => de + Math.random() * mais;
  M.rpm = o.lim - (o.rapido ? entre(120, 110) : entre(260, 160));
  M.corteT = o.rapido ? entre(0.03, 0.03) : entre(0.075, 0.05);
  if (!o.limpo) M.flame = o.rapido ? entre(0.09, 0.07) : entre(0.07, 0.06);
}

function passoTurbo(M: MotorBurnout, s: Sim, dt: number, pisa: boolean): void {
  const T = s.E.turbo;
  M.espirrou = false;
  if (!T) return;
  if (pisa && !M.noCorte) {
    const alvo = boostTarget(s.E, s.t, M.rpm, 0) * M.carga;
    const fluxo = clamp(M.rpm / (T.s0 * escalaGiro(s.E.vd)), 0.25, 1.6) * (0.3 + 0.7 * clamp(M.carga, 0, 1));
    const tau = alvo > M.boost ? T.tau * potencia(Math.max(fluxo, 0.2), -1.1) : 0.12;
    M.boost += (alvo - M.boost) * (1 - expo(-dt / tau));
    if (M.boost > 0.3) M.bovArmado = true;
  } else if (pisa) {
    M.boost = Math.max(0, M.boost - 0.6 * dt);
  } else {
    if (M.bovArmado && temAlivio(s.E)) {
      M.bov = 1;
      M.espirrou = true;
    }
    M.bovArmado = false;
    M.boost = Math.max(0, M.boost - 2.5 * dt);
  }
  M.bov = Math.max(0, M.bov - 3 * dt);
}

/** One step of the engine against its spinning tyres; true when it bounced off the limiter. */
export function passoMotorBurnout(M: MotorBurnout, s: Sim, dt: number, o: EntradaBurnout): boolean {
  const e = s.E;
  const pisa = o.ped > 0.005;
  const relacao = reducao(s);
  const inercia = e.inertia + (o.solto ? 0 : (s.Iw || 1.4) / (relacao * relacao));

  const carga = pisa ? o.ped : (o.cargaMin ?? 0);
  M.carga += (carga - M.carga) * (1 - expo(-dt / (carga > M.carga ? e.admTau : 0.03)));

  let bateu = false;
  M.noCorte = pisa && M.rpm >= o.lim - 20;
  let torque: number;
  if (M.noCorte) {
    torque = -10 * e.vd;
    M.corteT -= dt;
    if (M.corteT <= 0) {
      bate(M, o);
      bateu = true;
    }
  } else {
    torque = engineTorque(e, s.t, Math.max(M.rpm, 700), M.carga, M.boost, null, 0, null, null, leitura).T;
  }

  const carregado = !o.solto && (pisa || M.fritando > 0.05);
  const pneu = carregado ? cargaPneuBurnout(s, M.rpm, o.molhado, o.temp) : 0;
  M.rpm += (((torque - pneu) / inercia) * dt * 60) / (2 * Math.PI);

  const lenta = o.lenta ?? 950;
  if (!pisa || M.rpm < lenta) {
    const k = M.rpm >= lenta ? 1.2 : pisa ? 6 : 30;
    M.rpm += (lenta - M.rpm) * Math.min(1, dt * k);
  }
  if (o.rodaRpm != null) M.rpm += (o.rodaRpm - M.rpm) * Math.min(1, 9 * dt);
  M.rpm = clamp(M.rpm, 650, o.lim + 150);

  M.flame = e.diesel ? 0 : Math.max(0, M.flame - dt);
  passoTurbo(M, s, dt, pisa);
  M.fritando = pisa && !o.solto ? fritaBurnout(M.rpm) : 0;
  return bateu;
}
