import type { Contexto } from "../../platform";

/** Filled disc. */
export function pxDisco(g: Contexto, cx: number, cy: number, r: number, cor: string): void {
  g.fillStyle = cor;
  // The extra 0.6 r makes small discs rounder than a plain threshold would.
  const meia = (y: number): number => Math.floor(Math.sqrt(r * r - y * y + 0.6 * r));
  for (let y = -r, w = meia(y); y <= r; ) {
    // Rows of one width in one piece.
    const topo = y;
    let proxima = w;
    while (y <= r && proxima === w) proxima = meia(++y);
    g.fillRect(cx - w, cy + topo, 2 * w + 1, y - topo);
    w = proxima;
  }
}

/**
 * Ring between two radii, or its arc from angle `a0` to `a1`. Angles run clockwise from the right; a range may go
 * past a full turn.
 */
export function pxAnel(
  g: Contexto,
  cx: number,
  cy: number,
  r0: number,
  r1: number,
  cor: string,
  a0?: number,
  a1?: number,
): void {
  g.fillStyle = cor;
  const noArco = (x: number, y: number): boolean => {
    if (a0 === undefined || a1 === undefined) return true;
    let a = Math.atan2(y, x);
    while (a < a0) a += 2 * Math.PI;
    return a <= a1;
  };
  for (let y = -r1; y <= r1; y++) {
    for (let x = -r1; x <= r1; x++) {
      const d = Math.sqrt(x * x + y * y);
      if (d <= r1 + 0.3 && d >= r0 - 0.3 && noArco(x, y)) g.fillRect(cx + x, cy + y, 1, 1);
    }
  }
}

const MAX_PONTOS = 400;

/** First and last point of a line on each of its rows. */
const DE = new Int32Array(MAX_PONTOS);
const ATE = new Int32Array(MAX_PONTOS);

/**
 * Line of w × w squares, each pixel filled once: a needle of many overlapping squares would take several times as long,
 * and its shadow would be darker than asked for.
 */
export function pxLinha(g: Contexto, x0: number, y0: number, x1: number, y1: number, cor: string, w = 1): void {
  const [xa, ya, xb, yb] = [Math.round(x0), Math.round(y0), Math.round(x1), Math.round(y1)];
  const dx = Math.abs(xb - xa);
  const dy = Math.abs(yb - ya);
  // Rows of a flat line, columns of a steep one. From here on p runs along the row and q from row to row.
  const deitada = dx >= dy;
  const [p0, q0] = deitada ? [xa, ya] : [ya, xa];
  const sp = (deitada ? xa < xb : ya < yb) ? 1 : -1;
  const sq = (deitada ? ya < yb : xa < xb) ? 1 : -1;
  const [dp, dq] = deitada ? [dx, dy] : [dy, dx];
  const meio = Math.floor(w / 2);
  g.fillStyle = cor;
  if (dq === 0) {
    const p = (sp > 0 ? p0 : p0 - dp) - meio;
    if (deitada) g.fillRect(p, q0 - meio, dp + w, w);
    else g.fillRect(q0 - meio, p, w, dp + w);
    return;
  }

  let linha = 0;
  let erro = dp - dq;
  DE[0] = p0;
  for (let n = 0, p = p0; ; n++) {
    ATE[linha] = p;
    if (n === dp || n === MAX_PONTOS - 1) break;
    const e2 = 2 * erro;
    erro -= dq;
    p += sp;
    if (e2 < dp) {
      erro += dp;
      DE[++linha] = p;
    }
  }

  const topo = sq > 0 ? q0 : q0 - linha;
  for (let q = topo - meio; q < topo + linha + w - meio; q++) {
    // The rows of points whose squares reach this row of pixels.
    const a = sq * (q + meio - q0);
    const b = a - sq * (w - 1);
    const de = DE[Math.max(0, Math.min(a, b))];
    const ate = ATE[Math.min(linha, Math.max(a, b))];
    const p = Math.min(de, ate) - meio;
    const comp = Math.abs(ate - de) + w;
    if (deitada) g.fillRect(p, q, comp, 1);
    else g.fillRect(q, p, 1, comp);
  }
}

/** Box without its four corner pixels; `luz` draws a light line along the inside top. */
export function pxCaixa(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  fundo: string,
  borda: string,
  luz?: string | null,
): void {
  g.fillStyle = borda;
  g.fillRect(x + 1, y, w - 2, h);
  g.fillRect(x, y + 1, w, h - 2);
  g.fillStyle = fundo;
  g.fillRect(x + 2, y + 2, w - 4, h - 4);
  if (luz) {
    g.fillStyle = luz;
    g.fillRect(x + 2, y + 2, w - 4, 1);
  }
}
