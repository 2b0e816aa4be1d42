/*
 * Builds the front-corner pictures' data as plain tables of shapes, looked up by model id at the
 * end. In the front and bumper lists a point is distance across from the car's middle, then
 * height; in the lists for surfaces seen from above it is distance along the car, then distance
 * across. Small helpers repeat or mirror parts about the middle, so symmetry comes from the sign
 * they pass in.
 */
import type { Part, Shape } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, type Material, plastic } from "../bodywork/materials";
import { fold, gap, lamp, piece, wire } from "../bodywork/parts";
import type { Across } from "./solid";
import type { CornerDesign } from "./view";

/**
 * Ignores whatever shading values a material is called with, so the plate keeps one colour from
 * top to bottom.
 */
const flat =
  (r: number, g: number, b: number): Material =>
  () => [r, g, b];

/** A licence plate between two heights. */
const plate = (y0: number, y1: number): Part[] => [
  piece(`-20,${y0} -20,${y1} 20,${y1} 20,${y0}`, flat(40, 40, 46)),
  piece(`-19,${y0 + 1} -19,${y1 - 1} 19,${y1 - 1} 19,${y0 + 1}`, flat(172, 176, 178)),
  ...[-15, -10, -5, 2, 7, 12].map((x) =>
    piece(`${x},${y0 + 3} ${x},${y1 - 3} ${x + 3},${y1 - 3} ${x + 3},${y0 + 3}`, flat(60, 62, 70)),
  ),
];

/** The same part on both sides of the middle. */
const both = (part: (side: 1 | -1) => Part): Part[] => [part(-1), part(1)];

/**
 * Counts whole steps, so no bar lies above `to`: 66 to 74 by 3.5 gives floor(2.28) + 1 = 3 bars,
 * at 66, 69.5 and 73.
 */
const slats = (half: number, from: number, to: number, step: number, tone: number): Part[] =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, k) =>
    wire(`${-half},${from + k * step} ${half},${from + k * step}`, [tone, tone, tone + 8]),
  );

/**
 * Both tables peak at 1, so `half` stays the greatest half width.
 */
const FERNAO: Across = {
  half: 80,
  section: [
    [20, 0.93],
    [36, 0.975],
    [70, 1],
    [92, 0.965],
    [136, 0.77],
  ],
  plan: [
    [0, 0.96],
    [60, 1],
    [300, 1],
    [381, 0.96],
  ],
  nose: 13,
  tail: 7,
  // Roof heights take the larger figure; exactly 100 still counts as low.
  top: (y) => (y > 100 ? 10 : 5),
  sill: 2,
};

/** Square lamps in a black band, as plain as the rest of the car. */
const fernao = (rim: Material): CornerDesign => ({
  shell: FERNAO,
  front: [
    piece("-76,63 -76,78 76,78 76,63", black),
    ...both((s) =>
      lamp(`${61 * s - 14},64.5 ${61 * s - 14},76.5 ${61 * s + 14},76.5 ${61 * s + 14},64.5`, "head", { ribs: 5, rim }),
    ),
    ...slats(44, 66, 74, 3.5, 88),
    piece("-45,27 -45,33 45,33 45,27", black),
  ],
  above: [
    window("-51.5,-63,4 -51.5,63,4 -103.5,54,5 -103.5,-54,5", { shine: 0.3 }),
    wire("-50,-50 -64,-8"),
    wire("-50,4 -64,46"),
    piece("-41,-60 -41,60 -47,62 -47,-62", black),
    ...both((s) => gap(`-44,${69 * s} 64,${67 * s}`)),
  ],
  bumper: plate(39, 51),
});

/**
 * Shared by the coupé and the rural, so a change here alters both.
 */
const IMPERIAL: Across = {
  half: 88,
  section: [
    [20, 0.9],
    [38, 0.965],
    [72, 1],
    [94, 0.955],
    [136, 0.74],
  ],
  plan: [
    [0, 0.92],
    [80, 1],
    [340, 1],
    [465, 0.94],
  ],
  nose: 15,
  tail: 12,
  top: (y) => (y > 102 ? 13 : 8),
  sill: 2,
};

/**
 * A square whose corner radius is half its side, so the roundings meet: radius 7.5 about (70, 60)
 * spans 62.5 to 77.5 across.
 */
const circle = (x: number, y: number, r: number): Shape => [
  [x - r, y - r, r],
  [x - r, y + r, r],
  [x + r, y + r, r],
  [x + r, y - r, r],
];

/** Four round lamps at the ends of a wide chrome grille, and a bonnet with a spine. */
const imperial: CornerDesign = {
  shell: IMPERIAL,
  front: [
    piece("-84,50 -84,70 84,70 84,50", chrome),
    piece("-82,52 -82,68.5 82,68.5 82,52", black),
    ...slats(42, 54, 67, 2.5, 120),
    ...both((s) => lamp(circle(70 * s, 60, 7.5), "head", { rim: chrome, bowl: 2 })),
    ...both((s) => lamp(circle(52 * s, 60, 7.5), "head", { rim: chrome, bowl: 2 })),
    piece("-50,27 -50,33 50,33 50,27", black),
  ],
  above: [
    window("-54,-67,4 -54,67,4 -106,54,6 -106,-54,6", { frame: "chrome", shine: 0.3 }),
    wire("-52,-52 -67,-8"),
    wire("-52,4 -67,48"),
    piece("-43,-62 -43,62 -49,64 -49,-64", black),
    ...both((s) => gap(`-46,${74 * s} 78,${72 * s}`)),
    ...both((s) => fold(`-38,${24 * s} 80,${12 * s}`)),
  ],
  bumper: plate(38, 48.5),
};

/** The models that have a picture from their front corner. */
export const CORNERS: Readonly<Record<string, CornerDesign>> = {
  fernao: fernao(plastic),
  fernao_sedan: fernao(chrome),
  imperial_cupe: imperial,
  imperial_rural: imperial,
};
