import type { Contexto } from "../core";

/** The red tool chest of the workshops. */
export function gaveteiroOficina(_g: Contexto, _x: number): void {}
