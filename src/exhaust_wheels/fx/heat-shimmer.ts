import { clamp } from "../../core";
import { type Contexto, canvasDe, K } from "../../platform";
import { estadoDe } from "./effect-owner";

const { abs, cos, floor, max, min, round, sin } = Math;

/** Shortest flame that makes the air shimmer, art px; whether this device can do it. */
export const CHAMA_AR = { min: 44, ligado: true };

/** Height of the shimmering band, scene units. */
const ALT = 16;
/** What is copied around a mouth: to both sides and above, scene units. Every band of its flames lies in it. */
const LADO = 80;
const ACIMA = 100;
/** The air moves so often a second. */
const PASSOS = 14;

/** Part of the canvas, device pixels. */
interface Area {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** What stood around a mouth before the air moved. */
interface Copia extends Area {
  g: Contexto;
  /** Movement of the air that it belongs to. */
  f: number;
}

const COPIAS = new WeakMap<object, Copia>();
const SEM_DONO = {};

/** A part of the scene cut to the canvas. */
function area({ canvas }: Contexto, m: DOMMatrix, x0: number, y0: number, x1: number, y1: number): Area {
  const x = max(0, round(m.a * x0 + m.e));
  const y = max(0, round(m.d * y0 + m.f));
  return {
    x,
    y,
    w: min(canvas.width, round(m.a * x1 + m.e)) - x,
    h: min(canvas.height, round(m.d * y1 + m.f)) - y,
  };
}

/** The band above a flame at (x, y). */
function faixaSobre(g: Contexto, m: DOMMatrix, x: number, y: number, ang: number, L: number): Area {
  const l = L / K;
  const [ca, sa] = [cos(ang), sin(ang)];
  const deitada = abs(ca) > 0.5;
  const cx = x + ca * (deitada ? 0.65 * l + 2.5 : l);
  const meia = (deitada ? clamp(0.7 * l - 5, 12, 44) : clamp(0.4 * l, 14, 24)) / 2;
  const topo = (deitada ? min(y, y + sa * l) - max(4, 0.2 * l) - 1 : y + sa * l - 2) - ALT;
  return area(g, m, cx - meia, topo, cx + meia, topo + ALT);
}

/**
 * The copy of an owner. Reading the canvas makes the device finish the whole frame so far, so a standing car is read
 * only as the air moves on. Null when the canvas can't be read.
 */
function copiaDe(
  g: Contexto,
  m: DOMMatrix,
  dono: object,
  x: number,
  y: number,
  f: number,
  anda: boolean,
): Copia | null {
  const copia = estadoDe(COPIAS, dono, () => ({ g: canvasDe(64, 32)[1], f: -1, x: 0, y: 0, w: 0, h: 0 }));
  if (copia.f === f && !anda) return copia;
  const a = area(g, m, x - LADO, y - ACIMA, x + LADO, y);
  if (a.w <= 0 || a.h <= 0) return null;
  const { canvas } = copia.g;
  if (canvas.width < a.w || canvas.height < a.h) {
    canvas.width = max(canvas.width, a.w);
    canvas.height = max(canvas.height, a.h);
  } else copia.g.clearRect(0, 0, a.w, a.h);
  try {
    copia.g.drawImage(g.canvas, a.x, a.y, a.w, a.h, 0, 0, a.w, a.h);
  } catch {
    CHAMA_AR.ligado = false;
    return null;
  }
  return Object.assign(copia, a, { f });
}

/** How far row `i` from below moves in step f of the air: left, right or not at all; above, fewer rows do. */
function desvio(i: number, f: number): -1 | 0 | 1 {
  if (i > 10 && (i + f) % 3) return 0;
  const passo = (i + f) % 4;
  return passo === 0 ? 1 : passo === 2 ? -1 : 0;
}

/** Shakes the hot air above a flame of `L` art px at (x, y): rows of what is already drawn move sideways. */
export function chamaArQuente(
  g: Contexto,
  x: number,
  y: number,
  ang: number,
  L: number,
  t: number,
  { dono = SEM_DONO, v = 0 }: { dono?: object; v?: number } = {},
): void {
  if (!CHAMA_AR.ligado) return;
  const m = g.getTransform();
  if (m.b || m.c || m.a <= 0 || m.d <= 0) return;
  const b = faixaSobre(g, m, x, y, ang, L);
  if (b.w < 8 || b.h < 4) return;
  const f = floor(PASSOS * t);
  const copia = copiaDe(g, m, dono, x, y, f, abs(v) > 0.5);
  if (!copia) return;
  const passo = max(1, round(m.d));
  const lado = max(1, round(m.a / K));
  g.save();
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
  for (let i = 0, fim = b.h; fim > 0; i++, fim -= passo) {
    const d = desvio(i, f);
    if (!d) continue;
    const y0 = b.y + max(0, fim - passo);
    const h = b.y + fim - y0;
    g.drawImage(copia.g.canvas, b.x - copia.x, y0 - copia.y, b.w, h, b.x + d * lado, y0, b.w, h);
  }
  g.restore();
}
