import { clamp, hexRgb } from "../../core";

/** Two hex digits of a channel, clamped and rounded half up. */
export const hx2 = (v: number): string =>
  Math.round(clamp(v, 0, 255))
    .toString(16)
    .padStart(2, "0");

/** The colour between a and b at fraction t. */
export function misCor(a: string, b: string, t: number): string {
  const A = hexRgb(a);
  const B = hexRgb(b);
  return "#" + A.map((v, i) => hx2(v + (B[i] - v) * t)).join("");
}

export const escCor = (c: string, k: number): string => misCor(c, "#000000", k);
export const claCor = (c: string, k: number): string => misCor(c, "#ffffff", k);

export function rgbaCor(hex: string, a: number): string {
  return `rgba(${hexRgb(hex).join(",")},${clamp(a, 0, 1).toFixed(3)})`;
}
