import type { Race } from "../../core";

/**
 * Seconds since the rival left the line; negative while it stands there. Whatever replays the rival's trace (picture,
 * voice, driver) reads this clock. A rival that jumps the start still waits for green on the screen; only with dials
 * apart it leaves on a green of its own, which may come before the player's.
 */
export function relogioDoRival(R: Race): number {
  const verde = R.treeTimesRival ? R.treeTimes![3] : R.greenAt;
  return R.rival && verde !== null ? R.clock - verde - R.rival.rt : -1;
}
