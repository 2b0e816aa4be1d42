import { clamp, lerp } from "../../core";
import type { Guardada } from "./received-sample";

/** The remote car at one moment. */
export interface NoInstante extends Guardada {
  /** m/s². */
  a: number;
  /** ms past the newest sample; 0 between two. */
  falta: number;
}

/** How far the newest sample is carried on, ms: accelerating, then at a steady speed. */
export interface Horizonte {
  extrapola: number;
  desliza: number;
}

const PARADO = 0.05;

function aceleracao(p: Guardada | undefined, u: Guardada): number {
  if (!p || p.ms >= u.ms || Math.abs(u.v) < PARADO) return 0;
  return clamp(((u.v - p.v) / (u.ms - p.ms)) * 1000, -12, 15);
}

/** Past the newest sample: as it went on last, then at that speed, then still. A braking car stops where it would. */
function adiante(p: Guardada | undefined, u: Guardada, tp: number, { extrapola, desliza }: Horizonte): NoInstante {
  const e = tp - u.ms;
  let a = aceleracao(p, u);
  let s = Math.min(e, extrapola) / 1000;
  if (a * u.v < 0) s = Math.min(s, Math.abs(u.v / a));
  let x = u.x + u.v * s + (a * s * s) / 2;
  let v = u.v + a * s;
  if (v * u.v < 0) v = 0;
  if (e > extrapola) {
    x += (v * (Math.min(e, desliza) - extrapola)) / 1000;
    a = 0;
    if (e >= desliza) v = 0;
  }
  return { ...u, ms: tp, x, v, a, falta: e };
}

/** Position and speed on the curve through two samples whose speeds are its slopes. */
function naCurva(p: Guardada, q: Guardada, s: number, h: number): { x: number; v: number } {
  const s2 = s * s;
  const s3 = s2 * s;
  const x = (2 * s3 - 3 * s2 + 1) * p.x + (s3 - 2 * s2 + s) * h * p.v + (-2 * s3 + 3 * s2) * q.x + (s3 - s2) * h * q.v;
  const v =
    ((6 * s2 - 6 * s) * p.x + (3 * s2 - 4 * s + 1) * h * p.v + (-6 * s2 + 6 * s) * q.x + (3 * s2 - 2 * s) * h * q.v) /
    h;
  const avanca = p.v >= 0 && q.v >= 0 && q.x >= p.x;
  return avanca ? { x: clamp(x, p.x, q.x), v: Math.max(0, v) } : { x, v };
}

/** Linear where both ends are known, else what one of them says. */
const mistura = (p: number, q: number, s: number): number =>
  Number.isNaN(p) ? q : Number.isNaN(q) ? p : lerp(p, q, s);

function entre(p: Guardada, q: Guardada, tp: number): NoInstante {
  const h = (q.ms - p.ms) / 1000;
  const s = (tp - p.ms) / (q.ms - p.ms);
  const { g, f, tc } = s < 0.5 ? p : q;
  return {
    ms: tp,
    ...naCurva(p, q, s, h),
    rpm: lerp(p.rpm, q.rpm, s),
    g,
    ww: mistura(p.ww, q.ww, s),
    fu: lerp(p.fu, q.fu, s),
    f,
    tc,
    cg: mistura(p.cg, q.cg, s),
    bo: lerp(p.bo, q.bo, s),
    zf: mistura(p.zf, q.zf, s),
    zr: mistura(p.zr, q.zr, s),
    wh: lerp(p.wh, q.wh, s),
    pa: lerp(p.pa, q.pa, s),
    fd: lerp(p.fd, q.fd, s),
    novo: q.novo,
    a: (q.v - p.v) / h,
    falta: 0,
  };
}

/** The car at `tp` on its sender's clock; `A` holds at least one sample, the newest last. */
export function noInstante(A: readonly Guardada[], tp: number, horizonte: Horizonte): NoInstante {
  const n = A.length - 1;
  if (tp <= A[0].ms) return { ...A[0], a: 0, falta: 0 };
  if (tp >= A[n].ms) return adiante(A[n - 1], A[n], tp, horizonte);
  // Playback is nearly always among the last two.
  let i = n - 1;
  while (A[i].ms > tp) i--;
  return entre(A[i], A[i + 1], tp);
}
