import type { Race } from "../core";

/**
 * Seconds since the rival left the line; negative while it stands there. Whatever replays the rival's trace (picture,
 * voice, driver) reads this clock. With dials apart the far lane has a green of its own (`treeTimesRival`).
 */
export function relogioDoRival(_R: Race): number {
  return -1;
}
