import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, underside } from "../bodywork/parts";
import { marolaFront, marolaNose } from "./marola-family";

/** The pebble with luggage: the roof carries rails, the lamps climb the whole rear pillar. */
export const marola_perua: CarDesign = {
  length: 447,
  axle: 108,
  shell: `8,26,5 0,35,5 1,54,6 6,59,3 5,86,10 10,110,12 28,139,14 52,146,18 140,149,60 208,146,40
    ${marolaFront(362.2)} 112,20 50,22`,
  side: [
    { at: 22, under: -0.8, over: -0.5 },
    { at: 42, under: -0.3, over: -0.2 },
    { at: "0,86 110,86 308,78 446,64", under: 0.01, over: 0.05 },
    { at: "0,103 308,95 446,72", under: 0.36, over: 0.48 },
  ],
  edge: 12,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("11,112 29,138 37,142 23,112", glassEdge),
    window("35,102,5 48,136,9 120,140,2 124,100.5,2", { shine: 0.2 }),
    window("129,100.5,2 126,140,2 194,140.5,3 198,97,2", { shine: 0.2 }),
    marolaNose(362.2),
    // The rail stands just under the roof line
    piece("60,144.2 60,146 190,146.6 190,144.8", black),
    gap("200,145 202,94 202,22"),
    gap("126.5,98 128,80 124,54 122,32"),
    joint("122,21 312,21"),
    gap("8,104 20,109"),
    flap(62, 84, 13, 12),
    panel("8,26,5 0,35,5 1,54,6 6,59,2 46,59,2 51,42 51,20", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [12, 0],
      joint: true,
    }),
    panel("130,45,2 130,53,2 198,53 198,45", { high: 0.5, low: -0.5, edge: 3 }),
    panel("206,45 206,53 322,53,2 323,45,2", { high: 0.5, low: -0.5, edge: 3 }),
    handle(134, 89, painted(0.7, -0.5), 15),
    handle(207, 86.5, painted(0.7, -0.5), 15),
    lamp("5,68,3 6,88,6 12,110,2 22,126,3 25,121,4 20,96,6 18,68,3", "tail", { rim: plastic }),
    lamp("6,84 7,90 20,91 19,84", "reverse"),
    underside(114, 356, 19.5, 3),
  ],
};
