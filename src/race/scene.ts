import { extensivel } from "../core";

/** Vertical offset of the whole scene: scene row y is drawn at screen row y − 38. */
export const OYC = -38;

/** Ground lines of the player's lane and of the far one, scene rows. */
export const CHAO_CA = 292;
export const CHAO_LA = 250;

/** Draws the frame of the current race. */
export const desenhaCorrida = extensivel((): void => {});
