import type { Contexto, EstadoCena } from "../core";

/** Heat shimmer over the start, as strong as the state's `calor`. */
export function calorLargadaCen(_g: Contexto, _cam: number, _est: EstadoCena): void {}
