import type { Race } from "../core";

/** Starts the blow-up of the player's engine. */
export function iniciaQuebra(_R: Race): void {}

export function passoQuebra(_R: Race, _dt: number): void {}

/** Oil on the screen, over the instruments. */
export function quebraTela(_R: Race): void {}
