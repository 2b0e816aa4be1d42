import { type Rgb, rgb } from "../pixels/colour";
import { corners } from "../pixels/shapes";
import type { Sketch } from "./sketch";

const PIPE: readonly Rgb[] = [0x8f94a8, 0xf4f6fb, 0xc9cedb, 0x9aa0b4, 0x5b6078, 0x3c4058, 0x7b8198].map(rgb);
const FLAME = { red: rgb(0xe0433a), orange: rgb(0xff8a2c), yellow: rgb(0xffd257), white: rgb(0xfff8dc) };

/** A pipe whose mouth is at `mouth`; it comes from the right and spits fire to the left. */
export function exhaust(s: Sketch, mouth: number, from: number, y: number, clamps: readonly number[] = []): void {
  flame(s, mouth + 4, y);
  for (let x = mouth + 2; x < from; x++) for (const [k, c] of PIPE.entries()) s.set(x, y + k, c);
  s.rect(mouth, y - 1, 6, 9, PIPE[3]);
  s.rect(mouth, y - 1, 6, 2, PIPE[1]);
  s.rect(mouth, y + 6, 6, 2, PIPE[5]);
  s.rect(mouth, y - 1, 1, 9, PIPE[5]);
  for (const x of clamps) {
    s.rect(x, y - 1, 4, 9, PIPE[4]);
    s.rect(x, y, 4, 1, PIPE[1]);
  }
}

/** From the red tongues to the white heart; the corners count from the mouth. */
const TONGUES: readonly (readonly [c: Rgb, corners: string])[] = [
  [FLAME.red, "0,-2 -10,-3 -20,-1 -28,-4 -24,1 -38,2 -26,5 -32,9 -18,8 -8,10 0,9"],
  [FLAME.orange, "0,-1 -10,-1 -20,1 -30,3 -20,5 -22,7 -10,7 0,8"],
  [FLAME.yellow, "0,0 -10,1 -22,3 -10,6 0,7"],
  [FLAME.white, "0,1 -10,3 0,6"],
];

function flame(s: Sketch, x0: number, y0: number): void {
  for (const [c, shape] of TONGUES)
    s.fill(
      corners(shape).map(([x, y]) => [x0 + x, y0 + y] as const),
      c,
    );
}
