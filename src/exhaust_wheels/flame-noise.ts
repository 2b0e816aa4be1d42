/** Noise 0..1 of two integers: the same pair gives the same number on every device. */
export function chamaRuido(a: number, b: number): number {
  let h = (Math.imul(a, 374761393) + Math.imul(b, 668265263)) | 0;
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >> 16)) >>> 0) / 4294967295;
}
