/*
 * Describes pictures of body parts as drawings, each a from pair and a list of pieces that join a
 * material to a solid. Solids are put together by nesting calls, and the innermost acts first:
 * spin inside at turns a body before it is moved. Holes are made by cut, markings that follow a
 * surface by within, and left and right pairs by both. Details lying on a surface are made
 * slightly larger or thicker than what carries them, or they would sink into it. The five
 * headlamps share one recipe; the other drawings are written out in place.
 */
import * as m from "./materials";
import {
  at,
  ball,
  block,
  type Body,
  both,
  cut,
  join,
  pipe,
  plate,
  ring,
  rod,
  row,
  spin,
  stretched,
  within,
} from "./solids";
import type { Drawing } from "./studio";

/** A round headlamp, lit: chrome ring, ribbed lens in the colour of its bulb. */
const headlamp = (lens: number): Drawing => {
  // The lens is a ball flattened to 0.35 of its depth, and out makes a slightly larger skin of the
  // same form. With 0.02 the radius goes from 1.12 to 1.14, so at the front, after flattening, the
  // skin stands about 0.007 before the lens. Ribs, crossbar and bright spot use 0.02, 0.03 and
  // 0.05, so where they cross, the later one lies in front.
  const glass = (out: number): Body => stretched(1, 1, 0.35, ball(1.12 + out));
  // The cutting blocks and the rod are 3 deep, far more than the flattened glass at about 0.8, so
  // within keeps just the part that fills the skin and the markings take on its curve. Lens and
  // markings all sit at z 0.1; moving one without the others would bury it or leave it floating.
  // The lens colour goes into the glass, the ribs and the crossbar, while the spot stays white for
  // every bulb.
  return {
    from: [-34, 12],
    pieces: [
      [m.black, join(at(0, 0, -0.45, rod(0.7, 1.1, "z", 0.1, 1.12)), at(0, 0, -1.15, rod(0.4, 0.5, "z", 0.06)))],
      [m.chrome, at(0, 0, 0.15, ring(1.15, 0.16, "z"))],
      [m.glow(lens), at(0, 0, 0.1, glass(0))],
      [m.lit(lens, 0.86), at(0, 0, 0.1, within(glass(0.02), row(4, "x", 0.46, block(0.12, 3, 3))))],
      [m.lit(lens, 0.7), at(0, 0, 0.1, within(glass(0.03), at(0, -0.2, 0, block(3, 0.1, 3))))],
      [m.glow(0xffffff), at(-0.12, 0.22, 0.1, within(glass(0.05), rod(0.34, 3, "z")))],
    ],
  };
};

/** Outline of a side window. */
const WINDOW = "-1.6,-0.8,0.15 -1,0.75,0.25 1.3,0.8,0.25 1.6,-0.8,0.15";

/** One pixel of a window's picture. */
const RIVET = block(0.13, 0.13, 0.1);

/**
 * The outline is the wing's cross-section, and long is the thickness given to plate, so it becomes
 * the span. The quarter turn about y lays that span along x, across the car. In asa_asa a span of
 * 3 reaches 1.5 to each side, and the side plates stand at 1.52; a change of span has to move them
 * too, or a gap opens.
 */
const aerofoil = (long: number): Body =>
  spin("y", 90, plate("-0.6,0.02,0.05 -0.35,0.16,0.2 0.2,0.12,0.2 0.65,-0.04 0.2,-0.06,0.2 -0.4,-0.1,0.1", long));

/**
 * In funnycar the shell, the glass and the stripe are each shifted, turned by 20 about z and
 * shifted back, which swings them round the point -1.7, -0.05 while frame and wheels stay level.
 * These numbers are repeated in all three pieces, so a new angle or hinge has to go into each, or
 * the glass leaves the shell. Glass and stripe are 1.36 and 1.34 thick against the shell's 1.3, so
 * they show at its sides. The streaks in vidro_serie work alike: panes of 0.08, 0.1 and 0.12 put
 * each layer in front of the one before.
 */
export const bodywork: Record<string, Drawing> = {
  // Sheet metal with everything cut out of it that weighs.
  alivio: {
    from: [-26, 26],
    pieces: [
      [
        m.aluminium,
        cut(
          plate("-1.5,-1.1,0.2 -1.5,0.6,0.3 -0.6,1.1,0.3 1.5,1.1,0.2 1.5,-1.1,0.2", 0.16, 0.03),
          at(-0.75, -0.25, 0, rod(0.5, 2, "z")),
          at(0.5, 0.4, 0, rod(0.42, 2, "z")),
          at(0.35, -0.62, 0, rod(0.26, 2, "z")),
          at(1.05, -0.45, 0, rod(0.24, 2, "z")),
          at(-0.35, 0.62, 0, rod(0.22, 2, "z")),
        ),
      ],
      [
        m.chrome,
        join(
          at(-0.75, -0.25, 0.08, ring(0.54, 0.07, "z")),
          at(0.5, 0.4, 0.08, ring(0.46, 0.07, "z")),
          at(0.35, -0.62, 0.08, ring(0.29, 0.05, "z")),
          at(1.05, -0.45, 0.08, ring(0.27, 0.05, "z")),
        ),
      ],
      [m.redAnodised, at(1.3, 0.9, 0.1, rod(0.1, 0.1, "z"))],
    ],
  },
  // A bent sheet of aluminium on the edge of the boot lid.
  asa_chapa: {
    from: [-30, 24],
    pieces: [
      [
        m.aluminium,
        join(
          at(0, 0.45, -0.2, spin("x", 36, block(3.2, 0.1, 1.3, 0.02))),
          at(0, 0.9, -0.78, block(3.2, 0.34, 0.1, 0.02)),
        ),
      ],
      [m.castIron, both("x", pipe(0.07, [1.1, -0.1, 0.2], [1.1, 0.6, -0.7]))],
      [m.red, at(0, -0.25, 0.4, block(3.3, 0.4, 1.5, 0.12))],
      [m.chrome, at(0, 0.1, 0.32, row(5, "x", 0.66, rod(0.07, 0.1)))],
    ],
  },
  // The long plane of a Pro Mod between its side plates.
  asa_promod: {
    from: [-34, 26],
    pieces: [
      [m.blue, at(0, 0.3, 0, spin("x", 8, block(2.5, 0.14, 2.3, 0.04)))],
      [
        m.black,
        both(
          "x",
          at(1.3, 0.2, 0, spin("y", 90, plate("-1.3,-0.55,0.1 -1.3,0.3,0.1 1.1,0.45,0.1 1.1,-0.1,0.1", 0.12, 0.02))),
        ),
      ],
      [m.white, at(0, 0.39, 0, spin("x", 8, row(2, "x", 0.5, block(0.22, 0.08, 2.2))))],
      [m.steel, both("x", pipe(0.07, [0.7, 0.2, -0.8], [0.7, -0.75, 0.2]))],
      [m.aluminium, at(0, 0.62, -1.12, block(2.5, 0.3, 0.08, 0.02))],
    ],
  },
  // A dragster's wing, high on two stands.
  asa_asa: {
    from: [-30, 16],
    pieces: [
      [m.redAnodised, at(0, 0.8, 0, aerofoil(3))],
      [
        m.black,
        both(
          "x",
          at(
            1.52,
            0.75,
            0,
            spin("y", 90, plate("-0.75,-0.35,0.1 -0.75,0.4,0.1 0.75,0.4,0.1 0.75,-0.35,0.1", 0.1, 0.02)),
          ),
        ),
      ],
      [
        m.steel,
        both(
          "x",
          join(pipe(0.09, [0.7, 0.75, -0.1], [0.7, -1.1, 0.35]), pipe(0.08, [0.7, 0.7, 0.2], [0.7, -1.1, -0.45])),
        ),
      ],
      [m.aluminium, both("x", at(0.7, -1.15, 0, block(0.3, 0.12, 1.2, 0.03)))],
    ],
  },
  farol_serie: headlamp(0xffecbe),
  farol_x6k: headlamp(0xf4f8ff),
  farol_x8k: headlamp(0xcfe2ff),
  farol_x10k: headlamp(0x7ea6ff),
  farol_x12k: headlamp(0xb48cff),
  // A whole front of raw glass fibre, lifted off in one piece: bonnet, wings, bumper.
  fibra: {
    from: [-36, 30],
    pieces: [
      [
        m.painted(0xd6cc9c),
        cut(
          join(
            at(0, 0, 0, block(2.5, 0.95, 2.3, 0.2)),
            at(0, 0.5, -0.15, block(0.95, 0.3, 1.5, 0.13)),
            at(0, -0.36, 1.15, block(2.5, 0.36, 0.3, 0.1)),
          ),
          both("x", at(1.2, -0.5, -0.1, rod(0.62, 0.9, "x"))),
          at(0, -0.8, -0.3, block(2.2, 1.3, 2.6)),
          both("x", at(0.84, 0.1, 1.2, block(0.62, 0.46, 0.5, 0.06))),
          at(0, 0.06, 1.2, block(0.86, 0.36, 0.5, 0.04)),
        ),
      ],
      [
        m.dark,
        join(
          both("x", at(0.84, 0.1, 1.06, block(0.62, 0.46, 0.1))),
          at(0, 0.06, 1.06, block(0.86, 0.36, 0.1)),
          at(0, 0.52, 0.6, block(0.66, 0.14, 0.06)),
        ),
      ],
      [m.painted(0xa59a64), both("x", at(0.82, 0.48, -0.1, block(0.06, 0.04, 1.9)))],
      [m.chrome, both("x", at(0.66, 0.5, 0.78, rod(0.09, 0.1)))],
    ],
  },
  // A funny car with its body up.
  funnycar: {
    from: [-14, 8],
    pieces: [
      [
        m.red,
        at(
          -1.7,
          -0.05,
          0,
          spin(
            "z",
            20,
            at(
              1.7,
              0.05,
              0,
              cut(
                plate(
                  "-1.9,0.1 -1.95,0.75,0.1 -1.2,0.8,0.2 -0.75,1.25,0.3 -0.1,1.25,0.3 0.4,0.78,0.2 1.95,0.5,0.3 2.05,0.1",
                  1.3,
                  0.1,
                ),
                at(-1.2, 0, 0, rod(0.5, 3, "z")),
                at(0, -0.8, 0, block(5, 2, 1)),
              ),
            ),
          ),
        ),
      ],
      [
        m.glow(0x9fc4cc),
        at(
          -1.7,
          -0.05,
          0,
          spin("z", 20, at(1.7, 0.05, 0, plate("-0.62,0.82 -0.5,1.1,0.1 -0.14,1.1,0.1 0.16,0.82", 1.36))),
        ),
      ],
      [m.white, at(-1.7, -0.05, 0, spin("z", 20, at(1.75, 0.05, 0, at(0.95, 0.36, 0, block(1.5, 0.12, 1.34)))))],
      [
        m.steel,
        join(
          both("z", pipe(0.08, [-1.9, -0.45, 0.3], [1.9, -0.5, 0.25])),
          pipe(0.07, [-0.7, -0.4, 0], [-0.4, 0.2, 0], [0, -0.4, 0]),
        ),
      ],
      [m.rubber, join(at(-1.2, -0.4, 0, rod(0.66, 1.3, "z", 0.1)), at(1.4, -0.66, 0, rod(0.4, 1.1, "z", 0.08)))],
      [m.aluminium, join(at(-1.2, -0.4, 0.64, rod(0.32, 0.1, "z")), at(1.4, -0.66, 0.55, rod(0.2, 0.1, "z")))],
      [m.blueAnodised, at(0.5, -0.2, 0, block(0.8, 0.46, 0.6, 0.06))],
    ],
  },
  // Tempered glass in its rubber.
  vidro_serie: {
    from: [-16, 10],
    pieces: [
      [m.rubber, cut(plate("-1.75,-0.95,0.2 -1.1,0.9,0.3 1.4,0.95,0.3 1.78,-0.95,0.2", 0.22, 0.04), plate(WINDOW, 1))],
      [m.glow(0x5f9a9c), plate(WINDOW, 0.08)],
      [m.glow(0x86bcb8), within(plate(WINDOW, 0.1), spin("z", -28, at(-0.35, 0, 0, block(0.5, 4, 1))))],
      [m.glow(0xc2e4dc), within(plate(WINDOW, 0.12), spin("z", -28, at(0.2, 0, 0, block(0.18, 4, 1))))],
    ],
  },
  // Smoked acrylic, held by rivets.
  vidro_acrilico: {
    from: [0, 0],
    pieces: [
      [m.glow(0x453f5e), plate("-1.75,-0.95,0.2 -1.1,0.9,0.3 1.4,0.95,0.3 1.78,-0.95,0.2", 0.1)],
      [m.glow(0x6a6488), within(plate(WINDOW, 0.12), spin("z", -28, at(-0.35, 0, 0, block(0.4, 4, 1))))],
      [
        m.glow(0xdfe6f2),
        join(
          at(0.02, -0.76, 0.06, row(5, "x", 0.76, RIVET)),
          at(0.12, 0.72, 0.06, row(4, "x", 0.72, RIVET)),
          at(-1.27, -0.03, 0.06, RIVET),
          at(1.46, -0.03, 0.06, RIVET),
        ),
      ],
    ],
  },
};
