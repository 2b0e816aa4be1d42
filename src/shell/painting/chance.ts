/** Seeded generator (Mulberry32): every painted piece has a seed of its own, so it looks the same on every device. */
export function rngCen(seed: number): () => number {
  let a = seed >>> 0 || 0x9e3779b9;
  return () => {
    a = (a + 0x6d2b79f5) >>> 0;
    let t = Math.imul(a ^ (a >>> 15), a | 1);
    t = (t + Math.imul(t ^ (t >>> 7), t | 61)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** Stable number in [0, 1) of an index, for what moves without a memory. */
export function hCen(n: number): number {
  let x = Math.imul(n ^ 0x27d4eb2d, 0x85ebca6b);
  x ^= x >>> 13;
  x = Math.imul(x, 0xc2b2ae35);
  x ^= x >>> 16;
  return (x >>> 0) / 4294967296;
}

/** One element, for one draw of the generator. */
export const sorteia = <T>(r: () => number, arr: readonly T[]): T => arr[Math.floor(r() * arr.length) % arr.length];

/** a modulo p in [0, p), negative a included. */
export const modP = (a: number, p: number): number => ((a % p) + p) % p;

/** 4 × 4 ordered dither, thresholds in sixteenths, read at (y & 3) * 4 + (x & 3). */
export const BAYER4: readonly number[] = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];
