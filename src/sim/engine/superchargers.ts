import { type Build, linha, type Tune } from "../../core";
import { clamp, smooth } from "../../core/numbers";
import { tipoSobre } from "../../catalogue";
import type { Sim } from "../car/record";
import type { Passo } from "../car/working";
import { potencia } from "../exact-math";
import { escalaGiro } from "./boost";
import type { E } from "./engine";
import { type Sobrealimentacao, TURBOS } from "./forced-induction";

const deDoisEmDois = (de: number, ate: number): number[] =>
  Array.from({ length: (ate - de) / 2 + 1 }, (_, i) => de + 2 * i);

/** Teeth of the toothed pulleys on offer: on the blower, on the crankshaft. */
export const POLIA_CIMA = deDoisEmDois(56, 88);
export const POLIA_BAIXO = deDoisEmDois(60, 84);
/** Range of the overdrive that a blower takes. */
export const OD_MIN = -0.1;
export const OD_MAX = 0.4;

/** How much faster than the crankshaft the blower turns, as a fraction. */
export const odDasPolias = (cima: number, baixo: number): number => baixo / cima - 1;

const PADRAO: [cima: number, baixo: number] = [72, 72];

/** The tune's pulleys are on offer, and their overdrive is one that a blower takes. */
function escolheuPolias(t: Tune | null | undefined): t is Tune & { polCima: number; polBaixo: number } {
  if (!t?.polCima || !t.polBaixo || !POLIA_CIMA.includes(t.polCima) || !POLIA_BAIXO.includes(t.polBaixo)) return false;
  const od = odDasPolias(t.polCima, t.polBaixo);
  return od >= OD_MIN - 1e-9 && od <= OD_MAX + 1e-9;
}

/** Pulleys in use, blower first: the tune's, else the stock ones. */
export const poliasBlower = (t: Tune | null | undefined, T: Sobrealimentacao): [cima: number, baixo: number] =>
  escolheuPolias(t) ? [t.polCima, t.polBaixo] : (T.polPad ?? PADRAO);

export function odBlower(t: Tune | null | undefined, T: Sobrealimentacao): number {
  if (escolheuPolias(t)) return odDasPolias(t.polCima, t.polBaixo);
  const polias = T.polPad ?? PADRAO;
  return odDasPolias(polias[0], polias[1]);
}

/** Boost in bar of a blower that moves more air than the engine of `vd` litres swallows. */
export function pressaoBlower(T: Sobrealimentacao, od: number, vd: number): number {
  const pr = 1 + T.eta * ((T.desloc * (1 + od)) / (vd / 2) - 1);
  return Math.max(0, (pr - 1) * 1.013);
}

/** Boost of a belt-driven supercharger with the pulleys, or the screw, of the tune; 0 for turbos. */
export function pressaoPolia(e: E, t: Tune): number {
  const T = e.turbo;
  if (!T?.mec) return 0;
  if (T.desloc) return pressaoBlower(T, odBlower(t, T), e.vd);
  if (!T.passos) return e.spring + 0.1 * t.parafuso;
  return Math.max(0, e.spring + 0.1 * clamp(Math.round(t.parafuso), T.passos[0], T.passos[1]));
}

/** Turns of the wastegate's screw on a petrol engine, 0.1 bar each. */
export const WG_VOLTAS = 3;

/** Range of the pulley screw, steps of 0.1 bar. */
export const faixaPolia = (T: Sobrealimentacao | null | undefined): [number, number] => T?.passos ?? [0, 5];

/** Share of the torque that a large supercharger takes, as a factor on its `perda`. */
export const perdaGrande = (boost: number): number => 1.7 * (potencia(1 + Math.max(0, boost), 0.286) - 1) + 0.03;

/** Highest engine speed before the rotors pass theirs. */
export const giroMaxBlower = (T: Sobrealimentacao, od: number): number =>
  T.rotMax ? Math.floor(T.rotMax / (1 + od) / 100) * 100 : Number.POSITIVE_INFINITY;

/** How far a turbine of that spool speed has filled. */
export function enchimento(e: E, s0: number, rpm: number): number {
  const giro = s0 * escalaGiro(e.vd);
  return smooth((rpm - 0.72 * giro) / (0.5 * giro));
}

/** Boost of two turbines in series: their pressure ratios multiply, the wastegate holds them to `alvo`. */
export function alvoCompound(e: E, alvo: number, rpm: number): number {
  const T = e.turbo;
  if (!T) return 0;
  const a = 1 + (T.prA * enchimento(e, T.s0, rpm)) / 1.013;
  const b = 1 + (T.prB * enchimento(e, T.s0B, rpm)) / 1.013;
  return Math.min(alvo, (a * b - 1) * 1.013);
}

/** cv of air that a compound feeds. */
export const capCompound = (e: E, boost: number): number =>
  e.turbo ? e.turbo.cap * (1 + 0.12 * clamp(boost - 1.5, 0, 2.5)) : 0;

/** Response time of a compound while its boost rises: the small stage answers first. */
export function tauCompound(e: E, rpm: number, boost: number, carga: number): number {
  const T = e.turbo;
  if (!T) return 0.12;
  const soPequena = boost < 0.95 * T.prA * enchimento(e, T.s0, rpm);
  const giro = (soPequena ? T.s0 : T.s0B) * escalaGiro(e.vd);
  const fluxo = clamp(rpm / giro, 0.25, 1.6) * (0.3 + 0.7 * clamp(carga, 0, 1));
  return (soPequena ? T.tau : T.tauB) / potencia(Math.max(fluxo, 0.2), 1.1);
}

export const compoundNoBuild = (b: Build): boolean => tipoSobre(b) === "comp";

const ESTOURO = "Blower girou demais: os rotores encostaram na caixa e ele estourou (overdrive alto para esse giro).";

/** Damage of a blower whose rotors turn too fast. */
export function superDepois(s: Sim, { dt, rpm, thr }: Pick<Passo, "dt" | "rpm" | "thr">): void {
  const T = s.E.turbo;
  if (!T || T.desloc === 0 || T.rotMax === 0) return;
  const passou = (rpm * (1 + odBlower(s.t, T))) / T.rotMax - 1;
  if (passou > 0 && thr > 0.5) {
    const risco = dt * 900 * potencia(passou, 1.2);
    s.risk += risco;
    s.rBlw += risco;
  }
  if (s.risk >= 100 && !s.broke && s.rBlw > 0 && s.rBlw >= 0.5 * (s.risk - s.risco0)) s.broke = ESTOURO;
}

/** After a part change: stock pulleys for a new blower, and the screw back into the range of the fitted part. */
export function ajustaPoliaSuper(b: Build, t: Tune, antes?: Build | null): void {
  const T = linha(TURBOS, b.turbo);
  if (!T) return;
  if (T.desloc) {
    if (antes?.turbo !== b.turbo) [t.polCima, t.polBaixo] = T.polPad ?? PADRAO;
    return;
  }
  const [min, max] = T.mec ? faixaPolia(T) : [0, WG_VOLTAS];
  if (t.parafuso < min || t.parafuso > max) t.parafuso = clamp(Math.round(t.parafuso), min, max);
}
