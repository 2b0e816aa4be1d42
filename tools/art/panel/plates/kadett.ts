/*
 * Builds a chrome frame with a sunk grey face, then works the large dials, the two boxes and the
 * knobs into it. The knobs hang on the first two wells, 0.42 to the right of one and to the left
 * of the other.
 */
import { Relief, rgb } from "../relief";
import { knob, opening } from "../fittings";
import { box, disc, grown } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

const SMOKE = rgb(0x24272b);

/** Smoked grey in a chrome frame; the lamps sit in two dark boxes. */
export function kadett(): Relief {
  const { wide, wells } = wellsOf("kadett");
  const b = new Relief(wide);
  const frame = box(0, 0, wide, 1, 0.09);
  b.flat(frame, rgb(0x060607));
  b.bead(grown(frame, -0.01), 0.034, rgb(0xe2e5ea));
  b.mould(grown(frame, -0.042), grained(SMOKE, 0.08), 0.03, { sunk: true });

  for (const { x, y, r } of wells) {
    if (r < 0.2) continue;
    b.mould(disc(x, y, r + 0.035), rgb(0x33373c), 0.03, { sunk: true });
    // It reaches from 0.008 outside the dial's radius to 0.004 inside, over the sunk ring painted
    // just before.
    b.bead(disc(x, y, r + 0.008), 0.012, rgb(0x8b9097));
  }
  const middle = wide / 2;
  opening(b, box(middle - 0.2, 0.17, middle + 0.2, 0.48, 0.02), rgb(0x101214), 0.012, rgb(0x3a3f44));
  opening(b, box(middle - 0.25, 0.525, middle + 0.25, 0.9, 0.02), rgb(0x101214), 0.012, rgb(0x3a3f44));
  knob(b, [wells[0].x + 0.42, 0.85], 0.026, rgb(0x1a1b1e), null);
  knob(b, [wells[1].x - 0.42, 0.85], 0.026, rgb(0x1a1b1e), null);
  return b;
}
