/*
 * Gives the coupé and the estate one shared front, as outline points and as a part laid over them;
 * a design must pass the same axle position to both, or lamps and glass slip off the body.
 */
import type { Part } from "../bodywork/design";
import { window } from "../bodywork/glass";
import { chrome, glassEdge } from "../bodywork/materials";
import { bumper, gap, inlay, lamp, mirror, moved } from "../bodywork/parts";
import { ahead } from "../pixels/shapes";

/** The Imperials of the seventies share bonnet, nose and front glass. Here x counts from the front axle. */
const SCREEN_TO_SILL = "-115,132,34 -57,98,7 -45,95.5,10 21,92,50 73,87,8 83,82,4 83,52 79,36,5 57,26,10 31,23 -59,22";

/**
 * Runs from windscreen top to sill, so the caller's roof points go before it and its underside
 * points after.
 */
export const imperialFront = (axle: number): string => ahead(axle, SCREEN_TO_SILL);

/**
 * With axle 376 the bumper tip at 88 lands on 464, the estate's length.
 */
export const imperialNose = (axle: number): Part =>
  moved(axle, [
    inlay("-117,135 -57,99 -65,98 -117,129", glassEdge),
    window("-180,96,2 -186,128.5,3 -127,127,16 -77,97.5,4 -83,96,2", { frame: "chrome" }),
    gap("-63,95 -63,27"),
    gap("-45,92 21,88.5,40 71,83.5 81,80", 1),
    mirror(-83, 96.5, chrome, { width: 12, height: 9, foot: chrome }),
    lamp("47,63 47,68 61,68 61,63", "turn", { rim: chrome }),
    lamp("76,51.5,2 76,65,2 82.5,66,3 84.2,58,5 82.5,51,3", "head", { rim: chrome, bowl: 2 }),
    bumper("45,37,3 43,49,3 83,50,5 88,45,3 86,37,3", chrome),
  ]);
