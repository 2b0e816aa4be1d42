import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A cheerful egg with five doors: round back, snub nose, tail lamps halfway up the pillar. */
export const pareo: CarDesign = {
  length: 373,
  axle: 60,
  shell:
    "8,26,5 0,34,5 0,54,6 5,58,3 3,86,14 11,114,18 32,137,16 62,143.5,24 122,145.5,56 178,140.5,38 240,98,9 252,94.5,14 306,90,34 340,82,12 353,71,7 358,59,4 366,54,4 373,45,5 370,29,7 359,19,9 328,18 68,20 32,22",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.22 },
    { at: "0,82 120,80 246,75 372,64", under: -0.01, over: 0.04 },
    { at: "0,98 246,93 372,74", under: 0.32, over: 0.44 },
  ],
  edge: 13,
  arches: [
    { size: 1.1, lip: 8, lean: 0.4 },
    { size: 1.1, lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("8,108 30,135 39,138.5 21,108", glassEdge),
    inlay("174,145 242,98.5 229,97 172,137", glassEdge),
    window("45,100,6 56,130,10 69,133,2 67,97,2", { shine: 0 }),
    window("73,97,2 74,133.5,2 123,137,3 126,94,2", { shine: 0.15 }),
    window("134,93.5,2 130,137,3 168,134,22 224,93,4 221,91,2"),
    gap("128,141 130,92 130,23"),
    gap("71,138 69,96 70,78 88,54 92,32"),
    gap("234,96 234,23"),
    joint("92,22 234,22"),
    gap("7,96 20,105 23,109"),
    gap("252,91 306,86.5,30 338,78", 1),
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
    lamp("322,62,4 323,79,6 338,79,7 351,69,5 357,60.5,2", "head", { rim: plastic, bowl: 3 }),
    lamp("322,62,3 323,78,4 330,79 329,62", "turn"),
    mirror(220, 91.5, plastic, { width: 14, height: 10.5 }),
    underside(64, 290, 19.5, 3),
  ],
};
