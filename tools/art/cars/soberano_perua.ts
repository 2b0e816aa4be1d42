import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { soberanoFront, soberanoNose } from "./soberano-family";

/** The express with a ballroom behind it: a roof that keeps level to the end and a tailgate cut straight. */
export const soberano_perua: CarDesign = {
  length: 478,
  axle: 116,
  shell: `10,29,5 2,37,4 0,57,4 5,62,2 4,90,6 14,112,5 36,142,9 56,146.5,12 150,148.5,60 220,146,50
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
    inlay("14,114 36,140 44,143 26,114", glassEdge),
    piece("30,95 50,141,8 150,145 220,145 226,91", black),
    window("37,98,3 56,138,8 144,141,2 146,96,2", { shine: 0.25 }),
    window("152,96,2 151,141,2 217,141,3 221,94.5,2", { shine: 0.2 }),
    soberanoNose(389.3),
    piece("70,143.4 70,145.2 206,146 206,144.2", black),
    gap("224,145 226,91 226,24"),
    gap("149,96 150,78 142,52 140,34"),
    joint("140,23 337,23"),
    gap("8,98 18,112"),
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
    lamp("4,66,1 4,92,2 12,108,2 20,108,2 22,66,2", "tail", { ribs: 5, rim: plastic }),
    lamp("4,66,1 4,73 22,73 22,66", "smoke"),
    piece("152,22 152,19 346,19 346,22", black),
    underside(122, 370, 20, 3),
  ],
};
