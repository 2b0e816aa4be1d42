import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, underside } from "../bodywork/parts";
import { marolaFront, marolaNose } from "./marola-family";

/** Five cylinders in a smooth pebble: a tall round bottom with round lamps, a wing on it, dark skirts under the doors. */
export const marola: CarDesign = {
  length: 439,
  axle: 100,
  shell: `8,26,5 0,35,5 1,56,6 6,61,3 3,84,10 8,110,9 5,124,2 22,126,2 28,120.5,3 84,120,9 116,140,14 158,148,34
    210,147.5,40 ${marolaFront(354.2)} 104,20 48,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.2 },
    { at: "0,90 110,88 300,78 438,64", under: 0.01, over: 0.05 },
    { at: "0,112 80,108 300,95 438,72", under: 0.36, over: 0.48 },
  ],
  edge: 14,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("87,121 116,139 132,145 126,137 102,119", glassEdge),
    window("104,106,5 126,132,10 138,136,2 138,103.5,2", { shine: 0 }),
    window("143,103,2 144,137,2 187,139.5,3 190,98,2", { shine: 0.15 }),
    marolaNose(354.2),
    gap("192,145 194,94 194,22"),
    gap("141,143 139,98 139,80 122,54 116,32"),
    joint("116,21 304,21"),
    gap("9,111 78,114.5 88,120"),
    flap(66, 90, 13, 12),
    panel("8,26,5 0,35,5 1,56,6 6,61,2 44,61,2 49,43 49,20", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    // The turbo's badge of rank: a wing and skirts
    piece("112,20 110,31,4 306,31,4 304,20", plastic),
    piece("10,121.5 10,123 24,124 24,122", black),
    handle(147, 90, painted(0.7, -0.5), 15),
    handle(199, 87, painted(0.7, -0.5), 15),
    lamp("3,72,5 4,90,8 14,99,7 28,92,8 29,78,8 18,69,7", "tail", { rim: plastic, bowl: 3 }),
    lamp("4,78 4,84 29,86 28.5,80", "smoke"),
    underside(106, 348, 19.5, 3),
  ],
};
