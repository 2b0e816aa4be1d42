/*
 * Builds turbos, blowers, wastegates and the parts around them as lists of pairs, a material with
 * the body it covers, each list stored under a name with its from pair. Shared helpers return
 * whole piece lists in their own coordinates, so a drawing either spreads them as they are or maps
 * over them to move every body by one offset. In a wheel the blades run from about 0.15 to 0.95 of
 * the radius, so their roots sink into the hub of 0.3, and their tilted corners reach about 0.97.
 * For the turbo that is 0.446 inside a ring whose bore is 0.45, which leaves almost no room for a
 * larger wheel.
 */
import * as m from "./materials";
import {
  around,
  at,
  bend,
  block,
  both,
  type Body,
  copies,
  cut,
  join,
  pipe,
  ring,
  rod,
  row,
  snail,
  spin,
} from "./solids";
import type { Drawing } from "./studio";

/** Blades of a compressor wheel that looks at the viewer. */
const wheel = (r: number, n: number): Body =>
  join(rod(r * 0.3, 0.3, "z"), around(n, "z", at(r * 0.55, 0, 0, spin("z", 16, block(r * 0.8, r * 0.14, 0.12)))));

/** A turbo at the middle: compressor in front, turbine behind. */
const turbo = (cover: m.Material, turbine: m.Material): Drawing["pieces"] => [
  [
    cover,
    join(
      at(0, 0, 0.35, snail(0.66, 0.2, 0.4, 90)),
      at(0, 0, 0.4, rod(0.7, 0.4, "z")),
      at(0.78, 0.7, 0.35, rod(0.34, 1.1)),
    ),
  ],
  [m.aluminium, at(0, 0, 0.85, cut(rod(0.56, 0.4, "z", 0.04), rod(0.45, 0.8, "z")))],
  [m.dark, at(0, 0, 0.68, rod(0.46, 0.1, "z"))],
  [m.steel, at(0, 0, 0.8, wheel(0.46, 7))],
  [m.steel, at(0, 0, -0.25, rod(0.36, 0.8, "z"))],
  [
    turbine,
    join(
      at(0, 0, -0.85, snail(0.6, 0.2, 0.38, 270)),
      at(0, 0, -0.85, rod(0.62, 0.5, "z")),
      at(-0.72, -0.7, -0.85, rod(0.3, 1)),
    ),
  ],
];

/** The diaphragm housing of a wastegate on its valve body. */
const gate = (cap: m.Material): Drawing["pieces"] => [
  [cap, join(at(0, 0.75, 0, rod(0.72, 0.4, "y", 0.1)), at(0, 1.02, 0, rod(0.46, 0.3, "y", 0.06)))],
  [m.chrome, at(0, 0.55, 0, join(rod(0.8, 0.1, "y", 0.03), around(8, "y", at(0.7, 0.1, 0, rod(0.07, 0.2)))))],
  [m.steel, at(0, 0.15, 0, join(rod(0.42, 0.8), row(3, "y", 0.22, rod(0.5, 0.08))))],
];

/**
 * Bends the given points into a path and runs a tube of radius 0.34 along it. Borrowing the
 * parameter types of bend keeps both signatures in step. Both callers start the path 0.1 below the
 * offset they give the gate, such as y 0.6 for an offset of 0.7, so the top end hides inside the
 * steel valve body, whose radius is 0.42. In wg_junto the path ends only 0.1 above the centre line
 * of the exhaust at y -1.05, so the exhaust's radius of 0.44 swallows the open end; a much thicker
 * tube would poke through.
 */
const inoxPipe = (...places: Parameters<typeof bend>): Body => pipe(0.34, ...bend(...places));

/**
 * DRAWINGS spreads these keys into one table, where a key repeated in a later module replaces this
 * one without an error. The as const in the map calls keeps each moved piece a pair; without it
 * the type widens to an array mixing materials and bodies. Some numbers must change together:
 * compound shifts the large turbo by -0.75 in x, which puts its outlet at 0.78 - 0.75 = 0.03,
 * where the blue pipe starts. In zoomies the last leg goes 0.65 back and 0.7 up, about 43 degrees,
 * hence the spin of the mouths and flames.
 */
export const boost: Record<string, Drawing> = {
  turbo: { from: [-36, 16], pieces: turbo(m.castAluminium, m.rust) },
  // All mouth: a billet wheel in a polished bell, held by a red ring.
  turbo_grande: {
    from: [-20, 10],
    pieces: [
      [
        m.aluminium,
        join(
          at(0, 0, 0, snail(0.95, 0.3, 0.52, 90)),
          at(0, 0, 0.05, rod(1, 0.5, "z")),
          at(1.22, 1.0, 0, rod(0.44, 1.3)),
        ),
      ],
      [m.redAnodised, at(0, 0, 0.5, cut(rod(1.02, 0.2, "z", 0.03), rod(0.8, 0.8, "z")))],
      [m.chrome, at(0, 0, 0.72, cut(rod(0.84, 0.5, "z", 0.06, 0.98), rod(0.7, 1, "z", 0, 0.86)))],
      [m.dark, at(0, 0, 0.4, rod(0.78, 0.1, "z"))],
      [m.blueAnodised, at(0, 0, 0.62, wheel(0.78, 9))],
      [m.chrome, at(0, 0, 0.85, rod(0.14, 0.2, "z", 0.03))],
      [m.inox, join(at(0, 0, -1, snail(0.7, 0.2, 0.4, 270)), at(-0.85, -0.8, -1, rod(0.36, 1)))],
    ],
  },
  // Two turbos in a row: the large one feeds the small one.
  compound: {
    from: [-28, 14],
    pieces: [
      ...turbo(m.aluminium, m.rust).map(([stuff, body]) => [stuff, at(-0.75, -0.45, 0, body)] as const),
      [
        m.castAluminium,
        join(at(1.35, 0.75, 0.5, snail(0.5, 0.16, 0.34, 90)), at(1.35, 0.75, 0.5, rod(0.55, 0.4, "z"))),
      ],
      [m.chrome, at(1.35, 0.75, 0.92, cut(rod(0.46, 0.3, "z"), rod(0.35, 0.6, "z")))],
      [m.dark, at(1.35, 0.75, 0.84, rod(0.38, 0.1, "z"))],
      [m.steel, at(1.35, 0.75, 0.92, rod(0.12, 0.1, "z"))],
      [m.rust, at(1.35, 0.75, -0.5, rod(0.62, 0.7, "z", 0.08))],
      [m.blue, pipe(0.27, ...bend([0.03, 0.7, 0.35], [0.1, 1.45, 0.4], [0.7, 1.7, 0.6], [1.2, 1.35, 0.5]))],
    ],
  },
  // A lobe blower: its ribbed case, the pulley that drives it, two carburettors under chrome lids.
  blower: {
    from: [-34, 24],
    pieces: [
      [m.castIron, at(0.15, -0.2, 0, block(2.3, 0.96, 1, 0.2))],
      [m.aluminium, at(0.15, -0.2, 0, row(5, "x", 0.53, block(0.26, 1.1, 1.26, 0.06)))],
      [m.steel, at(0.15, -0.82, 0, block(2.5, 0.18, 1.4, 0.04))],
      [m.brass, at(0.15, 0.5, 0, row(2, "x", 1.06, block(0.7, 0.4, 0.8, 0.06)))],
      [m.chrome, at(0.15, 0.9, 0, row(2, "x", 1.06, rod(0.52, 0.36, "y", 0.06)))],
      [m.castAluminium, at(-1.2, -0.2, 0, rod(0.34, 0.5, "x"))],
      [m.blueAnodised, at(-1.55, -0.2, 0, rod(0.62, 0.34, "x", 0.03))],
      [m.dark, at(-1.55, -0.2, 0, row(3, "x", 0.11, ring(0.62, 0.03, "x")))],
      [m.chrome, at(-1.74, -0.2, 0, rod(0.22, 0.08, "x"))],
    ],
  },
  // An external wastegate: blue cap, finned neck, the way in below and the way out at its side.
  wastegate: {
    from: [-28, 22],
    pieces: [
      ...gate(m.blueAnodised),
      [
        m.steel,
        join(
          at(0, -0.55, 0, rod(0.5, 0.8, "y", 0.05)),
          at(0, -1, 0, rod(0.72, 0.18, "y", 0.04)),
          at(-0.7, -0.5, 0, rod(0.36, 0.8, "x")),
        ),
      ],
      [m.chrome, at(-1.1, -0.5, 0, cut(rod(0.56, 0.18, "x", 0.04), rod(0.28, 1, "x")))],
      [m.dark, at(-1.12, -0.5, 0, rod(0.3, 0.12, "x"))],
      [m.brass, at(0.4, 1.05, 0.3, rod(0.09, 0.5, "x"))],
    ],
  },
  // Its pipe joins the exhaust again.
  wg_junto: {
    from: [-16, 14],
    pieces: [
      ...gate(m.blueAnodised).map(([stuff, body]) => [stuff, at(-0.55, 0.7, 0, body)] as const),
      [
        m.inox,
        join(
          inoxPipe([-0.55, 0.6, 0], [-0.5, 0.1, 0], [0.1, -0.5, 0], [0.7, -0.95, 0]),
          pipe(0.44, [-1.9, -1.05, 0], [1.8, -1.05, 0]),
        ),
      ],
      [m.steel, row(2, "x", 3.3, at(0, -1.05, 0, rod(0.58, 0.18, "x", 0.03)))],
    ],
  },
  // Its pipe blows at the road, with fire.
  wg_baixo: {
    from: [-16, 14],
    pieces: [
      ...gate(m.redAnodised).map(([stuff, body]) => [stuff, at(-0.5, 0.8, 0, body)] as const),
      [m.inox, inoxPipe([-0.5, 0.7, 0], [-0.45, 0.1, 0], [0.2, -0.2, 0], [0.5, -0.75, 0])],
      [m.dark, at(0.56, -0.95, 0, spin("z", 18, rod(0.3, 0.2)))],
      [m.glow(0xffb43a), at(0.72, -1.4, 0, spin("z", 18, rod(0.06, 0.9, "y", 0, 0.34)))],
      [m.glow(0xfff0b0), at(0.67, -1.2, 0.25, spin("z", 18, rod(0.04, 0.5, "y", 0, 0.18)))],
    ],
  },
  // A front intercooler: fins between two tanks, blue hoses.
  intercooler: {
    from: [-20, 8],
    pieces: [
      [m.castIron, block(2.1, 1.5, 0.5)],
      [
        m.aluminium,
        join(row(5, "y", 0.36, block(2.1, 0.14, 0.62)), both("x", at(1.25, 0, 0, block(0.5, 1.7, 0.7, 0.14)))),
      ],
      [m.aluminium, both("x", pipe(0.24, [1.25, 0.6, 0], [1.25, 1.1, 0.1]))],
      [m.blue, both("x", at(1.25, 1.2, 0.1, rod(0.32, 0.5, "y", 0.04)))],
      [m.chrome, both("x", at(1.25, 1.06, 0.1, ring(0.32, 0.06)))],
    ],
  },
  // Four open pipes swept back, fire in their mouths.
  zoomies: {
    from: [-12, 10],
    pieces: [
      [m.steel, at(0.45, -1.1, 0, block(2.7, 0.5, 0.2, 0.04))],
      [
        m.inox,
        at(
          0.45,
          0,
          0,
          copies(
            4,
            "x",
            0.68,
            pipe(0.25, ...bend([0, -1.1, 0.1], [-0.03, -0.7, 0.5], [-0.3, 0, 0.6], [-0.95, 0.7, 0.6])),
          ),
        ),
      ],
      [m.dark, at(0.45, 0, 0, copies(4, "x", 0.68, at(-1.02, 0.78, 0.66, spin("z", 43, rod(0.19, 0.3)))))],
      [
        m.glow(0xffa030),
        at(0.45, 0, 0, copies(4, "x", 0.68, at(-1.25, 1.02, 0.62, spin("z", 43, rod(0.18, 0.5, "y", 0, 0.03))))),
      ],
    ],
  },
  // The box that seals a carburettor under boost: ribs, a blue hose, the carburettor below.
  mufla: {
    from: [-30, 24],
    pieces: [
      [m.aluminium, join(at(0.2, 0.4, 0, block(2, 1, 1.3, 0.25)), at(0.2, -0.1, 0, block(2.1, 0.14, 1.45, 0.04)))],
      [m.castAluminium, at(0.2, 0.9, 0, row(4, "x", 0.4, block(0.1, 0.16, 1, 0.04)))],
      [m.blue, at(-1.3, 0.4, 0, rod(0.4, 0.6, "x", 0.05))],
      [m.chrome, at(-1.25, 0.4, 0, row(2, "x", 0.4, ring(0.4, 0.06, "x")))],
      [
        m.painted(0xb8a164),
        join(at(0.2, -0.6, 0, block(1.3, 0.9, 0.9, 0.06)), at(0.2, -0.6, 0.55, block(0.8, 0.6, 0.4, 0.06))),
      ],
      [m.steel, at(0.2, -1.1, 0, block(1.5, 0.14, 1.1, 0.04))],
    ],
  },
};
