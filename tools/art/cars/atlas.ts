import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, painted, plastic } from "../bodywork/materials";
import {
  flap,
  gap,
  handle,
  inlay,
  joint,
  keyhole,
  lamp,
  mirror,
  panel,
  piece,
  strip,
  underside,
} from "../bodywork/parts";

/** Drawn in a wind tunnel: a nose without a grille, flush glass, a tail cut off clean with a black wing on the hatch. */
export const atlas: CarDesign = {
  length: 407,
  axle: 77,
  shell:
    "7,21,4 0,30,4 1,50,4 6,56 3,84,5 8,98,2 4,104,1 14,107.5,2 48,131,16 98,138.5,30 148,140.5,60 202,137,44 284,95,10 296,91.5,16 350,83,40 388,69,16 402,56,8 407,46,6 405,28,8 394,18,10 362,16 78,17 38,18",
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 34, under: -0.3, over: -0.22 },
    { at: "0,80 90,80 290,72 404,56", under: 0, over: 0.06 },
    { at: "0,96 90,97 284,90 404,64", under: 0.3, over: 0.42 },
  ],
  edge: 10,
  arches: [
    { lip: 7, lean: 0.38 },
    { lip: 7, lean: 0.38 },
  ],
  parts: [
    inlay("17,109 47,130 58,134 30,108", glassEdge),
    inlay("198,141 284,95.5 270,95 196,134", glassEdge),
    piece("4,101,1 3,105.5,2 26,108,2 27,104,1", plastic),
    window("74,99.5,5 96,127,18 138,132.5,3 142,96,3", { shine: 0.1 }),
    window("150,95.5,3 146,133,3 194,130.5,26 264,94,5 260,92,2"),
    gap("144,137 146,94 146,56 140,32 138,21"),
    gap("275,92 275,21"),
    joint("138,20 275,20"),
    gap("8,97 40,100 54,108"),
    gap("296,88 350,79.5,36 384,67", 1),
    flap(60, 84, 13, 11),
    panel("7,21,4 0,30,4 1,50,4 6,56,2 38,56,2 42,38 42,17", {
      high: 0.2,
      low: -0.5,
      edge: 7,
      ends: [10, 0],
      joint: true,
    }),
    panel("362,16 366,38 370,54,3 401,56,5 407,46,6 405,28,8 394,18,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("1,44 39,44", 5, greyPlastic),
    strip("137,44 302,44", 5, greyPlastic),
    strip("368,44 406,44", 5, greyPlastic),
    piece("384,24,2 386,32,2 404,32,2 403,25,2", black),
    lamp("387,25.5,1 388,30.5,1 395,30.5,1 395,25.5,1", "reverse"),
    handle(153, 82.5, plastic, 15),
    keyhole(171, 81.5),
    lamp("3,62,1 3,90,2 20,92,3 22,62,2", "tail", { ribs: 5, rim: plastic }),
    lamp("3,62,1 3,69 21.5,69 22,62", "smoke"),
    lamp("366,59,2 368,72,3 386,68,5 400,57.5,2", "head", { rim: plastic, bowl: 3 }),
    lamp("366,59,2 367.5,70,2 374,70 373,59", "turn"),
    mirror(260, 93, painted(0.7, -0.4), { width: 15, height: 10 }),
    underside(82, 334, 16.5, 2),
  ],
};
