import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, keyhole, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A nineties pocket rocket: a low roof that falls towards its lip, a long windscreen, everything rounded and painted. */
export const polux: CarDesign = {
  length: 388,
  axle: 68,
  shell:
    "8,26,4 0,34,4 0,55,5 5,59,2 4,78,7 16,94,7 42,114.5,3 22,120,1 44,125,6 104,131.5,50 162,133.5,40 202,129,34 268,92,9 280,88.5,12 338,82,34 364,75,8 374,68,5 379,60,3 385,56,4 388,47,4 386,30,6 375,20,7 338,18 250,20 60,20 34,22",
  side: [
    { at: 23, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.24 },
    { at: "0,74 100,77 240,74 388,66", under: -0.01, over: 0.05 },
    { at: "0,90 60,94 262,88 388,70", under: 0.3, over: 0.42 },
  ],
  edge: 11,
  arches: [
    { lip: 10, lean: 0.42 },
    { lip: 10, lean: 0.42 },
  ],
  parts: [
    inlay("19,97 42,114 52,117 34,97", glassEdge),
    inlay("192,136 269,92.5 257,91.5 190,127", glassEdge),
    window("58,96,6 75,117,12 107,124,4 110,94,4", { shine: 0.1 }),
    window("118,93.5,4 115,125,4 185,125,22 249,92.5,4 245,90,3"),
    gap("112.5,130 114,92 114,68 118,48 118,24"),
    gap("260,92 260,24"),
    gap("118,23 260,23", 0),
    gap("14,91 30,95 50,116.5"),
    gap("280,85 338,78.5,30 360,72.5 370,67", 1),
    flap(58, 79, 13, 11),
    // Bumpers in the car's colour, each with a black rubbing strip
    panel("8,26,4 0,34,4 0,55,5 5,59,2 36,59,1 40,42 40,20", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    panel("338,18 342,42 346,59,2 379,59.5,3 385,56,4 388,47,4 386,30,6 375,20,7", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [0, 16],
    }),
    strip("1,46 36,46", 4, plastic),
    strip("345,45 386,45", 4, plastic),
    strip("120,46 276,46", 4, plastic),
    piece("366,28,2 368,37,2 383,37,2 382,29,3", black),
    lamp("369,30,1 370,35,1 376,35,1 376,30,1", "reverse"),
    handle(120, 82, painted(0.6, -0.5), 15),
    keyhole(138, 80.5),
    lamp("5,62 5,77,2 13,88,3 22,88,4 18,62,2", "tail", { rim: plastic }),
    lamp("5,70 5,75 16.5,75 16,70", "turn"),
    lamp("348,60.5,2 348,74,3 362,73.5,4 372,68,3 377.5,60.5,1", "head", { rim: plastic, bowl: 3 }),
    lamp("348,60.5,1 348,73,2 354.5,73 354.5,60.5", "turn"),
    mirror(246, 91.5, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(70, 300, 19.5, 3),
  ],
};
