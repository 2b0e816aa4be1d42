import { clamp } from "../../core";
import { engineTorque, estadoModulo, kPonto2s, novaLeitura, RPM_POR_RAD } from "../../sim";
import { cvCentral, cvRodaDe, inclinacaoRolo } from "./roller-power";
import { DINO_HZ } from "./roller";
import { type DinoMan, gira, type TrechoDino } from "./run-record";
import { fechaTrechoDino } from "./stretch";

/** Everything that the dyno reads of the car at one moment. */
export interface Amostra {
  t: number;
  rpm: number;
  /** Surface of the roller, m/s. */
  v: number;
  tps: number;
  lam: number;
  boost: number;
  adv: number;
  tAr: number;
  tAgua: number;
  pOleo: number;
  pComb: number;
  /** 0: neutral. */
  g: number;
  /** The module's correction, its climate compensation, its target lambda and boost; 0 without one. */
  malha: number;
  comp: number;
  alvo: number;
  bAlvo: number;
  duty: number;
  ms: number;
  kn: boolean;
  lean: boolean;
  knock: number;
  leanV: number;
  mf: boolean;
  bomba: boolean;
  restr: number;
  /** On the limiter, or popping. */
  corte: boolean;
  /** The tyre slips on the roller: part of the power doesn't reach it. */
  patina: boolean;
  /** At the wheel. */
  cv: number;
}

const LOG_MAX = 60 * DINO_HZ;
const LOG_TIRA = 10 * DINO_HZ;
/** Wheel speed against the roller from which the tyre slips. */
const PATINA = 1.04;
/** The clutch holds. */
const COLADA = 0.98;

const leitura = novaLeitura();

/** One reading of every channel but the power. */
export function leituraCanaisDino(D: DinoMan): Amostra {
  const { s, t, E, sens } = D;
  const vivo = gira(D);
  const rpm = vivo ? s.we * RPM_POR_RAD : 0;
  const giro = Math.max(700, rpm);
  const carga = clamp(s.cargaMotor, 0, 1);
  const boost = Math.max(0, s.boost);
  const ponto2s = s.em2s && !s.corteInj ? t.ponto2s : null;
  const k2s = ponto2s !== null && s.f2s < 1 ? kPonto2s(s.f2s) : null;
  const r = engineTorque(E, t, giro, carga, boost, ponto2s, s.gear, null, k2s, leitura);
  const amostra: Amostra = {
    t: Math.round(D.tempo * 1000) / 1000,
    rpm,
    v: s.v,
    tps: D.tps,
    lam: vivo ? s.lam || 1 : 1,
    boost,
    adv: vivo ? s.adv : 0,
    tAr: sens.tAr,
    tAgua: sens.tAgua,
    pOleo: sens.pOleo,
    pComb: sens.pComb,
    g: D.marcha,
    malha: vivo ? s.malha : 0,
    comp: 0,
    alvo: 0,
    bAlvo: 0,
    duty: vivo ? s.duty || 0 : 0,
    ms: vivo ? s.ms || 0 : 0,
    kn: vivo && s.knockNow > 0.3,
    lean: vivo && s.leanFlash > 0,
    knock: vivo ? r.knock : 0,
    leanV: vivo ? r.lean : 0,
    mf: vivo && r.misfire,
    bomba: vivo && r.faltaBomba,
    restr: vivo ? r.restr : 1,
    corte: vivo && (rpm > t.limiter - 40 || s.flame > 0.02),
    patina: s.v > 5 && s.ww * s.r > PATINA * s.v,
    cv: 0,
  };
  const modulo = estadoModulo(E, t, giro, carga, boost, s.gear);
  if (modulo) {
    amostra.malha = modulo.malha;
    amostra.comp = modulo.comp;
    amostra.alvo = modulo.alvo ?? 0;
    amostra.bAlvo = modulo.pressaoAlvo;
  }
  return amostra;
}

/** The sample belongs to a pull: the engine drives the roller faster and faster. */
const mede = (D: DinoMan, am: Amostra, a: number): boolean =>
  gira(D) && am.g > 0 && colada(D) && D.s.locked && am.tps >= 0.15 && am.rpm > 1200 && a > 0.05 && !am.corte;

const colada = ({ s }: DinoMan): boolean => s.clutch > COLADA && s.shifting <= 0;

/** The driver still does what the stretch began with. */
const segue = (seg: TrechoDino, am: Amostra): boolean =>
  am.g === seg.g && Math.abs(am.tps - seg.tps) <= 0.06 && am.tps < 0.95 === seg.parcial;

/** Takes one sample, and opens or closes the stretch that is measured. */
export function amostraDino(D: DinoMan): void {
  const { log, s } = D;
  const am = leituraCanaisDino(D);
  log.push(am);
  if (log.length > LOG_MAX) log.splice(0, LOG_TIRA);
  const fim = log.length - 1;
  const a = inclinacaoRolo(log, Math.max(0, fim - 4), fim);
  am.cv = cvRodaDe(D, am, a, colada(D));
  D.cvAgora += 0.35 * (am.cv - D.cvAgora);

  const medindo = mede(D, am, a);
  if (D.seg && !(medindo && segue(D.seg, am))) {
    const { seg } = D;
    D.seg = null;
    fechaTrechoDino(D, seg);
  }
  if (medindo && !D.seg) {
    const { t, rpm, g, tps } = am;
    D.seg = { t0: t, t1: t, g, tps, r0: rpm, r1: rpm, risco0: s.risk, parcial: tps < 0.95 };
    D.curvaViva.clear();
    D.mostraRes = false;
  }
  if (!D.seg) return;
  D.seg.t1 = am.t;
  D.seg.r1 = am.rpm;
  const i = fim - 2;
  if (i < 0 || log[i].t < D.seg.t0 + 0.12) return;
  const faixa = Math.round(log[i].rpm / 100) * 100;
  const soma = D.curvaViva.get(faixa) ?? { cv: 0, n: 0 };
  soma.cv += cvCentral(D, log, i);
  soma.n++;
  D.curvaViva.set(faixa, soma);
}
