import type { CarDesign } from "../bodywork/design";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { bumper, flap, gap, inlay, joint, lamp, piece, strip, underside, wire } from "../bodywork/parts";
import { fernaoDoor, fernaoFront } from "./fernao-family";

/** The Fernão that works: the same face, one bench, and a bed for everything else. */
export const fernao_picape: CarDesign = {
  length: 418,
  axle: 97,
  sticker: [211, 38],
  shell: `10,24,3 6,36 5,70 6,92,2 22,93 128,93,4 134,97,4 141,131,8 156,137,12 190,139.5,30
    ${fernaoFront(343.7)} 80,20.5 44,21.5`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 30, under: -0.32, over: -0.26 },
    { at: "0,75 140,75.5 290,74.5 412,70", under: 0, over: 0.06 },
    { at: "0,91 290,92 412,78", under: 0.26, over: 0.34 },
  ],
  arches: [
    { square: 2.3, lip: 7, lean: 0.34 },
    { square: 2.3, lip: 7, lean: 0.34 },
  ],
  parts: [
    fernaoDoor(343.7),
    inlay("134,97 142,130 147,131 140,97", glassEdge),
    gap("139,95 139,40 134,34", 1),
    gap("6,90 138,90", 1),
    // Hooks for the tarpaulin under the bed's rail
    ...[24, 48, 72, 96, 120].map((x) => piece(`${x},85 ${x},88 ${x + 3},88 ${x + 3},85`, black)),
    flap(112, 72, 12, 10),
    strip("10,51 60,51", 5, plastic),
    strip("134,51 150,51", 5, plastic),
    joint("10,90 10,40"),
    lamp("5,60 5.5,84,1 13,84,1 13,60", "tail", { rim: plastic }),
    lamp("5,67 5,73 13,73 13,67", "turn"),
    lamp("5,60 5,64 13,64 13,60", "reverse"),
    bumper("0,38,3 0,52,4 26,52,1 28,38,2", plastic, { strip: [44, 46, black] }),
    lamp("382,62,1 383,78,1 390,77.5 390,62", "turn", { rim: plastic }),
    lamp("391.5,62 391.5,77.5,1 407,75.5,3 412,62,1", "head", { ribs: 6, rim: plastic }),
    bumper("377,34,2 380,55,1 413,55,5 418,49,3 416,34,4", plastic, { strip: [44, 46, black] }),
    wire("133,98 140,98"),
    underside(94, 336, 20.5, 2),
  ],
};
