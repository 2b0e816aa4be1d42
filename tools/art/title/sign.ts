/*
 * Paints the boards over the door with the name on them, then the lamps in front. Boards and
 * letters are laid out in pixels from the sign's corner, while the lamps are given in cm and have
 * just their x projected; scene.ts puts its lights at the same x.
 */
import { rgb } from "../pixels/colour";
import { C } from "./colours";
import type { Easel } from "./easel";
import { FRONT } from "./plan";
import { box } from "./things";
import { front, project } from "./view";

/** Painted by hand on the boards over the door. */
const NAME = "GARAGEM DO BETO";
/**
 * Seven rows to a letter. Every character of NAME, the blank included, is looked up here, so a new
 * name may need new entries.
 */
const LETTERS: Readonly<Record<string, readonly string[]>> = {
  " ": [],
  G: [".###.", "#...#", "#....", "#.###", "#...#", "#...#", ".###."],
  A: [".###.", "#...#", "#...#", "#####", "#...#", "#...#", "#...#"],
  R: ["####.", "#...#", "#...#", "####.", "#.#..", "#..#.", "#...#"],
  E: ["#####", "#....", "#....", "####.", "#....", "#....", "#####"],
  M: ["#...#", "##.##", "#.#.#", "#.#.#", "#...#", "#...#", "#...#"],
  D: ["####.", "#...#", "#...#", "#...#", "#...#", "#...#", "####."],
  O: [".###.", "#...#", "#...#", "#...#", "#...#", "#...#", ".###."],
  B: ["####.", "#...#", "#...#", "####.", "#...#", "#...#", "####."],
  T: ["#####", "..#..", "..#..", "..#..", "..#..", "..#..", "..#.."],
};
const CELL = 3;
/**
 * Five cells of letter and one of gap: 18 pixels.
 */
const STEP = 6 * CELL;

/** Lamps that bend over the sign, cm to the right of the vanishing point. */
export const SIGN_LAMPS = [-102, 8, 118] as const;

export function paintSign(e: Easel): void {
  const [w, h] = [302, 38];
  e.on(front(FRONT));
  e.at(596 - w / 2, 112, () => {
    e.shade(`2,3 ${w + 3},3 ${w + 3},${h + 4} 2,${h + 4}`, 0.6);
    e.on(front(FRONT - 6));
    for (const [y, tall, sticksOut, face] of [
      [0, 13, 0, C.wood],
      [13, 12, 2, rgb(0x7e5536)],
      [25, 13, 0, C.wood],
    ] as const) {
      box(e, -sticksOut, y, w + sticksOut * 1.5, tall, face, C.woodLight, C.woodDark);
      for (let i = 0; i < 9; i++) e.rect(10 + i * 33 + y * 0.7, y + 4 + (i % 3) * 2, 14 + (i % 4) * 3, 1, C.woodDark);
    }
    // The gap after the last letter does not count: 15 * 18 - 3 = 267, which leaves 17.5 on either
    // side in a width of 302, rounded to 18.
    const from = Math.round((w - (NAME.length * STEP - CELL)) / 2);
    // Black first, one pixel down and to the right; the cream on top leaves it showing as an edge.
    for (const [d, colour] of [
      [1, C.black],
      [0, C.cream],
    ] as const)
      for (const [k, letter] of [...NAME].entries())
        e.stamp(from + k * STEP + d, 9 + d, LETTERS[letter], { "#": colour }, CELL);
    for (const x of [5, w - 8]) for (const y of [4, h - 7]) e.rect(x, y, 2, 2, C.steelLight);
  });
  for (const lamp of SIGN_LAMPS)
    e.at(project(lamp, 0, FRONT - 40)[0], 97, () => {
      e.on(front(FRONT - 40));
      e.rect(0, 0, 2, 5, C.black);
      e.shape("-3,4 5,4 10,10 -8,10", C.redDark);
      e.line("-3,4 -8,9", C.red);
      e.glowing();
      e.rect(-6, 10, 14, 2, C.bulb);
    });
}
