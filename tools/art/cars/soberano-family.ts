import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece, strip } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** Saloon and estate are one car up to the second pillar. Here x counts from the front axle. */
const SCREEN_TO_SILL =
  "-148,142,46 -104,131,30 -50,99.5,9 -38,96,14 22,88,40 62,74,16 76,60,6 84,52,6 88.5,44,6 86,28,8 74,19,10 40,17 -56,18";

export const soberanoFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const soberanoNose = (axle: number): Part =>
  moved(axle, [
    inlay("-110,137 -50,100 -62,99.5 -112,131", glassEdge),
    window("-158,99.5,2 -162,135,3 -124,132.5,20 -68,99,5 -72,96.5,2"),
    gap("-57,97 -57,22"),
    gap("-38,93 22,84.5,36 60,71", 1),
    panel("40,17 45,40 49,58,3 76,60,5 84,52,5 88.5,44,6 86,28,8 74,19,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("47,49 87,49", 4, plastic),
    piece("66,26,2 68,34,2 85,34,2 84,27,2", black),
    lamp("70,27.5,1 71,32,1 76,32,1 76,27.5,1", "reverse"),
    lamp("46,62,2 47,77,3 62,73,5 75,61,2", "head", { rim: plastic, bowl: 3 }),
    lamp("46,62,2 47,75,2 53,75 52,62", "turn"),
    mirror(-74, 97.5, painted(0.7, -0.4), { width: 15, height: 10.5 }),
  ]);
