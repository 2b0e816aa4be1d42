import { type Build, ganchos } from "../../../core";
import type { Tela } from "../../../platform";
import { janela } from "../../../shell";
import { type AguaViva, aguaViva3 } from "../../bay/bay-state";
import type { Cofre3, FonteVivo } from "../../hooks";

export interface Particula3 {
  x: number;
  y: number;
  /** Pixels per second; up is negative. */
  vx: number;
  vy: number;
  /** Age and life, s. */
  v: number;
  m: number;
  /** Blow-off spray, smoke, mist, steam, coolant jet. */
  tipo: "esp" | "fum" | "nev" | "vap" | "jat";
}

/** How an engine moves on its canvas. */
export interface Movimento3 {
  /** Heat 0..1. */
  calor: number;
  /** Rocking in pixels, and its speed. */
  roll: number;
  vroll: number;
  /** Idle shake, pixels. */
  oy: number;
  /** Turn of the engine's and of the bay's spinning parts, 0 up to 4. */
  fase: number;
  faseV: number;
  /** How fast the bay's fans turn, 0..1. */
  giroV: number;
  rpmAnt: number | null;
  part: Particula3[];
  /** Seconds to the next idle shake, and to the wastegate's next puff. */
  tJit: number;
  wgT: number;
  /** Throttle opening 0..1. */
  borb: number;
  bovAnt: number;
  t: number;
}

export const parado3 = (): Movimento3 => ({
  calor: 0.05,
  roll: 0,
  vroll: 0,
  oy: 0,
  fase: 0,
  faseV: 0,
  giroV: 0,
  rpmAnt: null,
  part: [],
  tJit: 0,
  wgT: 0,
  borb: 0,
  bovAnt: 0,
  t: 0,
});

/** A canvas on the page that shows a live bay. */
export interface AlvoVivo {
  cv: Tela;
  g: CanvasRenderingContext2D;
  cf: Cofre3;
  id: string;
  b: Build;
  /** Drawn over every frame: the workshop's highlight. */
  extra: Tela | null;
  fonte: FonteVivo;
  /** Its latest frame was a moving one. */
  animado: boolean;
  s: Movimento3;
}

/** What a running engine does at this moment. */
export interface MotorVivo extends AguaViva {
  rpm: number;
  /** 0..1. */
  carga: number;
  /** bar. */
  boost: number;
  /** Blow-off valve: above 0 when open. */
  bov: number;
  /** The ignition is being cut. */
  corte: boolean;
  lim: number;
}

const LIM = 7000;
const SECO: AguaViva = { fervendo: false, vazando: false };
/** An idle dyno shows the engine at idle. */
const LENTA = { rpm: 900, carga: 0.08, boost: 0, bov: 0, corte: false };

function motorNoDino(b: Build): MotorVivo | null {
  const vivo = janela === "dyno" ? ganchos.motorNoDino?.() : null;
  if (!vivo) return null;
  const agua = { ...SECO, fervendo: !!vivo.manual?.fervendo };
  const lim = vivo.lim || LIM;
  if (vivo.rpm) {
    const { rpm, carga, boost, bov, corte } = vivo;
    return { rpm, carga, boost, bov, corte: corte > 0, lim, ...agua };
  }
  const desligado = b.falta?.includes("motor") || (vivo.manual && !vivo.manual.ligado);
  return desligado ? null : { ...LENTA, lim, ...agua };
}

function motorLivre(id: string): MotorVivo | null {
  const livre = ganchos.motorLivreAtivo?.();
  if (!livre?.ativo || livre.id !== id) return null;
  const { rpm, carga, boost, bov, s } = livre;
  return {
    rpm,
    carga,
    boost: Math.max(0, boost) || 0,
    bov: bov || 0,
    corte: s.flame > 0.02,
    lim: s.t.limiter || LIM,
    ...aguaViva3(id, s),
  };
}

/** The running engine behind a live bay; null while it stands still. */
export const estadoVivo3 = ({ fonte, id, b }: Pick<AlvoVivo, "fonte" | "id" | "b">): MotorVivo | null =>
  fonte === "dino" ? motorNoDino(b) : motorLivre(id);
