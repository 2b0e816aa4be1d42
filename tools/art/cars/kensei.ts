import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, fold, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** Folded like paper: a blade of a crease climbs from the front wheel into the tail lamp, a lip ends the boot. */
export const kensei: CarDesign = {
  length: 452,
  axle: 94,
  shell:
    "8,24,4 0,33,3 0,55,4 5,61,2 4,98,3 0,116,1 9,117.5,2 32,109.5,6 62,109,8 116,134.5,20 170,143,46 214,142.5,46 264,131,36 340,98,10 354,95,12 404,85.5,20 433,76,6 444,64,4 445,59,2 450,55,3 452,45,4 449,29,5 440,19,7 402,17 100,18 44,21",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: "0,40 200,36 452,44", under: -0.3, over: -0.24 },
    { at: "0,94 90,90 260,79 450,62", under: 0, over: 0.16 },
    { at: "0,106 80,105 340,95 450,72", under: 0.34, over: 0.46 },
  ],
  edge: 8,
  arches: [
    { size: 1.06, lip: 9, lean: 0.5 },
    { size: 1.06, lip: 9, lean: 0.5 },
  ],
  parts: [
    inlay("66,110 114,133 132,138.5 124,132 84,109", glassEdge),
    inlay("258,137 342,98.5 328,98 256,131", glassEdge),
    piece("92,102 122,131 150,135 190,138 236,134 330,96 326,93 196,96 130,99", black),
    window("98,104,4 124,128,8 136,131.5,2 134,101.5,2", { shine: 0 }),
    window("140,101.5,2 142,132,2 187,135.5,3 190,98.5,2", { shine: 0.2 }),
    window("197,98,2 194,135.5,3 234,133,24 300,101.5,3 299,94.5,1", { shine: 0.2 }),
    // The fixed corner pane ahead of the door glass
    window("304,94.5,1 304,100,1 324,93.5,1", { shine: 2 }),
    gap("191.5,141 193,96 193,20"),
    gap("138,137 135,100 133,80 116,54 110,32"),
    gap("318,92.5 318,20"),
    joint("112,19.5 318,19.5"),
    fold("124,32 230,36 312,45", -2, 2),
    gap("4,105 56,105 66,110"),
    gap("354,91.5 404,83.5,18 430,74", 1),
    flap(58, 82, 13, 12),
    panel("8,24,4 0,33,3 0,55,4 5,61,2 42,61,2 48,42 48,18", {
      high: 0.24,
      low: -0.5,
      edge: 6,
      ends: [12, 0],
      joint: true,
    }),
    panel("402,17 406,44 412,60,2 445,60,2 450,55,3 452,45,4 449,29,5 440,19,7", {
      high: 0.24,
      low: -0.5,
      edge: 6,
      ends: [0, 14],
      joint: true,
    }),
    piece("424,27,1 430,42,2 452,42,2 450,28,2", black),
    lamp("432,30,1 434,37,1 441,37,1 440,30,1", "reverse"),
    handle(146, 91.5, painted(0.7, -0.5), 15),
    handle(199, 87.5, painted(0.7, -0.5), 15),
    lamp("4,68,2 3.5,100,2 34,96,2 42,90,2 22,84,2 18,68,2", "tail", { rim: plastic }),
    lamp("4,86 4,91 36,91 25,86", "reverse"),
    lamp("384,68,2 380,82,3 414,80,3 434,72,2 442.5,62,1 420,62,2", "head", { rim: black, bowl: 3 }),
    lamp("384,68,1 381,80,2 389,80 391,66.5", "turn"),
    mirror(302, 95, painted(0.7, -0.4), { width: 16, height: 11 }),
    underside(98, 358, 18, 3),
  ],
};
