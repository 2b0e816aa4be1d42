import { clamp } from "../../core";
import { hexRgb } from "../../platform";

const DOIS_DIGITOS = Array.from({ length: 256 }, (_, v) => v.toString(16).padStart(2, "0"));

/** Two hex digits of a channel, clamped and rounded half up. */
export const hx2 = (v: number): string => DOIS_DIGITOS[Math.round(clamp(v, 0, 255))];

/** The colour between a and b at fraction t. Sceneries ask for it hundreds of thousands of times. */
export function misCor(a: string, b: string, t: number): string {
  const A = Number.parseInt(a.slice(1, 7), 16);
  const B = Number.parseInt(b.slice(1, 7), 16);
  const canal = (bits: number): string => {
    const v = (A >> bits) & 255;
    return hx2(v + (((B >> bits) & 255) - v) * t);
  };
  return "#" + canal(16) + canal(8) + canal(0);
}

export const escCor = (c: string, k: number): string => misCor(c, "#000000", k);
export const claCor = (c: string, k: number): string => misCor(c, "#ffffff", k);

export function rgbaCor(hex: string, a: number): string {
  return `rgba(${hexRgb(hex).join(",")},${clamp(a, 0, 1).toFixed(3)})`;
}
