import { clamp } from "../../core/numbers";
import type { Cor } from "./rim-designs";

// Light and metal of the painted wheels. Everything is a pure function of its arguments.

/** Painters measure millions of pixels, and `Math.hypot` is several times slower. */
export const dist = (x: number, y: number): number => Math.sqrt(x * x + y * y);

/** A pixel of a wheel as its hub sees it: distance, angle and direction. All frames of a sheet share it. */
export interface PixelDaRoda {
  r: number;
  ang: number;
  vx: number;
  vy: number;
}

/** (x, y): centre of the pixel from the hub, art pixels. */
export function pixelEm(x: number, y: number): PixelDaRoda {
  const r = dist(x, y);
  return { r, ang: Math.atan2(y, x), vx: r ? x / r : 0, vy: r ? y / r : 0 };
}

/** Share of the upper-left light that a direction receives. */
export const luzRoda = (nx: number, ny: number): number => nx * -0.55 + ny * -0.83;

/** Brightness of chrome by the vertical part of its direction: sky, the dark band of the horizon, ground. */
export function cromo(vy: number): number {
  if (vy < -0.18) return 232 - (vy + 1) * 40;
  if (vy < 0.02) return 92 + (vy + 0.18) * 140;
  return vy < 0.12 ? 70 : 150 - vy * 50;
}

/** Machined metal of a brightness. */
export function metalRoda(v: number): Cor {
  v = clamp(v, 30, 248);
  return [v, v + 3, v + 8];
}

export const tom = ([r, g, b]: Cor, k: number): Cor => [
  clamp(r * k, 0, 255),
  clamp(g * k, 0, 255),
  clamp(b * k, 0, 255),
];

/** An angle from the centre of the nearest of equal sectors. The first one is centred on angle 0. */
export const setorRoda = (ang: number, setor: number): number => ang - setor * Math.floor(ang / setor + 0.5);

/** Distance into a window, px, and the direction in which its edge looks there: along the tangent and the radius. */
export type Canto = readonly [dentro: number, tangente: number, raio: number];

/**
 * The corner between a window's side edge and its radial edge, rounded by `c`. Distances are positive inside; the
 * signs say where the edges look.
 */
export function cantoJanela(dL: number, sL: number, dR: number, sR: number, c: number): Canto {
  if (dL >= c || dR >= c) return dL < dR ? [dL, sL, 0] : [dR, 0, sR];
  const ax = c - dL;
  const ay = c - dR;
  const h = dist(ax, ay) || 1;
  return [c - h, (sL * ax) / h, (sR * ay) / h];
}
