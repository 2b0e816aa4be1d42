/*
 * Turns the live state of the rollers into a shake for the current frame, or none if the player
 * switched it off.
 */
import { clamp } from "../../core";
import { OPC } from "../../platform";
import { dyno } from "../live-state";
import { tremorQuebraDino } from "../manual/breakdown";
import { NO_CORTE } from "./automatic-pull";

const RPM_INI = 1500;

/** How far the dyno room shakes in this frame, scene units. */
export function tremorDino(): number {
  if (!OPC.tremor) return 0;
  const { fase, rpm, lim, bov, corte } = dyno;
  if (fase === "puxando") {
    // Halfway to the limiter k is 0.5 and the shake 0.25 + 1.3 × 0.25 = 0.575.
    const k = clamp((rpm - RPM_INI) / Math.max(1, lim - RPM_INI), 0, 1);
    return 0.25 + 1.3 * k * k + (rpm > lim - NO_CORTE ? 0.9 : 0);
  }
  const quebra = tremorQuebraDino();
  return fase === "alivio" ? 0.12 + (bov > 0 ? 1.5 : 0) + (corte > 0 ? 1.1 : 0) + quebra : quebra;
}
