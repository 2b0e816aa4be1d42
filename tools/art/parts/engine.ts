import * as m from "./materials";
import { around, at, bend, block, both, cut, join, melt, pipe, ring, rod, row, spin } from "./solids";
import type { Drawing } from "./studio";

/** A cam: a round base and a nose that points away from the shaft. */
const lobe = (degrees: number) =>
  spin("x", degrees, melt(0.25, rod(0.34, 0.24, "x"), at(0, 0.4, 0, rod(0.17, 0.24, "x"))));

export const engine: Record<string, Drawing> = {
  // An iron block of four cylinders, bores up, core plugs in its side.
  bloco: {
    from: [-32, 36],
    pieces: [
      [
        m.castIron,
        cut(
          join(
            block(2.7, 1.3, 1.15, 0.05),
            at(0, -0.62, 0, block(2.9, 0.16, 1.35, 0.03)),
            at(0, 0, 0.58, row(5, "x", 0.64, block(0.08, 1.2, 0.14, 0.02))),
          ),
          at(0, 0.4, 0, row(4, "x", 0.64, rod(0.26, 1.2))),
        ),
      ],
      [m.chrome, at(0, 0.63, 0, row(4, "x", 0.64, ring(0.27, 0.04)))],
      [m.brass, at(0, -0.05, 0.58, row(4, "x", 0.64, rod(0.15, 0.08, "z")))],
    ],
  },
  // An aluminium head with its ports towards us and the valve springs on top.
  cabecote: {
    from: [-30, 38],
    pieces: [
      [
        m.aluminium,
        cut(
          join(block(2.8, 0.7, 1.2, 0.05), at(0, 0.42, 0, cut(block(2.8, 0.24, 1.2, 0.04), block(2.5, 0.6, 0.92)))),
          at(0, -0.02, 0.6, row(4, "x", 0.66, block(0.4, 0.36, 0.5, 0.1))),
        ),
      ],
      [m.dark, at(0, -0.02, 0.4, row(4, "x", 0.66, block(0.42, 0.38, 0.1, 0.1)))],
      [m.copper, at(0, 0.42, 0, both("z", at(0, 0, 0.22, row(4, "x", 0.66, rod(0.15, 0.3)))))],
      [m.steel, at(0, 0.6, 0, both("z", at(0, 0, 0.22, row(4, "x", 0.66, rod(0.1, 0.1)))))],
    ],
  },
  // A crinkle-red valve cover with polished ribs and its filler cap.
  tampa: {
    from: [-32, 42],
    pieces: [
      [m.red, join(block(2.4, 0.8, 1.15, 0.24), at(0, -0.34, 0, block(2.6, 0.14, 1.45, 0.04)))],
      [m.aluminium, at(0.36, 0.4, 0, row(3, "z", 0.3, block(1.4, 0.14, 0.11, 0.02)))],
      [m.black, at(-0.8, 0.5, 0, rod(0.27, 0.36, "y", 0.05))],
      [m.chrome, at(0, -0.22, 0.64, row(4, "x", 0.76, rod(0.08, 0.14)))],
    ],
  },
  // A camshaft: lobes at all angles behind the sprocket.
  comando: {
    from: [-34, 22],
    tilt: 20,
    pieces: [
      [m.steel, join(rod(0.18, 2.7, "x"), at(0.32, 0, 0, rod(0.34, 0.14, "x")))],
      [
        m.castAluminium,
        join(...[75, 190, 300, 60].map((angle, i) => at([-0.72, -0.22, 0.8, 1.26][i], 0, 0, lobe(angle)))),
      ],
      [
        m.castIron,
        at(-1.4, 0, 0, join(rod(0.62, 0.24, "x"), around(14, "x", at(0, 0.66, 0, block(0.24, 0.16, 0.14))))),
      ],
      [m.brass, at(-1.56, 0, 0, rod(0.24, 0.1, "x"))],
    ],
  },
  // A forged piston on its rod.
  pistao: {
    from: [-24, 24],
    tilt: -24,
    pieces: [
      [m.aluminium, at(0, 0.95, 0, rod(0.68, 0.9, "y", 0.04))],
      [m.dark, at(0, 1.12, 0, row(2, "y", 0.2, ring(0.67, 0.035)))],
      [m.steel, at(0, 0.72, 0, rod(0.15, 1.46, "x"))],
      [
        m.castIron,
        join(
          at(0, -0.2, 0, block(0.34, 1.5, 0.22, 0.06)),
          cut(at(0, -1.05, 0, rod(0.52, 0.34, "z", 0.03)), at(0, -1.05, 0, rod(0.3, 0.6, "z"))),
        ),
      ],
      [m.brass, at(0, -1.05, 0, cut(rod(0.35, 0.38, "z"), rod(0.27, 0.6, "z")))],
    ],
  },
  // An adjustable cam pulley, anodised blue, one looks through its windows.
  polia: {
    from: [-26, 14],
    pieces: [
      [
        m.blueAnodised,
        cut(
          join(rod(1.1, 0.36, "z"), around(20, "z", at(1.12, 0, 0, block(0.16, 0.17, 0.36)))),
          spin("z", 18, around(5, "z", at(0.6, 0, 0, block(0.42, 0.44, 1, 0.12)))),
        ),
      ],
      [m.aluminium, at(0, 0, 0.2, join(rod(0.34, 0.12, "z"), ring(0.9, 0.05, "z")))],
      [m.dark, at(0, 0, 0.26, rod(0.13, 0.08, "z"))],
      [m.chrome, at(0, 0, 0.2, spin("z", 54, around(5, "z", at(0.62, 0, 0, rod(0.09, 0.14, "z")))))],
    ],
  },
  // A throttle and a trumpet for every cylinder.
  borboletas: {
    from: [-28, 34],
    pieces: [
      [m.steel, at(0, -0.95, 0, block(2.9, 0.16, 0.9, 0.04))],
      [m.castAluminium, at(0, -0.45, 0, row(4, "x", 0.72, rod(0.29, 0.9)))],
      [m.brass, at(0, -0.45, 0, rod(0.08, 3, "x"))],
      [m.chrome, at(0, 0.35, 0, row(4, "x", 0.72, rod(0.2, 0.8, "y", 0, 0.36)))],
      [m.dark, at(0, 0.74, 0, row(4, "x", 0.72, rod(0.26, 0.06)))],
      [m.blueAnodised, at(0, -0.1, 0.48, rod(0.13, 3, "x", 0.03))],
    ],
  },
  // A cast intake manifold: a plenum, four runners, the flange to the head.
  coletor: {
    from: [-30, 24],
    pieces: [
      [
        m.castAluminium,
        join(at(0, 0.75, -0.3, rod(0.46, 2.7, "x", 0.2)), at(0, -0.85, 0.75, block(2.7, 0.5, 0.14, 0.04))),
      ],
      [
        m.aluminium,
        row(4, "x", 0.66, pipe(0.2, ...bend([0, 0.85, -0.1], [0, 0.7, 0.55], [0, 0, 0.75], [0, -0.8, 0.5]))),
      ],
      [m.chrome, at(-1.45, 0.75, -0.3, cut(rod(0.46, 0.26, "x"), rod(0.34, 0.6, "x")))],
      [m.brass, at(-1.42, 0.75, -0.3, rod(0.34, 0.04, "x"))],
    ],
  },
  // A cone filter: pleated red cotton between rubber and chrome.
  filtro: {
    from: [-20, 18],
    tilt: 32,
    pieces: [
      [m.cloth(0x96222a), rod(0.98, 1.5, "y", 0, 0.62)],
      [m.cloth(0xe04038), around(15, "y", spin("z", 13.5, at(0.8, 0.1, 0, block(0.1, 1.46, 0.12))))],
      [m.chrome, at(0, 0.82, 0, rod(0.7, 0.2, "y", 0.08, 0.6))],
      [m.rubber, join(at(0, -0.85, 0, rod(1.06, 0.24, "y", 0.08)), at(0, -1.15, 0, rod(0.6, 0.5)))],
      [m.steel, at(0, -1.2, 0, ring(0.6, 0.07))],
    ],
  },
};
