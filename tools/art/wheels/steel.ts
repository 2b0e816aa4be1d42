/*
 * Paints a steel wheel in flat rings: `steelWheel` measures each pixel centre's distance and takes
 * its colour from `tyre` or `rim`.
 */
import { type Picture, picture } from "../pixels/png";
import type { Rgb } from "../bodywork/canvas";

/** Rim radius as a share of the tyre's. */
export const RIM = 0.66;

/** A tyre on a pressed steel rim with `holes` slots, lit evenly because it turns. */
export function steelWheel(radius: number, holes: number): Picture {
  const size = Math.round(radius * 2);
  const pic = picture(size, size);
  const c = size / 2;
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      const dx = x + 0.5 - c;
      const dy = y + 0.5 - c;
      const d = Math.hypot(dx, dy) / c;
      if (d > 1) continue;
      // `rim` gets its own 0..1 scale: 0.33 of the tyre's radius becomes 0.5.
      const colour = d > RIM ? tyre(d) : rim(d / RIM, Math.atan2(dy, dx), holes);
      pic.data.set([...colour, 255], (y * size + x) * 4);
    }
  }
  return pic;
}

/**
 * The first match wins, so the limits must fall from line to line.
 */
const tyre = (d: number): Rgb => {
  if (d > 0.95) return [26, 26, 30];
  if (d > 0.91) return [40, 40, 45];
  if (d > 0.8) return [34, 34, 39];
  if (d > 0.765) return [52, 52, 58];
  return d > 0.7 ? [36, 36, 41] : [22, 22, 26];
};

function rim(d: number, angle: number, holes: number): Rgb {
  if (d > 0.93) return [196, 200, 206];
  if (d > 0.87) return [118, 122, 130];
  if (d > 0.8) return [88, 92, 100];
  // Place within a sector, 0..1. Adding `holes` keeps it positive for negative angles. With 8
  // holes a slot is centred at 11.25°, where 0.25 + 0.25 makes 0.5.
  const turn = ((angle / (2 * Math.PI)) * holes + holes + 0.25) % 1;
  if (d > 0.5 && d < 0.72 && Math.abs(turn - 0.5) < 0.2) return [30, 30, 35];
  if (d > 0.46) return [164, 168, 176];
  if (d > 0.4) return [126, 130, 138];
  if (d > 0.2) return [176, 180, 186];
  return d > 0.14 ? [96, 100, 108] : [142, 146, 154];
}
