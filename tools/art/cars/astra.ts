import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** Turn-of-the-century saloon: a wedge with a high short boot and a cabin drawn in one arc. */
export const astra: CarDesign = {
  length: 425,
  axle: 85.5,
  shell:
    "7,21,5 0,32,5 1,54,5 6,58 4,84,8 8,101,3 20,102,6 58,104,12 106,133,26 152,142.5,50 206,141.5,46 254,131,34 306,101,9 318,97.5,14 368,91,36 398,83,12 410,71,6 413,57,3 421,54,5 425,44,6 422,27,8 410,17,10 376,16 90,17 40,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 36, under: -0.3, over: -0.24 },
    { at: "0,82 100,82 300,75 424,62", under: 0, over: 0.08 },
    { at: "0,97 60,101 300,96 424,72", under: 0.3, over: 0.42 },
  ],
  edge: 11,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("62,105 104,130 122,138 114,130 78,105", glassEdge),
    inlay("250,136 307,101 294,100.5 246,131", glassEdge),
    window("92,105,5 116,129,12 128,131,2 126,103.5,2", { shine: 0 }),
    window("133,103,2 135,132.5,3 186,135.5,3 189,100.5,2", { shine: 0.15 }),
    window("197,100,2 194,135.5,3 232,133.5,22 288,99.5,5 284,97.5,2"),
    gap("191.5,139 193,98 193,21"),
    gap("132,136 130,102 130,80 112,52 108,30"),
    gap("300,98 300,21"),
    joint("112,20 300,20"),
    gap("8,97 54,100.5 64,105"),
    gap("318,94 368,87.5,34 396,79", 1),
    flap(58, 84, 13, 11),
    panel("7,21,5 0,32,5 1,54,5 6,58,2 40,58,2 45,38 45,17", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("376,16 381,40 386,57,3 413,57,3 421,54,5 425,44,6 422,27,8 410,17,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("404,26,2 406,33,2 422,33,2 421,26,2", black),
    panel("124,46,2 124,53,2 189,53 189,46", { high: 0.5, low: -0.5, edge: 3 }),
    panel("196,46 196,53 310,53,2 311,46,2", { high: 0.5, low: -0.5, edge: 3 }),
    handle(136, 90.5, painted(0.6, -0.5), 14),
    handle(199, 88, painted(0.6, -0.5), 14),
    lamp("4,64,2 4,94,3 20,96,5 24,84,5 20,64,3", "tail", { rim: plastic }),
    lamp("4,76 4,82 23,84 22.5,77", "reverse"),
    lamp("373,60,4 378,78,5 396,77,6 409.3,67,3 409.3,60,1", "head", { rim: plastic, bowl: 3 }),
    lamp("373,60,4 377,75,3 383,76 381,60", "turn"),
    mirror(284, 98, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(90, 340, 16.5, 2),
  ],
};
