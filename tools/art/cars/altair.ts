import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** A tailored three-door: a level roof, a tail with a waist, a heavy shoulder behind a short window, nothing to spare. */
export const altair: CarDesign = {
  length: 415,
  axle: 76,
  shell:
    "8,24,4 0,34,4 0,57,5 6,62,3 5,84,6 3,100,4 17,104,5 44,137,7 64,142,12 150,144,56 198,138,46 262,97,10 276,94,14 340,90,36 382,84,10 399,73,6 402,61,3 409,57,4 415,46,5 412,29,6 402,19,8 366,18 80,18 36,20",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: "0,40 180,38 414,42", under: -0.3, over: -0.22 },
    { at: "0,88 90,88 270,78 414,68", under: 0, over: 0.14 },
    { at: "0,104 90,102 270,92 414,76", under: 0.34, over: 0.46 },
  ],
  edge: 13,
  arches: [
    { size: 1.07, lip: 10, lean: 0.5 },
    { size: 1.07, lip: 10, lean: 0.5 },
  ],
  parts: [
    inlay("18,107 40,136 56,141 50,134 32,106", glassEdge),
    inlay("194,138 264,97.5 250,97 190,131", glassEdge),
    // The short window ends where the tyre begins; behind it is only pillar
    window("96,100,5 108,126,12 136,131.5,3 141,96.5,3", { shine: 0.1 }),
    window("149,96,3 144,132.5,3 186,130,26 248,92.5,4 244,90,2", { shine: 0.25 }),
    gap("143.5,137 145.5,94 145,56 136,34 134,20"),
    gap("257,95 257,20"),
    joint("134,19 257,19"),
    gap("4,96 18,100 32,105"),
    gap("276,90.5 340,86.5,34 380,80", 1),
    flap(78, 82, 14, 12),
    panel("8,24,4 0,34,4 0,57,5 6,62,2 38,62,2 43,42 43,18", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("366,18 371,42 376,61,3 402,61,3 409,57,4 415,46,5 412,29,6 402,19,8", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("390,27,2 393,39,3 415,39,3 412,28,3", black),
    lamp("396,30,2 396,36,2 402,36,2 402,30,2", "reverse"),
    handle(152, 83.5, painted(0.6, -0.5), 16),
    lamp("6,68,4 6,86,8 14,98,4 34,97,7 38,82,7 30,68,5", "tail", { rim: plastic, bowl: 3 }),
    lamp("7,74 6.5,79 37,80 35,74", "turn"),
    lamp("356,65,4 354,81,5 380,81.5,6 396,73,4 401.5,62.5,2", "head", { rim: plastic, bowl: 3 }),
    lamp("356,65 355.5,70 398.5,68.5 401,63", "turn"),
    mirror(243, 91, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(80, 330, 17.5, 3),
  ],
};
