import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, chrome, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece, strip } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** Saloon and estate are one car up to the second pillar. Here x counts from the front axle. */
const SCREEN_TO_SILL =
  "-148,142,46 -104,131,30 -46,97,9 -34,94,14 26,90,36 66,84,10 76,76,5 79,61,3 85.5,57,4 88.5,47,4 86,30,6 75,21,8 40,20 -56,21";

export const soberanoFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const soberanoNose = (axle: number): Part =>
  moved(axle, [
    // Pillars and frames are black: six windows make one dark band
    piece("-165.5,91 -169,138 -120,134.5 -56,93 -62,88.5 -164,89", black),
    inlay("-110,137 -45,97.5 -57,94 -117,132.5", glassEdge),
    window("-158,94,2 -162,135,3 -124,132.5,20 -63,92.5,4 -66,90.5,2"),
    gap("-52,96 -52,24"),
    gap("-34,91 26,86.5,32 62,81 74,74", 1),
    panel("40,20 45,42 49,61,3 79,61,3 85.5,57,4 88.5,47,4 86,30,6 75,21,8", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("47,49 87,49", 4, plastic),
    piece("62,29,2 64,39,2 88,39,2 86,30,2", black),
    lamp("67,31,1 68,37,1 75,37,1 75,31,1", "reverse"),
    lamp("44,64,1 44,79,2 66,79,3 75,73,2 77.5,63.5,1", "head", { rim: chrome, bowl: 3 }),
    lamp("44,64 44,78.5 52,78.5 52,64", "turn"),
    mirror(-66, 92, painted(0.7, -0.4), { width: 15, height: 10.5 }),
  ]);
