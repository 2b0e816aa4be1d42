import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, glassEdge, plastic } from "../bodywork/materials";
import { bumper, flap, gap, inlay, lamp, strip, underside } from "../bodywork/parts";
import { fernaoDoor, fernaoFront } from "./fernao-family";

/** The hatch in its Sunday suit: a square boot, bright window frames, bumpers with a chrome line. */
export const fernao_sedan: CarDesign = {
  length: 403,
  axle: 93.5,
  shell: `10,25,3 6,40 5,72 7,91.5,4 14,93.5,4 60,95.5,6 66,98,5 101,130,16 124,135,20 160,137,30
    ${fernaoFront(329.3)} 70,20.5 40,21`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 30, under: -0.32, over: -0.26 },
    { at: "0,75 140,75.5 280,74.5 398,70", under: 0, over: 0.06 },
    { at: "0,91 280,92 398,78", under: 0.26, over: 0.34 },
  ],
  arches: [
    { square: 2.3, lip: 7, lean: 0.34 },
    { square: 2.3, lip: 7, lean: 0.34 },
  ],
  parts: [
    inlay("67,98 101,129 108,134 104,127 74,98", glassEdge),
    window("85,96,2 109,126,6 129,129.5,3 131.5,96,2", { frame: "chrome", shine: 0 }),
    gap("9,88.5 56,91.5 64,96"),
    flap(44, 77, 12, 10),
    fernaoDoor(329.3, "chrome"),
    lamp("5,64 6,87,1 15,87,1 15,64", "tail", { ribs: 4, rim: plastic }),
    lamp("5,64 5,71 15,71 15,64", "turn"),
    strip("10,51 56,51", 5, plastic),
    bumper("0,38,3 0,54,4 36,54,1 39,38,2", plastic, { strip: [46, 49, chrome] }),
    lamp("370,64,1 370,77,1 378,76.5 378,64", "turn", { rim: chrome }),
    lamp("380,64 380,76.5,1 393,75,3 397,64,1", "head", { ribs: 5, rim: chrome }),
    bumper("363,36,2 366,54,1 399,54,5 403,48,3 401,36,4", plastic, { strip: [46, 49, chrome] }),
    underside(90, 320, 20.5, 2),
  ],
};
