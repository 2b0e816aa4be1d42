import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** A tight, tall five-door: two round eyes on each wing, a window line that climbs, a thick pillar to end it. */
export const lince: CarDesign = {
  length: 390,
  axle: 65.5,
  shell:
    "6,22,5 0,32,5 1,55,6 6,60 4,88,10 14,105,8 40,138,12 60,143,14 126,147,70 198,142,50 268,103,12 282,97.5,16 336,93,30 360,88,10 377,77,10 383,60,4 388,56,5 390,46,6 388,28,8 376,18,10 340,16 250,17 60,17 34,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: "0,36 120,32 260,30 390,36", under: -0.3, over: -0.2 },
    { at: "0,86 120,82 260,77 390,64", under: 0, over: 0.08 },
    { at: "0,104 120,100 270,96 390,72", under: 0.28, over: 0.42 },
  ],
  edge: 11,
  arches: [
    { lip: 9, lean: 0.44 },
    { lip: 9, lean: 0.44 },
  ],
  parts: [
    inlay("13,106 40,137 46,138 24,106", glassEdge),
    inlay("194,146 270,103 256,102 192,139", glassEdge),
    window("58,105,5 72,133,14 142,138,4 145,100.5,3", { shine: 0.2 }),
    window("153,100,3 150,138,4 186,137,22 250,101.5,6 246,98.5,3"),
    // The rear door's fixed quarter light has a bar of its own
    piece("84,104 85,136 88,136 87,104", black),
    gap("55,103 68,136 84,141"),
    gap("55,103 58,86,6 90,56,10 97,30 97,21"),
    gap("147.5,141 149,99 149,21"),
    gap("262,99 262,21"),
    joint("97,20 262,20"),
    gap("9,103 24,105"),
    gap("282,94 336,89.5,26 360,84", 1),
    flap(30, 84, 13, 12),
    panel("6,22,5 0,32,5 1,55,6 6,60,2 34,60,2 38,40 38,18", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("340,16 345,40 352,59,3 383,60,4 388,56,5 390,46,6 388,28,8 376,18,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 16],
    }),
    piece("366,25,2 368,34,3 388,34,3 387,26,3", black),
    lamp("369,27.5,2 369,32,2 374,32,2 374,27.5,2", "reverse"),
    // Doors carry a broad plain moulding in their own colour
    panel("100,43,2 100,51,2 146,51 146,43", { high: 0.5, low: -0.5, edge: 3 }),
    panel("152,43 152,51 276,51,2 277,43,2", { high: 0.5, low: -0.5, edge: 3 }),
    handle(66, 91, painted(0.6, -0.5), 15),
    handle(154, 88.5, painted(0.6, -0.5), 15),
    lamp("4,66,2 4,88,4 10,99,3 20,98,6 20,78,6 14,65,3", "tail", { rim: plastic, bowl: 3 }),
    lamp("6,70,2 6,76,2 14,77,2 13,70,2", "reverse"),
    lamp("350,63,7 351,83,8 367,83,8 368,63,7", "head", { rim: black, bowl: 3 }),
    lamp("371,62,5 371,77,6 377,74,4 381.5,62,3", "turn", { rim: black, bowl: 2 }),
    mirror(246, 98, painted(0.7, -0.4), { width: 15, height: 11 }),
    underside(70, 300, 17, 2),
  ],
};
