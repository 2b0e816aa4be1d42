import type { Race } from "../core";

/** One sub-step of a free drive. */
export function passoLivre(_R: Race, _dt: number): void {}

/** Leaves free drive. */
export function sairLivre(_forcar?: boolean): void {}
