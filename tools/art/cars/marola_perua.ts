import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { flap, gap, handle, inlay, joint, lamp, panel, piece, underside } from "../bodywork/parts";
import { marolaFront, marolaNose } from "./marola-family";

/** The pebble with luggage: the roof carries rails, the lamps climb the whole rear pillar. */
export const marola_perua: CarDesign = {
  length: 447,
  axle: 108,
  shell: `7,22,5 0,32,5 2,54,6 7,59 5,84,10 11,110,12 30,141,14 54,147,18 140,149.5,60 206,147.5,40
    ${marolaFront(362.2)} 112,17 50,19`,
  side: [
    { at: 21, under: -0.8, over: -0.5 },
    { at: 38, under: -0.3, over: -0.2 },
    { at: "0,86 110,87 308,78 446,62", under: 0.01, over: 0.04 },
    { at: "0,106 308,98 446,72", under: 0.36, over: 0.48 },
  ],
  edge: 12,
  arches: [
    { lip: 8, lean: 0.4 },
    { lip: 8, lean: 0.4 },
  ],
  parts: [
    inlay("12,112 31,140 38,143 24,112", glassEdge),
    window("36,109,5 50,138,9 120,141,2 124,107.5,2", { shine: 0.2 }),
    window("129,107,2 126,141,2 194,142,3 198,103.5,2", { shine: 0.2 }),
    marolaNose(362.2),
    // The rail stands just under the roof line
    piece("60,144.2 60,146 190,146.6 190,144.8", black),
    gap("200,146 202,101 202,21"),
    gap("126.5,104 128,82 124,54 122,30"),
    joint("122,20 304,20"),
    gap("9,104 22,110"),
    flap(62, 88, 13, 12),
    panel("7,22,5 0,32,5 2,54,6 7,59,2 46,59,2 51,42 51,17", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [12, 0],
      joint: true,
    }),
    panel("130,47,2 130,54,2 198,54 198,47", { high: 0.5, low: -0.5, edge: 3 }),
    panel("206,47 206,54 322,54,2 323,47,2", { high: 0.5, low: -0.5, edge: 3 }),
    handle(134, 93, painted(0.7, -0.5), 15),
    handle(207, 90.5, painted(0.7, -0.5), 15),
    lamp("5,68,3 6,88,6 13,112,2 24,128,3 26,122,4 21,96,6 18,68,3", "tail", { rim: plastic }),
    lamp("6,84 7,90 20.5,91 19.5,84", "reverse"),
    underside(114, 356, 16.5, 2),
  ],
};
