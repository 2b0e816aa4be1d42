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

/** All bonnet: the low roof runs in one stroke into a ducktail, the nose leans forward like a shark's. */
export const bravio: CarDesign = {
  length: 463,
  axle: 105,
  tailpipe: 12,
  shell:
    "16,40,4 9,50 7,64 5,88,2 0,105,2 9,107.5,3 28,103,8 160,126.5,50 204,131,36 242,128,26 294,99,7 306,96,10 384,93,40 446,88,8 465,85,2 456,66,2 459,50 454,33,6 430,25,10 400,22.5 300,22 140,22 80,23 48,28",
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 38, under: -0.34, over: -0.28 },
    { at: "0,80 60,83 120,88,30 200,76,40 320,76 460,72", under: 0, over: 0.1 },
    { at: "0,93 110,101 200,93 320,95 460,86", under: 0.26, over: 0.4 },
  ],
  edge: 10,
  sticker: [178, 34],
  arches: [
    { size: 1.1, lip: 10, lean: 0.42 },
    { size: 1.12, lip: 9, lean: 0.4 },
  ],
  parts: [
    inlay("54,105 60,112 160,134 168,124 152,120.5 66,104.5", glassEdge),
    inlay("238,133 295,99 286,98.5 238,125", glassEdge),
    window("112,97,5 126,109.5,7 166,118.5,4 171,95.5,3", { shine: 0.1 }),
    window("181,95,2 177,121,3 208,124.5,10 232,122.5,14 275,97,4 271,94.5,2"),
    gap("173,125 176,95 176,60 171,36 171,27"),
    gap("288,96.5 288,27"),
    joint("171,27 288,27"),
    gap("8,95 30,97.5 54,105"),
    gap("308,93 446,83 458,79.5", 1),
    vent(88, 103, 13, 3),
    // Stripes and scoop in matt black
    strip("148,36 334,36", 6, plastic),
    piece("330,95 338,105.5,4 374,103,4 380,93.5", black),
    handle(183, 83, chrome, 14),
    keyhole(200, 81.5),
    lamp("7,66 6,84,1 13,84,1 13,66", "tail", { ribs: 4, rim: chrome }),
    lamp("30,66 30,71 42,71 42,66", "tail", { rim: chrome }),
    bumper("0,46,3 0,57,4 40,57,3 42,48,3", chrome),
    lamp("429,61 429,66 441,66 441,61", "turn", { rim: chrome }),
    piece("445,51,2 446,75,2 460,75,1 457.5,51", black),
    lamp("449,53.5,4 449,69,5 457.5,69,2 458.3,61,2 457,53.5,2", "head", { rim: chrome, bowl: 2 }),
    bumper("420,36,3 420,46,3 458,47,5 463,42,3 461,36,3", chrome),
    mirror(266, 95.5, chrome, { width: 11, height: 9, foot: chrome }),
    underside(110, 350, 22, 2),
  ],
};
