import type { Contexto } from "../../core";

/** Street of small houses between x0 and x1, seen from a place; the caller clips to the opening. */
export function ruaGaragem(_g: Contexto, _x0: number, _x1: number, _noite: boolean, _R: () => number): void {}
