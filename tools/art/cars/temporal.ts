import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import {
  flap,
  gap,
  handle,
  inlay,
  joint,
  keyhole,
  lamp,
  mirror,
  panel,
  piece,
  strip,
  underside,
} from "../bodywork/parts";

/** A ruler and a set square: a steep wedge that ends in the tallest boot of its day, black where the stones fly. */
export const temporal: CarDesign = {
  length: 435,
  axle: 93,
  shell:
    "8,21,3 0,30,3 1,54,3 5,58 4,88,3 7,107,3 20,108.5,3 64,108,4 100,136,12 118,142,14 172,145,40 214,143,22 288,98,6 300,95,8 366,87,20 416,79,4 422,75,2 426,58,2 433,56,3 435,46,3 432,26,5 422,18,6 388,16 100,17 44,19",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 40, under: -0.3, over: -0.2 },
    { at: "0,92 430,72", under: 0, over: 0.06 },
    { at: "0,106 288,94 430,78", under: 0.24, over: 0.36 },
  ],
  edge: 7,
  arches: [
    { size: 1.1, square: 2.5, lip: 5, lean: 0.3 },
    { size: 1.1, square: 2.5, lip: 5, lean: 0.3 },
  ],
  parts: [
    inlay("68,110 100,134 112,140 106,133 80,110", glassEdge),
    inlay("210,146 289,98 277,97.5 208,138", glassEdge),
    window("92,106,3 112,134,6 126,135.5,2 126,104.5,2", { shine: 0 }),
    window("131,104,2 132,136,2 178,138.5,2 182,101,2", { shine: 0.15 }),
    window("190,100.5,2 186,138.5,2 206,137,12 270,97,4 266,95.5,1", { shine: 0.2 }),
    gap("184.5,142 186,99 186,22"),
    gap("129,139 128,102 128,80 112,52 108,30"),
    gap("281,95 281,22"),
    joint("110,21 281,21"),
    gap("7,101 58,103 66,109"),
    gap("300,91 366,83.5,18 414,75.5", 1),
    flap(64, 88, 13, 11),
    // Black where the stones fly
    piece("110,31 110,17 312,17 312,31", plastic),
    strip("108,47 316,47", 6, plastic),
    panel("8,21,3 0,30,3 1,54,3 5,58,1 42,58,1 46,48 46,17", {
      high: 0.2,
      low: -0.5,
      edge: 6,
      ends: [8, 0],
      joint: true,
    }),
    strip("1,47 45,47", 6, plastic),
    panel("388,16 388,48 393,58,2 426,58,2 433,56,3 435,46,3 432,26,5 422,18,6", {
      high: 0.2,
      low: -0.5,
      edge: 6,
      ends: [0, 10],
      joint: true,
    }),
    strip("388,47 434,47", 6, plastic),
    piece("410,24,1 412,34,1 432,34,1 431,25,1", black),
    handle(133, 91, plastic, 14),
    handle(191, 88, plastic, 14),
    keyhole(208, 86.5),
    lamp("4,66,1 4,94,1 30,96,1 30,66,1", "tail", { ribs: 5, rim: plastic }),
    lamp("4,66 4,73 30,73 30,66", "turn"),
    lamp("391,61,1 392,77,1 419,75,1 424,61,1", "head", { rim: black, bowl: 2 }),
    lamp("391,61 392,76 399,75.5 398.5,61", "turn"),
    mirror(264, 96.5, painted(0.7, -0.4), { width: 15, height: 10 }),
    underside(98, 340, 16.5, 2),
  ],
};
