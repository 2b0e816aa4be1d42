import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, greyPlastic, plastic } from "../bodywork/materials";
import { bumper, gap, handle, joint, keyhole, lamp, piece, strip, underside, vent } from "../bodywork/parts";
import { cometaFront, cometaNose } from "./cometa-family";

/** A coupé's nose on a greengrocer's bed; the cab leans back over the load with a broad blind pillar. */
export const cometa_picape: CarDesign = {
  length: 421,
  axle: 104,
  shell: `12,30,4 6,40 5,66 7,88,3 24,90 134,90,6 146,95,6 161,126,12 180,132,20 206,133.5,30
    ${cometaFront(344)} 120,20.5 70,21 44,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 34, under: -0.32, over: -0.26 },
    { at: "0,62 130,65 290,65 414,62", under: 0, over: 0.05 },
    { at: "0,88 290,92 414,80", under: 0.24, over: 0.38 },
  ],
  edge: 9,
  arches: [
    { size: 1.12, lip: 6, lean: 0.36 },
    { size: 1.12, lip: 6, lean: 0.36 },
  ],
  parts: [
    window("197,95.5,2 196,126.5,4 216,124.5,12 266,96,4 262,95,2"),
    cometaNose(344),
    gap("190,130 191,94 191,24"),
    joint("191,24 280,24"),
    gap("148,94 148,40", 1),
    // The bed: a rail on top, pressed ribs, a tail board
    piece("8,86.5 8,90 138,90 138,86.5", plastic),
    ...[26, 44, 62].map((x) => joint(`${x},83 ${x},66`)),
    joint("13,84 13,40"),
    vent(166, 112, 18, 3),
    strip("190,52 320,52", 4, plastic),
    strip("14,52 72,52", 4, plastic),
    strip("136,52 188,52", 4, plastic),
    handle(195, 83, chrome, 13),
    keyhole(211, 82),
    lamp("5,60 6.5,82,1 14,82,1 14,60", "tail", { ribs: 4, rim: black }),
    lamp("5,60 6,67 14,67 14,60", "turn"),
    bumper("0,38,3 0,49,3 26,49,1 28,38,2", greyPlastic),
    underside(108, 338, 20.5, 2),
  ],
};
