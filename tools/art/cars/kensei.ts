import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, fold, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** Folded like paper and low as a runner in the blocks: a long nose close to the road, four doors under a coupé's roof, a lip on the tail. */
export const kensei: CarDesign = {
  length: 432,
  axle: 94,
  shell:
    "8,24,4 0,33,3 0,55,4 5,61,2 4,92,3 0,111,1 9,112.5,2 26,105.5,5 42,105,7 96,123.5,26 150,131,44 202,131,38 242,123,22 318,92,9 332,89,12 390,78,22 416,67.5,6 426,59,3 430,54,3 432,44,4 429,28,5 420,19,7 392,17 100,18 44,21",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: "0,40 200,36 432,42", under: -0.3, over: -0.24 },
    { at: "0,89 90,86 260,75 430,56", under: 0, over: 0.16 },
    { at: "0,101 80,99 318,89 390,75 430,63", under: 0.34, over: 0.46 },
  ],
  edge: 8,
  arches: [
    { size: 1.06, lip: 9, lean: 0.5 },
    { size: 1.06, lip: 9, lean: 0.5 },
  ],
  parts: [
    inlay("45,106 96,125 120,130 112,121 62,105", glassEdge),
    inlay("238,129 320,92.5 306,91.5 236,119", glassEdge),
    piece("80,98 106,117 136,124 190,126.5 226,123 308,91 304,87 196,89 118,95", black),
    window("86,99.5,4 107,114.5,8 128,120,2 128,97,2", { shine: 0 }),
    window("133,96.5,2 134,121.5,2 183,124.5,3 186,93,2", { shine: 0.2 }),
    window("193,92.5,2 190,124.5,3 222,122,18 280,97.5,3 279,89,1", { shine: 0.2 }),
    // The fixed corner pane ahead of the door glass
    window("284,89,1 284,95.5,1 303,88,1", { shine: 2 }),
    gap("187,130 189,91 189,20"),
    gap("130.5,128 131,95 130,80 116,54 110,32"),
    gap("312,90 312,20"),
    joint("112,19.5 312,19.5"),
    fold("124,32 230,36 300,44", -2, 2),
    gap("4,101 36,101 46,106"),
    gap("332,85.5 390,75,20 412,66", 1),
    flap(58, 78, 13, 12),
    panel("8,24,4 0,33,3 0,55,4 5,61,2 42,61,2 48,42 48,18", {
      high: 0.24,
      low: -0.5,
      edge: 6,
      ends: [12, 0],
      joint: true,
    }),
    panel("392,17 396,42 401,57,2 426,58,2 430,54,3 432,44,4 429,28,5 420,19,7", {
      high: 0.24,
      low: -0.5,
      edge: 6,
      ends: [0, 14],
      joint: true,
    }),
    piece("406,27,1 412,41,2 432,41,2 430,28,2", black),
    lamp("414,30,1 416,36,1 423,36,1 422,30,1", "reverse"),
    handle(140, 87.5, painted(0.7, -0.5), 15),
    handle(196, 83.5, painted(0.7, -0.5), 15),
    lamp("4,68,2 3.5,96,2 34,93,2 42,88,2 22,82,2 18,68,2", "tail", { rim: plastic }),
    lamp("4,84 4,89 36,89 25,84", "reverse"),
    lamp("385,64,2 379,75.5,3 394,74.5,3 412,67,2 424,58.5,1 406,58.5,2", "head", { rim: black, bowl: 3 }),
    lamp("385,64,1 380,74,2 388,74.2 391,62.5", "turn"),
    mirror(279, 89.5, painted(0.7, -0.4), { width: 16, height: 11 }),
    underside(98, 358, 18, 3),
  ],
};
