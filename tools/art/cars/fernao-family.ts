import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { black, glassEdge, plastic } from "../bodywork/materials";
import { gap, handle, inlay, keyhole, mirror, moved, piece, strip } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/**
 * The four first-series Fernãos share everything from the door forwards. Here x counts from the front axle; each car
 * moves these to its own.
 */
const ROOF_TO_SILL = "-115,135.5,34 -55,98,6 -45,94.5,8 23,89,40 59,82,8 66,77,5 68,62 66,30,3 54,19,6 23,19 -58,20.5";

export const fernaoFront = (axle: number): string => ahead(axle, ROOF_TO_SILL);

/** Door, its glass, windscreen and bonnet. */
export const fernaoDoor = (axle: number, frame: "rubber" | "chrome" = "rubber"): Part =>
  moved(axle, [
    inlay("-110,137 -51,99 -60,98.5 -111,132", glassEdge),
    window("-189,96,3 -192,130,3 -121,129,14 -70,97,4 -75,95.5,2", { frame }),
    gap("-193.5,133 -192.5,94 -192,68 -187,46 -187,24"),
    gap("-59,94 -59,24"),
    gap("-187,24 -59,24", 0),
    gap("-45,91 23,85.5,30 57,79.5 65,76", 1),
    strip("-186,51 -27,51", 5, plastic),
    piece("-195,24 -195,20 -31,20 -31,24", black),
    handle(-186, 84),
    keyhole(-169.5, 83),
    mirror(-76, 96),
  ]);
