import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { soberanoFront, soberanoNose } from "./soberano-family";

/** The chairman's express: six windows in one dark band, a long low bonnet and a tail that never ends. */
export const soberano: CarDesign = {
  length: 474,
  axle: 112,
  shell: `12,34,5 2,41,4 1,57,4 6,62 4,88,6 8,99,3 24,100.5,8 82,103,16 136,133,34 186,142.5,50
    ${soberanoFront(385.3)} 130,18 76,20 46,24`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 38, under: -0.3, over: -0.24 },
    { at: "0,84 120,84 330,77 472,72", under: 0, over: 0.08 },
    { at: "0,98 120,100 330,95 472,80", under: 0.28, over: 0.4 },
  ],
  edge: 11,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("88,104 136,131 152,138 142,130 104,104", glassEdge),
    window("110,104,5 142,128,14 156,130.5,2 154,102.5,2", { shine: 0 }),
    window("160,102,2 162,131.5,2 214,135,3 218,100,2", { shine: 0.2 }),
    soberanoNose(385.3),
    gap("158,134 156,101 154,78 138,50 134,32"),
    gap("220.5,138 222,98 222,22"),
    joint("136,21 326,21"),
    gap("8,95 80,99 90,104"),
    flap(70, 84, 14, 12),
    panel("12,34,5 2,41,4 1,57,4 6,62,2 56,62,2 62,44 64,20", {
      high: 0.2,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    strip("3,52 58,52", 4, plastic),
    strip("140,50 340,50", 5, plastic),
    handle(164, 89.5, painted(0.6, -0.5), 15),
    handle(227, 87.5, painted(0.6, -0.5), 15),
    lamp("4,67,1 4,93,2 30,95,3 32,67,2", "tail", { ribs: 6, rim: plastic }),
    lamp("4,67,1 4,74 32,74 32,67", "smoke"),
    strip("8,98 78,101.5", 2, chrome),
    piece("148,20 148,17.5 342,17.5 342,20", black),
    underside(118, 366, 18, 2),
  ],
};
