/*
 * Lays a metal sheet on a plastic frame, then rings every dial and adds a screw near each corner.
 */
import { Relief, rgb } from "../relief";
import { ringed, screw } from "../fittings";
import { box, grown } from "../solids";
import { brushed, grained } from "../stuffs";
import { wellsOf } from "../wells";

/** A sheet of dark aluminium, screwed into a plain plastic frame. */
export function padrao(): Relief {
  const { wide, wells } = wellsOf("padrao");
  const b = new Relief(wide);
  const frame = box(0, 0, wide, 1, 0.1);
  b.flat(frame, rgb(0x060608)).mould(grown(frame, -0.007), grained(rgb(0x292a2f)), 0.035);
  const sheet = box(0.045, 0.045, wide - 0.045, 0.955, 0.07);
  // The dark copy, 0.008 larger, shows as a seam round the sheet.
  b.flat(grown(sheet, 0.008), rgb(0x060608)).mould(sheet, brushed(rgb(0x35373d), 0.07), 0.01);
  for (const well of wells) {
    // Dials of 0.2 or less get their ring 0.02 further out, through a copy that leaves the well
    // unchanged.
    if (well.r > 0.2) ringed(b, well, 0.018, rgb(0xb9bdc5), 0.012);
    else ringed(b, { ...well, r: well.r + 0.02 }, 0.012, rgb(0x9ba0a8), 0.008);
  }
  for (const [x, y, turn] of [
    [0.11, 0.11, 0.3],
    [0.11, 0.89, 1.4],
    [wide - 0.11, 0.11, 2.2],
    [wide - 0.11, 0.89, 0.9],
  ]) {
    screw(b, [x, y], 0.02, turn, rgb(0x8d9199));
  }
  return b;
}
