import { clamp, type Tune } from "../../core";
import { atritoMotor, type E, type LeituraTorque, type PontoDeTorque, respira } from "../../sim";
import { potencia } from "../../sim/exact-math";
import { avancoDe, DIESEL, debitoDe } from "./diesel-engine";

/** Boost from which water and methanol are injected, bar. */
const AM_BOOST = 0.3;
/** Lambda of an engine that burns next to nothing. */
const LAM_MAX = 9;

/** Steady exhaust temperature, °C. */
export function egtDiesel(e: E, lam: number, rpm: number, boost: number, avanco: number): number {
  const giro = 0.8 + 0.2 * clamp(rpm / 4000, 0, 1.25);
  const agua = e.diesel!.am && boost > AM_BOOST ? e.diesel!.am[0] : 0;
  const semIc = e.ic ? 0 : DIESEL.semIc * clamp(boost, 0, 3);
  return DIESEL.egtBase + (DIESEL.egtK / Math.max(lam, 0.9)) * giro - DIESEL.avEgt * avanco - agua + semIc;
}

/** Richest lambda that the smoke limiter allows at that quantity. */
function pisoLambda(debito: number): number {
  const aberto = clamp((debito - 1) / DIESEL.pisoFolga, 0, 1);
  return DIESEL.pisoFabrica + (DIESEL.pisoAberto - DIESEL.pisoFabrica) * aberto;
}

/** Above the speed that combustion keeps up with, torque falls. */
function fatorGiro(rpm: number, rpmBom: number): number {
  const x = clamp((rpm - rpmBom) / 1600, 0, 2.4);
  return x > 0 ? 1 - DIESEL.giroQueda * potencia(x, 1.4) : 1;
}

/** Fuel and air of the point. */
function injeta(e: E, t: Tune, p: PontoDeTorque, r: LeituraTorque): void {
  const dz = e.diesel!;
  const debito = debitoDe(e, t);
  const regulador = clamp((1.01 * e.lim - p.rpm) / (DIESEL.regulador * e.lim), 0, 1);
  const ar = (Math.max(1, p.base) * DIESEL.ar) / dz.q;
  const piso = pisoLambda(debito);
  r.debito = debito * regulador * clamp(p.load, 0, 1);
  r.lam = r.debito * dz.q > 0.5 ? ar / r.debito : LAM_MAX;
  if (r.lam < piso) {
    r.debito = ar / piso;
    r.lam = piso;
  }
  r.lam = r.lamMotor = Math.min(r.lam, LAM_MAX);
  r.usoBomba = 0.5 * clamp(debito / dz.maxPecas, 0, 1);
}

/** Torque of the fuel that burns. */
function queima(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { q, am, rpmBom } = e.diesel!;
  const { adv, lam } = r;
  const rica = lam < DIESEL.lamFumaca ? (DIESEL.lamFumaca - lam) / (DIESEL.lamFumaca - 1) : 0;
  const queimou = 1 - (1 - DIESEL.queimaRica) * rica;
  const avanco = 1 + DIESEL.avGanho * adv - DIESEL.avQuad * adv * adv;
  const agua = am && p.boost > AM_BOOST ? 1 + am[1] : 1;
  const T = q * r.debito * queimou * fatorGiro(p.rpm, rpmBom) * avanco * agua - atritoMotor(e, p.rpm);
  r.T = T > 0 ? T * e.kAcess : T;
  r.fumaca = clamp(rica, 0, 1) * clamp(1.5 * p.load, 0, 1);
}

/** What only a spark engine has stays at its neutral value. */
function semFaisca(r: LeituraTorque): void {
  r.knockLim = 99;
  r.knock = r.lean = r.duty = r.ms = r.malha = 0;
  r.comp = 1;
  r.alvo = null;
  r.misfire = r.vtec = r.faltaBomba = false;
  r.pontoClima = r.perdaComp = r.calco = 0;
  r.nx = null;
}

/** What a diesel gives at one point, written into `r`: fuel sets its torque, air bounds the fuel. */
export function torqueDiesel(e: E, t: Tune, p: PontoDeTorque, r: LeituraTorque): LeituraTorque {
  p.rpm = Math.max(p.rpm, 600);
  respira(e, p);
  semFaisca(r);
  r.restr = p.restr;
  r.adv = r.advEff = r.mbt = avancoDe(e, t);
  r.pcil = 1 + DIESEL.avPressao * Math.max(0, r.adv);
  injeta(e, t, p, r);
  queima(e, p, r);
  r.egt = egtDiesel(e, r.lam, p.rpm, p.boost, r.adv);
  return r;
}
