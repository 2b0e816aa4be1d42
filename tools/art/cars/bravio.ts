import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
import {
  bumper,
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
  vent,
} from "../bodywork/parts";

/** All bonnet: a muscle coupé with a ducktail, a waist like a bottle and black stripes that mean it. */
export const bravio: CarDesign = {
  length: 463,
  axle: 105,
  tailpipe: 12,
  shell:
    "16,40,4 9,50 7,64 5,88,2 0,102,2 9,104,3 36,98.5,12 80,98,24 160,131,50 206,136.5,40 250,133,30 306,101,7 318,98,10 384,94.5,40 440,92,10 463,89.5,3 456,68,2 459,50 454,33,6 430,25,10 400,22.5 300,22 140,22 80,23 48,28",
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 38, under: -0.34, over: -0.28 },
    { at: "0,80 60,83 120,88,30 200,76,40 320,76 460,72", under: 0, over: 0.1 },
    { at: "0,93 110,101 200,93 320,95 460,86", under: 0.26, over: 0.4 },
  ],
  edge: 10,
  arches: [
    { size: 1.1, lip: 10, lean: 0.42 },
    { size: 1.12, lip: 9, lean: 0.4 },
  ],
  parts: [
    inlay("84,101 152,128 170,133.5 156,126 100,101", glassEdge),
    inlay("246,137 307,101 298,100.5 246,130", glassEdge),
    window("126,94,8 156,122,14 171,126,3 173,95,3", { shine: 0.1 }),
    window("181,95.5,2 178,128.5,3 234,128,16 286,99,4 282,96,2"),
    gap("176,95 176,60 171,36 171,27"),
    gap("300,98 300,27"),
    joint("171,27 300,27"),
    gap("8,93 74,95 86,101"),
    gap("320,95 446,85.5 458,82", 1),
    vent(102, 97, 12, 3),
    // Stripes and scoop in matt black
    strip("148,36 334,36", 6, plastic),
    piece("334,97 340,107,4 378,104,4 384,95.5", black),
    handle(183, 84, chrome, 14),
    keyhole(200, 82.5),
    lamp("7,66 6,84,1 13,84,1 13,66", "tail", { ribs: 4, rim: chrome }),
    lamp("30,66 30,71 42,71 42,66", "tail", { rim: chrome }),
    bumper("0,46,3 0,57,4 40,57,3 42,48,3", chrome),
    lamp("430,64 430,69 442,69 442,64", "turn", { rim: chrome }),
    piece("447,54,2 448,78,2 459,78,1 457.5,54", black),
    lamp("450,56.5,4 450,71,5 457,71,2 458.3,63,2 457,56.5,2", "head", { rim: chrome, bowl: 2 }),
    bumper("420,38,3 420,49,3 458,50,5 463,45,3 461,38,3", chrome),
    mirror(280, 97, chrome, { width: 11, height: 9, foot: chrome }),
    underside(110, 350, 22, 2),
  ],
};
