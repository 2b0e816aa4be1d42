/*
 * Describes small electrical parts as data: nothing is drawn when this module loads, though the
 * bodies are built then. An entry sets the viewpoint in `from`, sometimes a `tilt`, and lists
 * pieces that pair one material with one body. A piece has a single material, so shapes of the
 * same stuff are merged with `join`, while a label, a pin or a lamp needs a piece of its own. The
 * pieces of a part share one set of coordinates, and that alone holds them together: move a case
 * and whatever sits on it must be moved by the same amount.
 */
import * as m from "./materials";
import { around, at, bend, block, both, cut, join, pipe, plate, ring, rod, row, spin } from "./solids";
import type { Drawing } from "./studio";

/**
 * The keys are plain strings to the compiler, so a misspelt one still compiles. Small overlaps and
 * gaps in depth decide what shows. In `ecu` the plug shell is 0.3 deep around z 0.9, from 0.75 to
 * 1.05; its cutter is equally deep but sits 0.1 further forward, from 0.85, which leaves a back
 * wall of 0.1. The brass pins run from 0.76 to 0.96, so they are rooted in that wall and end
 * inside the mouth. In `contagiros` nine marks stand 40 degrees apart, and the turn of 20 shifts
 * them by half a step.
 */
export const electrics: Record<string, Drawing> = {
  // A programmable module: black finned case, blue label, two plugs.
  ecu: {
    from: [-30, 40],
    pieces: [
      [m.black, join(block(2.4, 0.6, 1.7, 0.08), at(0, -0.28, 0, block(2.8, 0.1, 1.3, 0.04)))],
      [m.castIron, at(0.75, 0.34, 0, row(4, "x", 0.22, block(0.1, 0.14, 1.5)))],
      [m.blueAnodised, at(-0.5, 0.32, 0, block(1.1, 0.06, 1.1, 0.02))],
      [m.white, at(-0.5, 0.36, 0.12, block(0.66, 0.05, 0.16))],
      [m.glow(0x54e08c), at(-0.8, 0.36, -0.3, block(0.18, 0.06, 0.18))],
      [
        m.aluminium,
        both("x", at(0.6, 0, 0.9, cut(block(0.9, 0.42, 0.3, 0.03), at(0, 0, 0.1, block(0.74, 0.26, 0.3))))),
      ],
      [m.brass, both("x", at(0.6, 0, 0.86, row(3, "x", 0.24, rod(0.05, 0.2, "z"))))],
    ],
  },
  // A diesel tuning box: a small case on a loom that goes between the engine's own plugs.
  modulo_diesel: {
    from: [-28, 38],
    pieces: [
      [
        m.plastic(0x77758a),
        at(0.1, 0.3, -0.3, join(block(2, 0.7, 1.4, 0.12), at(0, -0.28, 0, block(2.5, 0.12, 0.6, 0.04)))),
      ],
      [m.green, at(0.1, 0.67, -0.3, block(1.4, 0.06, 0.9, 0.02))],
      [m.white, at(-0.1, 0.7, -0.3, row(2, "z", 0.36, block(0.8, 0.05, 0.13)))],
      [m.rubber, pipe(0.14, ...bend([-0.5, 0.1, 0.4], [-0.6, -0.1, 1.2], [0.5, -0.1, 1.5], [1, -0.1, 1.1]))],
      [m.orange, at(1.25, -0.1, 0.9, spin("y", 35, block(0.7, 0.42, 0.5, 0.06)))],
    ],
  },
  // A coil of the kind that sits on its spark plug: head up, rubber boot below.
  bobina: {
    from: [-28, 20],
    tilt: -22,
    pieces: [
      [m.red, at(0.05, 1.05, 0, join(block(1.15, 0.6, 0.85, 0.1), at(-0.75, -0.02, 0, block(0.5, 0.4, 0.5, 0.05))))],
      [m.steel, join(at(0.05, 1.38, 0, block(0.7, 0.1, 0.5, 0.03)), at(0, 0.62, 0, rod(0.3, 0.3)))],
      [
        m.rubber,
        join(
          at(0, -0.3, 0, rod(0.36, 1.7, "y", 0.06)),
          row(3, "y", 0.34, rod(0.43, 0.14, "y", 0.04)),
          at(0, -1.2, 0, rod(0.46, 0.36, "y", 0.1)),
        ),
      ],
      [m.brass, at(0, -1.5, 0, rod(0.16, 0.4))],
      [m.black, at(-0.95, 1.03, 0, block(0.3, 0.3, 0.4, 0.04))],
    ],
  },
  // Distributor cap and red plug leads.
  cabos: {
    from: [-20, 26],
    pieces: [
      [
        m.black,
        at(
          -0.7,
          -0.6,
          0,
          join(
            rod(0.66, 0.6, "y", 0.08, 0.56),
            at(0, 0.42, 0, around(4, "y", at(0.36, 0, 0, rod(0.13, 0.4)))),
            at(0, 0.42, 0, rod(0.14, 0.5)),
          ),
        ),
      ],
      [
        m.red,
        join(
          pipe(0.12, ...bend([-0.34, 0, 0], [-0.2, 0.7, 0], [0.7, 0.7, 0.2], [0.95, -0.5, 0.5])),
          pipe(0.12, ...bend([-0.7, 0, 0.36], [-0.6, 1, 0.3], [1.1, 1.05, 0.3], [1.5, -0.3, 0.4])),
          pipe(0.12, ...bend([-0.7, 0, -0.36], [-0.6, 1.35, -0.3], [1.5, 1.4, -0.2], [2, -0.1, 0.1])),
        ),
      ],
      [
        m.rubber,
        join(
          at(0.97, -0.75, 0.5, rod(0.19, 0.6)),
          at(1.53, -0.55, 0.4, rod(0.19, 0.6)),
          at(2.03, -0.35, 0.1, rod(0.19, 0.6)),
        ),
      ],
      [m.steel, at(-0.7, -1.05, 0, rod(0.6, 0.3))],
    ],
  },
  // A spark amplifier: red ribs and a yellow bolt.
  faisca_pro: {
    from: [-24, 50],
    pieces: [
      [m.redAnodised, join(block(2.5, 0.6, 1.9, 0.06), row(7, "x", 0.36, at(0, 0.1, 0, block(0.16, 0.6, 2.06))))],
      [m.black, at(0, 0.4, 0, block(1.7, 0.14, 1.66, 0.03))],
      [
        m.glow(0xffd24a),
        at(0, 0.5, 0, spin("x", -90, plate("0.4,0.75 -0.5,-0.12 -0.06,-0.12 -0.34,-0.75 0.54,0.14 0.1,0.14", 0.08))),
      ],
      [m.black, both("x", at(0.7, -0.05, 1.15, block(0.6, 0.34, 0.4, 0.05)))],
    ],
  },
  // A tachometer of its own, shift light on its shoulder.
  contagiros: {
    from: [-24, 10],
    pieces: [
      [
        m.black,
        join(
          rod(1.2, 0.9, "z", 0.1),
          at(0, -1.3, -0.1, block(0.5, 0.5, 0.5, 0.06)),
          at(0, -1.55, -0.1, block(1.2, 0.14, 0.8, 0.04)),
        ),
      ],
      [m.chrome, at(0, 0, 0.46, ring(1.12, 0.1, "z"))],
      [m.glow(0xeee8da), at(0, 0, 0.44, rod(1.05, 0.1, "z"))],
      [m.dark, at(0, 0, 0.5, spin("z", 20, around(9, "z", at(0.86, 0, 0, block(0.24, 0.09, 0.06)))))],
      [m.red, at(0, 0, 0.54, join(spin("z", 48, at(0.4, 0, 0, block(0.95, 0.13, 0.06))), rod(0.17, 0.08, "z")))],
      [m.glow(0xffb43a), at(-1.1, 1.05, 0.2, rod(0.3, 0.3, "z", 0.05))],
      [m.black, at(-1.1, 1.05, -0.1, rod(0.38, 0.5, "z", 0.05))],
    ],
  },
};
