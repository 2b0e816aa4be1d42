import type { Rgb } from "./canvas";
import { mirrored } from "./gloss";

/**
 * The look of a part across its height: `v` runs from 0 at its upper edge to 1 at its lower one. A colour, or a number
 * for painted metal of that brightness.
 */
export type Material = (v: number, x: number, y: number) => Rgb | number;

const bands =
  (...rows: [upTo: number, colour: Rgb][]): Material =>
  (v) =>
    (rows.find(([upTo]) => v <= upTo) ?? rows[rows.length - 1])[1];

export const RUBBER: Rgb = [22, 22, 26];

/** Light, almost black, light again. No pixel is as bright as a lamp. */
export const chrome = bands(
  [0.12, [142, 148, 158]],
  [0.34, [180, 182, 184]],
  [0.44, [150, 156, 166]],
  [0.58, [54, 56, 66]],
  [0.74, [112, 108, 106]],
  [0.88, [156, 154, 152]],
  [1, [84, 84, 92]],
);

export const steel = bands([0.2, [146, 150, 156]], [0.6, [116, 120, 128]], [1, [78, 80, 88]]);

export const plastic = bands(
  [0.1, [56, 56, 63]],
  [0.26, [84, 84, 93]],
  [0.4, [58, 58, 65]],
  [0.85, [46, 46, 52]],
  [1, [42, 42, 47]],
);

/** The grey, faded plastic of bumpers on cheap cars. */
export const greyPlastic = bands(
  [0.1, [92, 92, 98]],
  [0.28, [126, 126, 132]],
  [0.45, [102, 102, 108]],
  [0.85, [84, 84, 90]],
  [1, [66, 66, 72]],
);

export const rubber: Material = () => RUBBER;

/** Matt black metal: grilles, frames, the underside. */
export const black = bands([0.2, [52, 52, 58]], [1, [42, 42, 47]]);

/** A painted part with a rounding of its own, from `top` to `bottom` tilt. */
export const painted =
  (top = 0.8, bottom = -0.5): Material =>
  (v) =>
    mirrored(
      v < 0.25
        ? top + ((0.15 - top) * v) / 0.25
        : v < 0.7
          ? 0.15 - (v - 0.25) * 0.35
          : bottom * ((v - 0.7) / 0.3) ** 1.3,
    );

/** Windscreen or rear glass seen along its edge. Glass tones proper are kept for windows that show the cabin. */
export const glassEdge: Material = (v) => (v < 0.3 ? [104, 116, 126] : v < 0.55 ? [62, 70, 80] : [36, 40, 48]);

/** Wood-look film on the sides of estates. */
export const wood: Material = (v, x, y) =>
  (y + Math.floor(x / 23)) % 5 === 0 ? [92, 58, 36] : v < 0.12 ? [142, 98, 60] : [118, 78, 48];
