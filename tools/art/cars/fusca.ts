import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, steel } from "../bodywork/materials";
import { bumper, gap, handle, inlay, joint, keyhole, lamp, mirror, panel, piece, strip, vent } from "../bodywork/parts";

/** One dome on four bolted wings, with a running board between them and the engine breathing at the back. */
export const fusca: CarDesign = {
  length: 403,
  axle: 89,
  tailpipe: 16,
  shell:
    "24,46,8 16,62,10 24,92,26 66,126,34 112,149,40 158,151,40 198,145,22 234,109,6 244,105.5,10 304,102,40 356,86,30 374,56,12 368,40,6 300,28 110,28 56,34",
  side: [
    { at: 32, under: -0.7, over: -0.45 },
    { at: 44, under: -0.3, over: -0.26 },
    { at: "0,84 90,94 240,92 374,70", under: 0, over: 0.08 },
    { at: "0,96 90,106 240,103 374,84", under: 0.26, over: 0.44 },
  ],
  edge: 15,
  ends: [34, 30],
  arches: [
    { size: 1.1, lip: 5, lean: 0.3 },
    { size: 1.1, lip: 5, lean: 0.3 },
  ],
  parts: [
    inlay("46,111 62,127 84,139 96,141 60,111", glassEdge),
    inlay("196,149 234,110 228,109 194,142", glassEdge),
    window("94,109,7 104,134,16 136,139.5,6 138,108,4", { frame: "chrome", shine: 0.05 }),
    window("146,107.5,4 144,140.5,6 190,139,13 222,109,6 218,106.5,3", { frame: "chrome" }),
    gap("140.5,144 142,106 142,56 138,32"),
    gap("228,105 228,32"),
    joint("138,32 228,32"),
    strip("60,101 140,102 228,101.5 330,92", 2, chrome),
    vent(30, 93, 15, 4, 2),
    joint("26,84 48,108"),
    gap("244,101 304,97,30 350,82,16 366,62", 1),
    handle(147, 91, chrome, 14),
    keyhole(164, 88),
    piece("26,24.5,3 24,34 60,34 62,24,3", black),
    // Wings
    panel("12,38,6 8,58,14 34,84,26 88,90,34 128,70,24 142,32,8 136,26 40,25.5,8", {
      high: 0.1,
      low: -0.4,
      edge: 17,
      ends: [22, 14],
    }),
    gap("14,66 36,86,24 88,92,34 129,72,24 143,32", 1),
    panel("250,26 254,34,8 278,72,28 322,90,34 366,82,22 387,56,14 384,36,8 372,30", {
      high: 0.1,
      low: -0.4,
      edge: 17,
      ends: [14, 26],
    }),
    gap("252,34 277,74,28 322,92,34 364,84,20", 1),
    piece("134,23,2 134,29,1 258,29,1 258,23,2", black),
    strip("135,29.5 257,29.5", 2, chrome),
    lamp("13,58,4 18,74,4 29,76,5 28,58,4", "tail", { rim: chrome }),
    lamp("15,67,1 18,73,3 28,74,4 28,67", "turn"),
    bumper("0,42,3 0,51,3 38,51,3 38,43,3", chrome),
    piece("3,36,2 3,57,2 8,57,2 8,36,2", steel),
    lamp("366,51.5,6 367,70,7 376,70,6 380.8,61,7 378,51.5,5", "head", { rim: chrome, bowl: 3 }),
    lamp("344,84,2 346,90,2 356,88,2 356,83,1", "turn", { rim: chrome }),
    bumper("372,38,3 372,46,3 403,46,4 403,38,3", chrome),
    piece("394,33,2 394,52,2 399,52,2 399,33,2", steel),
    mirror(220, 106, chrome, { width: 9, height: 8, foot: chrome }),
  ],
};
