import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { gap, inlay, joint, lamp, panel, piece, strip, vent } from "../bodywork/parts";

/** Both funny cars fit one chassis, so their pictures are of one size and stand on the same wheels. */
export const FUNNY_CAR = { length: 508, axle: 106, tailpipe: "none", sheet: { w: 614, h: 163, ground: 162 } } as const;

/** A carbon shell shaped by air alone: nose on the road, cabin pushed back, a deck that is all wing. */
export const corisco: CarDesign = {
  ...FUNNY_CAR,
  shell:
    "47,16 46.7,52,4 30,66,8 8,84,4 0,102,1 2,110,2 14,110,3 66,104,20 120,107,20 164,126,30 206,134,40 246,131,26 312,98,14 344,92,30 410,86,40 466,64,30 496,34,14 508,22,4 508,12,2 470,10 340,12 150,12",
  side: [
    { at: 16, under: -0.7, over: -0.4 },
    { at: "40,34 300,26 508,22", under: -0.2, over: -0.3 },
    { at: "0,84 110,88 260,72 400,66 508,30", under: 0, over: 0.14 },
    { at: "0,100 120,100 300,93 470,60", under: 0.4, over: 0.5 },
  ],
  edge: 13,
  ends: [30, 40],
  arches: [
    { size: 0.84, lip: 12, lean: 0.5 },
    { size: 0.98, lip: 12, lean: 0.5 },
  ],
  parts: [
    inlay("60,106 118,109 160,126 150,124 112,108", glassEdge),
    inlay("244,134 312,99 300,98.5 242,128", glassEdge),
    window("178,93,5 188,119,14 214,127,14 242,124.5,16 290,95,6 284,92,3", { shine: 0.3 }),
    gap("308,96 308,20"),
    joint("176,100 172,70 176,24"),
    // Side plate of the rear deck
    panel("2,102 4,119,3 46,116,3 60,105", { high: 0.2, low: -0.2, edge: 4, joint: true }),
    piece("47,20 47,50 50,50 50,20", black),
    vent(330, 78, 22, 4, 2),
    // Lamps are only painted on, but they keep the face
    lamp("10,86,2 13,97,2 44,95,2 40,86,2", "tail", { ribs: 7, rim: plastic }),
    lamp("440,58,2 440,68,3 462,62,4 480,48,2", "head", { rim: black, bowl: 2 }),
    piece("470,24,3 476,36,4 494,34,4 504,23,2", black),
    strip("150,15 360,15", 4, plastic),
    strip("470,13 508,13", 4, plastic),
  ],
};
