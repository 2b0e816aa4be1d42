import { clamp, type EstadoCena } from "../../core";
import { type Contexto, K } from "../../platform";
import { chamaReduzida } from "../../shell";
import { type ComSemente, chamaRng, estadoDe, PASSO_FX, relogioFx } from "./effect-owner";
import { chamaFumoResto } from "./flame-smoke";
import { temEstadoChama } from "./flame-state";

const { cos, hypot, min, round, sin } = Math;

/** Place and speed in scene units, s. */
interface Faisca {
  x: number;
  y: number;
  /** Where it was a step ago. */
  ax: number;
  ay: number;
  vx: number;
  vy: number;
  id: number;
  vida: number;
  /** Bounces. */
  q: number;
}

export interface EstadoFaisca extends ComSemente {
  ps: Faisca[];
  /** Time of the last step, s; −1: not running. */
  ult: number;
  /** Share of a spark that a dragging part still owes. */
  acum: number;
}

export const FAISCA_MAX = 26;
const FAISCA_G = 560;
/** Drift for each m/s of the car, px/s. */
export const FAISCA_VENTO = 8;
/** The hottest first. */
const FAISCA_CORES = ["#fffbe6", "#ffe27a", "#ffb23a", "#f2701e", "#b8401a"] as const;
/** After a longer pause the sparks are gone, s. */
const PAUSA = 0.25;
const RASTRO = 3.5;

const novoEstado = (): EstadoFaisca => ({ ps: [], ult: -1, sem: 12345, acum: 0 });

export const FAISCA_ESTADOS = new WeakMap<object, EstadoFaisca>();
const FAISCA_SOLTA = novoEstado();

export const estadoFaisca = (dono?: object): EstadoFaisca =>
  dono ? estadoDe(FAISCA_ESTADOS, dono, novoEstado) : FAISCA_SOLTA;

export function apagaFaiscas(st: EstadoFaisca | undefined): void {
  if (!st) return;
  st.ps.length = 0;
  st.ult = -1;
}

/** Whether its sparks are older than they may get without being drawn. */
export const faiscasPassaram = ({ ult }: EstadoFaisca, agora: number): boolean =>
  ult >= 0 && (agora < ult || agora - ult > PAUSA);

/** Throws n sparks from a point. */
export function soltaFaiscas(
  st: EstadoFaisca,
  x: number,
  y: number,
  ang: number,
  n: number,
  vel = 190,
  abre = 0.34,
): void {
  for (let i = 0; i < n; i++) {
    const para = ang + (chamaRng(st) - 0.5) * 2 * abre;
    const v = vel * (0.55 + 0.75 * chamaRng(st));
    const vida = 0.28 + 0.34 * chamaRng(st);
    if (st.ps.length >= FAISCA_MAX) st.ps.shift();
    st.ps.push({ x, y, ax: x, ay: y, vx: v * cos(para), vy: v * sin(para), id: 0, vida, q: 0 });
  }
}

function bate(p: Faisca, chao: number): void {
  if (p.q < 2 && p.vy > 60) {
    p.y = chao - 0.3 * (p.y - chao);
    p.vy *= -0.34;
    p.vx *= 0.7;
    p.q++;
    return;
  }
  p.vy = 0;
  p.y = chao - 0.5;
  p.vx *= 0.5;
}

function voa(p: Faisca, dt: number, chao: number | null, vento: number): void {
  p.ax = p.x;
  p.ay = p.y;
  p.vy += FAISCA_G * dt;
  p.vx -= (p.vx + vento) * min(1, 1.6 * dt);
  p.x += p.vx * dt;
  p.y += p.vy * dt;
  if (chao !== null && p.y >= chao) bate(p, chao);
}

const naGrade = (v: number): number => round(v * K) / K;

const ponto = (g: Contexto, x: number, y: number, lado: number): void => g.fillRect(naGrade(x), naGrade(y), lado, lado);

/** A bright head with a short streak that darkens. */
function desenhaFaisca(g: Contexto, ox: number, oy: number, p: Faisca): void {
  const k = p.id / p.vida;
  const c = k < 0.45 ? 0 : k < 0.7 ? 1 : k < 0.88 ? 2 : 3;
  const [x, y] = [ox + p.x, oy + p.y];
  const d = hypot(p.x - p.ax, p.y - p.ay);
  if (d > 0.4) {
    const s = min(1, RASTRO / d);
    const n = clamp(round(2 * d * s), 1, 7);
    let tom = 0;
    for (let j = n; j > 0; j--) {
      const f = j / n;
      const deste = f > 0.66 ? 2 : 1;
      if (deste !== tom) g.fillStyle = FAISCA_CORES[min(4, c + deste)];
      tom = deste;
      ponto(g, x - f * s * (p.x - p.ax), y - f * s * (p.y - p.ay), 1 / K);
    }
  }
  g.fillStyle = FAISCA_CORES[c];
  if (k < 0.5) ponto(g, x - 0.5, y - 0.5, 1);
  else ponto(g, x, y, 1 / K);
}

/**
 * Steps the sparks to time `t` and draws them; `chao` is the road, told from the same origin (ox, oy) as they are, and
 * `vento` their drift in px/s. Answers how many live.
 */
export function faiscasCarro(
  g: Contexto,
  ox: number,
  oy: number,
  st: EstadoFaisca,
  t: number,
  chao: number | null,
  vento = 0,
): number {
  const dt = st.ult < 0 ? 0 : clamp(t - st.ult, 0, PASSO_FX);
  st.ult = t;
  let n = 0;
  for (const p of st.ps) {
    p.id += dt;
    if (p.id >= p.vida) continue;
    voa(p, dt, chao, vento);
    desenhaFaisca(g, ox, oy, p);
    st.ps[n++] = p;
  }
  st.ps.length = n;
  return n;
}

/** No flame burns: the sparks and the smoke of the last ones go on. */
export function faiscasResto(
  g: Contexto,
  ox: number,
  oy: number,
  dono: object,
  o: { agora?: number; chao?: number; v?: number; pal?: EstadoCena["pal"] },
): number {
  const { agora = relogioFx(), chao = null, v = 0, pal } = o;
  const chamas = temEstadoChama(dono);
  if (chamas) chamaFumoResto(g, ox, oy, chamas, agora, v, pal);
  const st = FAISCA_ESTADOS.get(dono);
  if (!st?.ps.length) return 0;
  if (chamaReduzida() || faiscasPassaram(st, agora)) {
    apagaFaiscas(st);
    return 0;
  }
  return faiscasCarro(g, ox, oy, st, agora, chao, v * FAISCA_VENTO);
}

/** A part drags on the road at (x, y), as hard as `raspa` 0..1 tells; 0 lets its sparks die. */
export function faiscasRaspando(
  g: Contexto,
  dono: object,
  x: number,
  y: number,
  raspa: number,
  { v = 0, agora = relogioFx() }: { v?: number; agora?: number },
): number {
  if (chamaReduzida()) {
    apagaFaiscas(FAISCA_ESTADOS.get(dono));
    return 0;
  }
  if (!(raspa > 0) && !FAISCA_ESTADOS.has(dono)) return 0;
  const st = estadoFaisca(dono);
  if (faiscasPassaram(st, agora)) {
    apagaFaiscas(st);
    st.acum = 0;
  }
  const dt = st.ult < 0 ? 1 / 60 : clamp(agora - st.ult, 0, PASSO_FX);
  const f = clamp(raspa, 0, 1);
  st.acum = f > 0 ? st.acum + dt * (22 + 34 * f) : 0;
  for (; st.acum >= 1; st.acum--) soltaFaiscas(st, x - 1, y - 0.5, Math.PI + 0.32, 1, 110 + 90 * f, 0.4);
  return st.ps.length ? faiscasCarro(g, 0, 0, st, agora, y, v * FAISCA_VENTO) : 0;
}
