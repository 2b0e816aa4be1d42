import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, underside } from "../bodywork/parts";
import { marolaFront, marolaNose } from "./marola-family";

/** Five cylinders in a smooth pebble: the boot stands high and round, the waist rises to meet it. */
export const marola: CarDesign = {
  length: 439,
  axle: 100,
  shell: `7,22,5 0,32,5 2,56,6 7,61 3,82,10 6,104,10 24,109,12 70,111,14 120,138,26 172,145.5,44
    214,145,40 ${marolaFront(354.2)} 104,17 48,19`,
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 38, under: -0.3, over: -0.2 },
    { at: "0,88 110,88 300,78 438,62", under: 0.01, over: 0.04 },
    { at: "0,106 300,98 438,72", under: 0.36, over: 0.48 },
  ],
  edge: 15,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("74,113 120,135 134,141 126,134 90,113", glassEdge),
    window("104,109,5 126,132,10 138,134.5,2 138,107,2", { shine: 0 }),
    window("142,106.5,2 143,135,2 186,138,3 190,103.5,2", { shine: 0.15 }),
    marolaNose(354.2),
    gap("192,142 194,101 194,21"),
    gap("140,138 139,104 139,82 122,54 116,30"),
    joint("116,20 296,20"),
    gap("4,99 64,106 74,112"),
    flap(66, 88, 13, 12),
    panel("7,22,5 0,32,5 2,56,6 7,61,2 44,61,2 49,42 49,17", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [12, 0],
      joint: true,
    }),
    panel("124,47,2 124,54,2 190,54 190,47", { high: 0.5, low: -0.5, edge: 3 }),
    panel("198,47 198,54 314,54,2 315,47,2", { high: 0.5, low: -0.5, edge: 3 }),
    handle(146, 93, painted(0.7, -0.5), 15),
    handle(199, 90.5, painted(0.7, -0.5), 15),
    // The lamp follows the boot's round corner
    lamp("3,68,3 3,84,6 6,97,4 24,99,6 30,84,6 22,68,4", "tail", { rim: plastic, bowl: 3 }),
    lamp("4,74 3.5,79 26,80 24,74", "turn"),
    underside(106, 348, 16.5, 2),
  ],
};
