import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { soberanoFront, soberanoNose } from "./soberano-family";

/** The express with a ballroom behind it: a roof that keeps level to the end and a tailgate that leans far forward. */
export const soberano_perua: CarDesign = {
  length: 478,
  axle: 116,
  shell: `10,29,5 2,37,4 0,57,4 5,62,2 3,90,4 9,97,3 22,99,4 60,146,9 78,149,8 160,149.5,50 220,146,50
    ${soberanoFront(389.3)} 134,21 78,22 46,24`,
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 43, under: -0.3, over: -0.24 },
    { at: "0,86 120,85 334,78 476,72", under: 0, over: 0.08 },
    { at: "0,99 334,92 476,80", under: 0.28, over: 0.4 },
  ],
  edge: 10,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("22,102 58,147 74,149 66,139 38,101", glassEdge),
    piece("38,95 72,141,8 150,145 220,145 226,91", black),
    window("46,98,3 77,138,8 144,141,2 146,96,2", { shine: 0.25 }),
    window("152,96,2 151,141,2 217,141,3 221,94.5,2", { shine: 0.2 }),
    soberanoNose(389.3),
    piece("88,144.4 88,146.2 206,146.6 206,144.8", black),
    gap("224,145 226,91 226,24"),
    gap("149,96 150,78 142,52 140,34"),
    joint("140,23 337,23"),
    gap("9,94 24,96 36,101"),
    flap(74, 80, 14, 12),
    panel("10,29,5 2,37,4 0,57,4 5,62,2 58,62,2 64,46 66,22", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    strip("3,50 60,50", 4, plastic),
    strip("144,50 344,50", 5, plastic),
    handle(156, 87, painted(0.6, -0.5), 15),
    handle(231, 84, painted(0.6, -0.5), 15),
    lamp("4,66,1 4,90,2 9,93,2 38,93,2 36,82,2 24,80,2 22,66,2", "tail", { ribs: 5, rim: plastic }),
    lamp("4,66,1 4,73 22,73 22,66", "smoke"),
    piece("152,22 152,19 346,19 346,22", black),
    underside(122, 370, 20, 3),
  ],
};
