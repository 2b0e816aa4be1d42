import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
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

/** The Fernão after a diet of bread rolls: the old box became a ball, the heavy rear pillar stayed. */
export const fernao3: CarDesign = {
  length: 391,
  axle: 68,
  shell:
    "8,26,5 0,34,5 0,53,6 5,58,3 2,86,16 10,108,20 36,133,24 80,145.5,36 130,147.5,46 180,142.5,40 256,97,9 268,93,14 324,90,36 362,81,14 377,70,7 381,58,3 387,54,4 391,45,5 388,29,7 377,20,8 344,18 250,20 70,20 36,22",
  side: [
    { at: 23, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.22 },
    { at: "0,80 110,79 256,74 390,64", under: 0, over: 0.06 },
    { at: "0,94 256,90 390,74", under: 0.32, over: 0.44 },
  ],
  edge: 12,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("8,108 34,134 56,140 28,107", glassEdge),
    inlay("178,147 258,97.5 244,96 174,140", glassEdge),
    window("44,97,7 62,128,18 118,137,3 122,93.5,2", { shine: 0.15 }),
    window("130,93,2 126,137.5,3 172,136,22 240,92.5,4 237,90,2"),
    gap("122,147 126,90 126,58 120,34 118,24"),
    gap("250,94 250,24"),
    joint("118,23 250,23"),
    gap("7,101 22,108 28,114"),
    gap("268,89 328,85,30 362,78.5", 1),
    flap(56, 78, 13, 11),
    panel("8,26,5 0,34,5 0,53,6 5,58,2 32,58,2 36,40 36,20", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("344,18 348,40 352,58,3 381,58,3 387,54,4 391,45,5 388,29,7 377,20,8", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("1,46 33,46", 5, greyPlastic),
    strip("118,46 282,46", 5, greyPlastic),
    strip("350,46 391,46", 5, greyPlastic),
    piece("366,27,2 368,36,2 389,36,2 388,28,2", black),
    handle(133, 81.5, plastic, 15),
    keyhole(151, 80),
    lamp("4,62,2 4,82,5 9,90,3 20,89,5 20,74,4 16,62,3", "tail", { rim: plastic, bowl: 3 }),
    lamp("4,68 4,73 19.5,74 18.5,69", "turn"),
    lamp("347,61,3 349,78,5 364,78,6 374,70,4 379,60.5,2", "head", { rim: plastic, bowl: 3 }),
    lamp("338,62,3 339,76,3 346,77 344.5,61", "turn", { rim: plastic }),
    mirror(236, 90.5, plastic, { width: 14, height: 10.5 }),
    underside(72, 308, 19.5, 3),
  ],
};
