import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, painted, plastic } from "../bodywork/materials";
import {
  flap,
  gap,
  handle,
  inlay,
  joint,
  keyhole,
  lamp,
  mirror,
  panel,
  piece,
  strip,
  underside,
} from "../bodywork/parts";

/** Drawn in a wind tunnel: a nose without a grille, flush glass, a roof that sinks slowly to a tail cut off clean and a black wing. */
export const atlas: CarDesign = {
  length: 407,
  axle: 77,
  shell:
    "8,26,4 0,34,4 0,54,4 5,59,2 3,86,4 7,96,2 2,102,1 12,105.5,2 34,121.5,8 104,131.5,40 156,134,50 200,130,36 274,92,9 286,89.5,14 346,84,34 382,74,10 395,63,5 399,57,3 404,53,3 407,44,4 404,28,6 394,19,8 362,17 78,19 38,21",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.22 },
    { at: "0,82 90,80 280,71 404,60", under: 0, over: 0.06 },
    { at: "0,95 90,94 274,86 404,68", under: 0.3, over: 0.42 },
  ],
  edge: 10,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("14,106.5 33,122 50,126 48,120 36,116.5 24,106.5", glassEdge),
    inlay("190,136 275,92.5 261,91.5 188,127", glassEdge),
    piece("2,99.5,1 1,103.5,2 22,106.5,2 25,102,1", plastic),
    // One band of dark glass from mirror to tail, pillar and all
    piece("52,95 80,121,12 140,129 194,126.5 262,91.5 258,87 146,90", black),
    window("62,96.5,5 84,118,14 137,125.5,3 141,91.5,3", { shine: 0.1 }),
    window("149,91,3 145,126.5,3 190,124.5,22 256,89.5,4 253,87.5,2"),
    gap("143,132 145,88 145,56 138,34 136,23"),
    gap("266,91 266,23"),
    joint("136,22 266,22"),
    gap("7,95 34,98 46,108"),
    gap("286,86.5 346,80.5,32 380,71.5", 1),
    flap(56, 78, 13, 11),
    panel("8,26,4 0,34,4 0,54,4 5,59,2 38,59,2 42,40 42,19", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [10, 0],
      joint: true,
    }),
    panel("362,17 366,40 370,57,3 399,57,3 404,53,3 407,44,4 404,28,6 394,19,8", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("1,47 39,47", 5, greyPlastic),
    strip("137,44 302,44", 5, greyPlastic),
    strip("368,47 407,47", 5, greyPlastic),
    piece("380,26,2 382,37,2 406,37,2 404,27,2", black),
    lamp("385,28,1 386,35,1 395,35,1 395,28,1", "reverse"),
    handle(152, 79.5, plastic, 15),
    keyhole(170, 78.5),
    lamp("3,62,1 3,90,2 20,92,3 22,62,2", "tail", { ribs: 5, rim: plastic }),
    lamp("3,62,1 3,69 21.5,69 22,62", "smoke"),
    lamp("362,60,2 363,74,3 381,71,4 396,60,2", "head", { rim: black, bowl: 2 }),
    lamp("362,60,1 363,73,2 370,72.5 369,60", "turn"),
    mirror(253, 88.5, painted(0.7, -0.4), { width: 15, height: 10 }),
    underside(82, 334, 18.5, 3),
  ],
};
