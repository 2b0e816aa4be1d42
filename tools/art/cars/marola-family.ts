import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, painted, plastic } from "../bodywork/materials";
import { gap, inlay, lamp, mirror, moved, panel, piece } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** Both Marolas squint through the same slim lamps over a tall painted chin. Here x counts from the front axle. */
const SCREEN_TO_SILL =
  "-100,131,30 -43,99,9 -30,95.5,14 26,89,40 58,80,12 71,70,6 75,60,4 81,56,4 85,46,5 82,29,7 71,20,8 38,18 -56,19";

export const marolaFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

export const marolaNose = (axle: number): Part =>
  moved(axle, [
    inlay("-106,137 -42,99.5 -55,98 -110,132", glassEdge),
    window("-156,95.5,2 -160,136,3 -122,134,22 -62,94.5,5 -65,92.5,2"),
    gap("-50,98 -50,22"),
    gap("-30,92 26,85,36 56,75", 1),
    panel("38,18 43,42 47,60,4 75,60,4 81,56,4 85,46,5 82,29,7 71,20,8", {
      high: 0.22,
      low: -0.5,
      edge: 8,
      ends: [0, 14],
      joint: true,
    }),
    piece("58,28,3 60,41,3 85,41,3 82,29,3", black),
    lamp("62,31,3 62,38,3 69,38,3 69,31,3", "reverse"),
    // Slim lamps, one tone lower than the bonnet's edge
    lamp("41,64,2 41,74.5,3 60,73,4 73.3,63,2", "head", { rim: plastic, bowl: 2 }),
    lamp("32,64.5,2 33,74,2 39.5,74.5 39.5,64", "turn", { rim: plastic }),
    mirror(-67, 93.5, painted(0.7, -0.4), { width: 15, height: 11 }),
  ]);
