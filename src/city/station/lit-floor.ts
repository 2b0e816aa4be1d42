import { clamp, type Contexto } from "../../core";
import { BAYER4 } from "../../venues";
import { pxR } from "../art";

/** A surface lit by `luz`, 0 to 1: its colours, dark to light, go over into each other by ordered dots. */
export function pisoIluminado(
  g: Contexto,
  x0: number,
  x1: number,
  y0: number,
  y1: number,
  cores: readonly string[],
  luz: (x: number, y: number) => number,
): void {
  const n = cores.length - 1;
  for (let y = y0; y < y1; y++) {
    const nivel = (x: number): number => clamp(Math.floor(luz(x, y) * n + BAYER4[(y & 3) * 4 + (x & 3)] / 16), 0, n);
    // One fill for every run of the same colour.
    let de = x0;
    let q = nivel(x0);
    for (let x = x0 + 1; x <= x1; x++) {
      const outro = x < x1 ? nivel(x) : -1;
      if (outro === q) continue;
      pxR(g, de, y, x - de, 1, cores[q]);
      de = x;
      q = outro;
    }
  }
}
