import { lumi } from "../../platform";
import { OPACO } from "../measure/pixels";

/** RGBA bytes of a body sprite, of its paint mask, or of what is pasted on it. */
export type Bytes = Uint8ClampedArray;
export type Rgb = readonly [r: number, g: number, b: number];

/** Outline of everything painted on a body. */
export const ESC: Rgb = [14, 13, 18];
export const ESC_HEX = "#0e0d12";

export const opaco = (p: Bytes, i: number): boolean => p[i + 3] >= OPACO;

/** Paints one pixel, which begins at byte `i`, in the light that the body has there in `o`. */
export function pintaPixel(p: Bytes, o: Bytes, i: number, r: number, g: number, b: number): void {
  const f = 0.7 + (0.45 * lumi(o[i], o[i + 1], o[i + 2])) / 255;
  p[i] = r * f;
  p[i + 1] = g * f;
  p[i + 2] = b * f;
}

/** Ordered dither: of 16 pixels, so many are painted. */
const BAYER_PLOT = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5];

export const bayer = (x: number, y: number): number => BAYER_PLOT[(y & 3) * 4 + (x & 3)];

/** Half height and sway of a flame at the share `u` of its length, from the head on; `R` sets its size. */
export function linguaDeFogo(u: number, R: number): [meia: number, desvio: number] {
  const envelope = (1 - u) ** 0.55;
  const onda = 0.45 + 0.55 * Math.abs(Math.sin(5 * Math.PI * u + 0.6));
  const cabeca = u < 0.06 ? 0.75 + 4 * u : 1;
  return [0.6 * R * envelope * onda * cabeca, Math.sin(9 * u) * 0.08 * R * u];
}
