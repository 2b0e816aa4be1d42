/*
 * Paints an engine-module screen from one plain record of values, without keeping anything between
 * calls. The box goes down first because its fill would cover the rest; then come the rev bar, the
 * revs and gear, six labelled fields and a row of lamps. Colours carry the warnings, some from
 * limits set here and some from flags the caller has already decided. The variable-cam check draws
 * nothing and falls back on engine hooks when the record gives no answer.
 */
import type { Contexto } from "../../platform";
import { ganchos, fmt1, fmt2 } from "../../core";
import { pxCaixa } from "./primitives";
import { pisca } from "./shift-light";
import { pxLarg, pxText } from "./text";

/** One lamp of the module screen. */
export type LuzEcu = readonly [texto: string, acesa: boolean, cor: string];

/** What the engine-module screen shows. */
export interface DadosEcu {
  rpm: number;
  /** Top of the rev bar. */
  max: number;
  /**
   * Bar segments whose upper end lies above this are red.
   */
  lim: number;
  /**
   * Segments ending above this are amber up to the limit; at or past it two blue lines blink along
   * the bar.
   */
  shift: number;
  marcha: string | number;
  /** Speed in the player's unit. */
  vel: number;
  turbo: boolean;
  /** Bar. */
  boost: number;
  lam: number;
  /**
   * Decided by the caller: the screen colours the lambda by this flag and never judges the number
   * itself.
   */
  lamRuim: boolean;
  /** Injector duty, 0 to 1. */
  duty?: number | null;
  /** Ignition advance, degrees. */
  adv: number;
  /** Wheel spin, 0 to 1. */
  slip: number;
  flags: readonly LuzEcu[];
  /** The variable cam's high profile is in use; when absent, the car on screen tells. */
  vtec?: boolean;
}

const TEXTO = "#cfe0f6";
const ROTULO = "#6f93c4";
const ALERTA = "#ffc94a";
const FALHA = "#ff5a4a";
const SEGMENTOS = 30;

function barraDeGiros(g: Contexto, x: number, y: number, w: number, d: DadosEcu): void {
  // Whole pixels keep the segments even; at width 190 each gets 5, with the last pixel left as a
  // gap.
  const larg = Math.floor((w - 12) / SEGMENTOS);
  for (let i = 0; i < SEGMENTOS; i++) {
    const v = ((i + 1) / SEGMENTOS) * d.max;
    const cor = v > d.lim ? "#e0433a" : v > d.shift ? "#e0b02a" : "#3ac08a";
    // A segment lights once the revs reach its middle. The 60 is twice SEGMENTOS, so the two must
    // change together. With max 9000 a segment spans 300: at 7100 the 24th, ending at 7200, is lit
    // from 7050, while the 25th waits for 7350.
    g.fillStyle = d.rpm >= v - d.max / 60 ? cor : "#121b2c";
    g.fillRect(x + 6 + i * larg, y + 5, larg - 1, 6);
  }
  if (d.rpm < d.shift || !pisca(70)) return;
  g.fillStyle = "#4aa3ff";
  g.fillRect(x + 6, y + 3, larg * SEGMENTOS - 1, 1);
  g.fillRect(x + 6, y + 12, larg * SEGMENTOS - 1, 1);
}

const porCento = (v: number): string => Math.round(v * 100) + "%";

function campos(g: Contexto, x: number, y: number, w: number, d: DadosEcu): void {
  // Only a missing duty shows dashes; a duty of 0 is a real reading and prints 0%.
  const semDuty = d.duty === undefined || d.duty === null;
  // The limits are strict, so a duty of exactly 0.88 or a slip of exactly 0.25 keeps the plain
  // colour.
  const lista: [rotulo: string, valor: string, cor: string][] = [
    ["VEL", String(Math.round(d.vel)), TEXTO],
    ["BAR", d.turbo ? fmt2(d.boost) : "--", d.turbo && d.boost > 1.8 ? ALERTA : TEXTO],
    ["LAMBDA", fmt2(d.lam), d.lamRuim ? FALHA : TEXTO],
    ["DUTY", semDuty ? "--" : porCento(d.duty!), !semDuty && d.duty! > 0.88 ? FALHA : TEXTO],
    ["PONTO", fmt1(d.adv) + "°", TEXTO],
    ["PATIN", porCento(d.slip), d.slip > 0.25 ? ALERTA : TEXTO],
  ];
  // The 42 leaves room for the gear box on the left and a margin; width 190 gives columns of 49.
  const coluna = Math.floor((w - 42) / 3);
  lista.forEach(([rotulo, valor, cor], i) => {
    const cx = x + 36 + (i % 3) * coluna;
    const cy = y + (i < 3 ? 32 : 46);
    pxText(g, rotulo, cx, cy, ROTULO);
    pxText(g, valor, cx, cy + 6, cor);
  });
}

/** The engine module's data screen. */
export function telaEcu(g: Contexto, x: number, y: number, w: number, h: number, d: DadosEcu): void {
  pxCaixa(g, x, y, w, h, "#060a12", "#2b3a55", "#1a2a44");
  barraDeGiros(g, x, y, w, d);

  pxText(g, String(Math.round(d.rpm)).padStart(4), x + w - 6, y + 15, TEXTO, 2, "right");
  pxText(g, "RPM", x + w - 6, y + 26, ROTULO, 1, "right");
  pxCaixa(g, x + 6, y + 15, 26, 30, "#0a1220", "#1f2d47");
  pxText(g, String(d.marcha), x + 19, y + 20, "#ffffff", 4, "center");
  campos(g, x, y, w, d);

  let lx = x + 6;
  const ly = y + h - 11;
  // Each lamp is as wide as its text plus 4, and the next starts 2 further on. Nothing wraps, so
  // the caller must pass a list that fits the width.
  for (const [texto, acesa, cor] of d.flags) {
    const larg = pxLarg(texto) + 4;
    g.fillStyle = acesa ? cor : "#101828";
    g.fillRect(lx, ly, larg, 8);
    pxText(g, texto, lx + 2, ly + 2, acesa ? "#06090f" : "#2b3a55");
    lx += larg + 2;
  }
}

/** Whether the variable-cam lamp is on. */
export function comandoBravo(d: { rpm: number; vtec?: boolean }): boolean {
  // An explicit false counts as an answer too; only an absent value asks the engines.
  if (d.vtec !== undefined) return d.vtec;
  // The race engine comes before the dyno one; with neither, or with an engine without this cam,
  // the lamp stays off.
  const motor = ganchos.motorDaCorrida?.() ?? ganchos.motorDoDino?.();
  return !!motor?.vtec && d.rpm >= motor.vtec.rpm;
}
