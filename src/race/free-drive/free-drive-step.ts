import { empinadaNaTela } from "../run/wheelie-events";
import { clamp, ganchos, type Race } from "../../core";
import { toast } from "../../shell";
import { deveTrocar, type Sim, stepCar, wheelRpm } from "../../sim";
import { rpmDe } from "../run/engine-speed";
import { abrirResumoLivre, quebraLivre } from "./free-drive";
import { fechaSaidaLivre, largaLivre, LIVRE_PARADO, pararLivre } from "./free-drive-car";
import { gastaLivre } from "./free-drive-wear";
import { medeLivre } from "../hud/gps-meter";
import { keys, tpsPedido } from "../input";
import { reduzir, trocar } from "../controls/shifts";
import { pneuNaRua } from "../run/street-tyre";

/** The throttle counts as pressed, and the car is taken out of gear, from here. */
const PISA = 0.05;
const EM_PONTO_MORTO = 1150;
/** A broken suspension, and a broken engine, end the outing below this, m/s. */
const PAROU_SUSP = 0.6;
const PAROU_MOTOR = 1.5;
/** s at rest that arm the meter. */
const PARADO_POR = 0.3;
/** s on the throttle after which a car without clutch pedal sets off anyway. */
const ESPERA = 1.5;
const LOG_CADA = 0.02;
const LOG_MAX = 3000;

/** Pedals of one step, 0..1. */
interface Pedais {
  pe: number;
  freio: number;
}

export function pedalLivre(): number {
  const pedido = tpsPedido();
  return Number.isFinite(pedido) ? clamp(pedido, 0, 1) : 0;
}

/** Engine speed at which a launch without the clutch pedal goes. */
export function rpmLargadaLivre({ E, t }: Sim): number {
  const com2Step = E.modulo >= 2 && t.twostep > 0;
  return Math.max(1800, (com2Step ? t.twostep : t.largada || 3800) - 300);
}

/** Time for the assisted gearbox to shift down. */
export function deveReduzirLivre(s: Sim, pe: number): boolean {
  if (s.gear <= 0 || s.shifting > 0) return false;
  const { shift } = s.t;
  const r = wheelRpm(s);
  if ((r * s.gears[s.gear - 1]) / s.gears[s.gear] >= shift - 900) return false;
  return r < (pe > 0.5 ? 0.55 * shift : Math.max(1300, 0.35 * shift));
}

/** The engine is off while its carburettor is being set. */
function motorDesligado(s: Sim): void {
  Object.assign(s, { we: 0, v: 0, ww: 0, a: 0, boost: 0, cargaMotor: 0, flame: 0, smoke: 0 });
}

/** A front suspension that broke on landing ends the outing; true once it did. */
function passoSuspensao(R: Race, dt: number, p: Pedais): boolean {
  const { s } = R;
  const L = R.livre!;
  if (!s.emp) return false;
  empinadaNaTela(R, s, dt);
  if (!s.emp.quebrou) return false;
  p.pe = 0;
  p.freio = 1;
  if (s.v >= PAROU_SUSP || L.suspFim) return false;
  L.suspFim = true;
  fechaSaidaLivre(R);
  gastaLivre(R);
  toast("Suspensão dianteira quebrada: a volta acaba aqui.", "pe");
  abrirResumoLivre(R, false);
  return true;
}

function passoParaquedas(s: Sim): void {
  if (!keys.para) return;
  keys.para = false;
  if (!(s.para > 0) || s.chuteOn || s.v <= 8) return;
  s.chuteOn = true;
  ganchos.somUi?.("paraquedas");
}

/** The driver of an armed car sets off: by the clutch, or by the throttle alone. */
function querSair(R: Race, dt: number, { pe, freio }: Pedais): boolean {
  const L = R.livre!;
  const pisa = pe > PISA && !freio;
  if (keys.clutch) {
    L.segurou = true;
    L.revT = 0;
    return false;
  }
  if (L.segurou) {
    L.segurou = false;
    return pisa;
  }
  L.revT = pisa ? L.revT + dt : 0;
  return pisa && (rpmDe(R.s) >= rpmLargadaLivre(R.s) || L.revT > ESPERA);
}

/** Armed, the engine revs and the car stands. */
function passoArmado(R: Race, dt: number, { pe, freio }: Pedais): void {
  const { s } = R;
  stepCar(s, dt, { throttle: pe, clutchPressed: true, dump: R.livre!.dump, brake: freio });
  s.v = 0;
  s.ww = 0;
  s.a = 0;
  if (s.broke) quebraLivre(R);
}

function trocaSozinho(R: Race, { pe, freio }: Pedais): void {
  const { s } = R;
  if (!R.auto || s.broke || s.shifting > 0) return;
  if (pe > PISA && !freio && deveTrocar(s)) trocar();
  else if (deveReduzirLivre(s, pe)) reduzir();
}

function anota(R: Race): void {
  const { s } = R;
  if (s.time - R.logT < LOG_CADA || R.log.length >= LOG_MAX) return;
  R.logT = s.time;
  const slip = clamp(s.slip, 0, 1.5);
  R.log.push({
    t: s.time,
    x: s.x - (R.livre!.med?.x0 ?? 0),
    rpm: rpmDe(s),
    boost: s.boost,
    lam: s.lam || 1,
    slip,
    v: s.v,
    g: s.gear + 1,
    duty: s.duty || 0,
    adv: s.adv || 0,
  });
  R.picoBoost = Math.max(R.picoBoost, s.boost);
  R.picoDuty = Math.max(R.picoDuty, s.duty || 0);
  R.slipMax = Math.max(R.slipMax, slip);
}

function passoAndando(R: Race, dt: number, p: Pedais): void {
  const { s } = R;
  const L = R.livre!;
  trocaSozinho(R, p);
  const tiraOPe = p.freio > 0 || (R.auto && s.shifting > 0 && s.E.modulo < 3);
  const pe = tiraOPe ? 0 : p.pe;
  const embreagem = keys.clutch || (pe < PISA && wheelRpm(s) < EM_PONTO_MORTO);
  const { gasto } = s;
  stepCar(s, dt, { throttle: pe, clutchPressed: embreagem, dump: L.dump, brake: p.freio });
  // A clutch that is held in doesn't wear.
  if (embreagem && s.clutch < 0.05) s.gasto = gasto;

  s.time += dt;
  if (s.gear >= 0) L.vmax = Math.max(L.vmax, s.v);
  L.km += (s.v * dt) / 1000;
  R.wheelieMax = Math.max(R.wheelieMax, s.wheelie);
  anota(R);
  medeLivre(R, s, dt, p.freio > 0);
  if (s.broke && s.v < PAROU_MOTOR) {
    quebraLivre(R);
    return;
  }
  const parado = s.v < LIVRE_PARADO && (pe < PISA || embreagem);
  L.tParado = parado ? L.tParado + dt : 0;
  if (L.tParado > PARADO_POR) pararLivre(R);
}

/** One sub-step of a free drive. */
export function passoLivre(R: Race, dt: number): void {
  const { s, livre } = R;
  if (!livre) return;
  R.clock += dt;
  if (R.fase === "fim") {
    stepCar(s, dt, { throttle: 0, clutchPressed: true, dump: livre.dump, brake: 1 });
    return;
  }
  if (livre.mod.desligado) {
    motorDesligado(s);
    return;
  }
  const p: Pedais = { pe: s.broke ? 0 : pedalLivre(), freio: keys.brake ? 1 : 0 };
  if (passoSuspensao(R, dt, p)) return;
  if (pneuNaRua(R, s, dt)) {
    p.pe = 0;
    p.freio = 1;
    // A changed wheel comes with a fresh car, and without a spare the outing is over.
    if (R.s !== s || R.fase !== "run") return;
  }
  passoParaquedas(s);
  if (livre.parado) {
    if (!querSair(R, dt, p) || s.broke) {
      passoArmado(R, dt, p);
      return;
    }
    largaLivre(R);
  }
  passoAndando(R, dt, p);
}
