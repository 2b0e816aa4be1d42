/*
 * Builds a dome, a sunk face inside it and three dials, the big one last. Its ring is painted over
 * the small dials and so covers their edges where they meet.
 */
import { Relief, rgb } from "../relief";
import { slots } from "../fittings";
import { box, disc, grown, oval, type Solid, within } from "../solids";
import { grained } from "../stuffs";
import { wellsOf } from "../wells";

const GREY = rgb(0x7b7772);

/** A dome of light grey plastic around one huge dial, two small ones leaning on it. */
export function lince(): Relief {
  const { wide, wells } = wellsOf("lince");
  const [speed, revs, fuel] = wells;
  const b = new Relief(wide);
  // Half an oval that stands on straight sides.
  const arch = (inset: number, foot: number): Solid => {
    // Below 0.65 the oval is asked at its widest row, so its sides run straight down. The box cuts
    // them off at the foot, and starts at -1 to leave the top of the oval alone.
    const top = oval(speed.x, 0.65, wide / 2 - inset, 0.65 - inset);
    return within((x, y) => top(x, Math.min(y, 0.65)), box(inset, -1, wide - inset, foot, 0.05));
  };
  const dome = arch(0, 0.99);
  b.flat(dome, rgb(0x12110f)).mould(grown(dome, -0.008), grained(GREY, 0.07), 0.05, { shine: 0.35 });
  b.mould(arch(0.07, 0.91), grained(rgb(0x24221f), 0.12), 0.03, { sunk: true });
  for (const side of [-1, 1]) {
    const x = speed.x + side * 0.66;
    slots(b, [x - 0.1, 0.925], [x + 0.1, 0.965], 1, { thick: 0.01 });
  }
  for (const { x, y, r } of [revs, fuel]) {
    b.bead(disc(x, y, r + 0.034), 0.04, rgb(0xa8a49d));
    b.flat(disc(x, y, r), rgb(0x121212));
  }
  const ring = disc(speed.x, speed.y, speed.r + 0.072);
  // Held within the dome, the dark rim can't stick out past the outline of the plate.
  b.shadow(ring, 0.05, 0.7).flat(within(grown(ring, 0.007), dome), rgb(0x1c1a18));
  b.mould(within(ring, grown(dome, -0.02)), rgb(0x6f6c67), 0.045, { shine: 0.45 });
  b.mould(disc(speed.x, speed.y, speed.r + 0.018), rgb(0x4a4742), 0.02, { sunk: true });
  b.flat(disc(speed.x, speed.y, speed.r), rgb(0xdbd9d3));
  return b;
}
