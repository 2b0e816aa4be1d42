import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
import { gap, inlay, joint, lamp, piece, strip, vent } from "../bodywork/parts";
import { FUNNY_CAR } from "./corisco";

/** A muscle coupé of 1974 blown up like a balloon: still a grille, a chrome bumper and a proper ducktail. */
export const vendaval: CarDesign = {
  ...FUNNY_CAR,
  shell:
    "47,16 46.7,50,4 36,62,6 12,72,4 6,92,3 0,105,2 6,108,2 30,103,10 80,105,24 146,127,36 198,134,34 236,132,22 296,99,8 310,96,10 380,94,40 460,88,12 492,82,4 496,68 492,44,4 484,22,8 460,12,6 340,12 150,12",
  side: [
    { at: 16, under: -0.7, over: -0.4 },
    { at: 32, under: -0.3, over: -0.26 },
    { at: "0,78 60,82 130,96 200,80 300,76 496,72", under: 0, over: 0.12 },
    { at: "0,96 130,104 290,94 496,82", under: 0.3, over: 0.42 },
  ],
  edge: 11,
  ends: [30, 30],
  arches: [
    { size: 0.84, lip: 12, lean: 0.5 },
    { size: 1, lip: 9, lean: 0.42 },
  ],
  parts: [
    inlay("84,108 146,126 162,131 152,124 102,108", glassEdge),
    inlay("232,135 297,99 286,98.5 232,130", glassEdge),
    window("148,97,4 166,120,10 178,123,2 180,94,2", { frame: "chrome", shine: 0 }),
    window("188,93.5,2 186,125.5,3 230,126,14 278,95,4 274,93,2", { frame: "chrome", shine: 0.2 }),
    gap("183,130 184,92 186,60 186,20"),
    gap("300,96 300,20"),
    joint("186,19 300,19"),
    gap("310,92 380,90,34 458,84.5 490,79", 1),
    vent(104, 104, 16, 3),
    strip("168,38 360,38", 3, chrome),
    strip("168,35.5 360,35.5", 5, plastic),
    piece("340,95 348,101,4 400,100,4 410,93.5", black),
    lamp("9,74,1 9,92,1 22,92,1 24,74,1", "tail", { rim: chrome }),
    lamp("28,74,1 28,92,1 36,92,1 37,74,1", "tail", { rim: chrome }),
    piece("0,58,3 0,67,3 46,67,2 48,60,2", chrome),
    piece("478,54 479,78,1 494,77 493,54", black),
    lamp("481,57,5 482,74,5 492,74,3 494,66,4 491,57,3", "head", { rim: chrome, bowl: 3 }),
    lamp("452,60 452,65 466,65 466,60", "turn", { rim: chrome }),
    piece("452,40,3 450,50,3 496,51,4 500,45,3 497,40,3", chrome),
  ],
};
