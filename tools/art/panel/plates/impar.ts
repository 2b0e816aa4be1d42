/*
 * Lays brown plastic over a dark hood, then adds frames for two large dials, backings for two
 * small ones, and the tiles. The wells are taken by position, so their order in the table of
 * instruments decides which dial gets which frame.
 */
import { Relief, rgb } from "../relief";
import { opening } from "../fittings";
import { box, disc, grown } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

const BROWN = rgb(0x4a3a2c);
const LINE = rgb(0xc9741a);

/** Brown plastic with hard corners: every dial has its own square, and the lamps a column of tiles. */
export function impar(): Relief {
  const { wide, wells } = wellsOf("impar");
  const [speed, revs, fuel, heat] = wells;
  const b = new Relief(wide);
  const hood = box(0, 0, wide, 1, 0.03);
  b.flat(hood, rgb(0x0a0705)).mould(grown(hood, -0.007), grained(BROWN, 0.13), 0.04);

  for (const { x, y, r } of [speed, revs]) {
    const cell = box(x - 0.455, 0.07, x + 0.455, 0.935, 0.02);
    opening(b, cell, rgb(0x0d0c0c), 0.016, rgb(0x2c221a));
    b.flat(box(x - 0.43, 0.094, x + 0.43, 0.1), LINE, 0.9);
    b.bead(disc(x, y, r + 0.006), 0.01, rgb(0x84807a));
  }
  // The backing covers the dial's top but ends 0.055 below its centre.
  for (const { x, y, r } of [fuel, heat]) {
    b.flat(box(x - r - 0.05, y - r - 0.002, x + r + 0.05, y + 0.055, 0.012), rgb(0x1a1918));
  }
  const middle = wide / 2;
  // Centres are at least 0.12 apart and tiles 0.1 tall, which leaves 0.02 or more between them.
  for (const y of [0.14, 0.26, 0.385, 0.505, 0.625, 0.75]) {
    opening(b, box(middle - 0.075, y - 0.05, middle + 0.075, y + 0.05, 0.006), rgb(0x0d0c0c), 0.007, rgb(0x2c221a));
  }
  b.flat(box(middle - 0.07, 0.85, middle + 0.07, 0.862), LINE).flat(
    box(middle - 0.07, 0.88, middle + 0.07, 0.892),
    LINE,
    0.6,
  );
  return b;
}
