/*
 * Lays the rendered hubcap over the middle of the stock wheel, in that wheel's own pixel data; a
 * model without a hubcap entry gets the bare wheel.
 */
import { RODAS_ARTE } from "../../../src/art/wheels/rim-designs";
import type { Picture } from "../pixels/png";
import { HUBCAPS } from "./hubcaps";
import { rendered } from "./render";
import { stockWheel } from "./stock-wheels";

/** A model's factory wheel with its hubcap on, for pictures of whole cars. */
export function fittedWheel(id: string, radius: number): Picture {
  const wheel = stockWheel(id, radius);
  const [name, share] = RODAS_ARTE.serie[id] ?? [];
  if (!name || !share) return wheel;
  // Same parity as the wheel, or `gap` would be a fraction: width 75 at share 0.7 gives 53 and a
  // gap of 11.
  const size = 2 * Math.round((share * wheel.w - (wheel.w % 2)) / 2) + (wheel.w % 2);
  const cap = rendered(HUBCAPS[name].layers, size, RODAS_ARTE.paradas["serie_" + name]);
  const gap = (wheel.w - size) / 2;
  for (let i = 0; i < size * size; i++) {
    if (!cap.data[i * 4 + 3]) continue;
    const to = (Math.floor(i / size) + gap) * wheel.w + (i % size) + gap;
    wheel.data.set(cap.data.subarray(i * 4, i * 4 + 4), to * 4);
  }
  return wheel;
}
