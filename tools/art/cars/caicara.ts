import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, glassEdge, greyPlastic, black, wood } from "../bodywork/materials";
import { bumper, flap, gap, handle, inlay, joint, keyhole, lamp, strip, underside } from "../bodywork/parts";
import { cometaFront, cometaNose } from "./cometa-family";

/** The beach Cometa: wood on its doors, a forward-raked tailgate, and a roof that steps up where the boards go in. */
export const caicara: CarDesign = {
  length: 417,
  axle: 101,
  shell: `12,30,4 6,42 5,68 9,88,6 60,143,10 76,150.5,9 128,152,40 146,151,6 160,137.5,5 190,136.5,30
    ${cometaFront(340.2)} 120,20.5 70,21 42,23`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 34, under: -0.32, over: -0.26 },
    { at: "0,62 130,65 290,65 410,62", under: 0, over: 0.05 },
    { at: "0,92 290,92 410,80", under: 0.24, over: 0.38 },
  ],
  edge: 9,
  arches: [
    { size: 1.12, lip: 6, lean: 0.36 },
    { size: 1.12, lip: 6, lean: 0.36 },
  ],
  parts: [
    inlay("13,93 58,141 67,145 23,93", glassEdge),
    window("34,96,3 70,138,7 138,143,5 141,95.5,2", { frame: "chrome", shine: 0.3 }),
    window("150,95.5,2 148,130,3 212,126,14 262,96,4 258,95,2", { frame: "chrome" }),
    cometaNose(340.2),
    gap("145,148 146,94 146,60 146,34 146,24"),
    joint("146,24 276,24"),
    gap("10,88 22,92"),
    // Wood between two bright lines
    strip("138,47 278,47", 12, wood),
    strip("16,48.5 314,48.5", 2, chrome),
    strip("138,37 278,37", 2, chrome),
    flap(56, 76, 12, 10),
    handle(153, 84, chrome, 13),
    keyhole(169, 83),
    lamp("5,62 7,88,1 15,88,2 15,62", "tail", { rim: chrome }),
    lamp("5,69 5.5,76 15,76 15,69", "turn"),
    bumper("0,39,3 0,51,4 36,51,1 38,39,2", greyPlastic, { strip: [44, 47, black] }),
    underside(104, 334, 20.5, 2),
  ],
};
