import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { soberanoFront, soberanoNose } from "./soberano-family";

/** The express with a ballroom behind it: a roof that keeps level to the end and a tailgate cut straight. */
export const soberano_perua: CarDesign = {
  length: 478,
  axle: 116,
  shell: `10,28,5 2,36,4 1,55,4 6,60 4,90,6 14,112,5 36,142,9 56,146.5,12 150,148.5,60 220,146,50
    ${soberanoFront(389.3)} 134,18 78,20 46,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 38, under: -0.3, over: -0.24 },
    { at: "0,84 120,84 334,77 476,72", under: 0, over: 0.08 },
    { at: "0,100 334,95 476,80", under: 0.28, over: 0.4 },
  ],
  edge: 10,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("14,114 36,140 44,143 26,114", glassEdge),
    window("38,104,3 56,138,8 144,141,2 146,102.5,2", { shine: 0.25 }),
    window("152,102.5,2 151,141,2 217,141,3 221,100,2", { shine: 0.2 }),
    soberanoNose(389.3),
    piece("70,143.4 70,145.2 206,146 206,144.2", black),
    gap("224,143 226,98 226,22"),
    gap("149,100 150,78 142,50 140,32"),
    joint("140,21 330,21"),
    gap("8,98 18,112"),
    flap(74, 84, 14, 12),
    panel("10,28,5 2,36,4 1,55,4 6,60,2 58,60,2 64,44 66,19", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    strip("3,50 60,50", 4, plastic),
    strip("144,50 344,50", 5, plastic),
    handle(156, 89.5, painted(0.6, -0.5), 15),
    handle(231, 87.5, painted(0.6, -0.5), 15),
    lamp("4,66,1 4,92,2 12,108,2 20,108,2 22,66,2", "tail", { ribs: 5, rim: plastic }),
    lamp("4,66,1 4,73 22,73 22,66", "smoke"),
    piece("152,20 152,17.5 346,17.5 346,20", black),
    underside(122, 370, 18, 2),
  ],
};
