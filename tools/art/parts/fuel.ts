import * as m from "./materials";
import { around, at, bend, block, both, cut, join, type Body, pipe, ring, rod, row, spin } from "./solids";
import type { Drawing } from "./studio";

/** Zinc with its yellow bath, as carburettors have it. */
const zinc = m.painted(0xb8a164);

/** A threaded fitting that ends a hose: red where fuel comes in, blue where it leaves. */
const fitting = (axis: "x" | "y" | "z"): Body => join(rod(0.17, 0.26, axis), rod(0.12, 0.5, axis));

const dieselInjector = (colour: number): Drawing => ({
  from: [-25, 18],
  tilt: -38,
  pieces: [
    [
      m.steel,
      join(at(0, 0.1, 0, rod(0.26, 1.7)), at(0, -0.95, 0, rod(0.34, 0.3, "y", 0.04)), at(0, -1.35, 0, rod(0.2, 0.7))),
    ],
    [m.brass, at(0, -1.72, 0, rod(0.06, 0.16, "y", 0, 0.14))],
    [m.painted(colour), at(0, 0.25, 0, rod(0.42, 0.75, "y", 0.05))],
    [m.black, at(0, 1.15, 0, rod(0.42, 0.66, "y", 0.08))],
    [m.painted(colour), at(0.5, 1.32, 0, spin("z", -25, block(0.7, 0.4, 0.46, 0.05)))],
    [m.chrome, join(at(-0.34, 0.72, 0, rod(0.12, 0.5, "x")), at(0, 0.75, 0, rod(0.3, 0.14)))],
  ],
});

/** The tank that every car leaves the factory with, in its two straps. */
const tank: Drawing["pieces"] = [
  [m.black, join(block(2.6, 1.1, 1.7, 0.2), at(-0.5, 0.56, 0.1, rod(0.42, 0.2, "y", 0.04)))],
  [m.aluminium, row(2, "x", 1.5, cut(block(0.24, 1.2, 1.8, 0.16), block(1, 1.06, 1.66)))],
  [m.brass, at(-0.5, 0.68, 0.1, rod(0.24, 0.12))],
];

export const fuel: Record<string, Drawing> = {
  // A carburettor with two throats, seen from above: float bowl in front, throttle lever at its side.
  carb_duplo: {
    from: [-32, 46],
    pieces: [
      [
        zinc,
        cut(
          join(
            block(1.7, 1.1, 1.1, 0.08),
            at(0, 0.6, 0, block(1.9, 0.14, 1.3, 0.05)),
            at(0, -0.05, 0.75, block(1.1, 0.8, 0.5, 0.08)),
          ),
          both("x", at(0.43, 0.5, 0, rod(0.34, 1.2))),
        ),
      ],
      [m.dark, at(0, 0.1, 0, both("x", at(0.43, 0, 0, rod(0.36, 0.2))))],
      [m.brass, both("x", at(0.43, 0.5, 0, join(rod(0.1, 0.3), block(0.66, 0.07, 0.07))))],
      [
        m.steel,
        join(
          at(-0.98, -0.2, 0, block(0.08, 0.7, 0.3, 0.03)),
          at(-1, 0.12, 0.1, rod(0.12, 0.2, "x")),
          at(0, -0.62, 0, block(1.9, 0.14, 1.2, 0.04)),
        ),
      ],
      [m.brass, at(0.2, -0.05, 1.02, rod(0.13, 0.12, "z"))],
    ],
  },
  // A side-draught carburettor: two polished trumpets.
  carb_lateral: {
    from: [-34, 22],
    pieces: [
      [zinc, join(at(0, 0, -0.4, block(1.9, 1.1, 1, 0.1)), at(0, 0.66, -0.4, block(1.2, 0.5, 0.8, 0.1)))],
      [
        m.aluminium,
        both(
          "x",
          at(
            0.52,
            0,
            0.6,
            cut(
              join(rod(0.34, 1, "z"), at(0, 0, 0.44, rod(0.34, 0.36, "z", 0, 0.56))),
              at(0, 0, 0.5, rod(0.25, 0.5, "z", 0, 0.5)),
            ),
          ),
        ),
      ],
      [m.dark, both("x", at(0.52, 0, 0.74, rod(0.32, 0.16, "z")))],
      [m.brass, join(at(0, 0.96, -0.4, rod(0.24, 0.16)), both("x", at(0.52, 0, 0.86, rod(0.1, 0.14, "z"))))],
      [m.steel, join(at(0, 0, -1, block(2.2, 1.2, 0.16, 0.04)), at(-1.05, 0, -0.3, rod(0.24, 0.2, "x")))],
    ],
  },
  // An electric injector: black body, green seals, its plug at the side.
  bico: {
    from: [-25, 16],
    tilt: -36,
    pieces: [
      [m.steel, join(at(0, -0.85, 0, rod(0.26, 0.8)), at(0, 1.25, 0, rod(0.28, 0.6)))],
      [m.brass, at(0, -1.3, 0, rod(0.16, 0.2))],
      [m.blue, at(0, 0.1, 0, rod(0.46, 1.3, "y", 0.08))],
      [
        m.black,
        join(at(0, 0.72, 0, rod(0.4, 0.5, "y", 0.05)), at(0.55, 0.75, 0, spin("z", 35, block(0.9, 0.46, 0.5, 0.06)))),
      ],
      [m.orange, join(at(0, 1.42, 0, ring(0.29, 0.12)), at(0, -0.95, 0, ring(0.27, 0.12)))],
    ],
  },
  bico_diesel: dieselInjector(0x5b5a66),
  bico_diesel_azul: dieselInjector(0x2f6fd8),
  bico_diesel_verde: dieselInjector(0x3aa060),
  bico_diesel_vermelho: dieselInjector(0xd0342c),
  // A blue fuel rail on its four injectors.
  flauta: {
    from: [-28, 24],
    tilt: 14,
    pieces: [
      [m.blueAnodised, at(0, 0.5, 0, block(3, 0.5, 0.5, 0.1))],
      [m.redAnodised, at(-1.68, 0.5, 0, fitting("x"))],
      [m.steel, at(1.6, 0.5, 0, rod(0.18, 0.3, "x"))],
      [m.black, row(4, "x", 0.74, join(at(0, -0.1, 0, rod(0.19, 0.6)), at(0, 0, 0.25, block(0.2, 0.26, 0.3, 0.04))))],
      [m.brass, at(0, -0.62, 0, row(4, "x", 0.74, rod(0.12, 0.5)))],
      [m.orange, at(0, -0.42, 0, row(4, "x", 0.74, ring(0.13, 0.07)))],
    ],
  },
  // An in-line electric pump on its clamp.
  bomba: {
    from: [-35, 26],
    tilt: 18,
    pieces: [
      [m.aluminium, rod(0.6, 2, "x", 0.06)],
      [
        m.black,
        join(
          at(-1.05, 0, 0, rod(0.52, 0.26, "x", 0.05)),
          cut(rod(0.66, 0.5, "x"), rod(0.6, 2, "x")),
          at(0, -0.78, 0, block(0.5, 0.4, 0.8, 0.04)),
        ),
      ],
      [m.brass, join(at(-1.4, 0, 0, rod(0.16, 0.5, "x")), at(1.25, 0, 0, rod(0.2, 0.5, "x")))],
      [m.red, at(-1.25, 0.3, 0.1, rod(0.08, 0.3, "x"))],
      [m.steel, at(1.02, 0, 0, rod(0.4, 0.16, "x"))],
    ],
  },
  // The high-pressure pump of a common rail: three pistons around a shaft.
  bomba_alta: {
    from: [-24, 14],
    pieces: [
      [
        m.castAluminium,
        join(rod(0.72, 0.8, "z", 0.06), spin("z", 90, around(3, "z", at(0.75, 0, 0, rod(0.36, 0.9, "x"))))),
      ],
      [
        m.steel,
        spin(
          "z",
          90,
          around(3, "z", at(1.25, 0, 0, join(rod(0.44, 0.24, "x", 0.03), at(0.2, 0, 0, rod(0.18, 0.3, "x"))))),
        ),
      ],
      [m.castIron, at(0, 0, 0.48, rod(0.5, 0.3, "z", 0.04))],
      [m.chrome, at(0, 0, 0.8, rod(0.2, 0.6, "z", 0.03))],
      [m.brass, at(0, 0, 0.42, spin("z", 30, around(3, "z", at(0.56, 0, 0, rod(0.1, 0.12, "z")))))],
    ],
  },
  // An in-line injection pump: one outlet a cylinder, the governor behind.
  bomba_linha: {
    from: [-32, 28],
    pieces: [
      [
        m.painted(0x5d7a68),
        join(at(-0.1, -0.1, 0, block(2.2, 1, 0.8, 0.06)), at(1.2, -0.1, 0, rod(0.66, 0.6, "x", 0.1))),
      ],
      [m.steel, at(-0.1, 0.62, 0, row(4, "x", 0.52, join(rod(0.17, 0.5), at(0, 0.28, 0, rod(0.1, 0.4)))))],
      [m.brass, at(-0.1, 0.5, 0, row(4, "x", 0.52, rod(0.21, 0.14)))],
      [m.castIron, at(-1.4, -0.1, 0, join(rod(0.46, 0.14, "x"), rod(0.16, 0.5, "x")))],
      [m.castAluminium, at(-0.1, -0.1, 0.41, block(1.5, 0.56, 0.06, 0.02))],
    ],
  },
  // A rotary injection pump: the outlets stand in a circle on its end.
  bomba_rotativa: {
    from: [-42, 22],
    pieces: [
      [
        m.castAluminium,
        join(
          rod(0.72, 1.1, "z", 0.05),
          at(0, 0.62, -0.1, block(0.9, 0.6, 0.9, 0.06)),
          at(0, 0, -0.7, block(1.7, 0.8, 0.16, 0.05)),
        ),
      ],
      [m.steel, at(0, 0, 0.66, rod(0.56, 0.3, "z", 0.04))],
      [m.brass, at(0, 0, 0.95, spin("z", 18, around(5, "z", at(0.36, 0, 0, rod(0.11, 0.5, "z")))))],
      [m.black, at(0, 0, 0.9, rod(0.14, 0.3, "z"))],
      [m.steel, join(at(0, 1, -0.1, rod(0.12, 0.3)), at(0.2, 1.12, -0.1, block(0.9, 0.1, 0.2, 0.03)))],
      [m.castIron, at(0, 0, -1, rod(0.24, 0.6, "z"))],
    ],
  },
  // The factory tank and the filler neck at its side.
  reserv_serie: {
    from: [-34, 30],
    pieces: [
      ...tank,
      [m.castIron, pipe(0.2, ...bend([1.1, 0.1, 0.2], [1.75, 0.2, 0.2], [1.85, 0.7, 0.2], [1.85, 1.15, 0.2]))],
      [m.red, at(1.85, 1.3, 0.2, rod(0.32, 0.26, "y", 0.05))],
    ],
  },
  // The same tank with a bright box welded under it.
  reserv_cash: {
    from: [-32, 22],
    pieces: [
      ...tank.map(([stuff, body]) => [stuff, at(0, 0.6, 0, body)] as const),
      [m.aluminium, at(0, -0.6, 0.3, block(1.8, 1.2, 1.3, 0.04))],
      [m.brass, at(0, -0.02, 0.3, block(1.94, 0.12, 1.44, 0.03))],
      [m.redAnodised, at(-0.45, -0.65, 1.15, fitting("z"))],
      [m.blueAnodised, at(0.45, -0.65, 1.15, fitting("z"))],
    ],
  },
  // A surge tank: a polished bottle, one pump's worth of fittings.
  reserv_surge: {
    from: [-25, 20],
    pieces: [
      [
        m.aluminium,
        join(
          rod(0.72, 2.3, "y", 0.1),
          at(0, 1.1, 0, rod(0.8, 0.14, "y", 0.04)),
          at(0, -1.1, 0, rod(0.8, 0.14, "y", 0.04)),
        ),
      ],
      [m.redAnodised, join(at(0.25, 1.35, 0, fitting("y")), at(-0.9, 0.5, 0, fitting("x")))],
      [m.blueAnodised, join(at(-0.3, 1.35, 0.1, fitting("y")), at(0.9, -0.75, 0, fitting("x")))],
      [m.black, row(2, "y", 1.1, cut(rod(0.77, 0.16), rod(0.72, 1)))],
    ],
  },
  // The double one: a box with two pumps hanging out of it.
  reserv_surge2: {
    from: [-28, 24],
    pieces: [
      [m.aluminium, at(0, 0.5, 0, join(block(2.3, 1.3, 1.1, 0.08), at(0, 0.62, 0, block(2.45, 0.12, 1.25, 0.03))))],
      [m.black, both("x", at(0.58, -0.75, 0, rod(0.42, 1.3, "y", 0.06)))],
      [m.steel, both("x", at(0.58, -0.5, 0, ring(0.42, 0.07)))],
      [m.brass, both("x", at(0.58, -1.5, 0, rod(0.14, 0.4)))],
      [m.redAnodised, at(-0.58, 1.32, 0, fitting("y"))],
      [m.blueAnodised, at(0.58, 1.32, 0, fitting("y"))],
    ],
  },
  // A red can with its pressed cross and three handles.
  galao: {
    from: [-28, 16],
    pieces: [
      [
        m.red,
        cut(
          block(1.8, 2.2, 0.75, 0.2),
          at(0, -0.1, 0.42, join(spin("z", 48, block(1.9, 0.14, 0.2)), spin("z", -48, block(1.9, 0.14, 0.2)))),
        ),
      ],
      [
        m.red,
        at(
          0.2,
          1.32,
          0,
          row(3, "z", 0.26, join(block(1, 0.12, 0.12, 0.05), both("x", at(0.44, -0.16, 0, block(0.12, 0.34, 0.12))))),
        ),
      ],
      [m.yellow, at(-0.68, 1.22, 0, spin("z", 24, join(rod(0.22, 0.4), at(0, 0.2, 0, rod(0.28, 0.16)))))],
    ],
  },
  // Water and methanol: a clear tank with its blue mixture, pump and nozzle hose.
  agua_metanol: {
    from: [-28, 22],
    pieces: [
      [m.painted(0xd6dee6), at(0, 0.7, 0, block(1.7, 0.7, 1, 0.12))],
      [m.painted(0x4aa4e6), at(0, -0.2, 0, block(1.7, 1.2, 1, 0.12))],
      [m.blue, at(-0.35, 1.15, 0, rod(0.32, 0.3, "y", 0.05))],
      [
        m.black,
        join(
          at(0.35, -1.1, 0.2, rod(0.34, 1.2, "x", 0.05)),
          pipe(0.07, ...bend([0.95, -1.1, 0.2], [1.4, -0.8, 0.3], [1.3, 0.2, 0.4], [1.45, 0.9, 0.4])),
        ),
      ],
      [m.brass, at(1.45, 1.05, 0.4, rod(0.15, 0.45))],
    ],
  },
};
