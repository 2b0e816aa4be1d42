/*
 * Gives several cars one front end in two halves, a run of outline points and the parts that sit
 * on it, both shifted by the axle position the car passes in.
 */
import type { Part } from "../bodywork/design";
import { black, glassEdge, greyPlastic, plastic } from "../bodywork/materials";
import { bumper, gap, inlay, lamp, mirror, moved, piece } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** The small Cometas lean into the wind with one brow. Here x counts from the front axle. */
const SCREEN_TO_SILL =
  "-116,129,26 -58,97,6 -48,94,10 10,90,40 58,84.5,6 70,79,3 67,62 64,34,4 50,23,8 24,20.5 -56,20.5";

/**
 * Splice this between the roof and the underside: at axle 336.2 it runs from x 220.2 forward to
 * 406.2, then back to 280.2.
 */
export const cometaFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

/**
 * Needs the same axle as the outline, or lamps and bumper slide off the body.
 */
export const cometaNose = (axle: number): Part =>
  moved(axle, [
    inlay("-118,133 -57,97.5 -66,97 -119,126.5", glassEdge),
    gap("-64,94 -64,24"),
    gap("-48,91 10,86.5,30 57,81 67,77", 1),
    lamp("50,50.5,1 50,67,1 56,67 56,50.5", "turn", { rim: black }),
    piece("57,49,1 57,68,1 68.5,68,1 66,49", black),
    lamp("59,51,1 59,66,1 68,66,2 66.6,51,1", "head"),
    bumper("38,35,2 40,48,1 73,48,4 77,43,3 75,35,3", greyPlastic, { strip: [40, 43, black] }),
    mirror(-82, 95.5, plastic, { width: 12, height: 9 }),
  ]);
