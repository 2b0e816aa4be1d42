import type { Contexto } from "../../platform";
import { pxAnel } from "../../shell";
import { forma, type OpcoesForma, type TipoForma } from "../shapes";

// What the cases are built of. Every position and size is rounded to whole px, each on its own.

const { PI, round, max, min, sqrt, ceil, floor } = Math;

/** Outline of every case. */
export const CONTORNO = "#020203";

export function bloco(g: Contexto, cor: string, x: number, y: number, w: number, h: number): void {
  g.fillStyle = cor;
  g.fillRect(round(x), round(y), round(w), round(h));
}

/** One colour of a shape, inset by k px. */
export type Camada = readonly [k: number, cor: string];

/** A shape in layers: each covers the middle of the one before and leaves a ring of it. */
export function camadas(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  tipo: TipoForma,
  o: OpcoesForma,
  lista: readonly Camada[],
): void {
  for (const [k, cor] of lista) forma(g, round(x), round(y), round(w), round(h), tipo, cor, o, k);
}

/** Runs `desenha` with only the rows from y0 up to y1 open. */
export function soLinhas(g: Contexto, W: number, y0: number, y1: number, desenha: () => void): void {
  g.save();
  g.beginPath();
  g.rect(0, round(y0), W, round(y1) - round(y0));
  g.clip();
  desenha();
  g.restore();
}

export interface CaixaPadrao extends OpcoesForma {
  /** Body, rim and inside. */
  corpo?: string;
  aro?: string;
  dentro?: string;
  /** Where the rim starts and how wide it is, px (2, 2). */
  aroK?: number;
  aroL?: number;
}

/** The standard case: outline, body, rim, inside. */
export function _caixaQ(g: Contexto, W: number, H: number, tipo: TipoForma, o: CaixaPadrao): void {
  const { corpo = "#0d0d10", aro, dentro = "#060607", aroK = 2, aroL = 2 } = o;
  camadas(g, 0, 0, W, H, tipo, o, [
    [0, CONTORNO],
    [1, corpo],
    ...(aro ? [[aroK, aro] as const] : []),
    [aroK + aroL, dentro],
  ]);
}

/** A chrome frame from layer k on, lit above and shaded below. */
export function _cromoCaixa(g: Contexto, W: number, H: number, tipo: TipoForma, o: OpcoesForma, k = 1): void {
  camadas(g, 0, 0, W, H, tipo, o, [
    [k, "#8c9097"],
    [k + 1, "#d9dce1"],
  ]);
  soLinhas(g, W, 0.5 * H, H, () => forma(g, 0, 0, W, H, tipo, "#5d6067", o, k + 1));
  forma(g, 0, 0, W, H, tipo, "#a9adb4", o, k + 2);
}

/** Screwed ear at the side of a case; q is its cell. */
export function _orelha(g: Contexto, x: number, y: number, q: number): void {
  bloco(g, "#1a1a1d", x, y, 4 * q, 5 * q);
  bloco(g, "#000", x + q, y + 2 * q, 2 * q, q);
}

/** Half an ellipse down to row cy × H, straight sides below it; only the rows from y0 to y1. */
export function _domo(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  cor: string,
  k = 0,
  cy = 0.62,
  r = 6,
  y0 = 0,
  y1 = H,
): void {
  const c = cy * H;
  const w2 = W / 2 - k;
  g.fillStyle = cor;
  for (let yy = max(k, round(y0)); yy < min(H - k, round(y1)); yy++) {
    const t = max(0, (c - yy) / (c - k));
    const canto = yy - (H - k - r);
    const meia = (t > 0 ? w2 * sqrt(max(0, 1 - t * t)) : w2) - (canto > 0 ? r - sqrt(r * r - canto * canto) : 0);
    const [a, b] = [round(W / 2 - meia), round(W / 2 + meia)];
    if (b > a) g.fillRect(X + a, Y + yy, b - a, 1);
  }
}

export type Ponto = readonly [x: number, y: number];

/** Fills a convex polygon. */
export function _poliQ(g: Contexto, pts: readonly Ponto[], cor: string): void {
  const ys = pts.map(([, y]) => y);
  g.fillStyle = cor;
  for (let y = ceil(min(...ys)); y <= floor(max(...ys)); y++) {
    const xs = pts.flatMap(([xa, ya], i) => {
      const [xb, yb] = pts[(i + 1) % pts.length];
      if (y < min(ya, yb) || y > max(ya, yb)) return [];
      return ya === yb ? [xa, xb] : [xa + ((y - ya) / (yb - ya)) * (xb - xa)];
    });
    const [a, b] = [round(min(...xs)), round(max(...xs))];
    if (b > a) g.fillRect(a, y, b - a, 1);
  }
}

/** A chrome ring around a well. */
export function _anelCromo(g: Contexto, cx: number, cy: number, r0: number, r1: number): void {
  pxAnel(g, cx, cy, r0, r1, "#7e828a");
  pxAnel(g, cx, cy, r0 + 1, r1 - 1, "#c3c6cc", 0.95 * PI, 1.85 * PI);
  pxAnel(g, cx, cy, r0 + 1, r1 - 1, "#eef0f3", 1.12 * PI, 1.5 * PI);
  pxAnel(g, cx, cy, r0 + 1, r1 - 1, "#4b4e55", 0.05 * PI, 0.8 * PI);
  pxAnel(g, cx, cy, r1, r1 + 1, "#060607");
  pxAnel(g, cx, cy, r0, r0, "#2a2c30");
}
