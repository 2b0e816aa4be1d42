import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, glassEdge } from "../bodywork/materials";
import { bumper, gap, handle, inlay, joint, keyhole, lamp, piece, strip, underside } from "../bodywork/parts";
import { imperialFront, imperialNose } from "./imperial-family";

/** A long coupé for a long road: a hip over the rear wheel, a roof that runs into the boot, chrome where it shows. */
export const imperial_cupe: CarDesign = {
  length: 467,
  axle: 112.6,
  shell: `14,36,4 8,48 5,64 9,90,5 24,94,10 86,99,24 158,130,46 214,135,50
    ${imperialFront(379.3)} 150,22 76,22.5 48,25`,
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 36, under: -0.34, over: -0.28 },
    { at: "0,72 70,75 125,81 180,76 300,73 464,71", under: 0, over: 0.1 },
    { at: "0,92 100,97 190,92 320,93 464,84", under: 0.24, over: 0.36 },
  ],
  arches: [
    { size: 1.08, square: 2.4, lip: 8, lean: 0.36, moulding: chrome },
    { size: 1.1, lip: 7, lean: 0.34, moulding: chrome },
  ],
  parts: [
    inlay("90,100 152,128 168,133 150,124 104,100", glassEdge),
    window("128,97.5,4 160,123,16 186,128,4 192,96,2", { frame: "chrome", shine: 0.1 }),
    imperialNose(379.3),
    gap("195.5,95 195,60 190,36 190,27"),
    joint("190,27 316,27"),
    gap("12,88 80,95.5 92,99"),
    strip("14,51.5 444,51.5", 3, chrome),
    piece("148,26 148,22.5 338,22.5 338,26", chrome),
    handle(201, 84, chrome, 15),
    keyhole(219, 82),
    lamp("5,62 7,80,1 13,80,2 12,62,2", "tail", { rim: chrome }),
    lamp("28,63 28,68 40,68 40,63", "tail", { rim: chrome }),
    bumper("0,41,3 0,55,4 44,55,2 46,47,3 12,41", chrome),
    underside(120, 360, 22, 2),
  ],
};
