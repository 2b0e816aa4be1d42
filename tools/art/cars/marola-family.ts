import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** Both Marolas squint through the same slim lamps. Here x counts from the front axle. */
const SCREEN_TO_SILL =
  "-104,136,34 -52,102,10 -40,98,16 18,91,44 56,77,14 72,63,6 80,54,6 85,45,6 82,27,8 70,17,10 38,16 -56,17";

export const marolaFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const marolaNose = (axle: number): Part =>
  moved(axle, [
    inlay("-108,141 -51,102 -64,101.5 -112,136", glassEdge),
    window("-156,102,2 -160,138.5,3 -124,137,22 -70,101.5,5 -73,99.5,2"),
    gap("-58,100 -58,21"),
    gap("-40,95 18,87.5,36 54,74", 1),
    panel("38,16 43,38 47,57,4 73,59,5 80,54,5 85,45,6 82,27,8 70,17,10", {
      high: 0.22,
      low: -0.5,
      edge: 9,
      ends: [0, 14],
      joint: true,
    }),
    piece("60,25,3 62,34,3 82,34,3 80,26,3", black),
    lamp("64,27,2 65,32,2 70,32,2 70,27,2", "reverse"),
    // Slim lamps, one tone lower than the bonnet's edge
    lamp("42,62,2 42,72,3 58,70,4 74.2,61,2", "head", { rim: plastic, bowl: 2 }),
    lamp("34,63,2 35,71.5,2 41,71.5 41,62.5", "turn", { rim: plastic }),
    mirror(-75, 100.5, painted(0.7, -0.4), { width: 15, height: 11 }),
  ]);
