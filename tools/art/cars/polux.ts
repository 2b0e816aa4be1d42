import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, keyhole, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A nineties pocket rocket: everything rounded and painted, a fat rear pillar, a lip on the roof. */
export const polux: CarDesign = {
  length: 386,
  axle: 68,
  shell:
    "7,21,5 0,30,4 0,53,5 6,57 5,84,8 15,100,8 33,133 25,136.5,1 40,141,8 112,145,70 190,142,44 256,101,9 268,96.5,14 334,92,40 364,86,8 374,80,5 378,60,3 384,56,4 386,48,4 384,28,7 372,18,8 338,16 250,17 60,17 34,18",
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: 34, under: -0.3, over: -0.24 },
    { at: "0,70 100,74 240,73 386,78", under: -0.01, over: 0.05 },
    { at: "0,92 60,97 260,95 386,78", under: 0.3, over: 0.42 },
  ],
  edge: 11,
  arches: [
    { lip: 10, lean: 0.42 },
    { lip: 10, lean: 0.42 },
  ],
  parts: [
    inlay("16,102 33,130 38,130 24,102", glassEdge),
    inlay("186,146 257,101 247,100.5 184,139", glassEdge),
    window("52,101,7 62,131,12 107,135,4 110,98.5,4", { shine: 0.1 }),
    window("118,98,4 115,135.5,4 178,135,22 238,99.5,5 234,97.5,3"),
    gap("112.5,139 113.5,96 114,56 107,30 106,21"),
    gap("252,97 252,21"),
    gap("106,20 252,20", 0),
    gap("14,98 24,100 34,132"),
    gap("268,93 334,88.5,36 362,82.5 373,78", 1),
    flap(58, 79, 13, 11),
    // Bumpers in the car's colour, each with a black rubbing strip
    panel("7,21,5 0,30,4 0,53,5 6,57,2 36,57,1 40,40 40,18", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    panel("338,16 342,40 346,58,2 378,58,3 384,56,4 386,48,4 384,28,7 372,18,8", {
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
    handle(121, 84, painted(0.6, -0.5), 15),
    keyhole(139, 82.5),
    lamp("5,62 5,83,2 10,91,3 18,91,4 16,62,2", "tail", { rim: plastic }),
    lamp("5,70 5,75 16.5,75 16,70", "turn"),
    lamp("350,61,2 351,79,3 368,80,4 375.5,75,3 377,61,1", "head", { rim: plastic }),
    lamp("350,61,1 351,77.5,2 357,78 357,61", "turn"),
    mirror(234, 97, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(70, 300, 17, 2),
  ],
};
