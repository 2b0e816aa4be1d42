/*
 * Layers the plate from a dark outline inwards, then sets rings, openings and screws on it. The
 * second well places the hump, both openings and the screws, so these move together.
 */
import { Relief, rgb } from "../relief";
import { opening, ringed, screw } from "../fittings";
import { box, grown, melt } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

/** Crackle paint in an aluminium strip, with a hump over the thermometer. */
export function chevette(): Relief {
  const { wide, wells } = wellsOf("chevette");
  const b = new Relief(wide);
  const middle = wells[1].x;
  const outside = melt(box(0, 0.07, wide, 0.985, 0.457), box(middle - 0.33, 0.005, middle + 0.33, 0.5, 0.07), 0.08);
  b.flat(outside, rgb(0x060607));
  b.bead(grown(outside, -0.008), 0.028, rgb(0xc4c8ce));
  // The bead runs from 0.008 to 0.036 inside the outline and this part begins at 0.034, so they
  // overlap by 0.002 and no gap shows.
  b.mould(grown(outside, -0.034), grained(rgb(0x1d1d20), 0.3), 0.03, { sunk: true });
  ringed(b, wells[0], 0.014, rgb(0xb4b8bf), 0.012);
  ringed(b, wells[2], 0.014, rgb(0xb4b8bf), 0.012);

  opening(b, box(middle - 0.255, 0.09, middle + 0.255, 0.41, 0.04), rgb(0x0a0a0c));
  opening(b, box(middle - 0.21, 0.435, middle + 0.21, 0.86, 0.04), rgb(0x0a0a0c));
  screw(b, [middle - 0.16, 0.915], 0.016, 0.4);
  screw(b, [middle + 0.16, 0.915], 0.016, 1.2);
  return b;
}
