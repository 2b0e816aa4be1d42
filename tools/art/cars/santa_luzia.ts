import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
import {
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
  vent,
} from "../bodywork/parts";

/** Hand-laid fibreglass: a low two-plus-two with a chisel nose, smoked tail and a glass roof pillar. */
export const santa_luzia: CarDesign = {
  length: 437,
  axle: 96,
  shell:
    "9,24,4 0,36,4 1,56,4 6,60 5,85,3 3,91,2 18,92,4 60,95,14 120,124,40 168,133,44 206,132,28 278,93,8 290,90,10 356,84,40 408,76,6 430,70,3 433,58,2 437,46,4 432,27,6 416,19,8 388,18 120,19 50,20",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 34, under: -0.3, over: -0.26 },
    { at: "0,62 436,58", under: 0, over: 0.14 },
    { at: "0,89 280,88 430,70", under: 0.22, over: 0.36 },
  ],
  edge: 8,
  arches: [
    { size: 1.06, square: 2.3, lip: 8, lean: 0.44 },
    { size: 1.06, square: 2.3, lip: 8, lean: 0.44 },
  ],
  parts: [
    inlay("62,97 118,122 134,128.5 122,120 78,96", glassEdge),
    inlay("202,136 279,93 268,92.5 202,129", glassEdge),
    window("98,91.5,3 128,118,10 143,123.5,2 148,91,2", { shine: 0 }),
    window("156,91,2 151,124.5,3 196,126.5,14 258,92.5,4 254,90.5,2"),
    gap("148.5,127 151.5,89 152,56 146,34 142,24"),
    gap("271,90 271,24"),
    joint("142,23 271,23"),
    gap("6,88 56,91.5 64,95"),
    gap("290,88.5 356,81.5,36 404,73 424,69", 1),
    vent(82, 87, 11, 4, 2),
    strip("8,50 434,50", 6, plastic),
    strip("8,50 434,50", 2, chrome),
    panel("9,24,4 0,36,4 1,56,4 6,60,2 44,60,2 46,50 46,19", {
      high: 0.2,
      low: -0.5,
      edge: 6,
      ends: [10, 0],
      joint: true,
    }),
    strip("1,50 46,50", 6, plastic),
    panel("388,18 388,50 392,56,2 434,56,3 437,46,4 432,27,6 416,19,8", {
      high: 0.2,
      low: -0.5,
      edge: 6,
      ends: [0, 10],
      joint: true,
    }),
    strip("388,50 436,50", 6, plastic),
    handle(160, 83, chrome, 13),
    keyhole(176, 81.5),
    piece("4,66,1 4,85,1 26,85,1 26,66,1", black),
    lamp("5,68,1 5,83,1 23,83,1 23,68,1", "tail", { ribs: 4 }),
    piece("402,57,1 403,72.5,1 424,69.5,1 431.5,68 432,57,1", black),
    lamp("415,58.5,1 415,68.5,1 429.5,67,1 430,58.5,1", "head", { ribs: 6 }),
    lamp("405,58.5 405,69.5 413,69 413,58.5", "turn"),
    mirror(252, 92, plastic, { width: 13, height: 9 }),
    underside(100, 344, 18.5, 2),
  ],
};
