import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { bumper, flap, gap, inlay, lamp, strip, underside } from "../bodywork/parts";
import { fernaoDoor, fernaoFront } from "./fernao-family";

/** A light, honest two-door hatch: flat sides, one sharp shoulder, big glass, all that can rust painted black. */
export const fernao: CarDesign = {
  length: 381,
  axle: 71.7,
  shell: `9,24,3 6,36 6,70 10,89,5 40,130,20 62,134.5,22 122,137.5,60
    ${fernaoFront(307.5)} 60,20.5 30,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 30, under: -0.32, over: -0.26 },
    { at: "0,74 120,75 260,74.5 376,70", under: 0, over: 0.06 },
    { at: "0,92 260,92 376,78", under: 0.26, over: 0.34 },
  ],
  arches: [
    { square: 2.3, lip: 7, lean: 0.34 },
    { square: 2.3, lip: 7, lean: 0.34 },
  ],
  parts: [
    inlay("12,93 39.5,127 45,134 44,128 18,93", glassEdge),
    window("27,96,3 49,126,7 107,129.5,3 110,96,3", { shine: 0.2 }),
    gap("11,88.5 19,91.5"),
    flap(52, 77, 12, 10),
    fernaoDoor(307.5),
    lamp("6,62 6,84,1 17,84,1 17,62", "tail", { ribs: 4, rim: plastic }),
    lamp("6,73 6,78 17,78 17,73", "turn"),
    lamp("6,62 6,67 17,67 17,62", "reverse"),
    strip("10,51 36,51", 5, plastic),
    bumper("0,38,3 0,54,4 30,54,1 33,38,2", plastic, { strip: [44, 46, black] }),
    lamp("352,64,1 352,77,1 361,76 361,64", "turn", { ribs: 3, rim: plastic }),
    lamp("363,64 363,76,1 372,75,3 375.5,64,1", "head", { rim: plastic }),
    bumper("341,36,2 344,54,1 377,54,5 381,48,3 379,36,4", plastic, { strip: [44, 46, black] }),
    underside(70, 300, 20.5, 2),
  ],
};
