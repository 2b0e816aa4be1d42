import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { soberanoFront, soberanoNose } from "./soberano-family";

/** The chairman's express: six windows in one dark band under a roof that runs out like a drop of water. */
export const soberano: CarDesign = {
  length: 474,
  axle: 112,
  shell: `12,34,5 2,41,4 0,58,4 5,63,2 3,84,5 8,94,4 24,97,8 62,101,26 140,129.5,60 198,143.5,60
    ${soberanoFront(385.3)} 130,21 76,22 46,25`,
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 43, under: -0.3, over: -0.24 },
    { at: "0,86 120,85 330,78 472,72", under: 0, over: 0.08 },
    { at: "0,91 120,98 330,92 472,80", under: 0.28, over: 0.4 },
  ],
  edge: 11,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("66,102 90,116 156,140 156,131 136,123 82,102", glassEdge),
    piece("92,97 132,119,20 166,131,20 218,138 222,91 152,93", black),
    window("101,98.5,5 134,117,14 156,124.5,2 154,96,2", { shine: 0 }),
    window("161,95.5,2 162,126.5,2 188,132.5,20 214,135,3 218,94.5,2", { shine: 0.2 }),
    soberanoNose(385.3),
    gap("159,135 157,95 155,78 138,52 134,34"),
    gap("220.5,141 222,91 222,24"),
    joint("136,23 333,23"),
    gap("8,91 54,95 68,102"),
    flap(72, 82, 14, 12),
    panel("12,34,5 2,41,4 0,58,4 5,63,2 56,63,2 62,46 64,22", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    strip("3,52 58,52", 4, plastic),
    strip("140,50 340,50", 5, plastic),
    handle(164, 86.5, painted(0.6, -0.5), 15),
    handle(227, 84, painted(0.6, -0.5), 15),
    lamp("4,69,1 3.5,84,3 9,90,3 42,92,3 46,82,2 32,81,2 31,69,2", "tail", { ribs: 6, rim: plastic }),
    lamp("4,69,1 4,76 31,76 31,69", "smoke"),
    strip("9,94 52,98", 2, chrome),
    piece("148,22 148,19 342,19 342,22", black),
    underside(118, 366, 20, 3),
  ],
};
