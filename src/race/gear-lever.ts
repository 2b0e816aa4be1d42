import type { Race } from "../core";

/** Shows the car's gear on the touch lever. */
export function pintaCambio(_R: Race): void {}
