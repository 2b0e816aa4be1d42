/*
 * Builds suspension, brake, frame and towing parts as pairs of material and body. Symmetry saves
 * work: one side is modelled and both repeats it on the other, while around and row repeat bolts,
 * holes and coils. Hollow shapes come from cut, whose first body loses the volume of those after
 * it; a cutter meant to go right through is longer than the wall, like the drill rods 1 long in a
 * disc 0.22 thick. Tubes meet because the same coordinates are typed in each, so a joint has to be
 * changed everywhere it appears, including the y and z pairs that place the cross tubes of chassi.
 */
import * as m from "./materials";
import { around, at, ball, block, both, cut, join, pipe, ring, rod, row, spin } from "./solids";
import type { Drawing } from "./studio";

/**
 * In freio the caliper is placed and turned before it is cut, so its slot stays centred on the
 * disc: 1.34 by 0.28 around 1.3 by 0.22 leaves 0.04 at the rim and 0.03 on each face. The second
 * ring of holes turns 15 degrees, half the 30 between neighbours, to stagger them. In caixa_ar the
 * hollow is moved 0.2 forward, spanning z -0.55 to 0.95 in a body from -0.75 to 0.75, which leaves
 * a back wall 0.2 thick. Its nine rivets step 22.5 degrees from 0 to 180, so they follow the arch
 * alone instead of a full circle.
 */
export const chassis: Record<string, Drawing> = {
  // A coil-over: red spring, threaded body, its eye and top mount.
  coilover: {
    from: [-20, 14],
    tilt: -24,
    pieces: [
      [m.aluminium, join(at(0, -0.75, 0, rod(0.3, 1.3)), at(0, 1.45, 0, rod(0.58, 0.2, "y", 0.05)))],
      [m.chrome, at(0, 0.6, 0, rod(0.14, 1.7))],
      [m.red, at(0, 0.5, 0, row(5, "y", 0.36, spin("z", 9, ring(0.5, 0.12))))],
      [m.blueAnodised, at(0, -0.5, 0, join(rod(0.6, 0.16, "y", 0.03), at(0, -0.22, 0, rod(0.5, 0.12, "y", 0.03))))],
      [m.black, at(0, -1.6, 0, cut(rod(0.34, 0.4, "z", 0.04), rod(0.14, 1, "z")))],
      [m.brass, at(0, 1.62, 0, around(3, "y", at(0.36, 0, 0, rod(0.08, 0.3))))],
    ],
  },
  // A live axle on its springs and links.
  susp_traseira: {
    from: [-26, 24],
    pieces: [
      [m.castIron, join(rod(0.2, 3, "x"), at(0.1, 0, 0.05, ball(0.52)))],
      [m.aluminium, at(0.1, 0, 0.5, rod(0.34, 0.14, "z", 0.04))],
      [m.redAnodised, both("x", at(1.02, 0.75, 0, row(4, "y", 0.3, spin("z", 8, ring(0.3, 0.09)))))],
      [m.chrome, both("x", at(1.02, 0.7, 0, rod(0.1, 1.5)))],
      [m.steel, both("x", join(at(1.6, 0, 0, rod(0.46, 0.14, "x", 0.03)), at(1.72, 0, 0, rod(0.2, 0.16, "x"))))],
      [m.blueAnodised, both("x", pipe(0.1, [0.72, -0.2, 0.1], [0.66, -0.3, 1.5]))],
    ],
  },
  // A drilled disc in a red caliper.
  freio: {
    from: [-30, 12],
    pieces: [
      [
        m.steel,
        cut(
          rod(1.3, 0.22, "z"),
          rod(0.5, 1, "z"),
          around(12, "z", at(0.84, 0, 0, rod(0.09, 1, "z"))),
          spin("z", 15, around(12, "z", at(1.08, 0, 0, rod(0.09, 1, "z")))),
        ),
      ],
      [m.castIron, at(0, 0, 0.2, cut(rod(0.62, 0.4, "z", 0.06), at(0, 0, 0.2, rod(0.26, 0.3, "z"))))],
      [m.chrome, at(0, 0, 0.42, around(5, "z", at(0.42, 0, 0, rod(0.08, 0.2, "z"))))],
      [
        m.red,
        cut(
          at(0, 0, 0.04, spin("z", 28, at(1.05, 0, 0, block(0.85, 1.5, 0.72, 0.16)))),
          rod(0.72, 3, "z"),
          rod(1.34, 0.28, "z"),
        ),
      ],
      [m.white, at(0, 0, 0.4, spin("z", 28, at(1.05, 0, 0, block(0.16, 0.66, 0.06))))],
    ],
  },
  // A wheelie bar: long tubes that end in two small wheels.
  wheelie: {
    from: [-32, 26],
    pieces: [
      [
        m.chrome,
        join(
          both(
            "x",
            join(
              pipe(0.1, [0.75, 0.75, -1.6], [0.34, -0.35, 1.3]),
              pipe(0.1, [0.75, -0.25, -1.6], [0.34, -0.35, 1.3]),
              pipe(0.08, [0.6, 0.32, -0.5], [0.6, -0.3, -0.5]),
            ),
          ),
          pipe(0.08, [-0.6, 0.32, -0.5], [0.6, 0.32, -0.5]),
          pipe(0.1, [-0.55, -0.38, 1.45], [0.55, -0.38, 1.45]),
        ),
      ],
      [m.rubber, both("x", at(0.66, -0.4, 1.5, rod(0.6, 0.36, "x", 0.1)))],
      [m.redAnodised, both("x", at(0.74, -0.4, 1.5, rod(0.33, 0.36, "x")))],
    ],
  },
  // A tubular chassis, bare: rails, hoops and the front frame.
  chassi: {
    from: [-36, 30],
    pieces: [
      [
        m.blueAnodised,
        both(
          "x",
          join(
            pipe(0.085, [0.62, -0.6, -1.9], [0.66, -0.6, 1.9]),
            pipe(
              0.085,
              [0.6, -0.6, 1.9],
              [0.5, 0.05, 1.85],
              [0.62, 0.15, 0.7],
              [0.58, 0.85, 0.1],
              [0.58, 0.85, -0.6],
              [0.62, 0.1, -1.5],
              [0.6, -0.6, -1.9],
            ),
            pipe(0.075, [0.66, -0.6, 0.7], [0.62, 0.15, 0.7]),
            pipe(0.075, [0.66, -0.6, -0.6], [0.58, 0.85, -0.6]),
            pipe(0.06, [0.66, -0.6, 0.7], [0.6, 0.1, -0.6]),
          ),
        ),
      ],
      [
        m.steel,
        join(
          ...(
            [
              [-0.6, 1.9],
              [0.05, 1.85],
              [0.15, 0.7],
              [0.85, 0.1],
              [0.85, -0.6],
              [-0.6, -1.9],
              [-0.6, 0.7],
              [-0.6, -0.6],
            ] as const
          ).map(([y, z]) => pipe(0.07, [-0.6, y, z], [0.6, y, z])),
        ),
      ],
    ],
  },
  // A wheel tub: an arch of bright sheet with its riveted lip, open towards the wheel.
  caixa_ar: {
    from: [-32, 18],
    pieces: [
      [
        m.aluminium,
        cut(
          join(rod(1.5, 1.5, "z"), at(0, -0.6, 0, block(3, 1.2, 1.5))),
          at(0, 0, 0.2, join(rod(1.34, 1.5, "z"), at(0, -1, 0, block(2.68, 2, 1.5)))),
          at(0, -1.9, 0, block(5, 2.4, 4)),
        ),
      ],
      [
        m.steel,
        at(
          0,
          0,
          0.76,
          cut(
            join(rod(1.72, 0.1, "z"), at(0, -0.6, 0, block(3.44, 1.2, 0.1))),
            join(rod(1.34, 1, "z"), at(0, -1, 0, block(2.68, 2, 1))),
            at(0, -1.9, 0, block(5, 2.4, 4)),
          ),
        ),
      ],
      [
        m.dark,
        at(0, 0, 0.84, join(...Array.from({ length: 9 }, (_, i) => spin("z", i * 22.5, at(1.54, 0, 0, ball(0.07)))))),
      ],
    ],
  },
  // A tow hitch: its bar, the tongue, the ball that the trailer sits on.
  engate: {
    from: [-24, 20],
    pieces: [
      [
        m.black,
        join(
          at(-1.1, -0.5, 0, block(0.5, 0.5, 2.4, 0.06)),
          at(0.1, -0.5, 0, block(2.4, 0.4, 0.5, 0.06)),
          at(1, -0.35, 0, rod(0.52, 0.2, "y", 0.04)),
        ),
      ],
      [m.chrome, at(1, 0.55, 0, join(ball(0.52), at(0, -0.55, 0, rod(0.24, 0.6)), at(0, -0.72, 0, rod(0.4, 0.14))))],
      [m.blueAnodised, at(-0.2, -0.4, 0.42, rod(0.3, 0.4, "z", 0.05))],
      [m.brass, at(-0.2, -0.4, 0.64, rod(0.16, 0.06, "z"))],
    ],
  },
  // A car trailer with its ramps down.
  carretinha: {
    from: [-30, 30],
    pieces: [
      [
        m.red,
        join(
          both("z", at(0, 0, 0.85, block(2.3, 0.3, 0.2))),
          at(-1.05, 0, 0, block(0.2, 0.3, 1.8)),
          pipe(0.11, [-1.1, 0, 0.8], [-1.75, 0, 0], [-1.1, 0, -0.8]),
          at(0.2, 0.34, 1.16, block(1.9, 0.12, 0.5, 0.04)),
        ),
      ],
      [m.castAluminium, both("z", at(0.05, 0.18, 0.45, block(2.3, 0.12, 0.56)))],
      [m.rubber, at(0.2, -0.2, 1.16, row(2, "x", 0.98, rod(0.47, 0.4, "z", 0.06)))],
      [m.chrome, at(0.2, -0.2, 1.37, row(2, "x", 0.98, rod(0.22, 0.06, "z")))],
      [m.steel, both("z", at(1.45, -0.15, 0.45, spin("z", -42, block(0.8, 0.12, 0.5))))],
      [m.black, at(-1.85, 0.04, 0, block(0.44, 0.3, 0.3, 0.05))],
    ],
  },
};
