import type { Race } from "../core";

/** One frame of the rival's burnout, idle and voice. */
export function passoRivalOffline(_R: Race, _dt: number): void {}

/** The rival stands on the line, so the tree may start. */
export function rivalNaLinha(_R: Race): boolean {
  return true;
}
