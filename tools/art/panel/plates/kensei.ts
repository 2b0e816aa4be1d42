/*
 * Stacks the plate from the back: body, arch with its glass, wings, and last the pod that holds
 * the first well. The pod overlaps what is already there, so it has to stay at the end.
 */
import { Relief, rgb } from "../relief";
import { opening } from "../fittings";
import { box, disc, grown, join, polygon, type Spot, within } from "../solids";
import { brushed, grained } from "../stuffs";
import { wellsOf } from "../wells";

const SILVER = rgb(0xb4b8c0);

/** A visor of smoked red glass for the digits; below it the tachometer between two wings. */
export function kensei(): Relief {
  const { wide, wells } = wellsOf("kensei");
  const [{ x, y, r }] = wells;
  const b = new Relief(wide);
  const middle = wide / 2;
  // Mirroring reverses the order of the corners, but polygon counts edge crossings, so the inside
  // stays the same.
  const mirrored = (spots: readonly Spot[]): Spot[] => spots.map(([sx, sy]) => [wide - sx, sy]);

  const body = polygon(
    [
      [0.2, 0.42],
      [wide - 0.2, 0.42],
      [wide - 0.06, 0.94],
      [0.06, 0.94],
    ],
    0.055,
  );
  b.flat(body, rgb(0x060608)).mould(grown(body, -0.007), grained(rgb(0x25262b), 0.14), 0.04);

  // Part of a large circle, like the bars behind it.
  const arch = within(disc(middle, 1.72, 1.715), box(middle - 0.76, -1, middle + 0.76, 0.335, 0.05));
  // A shadow darkens whatever is already painted, so it goes before the part that casts it.
  b.shadow(arch, 0.06, 0.6).flat(arch, rgb(0x060608));
  b.mould(grown(arch, -0.007), grained(rgb(0x2a2b31), 0.12), 0.035);
  // Sharing the arch's centre keeps the curves parallel: 1.715 - 1.675 leaves a rim of 0.04 at the
  // top.
  const glass = within(disc(middle, 1.72, 1.675), box(middle - 0.71, -1, middle + 0.71, 0.298, 0.03));
  opening(b, glass, rgb(0x0e0304), 0.008, rgb(0x3a0d10));

  const wing: Spot[] = [
    [0.19, 0.455],
    [0.72, 0.425],
    [0.72, 0.88],
    [0.12, 0.88],
  ];
  for (const side of [wing, mirrored(wing)]) {
    const plate = polygon(side, 0.025);
    b.bead(grown(plate, 0.014), 0.018, SILVER);
    b.mould(plate, brushed(rgb(0x15161a), 0.12), 0.014, { sunk: true });
  }
  const pod = join(disc(x, y, r + 0.075), box(x - 0.2, y, x + 0.2, 0.985, 0.04));
  b.shadow(pod, 0.05, 0.7).flat(pod, rgb(0x060608));
  b.mould(grown(pod, -0.006), grained(rgb(0x2a2b31), 0.12), 0.03);
  b.bead(disc(x, y, r + 0.022), 0.028, SILVER);
  // Trims the bead, which reaches 0.006 into the dial.
  b.flat(disc(x, y, r), rgb(0x000000));
  return b;
}
