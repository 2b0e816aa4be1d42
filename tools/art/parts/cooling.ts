import * as m from "./materials";
import { around, at, bend, block, both, cut, join, melt, pipe, ring, rod, row, spin } from "./solids";
import type { Drawing } from "./studio";

/** A plastic bottle with a bevelled shoulder, its cap and its label. */
const bottle = (body: m.Material, cap: m.Material, label: m.Material): Drawing["pieces"] => [
  [body, join(block(1.5, 2, 0.8, 0.16), at(-0.18, 1.1, 0, block(0.95, 0.5, 0.6, 0.16)))],
  [cap, at(-0.3, 1.5, 0, rod(0.28, 0.42, "y", 0.05))],
  [label, at(0, -0.25, 0.41, block(1.14, 0.95, 0.06, 0.02))],
];

/** What keeps an engine cool and oiled. */
export const cooling: Record<string, Drawing> = {
  // A radiator: dark core, bright tanks at its sides, the cap on top.
  radiador: {
    from: [-14, 10],
    pieces: [
      [m.black, block(2.1, 1.8, 0.3)],
      [m.castAluminium, at(0, 0, 0.16, row(7, "x", 0.29, block(0.1, 1.8, 0.06)))],
      [m.aluminium, both("x", at(1.2, 0, 0, block(0.36, 2.05, 0.5, 0.08)))],
      [m.brass, at(1.2, 1.12, 0, rod(0.24, 0.2, "y", 0.03))],
      [m.castIron, join(at(-1.2, 0.62, 0.4, rod(0.17, 0.5, "z")), at(1.2, -0.66, 0.4, rod(0.17, 0.5, "z")))],
    ],
  },
  // An electric fan in its shroud.
  ventoinha: {
    from: [-24, 12],
    pieces: [
      [
        m.black,
        join(cut(rod(1.32, 0.5, "z"), rod(1.14, 1, "z")), around(4, "z", at(1.42, 0, 0, block(0.36, 0.3, 0.16, 0.04)))),
      ],
      [m.blue, around(6, "z", at(0.68, 0, 0, spin("x", 34, block(0.84, 0.5, 0.08, 0.03))))],
      [m.aluminium, at(0, 0, 0.14, rod(0.36, 0.5, "z", 0.08))],
    ],
  },
  liquido: { from: [-28, 16], pieces: bottle(m.painted(0x38b0a0), m.white, m.white) },
  oleo: { from: [-28, 16], pieces: bottle(m.painted(0xd79a2c), m.black, m.red) },
  // Two silicone hoses in their clamps.
  mangueira: {
    from: [-20, 24],
    pieces: [
      [m.blue, pipe(0.34, ...bend([-1.3, -0.9, 0], [-1.25, 0.1, 0], [-0.6, 0.9, 0], [0.4, 1, 0], [1.3, 0.95, 0]))],
      [m.blue, pipe(0.3, ...bend([-0.4, -1, 0.4], [-0.2, -0.3, 0.4], [0.5, -0.05, 0.4], [1.3, -0.1, 0.4]))],
      [
        m.chrome,
        join(
          at(-1.28, -0.62, 0, ring(0.35, 0.07)),
          at(1, 0.97, 0, ring(0.35, 0.07, "x")),
          at(-0.34, -0.74, 0.4, ring(0.31, 0.07)),
          at(1.02, -0.1, 0.4, ring(0.31, 0.07, "x")),
        ),
      ],
    ],
  },
  // A water pump: pulley in front, housing and its outlet behind.
  bomba_agua: {
    from: [-38, 20],
    pieces: [
      [
        m.castAluminium,
        join(
          at(0, 0, -0.5, melt(0.3, rod(0.85, 0.5, "z", 0.08), at(0.85, 0.6, 0, spin("z", 35, rod(0.32, 0.9, "x"))))),
          rod(0.34, 1, "z"),
        ),
      ],
      [m.castIron, at(0, 0, 0.55, cut(rod(0.8, 0.36, "z", 0.03), ring(0.84, 0.12, "z")))],
      [m.steel, at(0, 0, 0.76, join(rod(0.3, 0.12, "z"), around(4, "z", at(0.46, 0, 0, rod(0.09, 0.14, "z")))))],
    ],
  },
  // An oil pump: two gears in an open housing, the strainer under it.
  bomba_oleo: {
    from: [-24, 24],
    pieces: [
      [
        m.castAluminium,
        join(
          cut(block(2.1, 1.3, 0.7, 0.2), at(0, 0, 0.3, both("x", at(0.44, 0, 0, rod(0.5, 0.6, "z"))))),
          at(0.2, -0.95, 0, rod(0.16, 0.8)),
        ),
      ],
      [
        m.steel,
        at(
          0,
          0,
          0.24,
          both("x", at(0.44, 0, 0, join(rod(0.32, 0.3, "z"), around(8, "z", at(0.38, 0, 0, block(0.18, 0.13, 0.3)))))),
        ),
      ],
      [m.brass, join(at(0, 0, 0.3, both("x", at(0.44, 0, 0, rod(0.13, 0.4, "z")))), at(0.2, -1.35, 0, rod(0.5, 0.2)))],
    ],
  },
  // An oil pan: shallow in front, deep at the back, its drain plug showing.
  carter: {
    from: [-30, 20],
    pieces: [
      [
        m.castAluminium,
        cut(
          join(
            at(0, 0.55, 0, block(3, 0.18, 1.6, 0.03)),
            at(0, 0.2, 0, block(2.5, 0.7, 1.2, 0.1)),
            at(0.55, -0.35, 0, block(1.4, 1.2, 1.2, 0.14)),
          ),
          at(0, 0.5, 0, block(2.3, 0.7, 1, 0.1)),
        ),
      ],
      [m.dark, at(0, 0.2, 0, block(2.3, 0.1, 1))],
      [m.brass, at(0.55, -0.45, 0.64, rod(0.2, 0.2, "z"))],
    ],
  },
  // An oil cooler: a wide low core with its two red and blue fittings.
  radiador_oleo: {
    from: [-14, 16],
    pieces: [
      [m.black, block(2.4, 1.1, 0.5)],
      [m.aluminium, at(0, 0, 0.06, row(8, "x", 0.3, block(0.11, 1.1, 0.5)))],
      [m.black, both("x", at(1.3, 0, 0, block(0.24, 1.3, 0.6, 0.05)))],
      [m.redAnodised, at(-0.95, 0.86, 0, join(rod(0.17, 0.6), rod(0.25, 0.28)))],
      [m.blueAnodised, at(0.95, 0.86, 0, join(rod(0.17, 0.6), rod(0.25, 0.28)))],
    ],
  },
  // A catch tank: a polished can, a small filter on top and the hose from the engine.
  respiro: {
    from: [-24, 18],
    pieces: [
      [m.aluminium, at(0, -0.3, 0, join(rod(0.72, 1.8, "y", 0.06), at(0, 0.86, 0, rod(0.8, 0.14, "y", 0.03))))],
      [m.red, at(0.1, 1.05, 0, rod(0.42, 0.7, "y", 0.05, 0.3))],
      [m.chrome, at(0.1, 1.45, 0, rod(0.3, 0.1))],
      [m.black, pipe(0.14, ...bend([-0.6, 0.1, 0.2], [-1.2, 0.2, 0.2], [-1.35, 0.8, 0.1], [-1.3, 1.5, 0]))],
      [m.brass, at(-0.76, 0.1, 0.2, rod(0.2, 0.2, "x"))],
    ],
  },
  // A toothed belt around its two sprockets.
  correia: {
    from: [-18, 10],
    tilt: 18,
    pieces: [
      [
        m.rubber,
        cut(
          join(at(0, 0.8, 0, rod(0.9, 0.6, "z")), at(0, -1.05, 0, rod(0.62, 0.6, "z")), block(1.42, 1.9, 0.6)),
          join(at(0, 0.8, 0, rod(0.72, 1, "z")), at(0, -1.05, 0, rod(0.44, 1, "z")), block(1.06, 1.8, 1)),
        ),
      ],
      [
        m.aluminium,
        join(
          at(0, 0.8, 0, cut(rod(0.7, 0.5, "z"), around(5, "z", at(0.42, 0, 0, rod(0.15, 1, "z"))))),
          at(0, -1.05, 0, rod(0.42, 0.5, "z")),
        ),
      ],
      [m.brass, join(at(0, 0.8, 0.24, rod(0.16, 0.2, "z")), at(0, -1.05, 0.24, rod(0.14, 0.2, "z")))],
    ],
  },
};
