import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
import {
  bumper,
  flap,
  gap,
  handle,
  inlay,
  joint,
  keyhole,
  lamp,
  mirror,
  piece,
  strip,
  underside,
} from "../bodywork/parts";

/** An off-roader for the weekend: high on its wheels, black to the hips, a step below the doors. */
export const cerrado: CarDesign = {
  length: 466,
  axle: 97,
  shell:
    "12,42,4 7,54 6,80 8,108,5 24,160,8 36,168.5,9 120,171,60 216,168.5,18 278,124,7 290,120,9 380,114,24 436,107,5 446,100,4 449,78 447,46,4 430,36,8 400,33 300,33 130,33 50,34",
  side: [
    { at: 36, under: -0.7, over: -0.4 },
    { at: 48, under: -0.3, over: -0.26 },
    { at: "0,92 280,91 450,88", under: 0, over: 0.08 },
    { at: "0,114 280,116 450,104", under: 0.26, over: 0.36 },
  ],
  edge: 9,
  arches: [
    { size: 1.09, square: 2.6, lip: 6, lean: 0.32, moulding: plastic },
    { size: 1.09, square: 2.6, lip: 6, lean: 0.32, moulding: plastic },
  ],
  parts: [
    inlay("10,112 24,157 30,160 18,112", glassEdge),
    inlay("212,172 279,124 267,123 210,164", glassEdge),
    window("28,120,3 38,158,6 92,161,3 92,120,3", { shine: 0.15 }),
    window("100,120,2 100,161,3 161,162.5,3 164,120,3", { shine: 0.2 }),
    window("172,120,3 169,162.5,3 204,161,12 254,122,4 250,120,2", { shine: 0.2 }),
    gap("166.5,166 168.5,118 168.5,38"),
    gap("96,164 96,118 98,96 124,70 134,48"),
    gap("269,120 269,38"),
    joint("134,37 269,37"),
    gap("9,108 22,118"),
    gap("290,116 380,110,22 434,103 445,97", 1),
    flap(56, 98, 13, 12),
    // Black cladding and the running board
    strip("150,62 304,62", 9, plastic),
    piece("11,38,2 10,60 42,62 46,50 46,30", plastic),
    piece("136,36 136,28,2 310,28,2 310,36", black),
    strip("138,30.5 308,30.5", 2, chrome),
    handle(104, 107, plastic, 15),
    handle(174, 107, plastic, 15),
    keyhole(192, 105.5),
    lamp("6,76 7,112,2 17,114,2 17,76", "tail", { ribs: 4, rim: plastic }),
    lamp("6,88 6.5,94 17,94 17,88", "turn"),
    lamp("6,76 6,81 17,81 17,76", "reverse"),
    bumper("0,48,3 0,66,3 36,66,1 39,50,2", plastic, { strip: [58, 60, chrome] }),
    lamp("424,80 424,101,1 432,100.5 432,80", "turn", { rim: plastic }),
    lamp("434,80 434,100,1 446,97.5,2 448.5,80", "head", { ribs: 5, rim: plastic }),
    bumper("408,42,3 412,70,2 460,70,5 466,60,4 462,42,4", plastic, { strip: [60, 62, chrome] }),
    mirror(248, 121, plastic, { width: 15, height: 14 }),
    underside(98, 368, 33, 3),
  ],
};
