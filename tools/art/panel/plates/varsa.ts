/*
 * Melts two discs into a roof, stands the metal panel in the middle and paints both dials last, so
 * their chrome lies over the panel wherever they touch.
 */
import { Relief, rgb } from "../relief";
import { button, opening } from "../fittings";
import { box, disc, grown, melt, polygon } from "../solids";
import { brushed, grained } from "../stuffs";
import { wellsOf } from "../wells";

/** Two deep wells in thick chrome, the computer's screen in a metal frame between them. */
export function varsa(): Relief {
  const { wide, wells } = wellsOf("varsa");
  const [revs] = wells;
  const b = new Relief(wide);
  // Takes height and radius from the first well, so a change there moves both dials; only the
  // place across is set here.
  const speed = { ...revs, x: 0.7719 * wide };
  const middle = wide / 2;

  const roof = polygon(
    [
      [0.12, 0.2],
      [0.7, 0.09],
      [wide - 0.7, 0.09],
      [wide - 0.12, 0.2],
      [wide - 0.12, 0.88],
      [0.12, 0.88],
    ],
    0.085,
  );
  const hood = melt(melt(roof, disc(revs.x, revs.y, 0.48), 0.1), disc(speed.x, speed.y, 0.48), 0.1);
  b.flat(hood, rgb(0x060608)).mould(grown(hood, -0.007), grained(rgb(0x232429), 0.15), 0.05);

  const panel = box(middle - 0.265, 0.155, middle + 0.265, 0.93, 0.05);
  b.shadow(panel, 0.03, 0.6).flat(grown(panel, 0.007), rgb(0x060608));
  b.mould(panel, brushed(rgb(0x6a6e76), 0.07), 0.02, { shine: 0.7 });
  opening(b, box(middle - 0.212, 0.208, middle + 0.212, 0.772, 0.012), rgb(0x05060a), 0.01, rgb(0x2a2c31));
  for (const side of [-1, 1]) button(b, [middle + side * 0.115, 0.852], [0.19, 0.085], null);

  // From the outside in: a dark rim at 0.088 beyond the radius, chrome from 0.08 to 0.038, and a
  // sunk wall from 0.04. The last disc covers the wall's inner end.
  for (const { x, y, r } of [revs, speed]) {
    b.flat(disc(x, y, r + 0.088), rgb(0x060608));
    b.bead(disc(x, y, r + 0.08), 0.042, rgb(0xeceef2));
    b.mould(disc(x, y, r + 0.04), rgb(0x1b1c20), 0.045, { sunk: true });
    b.flat(disc(x, y, r), rgb(0x08090b));
  }
  return b;
}
