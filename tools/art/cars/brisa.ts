import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, handle, inlay, joint, keyhole, lamp, panel, underside } from "../bodywork/parts";
import { brisaFront, brisaNose } from "./brisa-family";

/** The hot droplet: a bubble of a three-door on fat skirts, with a wing over its rear window. */
export const brisa: CarDesign = {
  length: 374,
  axle: 58,
  shell: `8,22,5 0,32,5 0,55,6 6,60,3 5,82,14 16,103,12 36,128,4 24,132.5,1 44,138,10 112,142,56
    162,138,40 ${brisaFront(302.2)} 70,17 36,18`,
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: 44, under: -0.3, over: -0.2 },
    { at: "0,80 110,80 246,74 372,60", under: 0, over: 0.05 },
    { at: "0,95 246,91 372,70", under: 0.34, over: 0.46 },
  ],
  edge: 13,
  arches: [
    { size: 1.07, lip: 11, lean: 0.5 },
    { size: 1.07, lip: 11, lean: 0.5 },
  ],
  parts: [
    inlay("14,104 34,128 45,129 31,104", glassEdge),
    window("48,97,8 66,126,16 110,132.5,4 114,93.5,3", { shine: 0.2 }),
    window("122,93,3 118,133,4 160,131,26 232,92.5,4 229,90,2"),
    brisaNose(302.2),
    gap("116,137 118,91 118,56 110,34 108,22"),
    joint("108,21 247,21"),
    gap("10,98 28,102 38,124"),
    // The cap of the fuel filler is round
    joint("60,82 62,86,2 68,88,2 74,86,2 76,82,2 74,78,2 68,76,2 62,78,2 60,82"),
    panel("8,22,5 0,32,5 0,55,6 6,60,2 30,60,2 34,42 34,17", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("94,16 92,32,3 98,35,3 262,35,3 268,32,3 266,16", { high: 0.3, low: -0.5, edge: 4, joint: true }),
    handle(125, 81, painted(0.7, -0.5), 15),
    keyhole(143, 79.5),
    lamp("5,66,3 5,84,7 12,95,4 23,94,5 25,80,4 20,66,3", "tail", { rim: plastic, bowl: 3 }),
    lamp("5,72 5,77 24,78 22.5,73", "turn"),
    underside(62, 296, 15.5, 2),
  ],
};
