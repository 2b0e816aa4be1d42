import { type Rgb, rgb } from "../pixels/colour";
import { type Picture, picture } from "../pixels/png";

/** The board behind the cups: it repeats in both directions. */
const BOARD = { w: 128, plank: 16, planks: 3 };
const TONES: readonly Rgb[] = [0x1a1014, 0x2b1a1a, 0x33201d, 0x3b2621, 0x482f27].map(rgb);

/** The same wood at every run. */
function chance(seed: number): () => number {
  let s = seed;
  return () => {
    s = (Math.imul(s, 1664525) + 1013904223) >>> 0;
    return s / 2 ** 32;
  };
}

/** Planks with a dark joint below, a lit edge above, and grain that runs along them. */
export function board(): Picture {
  const { w, plank, planks } = BOARD;
  const pic = picture(w, plank * planks);
  const next = chance(84);
  const put = (x: number, y: number, tone: number): void =>
    pic.data.set([...TONES[tone], 255], (y * w + (((x % w) + w) % w)) * 4);
  for (let p = 0; p < planks; p++) {
    const y0 = p * plank;
    const base = p === 1 ? 3 : 2;
    for (let y = 0; y < plank; y++)
      for (let x = 0; x < w; x++) put(x, y0 + y, y === plank - 1 ? 0 : y === 0 ? base + 1 : base);
    for (let n = 0; n < 9; n++) {
      const [x, y, long] = [next() * w, 2 + Math.floor(next() * (plank - 4)), 14 + next() * 46].map(Math.round);
      for (let i = 0; i < long; i++) put(x + i, y0 + y + (i > long * 0.6 ? 1 : 0), base - 1);
    }
    const end = Math.round((p * 0.37 + 0.2) * w);
    for (let y = 0; y < plank - 1; y++) {
      put(end, y0 + y, 0);
      put(end + 1, y0 + y, base + 1);
    }
  }
  return pic;
}
