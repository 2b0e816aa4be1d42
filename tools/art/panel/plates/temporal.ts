/*
 * Sets a glass into a hood of nearly the same outline, then puts dial rings, lamp boxes and the
 * check panel on the glass. The panel's drawing comes last because its opening would cover it.
 */
import { Relief, rgb } from "../relief";
import { opening, ringed } from "../fittings";
import { box, grown, polygon } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

const PRINT = rgb(0x5b8f66);

/** The car seen from above, for its open doors and dead bulbs. */
const CAR = [
  "...###########...",
  ".##....#...#..##.",
  "#......#...#....#",
  "#.#....#...#..#.#",
  "#.#....#...#..#.#",
  "#......#...#....#",
  ".##....#...#..##.",
  "...###########...",
];

/** A wide executive hood, all dials in one row over the check panel. */
export function temporal(): Relief {
  const { wide, wells } = wellsOf("temporal");
  const b = new Relief(wide);
  const middle = wide / 2;
  const hood = polygon(
    [
      [0.06, 0.16],
      [0.45, 0.06],
      [wide - 0.45, 0.06],
      [wide - 0.06, 0.16],
      [wide - 0.06, 0.94],
      [0.06, 0.94],
    ],
    0.055,
  );
  b.flat(hood, rgb(0x050607)).mould(grown(hood, -0.007), grained(rgb(0x2d3233), 0.13), 0.045);
  const glass = polygon(
    [
      [0.1, 0.21],
      [0.47, 0.11],
      [wide - 0.47, 0.11],
      [wide - 0.1, 0.21],
      [wide - 0.1, 0.9],
      [0.1, 0.9],
    ],
    0.02,
  );
  opening(b, glass, rgb(0x090b0b), 0.014, rgb(0x1c2021));
  for (const well of wells) ringed(b, well, 0.016, rgb(0x8f959c), 0.014);

  // Lengths, not shares of the width: 0.24 + 2.159 and 0.384 + 2.015 both make 2.399, so the pairs
  // mirror each other only on a plate about 2.4 wide.
  for (const x of [0.24, 0.384, 2.015, 2.159]) {
    opening(b, box(x - 0.062, 0.83, x + 0.062, 0.928, 0.01), rgb(0x050606), 0.006, rgb(0x1c2021));
  }
  opening(b, box(middle - 0.3, 0.775, middle + 0.3, 0.92, 0.012), rgb(0x060908), 0.008, rgb(0x24292a));
  // 17 by 8 cells of 0.0125 make 0.2125 by 0.1, centred in the opening, as 0.8475 is halfway from
  // 0.775 to 0.92.
  b.stamp(CAR, middle, 0.8475, 0.0125, PRINT);
  for (const side of [-1, 1])
    b.flat(box(middle + side * 0.2 - 0.05, 0.84, middle + side * 0.2 + 0.05, 0.855), PRINT, 0.6);
  return b;
}
