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

/** The Fernão after a diet of bread rolls: every edge of the old box is a curve, the heavy rear pillar stayed. */
export const fernao3: CarDesign = {
  length: 391,
  axle: 68,
  shell:
    "7,21,5 0,31,5 0,51,6 6,56 4,82,14 14,102,12 46,131,20 76,139,26 132,142.5,60 194,138.5,44 262,99,10 274,94.5,16 330,90,40 366,82,14 380,68,8 384,56,3 389,52,4 391,42,6 388,27,8 377,18,10 344,16 250,17 70,17 36,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 35, under: -0.3, over: -0.22 },
    { at: "0,76 110,77 262,74 390,62", under: 0, over: 0.06 },
    { at: "0,96 262,94 390,72", under: 0.32, over: 0.44 },
  ],
  edge: 12,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("17,104 46,129 54,132 32,104", glassEdge),
    inlay("190,143 264,99 250,98 188,135", glassEdge),
    window("48,100,6 70,128,16 119,133,3 123,97.5,2", { shine: 0.15 }),
    window("131,97,2 127,133.5,3 184,132,22 243,97.5,5 240,95.5,2"),
    gap("125,138 127,95 127,58 121,32 119,22"),
    gap("256,95 256,22"),
    joint("119,20 256,20"),
    gap("8,95 26,102 34,108"),
    gap("274,91 330,86.5,34 364,78.5", 1),
    flap(56, 78, 13, 11),
    panel("7,21,5 0,31,5 0,51,6 6,56,2 32,56,2 36,38 36,17", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("344,16 348,38 352,56,3 384,56,3 389,52,4 391,42,6 388,27,8 377,18,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("1,43 33,43", 5, greyPlastic),
    strip("118,46 282,46", 5, greyPlastic),
    strip("350,43 390,43", 5, greyPlastic),
    piece("368,25,2 370,33,2 388,33,2 387,26,2", black),
    handle(134, 85.5, plastic, 15),
    keyhole(152, 84),
    lamp("4,62,2 4,82,5 9,90,3 20,89,5 20,74,4 16,62,3", "tail", { rim: plastic, bowl: 3 }),
    lamp("4,68 4,73 19.5,74 18.5,69", "turn"),
    lamp("347,60,4 349,78,5 367,78,7 381,61,3", "head", { rim: plastic, bowl: 3 }),
    lamp("338,62,3 339,76,3 346,77 344.5,61", "turn", { rim: plastic }),
    mirror(238, 96.5, plastic, { width: 14, height: 10.5 }),
    underside(72, 308, 16.5, 2),
  ],
};
