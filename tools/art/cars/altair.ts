import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** A tailored three-door: one arc for the roof, broad shoulders, no moulding that is not needed. */
export const altair: CarDesign = {
  length: 415,
  axle: 76,
  shell:
    "7,20,5 0,31,5 0,56,6 6,61 5,88,8 18,105,10 48,132,20 80,141.5,26 136,145,60 196,141.5,50 244,128,34 288,100.5,9 300,97,14 352,93,36 388,85,12 402,73,7 405,60,3 412,56,5 415,44,6 412,26,8 400,16,10 366,15 80,16 36,17",
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: "0,40 180,36 414,40", under: -0.28, over: -0.18 },
    { at: "0,86 90,86 288,80 414,66", under: 0, over: 0.12 },
    { at: "0,102 90,103 288,96 414,74", under: 0.34, over: 0.46 },
  ],
  edge: 13,
  arches: [
    { size: 1.07, lip: 9, lean: 0.46 },
    { size: 1.07, lip: 9, lean: 0.46 },
  ],
  parts: [
    inlay("20,107 50,131 58,134 32,107", glassEdge),
    inlay("238,133 289,101 276,100 234,128", glassEdge),
    window("84,105.5,6 98,130,16 146,136,4 151,102.5,3", { shine: 0.15 }),
    window("159,102,3 154,136.5,4 204,134,30 270,99.5,5 266,97.5,2"),
    gap("153.5,140 155.5,100 155,60 146,34 144,20"),
    gap("281,98 281,20"),
    joint("144,19 281,19"),
    gap("8,98 22,104 34,106"),
    gap("300,94 352,89.5,34 386,81", 1),
    flap(86, 84, 14, 12),
    panel("7,20,5 0,31,5 0,56,6 6,61,2 38,61,2 43,40 43,16", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [12, 0],
      joint: true,
    }),
    panel("366,15 371,40 376,60,3 405,60,3 412,56,5 415,44,6 412,26,8 400,16,10", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [0, 14],
      joint: true,
    }),
    piece("394,24,2 396,33,3 413,33,3 411,25,3", black),
    lamp("398,26.5,2 398,31,2 403,31,2 403,26.5,2", "reverse"),
    handle(162, 88.5, painted(0.6, -0.5), 16),
    lamp("5,67,2 4,88,4 9,95,3 22,95,5 24,82,4 22,67,3", "tail", { rim: plastic, bowl: 3 }),
    lamp("5,73 5,78 23,79 22.5,74", "turn"),
    lamp("363,63,3 364,81,4 388,80,5 402,69,3 402.5,63,1", "head", { rim: plastic, bowl: 3 }),
    lamp("363.5,63.5 364,68 402,67.5 402.5,63", "turn"),
    mirror(266, 98, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(80, 330, 15.5, 2),
  ],
};
