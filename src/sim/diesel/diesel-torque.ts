import { clamp, type Tune } from "../../core";
import { atritoMotor } from "../engine/torque";
import type { E } from "../engine/engine";
import type { LeituraTorque, PontoDeTorque } from "../engine/reading";
import { respira } from "../engine/air-torque";
import { potencia } from "../exact-math";
import { avancoDe, DIESEL, debitoDe } from "./diesel-engine";

// A diesel's run asks thousands of times: numbers pass in the records of the simulation, which make no garbage.

/** Boost from which water and methanol are injected, bar. */
const AM_BOOST = 0.3;
/** Lambda of an engine that burns next to nothing. */
const LAM_MAX = 9;

/** What the settings make of an engine, kept for the last one. */
const acerto = {
  e: null as E | null,
  pedeDebito: Number.NaN,
  pedeAvanco: Number.NaN,
  /** Fuel quantity, 1 = factory, and the richest lambda that the smoke limiter allows at it. */
  debito: 1,
  piso: 1.3,
  /** Injection advance, and what it does to the torque. */
  avanco: 0,
  rende: 1,
};

function leAcerto(e: E, t: Tune): void {
  const { debito = 0, avancoD = 0 } = t;
  if (acerto.e === e && acerto.pedeDebito === debito && acerto.pedeAvanco === avancoD) return;
  const avanco = avancoDe(e, t);
  acerto.e = e;
  acerto.pedeDebito = debito;
  acerto.pedeAvanco = avancoD;
  acerto.debito = debitoDe(e, t);
  const aberto = clamp((acerto.debito - 1) / DIESEL.pisoFolga, 0, 1);
  acerto.piso = DIESEL.pisoFabrica + (DIESEL.pisoAberto - DIESEL.pisoFabrica) * aberto;
  acerto.avanco = avanco;
  acerto.rende = 1 + DIESEL.avGanho * avanco - DIESEL.avQuad * avanco * avanco;
}

/** Fuel and air of the point. */
function injeta(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { q, maxPecas } = e.diesel!;
  const regulador = clamp((1.01 * e.lim - p.rpm) / (DIESEL.regulador * e.lim), 0, 1);
  const ar = (Math.max(1, p.base) * DIESEL.ar) / q;
  r.debito = acerto.debito * regulador * clamp(p.load, 0, 1);
  r.lam = r.debito * q > 0.5 ? ar / r.debito : LAM_MAX;
  if (r.lam < acerto.piso) {
    r.debito = ar / acerto.piso;
    r.lam = acerto.piso;
  }
  r.lam = r.lamMotor = Math.min(r.lam, LAM_MAX);
  r.usoBomba = 0.5 * clamp(acerto.debito / maxPecas, 0, 1);
}

/** Torque of the fuel that burns: combustion loses pace with rising speed. */
function queima(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { q, am, rpmBom } = e.diesel!;
  const rica = r.lam < DIESEL.lamFumaca ? (DIESEL.lamFumaca - r.lam) / (DIESEL.lamFumaca - 1) : 0;
  const agua = am && p.boost > AM_BOOST ? 1 + am[1] : 1;
  const passa = clamp((p.rpm - rpmBom) / 1600, 0, 2.4);
  const giro = passa > 0 ? 1 - DIESEL.giroQueda * potencia(passa, 1.4) : 1;
  const queimou = 1 - (1 - DIESEL.queimaRica) * rica;
  const T = q * r.debito * queimou * giro * acerto.rende * agua - atritoMotor(e, p.rpm);
  r.T = T > 0 ? T * e.kAcess : T;
  r.fumaca = clamp(rica, 0, 1) * clamp(1.5 * p.load, 0, 1);
}

/** Steady exhaust temperature of the point's mixture and advance, °C. */
export function egtDiesel(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { am } = e.diesel!;
  const giro = 0.8 + 0.2 * clamp(p.rpm / 4000, 0, 1.25);
  const agua = am && p.boost > AM_BOOST ? am[0] : 0;
  const semIc = e.ic ? 0 : DIESEL.semIc * clamp(p.boost, 0, 3);
  r.egt = DIESEL.egtBase + (DIESEL.egtK / Math.max(r.lam, 0.9)) * giro - DIESEL.avEgt * r.adv - agua + semIc;
}

/** What only a spark engine has stays at its neutral value. */
function semFaisca(r: LeituraTorque): void {
  r.knockLim = 99;
  r.knock = r.lean = r.duty = r.ms = r.malha = r.alvo = 0;
  r.comp = 1;
  r.misfire = r.vtec = r.faltaBomba = false;
  r.pontoClima = r.perdaComp = r.calco = 0;
  r.nx = null;
}

/** What a diesel gives at one point, written into `r`: fuel sets its torque, air bounds the fuel. */
export function torqueDiesel(e: E, t: Tune, p: PontoDeTorque, r: LeituraTorque): LeituraTorque {
  p.rpm = Math.max(p.rpm, 600);
  respira(e, p);
  leAcerto(e, t);
  semFaisca(r);
  r.restr = p.restr;
  r.adv = r.advEff = r.mbt = acerto.avanco;
  r.pcil = 1 + DIESEL.avPressao * Math.max(0, acerto.avanco);
  injeta(e, p, r);
  queima(e, p, r);
  egtDiesel(e, p, r);
  return r;
}
