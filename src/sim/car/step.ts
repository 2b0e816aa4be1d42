import { dieselDepois } from "../diesel/diesel-step";
import { RPM_POR_RAD } from "../units";
import { clamp, ganchos, type Tune } from "../../core";
import {
  CORTE,
  corte2sDe,
  type E,
  F2S,
  fase2s,
  folgaReserv,
  giroLenta,
  kPonto2s,
  lentaDe,
  nitroDepois,
  nitroPasso,
  reservDepois,
  superDepois,
  tipoCorte,
} from "../engine";
import { novaLeitura, novoPonto } from "../engine/reading";
import { torqueEm } from "../engine/torque";
import { potencia } from "../exact-math";
import { atraso, novoAtraso } from "../step-math";
import { trocaAutomatica } from "./automatic";
import { passoBoost } from "./boost-step";
import { quebraMotor } from "./breakage";
import { passoChassi } from "./chassis-step";
import { relMarcha } from "./gearbox";
import { armaLimitadores, corta, marcaLimitador, peNaLargada } from "./launch-limiter-step";
import type { EntradaSim, Sim } from "./record";
import { semTirarPe } from "./shifting";
import { pneuDepois } from "./tyre-run";
import { PASSO } from "./working";

/** Seconds between two readings of the idle. */
const LENTA_CADA = 0.5;

const ponto = novoPonto();
const leitura = novaLeitura();
/** How the manifold follows the pedal. */
const enche = novoAtraso();
const esvazia = novoAtraso();

/**
 * Moves a car by `dt` seconds; the caller advances `s.time`. The order of everything here is behaviour: acceleration
 * and slip are those of the last step, and every run of the game rests on it.
 */
export function stepCar(s: Sim, dt: number, input: EntradaSim): void {
  if (!(dt > 0)) return;
  const { E: e, t } = s;
  PASSO.dt = dt;
  PASSO.pedal = s.pedalIn = input.throttle ?? 0;
  PASSO.clutchPressed = s.embIn = !!input.clutchPressed;
  PASSO.rpm = s.we * RPM_POR_RAD;
  s.trocaCorteT = Math.max(0, s.trocaCorteT - dt);
  if (s.cx.conv) trocaAutomatica(s, input, dt);

  engata(s, e, t, input);
  acelera(s, e, t);
  passoBoost(s, e, t);
  marcaLimitador(s, t);
  leMotor(s, e, t, input);
  torqueDoMotor(s, e, t);
  riscoDoMotor(s, e);
  luzes(s);
  depoisDoMotor(s);
  fechaMotor(s, e);
  passoChassi(s, input);
}

/** Idle floor, engaged ratio, clutch pedal and the shift in progress. */
function engata(s: Sim, e: E, t: Tune, input: EntradaSim): void {
  pisoDaLenta(s, e, t);
  PASSO.dir = s.gear < 0 ? -1 : 1;
  PASSO.g = relMarcha(s) * s.final;
  PASSO.eta = s.eta || 0.88;
  passoEmbreagem(s, input);
  passoTroca(s);
}

/** From the pedal to the fill of the manifold, through limiters and cuts. */
function acelera(s: Sim, e: E, t: Tune): void {
  const { dt } = PASSO;
  armaLimitadores(s, e, t);
  const pe = PASSO.pedal * peNaLargada(s, t);
  corta(s, e);
  PASSO.thr = PASSO.corte ? 0 : pe;
  s.cargaMotor += (pe - s.cargaMotor) * (pe > s.cargaMotor ? atraso(enche, dt / e.admTau) : atraso(esvazia, dt / 0.03));
  PASSO.carga = PASSO.corte ? 0 : s.cargaMotor;
  s.noLimite = PASSO.corte && !PASSO.naLargada ? 0.12 : Math.max(0, s.noLimite - dt);
}

/** Whether the engine survives the step. */
function fechaMotor(s: Sim, e: E): void {
  calorDoIntercooler(s, e);
  if (s.risk >= 100 && !s.broke) s.broke = quebraMotor(s);
  if (s.broke && PASSO.Te > 0) PASSO.Te = 0;
}

/** With the clutch in, a car that has an idle record never falls below its idle. */
function pisoDaLenta(s: Sim, e: E, t: Tune): void {
  s.pisoLenta = 0;
  if (!s.lenta || !PASSO.clutchPressed) return;
  s.tLenta += PASSO.dt;
  s.lentaEm += PASSO.dt;
  if (s.lentaEm > LENTA_CADA) {
    s.lentaEm = 0;
    s.lenta = lentaDe(e, t);
  }
  s.pisoLenta = giroLenta(s.lenta, s.tLenta);
}

function passoEmbreagem(s: Sim, input: EntradaSim): void {
  if (PASSO.clutchPressed) {
    s.clutch = Math.max(0, s.clutch - PASSO.dt / 0.05);
    return;
  }
  if (s.launched) s.sinceLaunch += PASSO.dt;
  s.clutch = Math.min(1, s.clutch + PASSO.dt / (input.dump ?? 0.09));
}

function passoTroca(s: Sim): void {
  if (s.shifting <= 0) return;
  s.shifting -= PASSO.dt;
  if (s.shifting > 0) return;
  s.shifting = 0;
  s.flare = false;
}

/** Reads the engine with the nitrous and the fuel of this step. */
function leMotor(s: Sim, e: E, t: Tune, input: EntradaSim): void {
  const nos = s.nos ? nitroPasso(s, PASSO.dt, input, PASSO.rpm, PASSO.corte) : null;
  folgaReserv(s, PASSO);
  // A 2-step that cuts the ignition also sets the advance, more and more as it builds up.
  const atrasa = s.em2s && !s.corteInj;
  const sobe = atrasa && s.f2s < 1;
  PASSO.limpo = !nos && !atrasa && !PASSO.corte && PASSO.rpm <= t.limiter;
  ponto.rpm = PASSO.rpm;
  ponto.load = PASSO.carga;
  ponto.boost = s.boost;
  ponto.segura = atrasa;
  ponto.ponto2s = t.ponto2s;
  ponto.k2s = sobe ? kPonto2s(s.f2s) : 1;
  ponto.gear = s.gear;
  ponto.nos = nos;
  PASSO.res = torqueEm(e, t, ponto, leitura);
  if (!atrasa || !e.turbo || e.diesel) return;
  const adv = sobe ? PASSO.res.adv : t.ponto2s;
  if (adv < 0) s.risk -= 0.35 * adv * PASSO.dt;
}

/** Torque at the flywheel: the reading, less what heat, shifts, cuts and traction control take. */
function torqueDoMotor(s: Sim, e: E, t: Tune): void {
  const T = PASSO.res.T;
  PASSO.Te = T > 0 && s.term ? T * s.term.kPot : T;
  if (s.shifting > 0 && !s.cx.conv) {
    if (semTirarPe(s)) PASSO.Te *= 0.1;
    else if (s.flare) PASSO.Te *= 0.85;
    else PASSO.Te = -12 * e.vd;
  }
  if (PASSO.corte) {
    PASSO.Te = -10 * e.vd * (PASSO.carregando ? F2S.forca[fase2s(s.f2s) - 1] : 1);
    chamaDoCorte(s, e, t);
  }
  if (e.modulo === 3 && t.tc > 0 && s.slip > t.tc / 100 && s.v > 0.5) PASSO.Te *= 0.72;
}

/** Flames and pops of a cut, by the limiter that makes it. */
function chamaDoCorte(s: Sim, e: E, t: Tune): void {
  if (e.diesel || (PASSO.naLargada ? s.corteInj : tipoCorte(e, t, "fim") === "igninj")) return;
  const tamanho = s.em3s ? (e.turbo ? 0.16 : 0.1) : e.turbo ? 0.12 : 0.04;
  const jeito = PASSO.naLargada ? corte2sDe(s) : "2step";
  if (jeito === "2step") s.flame = Math.max(s.flame, tamanho);
  else if (jeito === "estalo" && s.estaloT >= 0.14) {
    if (PASSO.carregando ? !PASSO.estalou : Math.random() >= PASSO.dt * 9) return;
    s.flame = Math.max(s.flame, 0.035, 0.4 * tamanho);
    s.estaloT = 0;
  }
}

function riscoDoMotor(s: Sim, e: E): void {
  const { dt, res } = PASSO;
  s.misfire = res.misfire;
  s.risk += (res.knock * 1.4 + res.lean * 260 * (1 + s.boost)) * e.fragil * (PASSO.thr > 0.5 ? 1 : 0.2) * dt;
  if (PASSO.rpm > e.lim + (e.forjado ? 800 : 400)) s.risk += 22 * dt;
  if (s.jogador && PASSO.pedal > 0.5 && res.T > e.forca) {
    const r = 70 * potencia(res.T / e.forca - 1, 1.5) * dt;
    s.risk += r;
    s.riscoBloco += r;
  }
}

function luzes(s: Sim): void {
  if (PASSO.pedal <= 0.5) return;
  if (PASSO.res.knock > 0.5) s.knockFlash = 0.15;
  if (PASSO.res.lean <= 0.02) return;
  s.leanFlash = 0.15;
  if (PASSO.res.faltaBomba) {
    s.pobreBomba = 0.4;
    s.faltouBomba = true;
  }
}

/** Everything that reads the engine after its torque, in this order: each may break the engine before the next. */
function depoisDoMotor(s: Sim): void {
  reservDepois(s, PASSO);
  if (s.nos || s.E.fuel.nm) nitroDepois(s, PASSO);
  if (s.E.turbo) superDepois(s, PASSO);
  if (s.jogador) {
    ganchos.termoDepois?.(s, PASSO);
    if (s.pn) pneuDepois(s, PASSO.dt);
    ganchos.correiaDepois?.(s, PASSO);
  }
  if (s.E.diesel) dieselDepois(s, PASSO);
}

/** Intercoolers in the engine bay soak up heat. */
function calorDoIntercooler(s: Sim, e: E): void {
  if (!e.icT.soak) return;
  const taxa = s.em2s || s.em3s ? 0.22 * (s.corteInj ? CORTE.soakInj : 1) : s.boost > 0.3 ? 0.07 : -0.08;
  s.icQ = clamp(s.icQ + taxa * PASSO.dt, 0, 1);
  e.icQuente = s.icQ;
}
