import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** A city cube with wheels at its corners: no overhang to speak of, a black glass tail, a window that kicks up. */
export const pipo: CarDesign = {
  length: 368,
  axle: 57,
  shell:
    "8,26,4 0,34,4 0,58,4 4,63,2 4,94,5 8,118,5 18,154,6 12,157,1 28,161,6 108,163.5,60 178,158,24 238,107,8 250,102,10 306,98,18 334,93,7 348,82,5 354,66,3 361,62,3 368,50,5 366,30,6 356,20,7 326,18 66,19 32,21",
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: "0,48 180,42 368,50", under: -0.3, over: -0.24 },
    { at: "0,98 130,92 250,88 366,78", under: 0, over: 0.16 },
    { at: "0,110 250,100 366,86", under: 0.32, over: 0.42 },
  ],
  edge: 9,
  arches: [
    { size: 1.06, lip: 7, lean: 0.42, moulding: plastic },
    { size: 1.06, lip: 7, lean: 0.42, moulding: plastic },
  ],
  parts: [
    // The tailgate is one dark pane from roof to bumper
    inlay("2,66 2,94 7,118 17,153 28,158 16,118 13,94 13,66", black),
    inlay("3,102 5,116 14,150 23,152 13,116 11,102", glassEdge),
    inlay("172,164 240,107.5 227,106.5 168,153", glassEdge),
    window("39,126,4 45,151,6 69,153.5,3 67,107,5", { shine: 0 }),
    window("74,103,4 75,153.5,3 124,155.5,3 128,100.5,3", { shine: 0.15 }),
    window("136,100,3 131.5,155.5,3 164,152,14 221,102.5,4 218,99,2"),
    gap("129,160 132,98 132,26"),
    gap("71.5,158 70,101 72,82 88,56 92,34"),
    gap("232,104 232,26"),
    joint("92,25 232,25"),
    gap("250,98.5 306,94,16 332,89", 1),
    panel("8,26,4 0,34,4 0,58,4 4,63,2 24,63,2 28,44 28,19", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("326,18 330,44 334,65,3 354,66,3 361,62,3 368,50,5 366,30,6 356,20,7", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 12],
      joint: true,
    }),
    piece("340,26,3 344,46,3 368,46,3 366,28,3", black),
    lamp("348,32,2 348,39,2 355,39,2 355,32,2", "reverse"),
    piece("92,19 92,27,3 264,27,3 264,19", plastic),
    handle(78, 92, painted(0.7, -0.5), 15),
    handle(137, 89.5, painted(0.7, -0.5), 15),
    lamp("4,64,2 4,94,3 11,110,3 19,108,4 18,82,4 14,64,2", "tail", { rim: black }),
    lamp("4,74 4,80 17.5,81 17,75", "reverse"),
    lamp("318,74,3 312,89,4 334,90,4 346,82,3 352,68,2 336,69,3", "head", { rim: black, bowl: 3 }),
    lamp("318,74,2 314,85,3 321,86 324,72.5", "turn"),
    mirror(217, 100, painted(0.7, -0.4), { width: 15, height: 11 }),
    underside(62, 294, 18.5, 3),
  ],
};
