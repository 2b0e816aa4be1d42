import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A saloon that would rather be a coupé: the roof falls in one stroke to a stub of a boot, the nose lies low and long. */
export const vertice: CarDesign = {
  length: 449,
  axle: 100,
  shell:
    "8,25,5 0,34,5 0,55,6 5,60,3 4,88,8 8,101,5 26,104,8 44,106,10 116,134,46 184,142,60 232,138,46 306,98,10 320,94,14 374,88,40 416,78,16 430,66,7 436,58,5 445,52,5 449,43,5 446,28,7 434,18,9 398,18 108,19 46,21",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 40, under: -0.3, over: -0.22 },
    { at: "0,84 110,84 310,76 446,62", under: 0, over: 0.06 },
    { at: "0,96 60,99 310,92 446,68", under: 0.32, over: 0.44 },
  ],
  edge: 12,
  arches: [
    { size: 1.07, lip: 9, lean: 0.44 },
    { size: 1.07, lip: 9, lean: 0.44 },
  ],
  parts: [
    inlay("46,108 116,133 146,139 132,131 70,107", glassEdge),
    inlay("228,141 308,98.5 294,97.5 222,136", glassEdge),
    // No quarter light: the rear door's glass runs out in a point
    window("98,99.5,2 134,126,30 164,134.5,20 200,135.5,3 204,94.5,2", { shine: 0.45 }),
    piece("127,97 136,128 139.5,129 131,97", black),
    window("212,94,2 208,135.5,3 226,132,26 288,93,4 285,91,2", { shine: 0.25 }),
    gap("205.5,141 207.5,92 207.5,22"),
    gap("104,98 110,80 124,54 122,32"),
    gap("301,96 301,22"),
    joint("122,21 301,21"),
    gap("6,98 36,102.5 52,107"),
    // The bonnet's fold runs on into the mirror's foot
    gap("296,95 320,90.5 374,84,36 414,74", 1),
    flap(62, 80, 13, 11),
    panel("8,25,5 0,34,5 0,55,6 5,60,2 44,60,2 49,42 49,20", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    strip("1,48 46,48", 4, plastic),
    panel("398,18 403,42 408,59,3 436,58,5 445,52,5 449,43,5 446,28,7 434,18,9", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("404,47 448,47", 4, plastic),
    strip("128,48 330,48", 4, plastic),
    piece("422,27,2 425,37,3 447,37,3 445,27,2", black),
    lamp("429,29,2 430,35,2 436,35,2 436,29,2", "reverse"),
    handle(138, 85.5, painted(0.6, -0.5), 15),
    handle(214, 83, painted(0.6, -0.5), 15),
    lamp("4,68,2 4,90,5 9,97,3 34,99,4 40,92,4 30,80,4 22,68,3", "tail", { rim: plastic }),
    lamp("4,82 4,87 36,88 31,82", "smoke"),
    lamp("388,64,3 390,78,5 412,76,8 431,62,3", "head", { rim: plastic, bowl: 3 }),
    lamp("379,65,2 380,77,3 386.5,77.5 385.5,64.5", "turn", { rim: plastic }),
    mirror(283, 92, painted(0.8, -0.4), { width: 18, height: 11, foot: painted(0.6, 0) }),
    underside(106, 354, 19, 3),
  ],
};
