import type { Ponto } from "../raster/lines";

/** Row of the hairline at a column: on the head only what lies above it is hair. */
export type Linha = (x: number) => number;

/** What a head is measured with. */
export interface Regua {
  cx: number;
  /** Half-width. */
  rx: number;
  /** A row so many units below the top of the head. */
  T(k: number): number;
}

/** A hairline that rises over the brow: rows at its middle, at the temples, further out and at the sides. */
export const testa =
  ({ cx, rx, T }: Regua, a: number, b: number, c: number, d: number): Linha =>
  (x) => {
    const r = Math.abs(x + 0.5 - cx) / rx;
    if (r < 0.55) return T(a) + (T(b) - T(a)) * (r / 0.55) ** 2;
    return r < 0.85 ? T(b) + ((T(c) - T(b)) * (r - 0.55)) / 0.3 : T(d);
  };

/** A hairline through points. */
export const linhaPts =
  ({ cx, rx, T }: Regua, pts: readonly Ponto[]): Linha =>
  (x) => {
    const u = (x + 0.5 - cx) / rx;
    const i = pts.findIndex(([pu]) => pu >= u);
    if (i <= 0) return T(pts[i < 0 ? pts.length - 1 : 0][1]);
    const [[ua, ka], [ub, kb]] = [pts[i - 1], pts[i]];
    return T(ka + ((kb - ka) * (u - ua)) / (ub - ua));
  };

/** Parted left of the middle. */
export const RISCA: readonly Ponto[] = [
  [-1.1, 13],
  [-0.95, 9],
  [-0.8, 6.6],
  [-0.55, 5.3],
  [-0.32, 4.1],
  [-0.18, 4.5],
  [0.1, 5.4],
  [0.35, 5.9],
  [0.62, 6.1],
  [0.82, 6.6],
  [0.95, 9],
  [1.1, 13],
];
export const DEGRADE: readonly Ponto[] = [
  [-1.1, 13.4],
  [-0.84, 12.8],
  [-0.76, 9.4],
  [-0.64, 6],
  [-0.45, 4.9],
  [-0.2, 4.3],
  [0.15, 4.5],
  [0.45, 5],
  [0.64, 6.2],
  [0.76, 9.6],
  [0.84, 12.8],
  [1.1, 13.4],
];
export const PARA_TRAS: readonly Ponto[] = [
  [-1.1, 12.4],
  [-0.95, 9.6],
  [-0.8, 5.8],
  [-0.6, 4.8],
  [-0.3, 3.9],
  [0, 3.6],
  [0.3, 3.9],
  [0.6, 4.8],
  [0.8, 5.8],
  [0.95, 9.6],
  [1.1, 12.4],
];
export const TOPETE: readonly Ponto[] = [
  [-1.1, 12.5],
  [-0.92, 8.4],
  [-0.72, 5.6],
  [-0.35, 4.3],
  [0, 4.1],
  [0.35, 4.3],
  [0.72, 5.5],
  [0.92, 8.2],
  [1.1, 12.5],
];
