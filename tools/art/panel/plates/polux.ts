/*
 * Paints the hood, its large opening and the funnels of the large dials, then stands the column
 * over the middle. Small wells get no funnel.
 */
import { Relief, rgb } from "../relief";
import { funnel, opening } from "../fittings";
import { box, grown } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

/** Rounded charcoal plastic; the small gauges stand in a raised column. */
export function polux(): Relief {
  const { wide, wells } = wellsOf("polux");
  const b = new Relief(wide);
  const hood = box(0, 0, wide, 1, 0.42);
  b.flat(hood, rgb(0x060608)).mould(grown(hood, -0.007), grained(rgb(0x33343a), 0.12), 0.045);
  opening(b, box(0.075, 0.065, wide - 0.075, 0.935, 0.4), rgb(0x0c0c0f), 0.012, rgb(0x26272c));
  for (const well of wells) if (well.r > 0.2) funnel(b, well, 0.045, rgb(0x2a2b31));

  const middle = wide / 2;
  const column = box(middle - 0.252, 0.025, middle + 0.252, 0.975, 0.07);
  // Comes after the funnels so that its shadow falls on them too, and before the column's own
  // paint, which would otherwise be darkened.
  b.shadow(column, 0.04, 0.7).flat(column, rgb(0x060608));
  b.mould(grown(column, -0.006), grained(rgb(0x2b2c32), 0.1), 0.028);
  opening(b, box(middle - 0.222, 0.055, middle + 0.222, 0.655, 0.04), rgb(0x0b0b0e), 0.01);
  opening(b, box(middle - 0.222, 0.673, middle + 0.222, 0.76, 0.02), rgb(0x0b0b0e), 0.008);
  return b;
}
