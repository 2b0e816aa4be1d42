import { extensivel } from "../core";

/** Vertical offset of the whole scene: scene row y is drawn at screen row y − 38. */
export const OYC = -38;

/** Draws the frame of the current race. */
export const desenhaCorrida = extensivel((): void => {});
