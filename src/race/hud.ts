import { extensivel } from "../core";

/** Draws the instruments of the current race. */
export const desenhaHud = extensivel((): void => {});
