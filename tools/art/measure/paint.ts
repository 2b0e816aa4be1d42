import type { Picture } from "../pixels/png";

/** The game's own way of carrying a car's shading onto another colour, so that art is judged as players see it. */

const SHARES = [0.02, 0.1, 0.25, 0.5, 0.75, 0.9, 0.98];
const TARGETS = [0.64, 0.86, 0.95, 1, 1.05, 1.09, 1.15];

export const luma = (data: Uint8Array, i: number): number =>
  0.3 * data[i * 4] + 0.59 * data[i * 4 + 1] + 0.11 * data[i * 4 + 2];

/** The mask with every unpainted pixel that paint all but encloses: six of eight neighbours swallow it. */
export function grownMask(art: Picture, mask: Picture): Uint8Array {
  const { w, h } = art;
  const painted = (i: number) => (mask.data[i * 4 + 3] >= 128 ? 1 : 0);
  const out = Uint8Array.from({ length: w * h }, (_, i) => painted(i));
  for (let y = 1; y < h - 1; y++) {
    for (let x = 1; x < w - 1; x++) {
      const i = y * w + x;
      if (out[i] || art.data[i * 4 + 3] < 128) continue;
      let near = 0;
      for (const d of [-w - 1, -w, -w + 1, -1, 1, w - 1, w, w + 1]) near += painted(i + d);
      if (near >= 6) out[i] = 1;
    }
  }
  return out;
}

/** Light of the painted pixels beside the base tone, at the shares that the game looks at. */
export function lightSpread(art: Picture, mask: Uint8Array, base: number): number[] {
  const lights: number[] = [];
  for (let i = 0; i < mask.length; i++)
    if (mask[i] && art.data[i * 4 + 3] >= 128) lights.push(luma(art.data, i) / base);
  lights.sort((a, b) => a - b);
  return SHARES.map((q) => lights[Math.floor(lights.length * q)] ?? 1);
}

function lightCurve(spread: readonly number[]): (r: number) => number {
  const from = [...spread];
  for (let k = 1; k < 7; k++) from[k] = Math.max(from[k], from[k - 1] + 0.005);
  const to = from.map((v, k) => v + (TARGETS[k] - v) * 0.9);
  for (let k = 1; k < 7; k++) to[k] = Math.max(to[k], to[k - 1]);
  return (r) => {
    if (r <= from[0]) return (r / from[0]) * to[0];
    for (let k = 1; k < 7; k++) {
      if (r <= from[k]) return to[k - 1] + ((r - from[k - 1]) / (from[k] - from[k - 1])) * (to[k] - to[k - 1]);
    }
    return Math.min(to[6] + (r - from[6]) * 0.35, 1.4);
  };
}

/** The art in another colour, with the gloss finish. */
export function repainted(
  art: Picture,
  mask: Uint8Array,
  base: number,
  colour: readonly [number, number, number],
): Picture {
  const { w, h } = art;
  const out: Picture = { w, h, data: art.data.slice() };
  const curve = lightCurve(lightSpread(art, mask, base));
  const first = mask.indexOf(1);
  const top = Math.floor(first / w);
  const bottom = Math.max(top + 1, Math.floor(mask.lastIndexOf(1) / w));
  const middle = top + 0.42 * (bottom - top);
  for (let i = Math.max(0, first); i < mask.length; i++) {
    if (!mask[i]) continue;
    const low = Math.max(0, Math.min(1, (Math.floor(i / w) - middle) / Math.max(1, bottom - middle)));
    const l = curve(luma(art.data, i) / base) * (1 - 0.24 * low * low);
    for (let k = 0; k < 3; k++) {
      const v = colour[k] * 0.9;
      out.data[i * 4 + k] = Math.round(l <= 1 ? v * l ** 1.35 : Math.min(255, v + (255 - v) * (l - 1) * 0.85));
    }
  }
  return out;
}
