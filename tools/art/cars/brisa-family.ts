import type { Part } from "../bodywork/design";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** The Brisas have a duckling's face: a short falling bonnet and one big drop for an eye. From the front axle. */
const SCREEN_TO_SILL =
  "-122,136,36 -56,99,12 -44,94,18 6,87,40 42,71,20 58,53,6 67,47,6 72,39,6 69,25,8 58,16,10 26,14 -58,15";

export const brisaFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const brisaNose = (axle: number): Part =>
  moved(axle, [
    inlay("-128,141 -55,99 -70,98 -130,134", glassEdge),
    gap("-62,95 -62,20"),
    gap("-44,90 6,83,34 38,69", 1),
    panel("26,14 30,36 34,51,4 59,53,5 67,47,6 72,39,6 69,25,8 58,16,10", {
      high: 0.24,
      low: -0.5,
      edge: 9,
      ends: [0, 14],
      joint: true,
    }),
    piece("46,22,3 48,33,3 70,33,3 68,24,3", black),
    lamp("50,24.5,2 51,30.5,3 57,30.5,3 57,24.5,2", "reverse"),
    lamp("22,56,6 25,72,9 40,68,9 57,53,3 40,53.5,4", "head", { rim: plastic, bowl: 3 }),
    lamp("22,56,6 24.5,68,5 30,69 30,55", "turn"),
    mirror(-81, 96.5, painted(0.7, -0.4), { width: 14, height: 10.5 }),
  ]);
