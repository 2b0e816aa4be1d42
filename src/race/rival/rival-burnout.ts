import { pontaEscape, type BocaEscape } from "../../exhaust_wheels";
import {
  carSim,
  giroBurnout,
  giroBurnoutLimitado,
  giroLenta,
  type Lenta,
  lentaDe,
  type MotorBurnout,
  passoMotorBurnout,
  pneuBurnout,
  relMarcha,
  RPM_POR_RAD,
  type Sim,
  type SomDoMotor,
} from "../../sim";
import { ehAwd, type RodaDoCarro } from "../../catalogue";
import { clamp, ganchos, hashTxt, type Race, rng, S } from "../../core";
import { PPM, protege } from "../../shell";
import { aguaNoPneu, BURN, paraBurnout, velBurnout, velRe } from "../run/burnout";
import { type BurnVis, burnVisDe } from "../scene/burnout-visuals";
import { FOLGA_NARIZ, periodoDaRoda, rodasNaArte } from "../scene/driven-wheel";
import { larguraArte } from "../../art";
import { PERSP_LA } from "../scene/scene-geometry";
import type { Burn, Fumaca, Rival } from "../types";

/**
 * The script of a rival's burnout: drives into the water, waits, revs on the brake, fries standing, pulls out frying,
 * rolls to a stop, backs up, waits on the line.
 */
export type FaseRival = "entra" | "espera" | "segura" | "frita" | "puxa" | "para" | "re" | "pronto";

/** A rival's car while it is alive beside the track: its burnout, then its idle and its voice. */
export interface BurnRival extends MotorBurnout {
  /** Engine, gears and tune of the car; its motion stands still. */
  s: Sim;
  /** m from the start line, m/s. */
  x: number;
  v: number;
  ang: number;
  freeAng: number;
  fase: FaseRival;
  /** s in the phase, and since the state was made. */
  tFase: number;
  t: number;
  freio: boolean;
  neutro: boolean;
  /** s to the next blip on the line; below 0 it blips. */
  blipT: number;
  /** Throttle held on the brake, and of the frying phases. */
  ped: number;
  pe: number;
  molhado: number;
  temp: number;
  /** Where it stops, and s that it has stood there. */
  xPara: number;
  pausa: number;
  /** What was drawn for today: s to wait, hold and fry, rpm and tyre heat that it looks for, longest pull in s. */
  dur: { espera: number; segura: number; frita: number; giro: number; temp: number; max: number };
  lim: number;
  /** Its smoke: x and vx in m along the track, the rest in screen pixels. */
  fum: Fumaca[];
  acum: number;
  /** Race clock at which the race began to wait for it. */
  esperaDesde: number | null;
  perTr: number;
  /** Driven wheel, with four-wheel drive also a free one, and width of the art. */
  wT: RodaDoCarro | null;
  wL: RodaDoCarro | null;
  larg: number;
  pE: BocaEscape | null;
  som: SomDoMotor | null;
  lenta: Lenta | null;
  /** The voice's engine speed, gear and launch-limiter build-up. */
  rpmS: number;
  gear: number;
  f2s: number;
  seg2s: number;
  /** Ignition cut that its voice plays: 0 none, 1 with flames, 2 silent, 3 with pops. */
  corte: 0 | 1 | 2 | 3;
  /** Mean frame time, s; a slow device gets less smoke and no voice. */
  dtMedio: number;
  leve: boolean;
  _bv?: BurnVis;
  burn: Burn | null;
}

/** The same rival does the same all day, and something else tomorrow. */
const sorteDoDia = ({ nome, car }: Rival): (() => number) =>
  rng(hashTxt(nome || car) ^ Math.imul(S?.dia || 1, 2654435761));

/** A wheel's place from the nose, m: cars of the far lane are smaller, the road under them isn't. */
export const recuoNaFaixa = (larg: number, { cx }: Pick<RodaDoCarro, "cx">): number =>
  (PERSP_LA * (cx - larg + FOLGA_NARIZ)) / PPM;

/** What another room knows of the car may be missing or fail: the car does without. */
const seDer = <T>(faz: () => T | undefined | null): T | null => protege("burnout do rival", faz) ?? null;

/** The rival's car at the approach to the water, or on the line without a burnout; null when it can't be made. */
export function estadoRival(R: Race, doBurnout: boolean): BurnRival | null {
  const rival = R.rival!;
  const { car, b, t } = rival;
  let s: Sim;
  try {
    s = carSim(car, b, t, { local: R.local, temp: 0.3 });
  } catch (e) {
    console.warn("[rival] sem o burnout", e);
    return null;
  }
  const sorte = sorteDoDia(rival);
  const blipT = 1.5 + 2 * sorte();
  const ped = 0.9 + 0.1 * sorte();
  const dur = {
    espera: 0.4 + 0.6 * sorte(),
    segura: 0.6 + 0.7 * sorte(),
    frita: 0.5 + 0.7 * sorte(),
    giro: 4200 + 900 * sorte(),
    temp: 0.9 + 0.2 * sorte(),
    max: 5.5,
  };
  const rodas = seDer(() => rodasNaArte(s));
  const larg = larguraArte(s);
  const naPista = R.local === "pista";
  return {
    s,
    x: doBurnout ? BURN.inicio : BURN.linha,
    v: 0,
    ang: 0,
    freeAng: 0,
    fase: doBurnout ? "entra" : "pronto",
    tFase: 0,
    t: 0,
    freio: false,
    neutro: !doBurnout,
    blipT,
    ped,
    pe: 0.8 * ped,
    molhado: aguaNoPneu(R),
    temp: 0.1,
    xPara: BURN.linha,
    pausa: 0,
    dur,
    lim: giroBurnout(s.E, s.t),

    rpm: 900,
    carga: 0,
    boost: 0,
    flame: 0,
    bov: 0,
    corteT: 0,
    noCorte: false,
    bovArmado: false,
    espirrou: false,
    fritando: 0,

    fum: [],
    acum: 0,
    esperaDesde: null,
    perTr: seDer(() => periodoDaRoda(s)) ?? Math.PI / 2.5,
    wT: rodas?.motriz ?? null,
    wL: (ehAwd(b) && rodas?.livre) || null,
    larg,
    pE: seDer(() => pontaEscape(car, b)),
    som: seDer(() => ganchos.somDoMotor?.(car, b, s.E) ?? null),
    lenta: seDer(() => lentaDe(s.E, s.t)),
    rpmS: 900,
    gear: 0,
    f2s: 0,
    seg2s: 0,
    corte: 0,
    dtMedio: 1 / 60,
    leve: false,
    _bv: doBurnout ? burnVisDe(rodas && recuoNaFaixa(larg, rodas.motriz), naPista) : undefined,
    burn: null,
  };
}

const vaiPara = (B: BurnRival, fase: FaseRival): void => {
  B.fase = fase;
  B.tFase = 0;
};

const aproxima = (B: BurnRival, v: number, taxa: number): void => {
  B.v += (v - B.v) * Math.min(1, taxa);
};

/** Rolls to a place; true once there. */
function rolaAte(B: BurnRival, x: number, v: number, perto: number, dt: number): boolean {
  aproxima(B, v, 4 * dt);
  if (Math.abs(x - B.x) > perto) return false;
  B.x = x;
  B.v = 0;
  return true;
}

/** The burnout is over; in a hurry it skips the roll-out that dry tyres ask for. */
function acaba(B: BurnRival, pressa: boolean): void {
  B.xPara = paraBurnout(B.x, !pressa && B.molhado < 0.25);
  B.pausa = 0;
  vaiPara(B, "para");
}

const FRITANDO: readonly FaseRival[] = ["frita", "puxa"];
const ANDANDO: readonly FaseRival[] = ["entra", "para", "re"];
const ANTES_DE_PARAR: readonly FaseRival[] = ["entra", "espera", "segura", "frita", "puxa"];

/** The foot looks for an engine speed, flat out against a limiter that holds the burnout. */
function procuraGiro(B: BurnRival, dt: number): number {
  const { E, t } = B.s;
  const alvo = E.step3 || giroBurnoutLimitado(E, t) ? 9999 : B.dur.giro;
  B.pe = clamp(B.pe + ((alvo - B.rpm) / 3000) * 4 * dt, 0.3, B.ped);
  return B.pe;
}

/** Drives one frame of the present phase and gives the throttle. */
const DIRIGE: Record<FaseRival, (B: BurnRival, dt: number, pressa: boolean) => number> = {
  entra(B, dt) {
    B.freio = false;
    if (rolaAte(B, BURN.agua, clamp(2.2 * (BURN.agua - B.x), 0.25, 2.6), 0.04, dt)) vaiPara(B, "espera");
    return 0;
  },
  espera(B) {
    if (B.tFase >= B.dur.espera) vaiPara(B, B.s.cx.conv ? "frita" : "segura");
    return 0;
  },
  segura(B) {
    if (B.tFase >= B.dur.segura) vaiPara(B, "frita");
    return B.ped;
  },
  frita(B, dt) {
    if (B.tFase >= B.dur.frita) vaiPara(B, "puxa");
    return procuraGiro(B, dt);
  },
  puxa(B, dt) {
    B.freio = false;
    const pe = procuraGiro(B, dt);
    if (B.temp >= B.dur.temp || B.x >= BURN.fim - 0.5 || B.tFase >= B.dur.max) acaba(B, false);
    return pe;
  },
  para(B, dt, pressa) {
    B.freio = false;
    const d = B.xPara - B.x;
    const v = d < 0 ? clamp(2.4 * d, -3.2, -0.2) : clamp(2.4 * d, 0.2, 3.2);
    if (!rolaAte(B, B.xPara, v * (pressa ? 1.5 : 1), 0.06, dt)) return 0;
    if (B.xPara <= BURN.linha + 0.1) {
      vaiPara(B, "pronto");
      return 0;
    }
    B.pausa += dt;
    if (B.pausa >= 0.35) {
      B.s.gear = -1;
      vaiPara(B, "re");
    }
    return 0;
  },
  re(B, dt, pressa) {
    B.freio = false;
    const v = clamp(2.4 * (BURN.linha - B.x), -velRe(B.s), -0.2) * (pressa ? 1.5 : 1);
    if (rolaAte(B, BURN.linha, v, 0.06, dt)) {
      B.s.gear = 0;
      vaiPara(B, "pronto");
    }
    return 0;
  },
  pronto(B, dt) {
    B.neutro = true;
    B.blipT -= dt;
    if (B.blipT < -0.22) B.blipT = 2.2 + 2.5 * Math.random();
    return B.blipT <= 0 ? 0.55 : 0;
  },
};

function passoMotor(B: BurnRival, dt: number, ped: number): void {
  const { s } = B;
  const anda = ANDANDO.includes(B.fase);
  const v = Math.abs(B.v);
  const lenta = (B.lenta ? giroLenta(B.lenta, B.t) : 950) + (anda ? 350 : 0);
  const rodaRpm = (v / (s.r || 0.29)) * relMarcha(s) * s.final * RPM_POR_RAD;
  passoMotorBurnout(B, s, dt, {
    ped,
    lim: B.lim,
    rapido: s.E.step3 || giroBurnoutLimitado(s.E, s.t),
    molhado: B.molhado,
    temp: B.temp,
    lenta,
    cargaMin: anda ? 0.08 : 0,
    solto: B.neutro || B.fase === "segura" || (anda && v < 0.05),
    rodaRpm: anda && v > 0.05 && rodaRpm > lenta ? rodaRpm : null,
  });
}

function move(B: BurnRival, dt: number, ped: number): void {
  if (B.fase === "puxa") aproxima(B, B.x < BURN.fim ? velBurnout(ped, B.molhado, B.fritando) : 0, 1.5 * dt);
  else if (!ANDANDO.includes(B.fase)) aproxima(B, 0, 8 * dt);
  const andou = B.v * dt;
  B.x += andou;
  B.freeAng += andou / 0.29;
  // A share of the wheel's picture a frame, whatever the time: its spokes then read as a spin.
  B.ang += B.fritando > 0 ? B.perTr * (0.31 + 0.12 * B.fritando) : andou / (B.s.r || 0.29);
}

function faseVista({ fase, molhado }: BurnRival): Burn["fase"] {
  if (fase === "entra") return "entrando";
  if (fase === "para") return "parando";
  if (fase === "re") return "re";
  if (fase === "pronto") return "alinhado";
  return FRITANDO.includes(fase) && molhado <= 0.25 ? "seco" : "agua";
}

/** What the visuals read of the rival's burnout. */
export function preencheBurnRival(B: BurnRival): void {
  const { s } = B;
  const v = Math.abs(B.v);
  const vMotor = (B.rpm / RPM_POR_RAD / (s.gears[0] * s.final)) * (s.r || 0.29);
  B.burn = {
    jogo: true,
    fase: faseVista(B),
    xm: B.x,
    vRoda: B.fritando > 0.05 ? Math.max(v, vMotor) : v,
    vCarro: B.v,
    tPneu: B.temp,
    molhado: B.molhado,
    giro: B.rpm,
  };
}

/** One frame of the script. */
export function passoBurnRival(R: Race, B: BurnRival, dt: number): void {
  const pressa = R.alinhando;
  B.tFase += dt;
  B.freio = true;
  B.neutro = false;
  if (pressa && ANTES_DE_PARAR.includes(B.fase)) acaba(B, true);
  const ped = DIRIGE[B.fase](B, dt, pressa);
  passoMotor(B, dt, ped);
  move(B, dt, ped);
  if (B.fritando > 0) {
    const { molhado, calor } = pneuBurnout(B.rpm, B.fritando, B.molhado, dt);
    B.molhado = molhado;
    B.temp = Math.min(1.7, B.temp + calor);
  }
  preencheBurnRival(B);
}

/** Puts the rival on the line at once. */
export function poeNaLinha(B: BurnRival): void {
  B.x = BURN.linha;
  B.v = 0;
  B.fritando = 0;
  B.neutro = true;
  B.s.gear = 0;
  vaiPara(B, "pronto");
  preencheBurnRival(B);
}
