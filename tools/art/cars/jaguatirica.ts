import type { CarDesign } from "../bodywork/design";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { bumper, inlay, lamp, piece, strip, underside } from "../bodywork/parts";
import { CAB, jaguatiricaCab } from "./jaguatirica-family";

/** A double cab that signs contracts in the morning and hauls gravel after lunch: square lamps, unpainted bumpers. */
export const jaguatirica: CarDesign = {
  length: 525,
  axle: 121,
  shell: `${CAB} 514,52,4 498,42,8 470,40 300,40 160,40 70,41`,
  side: [
    { at: 44, under: -0.7, over: -0.4 },
    { at: 58, under: -0.3, over: -0.22 },
    { at: "0,104 380,103 516,98", under: 0, over: 0.12 },
    { at: "0,122 380,126 516,108", under: 0.28, over: 0.4 },
  ],
  edge: 8,
  arches: [
    { size: 1.1, square: 2.5, lip: 8, lean: 0.36 },
    { size: 1.1, square: 2.5, lip: 8, lean: 0.36 },
  ],
  parts: [
    inlay("174,132 185,168 195,172 185,132", glassEdge),
    ...jaguatiricaCab,
    piece("12,45,2 10,56 80,56 80,38", black),
    strip("8,125 168,126.5", 3, plastic),
    bumper("0,56,3 0,70,3 34,70,2 36,57,2", greyPlastic),
    piece("8,62 8,66 30,66 30,62", black),
    lamp("484,89,1 484,112,2 504,110,4 514.5,89,1", "head", { rim: plastic, bowl: 3 }),
    lamp("475,89,1 475,112,1 482.5,112 482.5,89", "turn", { rim: plastic }),
    bumper("474,46,3 480,76,2 520,76,4 525,64,4 521,46,4", plastic, { strip: [60, 62, black] }),
    underside(124, 430, 40, 3),
  ],
};
