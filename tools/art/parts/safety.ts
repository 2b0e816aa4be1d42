/*
 * Builds pieces of safety gear as solids for the studio to photograph. Each drawing is plain data:
 * a viewing angle, sometimes a tilt, and pairs of a material and a distance function. Those
 * functions are composed when the module loads, but they run only when the studio asks how far a
 * point is from a surface. Calls nest, so the innermost one acts on the body first and the order
 * of moving, turning and clipping matters. Both parachute drawings come from one canopy builder,
 * and the double one leans two of its results apart.
 */
import * as m from "./materials";
import {
  around,
  at,
  ball,
  bend,
  block,
  both,
  type Body,
  join,
  pipe,
  plate,
  rod,
  shell,
  spin,
  stretched,
  within,
} from "./solids";
import type { Drawing } from "./studio";

/** A strap that lies flat towards the viewer. */
const strap = (length: number): Body => block(0.42, length, 0.1);

/** An open canopy, its lines gathered below. */
const canopy = (stripe: m.Material): Drawing["pieces"] => {
  // The squeezed ball reaches 1.25 sideways and 1.25 * 0.8 = 1 upwards, and the block, lifted by
  // 1.5, keeps y from 0 to 3, its upper half. Hollowing has to come before this clipping: a shell
  // of the half ball would also have a skin across its flat bottom, closing the canopy.
  const dome = within(shell(0.1, stretched(1, 0.8, 1, ball(1.25))), at(0, 1.5, 0, block(4, 3, 4)));
  // At the rim the stripes stand 0.03 outside the dome instead of sharing its surface. Stretching
  // multiplies distances by 0.8, so a skin of 0.14 goes 0.175 deep there, to 1.105, past the
  // dome's inner face at 1.125. The stripes therefore show on the inside too.
  const gores = within(shell(0.14, stretched(1, 0.8, 1, ball(1.28))), at(0, 1.5, 0, block(4, 3, 4)));
  // The wedge is negative where |z| < 0.34x, about 19 degrees to either side of +x, so five of
  // them cover some 38 of every 72 degrees. Its slope is about 1.056 and the factor 0.9 brings
  // that below 1, because a ray that is told too large a distance can step through a surface.
  return [
    [m.cloth(0xefe8da), dome],
    [
      stripe,
      within(
        gores,
        around(5, "y", (x, _y, z) => (Math.abs(z) - x * 0.34) * 0.9),
      ),
    ],
    [m.cloth(0x8d889c), around(8, "y", pipe(0.035, [1.22, 0, 0], [0.02, -1.9, 0]))],
  ];
};

/**
 * Materials and order stay, since the studio finds a piece by its index. `put` must move every
 * body alike, or stripes and lines would leave their dome. In the double parachute it brings the
 * gathering point from (0, -1.9) to (0.1, -0.05), turns it by 36 degrees and lowers it to about
 * (0.01, -1.78); the other canopy mirrors this, so their lines still meet.
 */
const moved = (pieces: Drawing["pieces"], put: (body: Body) => Body): Drawing["pieces"] =>
  pieces.map(([stuff, body]) => [stuff, put(body)] as const);

const suit = m.cloth(0xd2342e);
/**
 * Shared by the bands on arms and legs, the collar and the patch on the chest, so they change
 * colour together.
 */
const cuff = m.cloth(0xf0ebe0);

/**
 * Only proportions count, as the studio fits its frame to what it sees, but bodies must stay
 * within 3 units of the middle along each axis, where they are searched for. `both` reads the
 * positive side alone, so mirrored parts are placed there. In the seat, -12 around x tips the top
 * away from the viewer, and back, bolsters and pads share that angle to stay parallel.
 */
export const safety: Record<string, Drawing> = {
  // A bucket seat: shell, bolsters, slots for the belts.
  banco: {
    from: [-30, 16],
    pieces: [
      [
        m.black,
        join(
          at(
            0,
            0.55,
            -0.5,
            spin(
              "x",
              -12,
              plate(
                "-0.72,-1.2 -0.78,0.3,0.2 -0.5,0.75,0.2 -0.46,1.2,0.2 0.46,1.2,0.2 0.5,0.75,0.2 0.78,0.3,0.2 0.72,-1.2",
                0.26,
                0.06,
              ),
            ),
          ),
          at(0, -0.75, 0.1, block(1.56, 0.34, 1.5, 0.12)),
          both("x", at(0.74, -0.5, 0.1, block(0.22, 0.55, 1.45, 0.1))),
          both("x", at(0.72, 0.3, -0.3, spin("x", -12, block(0.22, 1.1, 0.55, 0.1)))),
        ),
      ],
      [
        m.cloth(0xd2342e),
        join(
          at(0, 0.2, -0.36, spin("x", -12, block(1.1, 1, 0.14, 0.05))),
          at(0, -0.54, 0.16, block(1.1, 0.16, 1.3, 0.06)),
          at(0, 1.42, -0.56, spin("x", -12, block(0.66, 0.4, 0.14, 0.05))),
        ),
      ],
      [m.dark, both("x", at(0.24, 1.02, -0.33, spin("x", -12, block(0.26, 0.17, 0.16))))],
    ],
  },
  // Five straps that meet in one buckle.
  cinto: {
    from: [-14, 8],
    pieces: [
      [
        m.cloth(0xd83a32),
        join(
          both("x", at(0.42, 0.85, 0, spin("z", -14, strap(1.7)))),
          both("x", at(0.95, -0.35, 0, spin("z", 72, strap(1.7)))),
          at(0, -0.95, 0, strap(1.5)),
        ),
      ],
      [
        m.chrome,
        join(
          both("x", at(0.5, 1.05, 0.06, spin("z", -14, block(0.6, 0.24, 0.14, 0.04)))),
          both("x", at(1.15, -0.42, 0.06, spin("z", 72, block(0.6, 0.2, 0.14, 0.04)))),
        ),
      ],
      [m.steel, at(0, -0.05, 0.16, rod(0.5, 0.26, "z", 0.06))],
      [m.blueAnodised, at(0, -0.05, 0.36, join(rod(0.3, 0.2, "z", 0.05), block(0.8, 0.18, 0.16, 0.05)))],
    ],
  },
  // A red bottle with its valve, lever and hose.
  extintor: {
    from: [-24, 14],
    tilt: -10,
    pieces: [
      [m.red, join(at(0, -0.35, 0, rod(0.66, 2.1, "y", 0.3)))],
      [m.white, at(0, -0.35, 0, within(rod(0.69, 0.85), at(0, 0, 0.6, block(1, 2, 0.8))))],
      [m.red, at(0, -0.3, 0.3, within(rod(0.43, 0.2), block(2, 2, 2)))],
      [m.brass, at(0, 0.85, 0, rod(0.2, 0.4))],
      [
        m.black,
        join(
          at(0.28, 1.12, 0, spin("z", 14, block(1.1, 0.13, 0.26, 0.04))),
          at(0.2, 0.92, 0, block(0.9, 0.12, 0.24, 0.04)),
          pipe(0.12, ...bend([-0.15, 0.95, 0.1], [-0.7, 0.9, 0.2], [-0.9, 0.2, 0.2], [-0.84, -0.55, 0.2])),
        ),
      ],
      [m.black, at(-0.84, -0.75, 0.2, rod(0.14, 0.5, "y", 0, 0.1))],
    ],
  },
  // The battery's master switch: a red key in a black housing.
  chave_geral: {
    from: [-30, 18],
    pieces: [
      [m.yellow, at(0, 0, -0.1, plate("-1.2,-1.2,0.2 -1.2,1.2,0.2 1.2,1.2,0.2 1.2,-1.2,0.2", 0.12, 0.03))],
      [m.black, at(0, 0, 0.16, rod(0.86, 0.5, "z", 0.1))],
      [
        m.red,
        at(0, 0, 0.75, join(rod(0.3, 1, "z", 0.05), at(0, 0, 0.35, spin("z", 38, block(1.7, 0.42, 0.36, 0.12))))),
      ],
      [m.chrome, both("x", both("y", at(0.95, 0.95, 0, rod(0.12, 0.14, "z"))))],
      [m.copper, both("x", at(0.4, 0, -0.5, rod(0.14, 0.7, "z")))],
    ],
  },
  // A fireproof suit, arms a little away from the body.
  macacao: {
    from: [-10, 6],
    pieces: [
      [
        suit,
        join(
          at(0, 0.55, 0, block(1.05, 1.3, 0.5, 0.2)),
          both("x", pipe(0.21, [0.5, 0.98, 0], [0.95, 0.25, 0.05], [1.05, -0.2, 0.1])),
          both("x", pipe(0.27, [0.27, -0.2, 0], [0.38, -1.55, 0])),
        ),
      ],
      [
        cuff,
        join(
          both("x", at(0.66, 0.72, 0.02, spin("z", 33, rod(0.24, 0.16)))),
          both("x", at(0.34, -0.9, 0, rod(0.29, 0.16))),
          at(0, 1.25, 0, block(0.46, 0.2, 0.44, 0.08)),
        ),
      ],
      [
        m.black,
        join(
          at(0, -0.02, 0, block(1.1, 0.17, 0.56, 0.05)),
          both("x", at(1.07, -0.42, 0.1, ball(0.21))),
          both("x", at(0.4, -1.78, 0.1, block(0.44, 0.26, 0.66, 0.1))),
        ),
      ],
      [m.cloth(0x8f1f22), at(0, 0.6, 0.24, block(0.07, 1.1, 0.06))],
      [cuff, at(-0.28, 0.78, 0.25, block(0.26, 0.18, 0.06))],
    ],
  },
  paraquedas: { from: [-16, 12], tilt: 42, pieces: canopy(m.cloth(0xdb3a30)) },
  paraquedas_duplo: {
    from: [-8, 10],
    tilt: 0,
    pieces: [
      ...moved(canopy(m.cloth(0x2f6fd8)), (body) => at(-0.1, -1.8, 0, spin("z", 36, at(0.1, 1.85, 0, body)))),
      ...moved(canopy(m.cloth(0xdb3a30)), (body) => at(0.1, -1.8, 0, spin("z", -36, at(-0.1, 1.85, 0, body)))),
    ],
  },
  // A roll cage: two hoops, a cross, door bars.
  gaiola: {
    from: [-32, 20],
    pieces: [
      [
        m.orange,
        join(
          pipe(
            0.1,
            ...bend(
              [-1, -1.1, -0.5],
              [-0.95, 0.7, -0.5],
              [-0.6, 1.05, -0.5],
              [0.6, 1.05, -0.5],
              [0.95, 0.7, -0.5],
              [1, -1.1, -0.5],
            ),
          ),
          pipe(0.09, [-0.97, -1, -0.5], [0.9, 0.85, -0.5]),
          pipe(0.09, [0.97, -1, -0.5], [-0.9, 0.85, -0.5]),
          both(
            "x",
            join(
              pipe(0.1, ...bend([0.7, 1.02, -0.5], [0.75, 0.95, 0.3], [0.95, 0.1, 1.1], [1, -1.1, 1.2])),
              pipe(0.09, [1, -0.25, -0.5], [1, -1, 1.2]),
              pipe(0.09, [1, -1, -0.5], [0.98, -0.3, 1.15]),
              pipe(0.09, [0.75, 1, -0.5], [0.9, -0.8, -1.7]),
            ),
          ),
          pipe(0.09, [-0.75, 0.93, 0.3], [0.75, 0.93, 0.3]),
        ),
      ],
      [
        m.steel,
        both(
          "x",
          join(
            at(1, -1.15, -0.5, block(0.4, 0.08, 0.4)),
            at(1, -1.15, 1.2, block(0.4, 0.08, 0.4)),
            at(0.9, -0.85, -1.7, block(0.36, 0.08, 0.36)),
          ),
        ),
      ],
    ],
  },
};
