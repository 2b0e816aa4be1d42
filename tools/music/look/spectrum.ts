import { transform } from "../sound/fourier";
import { RATE } from "../sound/filters";

export const BANDS = 240;
const LOWEST = 30;
const HIGHEST = 18_000;
const bandHertz = (band: number): number => LOWEST * (HIGHEST / LOWEST) ** (band / BANDS);
export const bandOf = (hz: number): number => (BANDS * Math.log(hz / LOWEST)) / Math.log(HIGHEST / LOWEST);

/** Power in bands of equal musical width, dB, in a window of `size` samples about each of the moments. */
export function spectra(channels: readonly Float32Array[], moments: readonly number[], size = 8192): Float32Array[] {
  const window = Float64Array.from({ length: size }, (_, i) => 0.5 - 0.5 * Math.cos((2 * Math.PI * i) / size));
  return moments.map((middle) => {
    const from = Math.round(middle) - size / 2;
    const re = new Float64Array(size);
    const im = new Float64Array(size);
    for (let i = 0; i < size; i++) {
      re[i] = window[i] * (channels[0][from + i] ?? 0);
      im[i] = window[i] * (channels.at(-1)![from + i] ?? 0);
    }
    transform(re, im);
    // Both channels travelled in one transform: the mean of a line and its mirror is the sum of their powers
    const power = (i: number): number =>
      (re[i] ** 2 + im[i] ** 2 + re[size - i] ** 2 + im[size - i] ** 2) / (size * size);
    return Float32Array.from({ length: BANDS }, (_, band) => {
      const a = (bandHertz(band) * size) / RATE;
      const b = (bandHertz(band + 1) * size) / RATE;
      let sum = 0;
      if (b - a < 1.5) {
        const x = Math.max(1, (a + b) / 2);
        const i = Math.floor(x);
        sum = (power(i) * (1 - x + i) + power(i + 1) * (x - i)) * (b - a);
      } else for (let i = Math.round(a); i < Math.round(b); i++) sum += power(i);
      return 10 * Math.log10(sum + 1e-13);
    });
  });
}
