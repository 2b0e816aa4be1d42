import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A saloon that would rather be a coupé: its roof never stops bending, its mirrors grow out of the bonnet. */
export const vertice: CarDesign = {
  length: 449,
  axle: 100,
  shell:
    "7,21,5 0,31,5 1,55,6 6,60 4,84,8 6,97,4 24,99.5,12 52,103,20 118,137,50 178,146.5,60 232,140,50 310,101,10 324,96.5,16 376,90,40 412,76,18 430,59,6 441,51,6 449,42,6 446,26,8 432,16,10 398,15 108,16 46,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 36, under: -0.3, over: -0.2 },
    { at: "0,80 110,84 320,78 446,58", under: 0, over: 0.12 },
    { at: "0,96 60,100 320,95 446,68", under: 0.32, over: 0.44 },
  ],
  edge: 12,
  arches: [
    { size: 1.07, lip: 9, lean: 0.44 },
    { size: 1.07, lip: 9, lean: 0.44 },
  ],
  parts: [
    inlay("58,105 118,134 136,141 126,134 76,104", glassEdge),
    inlay("228,145 312,101 296,100 226,135", glassEdge),
    window("92,104,4 124,130,20 150,138,16 199,139.5,3 203,101,2", { shine: 0.3 }),
    piece("121,103 129,133 132,134.5 125,103", black),
    window("212,100.5,2 207,139,3 228,135.5,26 292,99.5,5 289,97.5,2", { shine: 0.3 }),
    gap("205,143 207.5,99 207.5,21"),
    gap("112,103 114,84 124,54 122,30"),
    gap("305,98 305,21"),
    joint("122,20 305,20"),
    gap("6,95 46,99.5 58,105"),
    // The bonnet's fold runs on into the mirror's foot
    gap("300,97.5 324,93 376,86,36 408,73", 1),
    flap(62, 82, 13, 11),
    panel("7,21,5 0,31,5 1,55,6 6,60,2 44,60,2 49,40 49,17", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [12, 0],
      joint: true,
    }),
    strip("1,47 46,47", 4, plastic),
    panel("398,15 403,40 408,56,3 432,58,5 441,51,6 449,42,6 446,26,8 432,16,10", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [0, 14],
      joint: true,
    }),
    strip("404,45 448,45", 4, plastic),
    strip("128,47 330,47", 4, plastic),
    piece("424,22,2 426,32,3 446,32,3 444,24,2", black),
    lamp("430,24,2 431,30,2 437,30,2 437,24,2", "reverse"),
    handle(136, 90, painted(0.6, -0.5), 15),
    handle(214, 88, painted(0.6, -0.5), 15),
    lamp("4,65,2 4,88,4 10,94,3 30,94,5 26,78,4 18,65,3", "tail", { rim: plastic }),
    lamp("4,78 4,84 28.5,85 27,79", "smoke"),
    lamp("392,62,6 396,77,6 412,73,8 430,58.5,3", "head", { rim: plastic, bowl: 3 }),
    lamp("392,62,6 395,73,4 401,74 400,61", "turn"),
    mirror(287, 98, painted(0.8, -0.4), { width: 18, height: 11, foot: painted(0.6, 0) }),
    underside(106, 354, 15.5, 2),
  ],
};
