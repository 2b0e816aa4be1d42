/*
 * Steps the inner air, leaks and blow-out risk of both axles and turns them into the car's grip,
 * radius and rolling resistance. Compound heat drives the inner air, which with the cold pressure
 * gives the running pressure and flatness; `aplicaPneu` then writes the results to the car.
 * Driving, burnout and standstill have a step each, all working on `s.pn`, and do nothing without
 * it. The driven tyre's risk adds up in the same field in burnout and run.
 */
import { fatorAr, murchoDe } from "./tyre-air";
import { ehAwd } from "../../catalogue";
import { clamp } from "../../core";
import { quadrado } from "../exact-math";
import type { AvisoPneu, CausaEstouro, EixoPneu, Pn, PneuEixo, Sim } from "./record";
import { fatorPressao } from "./tyre-grip";
import { PNEU } from "./tyre-tables";

/**
 * Rebuilds pressure from the cold one on each call, so leaks must change `frio`; a change to `psi`
 * alone is overwritten here.
 */
function enche(pn: Pn, p: PneuEixo): void {
  p.psi = p.frio * fatorAr(pn.ar, p.eixo);
  p.murcho = p.estourado ? 1 : murchoDe(p.psi, p.ideal);
}

const agarra = (base: number, p: PneuEixo): number =>
  p.estourado ? base * PNEU.estourado.mu : base * fatorPressao(p.psi, p.ideal) * (1 - PNEU.murcho.mu * p.murcho);

const rolagem = (p: PneuEixo): number => (p.estourado ? PNEU.estourado.rol : PNEU.murcho.rol * p.murcho);

/** Works the air of the tyres into grip, radius and rolling resistance of the car. */
export function aplicaPneu(s: Sim): void {
  const pn = s.pn;
  if (!pn) return;
  const { T, L } = pn;
  enche(pn, T);
  enche(pn, L);
  // Grip and radius start from the stored bases, not from their last values, so repeated calls in
  // one step don't compound the loss.
  s.mu = agarra(pn.muBase, T);
  if (s.eixoL && pn.muBaseL !== null) s.eixoL.mu = agarra(pn.muBaseL, L);
  s.r = pn.r0 * (T.estourado ? PNEU.estourado.raio : 1 - PNEU.murcho.baixa * T.murcho);
  pn.rol = rolagem(T) + 0.6 * rolagem(L);
}

const avisa = (pn: Pn, aviso: AvisoPneu): void => {
  pn.avisos.push(aviso);
};

/** A tyre blows out, once per axle. */
export function estouraPneu(s: Sim, eixo: EixoPneu, causa: CausaEstouro): void {
  const pn = s.pn;
  const p = pn?.[eixo];
  if (!pn || !p || p.estourado) return;
  p.estourado = true;
  p.furado = false;
  p.causa = causa;
  p.noAro = true;
  // With the cold pressure at 0, `enche` keeps giving 0 psi whatever the air heat.
  p.frio = 0;
  p.psi = 0;
  pn.estourou = { eixo, causa, v: s.v, x: s.x };
  // The run loses its time only between launch and finish; a `dist` of 0 never counts as finished.
  if (s.launched && !(s.dist > 0 && s.x >= s.dist)) pn.semTempo = true;
  avisa(pn, "estouro");
  aplicaPneu(s);
}

/**
 * Grows with the square of speed up to 70 m/s: a slick at 35 m/s gets 0.25.
 */
const crescimento = (p: PneuEixo, v: number): number => (PNEU.cresce[p.comp] ?? 0) * clamp(quadrado(v / 70), 0, 1);

/** Pressure from which a tyre is over-inflated. */
const cheioDemais = (ideal: number): number => ideal * 1.6 + 8;

/**
 * Zero until tyre life falls under 12 %, then quadratic: at 6 % it is 0.5 squared, 0.25.
 */
const gastoDemais = (p: PneuEixo): number => quadrado(clamp((PNEU.risco.gasto - p.cond) / PNEU.risco.gasto, 0, 1));

/** One step of the player's car. */
export function pneuDepois(s: Sim, dt: number): void {
  const pn = s.pn;
  if (!pn) return;
  const anda = clamp((s.v * 3.6) / 110, 0, 2);
  // Capping the rate at 1 keeps a long step from overshooting the target.
  pn.ar += (pn.temp * PNEU.arResto - pn.ar) * Math.min(1, PNEU.arDesce * dt);
  fura(pn, s.v * dt);
  vaza(pn.T, dt);
  vaza(pn.L, dt);
  // Must follow the leak and precede the axle steps, which read the fresh pressure and flatness.
  aplicaPneu(s);
  const vRoda = Math.abs(s.ww) * pn.r0;
  passoDoEixo(s, pn, pn.T, true, vRoda, anda, dt);
  passoDoEixo(s, pn, pn.L, ehAwd(s.b), vRoda, anda, dt);
  if (!pn.estourou) return;
  pn.aroM += s.v * dt;
  if (pn.aroM > PNEU.dano.aroM && !pn.rodaDano) {
    pn.rodaDano = true;
    avisa(pn, "roda");
  }
}

/** The nail waits at its place on the road; a blown tyre has no air left to lose. */
function fura(pn: Pn, andou: number): void {
  const furo = pn.furoEm;
  if (!furo || pn[furo.eixo].furado || pn[furo.eixo].estourado) return;
  furo.andou += andou;
  if (furo.andou < furo.x) return;
  pn[furo.eixo].furado = true;
  pn.furoEm = null;
  avisa(pn, "furo");
}

function vaza(p: PneuEixo, dt: number): void {
  // Closes in on 1.5 psi: from 28 psi, a 0.1 s step takes off about 0.93. Without the blown check,
  // a blown tyre would refill from 0.
  if (p.furado && !p.estourado) p.frio += (PNEU.furo.piso - p.frio) * Math.min(1, PNEU.furo.vaza * dt);
}

/** Blow-out risk of one axle in one step, and its largest cause. */
const risco = { soma: 0, maior: 0, causa: "gasto" as CausaEstouro };

/**
 * Adds to the total and keeps the largest single share as the cause; on a tie the earlier call
 * wins.
 */
function conta(r: number, causa: CausaEstouro): void {
  risco.soma += r;
  if (r <= risco.maior) return;
  risco.maior = r;
  risco.causa = causa;
}

/** Shape and blow-out risk of one axle; `puxa`: the engine turns it. */
function passoDoEixo(s: Sim, pn: Pn, p: PneuEixo, puxa: boolean, vRoda: number, anda: number, dt: number): void {
  p.ruga = 0;
  if (p.estourado) {
    p.cresce = 0;
    return;
  }
  p.cresce = crescimento(p, puxa ? vRoda : s.v) * (1 - 0.5 * p.murcho);
  const mole = p.comp === "slick" ? 1 : p.comp === "drag_radial" ? 0.6 : 0;
  if (puxa && mole > 0) {
    p.ruga =
      clamp(s.Fpneu / Math.max(1, 1.5 * s.N0), 0, 1) * clamp((1.7 * p.ideal - p.psi) / (1.2 * p.ideal), 0, 1) * mole;
  }

  const R = PNEU.risco;
  const kmh = s.v * 3.6;
  const fracao = p.psi / p.ideal;
  const forca = puxa ? clamp(s.Fpneu / Math.max(1, s.N0), 0, 2) : 0;
  // Not the same as `puxa`: on an all-wheel-drive car the other axle is pulled too, but heat and
  // rubbing count for the driven one alone.
  const motriz = p.eixo === "T";

  // The tally is shared by both axles, so it has to be cleared before each.
  risco.soma = 0;
  risco.maior = 0;
  risco.causa = "gasto";
  conta(gastoDemais(p) * R.kGasto * (0.25 + anda), "gasto");
  if (motriz) conta(clamp((pn.temp - R.quente) / R.faixaQuente, 0, 1) * R.kQuente * (0.3 + anda), "quente");
  // Starts at 1.08 times the compound's limit: for `rua`, 248.4 km/h. At 260 km/h it adds about
  // 0.3 per second.
  if (puxa) conta(clamp(kmh / (PNEU.vmax[p.comp] ?? 480) - R.folgaVel, 0, 1) * R.kVel, "velocidade");
  conta(clamp((R.baixa - fracao) / R.baixa, 0, 1) * R.kBaixa * (0.2 + anda + forca), "pressao");
  conta(clamp((p.psi - cheioDemais(p.ideal)) / 8, 0, 1) * R.kCheio * (0.3 + anda), "pressao");
  if (motriz) conta(pn.raspa * R.kRaspa * anda, "raspando");

  // Risk builds up over steps and is never lowered here; the cause named is the largest of the
  // last step.
  p.risco += risco.soma * dt;
  if (p.risco >= 1) estouraPneu(s, p.eixo, risco.causa);
  else if (fracao < PNEU.murcho.aro && (kmh > 40 || forca > 0.6)) estouraPneu(s, p.eixo, "aro");
}

/**
 * One frame of the burnout: `temp` is the compound's heat, `frita` how much the tyre spins and `vRoda` the speed of its
 * surface in m/s. True on a blow-out.
 */
export function pneuNoBurnout(s: Sim, dt: number, temp: number, frita: number, vRoda: number): boolean {
  const pn = s.pn;
  if (!pn) return false;
  const { T } = pn;
  const R = PNEU.risco;
  const gira = frita > 0.05;
  pn.temp = temp;
  // While spinning the air chases the full compound heat, otherwise a quarter of it; it warms much
  // faster than it cools.
  const alvo = gira ? temp : temp * PNEU.arResto;
  pn.ar += (alvo - pn.ar) * Math.min(1, (alvo > pn.ar ? PNEU.arSobe : PNEU.arDesce) * dt);
  aplicaPneu(s);
  T.cresce = T.estourado ? 0 : crescimento(T, vRoda);
  if (T.estourado || !gira) return false;

  T.risco +=
    dt *
    frita *
    (clamp((temp - R.quente) / R.faixaQuente, 0, 1) * R.kQuenteBurn +
      gastoDemais(T) * R.kGasto * 1.3 +
      clamp((R.baixa - T.psi / T.ideal) / R.baixa, 0, 1) * R.kBaixa +
      clamp((T.psi - cheioDemais(T.ideal)) / 8, 0, 1) * R.kCheio);
  if (T.risco >= 1) {
    // The cause goes by order, not by size: heat over 1.6 first, then wear, then pressure.
    estouraPneu(s, "T", temp > R.quente ? "quente" : T.cond < R.gasto ? "gasto" : "pressao");
    return true;
  }
  // The flag lets the warning out once, though risk stays over 0.4 on later frames.
  if (T.risco >= R.avisa && !pn.avisouRisco) {
    pn.avisouRisco = true;
    avisa(pn, "vai");
  }
  return false;
}

/** At rest on the line. */
export function pneuParado(s: Sim, dt: number, temp?: number): void {
  const pn = s.pn;
  if (!pn) return;
  // A missing or non-finite `temp` keeps the last heat.
  if (Number.isFinite(temp)) pn.temp = temp!;
  pn.ar += (pn.temp * PNEU.arResto - pn.ar) * Math.min(1, PNEU.arDesce * dt);
  aplicaPneu(s);
}

/** How much faster a flat tyre heats in the burnout. */
export const kCalorMurcho = (s: Sim | null | undefined): number => (s?.pn ? 1 + PNEU.murcho.calor * s.pn.T.murcho : 1);
