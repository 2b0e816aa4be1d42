import type { Race } from "../core";

/** How long the car rolls into the stage, s. */
export const ROLA_STAGE = 0.9;

/** Enters the stage: the tree phase. */
export function irStage(): void {}

/** Holds the car on the line. */
export function seguraNoStage(_R: Race): void {}
