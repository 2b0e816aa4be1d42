import { lumi } from "../../platform/canvas/canvas";
import { OPACO, type Pixels } from "./pixels";

/** How light the painted pixels are beside the base colour: shares that are looked at, and what they should be. */
const QF = [0.02, 0.1, 0.25, 0.5, 0.75, 0.9, 0.98];
const ALVO = [0.64, 0.86, 0.95, 1, 1.05, 1.09, 1.15];

/** Fewer painted pixels than this say nothing about the art. */
const POUCOS = 50;
/** Least distance between two points of the curve. */
const PASSO = 0.005;
/** How far the curve pulls the art's light towards the ideal. */
const PUXA = 0.9;
const TETO = 1.4;

export type Curva = (razao: number) => number;

export const identidade: Curva = (r) => r;

const DIRECOES = [
  [1, 0],
  [0, 1],
  [1, 1],
  [1, -1],
] as const;

/** Hue 0..1 and saturation of a colour. */
function matiz(r: number, g: number, b: number): [h: number, s: number] {
  const max = Math.max(r, g, b);
  const d = max - Math.min(r, g, b);
  if (d === 0) return [0, 0];
  const h = max === r ? ((g - b) / d + 6) % 6 : max === g ? (b - r) / d + 2 : (r - g) / d + 4;
  return [h / 6, d / max];
}

/**
 * The paint mask with the seams and specks of paint colour that it missed. Both the mask as it came and the result
 * are RGBA bytes: paint where the alpha is at least 128.
 */
export function mascaraCrescida(
  arte: Pixels,
  mascara: Pixels,
  base: readonly [number, number, number],
): Uint8ClampedArray {
  const { w, h, data: p } = arte;
  const m = new Uint8ClampedArray(mascara.data);
  const tinta = new Uint8Array(w * h);
  for (let k = 0; k < tinta.length; k++) if (m[k * 4 + 3] >= OPACO) tinta[k] = 1;
  const pintado = (x: number, y: number): boolean => x >= 0 && y >= 0 && x < w && y < h && tinta[y * w + x] > 0;
  const [hb, sb] = matiz(...base);

  const corDaTinta = (i: number): boolean => {
    const [hue, s] = matiz(p[i], p[i + 1], p[i + 2]);
    const longe = Math.abs(hue - hb);
    return s >= 0.15 && Math.min(longe, 1 - longe) <= 0.07;
  };
  const entreTinta = (x: number, y: number): boolean =>
    DIRECOES.some(([dx, dy]) => {
      const tem = (lado: number): boolean => [1, 2, 3].some((n) => pintado(x + dx * n * lado, y + dy * n * lado));
      return tem(1) && tem(-1);
    });

  /** Painted pixels among a pixel and the two beside it. */
  const trio = (k: number): number => tinta[k - 1] + tinta[k] + tinta[k + 1];
  for (let y = 1; y < h - 1; y++) {
    for (let x = 1; x < w - 1; x++) {
      const k = y * w + x;
      const i = k * 4;
      if (tinta[k] || p[i + 3] < OPACO) continue;
      const perto = trio(k - w) + trio(k) + trio(k + w);
      if (perto >= 6 || (perto >= 2 && sb > 0.2 && corDaTinta(i) && entreTinta(x, y))) m[i + 3] = 255;
    }
  }
  return m;
}

/** Lightness of the painted pixels against the base colour, at the shares of `QF`; null when hardly any is painted. */
export function luzDaTinta({ data: p }: Pixels, m: Uint8ClampedArray, lBase: number): number[] | null {
  const razoes = new Float64Array(p.length / 4);
  let n = 0;
  for (let i = 0; i < p.length; i += 4) {
    if (m[i + 3] >= OPACO && p[i + 3] >= OPACO) razoes[n++] = lumi(p[i], p[i + 1], p[i + 2]) / lBase;
  }
  if (n <= POUCOS) return null;
  const ordem = razoes.subarray(0, n).sort();
  return QF.map((q) => ordem[Math.floor(n * q)]);
}

/** Carries the art's light onto another colour, so that every model shows the same gloss. */
export function curvaDeLuz(medida: readonly number[] | null): Curva {
  const de = [...(medida ?? ALVO)];
  for (let k = 1; k < de.length; k++) if (de[k] < de[k - 1] + PASSO) de[k] = de[k - 1] + PASSO;
  const para = de.map((v, k) => v + (ALVO[k] - v) * PUXA);
  for (let k = 1; k < para.length; k++) para[k] = Math.max(para[k], para[k - 1]);
  const fim = de.length - 1;
  return (r) => {
    if (r <= de[0]) return r <= 0 ? 0 : (r / de[0]) * para[0];
    if (r > de[fim]) return Math.min(para[fim] + (r - de[fim]) * 0.35, TETO);
    let k = 1;
    while (r > de[k]) k++;
    return para[k - 1] + ((r - de[k - 1]) / (de[k] - de[k - 1])) * (para[k] - para[k - 1]);
  };
}

/** First and last row with paint. */
export function faixaPintada(m: Uint8ClampedArray, w: number, h: number): [y0: number, y1: number] | null {
  const temTinta = (y: number): boolean => {
    for (let x = 0; x < w; x += 2) if (m[(y * w + x) * 4 + 3] >= OPACO) return true;
    return false;
  };
  let y0 = 0;
  while (y0 < h && !temTinta(y0)) y0++;
  if (y0 === h) return null;
  let y1 = h - 1;
  while (!temTinta(y1)) y1--;
  return [y0, Math.max(y0 + 1, y1)];
}

export type Acabamento = "brilho" | "metal" | "perola" | "fosco";

const PINTURA_TOM = 0.9;
const PINTURA_SOMBRA = 1.35;
/** Darkening towards the sill. */
const SOMBRA_BAIXO = 0.24;

/** Single light and dark flakes: the same pattern on every car. */
function floco(x: number, y: number): number {
  const h = (Math.imul(x, 73856093) ^ Math.imul(y, 19349663)) >>> 0;
  return h % 29 === 0 ? 1.13 : h % 31 === 0 ? 0.93 : 1;
}

export interface Tinta {
  /** Colour that the art was drawn in. */
  base: readonly [number, number, number];
  cor: readonly [number, number, number];
  acabamento?: string;
  curva: Curva;
  faixa: readonly [number, number] | null;
}

function luzDoAcabamento(acabamento: string | undefined, l: number, x: number, y: number): number {
  if (acabamento === "fosco") return l > 1 ? 1 + (l - 1) * 0.3 : 1 - (1 - l) * 0.82;
  if (acabamento === "metal") return (l > 1 ? 1 + (l - 1) * 1.6 : l) * floco(x, y);
  return l;
}

/** Rows that are painted in one go. */
const FAIXA_DE_TRABALHO = 64;

/** Paints the masked pixels in place, some rows at a time. `p` holds clamped bytes, which round by themselves. */
export function* pinta(p: Uint8ClampedArray, w: number, m: Uint8ClampedArray, t: Tinta): Generator<void> {
  const lBase = lumi(...t.base);
  const [y0, y1] = t.faixa ?? [0, 0];
  const meio = t.faixa ? y0 + 0.42 * (y1 - y0) : Infinity;
  const alt = Math.max(1, y1 - meio);
  const perola = t.acabamento === "perola";
  const tom = t.acabamento === "fosco" ? PINTURA_TOM * 0.97 : PINTURA_TOM;
  const ganho = perola ? 1.6 : 0.85;
  const azulado = [-6, 4, 18];
  const corpo = t.cor.map((v) => v * tom);
  const topo = t.cor.map((v, k) => (perola ? Math.min(255, v + (255 - v) * 0.35 + azulado[k]) : 255));

  for (let i = 0; i < p.length; i += 4) {
    if (i && i % (4 * w * FAIXA_DE_TRABALHO) === 0) yield;
    if (m[i + 3] < OPACO) continue;
    const n = i >> 2;
    const y = Math.floor(n / w);
    let l = luzDoAcabamento(t.acabamento, t.curva(lumi(p[i], p[i + 1], p[i + 2]) / lBase), n - y * w, y);
    if (y > meio) l *= 1 - SOMBRA_BAIXO * Math.min(1, (y - meio) / alt) ** 2;
    const escuro = l ** PINTURA_SOMBRA;
    for (let k = 0; k < 3; k++) {
      const v = corpo[k];
      p[i + k] = l <= 1 ? v * escuro : Math.min(255, v + (topo[k] - v) * (l - 1) * ganho);
    }
  }
}
