/** Noise 0..1 of two integers: the same pair gives the same number on every device. */
export function chamaRuido(a: number, b: number): number {
  let h = (Math.imul(a, 374761393) + Math.imul(b, 668265263)) | 0;
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 4294967295;
}

/** The same noise as a smooth wave along x; `periodo` is the way from one value to the next. */
export function chamaOnda(semente: number, x: number, periodo: number): number {
  const u = x / periodo;
  const i = Math.floor(u);
  const f = u - i;
  const a = chamaRuido(semente, i);
  return a + (chamaRuido(semente, i + 1) - a) * f * f * (3 - 2 * f);
}
