import type { Catalogo } from "./record";

/** Every part of the game. The engine catalogue completes `bloco` and `motor` when it is installed. */
export const PARTS = {} as Catalogo;
