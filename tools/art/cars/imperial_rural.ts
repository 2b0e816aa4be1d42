import type { CarDesign } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, glassEdge } from "../bodywork/materials";
import { bumper, flap, gap, handle, inlay, joint, keyhole, lamp, piece, strip, underside } from "../bodywork/parts";
import { imperialFront, imperialNose } from "./imperial-family";

/** The estate of the big Imperials: two doors, a loading bay of glass, and a wooden belt for the family album. */
export const imperial_rural: CarDesign = {
  length: 464,
  axle: 109.3,
  sticker: [204, 40],
  shell: `10,22,3 7,40 6,68 10,92,5 31,128,16 52,134.5,14 140,136.5,60 212,136,50 252,133.5,20
    ${imperialFront(376)} 150,22 60,20.5`,
  side: [
    { at: 24, under: -0.8, over: -0.5 },
    { at: 36, under: -0.34, over: -0.28 },
    { at: "0,74 110,77 200,74 460,71", under: 0, over: 0.1 },
    { at: "0,94 200,92 320,93 460,84", under: 0.24, over: 0.36 },
  ],
  arches: [
    { size: 1.08, square: 2.4, lip: 7, lean: 0.34, moulding: chrome },
    { size: 1.1, lip: 7, lean: 0.34, moulding: chrome },
  ],
  parts: [
    inlay("13,96 32,129 37,131 20,96", glassEdge),
    window("29,97,3 48,127,8 104,129.5,3 104,96.5,2", { frame: "chrome", shine: 0.2 }),
    window("112,96.5,2 112,129.5,3 184,129.5,3 189,96.5,2", { frame: "chrome", shine: 0.35 }),
    imperialNose(376),
    gap("192,95 191.5,60 187,36 187,27"),
    joint("187,27 313,27"),
    gap("10,91 22,94"),
    flap(52, 80, 12, 10),
    strip("12,51.5 440,51.5", 3, chrome),
    piece("146,26 146,22.5 334,22.5 334,26", chrome),
    handle(198, 84, chrome, 15),
    keyhole(216, 82),
    lamp("6,58 7,88,1 15,88,2 14,58,2", "tail", { rim: chrome }),
    lamp("6,58 6,66 14.5,66 14,58", "turn"),
    bumper("0,40,3 0,54,4 44,54,2 46,46,3 12,40", chrome),
    underside(116, 356, 22, 2),
  ],
};
