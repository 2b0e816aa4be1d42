import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A cheerful egg with five doors: round back, drooping nose, tail lamps halfway up the pillar. */
export const pareo: CarDesign = {
  length: 373,
  axle: 60,
  shell:
    "7,21,5 0,31,5 1,52,6 6,56 3,84,16 12,112,20 34,136,18 66,143,24 126,145,60 184,140,44 246,102,10 258,97,16 312,90,40 346,74,20 360,56,6 368,49,6 373,41,6 371,27,8 360,18,10 328,16 68,17 32,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 35, under: -0.3, over: -0.22 },
    { at: "0,78 120,78 246,74 372,58", under: -0.01, over: 0.04 },
    { at: "0,100 246,97 372,66", under: 0.32, over: 0.44 },
  ],
  edge: 13,
  arches: [
    { size: 1.1, lip: 8, lean: 0.4 },
    { size: 1.1, lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("9,108 32,134 40,137 22,108", glassEdge),
    inlay("180,144 247,102 234,101 178,137", glassEdge),
    window("47,104,6 58,130,10 70,133,2 68,102,2", { shine: 0 }),
    window("73,102,2 74,133.5,2 124,136.5,3 127,100,2", { shine: 0.15 }),
    window("135,99.5,2 131,136.5,3 172,134,22 228,100,5 225,97.5,2"),
    gap("129,140 131,98 131,21"),
    gap("71,137 69,100 70,78 88,52 92,30"),
    gap("240,98 240,21"),
    joint("92,20 240,20"),
    gap("7,92 20,104 24,108"),
    gap("258,93 312,86,34 342,73", 1),
    flap(34, 80, 12, 11),
    panel("7,21,5 0,31,5 1,52,6 6,56,2 28,56,2 32,38 32,17", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("328,16 332,38 337,54,3 361,55,5 368,49,6 373,41,6 371,27,8 360,18,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("1,44 29,44", 5, greyPlastic),
    strip("94,46 126,46", 5, greyPlastic),
    strip("135,46 264,46", 5, greyPlastic),
    strip("334,43 372,43", 5, greyPlastic),
    piece("350,25,2 352,33,2 370,33,2 369,26,2", black),
    handle(76, 90, plastic, 14),
    handle(136, 88, plastic, 14),
    lamp("4,70,3 4,88,6 13,108,3 20,104,5 18,72,4", "tail", { rim: plastic }),
    lamp("4,76 4,81 18,82 18,77", "reverse"),
    lamp("4,88 6,94 19,94 19,88", "turn"),
    lamp("322,60,4 326,76,6 345,71,8 360,56.5,3 346,56.5,3", "head", { rim: plastic, bowl: 3 }),
    lamp("322,60,4 325,71,4 330,72 330,58.5", "turn"),
    mirror(224, 98, plastic, { width: 14, height: 10.5 }),
    underside(64, 290, 16.5, 2),
  ],
};
