import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, handle, inlay, joint, keyhole, lamp, panel, piece, underside } from "../bodywork/parts";
import { brisaFront, brisaNose } from "./brisa-family";

/** The hot droplet: a teardrop of a three-door on fat skirts, with a lip over its rear window. */
export const brisa: CarDesign = {
  length: 374,
  axle: 58,
  shell: `7,19,5 0,29,5 0,52,6 6,57 4,80,16 16,102,14 38,126,6 30,130,1 56,137,16 118,142.5,60
    166,140,40 ${brisaFront(302.2)} 70,15 36,16`,
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: 34, under: -0.3, over: -0.2 },
    { at: "0,78 110,78 246,72 372,56", under: 0, over: 0.05 },
    { at: "0,96 246,95 372,66", under: 0.34, over: 0.46 },
  ],
  edge: 14,
  arches: [
    { size: 1.07, lip: 11, lean: 0.48 },
    { size: 1.07, lip: 11, lean: 0.48 },
  ],
  parts: [
    inlay("18,104 39,124 48,127 32,104", glassEdge),
    window("52,101,8 72,127,20 112,133.5,4 116,98,3", { shine: 0.2 }),
    window("124,97.5,3 120,134,4 156,133,26 226,98,5 223,95.5,2"),
    brisaNose(302.2),
    gap("118,138 120,96 120,56 112,32 110,20"),
    joint("110,19 240,19"),
    gap("10,96 30,101 40,122"),
    // The cap of the fuel filler is round
    joint("60,86 62,90,2 68,92,2 74,90,2 76,86,2 74,82,2 68,80,2 62,82,2 60,86"),
    panel("7,19,5 0,29,5 0,52,6 6,57,2 30,57,2 34,38 34,15", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [12, 0],
      joint: true,
    }),
    panel("94,15 92,30,3 98,33,3 262,33,3 268,30,3 266,15", { high: 0.3, low: -0.5, edge: 4, joint: true }),
    handle(127, 86, painted(0.7, -0.5), 15),
    keyhole(145, 84.5),
    lamp("4,64,3 4,82,5 10,94,4 20,93,5 22,78,4 18,64,3", "tail", { rim: plastic, bowl: 3 }),
    lamp("4,70 4,75 21,76 20,71", "turn"),
    piece("2,36,2 2,42,2 22,42,2 24,36,2", black),
    underside(62, 296, 14.5, 2),
  ],
};
