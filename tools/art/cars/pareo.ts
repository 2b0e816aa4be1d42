import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A cheerful egg with five doors: one bow from nose to tail, tail lamps halfway up the pillar. */
export const pareo: CarDesign = {
  length: 373,
  axle: 60,
  shell:
    "8,26,5 0,34,5 0,54,6 5,58,3 2,88,18 11,118,22 38,141,24 80,149.5,30 122,150,46 170,142,50 262,94,12 274,89,14 314,82,26 342,72,12 353,65,6 358,59,4 366,54,4 373,45,5 370,29,7 359,19,9 328,18 68,20 32,22",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.22 },
    { at: "0,82 120,80 246,75 372,64", under: -0.01, over: 0.04 },
    { at: "0,98 246,92 372,66", under: 0.32, over: 0.44 },
  ],
  edge: 13,
  arches: [
    { size: 1.1, lip: 8, lean: 0.4 },
    { size: 1.1, lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("10,113 36,138 46,142 24,112", glassEdge),
    inlay("170,148 264,94 250,93 164,137", glassEdge),
    window("44,100,6 55,131,12 69,136.5,2 67,97,2", { shine: 0 }),
    window("73,97,2 74,137.5,2 123,140,3 126,94,2", { shine: 0.15 }),
    window("134,93.5,2 130,140,3 160,137.5,24 241,94.5,4 238,90.5,2"),
    gap("126,147 130,92 130,23"),
    gap("71,145 69,96 70,78 88,54 92,32"),
    gap("250,94 250,23"),
    joint("92,22 250,22"),
    gap("6,102 20,110 25,115"),
    gap("274,86 314,78.5,24 336,70.5", 1),
    flap(34, 78, 12, 11),
    panel("8,26,5 0,34,5 0,54,6 5,58,2 28,58,2 32,40 32,20", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("328,18 332,40 337,58,3 358,59,4 366,54,4 373,45,5 370,29,7 359,19,9", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("1,46 29,46", 5, greyPlastic),
    strip("94,46 126,46", 5, greyPlastic),
    strip("135,46 264,46", 5, greyPlastic),
    strip("334,46 373,46", 5, greyPlastic),
    piece("346,27,2 348,36,2 372,36,2 370,28,2", black),
    handle(76, 85, plastic, 14),
    handle(136, 82, plastic, 14),
    lamp("4,70,3 4,88,6 13,108,3 20,104,5 18,72,4", "tail", { rim: plastic }),
    lamp("4,76 4,81 18,82 18,77", "reverse"),
    lamp("4,88 6,94 19,94 19,88", "turn"),
    lamp("322,61.5,4 321,75,6 334,72.5,7 350,65,5 357,60,2", "head", { rim: plastic, bowl: 3 }),
    lamp("322,61.5,3 321,74,4 328,73.3 329,61", "turn"),
    mirror(236, 91, plastic, { width: 14, height: 10.5 }),
    underside(64, 290, 19.5, 3),
  ],
};
