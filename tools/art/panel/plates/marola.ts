/*
 * Melts two discs into a roof for the hood, lays a silver trim of the same build on it, then sinks
 * the dials and adds the openings. The discs of the trim are 0.075 smaller than those of the hood,
 * so black plastic stays visible round the silver.
 */
import { Relief, rgb } from "../relief";
import { opening, ringed } from "../fittings";
import { box, disc, grown, join, melt, polygon } from "../solids";
import { brushed, grained } from "../stuffs";
import { wellsOf } from "../wells";

const SILVER = rgb(0xa9adb4);

/** Two silver tunnels grown out of a soft black dashboard. */
export function marola(): Relief {
  const { wide, wells } = wellsOf("marola");
  const [revs, speed, heat] = wells;
  const b = new Relief(wide);
  const roof = polygon(
    [
      [0.2, 0.3],
      [0.75, 0.13],
      [wide - 0.75, 0.13],
      [wide - 0.2, 0.3],
      [wide - 0.16, 0.83],
      [0.16, 0.83],
    ],
    0.12,
  );
  const hood = melt(roof, join(disc(revs.x, revs.y, 0.46), disc(speed.x, speed.y, 0.46)), 0.12);
  b.flat(hood, rgb(0x060608)).mould(grown(hood, -0.007), grained(rgb(0x26272d), 0.14), 0.05);

  // The box runs from centre to centre, so revs has to stand left of speed; a negative width would
  // leave nothing between the tunnels.
  const trim = melt(
    join(disc(revs.x, revs.y, 0.385), disc(speed.x, speed.y, 0.385)),
    box(revs.x, 0.055, speed.x, 0.83, 0.06),
    0.05,
  );
  b.flat(grown(trim, 0.008), rgb(0x08080a)).mould(trim, brushed(SILVER, 0.05), 0.03, { shine: 0.5 });
  for (const well of [revs, speed]) {
    b.mould(disc(well.x, well.y, well.r + 0.058), rgb(0x17181c), 0.04, { sunk: true });
    b.bead(disc(well.x, well.y, well.r + 0.016), 0.022, rgb(0xe2e5ea));
  }
  const middle = wide / 2;
  opening(b, box(middle - 0.185, 0.46, middle + 0.185, 0.655, 0.03), rgb(0x0b0b0e), 0.012, rgb(0x5c6068));
  ringed(b, heat, 0.014, rgb(0xe2e5ea), 0.01);
  opening(b, box(middle - 0.215, 0.845, middle + 0.215, 0.945, 0.03), rgb(0x0b0b0e), 0.01);
  return b;
}
