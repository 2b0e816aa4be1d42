import type { Part } from "../bodywork/design";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** The Brisas have a duckling's face: a short round bonnet, one big drop for an eye, a smile under it. From the front axle. */
const SCREEN_TO_SILL =
  "-116,131,34 -50,96,10 -37,92.5,14 8,87,34 40,78,14 56,65,6 61,57,4 68,53,5 72,44,5 69,28,7 60,18,9 26,16 -58,17";

export const brisaFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const brisaNose = (axle: number): Part =>
  moved(axle, [
    inlay("-120,137 -49,96.5 -62,95.5 -124,130", glassEdge),
    gap("-55,94 -55,21"),
    gap("-37,89 8,83.5,32 38,74", 1),
    panel("26,16 30,40 34,57,4 61,57,4 68,53,5 72,44,5 69,28,7 60,18,9", {
      high: 0.24,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("44,26,4 48,38,4 72,38,3 69,27,4", black),
    lamp("51,29,3 51,35,3 58,35,3 58,29,3", "reverse"),
    lamp("24,60,7 23,77,9 38,76,9 52,66,4 58,58.5,2", "head", { rim: plastic, bowl: 3 }),
    lamp("24,60,5 23,75,7 31,77 31,59", "turn"),
    mirror(-73, 91, painted(0.7, -0.4), { width: 14, height: 10.5 }),
  ]);
