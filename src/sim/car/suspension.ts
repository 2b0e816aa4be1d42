import { ehProMod, type Modelo, SUSP_AJ } from "../../catalogue";
import { type Build, clamp, linha, type Tune } from "../../core";
import { tangenteHiper } from "../exact-math";
import type { Susp } from "./record";
import { ALT, ALT_FAIXA, CAIXA_AR, type CaixaAr, RIG_CHASSI, RIG_GAIOLA, SEM_SUSP } from "./suspension-tables";
import { TIRE } from "./tyre-grip";

/** Suspension settings. */
export interface AjusteSus {
  /** Ride height, mm. */
  altF: number;
  altR: number;
  /** Spring rate, kgf/mm, and preload, mm. */
  molaF: number;
  molaR: number;
  preF: number;
  preR: number;
  /** Compression and rebound clicks, 1 soft to 10. */
  compF: number;
  compR: number;
  retF: number;
  retR: number;
  /** Anti-squat of ladder bar and four-link, %. */
  asq: number;
}

declare module "../../core/records" {
  interface Tune {
    /** Suspension settings that the player or the mechanic set; the others take their defaults. */
    sus?: Partial<AjusteSus>;
  }
}

/** How the car sits. */
export interface Atitude {
  /** Factor on the height of the centre of gravity. */
  cg: number;
  /** Change of the front weight share. */
  dpf: number;
  /** cm that the driven axle sits past its bump stop, and cm at which the stop is. */
  bat: number;
  lim: number;
}

type Faixa = readonly number[];

/** Suspension kinds; builds of old saves carry one kind for both axles. */
export const tipoSuspF = (b: Build): string => b.suspF ?? b.susp ?? "serie";
export const tipoSuspR = (b: Build): string => b.suspR ?? b.susp ?? "serie";

/** Rear kinds with coilovers; the front has them only as "regulavel". */
export const coilDe = (tipo: string): boolean => tipo === "regulavel" || tipo === "ladder" || tipo === "link4";
const coilF = (b: Build): boolean => tipoSuspF(b) === "regulavel";
const coilR = (b: Build): boolean => coilDe(tipoSuspR(b));

export const caixaDe = (b: Build): CaixaAr => linha(CAIXA_AR, b.caixaAr) ?? CAIXA_AR.serie;

/** Stiffness of the chassis alone, and with the roll cage. */
export const rigChassiSo = (b: Build): number => linha(RIG_CHASSI, b.chassi) ?? 0;
export const rigidezChassi = (b: Build): number => (linha(RIG_GAIOLA, b.gaiola) ?? 0) + rigChassiSo(b);

const faixaAsq = (b: Build): Faixa | undefined => linha<Faixa>(SUSP_AJ.asq, tipoSuspR(b));

/** [lowest, highest] ride height in mm. */
export function faixaAltura(b: Build, eixo: "F" | "R"): [number, number] {
  const [min, max] = linha(ALT_FAIXA, eixo === "F" ? tipoSuspF(b) : tipoSuspR(b)) ?? ALT_FAIXA.serie;
  const { baixa } = caixaDe(b);
  const coil = eixo === "F" ? coilF(b) : coilR(b);
  return [min - (coil ? baixa : Math.round((baixa * 0.4) / 5) * 5), max];
}

/** The tune's settings, with defaults, held to the ranges of the fitted parts. */
export function ajusteSusp(c: Modelo, b: Build, t: Tune): AjusteSus {
  const sus = t.sus ?? {};
  const num = (v: unknown, padrao: number): number => (typeof v === "number" && Number.isFinite(v) ? v : padrao);
  const altura = (v: number | undefined, antigaCm: number | undefined, eixo: "F" | "R"): number => {
    const [min, max] = c.medFixa ? [0, 0] : faixaAltura(b, eixo);
    return clamp(num(v, num(antigaCm, 0) * 10), min, max);
  };
  const naFaixa = (v: number | undefined, [min, max, padrao]: Faixa): number => clamp(num(v, padrao), min, max);
  const cliques = (v: number | undefined, padrao?: number): number => {
    const [min, max, meio] = SUSP_AJ.clique;
    return clamp(Math.round(num(v, num(padrao, meio))), min, max);
  };
  const barra = faixaAsq(b);
  const antiSquat = (v: number | undefined, [min, max, padrao, passo]: Faixa): number =>
    clamp(min + Math.round((num(v, padrao) - min) / passo) * passo, min, max);
  return {
    altF: altura(sus.altF, t.altD, "F"),
    altR: altura(sus.altR, t.altT, "R"),
    molaF: naFaixa(sus.molaF, SUSP_AJ.molaF[c.kind]),
    molaR: naFaixa(sus.molaR, SUSP_AJ.molaR[c.kind]),
    preF: naFaixa(sus.preF, SUSP_AJ.pre),
    preR: naFaixa(sus.preR, SUSP_AJ.pre),
    compF: cliques(sus.compF),
    compR: cliques(sus.compR, t.suspT),
    retF: cliques(sus.retF, t.suspD),
    retR: cliques(sus.retR),
    asq: barra ? antiSquat(sus.asq, barra) : 100,
  };
}

/** [front, rear] height change in cm that the parts give by themselves. */
function alturaDasPecas(c: Modelo, b: Build): [number, number] {
  const rwd = c.kind === "rwd";
  const promod = ehProMod(b) ? -3 : 0;
  return [
    (tipoSuspF(b) === "drag" ? (rwd ? 2 : -1) : 0) + promod,
    (tipoSuspR(b) === "drag" ? (rwd ? -1 : 1) : 0) + promod,
  ];
}

/** [front, rear] ride-height change in cm. */
export function alturaSusp(c: Modelo, b: Build, t: Tune): [number, number] {
  if (c.semSusp) return [0, 0];
  const [frente, tras] = alturaDasPecas(c, b);
  const a = ajusteSusp(c, b, t);
  return [frente + a.altF / 10, tras + a.altR / 10];
}

const alturaMotriz = (c: Modelo, [frente, tras]: [number, number]): number => (c.kind === "rwd" ? tras : frente);

export function atitudeSusp(c: Modelo, b: Build, t: Tune): Atitude {
  if (c.semSusp) return { cg: 1, dpf: 0, bat: 0, lim: 0 };
  const rwd = c.kind === "rwd";
  const [bF, bR] = alturaDasPecas(c, b);
  const a = ajusteSusp(c, b, t);
  const rF = a.altF / 10;
  const rR = a.altR / 10;
  // Raising the front of a rear-drive car only gives its wheels travel: the weight stays where it is.
  const fr = rwd ? Math.min(rF, 0) : rF;
  const lado = rwd ? 1 : -1;
  const cg = 1 + (ALT.cg * (bF + bR)) / 2 + (lado * 0.007 * (bF - bR)) / 2 + (ALT.cg * (fr + rR)) / 2;
  const tomba = lado * (fr - rR);
  const dpf = -lado * ALT.peso * ALT.sat * tangenteHiper(tomba / ALT.sat);
  const lim =
    (rwd ? ALT.batR : ALT.batF) +
    ((rwd ? tipoSuspR(b) : tipoSuspF(b)) !== "serie" ? ALT.batCoil : 0) +
    caixaDe(b).folga / 20 +
    (ehProMod(b) ? 3 : 0);
  const bat = Math.max(0, -alturaMotriz(c, [bF + rF, bR + rR]) - lim);
  return { cg, dpf, bat, lim };
}

/** cm by which the driven tyre rubs the arch. */
export function raspaPneu(c: Modelo, b: Build, t: Tune): number {
  if (c.semSusp || c.medFixa) return 0;
  const livre = (c.kind === "rwd" ? 9 : 10) + caixaDe(b).folga / 10 + (ehProMod(b) ? 3 : 0);
  return Math.max(0, -alturaMotriz(c, alturaSusp(c, b, t)) - livre);
}

/** Settings as deviations from their defaults, about −1..1; 0 on an axle without coilovers. */
interface Desvios {
  /** Springs, preloads, front compression, rear rebound, anti-squat. */
  dmF: number;
  dpF: number;
  dcF: number;
  dmR: number;
  dpR: number;
  drR: number;
  da: number;
  /** Front rebound and rear compression clicks. */
  d: number;
  c2: number;
  coilF: boolean;
  coilR: boolean;
  rig: number;
  bat: number;
}

function desviosDe(c: Modelo, b: Build, t: Tune, bat: number): Desvios {
  const a = ajusteSusp(c, b, t);
  const f = coilF(b) ? 1 : 0;
  const r = coilR(b) ? 1 : 0;
  const mola = (v: number, [min, max, padrao]: Faixa): number => (v - padrao) / ((max - min) / 2);
  const barra = faixaAsq(b);
  return {
    dmF: f * mola(a.molaF, SUSP_AJ.molaF[c.kind]),
    dpF: (f * (a.preF - 5)) / 5,
    dcF: (f * (a.compF - 5)) / 5,
    dmR: r * mola(a.molaR, SUSP_AJ.molaR[c.kind]),
    dpR: (r * (a.preR - 5)) / 5,
    drR: (r * (a.retR - 5)) / 5,
    da: barra ? (a.asq - barra[2]) / 40 : 0,
    d: a.retF,
    c2: a.compR,
    coilF: f === 1,
    coilR: r === 1,
    rig: rigidezChassi(b),
    bat,
  };
}

type Molas = Pick<Susp, "k" | "tau" | "z" | "amp" | "empina" | "choque" | "sobeT" | "wF" | "zExt" | "zComp">;

/** What the front suspension of a rear-drive car gives by itself. */
function frenteRwd(tipo: string, d: number): { tau: number; empina: number; amp: number; choque: number } {
  if (tipo === "drag") return { tau: 0.11, empina: 1.1, amp: 1.45, choque: 0 };
  if (tipo !== "regulavel") return { tau: 0.24, empina: 1, amp: 1, choque: 0 };
  return {
    tau: 0.06 + 0.026 * (d - 1),
    empina: 0.8 + 0.06 * (8 - d),
    amp: 1.15 + 0.07 * (7 - d),
    choque: d <= 2 ? (3 - d) * 0.05 : 0,
  };
}

/** What the rear suspension of a rear-drive car gives by itself; `trM` is its firmness in clicks. */
function trasRwd(tipo: string, c2: number, trM: number): { k: number; z: number; sobeT: number } {
  const meio = clamp(1 - Math.abs(trM - 4) / 6, 0, 1);
  if (tipo === "drag") return { k: 1.1, z: 0.55, sobeT: 0.5 };
  if (tipo === "regulavel") return { k: 1 + 0.17 * meio, z: 0.3 + 0.04 * c2, sobeT: -1.4 + 0.2 * trM };
  if (coilDe(tipo)) return { k: 1.2 + 0.06 * meio, z: 0.5, sobeT: 0.2 + 0.05 * (trM - 4) };
  return { k: 1, z: 0.28, sobeT: -1.8 };
}

/** Body spring over the front axle of a rear-drive car. */
function corpoRwd(tipo: string, d: number): { wF: number; zExt: number; zComp: number } {
  if (tipo === "drag") return { wF: 8, zExt: 0.3, zComp: 1.1 };
  if (tipo === "regulavel") return { wF: 9 + 0.3 * d, zExt: 0.18 + 0.08 * d, zComp: 0.9 };
  return { wF: 12, zExt: 0.38, zComp: 0.38 };
}

function molasRwd(b: Build, altF: number, v: Desvios): Molas {
  const { dmF, dpF, dcF, dmR, dpR, drR, da, d, c2, rig } = v;
  const tipoR = tipoSuspR(b);
  const frente = frenteRwd(tipoSuspF(b), d);
  const tras = trasRwd(tipoR, c2, c2 + 1.6 * dmR + 0.8 * dpR);
  const corpo = corpoRwd(tipoSuspF(b), d);
  let { tau, empina, amp, choque } = frente;
  let { sobeT } = tras;
  let kx = 1;

  if (tipoR === "ladder") choque *= 0.5;
  else if (tipoR === "link4") choque *= 0.4;

  amp *= 1 - 0.22 * dmF;
  empina *= 1 - 0.15 * dmF - 0.08 * dpF;
  tau *= 1 + 0.12 * dmF + 0.1 * dpF;
  kx *= 1 + 0.012 * dcF;
  empina *= 1 + 0.05 * dcF;

  empina *= 1 + ALT.empina * Math.max(0, altF / 10);
  choque += ALT.hop * v.bat;

  kx *= drR <= 0.4 ? 1 + 0.03 * drR : 1 + 0.012 - 0.04 * (drR - 0.4);
  choque = choque * (1 - 0.35 * Math.max(0, drR)) + 0.03 * Math.max(0, -drR);

  if (tipoR === "ladder" || tipoR === "link4") {
    kx *= 1 + 0.07 * da;
    tau *= 1 - 0.15 * da;
    empina *= 1 + 0.12 * da;
    sobeT += 0.9 * da;
    choque = choque * (1 + 0.3 * Math.min(0, da)) + (tipoR === "link4" ? 0.07 : 0.1) * Math.max(0, da - 0.25);
  }

  return {
    k: tras.k * kx * (1 + 0.015 * rig + 0.025 * rigChassiSo(b)),
    tau: tau * (1 - 0.05 * rig),
    z: tras.z + 0.05 * drR,
    amp,
    empina,
    choque: Math.max(0, choque) * Math.max(0.3, 1 - 0.2 * rig),
    sobeT,
    wF: corpo.wF * (1 + 0.12 * dmF),
    zExt: corpo.zExt,
    zComp: corpo.zComp * (1 + 0.5 * dcF),
  };
}

function molasFwd(b: Build, v: Desvios): Molas {
  const { dmF, dpF, dcF, dmR, dpR, drR, d, c2, rig } = v;
  const dragF = tipoSuspF(b) === "drag";
  const tipoR = tipoSuspR(b);
  const kF = v.coilF ? clamp(0.98 - 0.03 * (d - 1), 0.7, 0.98) : dragF ? 0.86 : 1;
  const kR = tipoR === "regulavel" ? clamp(1.02 - 0.022 * (c2 - 1), 0.8, 1.02) : tipoR === "drag" ? 0.97 : 1;
  const firmeza = 0.3 * dmR + 0.15 * dpR + (v.coilR ? (0.25 * (c2 - 5)) / 5 : 0);
  return {
    k: kF * (1 - 0.035 * dmF - 0.015 * dpF) * (kR * (1 - 0.03 * dmR - 0.015 * dpR + 0.03 * drR)) * (1 - 0.01 * rig),
    tau: v.coilF ? 0.06 + 0.03 * (d - 1) : dragF ? 0.26 : 0.12,
    z: 0.3 + (v.coilF ? 0.03 * d : 0.15),
    amp: v.coilF ? 0.95 - 0.04 * d : dragF ? 0.7 : 1,
    empina: 0,
    choque:
      (0.05 * Math.max(0, dmF - 0.6) + 0.03 * Math.max(0, dcF - 0.4) + ALT.hop * v.bat) * Math.max(0.3, 1 - 0.2 * rig),
    sobeT: -1.3 * clamp(1 - firmeza, 0.3, 1.6),
    wF: (dragF ? 9 : 12) * (1 + 0.12 * dmF),
    zExt: v.coilF ? 0.2 + 0.07 * d : dragF ? 0.35 : 0.4,
    zComp: (dragF ? 1 : 0.5) * (1 + 0.5 * dcF),
  };
}

/** The suspension of a car as the step uses it. */
export function suspDe(c: Modelo, b: Build, t: Tune): Susp {
  if (c.semSusp) return suspSemMola(c, b, t);
  const { cg, dpf, bat } = atitudeSusp(c, b, t);
  const v = desviosDe(c, b, t, bat);
  const [frente, tras] = alturaSusp(c, b, t);
  return {
    cg,
    dpf,
    bat,
    altMed: (frente + tras) / 2,
    raspa: raspaPneu(c, b, t),
    cdaF: ehProMod(b) ? 0.95 : 1,
    ...(c.kind === "rwd" ? molasRwd(b, ajusteSusp(c, b, t).altF, v) : molasFwd(b, v)),
    wR: 13 * (1 + 0.25 * v.dmR),
    zRExt: 0.45 * (1 + 0.5 * v.drR),
    zRComp: 0.45 * (1 + (v.coilR ? (0.5 * (v.c2 - 5)) / 5 : 0)),
    semSusp: false,
  };
}

/** A car without springs hops when its tyres are off their ideal pressure. */
export function suspSemMola(_c: Modelo, b: Build, t: Tune): Susp {
  const { ideal } = linha(TIRE, b.pneu) ?? TIRE.slick;
  const d = (t.psi ?? ideal) - ideal;
  const choque = SEM_SUSP.choque + (d > 0 ? SEM_SUSP.psiAlto * d : -SEM_SUSP.psiBaixo * d);
  return {
    cg: 1,
    dpf: 0,
    bat: 0,
    altMed: 0,
    raspa: 0,
    cdaF: 1,
    k: SEM_SUSP.k,
    tau: SEM_SUSP.tau,
    z: SEM_SUSP.z,
    amp: 0,
    empina: 1,
    choque: clamp(choque, 0, SEM_SUSP.max),
    sobeT: 0,
    wF: 20,
    zExt: 1,
    zComp: 1,
    wR: 20,
    zRExt: 1,
    zRComp: 1,
    semSusp: true,
  };
}
