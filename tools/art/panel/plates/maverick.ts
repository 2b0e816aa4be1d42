/*
 * Lays a padded surround, a chrome bead and a brushed fascia over each other, then fits the
 * grille, a ring for every dial and the screws.
 */
import { Relief, rgb } from "../relief";
import { ringed, screw, slots } from "../fittings";
import { box, grown } from "../solids";
import { brushed, grained } from "../stuffs";
import { wellsOf } from "../wells";

/** Brushed metal in a padded dashboard, three chromed dials and a grille. */
export function maverick(): Relief {
  const { wide, wells } = wellsOf("maverick");
  const b = new Relief(wide);
  const pad = box(0, 0, wide, 1, 0.1);
  b.flat(pad, rgb(0x060607)).mould(grown(pad, -0.007), grained(rgb(0x1c1c1f), 0.25), 0.05);
  const fascia = box(0.06, 0.06, wide - 0.06, 0.94, 0.05);
  b.bead(grown(fascia, 0.014), 0.02, rgb(0xd6d9de));
  // Covers the inner 0.006 of the bead, so 0.014 of its 0.02 stays visible.
  b.mould(fascia, brushed(rgb(0x4a4d53), 0.09), 0.012, { sunk: true });
  const middle = wide / 2;
  slots(b, [middle - 0.15, 0.15], [middle + 0.15, 0.45], 6, { thick: 0.022, under: rgb(0x7c8087) });
  for (const well of wells) ringed(b, well, 0.022, rgb(0xe2e5ea), 0.012);
  // The index varies the turns: 0.3 and 1.7 on the left, 1.3 and 0.7 on the right.
  for (const [i, x] of [0.12, wide - 0.12].entries()) {
    screw(b, [x, 0.12], 0.018, 0.3 + i, rgb(0x9a9fa7));
    screw(b, [x, 0.88], 0.018, 1.7 - i, rgb(0x9a9fa7));
  }
  return b;
}
