import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { bumper, flap, gap, handle, inlay, joint, keyhole, lamp, piece, strip, underside } from "../bodywork/parts";
import { brisaFront, brisaNose } from "./brisa-family";

/** The droplet goes to market: a round cab, and a short deep tub riveted on behind it. */
export const brisa_picape: CarDesign = {
  length: 420,
  axle: 78,
  shell: `9,23,4 4,38 4,88,3 8,95,3 120,96,4 130,100,5 140,128,14 160,140,18 194,145,36 ${brisaFront(348)} 90,17 42,19`,
  side: [
    { at: 20, under: -0.8, over: -0.5 },
    { at: 34, under: -0.3, over: -0.2 },
    { at: "0,74 140,76 290,72 418,56", under: 0, over: 0.05 },
    { at: "0,94 290,95 418,66", under: 0.34, over: 0.46 },
  ],
  edge: 11,
  arches: [
    { lip: 8, lean: 0.42 },
    { lip: 8, lean: 0.42 },
  ],
  parts: [
    inlay("131,101 140,127 147,131 140,101", glassEdge),
    window("163,98,4 160,133,9 206,136,20 272,98,5 269,95.5,2", { shine: 0.25 }),
    brisaNose(348),
    gap("155.5,138 156,95 156,20"),
    joint("156,19 286,19"),
    gap("133,98 133,26", 1),
    // Ribs of the tub, and its rail
    strip("6,94.5 126,95.5", 3, plastic),
    ...[24, 40, 96, 112].map((x) => joint(`${x},88 ${x},76`)),
    joint("12,90 12,44"),
    flap(138, 78, 12, 11),
    strip("134,46 310,46", 5, plastic),
    strip("10,46 38,46", 5, plastic),
    handle(160, 86, plastic, 14),
    keyhole(177, 84.5),
    lamp("4,56,1 4,84,2 13,84,3 13,56,2", "tail", { ribs: 4, rim: plastic }),
    lamp("4,64 4,70 13,70 13,64", "turn"),
    bumper("0,33,3 0,49,3 28,49,1 31,33,2", greyPlastic, { strip: [39, 41, black] }),
    piece("150,17 150,14 310,14 310,17", black),
    underside(84, 340, 15, 2),
  ],
};
