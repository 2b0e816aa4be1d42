import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A young pick-up with a car's round face: the bed climbs to the cab, a step bites into its side. */
export const lida: CarDesign = {
  length: 441,
  axle: 104,
  shell:
    "7,22,4 0,32,4 0,50,4 5,54 4,90,3 10,97,4 130,101,6 142,105,6 152,134,10 170,143,16 212,146,40 254,141,36 316,101,9 328,97,14 382,90,40 414,77,16 428,58,7 436,50,6 441,42,6 438,27,8 426,18,10 392,16 100,17 46,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 35, under: -0.3, over: -0.24 },
    { at: "0,72 140,75 320,74 440,62", under: 0, over: 0.07 },
    { at: "0,94 140,99 320,95 440,72", under: 0.3, over: 0.42 },
  ],
  edge: 9,
  arches: [
    { lip: 9, lean: 0.42 },
    { lip: 9, lean: 0.42 },
  ],
  parts: [
    inlay("142,106 152,133 158,136 150,106", glassEdge),
    inlay("250,146 317,101 304,100.5 246,138", glassEdge),
    window("172,100.5,4 170,136,9 230,137,26 298,99.5,5 294,97.5,2", { shine: 0.4 }),
    gap("165,141 165.5,98 165.5,22"),
    gap("310,98 310,22"),
    joint("165,20 310,20"),
    gap("144,103 144,40", 1),
    strip("6,96 140,101.5", 4, plastic),
    joint("12,92 12,56"),
    // A foothold behind the cab
    piece("148,30,2 148,40,2 161,40,2 161,30,2", black),
    flap(116, 76, 13, 11),
    panel("7,22,4 0,32,4 0,50,4 5,54,2 32,54,2 36,38 36,18", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [10, 0],
      joint: true,
    }),
    panel("392,16 397,40 402,55,3 430,56,5 437,50,5 441,42,6 438,27,8 426,18,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("418,26,2 420,34,2 438,34,2 437,27,2", black),
    strip("166,48 328,48", 5, plastic),
    handle(169, 88, plastic, 15),
    lamp("4,60,1 4,88,2 14,90,3 15,60,2", "tail", { rim: plastic }),
    lamp("4,70 4,76 15,76 15,70", "turn"),
    lamp("392,61,5 397,77,6 413,75,8 427,60,3", "head", { rim: plastic, bowl: 3 }),
    lamp("392,61,5 395,73,4 401,73 400,61", "turn"),
    mirror(294, 98, plastic, { width: 15, height: 11 }),
    underside(108, 360, 16.5, 2),
  ],
};
