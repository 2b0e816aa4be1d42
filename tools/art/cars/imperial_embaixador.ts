import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, glassEdge, plastic } from "../bodywork/materials";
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

/** The last of the big Imperials, dressed for an embassy: four doors, square lamps, leather on the rear half of the roof. */
export const imperial_embaixador: CarDesign = {
  length: 476,
  axle: 118,
  shell:
    "13,33,4 8,44 6,66 9,92,3 22,95.5,6 88,99,5 101,102,4 114,136,9 130,145.5,11 180,148,34 218,147.5,30 256,141,18 326,100,6 338,97,8 404,93.5,40 456,88,4 466,84,3 469,62 466,36,4 446,26,8 416,23 320,22 150,22 80,22.5 48,25",
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 36, under: -0.34, over: -0.28 },
    { at: "0,76 130,79 330,75 470,72", under: 0, over: 0.08 },
    { at: "0,95 330,96 470,85", under: 0.24, over: 0.34 },
  ],
  edge: 9,
  arches: [
    { size: 1.08, square: 2.4, lip: 6, lean: 0.32, moulding: chrome },
    { size: 1.1, lip: 6, lean: 0.32, moulding: chrome },
  ],
  parts: [
    // The leather roof ends in a bright line behind the front doors
    inlay("92,98 101,101 114,136 128,150 202,152 204,139 152,137 132,98", plastic),
    inlay("99,104 111,136 121,139 110,104", glassEdge),
    inlay("250,147 327,100 316,99.5 246,139", glassEdge),
    window("138,98.5,3 150,135.5,8 198,139.5,2 203,98,2", { frame: "chrome", shine: 0.1 }),
    window("211,98,2 206,140,3 244,138,12 306,99,4 302,97.5,1", { frame: "chrome" }),
    strip("204,146 204.5,142", 2, chrome),
    gap("206.5,96 207,60 207,27"),
    gap("133,96 134,78 146,56 150,34"),
    gap("320,97 320,27"),
    joint("148,26 320,26"),
    gap("11,90 86,96 100,101"),
    gap("338,93.5 404,90,36 454,84.5 464,81", 1),
    flap(62, 80, 13, 10),
    strip("14,53 444,53", 6, plastic),
    strip("14,53 444,53", 2, chrome),
    piece("152,26 152,22.5 342,22.5 342,26", chrome),
    handle(142, 86, chrome, 14),
    handle(213, 86, chrome, 14),
    keyhole(230, 84.5),
    lamp("6,62 8,89,1 24,90,1 24,62", "tail", { ribs: 6, rim: chrome }),
    lamp("6,62 6.5,69 24,69 24,62", "turn"),
    bumper("0,38,3 0,57,3 50,57,1 52,40,3", plastic, { strip: [51, 54, chrome] }),
    lamp("444,64 444,79,1 452,78.5 452,64", "turn", { rim: chrome }),
    lamp("454,64 454,78.5,1 466,77.5,1 468.5,64", "head", { ribs: 5, rim: chrome }),
    bumper("430,35,3 432,56,2 472,56,4 476,50,3 474,36,3", plastic, { strip: [50, 53, chrome] }),
    mirror(300, 98, plastic, { width: 13, height: 10 }),
    underside(126, 366, 22, 2),
  ],
};
