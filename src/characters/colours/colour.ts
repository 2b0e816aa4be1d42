/**
 * Converts colours between hex text, RGB channels from 0 to 255 and HSL, with hue in degrees and
 * the other two from 0 to 1, and also blends colours and turns hues. The functions share no state
 * and return new values, except that rgbDe hands back a triple it was given.
 */
export type Rgb = readonly [r: number, g: number, b: number];
type Hsl = readonly [h: number, s: number, l: number];

const CINZA: Rgb = [128, 128, 128];

/** Reads "#rgb" and "#rrggbb", with or without "#"; what is no colour is grey. */
export function rgbDe(c: string | Rgb | null | undefined): Rgb {
  if (typeof c === "object" && c) return c;
  let texto = (c || "#808080").trim().replace("#", "");
  // Short form doubles each digit: "f80" becomes "ff8800", which is 255, 136, 0.
  if (texto.length === 3) texto = [...texto].map((letra) => letra + letra).join("");
  const n = Number.parseInt(texto, 16);
  return Number.isNaN(n) ? CINZA : [(n >> 16) & 255, (n >> 8) & 255, n & 255];
}

export const hexDe = (c: Rgb): string => "#" + c.map((canal) => canal.toString(16).padStart(2, "0")).join("");

export function paraHsl([r, g, b]: Rgb): Hsl {
  const max = Math.max(r, g, b) / 255;
  const min = Math.min(r, g, b) / 255;
  const l = (max + min) / 2;
  const d = max - min;
  // Greys have no hue, and leaving here avoids dividing by zero below.
  if (!d) return [0, 0, l];
  const s = l > 0.5 ? d / (2 - max - min) : d / (max + min);
  const [rr, gg, bb] = [r / 255, g / 255, b / 255];
  const setor = max === rr ? (gg - bb) / d + (gg < bb ? 6 : 0) : max === gg ? (bb - rr) / d + 2 : (rr - gg) / d + 4;
  return [setor * 60, s, l];
}

export function deHsl(h: number, s: number, l: number): Rgb {
  if (s <= 0) {
    const cinza = Math.round(255 * l);
    return [cinza, cinza, cinza];
  }
  const volta = (((h % 360) + 360) % 360) / 360;
  const q = l < 0.5 ? l * (1 + s) : l + s - l * s;
  const p = 2 * l - q;
  const canal = (t: number): number => {
    t = (t + 1) % 1;
    const v = t < 1 / 6 ? p + (q - p) * 6 * t : t < 1 / 2 ? q : t < 2 / 3 ? p + (q - p) * (2 / 3 - t) * 6 : p;
    return Math.round(255 * v);
  };
  return [canal(volta + 1 / 3), canal(volta), canal(volta - 1 / 3)];
}

export const mistura = ([r, g, b]: Rgb, [r2, g2, b2]: Rgb, t: number): Rgb => [
  Math.round(r + (r2 - r) * t),
  Math.round(g + (g2 - g) * t),
  Math.round(b + (b2 - b) * t),
];

/** A hue turned towards another by so many degrees at most, the short way round. */
export function gira(h: number, alvo: number, graus: number): number {
  // d lies from -180 up to 180. From 350 towards 10 it is 200 - 180 = 20; with a limit of 15 the
  // result is 365, which deHsl wraps round.
  const d = ((alvo - h + 540) % 360) - 180;
  return h + Math.sign(d) * Math.min(Math.abs(d), graus);
}
