import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { bumper, flap, gap, handle, inlay, joint, keyhole, lamp, piece, strip, underside } from "../bodywork/parts";
import { brisaFront, brisaNose } from "./brisa-family";

/** The droplet goes to market: a round cab, and a short deep tub riveted on behind it. */
export const brisa_picape: CarDesign = {
  length: 420,
  axle: 78,
  shell: `9,26,4 4,40 4,90,3 8,97,3 124,98,4 134,101,5 144,128,12 162,140,16 198,143,36 ${brisaFront(348)} 90,20 42,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 40, under: -0.3, over: -0.2 },
    { at: "0,76 140,78 290,74 418,60", under: 0, over: 0.05 },
    { at: "0,94 290,92 418,70", under: 0.34, over: 0.46 },
  ],
  edge: 10,
  arches: [
    { lip: 8, lean: 0.42 },
    { lip: 8, lean: 0.42 },
  ],
  parts: [
    inlay("135,102 144,126 151,131 144,102", glassEdge),
    window("166,94,4 163,132,8 208,134.5,20 278,92.5,4 275,90,2", { shine: 0.25 }),
    brisaNose(348),
    gap("158.5,137 159,92 159,22"),
    joint("159,21 293,21"),
    gap("137,99 137,28", 1),
    // Ribs of the tub, and its rail
    strip("6,96 130,97", 4, plastic),
    ...[24, 40, 100, 116].map((x) => joint(`${x},90 ${x},74`)),
    joint("12,92 12,46"),
    flap(141, 76, 12, 11),
    strip("138,47 312,47", 6, plastic),
    handle(163, 82, plastic, 14),
    keyhole(180, 80.5),
    lamp("4,58,1 4,87,2 13,87,3 13,58,2", "tail", { ribs: 4, rim: plastic }),
    lamp("4,66 4,72 13,72 13,66", "turn"),
    bumper("0,34,3 0,51,3 28,51,1 31,34,2", greyPlastic, { strip: [40, 42, black] }),
    piece("150,20 150,16.5 310,16.5 310,20", black),
    underside(84, 340, 17.5, 2),
  ],
};
