import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, fold, gap, handle, inlay, joint, lamp, mirror, panel, piece, strip, underside } from "../bodywork/parts";

/** A modern saloon in a pressed suit: three clear boxes under a tall hat, one knife-edge from lamp to lamp, chrome round the glass. */
export const varsa: CarDesign = {
  length: 464,
  axle: 107,
  shell:
    "8,23,4 0,32,4 0,56,3 4,62,2 3,98,3 1,111,2 12,113.5,4 80,114,6 112,139,12 150,148,24 224,149,40 270,141.5,22 330,106,7 342,103.5,8 400,101,24 442,95,8 455,87,4 458,66,3 462,61,4 464,46,4 461,27,5 450,17,8 410,16 110,17 46,20",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: "0,40 240,36 464,42", under: -0.3, over: -0.24 },
    { at: "0,92 110,92 330,88 460,80", under: 0, over: 0.18 },
    { at: "0,104 330,99 460,88", under: 0.34, over: 0.44 },
  ],
  edge: 7,
  arches: [
    { size: 1.06, lip: 7, lean: 0.42 },
    { size: 1.06, lip: 7, lean: 0.42 },
  ],
  parts: [
    inlay("83,115 111,138 128,145 121,136 98,114", glassEdge),
    inlay("262,148 332,106 319,105 260,138", glassEdge),
    window("107,105,4 130,133,10 148,138,2 147,103,2", { frame: "chrome", shine: 0 }),
    window("152,102.5,2 153,138.5,2 203,141.5,2 207,100.5,2", { frame: "chrome", shine: 0.2 }),
    window("212,100,2 208,141.5,2 250,139.5,18 311,100,4 307,97.5,2", { frame: "chrome" }),
    gap("206,147 209,98 209,20"),
    gap("150,145 149,100 146,82 132,58 126,34"),
    gap("323,101 323,20"),
    joint("128,19 323,19"),
    fold("136,42 240,38 336,37", -2, 2),
    gap("4,107 74,109.5 84,115"),
    gap("340,100 400,97,24 438,91 452,82", 1),
    flap(70, 94, 13, 11),
    panel("8,23,4 0,32,4 0,56,3 4,62,2 48,62,2 53,42 53,17", {
      high: 0.24,
      low: -0.5,
      edge: 7,
      ends: [12, 0],
      joint: true,
    }),
    panel("410,16 415,44 420,65,2 457,66,2 462,61,4 464,46,4 461,27,5 450,17,8", {
      high: 0.24,
      low: -0.5,
      edge: 7,
      ends: [0, 14],
      joint: true,
    }),
    piece("436,26,2 441,42,2 464,42,2 462,27,2", black),
    strip("438,31 462,31", 2, chrome),
    lamp("444,34,1 445,39,1 451,39,1 451,34,1", "reverse"),
    strip("126,24 352,24", 2, chrome),
    handle(156, 94.5, painted(0.7, -0.5), 16),
    handle(214, 92, painted(0.7, -0.5), 16),
    lamp("3,74,2 2.5,98,2 34,101,2 44,92,3 36,75,3", "tail", { rim: plastic }),
    lamp("3,82 3,87 40,88.5 38,82.5", "reverse"),
    lamp("410,72,2 404,89,3 432,89,3 450,82,3 455.5,69,1", "head", { rim: black, bowl: 3 }),
    lamp("410,72,1 408.5,76.5 452,74.5 455,69.5", "reverse"),
    mirror(307, 98.5, painted(0.7, -0.4), { width: 16, height: 11 }),
    underside(112, 366, 17, 3),
  ],
};
