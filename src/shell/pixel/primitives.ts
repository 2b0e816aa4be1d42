import type { Contexto } from "../../core";

/** Filled disc. */
export function pxDisco(g: Contexto, cx: number, cy: number, r: number, cor: string): void {
  g.fillStyle = cor;
  for (let y = -r; y <= r; y++) {
    // The extra 0.6 r makes small discs rounder than a plain threshold would.
    const w = Math.floor(Math.sqrt(r * r - y * y + 0.6 * r));
    g.fillRect(cx - w, cy + y, 2 * w + 1, 1);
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

/** Line of w × w squares. */
export function pxLinha(g: Contexto, x0: number, y0: number, x1: number, y1: number, cor: string, w = 1): void {
  let x = Math.round(x0);
  let y = Math.round(y0);
  const fimX = Math.round(x1);
  const fimY = Math.round(y1);
  const dx = Math.abs(fimX - x);
  const dy = Math.abs(fimY - y);
  const sx = x < fimX ? 1 : -1;
  const sy = y < fimY ? 1 : -1;
  const meio = Math.floor(w / 2);
  let erro = dx - dy;
  g.fillStyle = cor;
  for (let n = 0; n < MAX_PONTOS; n++) {
    g.fillRect(x - meio, y - meio, w, w);
    if (x === fimX && y === fimY) return;
    const e2 = 2 * erro;
    if (e2 > -dy) {
      erro -= dy;
      x += sx;
    }
    if (e2 < dx) {
      erro += dx;
      y += sy;
    }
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
