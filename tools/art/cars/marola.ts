import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, underside } from "../bodywork/parts";
import { marolaFront, marolaNose } from "./marola-family";

/** Five cylinders in a smooth pebble: a round bottom with round lamps, a wing on it, dark skirts under the doors. */
export const marola: CarDesign = {
  length: 439,
  axle: 100,
  shell: `8,26,5 0,35,5 1,56,6 6,61,3 3,84,10 8,104,8 6,116,2 22,117.5,2 28,112.5,2 72,112,10 118,137,22 170,144,44
    212,143.5,40 ${marolaFront(354.2)} 104,20 48,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.2 },
    { at: "0,90 110,88 300,78 438,64", under: 0.01, over: 0.05 },
    { at: "0,104 300,95 438,72", under: 0.36, over: 0.48 },
  ],
  edge: 14,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("76,114 118,135.5 134,140 126,132 92,113", glassEdge),
    window("102,103,5 126,130,10 138,132.5,2 138,100.5,2", { shine: 0 }),
    window("143,100.5,2 144,133,2 187,136,3 190,97,2", { shine: 0.15 }),
    marolaNose(354.2),
    gap("192,141 194,94 194,22"),
    gap("141,138 139,98 139,80 122,54 116,32"),
    joint("116,21 304,21"),
    gap("8,105 66,108 76,113"),
    flap(66, 86, 13, 12),
    panel("8,26,5 0,35,5 1,56,6 6,61,2 44,61,2 49,43 49,20", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    // The turbo's badge of rank: a wing and skirts
    piece("112,20 110,31,4 306,31,4 304,20", plastic),
    piece("10,113 10,114.5 24,115.5 24,113.5", black),
    handle(147, 90, painted(0.7, -0.5), 15),
    handle(199, 87, painted(0.7, -0.5), 15),
    lamp("3,72,5 4,90,8 14,99,7 28,92,8 29,78,8 18,69,7", "tail", { rim: plastic, bowl: 3 }),
    lamp("4,78 4,84 29,86 28.5,80", "smoke"),
    underside(106, 348, 19.5, 3),
  ],
};
