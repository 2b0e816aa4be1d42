import { clamp, type Race } from "../../core";
import { keys } from "../input";

/** The brake is on in the run: the driver's, or behind the line that of the assisted gearbox. */
export const freando = (R: Race): boolean => R.fase === "run" && (keys.brake || (R.auto && R.s.x >= R.dist));

/**
 * How much the driven tyres slide to ear and eye, 0..1. With the clutch open the simulated wheel swings around the road's
 * speed, and its slip never settles: a wheel that nothing drives or brakes rolls in silence.
 */
export function deslizando(R: Race): number {
  const { Troda, shifting, smoke } = R.s;
  return Troda === 0 && shifting <= 0 && !freando(R) ? 0 : clamp(smoke, 0, 1);
}
