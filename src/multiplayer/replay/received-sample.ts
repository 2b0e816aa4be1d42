import { clamp } from "../../core";

/** A sample as it waits to be shown; NaN stands for what its sender left open. */
export interface Guardada {
  /** Moment on the sender's clock, ms. */
  ms: number;
  x: number;
  v: number;
  rpm: number;
  g: number;
  ww: number;
  fu: number;
  f: number;
  tc: number;
  cg: number;
  bo: number;
  zf: number;
  zr: number;
  wh: number;
  pa: number;
  fd: number;
  /** Of the current format, which carries the sender's clock. */
  novo: boolean;
}

/** The number that a value from outside stands for, or NaN. */
export function numeroDe(v: unknown): number {
  if (typeof v === "number") return Number.isFinite(v) ? v : Number.NaN;
  if (typeof v !== "string" || !v.trim()) return Number.NaN;
  const n = Number(v);
  return Number.isFinite(n) ? n : Number.NaN;
}

const entre = (v: unknown, de: number, ate: number, falta = 0): number => {
  const n = numeroDe(v);
  return Number.isNaN(n) ? falta : clamp(n, de, ate);
};

const fogo = (tc: unknown): number => (numeroDe(tc) === 2 ? 2 : tc ? 1 : 0);

/** A received position, every field within its limits. */
export function guarda(m: Readonly<Record<string, unknown>>, ms: number, x: number, novo: boolean): Guardada {
  const curso = novo ? 0 : Number.NaN;
  return {
    ms,
    x,
    v: entre(m["v"], -15, 200),
    rpm: entre(m["rpm"], 0, 15_000),
    g: Math.trunc(entre(m["g"], 0, 9)),
    ww: entre(m["ww"], -50, 900, Number.NaN),
    fu: entre(m["fu"], 0, 1.2),
    f: Math.trunc(entre(m["f"], 0, 511)),
    tc: fogo(m["tc"]),
    cg: entre(m["cg"], 0, 1, Number.NaN),
    bo: entre(m["bo"], -1, 6),
    zf: entre(m["zf"], -8, 12, curso),
    zr: entre(m["zr"], -8, 12, curso),
    wh: entre(m["wh"], 0, 120),
    pa: entre(m["pa"], 0, 1),
    fd: entre(m["fd"], 0, 1),
    novo,
  };
}
