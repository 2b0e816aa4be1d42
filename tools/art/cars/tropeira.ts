import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import {
  bumper,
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

/** The old mule: short, square and tall, a step-side bed with its own round wings, two tones since the factory. */
export const tropeira: CarDesign = {
  length: 486,
  axle: 106,
  tailpipe: 14,
  shell:
    "12,48,3 8,62 8,114,2 16,117,2 158,117,2 168,120,3 172,168,7 184,178,10 230,181,36 274,177,12 316,128,5 328,124,7 414,121,20 462,117,4 470,110,2 470,82 468,50,3 452,42,6 430,40 280,40 130,40 60,43",
  side: [
    { at: 44, under: -0.7, over: -0.4 },
    { at: 56, under: -0.32, over: -0.26 },
    { at: "0,92 470,92", under: 0, over: 0.12 },
    { at: "0,116 320,119 470,114", under: 0.22, over: 0.32 },
  ],
  edge: 7,
  arches: [
    { size: 1.1, lip: 5, lean: 0.3 },
    { size: 1.12, square: 2.4, lip: 5, lean: 0.3 },
  ],
  parts: [
    inlay("168.5,122 172.5,166 178,169 175,122", glassEdge),
    inlay("270,181 317,128 307,127 268,173", glassEdge),
    window("187,124,2 187,170,4 260,169,9 297,126,3 293,124,1", { shine: 0.2 }),
    piece("273,124 268,161 271,158 276,124", black),
    gap("181,175 181,121 181,48"),
    gap("309,124 309,48"),
    joint("181,47 309,47"),
    gap("166,120 166,44", 1),
    // A plank bed behind a separate wing, with its step
    joint("12,104 162,104"),
    joint("12,94 162,94"),
    panel("52,44 54,66,14 74,92,20 106,96,24 138,92,20 158,66,14 160,44", {
      high: 0.16,
      low: -0.3,
      edge: 14,
      ends: [12, 8],
      joint: true,
    }),
    piece("146,50,2 146,56,2 163,56,2 163,50,2", black),
    gap("328,120.5 414,117.5,18 460,113.5 469,107", 1),
    strip("168,78 344,78", 5, plastic),
    handle(186, 110, chrome, 14),
    keyhole(203, 108.5),
    lamp("8,82 8,101,1 16,101,1 16,82", "tail", { rim: chrome }),
    lamp("8,82 8,87 16,87 16,82", "turn"),
    // Chassis rail under the bed
    piece("15,35,2 13,50 90,50 90,32", black),
    bumper("0,52,2 0,64,2 30,64,1 30,53,1", greyPlastic),
    lamp("446,86 446,107,1 454,107 454,86", "turn", { rim: chrome }),
    lamp("457,88,4 457,107,4 469,106,3 469.5,88,3", "head", { rim: chrome, bowl: 3 }),
    bumper("436,48,2 438,70,1 482,70,3 486,62,3 483,48,3", greyPlastic, { strip: [58, 60, black] }),
    mirror(290, 125, plastic, { width: 11, height: 18 }),
    underside(112, 400, 40, 3),
  ],
};
