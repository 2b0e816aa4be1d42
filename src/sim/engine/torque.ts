import { torqueDiesel } from "../diesel/diesel-torque";
import type { Tune } from "../../core";
import { clamp } from "../../core/numbers";
import { FAISCA } from "../../catalogue";
import { potencia } from "../exact-math";
import { respira } from "./air-torque";
import type { E } from "./engine";
import { calcoHidraulico, ganhoNm, gicIdeal, lamEquiv } from "./fuel";
import { capBombaAgora } from "./fuel-reservoir";
import { limitaPonto, limiteFaisca, mbtAdv, resfria } from "./knock";
import { bandInterp, mapInterp, porMarcha } from "./map-grids";
import { leMapas, pontoClimaModulo, pressaoColetor } from "./module";
import { recursosModulo } from "./module-kinds";
import type { Nos } from "./nitrous";
import { misturaNitro, novaMistura } from "./nitrous-mix";
import {
  type LeituraTorque,
  novaLeitura,
  novaLeituraModulo,
  novoPonto,
  type PontoDoAr,
  type PontoDeTorque,
  type PontoDoMotor,
} from "./reading";
import { perdaGrande } from "./superchargers";
import { FUEL } from "./tables";

/** From this boost on a turbo engine wants its mixture rich, bar. */
export const COM_PRESSAO = 0.25;

// The model runs some 9,000 times a prediction: what it needs on the way stays in these records.
const pedido = novoPonto();
const modulo = novaLeituraModulo();
const gicleur = { gic: Number.NaN, alim: "", fuel: FUEL.gas, lam: Number.NaN };

/** Friction torque, N·m. */
export const atritoMotor = (e: E, rpm: number): number => (4 + 0.0012 * rpm) * e.vd;

/** Lambda of the main jet, kept for the last one. */
function lambdaDoGicleur(e: E, t: Tune): number {
  if (t.gic !== gicleur.gic || e.alim !== gicleur.alim || e.fuel !== gicleur.fuel) {
    gicleur.gic = t.gic;
    gicleur.alim = e.alim;
    gicleur.fuel = e.fuel;
    gicleur.lam = potencia(gicIdeal(e) / Math.max(t.gic, 1), 1.6);
  }
  return gicleur.lam;
}

/** The main jet sets the level of the mixture, the air corrector and the boost bend it. */
function leCarburador(e: E, t: Tune, { rpm, load, boost }: PontoDoMotor, r: LeituraTorque): void {
  const corretor = ((t.ar || 180) - 180) * 0.0008;
  r.lam =
    lambdaDoGicleur(e, t) * (1 + 0.1 * boost) * (1 + (rpm - 4000) / 40000) * (1 + (corretor * (rpm - 4000)) / 1000);
  // The distributor's curve, or the ignition maps of a module.
  r.adv =
    e.ecu === "none"
      ? t.ponto + Math.min((4.2 * rpm) / 1000, 20)
      : bandInterp(t.ignRpm, rpm) + mapInterp(t.ignMap, pressaoColetor(load, boost));
  r.duty = 0;
  r.ms = 0;
  r.malha = 0;
  r.comp = 1;
  r.alvo = 0;
}

function leInjecao(e: E, t: Tune, p: PontoDoMotor, r: LeituraTorque): void {
  leMapas(e, t, p, modulo);
  r.lam = modulo.lam;
  r.adv = modulo.adv;
  r.duty = modulo.duty;
  r.ms = modulo.ms;
  r.malha = modulo.malha;
  r.comp = modulo.comp;
  r.alvo = modulo.alvo;
}

/** Mixture and advance as the engine's own maps or jets give them. */
function leMistura(e: E, t: Tune, p: PontoDeTorque, r: LeituraTorque): void {
  if (e.injecao) leInjecao(e, t, p, r);
  else leCarburador(e, t, p, r);
}

/** A pump that is asked for too much leans the mixture. */
function puxaBomba(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const pedido = ((p.base * p.rpm) / 7023) * (0.88 / r.lam) * e.fuel.mult * p.load;
  const bomba = capBombaAgora(e);
  r.usoBomba = pedido / bomba;
  r.faltaBomba = pedido > bomba;
  if (r.faltaBomba) r.lam *= r.usoBomba;
  r.lamMotor = r.lam;
}

/** What gear, climate and launch limiter make of the advance. */
function ajustaPonto(e: E, t: Tune, p: PontoDeTorque, r: LeituraTorque): void {
  const rec = recursosModulo(e.ecu);
  r.pontoClima = pontoClimaModulo(e, t, rec);
  let adv = r.adv;
  if (rec?.ignGear && p.gear >= 0) adv += porMarcha(t.ignGear, p.gear);
  adv += r.pontoClima;
  if (p.segura) adv = p.k2s >= 1 ? p.ponto2s : adv + (p.ponto2s - adv) * Math.max(0, p.k2s);
  r.adv = adv;
}

/** The nitrous that fires brings its own air and fuel. */
function juntaNitro(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { nos } = p;
  if (!nos || !(nos.ativo > 0)) {
    r.nx = null;
    return;
  }
  r.nx ??= novaMistura();
  const { nx } = r;
  misturaNitro(e, p, nos, r, nx);
  r.lamMotor = nx.lamMotor;
  r.faltaBomba ||= nx.faltaBomba;
  r.adv -= nx.retardo;
  r.usoBomba = Math.max(r.usoBomba, nx.usoBomba);
  r.lam = (p.base + nx.baseN) / (p.base / nx.lamMotor + nx.baseN / nx.lamN);
}

const fatorMistura = (lamE: number): number => {
  const d = lamE - 0.87;
  return clamp(1 - 1.9 * d * d - (lamE > 1.08 ? 3 * (lamE - 1.08) : 0), 0.2, 1.02);
};

const fatorPonto = (adv: number, mbt: number): number => {
  const d = adv - mbt;
  return 1 - (d > 0 ? 0.0009 : 0.0011) * d * d;
};

/** Boost that every ignition fires through, bar. */
const BOOST_FACIL = 1.1;

/** Share of the charges that the spark still lights under that boost. */
function faiscaNoBoost(e: E, boost: number): number {
  const limite = e.coils ? (FAISCA.limiteBobina ? limiteFaisca(e) : Number.POSITIVE_INFINITY) : BOOST_FACIL;
  return boost > limite ? clamp(1 - FAISCA.queda * (boost - limite), 0.55, 1) : 1;
}

function fatorFaisca(e: E, rpm: number, boost: number): number {
  const k = boost > BOOST_FACIL ? faiscaNoBoost(e, boost) : 1;
  return rpm > e.lim + 200 ? k * 0.3 : k;
}

/** Torque that the drive of a belt-driven supercharger takes, N·m. */
function perdaCompressor(e: E, base: number, boost: number): number {
  const T = e.turbo;
  if (!T || T.perda === 0) return 0;
  return base * T.perda * (T.grande ? perdaGrande(boost) : (0.08 + boost) / (1 + boost));
}

/**
 * What the engine gives at one speed (rpm), throttle fill (`load` 0..1) and boost (bar).
 *
 * `ponto2s` is the launch limiter's advance, `k2s` how far it has taken over; `gear` counts from 0, −1 is reverse;
 * `nos` is the nitrous kit while it fires. `saida` is a record of `novaLeitura()` to write into, for callers that read
 * it at once.
 */
export function engineTorque(
  e: E,
  t: Tune,
  rpm: number,
  load: number,
  boost: number,
  ponto2s?: number | null,
  gear?: number | null,
  nos?: Nos | null,
  k2s?: number | null,
  saida: LeituraTorque = novaLeitura(),
): LeituraTorque {
  pedido.rpm = rpm;
  pedido.load = load;
  pedido.boost = boost;
  pedido.segura = ponto2s != null;
  pedido.ponto2s = ponto2s ?? 0;
  pedido.k2s = k2s ?? 1;
  pedido.gear = gear ?? -1;
  pedido.nos = nos ?? null;
  return torqueEm(e, t, pedido, saida);
}

/** The point of an engine on nitrous, which counts as boost. */
const cheio = novoPonto();

/** What the charge is worth: mixture, spark, and how close both are to harm. */
function julgaCarga(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { load } = p;
  const { nx, lam, adv } = r;
  let ar: PontoDoAr = p;
  if (nx) {
    ar = cheio;
    ar.rpm = p.rpm;
    ar.boost = p.boost + nx.bEq;
    resfria(e, ar);
  }
  const { rpm, boost } = ar;
  const lamE = lamEquiv(e, lam);
  r.mbt = mbtAdv(rpm, boost, e);
  limitaPonto(e, ar, r);
  r.advEff = Math.min(adv, r.mbt + 6);
  r.knock = Math.max(0, adv - r.knockLim) * load;
  r.lean = load * Math.max(0, lamE - (boost > COM_PRESSAO ? 0.92 : 1.02) + (nx ? 0.06 : 0));
  r.calco = calcoHidraulico(e, rpm, load, lamE);
}

/** Torque at the flywheel. */
function queima(e: E, p: PontoDeTorque, r: LeituraTorque): void {
  const { rpm, load, base, boost } = p;
  const lamE = lamEquiv(e, r.lam);
  const faisca = fatorFaisca(e, rpm, boost);
  const rende = ganhoNm(e, lamE) * fatorMistura(lamE) * clamp(fatorPonto(r.adv, r.mbt), 0.4, 1) * faisca * load;
  r.perdaComp = perdaCompressor(e, base, boost);
  const T = Math.max(0, (r.nx ? base + r.nx.baseN : base) * rende - r.perdaComp) - atritoMotor(e, rpm);
  r.T = T > 0 ? T * e.kAcess : T;
  r.misfire = faisca < 0.99;
  r.restr = p.restr;
  r.vtec = e.vtec !== null && rpm >= e.vtec.rpm;
}

/** `engineTorque` at a point that the caller keeps; the order is behaviour. */
export function torqueEm(e: E, t: Tune, p: PontoDeTorque, saida: LeituraTorque): LeituraTorque {
  if (e.diesel) return torqueDiesel(e, t, p, saida);
  p.rpm = Math.max(p.rpm, 700);
  respira(e, p);
  leMistura(e, t, p, saida);
  puxaBomba(e, p, saida);
  ajustaPonto(e, t, p, saida);
  juntaNitro(e, p, saida);
  julgaCarga(e, p, saida);
  queima(e, p, saida);
  return saida;
}
