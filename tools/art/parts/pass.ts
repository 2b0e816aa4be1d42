/*
 * Builds the pictures that go with the pass, which the parts family photographs and writes out
 * under their keys, handing on `side` where an entry sets it. The turbo, cup, motorbike and bucket
 * are modelled as solids, whereas the stone and the wall plate are seen straight on from [0, 0]
 * and lean on glowing materials, whose seven tones are equal, so their colours do not depend on
 * the light. `FACETS` and `LETTERS` are worked out before `PASS` reads them and must stay above
 * it. Letter rows are counted downwards but placed upwards, hence `2.5 - y`; 5.5 and 2.5 centre
 * the grid of 12 by 6.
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
  cut,
  join,
  pipe,
  plate,
  ring,
  rod,
  snail,
  spin,
  within,
} from "./solids";
import type { Drawing } from "./studio";

/** Width of a picture's pixel on the plate. */
const DOT = 3.5 / 30;

/**
 * Serves only as the base for the polished variant below. `anodised` keeps the given colour as the
 * fifth of seven tones, mixes the four darker ones towards the violet night and the two lighter
 * ones towards the warm lamp, not the cold sky that bare metals use. With a lift of 0.8 the colour
 * (200, 160, 52) rises to (244, 226, 182) at its lightest and sinks to (51, 42, 44) at its
 * darkest. A change to this one number therefore shifts the whole ramp, shadows included.
 */
const gold = m.anodised(0xc8a034);
/**
 * Raises the mirrored share from 0.45 to 0.7, between aluminium at 0.55 and chrome at 0.95, and
 * keeps the tones and the shine of 0.75. `mirror` has to come after the spread, because the later
 * property wins; put first, it would be overwritten with 0.45 again. The spread copies one level
 * deep, so both materials hold the same `tones` array, and altering it in place would change both.
 * Turbo, cup, paint and wall plate share this material, so an adjustment here shows in four
 * pictures at once.
 */
const polishedGold: m.Material = { ...gold, mirror: 0.7 };

/** Facets of a cut stone from the side, each with the light that it throws back. */
const FACETS = [
  ["-1.5,0.3 -0.9,0.95 -0.7,0.3", 0x9fe4fa],
  ["-0.9,0.95 0,0.95 -0.7,0.3", 0xdaf6ff],
  ["-0.7,0.3 0,0.95 0.7,0.3", 0x7fd4f4],
  ["0,0.95 0.9,0.95 0.7,0.3", 0xa9e8fb],
  ["0.9,0.95 1.5,0.3 0.7,0.3", 0x4aa9dc],
  ["-1.5,0.3 -0.7,0.3 0,-1.35", 0x63c2ee],
  ["-0.7,0.3 0.7,0.3 0,-1.35", 0x3a92d0],
  ["0.7,0.3 1.5,0.3 0,-1.35", 0x2a62a8],
] as const;

/** "VIP", each dot as large as one of the picture. */
const LETTERS: Body[] = [
  "#...#.#.###.",
  "#...#.#.#..#",
  "#...#.#.#..#",
  ".#.#..#.###.",
  ".#.#..#.#...",
  "..#...#.#...",
].flatMap((line, y) =>
  [...line].flatMap((dot, x) =>
    dot === "#" ? [at((x - 5.5) * DOT * 2, (2.5 - y) * DOT * 2, 0, block(DOT * 2, DOT * 2, 0.1))] : [],
  ),
);

/** What the pass is shown with: its large picture, and one a benefit. */
export const PASS: Readonly<Record<string, Drawing & { side?: number }>> = {
  // A golden turbo, large.
  vip_turbo: {
    side: 64,
    from: [-26, 12],
    pieces: [
      [
        polishedGold,
        join(at(0, 0, 0, snail(0.95, 0.3, 0.52, 90)), at(0, 0, 0.05, rod(1, 0.5, "z")), at(1.22, 1, 0, rod(0.44, 1.3))),
      ],
      [m.chrome, at(1.22, 1.62, 0, rod(0.54, 0.14, "y", 0.03))],
      [m.dark, at(1.22, 1.7, 0, rod(0.36, 0.06))],
      [m.redAnodised, at(0, 0, 0.5, cut(rod(1.02, 0.2, "z", 0.03), rod(0.8, 0.8, "z")))],
      [polishedGold, at(0, 0, 0.72, cut(rod(0.84, 0.5, "z", 0.06, 0.98), rod(0.7, 1, "z", 0, 0.86)))],
      [m.dark, at(0, 0, 0.4, rod(0.78, 0.1, "z"))],
      [
        m.chrome,
        at(
          0,
          0,
          0.6,
          join(
            around(10, "z", at(0.42, 0, 0, spin("x", 32, spin("z", 16, block(0.62, 0.1, 0.3))))),
            rod(0.22, 0.4, "z"),
          ),
        ),
      ],
      [m.blueAnodised, at(0, 0, 0.9, rod(0.13, 0.2, "z", 0.03))],
      [m.chrome, at(0, 0, 0.52, spin("z", 15, around(6, "z", at(1.1, 0, 0, rod(0.08, 0.2, "z")))))],
      [m.steel, at(0, 0, -0.6, join(rod(0.5, 0.7, "z"), rod(0.66, 0.2, "z", 0.04)))],
      [
        m.castIron,
        join(
          at(0, 0, -1.25, snail(0.7, 0.22, 0.42, 270)),
          at(0, 0, -1.2, rod(0.8, 0.6, "z")),
          at(-0.85, -0.8, -1.25, rod(0.4, 1)),
          at(-0.85, -1.32, -1.25, block(1, 0.14, 1, 0.04)),
        ),
      ],
      [m.brass, pipe(0.07, ...bend([0.3, 0.55, -0.6], [0.2, 1.3, -0.6], [-0.6, 1.55, -0.5]))],
    ],
  },
  // A cup on its stack of notes.
  b_premio: {
    from: [-16, 14],
    pieces: [
      [
        polishedGold,
        join(
          at(0, 0.65, 0, rod(0.4, 1.1, "y", 0.08, 0.78)),
          at(0, 1.2, 0, ring(0.78, 0.08)),
          at(0, -0.1, 0, rod(0.12, 0.6)),
          at(0, -0.42, 0, rod(0.5, 0.2, "y", 0.04)),
          both("x", at(0.72, 0.72, 0, ring(0.34, 0.09, "z"))),
        ),
      ],
      [m.dark, at(0, 1.2, 0, rod(0.68, 0.06))],
      [m.green, at(0, -0.85, 0, join(block(2.3, 0.22, 1.3, 0.03), at(0, -0.32, 0, block(2.3, 0.22, 1.3, 0.03))))],
      [m.white, at(0, -1.01, 0, join(block(0.5, 0.6, 1.36), block(2, 0.08, 1.2)))],
    ],
  },
  // The courier's motorbike with its box.
  b_entrega: {
    from: [-18, 10],
    pieces: [
      [m.rubber, both("x", at(1.1, -0.75, 0, cut(rod(0.6, 0.3, "z", 0.08), rod(0.36, 1, "z"))))],
      [
        m.chrome,
        both(
          "x",
          at(
            1.1,
            -0.75,
            0,
            join(
              cut(rod(0.4, 0.2, "z"), rod(0.28, 1, "z")),
              rod(0.1, 0.36, "z"),
              around(4, "z", at(0.2, 0, 0, block(0.4, 0.07, 0.1))),
            ),
          ),
        ),
      ],
      [
        m.red,
        join(
          at(0.25, 0.1, 0, spin("z", 12, block(1, 0.5, 0.4, 0.16))),
          at(1.05, -0.1, 0, spin("z", -22, block(0.7, 0.14, 0.34, 0.05))),
        ),
      ],
      [
        m.black,
        join(
          at(-0.45, 0.2, 0, block(0.9, 0.2, 0.38, 0.08)),
          pipe(0.09, [1.1, -0.75, 0.1], [0.72, 0.75, 0.1]),
          at(0.7, 0.82, 0, rod(0.08, 1, "z")),
        ),
      ],
      [m.castAluminium, at(0.1, -0.5, 0, block(0.8, 0.6, 0.44, 0.1))],
      [m.steel, pipe(0.1, [0.1, -0.75, 0.26], [-1.4, -0.6, 0.3])],
      [m.orange, at(-0.95, 0.85, 0, block(0.95, 0.95, 0.85, 0.06))],
      [m.white, at(-0.95, 0.85, 0.43, join(block(0.56, 0.14, 0.06), block(0.14, 0.56, 0.06)))],
      [m.glow(0xffe9a8), at(0.98, 0.5, 0, ball(0.2))],
    ],
  },
  b_diamante: { from: [0, 0], pieces: FACETS.map(([shape, light]) => [m.glow(light), plate(shape, 0.1)] as const) },
  // A bucket of gold paint that runs over.
  b_tinta: {
    from: [-16, 24],
    pieces: [
      [m.white, join(at(0, -0.4, 0, rod(0.82, 1.6, "y", 0.05, 1.04)), at(0, 0.38, 0, ring(1.06, 0.09)))],
      [m.painted(0x5a3f9e), at(0, -0.55, 0, rod(0.9, 0.6, "y", 0, 0.98))],
      [
        polishedGold,
        join(
          at(0, 0.36, 0, rod(0.98, 0.16)),
          at(-0.5, 0.12, 0.93, rod(0.2, 0.9, "y", 0.12)),
          at(-0.1, -0.2, 1.02, rod(0.2, 1.5, "y", 0.12)),
          at(0.3, 0.16, 1, rod(0.2, 0.7, "y", 0.12)),
        ),
      ],
      [m.steel, at(0, 0.3, 0, within(ring(1.14, 0.07, "z"), at(0, 1, 0, block(4, 2, 1))))],
      [m.red, at(0, 1.44, 0, rod(0.13, 0.6, "x", 0.05))],
    ],
  },
  // A plate for the wall.
  b_placa: {
    from: [0, 0],
    pieces: [
      [polishedGold, plate("-1.75,-1,0.3 -1.75,1,0.3 1.75,1,0.3 1.75,-1,0.3", 0.3, 0.12)],
      [m.glow(0x4b3388), plate("-1.52,-0.77,0.2 -1.52,0.77,0.2 1.52,0.77,0.2 1.52,-0.77,0.2", 0.34)],
      [m.glow(0xffe08a), at(0, 0, 0.16, join(...LETTERS))],
      [m.glow(0xfff6d8), at(0, 1.16, 0, within(ring(0.3, 0.06, "z"), at(0, 0.2, 0, block(1, 0.6, 1))))],
    ],
  },
};
