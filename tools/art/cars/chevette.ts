import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import {
  bumper,
  flap,
  gap,
  handle,
  inlay,
  keyhole,
  lamp,
  mirror,
  piece,
  strip,
  underside,
  vent,
} from "../bodywork/parts";

/** A small rear-driven saloon with a forward-leaning brow, soft corners and a boot that falls away. */
export const chevette: CarDesign = {
  length: 413,
  axle: 97,
  shell:
    "12,32,5 7,44 6,62 10,84,7 20,88,8 68,95,10 76,98,8 114,127,22 140,131.5,30 182,133,36 220,129,26 278,97,6 288,94,10 346,90,40 394,84.5,6 406,79,3 403,62 400,34,4 386,23,8 360,20.5 280,20.5 120,20.5 70,21 42,23",
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 34, under: -0.32, over: -0.26 },
    { at: "0,62 120,65 280,65 406,62", under: 0, over: 0.05 },
    { at: "0,86 80,92 280,92 406,80", under: 0.24, over: 0.38 },
  ],
  edge: 10,
  arches: [
    { size: 1.12, lip: 6, lean: 0.36 },
    { size: 1.12, lip: 6, lean: 0.36 },
  ],
  parts: [
    inlay("79,99 114,126 124,131 118,124 86,99", glassEdge),
    inlay("218,133 279,97.5 270,97 217,126.5", glassEdge),
    window("99,96,3 124,122.5,9 141,125.5,3 144,95.5,2", { frame: "chrome", shine: 0 }),
    window("152,95.5,2 149,126,3 208,124.5,14 258,96,4 254,95,2", { frame: "chrome" }),
    gap("146,129 147.5,94 148,60 143,34 141,24"),
    gap("272,94 272,24"),
    gap("141,24 272,24", 0),
    gap("12,82 20,85.5 66,92 76,97"),
    gap("288,91 346,86.5,30 393,81 403,77", 1),
    vent(84, 92.5, 9, 2),
    flap(54, 72, 12, 10),
    strip("146,52 312,52", 4, plastic),
    strip("14,52 66,52", 4, plastic),
    strip("362,52 400,52", 4, plastic),
    handle(155, 83, chrome, 13),
    keyhole(171, 82),
    lamp("6,58 9,80,2 19,80,2 19,58", "tail", { ribs: 5, rim: chrome }),
    lamp("6,58 7,64 19,64 19,58", "turn"),
    bumper("0,39,3 0,51,4 38,51,1 40,39,2", greyPlastic, { strip: [44, 47, black] }),
    lamp("386,50.5,1 386,67,1 392,67 392,50.5", "turn", { rim: black }),
    piece("393,49,1 393,68,1 404.5,68,1 402,49", black),
    lamp("395,51,1 395,66,1 404,66,2 402.6,51,1", "head"),
    bumper("374,35,2 376,48,1 409,48,4 413,43,3 411,35,3", greyPlastic, { strip: [40, 43, black] }),
    mirror(254, 95.5, plastic, { width: 12, height: 9 }),
    underside(100, 330, 20.5, 2),
  ],
};
