import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, handle, inlay, joint, lamp, mirror, panel, piece, underside } from "../bodywork/parts";

/** A city cube with wheels at its corners: no overhang to speak of, a black glass tail, a window that kicks up. */
export const pipo: CarDesign = {
  length: 368,
  axle: 57,
  shell:
    "7,20,5 0,30,5 1,54,5 5,60 4,92,5 9,112,5 22,144,8 34,149.5,8 108,152.5,60 172,148,36 244,110,9 256,105,12 306,99,26 338,88,10 352,68,8 360,54,5 368,44,6 365,26,8 354,16,8 326,15 66,16 32,17",
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: "0,38 180,32 368,38", under: -0.22, over: -0.32 },
    { at: "0,90 130,86 250,84 366,68", under: 0, over: 0.1 },
    { at: "0,110 250,103 366,80", under: 0.32, over: 0.42 },
  ],
  edge: 9,
  arches: [
    { size: 1.06, lip: 7, lean: 0.42 },
    { size: 1.06, lip: 7, lean: 0.42 },
  ],
  parts: [
    // The tailgate is one dark pane from roof to bumper
    inlay("2,66 2,92 8,112 21,144 30,147 17,112 13,92 13,66", black),
    inlay("6,100 8,110 20,141 25,142 13,110 11,100", glassEdge),
    inlay("168,153 246,109 232,108 166,144", glassEdge),
    window("40,119,4 46,141,7 70,143,3 68,108,5", { shine: 0 }),
    window("74,106,4 76,143,3 124,145,3 128,104.5,3", { shine: 0.15 }),
    window("136,104,3 132,145,3 162,142.5,18 226,107,5 223,104.5,2"),
    gap("130,148.5 132,102 132,20"),
    gap("71.5,147 70,104 72,80 88,54 92,30"),
    gap("238,105 238,20"),
    joint("92,19 238,19"),
    gap("256,101 306,95,24 334,85", 1),
    panel("7,20,5 0,30,5 1,54,5 5,60,2 24,60,2 28,42 28,16", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("326,15 330,40 334,58,3 355,60,4 360,54,5 368,44,6 365,26,8 354,16,8", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 12],
      joint: true,
    }),
    piece("344,22,3 347,36,3 366,36,3 363,24,3", black),
    lamp("350,26,2 350,32,2 356,32,2 356,26,2", "reverse"),
    piece("92,15 92,21,2 262,21,2 262,15", plastic),
    handle(78, 95, painted(0.7, -0.5), 15),
    handle(137, 93.5, painted(0.7, -0.5), 15),
    lamp("4,64,2 4,94,3 11,110,3 19,108,4 18,82,4 14,64,2", "tail", { rim: black }),
    lamp("4,74 4,80 17.5,81 17,75", "reverse"),
    lamp("324,69,6 326,86,7 338,84,7 351,66,3 340,66,3", "head", { rim: black, bowl: 3 }),
    lamp("324,69,4 325,77,3 331,78 331,68", "turn"),
    mirror(222, 105, painted(0.7, -0.4), { width: 15, height: 11 }),
    underside(62, 294, 15, 2),
  ],
};
