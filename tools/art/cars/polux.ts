import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, keyhole, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A nineties pocket rocket: everything rounded and painted, a fat rear pillar, a lip on the roof. */
export const polux: CarDesign = {
  length: 386,
  axle: 68,
  shell:
    "8,26,4 0,34,4 0,55,5 5,59,2 5,84,8 14,100,8 32,133 13,139,1 36,144,6 110,145,66 186,142,40 252,98,9 264,94.5,12 332,90.5,34 364,85,8 374,78,5 377,61,3 383,57,4 386,48,4 384,30,6 373,20,7 338,18 250,20 60,20 34,22",
  side: [
    { at: 23, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.24 },
    { at: "0,74 100,77 240,75 386,78", under: -0.01, over: 0.05 },
    { at: "0,92 60,95 252,91 386,78", under: 0.3, over: 0.42 },
  ],
  edge: 11,
  arches: [
    { lip: 10, lean: 0.42 },
    { lip: 10, lean: 0.42 },
  ],
  parts: [
    inlay("16,102 33,130 38,130 24,102", glassEdge),
    inlay("182,146 253,98.5 241,97.5 180,139", glassEdge),
    window("50,97,7 61,131,12 106,135.5,4 109,94.5,4", { shine: 0.1 }),
    window("117,94,4 114,136,4 176,135,20 236,94.5,4 232,92.5,3"),
    gap("111.5,140 112.5,92 113,56 106,34 105,24"),
    gap("246,96 246,24"),
    gap("105,23 246,23", 0),
    gap("14,98 24,100 34,132"),
    gap("264,91 332,87,30 362,81.5 373,76.5", 1),
    flap(58, 79, 13, 11),
    // Bumpers in the car's colour, each with a black rubbing strip
    panel("8,26,4 0,34,4 0,55,5 5,59,2 36,59,1 40,42 40,20", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    panel("338,18 342,42 346,60,2 377,60,3 383,57,4 386,48,4 384,30,6 373,20,7", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [0, 16],
    }),
    strip("1,46 36,46", 4, plastic),
    strip("345,46 384,46", 4, plastic),
    strip("112,46 276,46", 4, plastic),
    piece("364,30,2 366,38,2 381,38,2 380,30,3", black),
    lamp("367,31.5,1 368,36.5,1 374,36.5,1 374,31.5,1", "reverse"),
    handle(120, 82, painted(0.6, -0.5), 15),
    keyhole(138, 80.5),
    lamp("5,62 5,83,2 10,91,3 18,91,4 16,62,2", "tail", { rim: plastic }),
    lamp("5,70 5,75 16.5,75 16,70", "turn"),
    lamp("350,62,2 351,79,3 368,79.5,4 374.5,75,3 376,62,1", "head", { rim: plastic, bowl: 3 }),
    lamp("350,62,1 351,77.5,2 357,78 357,62", "turn"),
    mirror(232, 93.5, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(70, 300, 19.5, 3),
  ],
};
