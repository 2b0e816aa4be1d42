import type { Family } from "../family";
import { fewerColours } from "../pixels/palette";
import { type Picture, picture } from "../pixels/png";
import { PLATES } from "./plates";

type Rgb = readonly [number, number, number];
const rgb = (hex: number): Rgb => [hex >> 16, (hex >> 8) & 255, hex & 255];

/** Three times the largest size in which the game shows it, smoothed. */
const W = 418;
const H = 200;

interface Plate {
  /** Distance to the picture's edge and corner radius, px. */
  inset: number;
  r: number;
  /** Colour at the top and at the bottom. */
  top: Rgb;
  bottom: Rgb;
}

/** From the outside inwards: edge, lit rim, body, groove, face. */
const CASE: readonly Plate[] = [
  { inset: 0, r: 26, top: rgb(0x050506), bottom: rgb(0x050506) },
  { inset: 4, r: 23, top: rgb(0x565a66), bottom: rgb(0x1d1e24) },
  { inset: 8, r: 20, top: rgb(0x33363f), bottom: rgb(0x24262c) },
  { inset: 13, r: 16, top: rgb(0x060608), bottom: rgb(0x060608) },
  { inset: 16, r: 14, top: rgb(0x17181d), bottom: rgb(0x0d0e11) },
];

/** How far inside a rounded rectangle a point is, px; negative outside. */
function depth(x: number, y: number, inset: number, r: number): number {
  const dx = Math.abs(x - W / 2) - (W / 2 - inset - r);
  const dy = Math.abs(y - H / 2) - (H / 2 - inset - r);
  return r - Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) - Math.min(Math.max(dx, dy), 0);
}

const mix = (a: Rgb, b: Rgb, t: number): Rgb => [0, 1, 2].map((i) => a[i] + (b[i] - a[i]) * t) as unknown as Rgb;

/** The face of the lambda readout; the game paints lamps, window and name over it. */
function lambdaPlate(): Picture {
  const pic = picture(W, H);
  for (let y = 0; y < H; y++) {
    for (let x = 0; x < W; x++) {
      let colour: Rgb = [0, 0, 0];
      let alpha = 0;
      for (const { inset, r, top, bottom } of CASE) {
        const cover = Math.min(1, Math.max(0, depth(x + 0.5, y + 0.5, inset, r) + 0.5));
        if (cover === 0) break;
        colour = alpha === 0 ? top : colour;
        colour = mix(colour, mix(top, bottom, y / H), cover);
        alpha = Math.max(alpha, cover);
      }
      if (alpha >= 0.5) pic.data.set([...colour.map(Math.round), 255], (y * W + x) * 4);
    }
  }
  return pic;
}

const COLOURS = 120;

export const panel: Family = {
  name: "instruments",
  draw(out) {
    out.png("v2/painel/ap_lambda.png", lambdaPlate());
    for (const [style, plate] of Object.entries(PLATES)) {
      out.png(`v2/painel/q_${style}.png`, fewerColours(plate().develop(), COLOURS));
    }
    return [];
  },
};
