import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece, strip } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** Saloon and estate are one car up to the second pillar. Here x counts from the front axle. */
const SCREEN_TO_SILL =
  "-148,142,46 -104,131,30 -50,99.5,9 -38,96,14 22,91,40 64,83,12 76,75,5 80,59,3 86,56,5 88.5,46,5 86,28,7 74,19,10 40,17 -56,18";

export const soberanoFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const soberanoNose = (axle: number): Part =>
  moved(axle, [
    inlay("-110,137 -50,100 -62,99.5 -112,131", glassEdge),
    window("-158,99.5,2 -162,135,3 -124,132.5,20 -68,99,5 -72,96.5,2"),
    gap("-57,97 -57,22"),
    gap("-38,93 22,87.5,36 62,80 74,73", 1),
    panel("40,17 45,40 49,59,3 80,59,3 86,56,5 88.5,46,5 86,28,7 74,19,10", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    strip("47,49 87,49", 4, plastic),
    piece("66,26,2 68,34,2 85,34,2 84,27,2", black),
    lamp("70,27.5,1 71,32,1 76,32,1 76,27.5,1", "reverse"),
    lamp("46,62,1 46,78,2 66,78,3 75.5,72,2 78.5,62,1", "head", { rim: plastic, bowl: 3 }),
    lamp("46,62 46,77 53,77.5 53,62", "turn"),
    mirror(-74, 97.5, painted(0.7, -0.4), { width: 15, height: 10.5 }),
  ]);
