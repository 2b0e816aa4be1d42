/** A point or a direction in model units; y points up. */
export type Ponto3 = readonly [x: number, y: number, z: number];

export const vA = (a: Ponto3, b: Ponto3): Ponto3 => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const vS = (a: Ponto3, b: Ponto3): Ponto3 => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
export const vM = (a: Ponto3, k: number): Ponto3 => [a[0] * k, a[1] * k, a[2] * k];
export const vD = (a: Ponto3, b: Ponto3): number => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const vX = (a: Ponto3, b: Ponto3): Ponto3 => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const tamanho3 = (a: Ponto3): number => Math.hypot(a[0], a[1], a[2]);
/** The unit vector; the zero vector stays as it is. */
export const vN = (a: Ponto3): Ponto3 => vM(a, 1 / (tamanho3(a) || 1));
export const lerp3 = (a: Ponto3, b: Ponto3, t: number): Ponto3 => vA(a, vM(vS(b, a), t));
/** The point `k` units from `a` along the direction `d`. */
export const segue3 = (a: Ponto3, d: Ponto3, k: number): Ponto3 => vA(a, vM(d, k));
