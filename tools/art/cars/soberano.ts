import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { soberanoFront, soberanoNose } from "./soberano-family";

/** The chairman's express: six windows in one dark band, a long low bonnet and a tail that never ends. */
export const soberano: CarDesign = {
  length: 474,
  axle: 112,
  shell: `12,34,5 2,41,4 0,58,4 5,63,2 3,92,5 7,102,3 24,103.5,8 84,104.5,14 136,133,32 186,142.5,50
    ${soberanoFront(385.3)} 130,21 76,22 46,25`,
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 43, under: -0.3, over: -0.24 },
    { at: "0,86 120,85 330,78 472,72", under: 0, over: 0.08 },
    { at: "0,98 120,99 330,92 472,80", under: 0.28, over: 0.4 },
  ],
  edge: 11,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("90,106 136,131 152,138 142,130 106,105", glassEdge),
    piece("104,96 142,130,10 166,135 218,139 222,91 152,93", black),
    window("111,98.5,5 143,127,12 156,130.5,2 154,96,2", { shine: 0 }),
    window("161,95.5,2 163,131.5,2 214,135,3 218,94.5,2", { shine: 0.2 }),
    soberanoNose(385.3),
    gap("159,137 157,95 155,78 138,52 134,34"),
    gap("220.5,141 222,91 222,24"),
    joint("136,23 333,23"),
    gap("7,98.5 80,101.5 92,106"),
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
    lamp("4,69,1 3.5,94,2 44,97,3 48,84,2 32,83,2 31,69,2", "tail", { ribs: 6, rim: plastic }),
    lamp("4,69,1 4,76 31,76 31,69", "smoke"),
    strip("7,101 78,104", 2, chrome),
    piece("148,22 148,19 342,19 342,22", black),
    underside(118, 366, 20, 3),
  ],
};
