import type { Rgb, Stuff } from "./relief";

/** The same number for the same cell, evenly spread from 0 to 1. */
export function chance(x: number, y: number, seed = 0): number {
  let h = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(seed + 1, 1442695041);
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
}

const ease = (t: number): number => t * t * (3 - 2 * t);
const mix = (p: number, q: number, t: number): number => p + (q - p) * t;

/** Noise that swells from cell to cell; cells are `wide` × `tall`. */
export function swell(x: number, y: number, wide: number, tall: number, seed = 0): number {
  const [u, v] = [x / wide, y / tall];
  const [i, j] = [Math.floor(u), Math.floor(v)];
  const [a, b] = [ease(u - i), ease(v - j)];
  return mix(
    mix(chance(i, j, seed), chance(i + 1, j, seed), a),
    mix(chance(i, j + 1, seed), chance(i + 1, j + 1, seed), a),
    b,
  );
}

const times = (c: Rgb, k: number): Rgb => [c[0] * k, c[1] * k, c[2] * k];

/** Dashboard plastic: a fine grain of three tones. */
export const grained =
  (c: Rgb, strength = 0.16): Stuff =>
  (x, y) =>
    times(c, 1 + strength * (Math.floor(swell(x, y, 0.011, 0.011) * 3) - 1));

/** Metal drawn lengthwise. */
export const brushed =
  (c: Rgb, strength = 0.1): Stuff =>
  (x, y) =>
    times(c, 1 + strength * (Math.floor(swell(x, y, 0.5, 0.008, 3) * 5) - 2));
