/*
 * Paints a hood with an opening in the middle, four buttons down each side, and rings round the
 * dials larger than 0.2. Both columns use the same steps, mirrored across the width.
 */
import { Relief, rgb } from "../relief";
import { button, opening, ringed, SIGNS } from "../fittings";
import { grown, polygon } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

const { fan, fog, hazard, lamp, window: pane, wiper } = SIGNS;

/** A grained hood with a column of push buttons at either side. */
export function vwq(): Relief {
  const { wide, wells } = wellsOf("vwq");
  const b = new Relief(wide);
  const hood = polygon(
    [
      [0.1, 0.055],
      [wide - 0.1, 0.055],
      [wide - 0.05, 0.945],
      [0.05, 0.945],
    ],
    0.045,
  );
  b.flat(hood, rgb(0x060608)).mould(grown(hood, -0.007), grained(rgb(0x2b2c31)), 0.035);
  opening(
    b,
    polygon(
      [
        [0.35, 0.055],
        [wide - 0.35, 0.055],
        [wide - 0.32, 0.935],
        [0.32, 0.935],
      ],
      0.02,
    ),
    rgb(0x0b0b0e),
  );
  // Each step down moves a button 0.009 outwards, from 0.205 to 0.178, while y goes from 0.2 to
  // 0.8; the column leans with the hood's slanted side.
  [lamp, fog, pane, hazard].forEach((sign, n) => {
    button(
      b,
      [0.205 - n * 0.009, 0.2 + n * 0.2],
      [0.17, 0.165],
      sign,
      sign === hazard ? { colour: rgb(0xe0433a) } : {},
    );
  });
  // The nulls stand for buttons without a sign and keep this column at four.
  [fan, wiper, null, null].forEach((sign, n) => {
    button(b, [wide - 0.205 + n * 0.009, 0.2 + n * 0.2], [0.17, 0.165], sign);
  });
  for (const well of wells) if (well.r > 0.2) ringed(b, well, 0.013, rgb(0x9ba0a8), 0.016);
  return b;
}
