import { clamp, type Contexto, canvasDe, K } from "../../core";

const { abs, cos, floor, max, min, round, sin } = Math;

/** Shortest flame that makes the air shimmer, art px; whether this device can do it. */
export const CHAMA_AR = { min: 44, ligado: true };

/** Height of the shimmering band, scene units. */
const ALT = 16;

let copia: Contexto | undefined;

/** A canvas of at least that size, cleared. */
function copiaDe(w: number, h: number): Contexto {
  const g = (copia ??= canvasDe(64, 32)[1]);
  const { canvas } = g;
  if (canvas.width < w || canvas.height < h) {
    canvas.width = max(canvas.width, w);
    canvas.height = max(canvas.height, h);
  } else g.clearRect(0, 0, w, h);
  return g;
}

/** A band of the canvas, device pixels. */
interface Faixa {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The band above a flame at (x, y), cut to the canvas; null when too little of it is left. */
function faixaSobre(g: Contexto, m: DOMMatrix, x: number, y: number, ang: number, L: number): Faixa | null {
  const l = L / K;
  const [ca, sa] = [cos(ang), sin(ang)];
  const deitada = abs(ca) > 0.5;
  const cx = x + ca * (deitada ? 0.65 * l + 2.5 : l);
  const w = deitada ? clamp(0.7 * l - 5, 12, 44) : clamp(0.4 * l, 14, 24);
  const topo = (deitada ? min(y, y + sa * l) - max(4, 0.2 * l) - 1 : y + sa * l - 2) - ALT;
  const x0 = max(0, round(m.a * (cx - w / 2) + m.e));
  const y0 = max(0, round(m.d * topo + m.f));
  const x1 = min(g.canvas.width, round(m.a * (cx + w / 2) + m.e));
  const y1 = min(g.canvas.height, round(m.d * (topo + ALT) + m.f));
  return x1 - x0 >= 8 && y1 - y0 >= 4 ? { x: x0, y: y0, w: x1 - x0, h: y1 - y0 } : null;
}

/** How far row `i` from below moves in frame f: left, right or not at all; above, fewer rows do. */
function desvio(i: number, f: number): -1 | 0 | 1 {
  if (i > 10 && (i + f) % 3) return 0;
  const passo = (i + f) % 4;
  return passo === 0 ? 1 : passo === 2 ? -1 : 0;
}

/** Shakes the hot air above a flame of `L` art px: rows of what is already drawn move sideways. */
export function chamaArQuente(g: Contexto, x: number, y: number, ang: number, L: number, t: number): void {
  if (!CHAMA_AR.ligado) return;
  const m = g.getTransform();
  if (m.b || m.c || m.a <= 0 || m.d <= 0) return;
  const b = faixaSobre(g, m, x, y, ang, L);
  if (!b) return;
  const c = copiaDe(b.w, b.h);
  try {
    c.drawImage(g.canvas, b.x, b.y, b.w, b.h, 0, 0, b.w, b.h);
  } catch {
    CHAMA_AR.ligado = false;
    return;
  }
  const passo = max(1, round(m.d));
  const lado = max(1, round(m.a / K));
  const f = floor(14 * t);
  g.save();
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
  for (let i = 0, fim = b.h; fim > 0; i++, fim -= passo) {
    const d = desvio(i, f);
    if (!d) continue;
    const de = max(0, fim - passo);
    g.drawImage(c.canvas, 0, de, b.w, fim - de, b.x + d * lado, b.y + de, b.w, fim - de);
  }
  g.restore();
}
