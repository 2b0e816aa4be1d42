/*
 * Works out heat, coolant and oil of a car for one step of time, and what they do to its power and
 * to the risk of breaking. `termoDepois` leads: power gives heat, heat moves the water
 * temperature, the oil follows the water, and the pressure follows the oil. Lasting values live in
 * the car's own record, while the module's `passo` carries the figures of the current step between
 * the functions. Cars share `passo`, so one step has to end before the next begins.
 */
import { clamp } from "../../core";
import { CORTE, novoPonto, type Passo, respira, type Sim, ARREF } from "../../sim";
import { atraso, novoAtraso } from "../../sim/step-math";
import { iniciaTermo, type TermoRodando, termostato, termoRodando } from "./running-heat";

/** kW that one N·m at one rpm makes. */
const KW = 1 / 9549;
const VIVO_RPM = 300;

/**
 * Kept between steps and overwritten, so that a step on the limiter makes no new object.
 */
const noCorte = novoPonto();
const oleo = novoAtraso();
const aceleracao = novoAtraso();

/** What the step hands on. */
const passo = { vivo: false, kw: 0, qIn: 0, fragil: 1 };

/** Shaft power; a launch limiter burns most of what the engine breathes without turning it into power. */
function potencia(s: Sim, { rpm, res }: Passo): number {
  if (!passo.vivo) return 0;
  const kw = Math.max(0, res.T) * rpm * KW;
  if (!s.em2s && !s.em3s) return kw;
  // `respira` works on this point, so speed and boost go in first and `base` is read afterwards.
  noCorte.rpm = rpm;
  noCorte.boost = s.boost;
  respira(s.E, noCorte);
  const preso = ARREF.corte2s * noCorte.base * rpm * KW * (s.corteInj ? CORTE.calorInj : 1);
  return Math.max(kw, preso);
}

function vento(r: TermoRodando, rpm: number): number {
  if (r.tAgua <= ARREF.vento) return 0;
  // A fan that doesn't hang on the engine's speed blows on with the engine off; the share driven
  // by the engine stops with it.
  if (r.ventoGiro === 0) return r.ventoAr;
  return passo.vivo ? r.ventoAr + (r.ventoGiro * rpm) / 6000 : 0;
}

/** Heat that leaves the engine, kW. */
function qOut(r: TermoRodando, rpm: number, v: number): number {
  const dT = r.tAgua - r.amb;
  if (r.ar) {
    const sopro = ARREF.arParado + (passo.vivo ? rpm / 5000 : 0) + v / 40;
    return r.G * dT * sopro * clamp((r.tAgua - 78) / ARREF.abre, 0.08, 1);
  }
  // With the engine off and no pump of its own running, 15 % of the flow remains.
  const circula = passo.vivo || r.bombaParada ? 1 : 0.15;
  const ar = ARREF.arParado + v / ARREF.v0 + vento(r, rpm);
  // An empty system still loses 0.05 kW per °C: 4 kW at 80 °C above the air.
  return r.G * clamp(r.nivel, 0, 1) * dT * ar * termostato(r.tAgua) * circula + 0.05 * dT;
}

/**
 * Books the same amount twice, in the car's total and in the share of heat, so that `culpaDoCalor`
 * can compare them.
 */
function arrisca(s: Sim, r: TermoRodando, porSegundo: number, dt: number): void {
  const risco = dt * porSegundo * passo.fragil;
  s.risk += risco;
  r.riscoCalor += risco;
}

/** Water that boils holds its temperature and goes; an engine that runs dry has nothing to hold it. */
function ferve(s: Sim, r: TermoRodando, dt: number, sobra: number): void {
  const ponto = r.ferve - (r.mang ? 10 : 0);
  if (r.nivel > ARREF.nivelMin) {
    if (r.tAgua < ponto) return;
    r.fervendo = r.ferveu = true;
    // The surplus sets the pace within bounds: 100 kW boils off twice as fast as 50, and even a
    // negative surplus counts as 0.2.
    r.nivel = Math.max(0, r.nivel - dt * ARREF.ferveNivel * clamp(sobra / 50, 0.2, 3));
    r.tAgua = ponto;
    if (passo.vivo) arrisca(s, r, ARREF.ferveRisco, dt);
  } else if (r.tAgua > ponto && passo.vivo) {
    r.fervendo = true;
    arrisca(s, r, ARREF.secoRisco, dt);
  }
}

function mangueira(r: TermoRodando, dt: number): void {
  // The seconds add up over separate hot spells; cooling down doesn't reset them.
  if (r.borracha && !r.mang && (r.fervendo || r.tAgua > ARREF.mangT)) {
    r.mangS += dt;
    if (r.mangS > ARREF.mangS) r.mang = r.estourou = true;
  }
  // The leak stops at a tenth, but boiling can take the level lower.
  if (r.mang && r.nivel > 0.1) r.nivel = Math.max(0.1, r.nivel - ARREF.mangVaza * dt);
}

function passoAgua(s: Sim, r: TermoRodando, dt: number, rpm: number): void {
  const sobra = passo.qIn - qOut(r, rpm, Math.max(0, s.v));
  // Less water heats up faster: half full, 80 % of the capacity is left; empty, 60 %.
  r.tAgua += (sobra / (r.ar ? r.cap : r.cap * (0.6 + 0.4 * r.nivel))) * dt;
  // Cleared before `ferve` sets it anew, because `mangueira` reads it right after.
  r.fervendo = false;
  if (!r.ar) {
    ferve(s, r, dt, sobra);
    mangueira(r, dt);
  } else if (r.tAgua > ARREF.arRisco && passo.vivo) {
    arrisca(s, r, (r.tAgua - ARREF.arRisco) * 0.8, dt);
  }
}

/** Cold oil drags, hot air is thin. */
function fatorPotencia({ tAgua, fervendo }: TermoRodando): number {
  let k = 1;
  // The loss stops at 10 %, reached 25 °C under the limit.
  if (tAgua < ARREF.fria) k = Math.max(0.9, 1 - 0.004 * (ARREF.fria - tAgua));
  else if (tAgua > ARREF.quente) k = Math.max(0.8, 1 - 0.006 * (tAgua - ARREF.quente));
  return fervendo ? k * 0.75 : k;
}

function passoOleo(s: Sim, r: TermoRodando, dt: number): void {
  // The floor of 40 kW keeps a run that has made no power yet from dividing by zero.
  const carga = clamp(passo.kw / Math.max(40, r.kwMax), 0, 1);
  const alvo = r.tAgua + ARREF.oleoSobre + ARREF.oleoCarga * carga - r.radOleo;
  r.tOleo += (alvo - r.tOleo) * atraso(oleo, dt / ARREF.oleoTau);
  r.oMax = Math.max(r.oMax, r.tOleo);
  const g = (s.v - r.vAnt) / Math.max(dt, 0.0001) / 9.81;
  r.g += (g - r.g) * atraso(aceleracao, dt / 0.08);
  // Comes after the acceleration, which needs the speed of the step before.
  r.vAnt = s.v;
}

function fatorBomba(r: TermoRodando, rpm: number): number {
  if (r.bombaVolume) return rpm > 5000 ? ARREF.bombaVol : 1.06;
  return rpm > ARREF.bombaGiro ? Math.max(0.6, 1 - ((rpm - ARREF.bombaGiro) / 1000) * ARREF.bombaCai) : 1;
}

/** Oil pressure, and what its lack does to the bearings. */
function pressao(s: Sim, r: TermoRodando, dt: number, rpm: number): void {
  const foge = r.surge * ARREF.surgeMax * clamp((r.g - ARREF.surgeG) / ARREF.surgeFaixa, 0, 1);
  const calor = clamp((1 - (r.tOleo - ARREF.oleoQuente) * ARREF.oleoVisc) * r.visc, 0.35, 1.08);
  // Grows from 0.6 at no life to 1 at the threshold, so the pressure doesn't jump there.
  const idade = r.vida < ARREF.velho ? 0.6 + (0.4 * r.vida) / ARREF.velho : 1;
  // At 7000 rpm the first factor gives 1 + 5.25 = 6.25 bar.
  const bar = (1 + (0.75 * rpm) / 1000) * calor * idade * fatorBomba(r, rpm) * (1 - foge);
  r.pOleo = passo.vivo ? clamp(bar, 0, 9.5) : 0;
  r.pBaixa = passo.vivo && rpm > 1200 && r.pOleo < ARREF.pMin + (ARREF.pMinGiro * rpm) / 1000;
  if (!r.pBaixa || rpm <= ARREF.giroRisco) return;
  const risco = ((dt * ARREF.oleoRisco) / r.prot) * passo.fragil;
  r.oleoBaixoS += dt;
  s.risk += risco;
  r.riscoOleo += risco;
  if (foge > 0.2) r.surgeS += dt;
}

/** Heat and oil are to blame when they brought at least half of the run's own risk. */
export function culpaDoCalor(s: Sim): string | null {
  const r = termoRodando(s);
  if (!r) return null;
  // Risk that the car brought into the run is left out: from 20 to 100, heat has to answer for 40
  // of the 80.
  const metade = 0.5 * (s.risk - s.risco0);
  if (r.riscoCalor > 0 && r.riscoCalor >= metade) {
    return r.ar ? "Motor quente demais: o cabeçote empenou." : "Ferveu e você insistiu: junta do cabeçote queimada.";
  }
  return r.riscoOleo > 0 && r.riscoOleo >= metade ? "Pressão de óleo baixa em giro alto: fundiu a bronzina." : null;
}

/** One step of heat and oil in the player's car. */
export function termoDepois(s: Sim, p: Passo): void {
  const { dt, rpm } = p;
  const r = termoRodando(s) ?? (s.term = iniciaTermo(s));
  // `potencia` gives 0 unless `vivo` is set, and the heat needs `kw`, so this order has to stay.
  passo.vivo = !s.broke && rpm > VIVO_RPM;
  passo.fragil = Math.max(0.5, s.E.fragil);
  passo.kw = potencia(s, p);
  passo.qIn = passo.vivo ? ARREF.lenta + ARREF.kQ * passo.kw : 0;
  r.kwMax = Math.max(r.kwMax, passo.kw);
  r.kwTrecho = Math.max(r.kwTrecho, passo.kw);

  passoAgua(s, r, dt, rpm);
  r.kPot = fatorPotencia(r);
  s.E.tMotor = r.tAgua;
  if (passo.vivo && p.thr > 0.5 && r.tAgua < ARREF.fria) r.frio += dt;

  passoOleo(s, r, dt);
  pressao(s, r, dt, rpm);
  // With neither heat nor oil to blame this stays null, and the step doesn't break the engine.
  if (s.risk >= 100 && !s.broke) s.broke = culpaDoCalor(s);
}
