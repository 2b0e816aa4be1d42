import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { bumper, flap, gap, handle, inlay, joint, keyhole, lamp, strip, underside, vent } from "../bodywork/parts";
import { cometaFront, cometaNose } from "./cometa-family";

/** A small rear-driven saloon with a forward-leaning brow, soft corners and a boot that falls away. */
export const chevette: CarDesign = {
  length: 413,
  axle: 97,
  shell: `12,32,5 7,44 6,62 9,76,6 18,81.5,8 74,88,12 90,92,5 112,124,15 138,131.5,24 182,133,36
    ${cometaFront(336.2)} 120,20.5 70,21 42,23`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 34, under: -0.32, over: -0.26 },
    { at: "0,62 120,65 280,65 406,62", under: 0, over: 0.05 },
    { at: "0,76 90,89 280,92 406,80", under: 0.24, over: 0.38 },
  ],
  edge: 10,
  arches: [
    { size: 1.12, lip: 6, lean: 0.36 },
    { size: 1.12, lip: 6, lean: 0.36 },
  ],
  parts: [
    inlay("90,93 110,122 119,129 114,121 98,93", glassEdge),
    window("99,96,3 124,122.5,9 141,125.5,3 144,95.5,2", { frame: "chrome", shine: 0 }),
    window("152,95.5,2 149,126,3 208,124.5,14 258,96,4 254,95,2", { frame: "chrome" }),
    cometaNose(336.2),
    gap("146,129 147.5,94 148,60 143,34 141,24"),
    joint("141,24 272,24"),
    gap("12,76 20,79 76,86 90,91"),
    vent(86, 87, 9, 2),
    flap(52, 68, 12, 10),
    strip("146,52 312,52", 4, plastic),
    strip("14,52 66,52", 4, plastic),
    strip("362,52 384,52", 4, plastic),
    handle(155, 83, chrome, 13),
    keyhole(171, 82),
    lamp("6,55 8.5,74,2 19,74,2 19,55", "tail", { ribs: 5, rim: chrome }),
    lamp("6,55 7,61 19,61 19,55", "turn"),
    bumper("0,39,3 0,51,4 38,51,1 40,39,2", greyPlastic, { strip: [44, 47, black] }),
    underside(100, 330, 20.5, 2),
  ],
};
