import type { Fumaca } from "./types";

/** Tyre smoke on the screen; every phase starts without any. */
export const smokeParts: Fumaca[] = [];
