import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import {
  bumper,
  flap,
  gap,
  handle,
  inlay,
  joint,
  keyhole,
  lamp,
  mirror,
  piece,
  strip,
  underside,
} from "../bodywork/parts";

/** A farm dog of a pick-up: long straight bed on leaf springs, a quarter-light in the door, a nose cut with a saw. */
export const carijo: CarDesign = {
  length: 443,
  axle: 108,
  shell:
    "10,25,3 6,38 5,64 6,88,2 20,90 158,92,3 164,95,3 170,127,7 182,133.5,10 226,136,36 258,132,16 308,97,6 318,95,7 390,91.5,24 426,87,3 433,82,2 431,58 429,32,3 416,22,6 392,20 300,20.5 130,20.5 46,22",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 32, under: -0.3, over: -0.26 },
    { at: "0,70 432,70", under: 0, over: 0.1 },
    { at: "0,88 160,90 432,85", under: 0.22, over: 0.32 },
  ],
  edge: 7,
  arches: [
    { size: 1.13, square: 2.4, lip: 4, lean: 0.28 },
    { size: 1.12, square: 2.3, lip: 4, lean: 0.28 },
  ],
  parts: [
    inlay("165,96 171,126 176,128 171,96", glassEdge),
    inlay("254,137 309,97 299,96.5 253,130", glassEdge),
    window("188,95,2 188,128,4 247,127,8 288,96,3 284,94.5,1", { shine: 0.2 }),
    // The swivelling quarter-light ahead of the door's own pane
    piece("259,94 255,119 258,117 262,94", black),
    gap("183,132 183,92 183,24"),
    gap("302,94 302,24"),
    joint("183,23 302,23"),
    gap("163,92 163,26", 1),
    // A bed of planks behind pressed steel: rail, hooks, two long ribs
    strip("6,88 158,91", 3, greyPlastic),
    joint("18,60 62,60"),
    joint("154,60 162,60"),
    ...[30, 70, 110, 146].map((x) => piece(`${x},79 ${x},82 ${x + 4},82 ${x + 4},79`, black)),
    gap("318,91.5 390,88,20 424,83.5", 1),
    flap(166, 74, 12, 10),
    strip("165,50 346,50", 4, plastic),
    handle(187, 83, chrome, 13),
    keyhole(203, 81.5),
    lamp("5,56 5.5,80,1 12,80,1 12,56", "tail", { rim: chrome }),
    lamp("5,56 5,63 12,63 12,56", "turn"),
    bumper("0,38,2 0,50,2 18,50,1 18,38,1", greyPlastic),
    lamp("411,60 411,78,1 418,78 418,60", "turn", { rim: chrome }),
    lamp("420,60 420,78,1 431.5,77.5,1 431,60", "head", { ribs: 4, rim: chrome }),
    bumper("400,36,2 402,51,1 439,51,3 443,46,2 441,36,3", greyPlastic, { strip: [42, 45, black] }),
    mirror(282, 95, chrome, { width: 12, height: 11, foot: chrome }),
    underside(114, 358, 20.5, 2),
  ],
};
