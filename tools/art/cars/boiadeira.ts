import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
import { bumper, gap, handle, inlay, joint, keyhole, lamp, mirror, piece, strip, underside } from "../bodywork/parts";

/** Six cylinders of diesel and a bed for a bull: bonnet like a table, a pillar one can lean on, chrome to the horizon. */
export const boiadeira: CarDesign = {
  length: 552,
  axle: 116,
  shell:
    "8,46,4 7,74 6,116,3 14,120,3 224,121,3 234,125,3 241,170,9 254,180,12 296,182.5,40 336,178,16 388,130,6 400,126.5,8 486,122,30 528,116,5 537,108,3 538,84 536,50,4 518,41,7 490,39 340,40 160,40 70,41",
  side: [
    { at: 44, under: -0.7, over: -0.4 },
    { at: 56, under: -0.32, over: -0.26 },
    { at: "0,98 536,97", under: 0, over: 0.1 },
    { at: "0,118 390,121 536,112", under: 0.24, over: 0.36 },
  ],
  edge: 9,
  arches: [
    { size: 1.12, square: 2.4, lip: 6, lean: 0.34 },
    { size: 1.12, square: 2.4, lip: 6, lean: 0.34 },
  ],
  parts: [
    inlay("231,126 238,168 248,171 241,126", glassEdge),
    inlay("330,184 389,130 377,129 328,174", glassEdge),
    window("278,126,3 277,172,4 322,171,13 366,128,4 362,126,2", { frame: "chrome", shine: 0.25 }),
    gap("272,177 272,123 272,48"),
    gap("379,126 379,48"),
    joint("272,47 379,47"),
    gap("230,122 230,44", 1),
    gap("400,123 486,118,28 526,112 536,106", 1),
    // Two-stage bed side with stake pockets in its rail
    strip("7,119 226,120.5", 3, chrome),
    joint("12,106 224,106"),
    ...[40, 116, 192].map((x) => piece(`${x},110 ${x},114 ${x + 9},114 ${x + 9},110`, black)),
    joint("14,104 14,54"),
    piece("180,66 180,76 194,76 194,66", black),
    strip("10,80 520,80", 3, chrome),
    strip("10,77.5 520,77.5", 3, plastic),
    handle(277, 111, chrome, 16),
    keyhole(297, 109.5),
    lamp("6,78 6,112,1 14,112,1 14,78", "tail", { rim: chrome }),
    lamp("6,88 6,95 14,95 14,88", "reverse"),
    // Chassis rail and spare wheel under the bed
    piece("13,35,2 11,46 96,46 96,34", black),
    bumper("0,54,3 0,68,3 40,68,2 42,55,2", chrome),
    lamp("516,84 516,90 526,90 526,84", "turn", { rim: chrome }),
    lamp("516,93 516,110,1 526,109 526,93", "turn", { rim: chrome }),
    lamp("528,87 528,109,1 536,107,2 537.5,87", "head", { rim: chrome }),
    bumper("494,48,3 498,72,2 546,72,4 552,62,4 548,48,4", chrome),
    mirror(360, 127, chrome, { width: 12, height: 19, foot: chrome }),
    underside(124, 460, 40, 3),
  ],
};
