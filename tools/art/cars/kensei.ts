import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** One bow from bumper to boot: the windscreen begins over the front wheel, a flick of the boot ends the arc. */
export const kensei: CarDesign = {
  length: 452,
  axle: 94,
  shell:
    "8,20,5 0,31,5 2,56,5 7,62 5,92,6 6,108,2 12,108.5,3 30,106,8 56,107,12 112,135,34 168,144,50 216,143,50 272,130,50 342,98,14 356,93,16 398,84,26 428,70,14 443,56,6 452,44,6 449,26,8 436,15,10 400,14 100,15 44,17",
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: "0,40 200,30 452,40", under: -0.2, over: -0.3 },
    { at: "0,88 100,86 330,74 450,60", under: 0, over: 0.1 },
    { at: "0,102 330,94 450,70", under: 0.36, over: 0.46 },
  ],
  edge: 13,
  arches: [
    { size: 1.06, lip: 10, lean: 0.48 },
    { size: 1.06, lip: 10, lean: 0.48 },
  ],
  parts: [
    inlay("62,109 112,133 130,139 120,132 78,109", glassEdge),
    inlay("264,138 344,98 328,98 262,131", glassEdge),
    window("92,107,5 118,130,14 130,132.5,2 129,105.5,2", { shine: 0 }),
    window("134,105,2 135,133.5,2 184,136.5,3 188,102,2", { shine: 0.2 }),
    window("196,101.5,2 192,136.5,3 236,134,30 302,102,4 300,96.5,2", { shine: 0.2 }),
    // The fixed corner pane ahead of the door glass
    window("307,96.5,1 307,101,1 324,96.5,2", { shine: 2 }),
    gap("190,140 192,100 192,20"),
    gap("132,137 130,104 130,82 116,54 110,30"),
    gap("326,94 326,20"),
    joint("112,19 326,19"),
    gap("8,99 56,103.5 64,108"),
    gap("356,90 398,80.5,24 426,67", 1),
    flap(56, 86, 13, 12),
    panel("8,20,5 0,31,5 2,56,5 7,62,2 40,62,2 45,42 45,15", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [12, 0],
      joint: true,
    }),
    panel("400,14 404,40 408,58,3 434,59,4 444,55,5 452,44,6 449,26,8 436,15,10", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [0, 14],
      joint: true,
    }),
    piece("424,22,3 428,36,3 450,36,3 447,24,3", black),
    lamp("430,26,2 431,32,2 437,32,2 437,26,2", "reverse"),
    handle(138, 92, painted(0.7, -0.5), 16),
    handle(197, 88.5, painted(0.7, -0.5), 16),
    lamp("5,68,3 4,92,3 26,96,4 34,86,5 24,69,4", "tail", { rim: plastic, bowl: 3 }),
    lamp("384,66,3 388,78,5 412,74,8 437,58.5,2 424,59,4", "head", { rim: plastic, bowl: 3 }),
    lamp("385,66,2 387,73,3 394,73 394,64", "turn"),
    mirror(300, 98, painted(0.7, -0.4), { width: 16, height: 11 }),
    underside(98, 358, 14.5, 2),
  ],
};
