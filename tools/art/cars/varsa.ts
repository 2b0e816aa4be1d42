import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A modern saloon in a pressed suit: three clear boxes, one knife-edge from lamp to lamp, a chrome line under the glass. */
export const varsa: CarDesign = {
  length: 464,
  axle: 107,
  shell:
    "7,20,5 0,30,4 0,54,5 5,62 3,92,5 1,106,2 10,108,4 62,110,10 118,139,24 170,147,44 222,146,44 272,135,34 322,107,9 334,103,12 388,99,34 430,93,14 450,85,6 456,64,3 462,60,5 464,44,5 461,26,6 448,15,10 410,14 110,15 46,17",
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: "0,34 240,28 464,36", under: -0.16, over: -0.3 },
    { at: "0,91 110,92 330,86 460,78", under: 0, over: 0.14 },
    { at: "0,102 330,102 460,88", under: 0.34, over: 0.44 },
  ],
  edge: 9,
  arches: [
    { size: 1.06, lip: 8, lean: 0.44 },
    { size: 1.06, lip: 8, lean: 0.44 },
  ],
  parts: [
    inlay("68,112 118,137 134,142 126,136 84,112", glassEdge),
    inlay("266,142 323,107 311,106.5 262,136", glassEdge),
    window("112,110,5 134,134,10 146,136,2 146,108.5,2", { frame: "chrome", shine: 0 }),
    window("151,108,2 152,136.5,2 201,139.5,3 205,106.5,2", { frame: "chrome", shine: 0.2 }),
    window("213,106,2 209,139.5,3 250,137,20 304,105.5,4 300,104,2", { frame: "chrome" }),
    gap("207,143 209,104 209,20"),
    gap("149,140 147,106 146,84 132,58 126,32"),
    gap("315,104 315,20"),
    joint("128,19 315,19"),
    gap("4,103 60,106.5 70,111"),
    gap("334,100 388,95.5,30 430,89.5 448,82", 1),
    flap(70, 92, 13, 12),
    panel("7,20,5 0,30,4 0,54,5 5,62,2 48,62,2 53,42 53,15", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("410,14 415,42 420,63,3 456,64,3 462,60,5 464,44,5 461,26,6 448,15,10", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("440,22,2 443,33,3 462,33,3 460,23,3", black),
    strip("442,27 460,27", 2, chrome),
    lamp("444,28.5,1 445,32,1 450,32,1 450,28.5,1", "reverse"),
    handle(155, 94.5, painted(0.7, -0.5), 16),
    handle(214, 92.5, painted(0.7, -0.5), 16),
    lamp("2,70,2 1,90,2 30,92,3 38,84,3 32,70,3", "tail", { rim: plastic }),
    lamp("2,78 2,82 30,84 31,79", "reverse"),
    lamp("408,68,2 406,84,4 428,88,4 449,81,3 453,68,2", "head", { rim: plastic, bowl: 3 }),
    lamp("408,68,1 407,73 416,74 417,68", "turn"),
    mirror(300, 104.5, painted(0.7, -0.4), { width: 16, height: 11 }),
    underside(112, 366, 14.5, 2),
  ],
};
