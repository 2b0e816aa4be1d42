import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A young pick-up on good terms with gravel: black edges round the wheels, a step bitten into its side. */
export const lida: CarDesign = {
  length: 441,
  axle: 104,
  shell:
    "8,27,3 0,35,3 0,54,3 5,58 4,93,3 10,99,3 118,100,4 128,102,4 141,140,6 152,145.5,8 200,148,40 244,143,36 302,100,8 316,96.5,12 374,91,34 412,83,8 425,72,6 429,60,3 436,56,4 441,46,5 438,29,6 428,20,8 392,18 100,20 46,23",
  side: [
    { at: 23, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.22 },
    { at: "0,80 140,82 300,79 440,68", under: 0, over: 0.07 },
    { at: "0,96 140,98 300,95 440,76", under: 0.3, over: 0.42 },
  ],
  edge: 8,
  arches: [
    { lip: 8, lean: 0.4, moulding: plastic },
    { lip: 8, lean: 0.4, moulding: plastic },
  ],
  parts: [
    inlay("129,103 141,138 148,141 138,103", glassEdge),
    inlay("240,148 304,100.5 290,99.5 236,139", glassEdge),
    window("160,97.5,3 157,137.5,8 222,138.5,24 286,96,4 282,93.5,2", { shine: 0.35 }),
    gap("152,143 153,95 153,24"),
    gap("296,98 296,24"),
    joint("153,23 296,23"),
    gap("130,101 130,42", 1),
    strip("6,98 126,100", 4, plastic),
    joint("12,92 12,58"),
    // A foothold behind the cab
    piece("135,30,2 135,41,2 148,41,2 148,30,2", black),
    flap(106, 76, 13, 11),
    panel("8,27,3 0,35,3 0,54,3 5,58,2 34,58,2 38,42 38,22", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [10, 0],
      joint: true,
    }),
    panel("392,18 397,42 402,60,3 429,60,3 436,56,4 441,46,5 438,29,6 428,20,8", {
      high: 0.22,
      low: -0.5,
      edge: 7,
      ends: [0, 14],
      joint: true,
    }),
    piece("410,22,3 414,42,3 441,42,3 438,26,5 428,20,6", plastic),
    lamp("421,31,2 421,37,2 428,37,2 428,31,2", "reverse"),
    strip("154,46 318,46", 7, plastic),
    handle(158, 84, plastic, 15),
    lamp("4,64,1 4,92,2 14,94,3 15,64,2", "tail", { rim: plastic }),
    lamp("4,74 4,80 15,80 15,74", "turn"),
    lamp("390,63,3 391,81,5 408,81,6 421,72,4 427.5,62,2", "head", { rim: plastic, bowl: 3 }),
    lamp("390,63,2 391,80,3 398,80.5 397,63", "turn"),
    mirror(282, 94, plastic, { width: 15, height: 12 }),
    underside(108, 360, 19.5, 3),
  ],
};
