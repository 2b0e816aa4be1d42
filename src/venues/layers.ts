import { type Contexto, canvasDe, type Tela } from "../platform";
import { clamp } from "../core";
import { rngCen, retCen } from "../shell";
import type { LuzCena, PassoCamada, PinturaEmPartes } from "./scenery-records";

const SEMENTE_PADRAO = 7;
const FAIXAS_DE_NEVOA = 6;

/**
 * Paints a tile of period P, and pauses between its painters. Each runs at 0 and again at -P with the same random numbers:
 * what passes the right edge in the first run enters at the left in the second.
 */
export function* camadaCen(P: number, h: number, passos: readonly PassoCamada[]): PinturaEmPartes {
  const [c, g] = canvasDe(P, h);
  const luzes: LuzCena[] = [];
  for (const passo of passos) {
    if ("nevoa" in passo) {
      const [cor, topo, base = topo] = passo.nevoa;
      nevoaCen(g, P, h, cor, topo, base);
      continue;
    }
    const semente = passo.seed || SEMENTE_PADRAO;
    passo.pinta(g, rngCen(semente), luzes, 0);
    yield null;
    if (passo.semEmenda) continue;
    g.save();
    g.translate(-P, 0);
    passo.pinta(g, rngCen(semente), null, -P);
    g.restore();
    yield null;
  }
  return { c, luzes, P, h };
}

/** Haze over what is already painted; open sky stays open. */
export function nevoaCen(g: Contexto, w: number, h: number, cor: string, a0: number, a1: number): void {
  if (a0 <= 0 && a1 <= 0) return;
  g.save();
  g.globalCompositeOperation = "source-atop";
  g.fillStyle = cor;
  for (let i = 0; i < FAIXAS_DE_NEVOA; i++) {
    const y = Math.floor((h * i) / FAIXAS_DE_NEVOA);
    g.globalAlpha = clamp(a0 + ((a1 - a0) * i) / (FAIXAS_DE_NEVOA - 1), 0, 1);
    g.fillRect(0, y, w, Math.floor((h * (i + 1)) / FAIXAS_DE_NEVOA) - y);
  }
  g.restore();
}

/** Two colours in a repeated 2 × 2 tile, painted on `c`: level 1 has a quarter of b, 2 half, 3 three quarters. */
export function padraoCen(
  g: Contexto,
  [c, p]: readonly [Tela, Contexto],
  a: string,
  b: string,
  nivel: number,
): CanvasPattern | string {
  const [fundo, ponto] = nivel === 1 || nivel === 2 ? [a, b] : [b, a];
  retCen(p, fundo, 0, 0, 2, 2);
  retCen(p, ponto, 1, 1, 1, 1);
  if (nivel === 2) p.fillRect(0, 0, 1, 1);
  return g.createPattern(c, "repeat") ?? a;
}

/** Wire between two points that hangs `flecha` px in the middle. */
export function fioCen(g: Contexto, x0: number, y0: number, x1: number, y1: number, flecha: number, cor: string): void {
  const n = Math.max(1, Math.abs(x1 - x0));
  g.fillStyle = cor;
  for (let i = 0; i <= n; i++) {
    const t = i / n;
    g.fillRect(Math.round(x0 + (x1 - x0) * t), Math.round(y0 + (y1 - y0) * t + 4 * flecha * t * (1 - t)), 1, 1);
  }
}

/** Chain-link mesh over a rectangle. */
export function malhaCen(g: Contexto, x: number, y: number, w: number, h: number, cor: string): void {
  const [c, p] = canvasDe(4, 4);
  p.fillStyle = cor;
  for (let k = 0; k < 4; k++) {
    p.fillRect(k, k, 1, 1);
    p.fillRect(3 - k, k, 1, 1);
  }
  const malha = g.createPattern(c, "repeat");
  if (!malha) return;
  retCen(g, malha, x, y, w, h);
}
