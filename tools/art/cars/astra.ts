import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** Turn-of-the-century saloon: much glass in one dark band, a short high boot, lamps like drawn brackets. */
export const astra: CarDesign = {
  length: 425,
  axle: 85.5,
  shell:
    "8,26,4 0,34,4 0,55,4 5,59,3 3,94,5 6,104,4 20,106,4 56,106.5,10 102,134,22 150,143,44 206,142.5,44 256,131,30 314,98,9 328,95,14 378,88.5,34 404,80,9 411,69,5 414,59,3 421,57,4 425,47,5 423,30,7 412,21,8 376,20 90,21 40,22",
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: "0,46 120,44 300,42 424,46", under: -0.3, over: -0.24 },
    { at: "0,88 100,87 310,79 424,66", under: 0, over: 0.08 },
    { at: "0,98 60,100 310,93 424,72", under: 0.3, over: 0.42 },
  ],
  edge: 10,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("60,108 100,131 116,138 110,130 76,107", glassEdge),
    inlay("250,137 315,98.5 302,97.5 246,132", glassEdge),
    // Frames and pillars are black: the side has one window from end to end
    piece("86,98 110,129 140,134.5 196,138 236,135 300,94 296,90 190,93 128,96", black),
    window("92,99.5,5 113,127,10 126,130.5,2 124,97.5,2", { shine: 0 }),
    window("132,97,2 134,132,3 187,135.5,3 190,94.5,2", { shine: 0.15 }),
    window("197,94,2 194,135.5,3 234,133,22 294,93,5 290,91,2"),
    gap("191.5,142 193,92 193,23"),
    gap("130,138 127,96 127,78 112,54 108,32"),
    gap("299,96 299,23"),
    joint("110,23 299,23"),
    gap("6,101 52,103.5 62,108"),
    gap("326,91.5 378,85,34 402,76", 1),
    flap(58, 80, 13, 12),
    panel("8,26,4 0,34,4 0,55,4 5,59,2 40,59,2 45,40 45,21", {
      high: 0.22,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    panel("376,20 381,42 386,59,3 414,59,3 421,57,4 425,47,5 423,30,7 412,21,8", {
      high: 0.22,
      low: -0.5,
      edge: 7,
      ends: [0, 14],
      joint: true,
    }),
    piece("400,30,2 402,40,2 424,40,2 423,31,2", black),
    lamp("404,32,2 404,38,2 411,38,2 411,32,2", "reverse"),
    handle(136, 86, painted(0.6, -0.5), 14),
    handle(199, 83.5, painted(0.6, -0.5), 14),
    lamp("4,66,2 3.5,96,3 18,98,4 22,88,4 19,66,3", "tail", { rim: plastic }),
    lamp("4,78 4,84 21,86 20.5,79", "reverse"),
    lamp("375,62,3 378,79,5 396,78,5 408,71,4 410.5,61,2", "head", { rim: plastic, bowl: 3 }),
    lamp("375,62,3 378,76,4 384,77 382,62", "turn"),
    mirror(290, 91.5, painted(0.7, -0.4), { width: 15, height: 10.5 }),
    underside(90, 340, 20.5, 3),
  ],
};
