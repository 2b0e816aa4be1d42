import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** Tall outside, short below: an upright tail with lamps up to the roof, a window line that kicks up at the end. */
export const lince: CarDesign = {
  length: 390,
  axle: 65.5,
  shell:
    "8,26,4 0,34,4 0,57,4 5,62,2 4,94,6 10,120,8 18,141,6 12,144.5,2 24,149,6 70,152,40 130,152.5,50 186,147,30 254,104,9 268,100,12 326,95,24 356,89,8 374,78,6 379,62,3 385,58,4 390,47,5 388,30,6 378,20,8 340,18 60,19 34,21",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: "0,46 120,42 260,40 390,46", under: -0.3, over: -0.2 },
    { at: "0,96 120,88 260,82 390,68", under: 0, over: 0.1 },
    { at: "0,110 110,100 260,98 390,78", under: 0.28, over: 0.42 },
  ],
  edge: 9,
  arches: [
    { lip: 9, lean: 0.46 },
    { lip: 9, lean: 0.46 },
  ],
  parts: [
    inlay("9,108 17,138 25,143 34,143 22,108", glassEdge),
    inlay("182,152 256,104.5 242,103 180,144", glassEdge),
    piece("40,110 48,142 134,146 172,143 240,102 236,97 138,98 70,101", black),
    // The sill of the last window climbs to meet the roof
    window("47,121,4 54,139,4 67,140.5,2 68,106,4", { shine: 0 }),
    window("72,103.5,3 73,140.5,3 128,143,3 132,99,2", { shine: 0.15 }),
    window("140,98.5,2 137,143,3 168,140.5,18 234,99.5,5 230,97,2", { shine: 0.25 }),
    gap("134.5,149 136,97 136,22"),
    gap("70,146 69,102 74,82 92,54 98,34"),
    gap("248,102 248,22"),
    joint("98,21 248,21"),
    gap("9,104 22,106"),
    gap("268,96.5 326,91.5,22 354,85", 1),
    flap(34, 86, 13, 12),
    panel("8,26,4 0,34,4 0,57,4 5,62,2 34,62,2 38,42 38,19", {
      high: 0.22,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    panel("340,18 345,42 350,61,3 379,62,3 385,58,4 390,47,5 388,30,6 378,20,8", {
      high: 0.22,
      low: -0.5,
      edge: 7,
      ends: [0, 14],
      joint: true,
    }),
    piece("364,27,2 367,40,3 390,40,3 388,28,3", black),
    lamp("371,30,2 371,36,2 377,36,2 377,30,2", "reverse"),
    strip("102,48 278,48", 5, plastic),
    handle(78, 93, painted(0.6, -0.5), 15),
    handle(142, 90.5, painted(0.6, -0.5), 15),
    lamp("4,68,2 4,94,5 10,119,3 17,136,2 24,135,2 20,108,6 18,68,3", "tail", { rim: plastic }),
    lamp("4,80 4,87 19,88 18.5,81", "reverse"),
    lamp("334,66,3 330,86,4 350,87,5 365,78,5 375,64,2", "head", { rim: black, bowl: 3 }),
    lamp("334,66,2 331,84,3 338,85 340,65", "turn"),
    mirror(230, 98, painted(0.7, -0.4), { width: 15, height: 12 }),
    underside(70, 300, 18.5, 3),
  ],
};
