import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, plastic } from "../bodywork/materials";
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
  underside,
  vent,
} from "../bodywork/parts";

/** The smallest of all: short, upright and cheeky, with thin bumpers and gills behind the window. */
export const sabia: CarDesign = {
  length: 359,
  axle: 62,
  shell:
    "10,24,3 7,38 6,70 9,88,4 40,129,14 58,135.5,14 110,138,50 166,135,14 214,100,5 224,97.5,7 290,91,24 336,84,5 346,76,3 347,56 345,30,3 334,21,6 310,19.5 210,20 70,20 32,21",
  side: [
    { at: 23, under: -0.8, over: -0.5 },
    { at: 32, under: -0.3, over: -0.26 },
    { at: "0,80 210,80 348,76", under: 0, over: 0.08 },
    { at: "0,93 214,95 348,82", under: 0.24, over: 0.34 },
  ],
  edge: 9,
  arches: [
    { size: 1.14, square: 2.5, lip: 5, lean: 0.32 },
    { size: 1.14, square: 2.5, lip: 5, lean: 0.32 },
  ],
  parts: [
    inlay("12,92 39,126 46,130 20,92", glassEdge),
    inlay("162,140 215,100 205,99.5 161,132", glassEdge),
    window("42,98,3 56,127,6 92,130.5,2 92,97.5,2", { shine: 0.1 }),
    window("100,97.5,2 99,131,2 152,130,8 196,99,3 192,97.5,1"),
    gap("96,135 96,95 97,80 108,56 108,26"),
    gap("207,96 207,24"),
    joint("108,24 207,24"),
    gap("10,87 18,92"),
    gap("224,94 290,87,20 334,80.5 345,74", 1),
    vent(25, 97, 8, 4, 2),
    flap(40, 82, 10, 9),
    // A pressed waist, the only ornament
    joint("22,68 99,68"),
    joint("106,68 204,68"),
    joint("210,68 330,68"),
    handle(103, 87, chrome, 12),
    keyhole(118, 85.5),
    lamp("6,56 6.5,76,1 15,76,1 15,56", "tail", { rim: chrome }),
    lamp("6,69 6.5,76 15,76 15,69", "turn"),
    bumper("0,41,2 0,50,3 34,50,2 36,42,2", plastic),
    lamp("310,60 310,66 320,66 320,60", "turn", { rim: chrome }),
    piece("336,55,1 337,76,1 346,75 346.5,55", black),
    lamp("338,57.5,5 338.5,73,5 345,73,2 347,65,4 345,57.5,2", "head", { bowl: 2 }),
    bumper("322,39,2 323,48,2 354,48,3 359,43,3 356,39,2", plastic),
    mirror(190, 98, chrome, { width: 10, height: 8, foot: chrome }),
    underside(66, 280, 20, 2),
  ],
};
