import type { CarDesign } from "../bodywork/design";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
import { inlay, lamp, panel, piece, strip, underside } from "../bodywork/parts";
import { brightStep, CAB, jaguatiricaCab } from "./jaguatirica-family";

/** The same cab in evening dress: a lid that slopes from cab to tailgate, swollen wings, bright steps, a painted chin. */
export const jaguatirica_v6: CarDesign = {
  length: 525,
  axle: 121,
  shell: `${CAB.replace("5,122,4 12,126,3 168,127,3 176,131,3", "4,122,2 0,142,2 14,144,3 36,138,10 178,157,3")} 522,74,4 525,60,5 521,44,6 504,36,10 472,36 300,40 160,40 70,41`,
  side: [
    { at: 42, under: -0.7, over: -0.4 },
    { at: 56, under: -0.3, over: -0.22 },
    { at: "0,104 380,103 524,96", under: 0, over: 0.14 },
    { at: "0,122 380,126 516,108", under: 0.28, over: 0.42 },
  ],
  edge: 9,
  arches: [
    { size: 1.08, lip: 13, lean: 0.5 },
    { size: 1.08, lip: 13, lean: 0.5 },
  ],
  parts: [
    // The lid hides the lower half of the pane
    inlay("178,156 185,168 195,172 191,155", glassEdge),
    ...jaguatiricaCab,
    piece("12,45,2 10,56 80,56 80,38", black),
    piece("5,124.5 5,127 174,128 174,125.5", black),
    panel("7,48,4 0,56,4 0,74,4 6,78,2 40,78,2 44,60 44,44", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    strip("2,66 40,66", 4, chrome),
    panel("472,36 478,58 484,79,3 514,79,3 522,74,4 525,60,5 521,44,6 504,36,10", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("498,46,3 500,60,3 523,60,3 520,46,3", plastic),
    lamp("503,49,2 504,56,2 511,56,2 511,49,2", "reverse"),
    // Slim lamps with a line of light under them
    lamp("470,98,2 474,113,3 500,111.5,4 515,98,1", "head", { rim: plastic, bowl: 2 }),
    lamp("472,92 473,95.5 515.5,95.5 516,92", "reverse", { rim: plastic }),
    brightStep,
    underside(124, 430, 40, 3),
  ],
};
