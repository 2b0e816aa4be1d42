/*
 * Models a racing dashboard and a steering wheel as pairs of material and body, with small pieces
 * set slightly proud of larger ones so that they show. DRAWINGS spreads this record last, so its
 * names win over equal ones elsewhere.
 */
import * as m from "./materials";
import { at, block, both, cut, join, plate, ring, rod, row, spin, within } from "./solids";
import type { Drawing } from "./studio";

/**
 * The display's front lies at z 0.2 + 0.04 = 0.24, and its bars, centred on 0.25 and 0.06 deep,
 * stand out to 0.28. The wheel's yellow mark is a second ring clipped to a block at the top; its
 * 0.215 against the rim's 0.19 keeps it outside the rubber, where equal sizes would make the
 * surfaces coincide.
 */
export const cabin: Record<string, Drawing> = {
  // A competition dash: display, two dials, a row of switches.
  painel_int: {
    from: [-22, 18],
    pieces: [
      [
        m.black,
        join(
          plate("-1.7,-0.75,0.2 -1.7,0.45,0.3 -0.9,0.8,0.4 0.9,0.8,0.4 1.7,0.45,0.3 1.7,-0.75,0.2", 0.4, 0.06),
          at(0, 0.8, 0.1, block(1.9, 0.14, 0.9, 0.06)),
        ),
      ],
      [m.glow(0x0d2a2c), at(-0.35, 0.22, 0.2, block(1.4, 0.66, 0.08, 0.03))],
      [m.glow(0x54e0a0), at(-0.35, 0.4, 0.25, block(1.1, 0.13, 0.06))],
      [m.glow(0xffb43a), at(-0.62, 0.1, 0.25, block(0.5, 0.2, 0.06))],
      [m.white, at(0.95, 0.22, 0.2, rod(0.36, 0.12, "z"))],
      [m.red, at(0.95, 0.22, 0.28, spin("z", 40, block(0.5, 0.1, 0.06)))],
      [m.chrome, at(0.1, -0.45, 0.3, row(4, "x", 0.48, rod(0.09, 0.4, "z")))],
      [m.red, at(-1.25, -0.45, 0.25, rod(0.19, 0.2, "z", 0.04))],
    ],
  },
  // A suede steering wheel: three drilled spokes, a yellow mark on top.
  volante_dir: {
    from: [-24, 14],
    pieces: [
      [m.rubber, ring(1.25, 0.19, "z")],
      [m.yellow, within(ring(1.25, 0.215, "z"), at(0, 1.3, 0, block(0.3, 1, 1)))],
      [
        m.aluminium,
        at(
          0,
          0,
          -0.1,
          cut(
            join(
              both("x", at(0.65, 0.05, 0, block(1.2, 0.4, 0.1))),
              at(0, -0.65, 0, block(0.42, 1.2, 0.1)),
              rod(0.5, 0.12, "z"),
            ),
            both("x", at(0.85, 0.05, 0, rod(0.11, 1, "z"))),
            at(0, -0.85, 0, rod(0.11, 1, "z")),
          ),
        ),
      ],
      [m.black, at(0, 0, 0.02, rod(0.4, 0.2, "z", 0.05))],
      [m.red, at(0, 0, 0.14, rod(0.24, 0.14, "z", 0.05))],
    ],
  },
};
