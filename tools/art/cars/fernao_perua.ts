import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { bumper, flap, gap, inlay, lamp, piece, strip, underside } from "../bodywork/parts";
import { fernaoDoor, fernaoFront } from "./fernao-family";

/** The family's holiday: one endless rear window under a roof with rails pressed in, lamps up the tail. */
export const fernao_perua: CarDesign = {
  length: 407,
  axle: 95,
  shell: `9,24,3 6,36 6,72 9,90,5 24,130,14 38,136.5,10 120,139.5,60 180,138.5,40
    ${fernaoFront(331.7)} 70,20.5 40,21`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 30, under: -0.32, over: -0.26 },
    { at: "0,75 140,75.5 280,74.5 400,70", under: 0, over: 0.06 },
    { at: "0,92 280,92 400,78", under: 0.26, over: 0.34 },
  ],
  arches: [
    { square: 2.3, lip: 7, lean: 0.34 },
    { square: 2.3, lip: 7, lean: 0.34 },
  ],
  parts: [
    inlay("11,93 25,129 30,132 17,93", glassEdge),
    window("25,96,3 38,128,7 131,131.5,3 134,96,3", { shine: 0.25 }),
    piece("74,96 76,131 80,131 78,96", black),
    gap("10,89 18,92"),
    flap(54, 77, 12, 10),
    fernaoDoor(331.7),
    strip("10,51 58,51", 5, plastic),
    lamp("6,60 6,88,1 14,88,1 14,60", "tail", { rim: plastic }),
    lamp("6,80 6,84 14,84 14,80", "reverse"),
    lamp("6,70 6,76 14,76 14,70", "turn"),
    bumper("0,36,3 0,55,4 36,55,1 39,36,2", plastic, { strip: [44, 46, black] }),
    lamp("370,62,1 371,78,1 378,77.5 378,62", "turn", { rim: plastic }),
    lamp("379.5,62 379.5,77.5,1 395,75.5,3 400,62,1", "head", { ribs: 6, rim: plastic }),
    bumper("365,34,2 368,55,1 402,55,5 407,49,3 405,34,4", plastic, { strip: [44, 46, black] }),
    underside(92, 324, 20.5, 2),
  ],
};
