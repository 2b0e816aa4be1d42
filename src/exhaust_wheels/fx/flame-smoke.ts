import { clamp, type EstadoCena } from "../../core";
import { type Contexto, K, type Tela } from "../../platform";
import { PPM, sprFumacaCen, chamaRuido, chamaReduzida } from "../../shell";
import { PASSO_FX } from "./effect-owner";
import type { Chama, EstadoChama } from "./flame-state";

const { cos, exp, floor, max, min, round, sin } = Math;

/** A puff that a flame left: scene units from the body's corner, s. */
export interface FumacaDaChama {
  on: boolean;
  x: number;
  y: number;
  vx: number;
  vy: number;
  t: number;
  vida: number;
  r: number;
  rMax: number;
  /** Shade, 0..1. */
  tom: number;
  chao: number | null;
}

const CHAMA_FUMO_MAX = 8;
/** How likely a flame of that fuel leaves smoke. */
const CHAMA_FUMO_COMB: Readonly<Record<string, number>> = { etanol: 0.75, nitrometano: 0.45, metanol: 0.12 };
/** After a longer pause the puffs are gone, s. */
const PAUSA = 0.25;

function lugar(st: EstadoChama): FumacaDaChama {
  if (!st.fu.length) {
    st.fu = Array.from({ length: CHAMA_FUMO_MAX }, () => ({
      on: false,
      x: 0,
      y: 0,
      vx: 0,
      vy: 0,
      t: 0,
      vida: 1,
      r: 0,
      rMax: 0,
      tom: 0,
      chao: null,
    }));
  }
  return st.fu.find((p) => !p.on) ?? st.fu.reduce((velha, p) => (p.t / p.vida > velha.t / velha.vida ? p : velha));
}

/** A flame went out at a mouth (art px), whose direction is `ang`: it may leave a puff. */
export function chamaFumo(
  st: EstadoChama,
  boca: { x: number; y: number },
  ang: number,
  L: number,
  { vida, bola }: Chama,
  comb: string,
  chao: number | null,
): void {
  const dela = floor(vida * 99991);
  const h = chamaRuido(dela, floor(7 * boca.x + boca.y));
  const chance = Object.hasOwn(CHAMA_FUMO_COMB, comb) ? CHAMA_FUMO_COMB[comb] : 1;
  if (h > chance * (bola ? 0.9 : 0.5)) return;
  const h2 = chamaRuido(dela + 7, 3);
  const l = L / K;
  const longe = (0.5 + 0.35 * h) * l;
  const solo = chao === null ? null : chao / K;
  const y = boca.y / K + longe * sin(ang) - 2;
  Object.assign(lugar(st), {
    on: true,
    x: boca.x / K + longe * cos(ang),
    y: solo === null ? y : min(y, solo - 3),
    vx: cos(ang) * (16 + 14 * h),
    vy: sin(ang) * 10 - 10,
    t: 0,
    vida: 0.55 + 0.35 * h2,
    r: 2 + 1.5 * h,
    rMax: min(11, 4.5 + 0.1 * l + 3 * h2),
    tom: h2,
    chao: solo,
  } satisfies FumacaDaChama);
}

/** Draws a puff with its middle at (x, y). */
export const poeTufo = (g: Contexto, tufo: Tela, x: number, y: number): void =>
  g.drawImage(tufo, round(x) - (tufo.width - 1) / 2, round(y) - (tufo.height - 1) / 2);

const alfaDaFumaca = (k: number): number => 0.4 * (k < 0.15 ? k / 0.15 : 1 - (k - 0.15) / 0.85);

/** Steps and draws the puffs of a car at `v` m/s, whose body's corner is (ox, oy); answers how many were drawn. */
export function chamaFumoDesenha(
  g: Contexto,
  ox: number,
  oy: number,
  { fu }: EstadoChama,
  dt: number,
  v: number,
  pal: EstadoCena["pal"],
): number {
  const vento = -0.9 * v * PPM - 3;
  const [kx, ky] = [1 - exp(-dt / 0.25), 1 - exp(-dt / 0.3)];
  const antes = g.globalAlpha;
  let n = 0;
  for (const p of fu) {
    if (!p.on) continue;
    p.t += dt;
    if (p.t >= p.vida) {
      p.on = false;
      continue;
    }
    p.vx += (vento - p.vx) * kx;
    p.vy += (-26 - p.vy) * ky;
    p.x += p.vx * dt;
    p.y += p.vy * dt;
    p.r += (p.rMax - p.r) * min(1, 3.2 * dt);
    if (p.chao !== null) p.y = min(p.y, p.chao - p.r / 2);
    const alfa = alfaDaFumaca(p.t / p.vida);
    if (alfa < 0.02) continue;
    g.globalAlpha = antes * alfa;
    poeTufo(g, sprFumacaCen(max(2, round(p.r)), p.tom, pal, "dz2"), ox + p.x, oy + p.y);
    n++;
  }
  g.globalAlpha = antes;
  return n;
}

/** Flames have stopped: what they left goes on drifting until it is gone. */
export function chamaFumoResto(
  g: Contexto,
  ox: number,
  oy: number,
  st: EstadoChama,
  agora: number,
  v: number,
  pal: EstadoCena["pal"],
): void {
  if (!st.fu.length || st.fuT === null) return;
  const dt = agora - st.fuT;
  st.fuT = agora;
  if (chamaReduzida() || !(dt >= 0 && dt <= PAUSA)) {
    apagaFumaca(st);
    return;
  }
  if (!chamaFumoDesenha(g, ox, oy, st, clamp(dt, 0, PASSO_FX), v, pal)) st.fuT = null;
}

export function apagaFumaca(st: EstadoChama): void {
  for (const p of st.fu) p.on = false;
  st.fuT = null;
}
