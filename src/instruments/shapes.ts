import { clamp } from "../core";
import { type Contexto, hexRgb } from "../platform";

/** A stadium, a rectangle narrower below, one with a domed top, a plain one; all with rounded corners. */
export type TipoForma = "oval" | "trap" | "arco" | "ret";

export interface OpcoesForma {
  /** Corner radius, px (8). */
  r?: number;
  /** "trap": inset of the bottom row, share of the width (0.05). */
  t?: number;
  /** "arco": height of the dome, share of the height (0.12). */
  cur?: number;
}

/** How far row yy of a shape H high is inset by corners of radius r. */
function recuoCanto(yy: number, H: number, r: number): number {
  const k = yy < r ? r - yy - 0.5 : yy > H - 1 - r ? yy - (H - 1 - r) - 0.5 : 0;
  return k > 0 ? r - Math.sqrt(Math.max(0, r * r - k * k)) : 0;
}

/** Left and right end of row yy. */
export function formaLinha(tipo: TipoForma, W: number, H: number, yy: number, o: OpcoesForma): [number, number] {
  const r = Math.min(o.r ?? 8, H / 2, W / 2);
  if (tipo === "oval") {
    const recuo = recuoCanto(yy, H, H / 2);
    return [recuo, W - recuo];
  }
  if (tipo === "trap") {
    const recuo = recuoCanto(yy, H, r) + ((o.t ?? 0.05) * W * yy) / H;
    return [recuo, W - recuo];
  }
  if (tipo === "arco") {
    const domo = Math.max(2, (o.cur ?? 0.12) * H);
    if (yy < domo) {
      const meia = Math.sqrt(yy / domo) * (W / 2 - r / 2);
      return [W / 2 - meia, W / 2 + meia];
    }
    const recuo = yy > H / 2 ? recuoCanto(yy, H, r) : 0;
    return [recuo, W - recuo];
  }
  const recuo = recuoCanto(yy, H, r);
  return [recuo, W - recuo];
}

/** Calls `linha` for every row of a shape that is inset by k px on every side, with its top, left and right end. */
export function linhasDaForma(
  W: number,
  H: number,
  tipo: TipoForma,
  o: OpcoesForma,
  k: number,
  linha: (y: number, de: number, ate: number) => void,
): void {
  const w = W - 2 * k;
  const h = H - 2 * k;
  if (w <= 2 || h <= 2) return;
  const dentro = { ...o, r: Math.max(1, (o.r ?? 8) - k) };
  for (let yy = 0; yy < h; yy++) {
    const [a, b] = formaLinha(tipo, w, h, yy, dentro).map(Math.round);
    if (b > a) linha(k + yy, k + a, k + b);
  }
}

/** Fills a shape, inset by k px on every side: calls with growing k give rims. */
export function forma(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  tipo: TipoForma,
  cor: string,
  o: OpcoesForma = {},
  k = 0,
): void {
  g.fillStyle = cor;
  linhasDaForma(W, H, tipo, o, k, (y, de, ate) => g.fillRect(X + de, Y + y, ate - de, 1));
}

/** A box with rounded corners. */
export function _caixaRed(g: Contexto, x: number, y: number, w: number, h: number, cor: string, r = 4): void {
  g.fillStyle = cor;
  g.fillRect(x + r, y, w - 2 * r, h);
  g.fillRect(x, y + r, w, h - 2 * r);
  for (let k = 1; k < r; k++) {
    const recuo = Math.round(r - Math.sqrt(r * r - (r - k) ** 2));
    g.fillRect(x + recuo, y + k, w - 2 * recuo, 1);
    g.fillRect(x + recuo, y + h - 1 - k, w - 2 * recuo, 1);
  }
}

/** The colour of a lamp that is off: a dark, bluish tone of it. */
export function _apaga(cor: string, k = 0.22): string {
  const [r, v, a] = hexRgb(cor);
  return `rgb(${Math.round(r * k + 10)},${Math.round(v * k + 10)},${Math.round(a * k + 12)})`;
}

/** Starts the path of a rectangle with round corners. */
export function rRect(g: Contexto, x: number, y: number, w: number, h: number, r: number): void {
  g.beginPath();
  g.roundRect(x, y, w, h, clamp(r, 0, Math.max(0, Math.min(w / 2, h / 2))));
}
