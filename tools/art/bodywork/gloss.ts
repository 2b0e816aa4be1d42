import { heightAt, type Spot } from "../pixels/shapes";

/**
 * What a glossy panel mirrors, by its tilt: -1 looks at the road, 0 straight at us, 1 at the sky. The dark thin band
 * at the horizon, between lit ground and bright sky, is what makes flat colour look like metal.
 */
const SURROUNDINGS: Spot[] = [
  [-1, 0.5],
  [-0.6, 0.66],
  [-0.3, 0.84],
  [-0.1, 0.94],
  [-0.02, 0.97],
  [0, 0.8],
  [0.04, 0.8],
  [0.06, 1.0],
  [0.2, 1.04],
  [0.4, 1.09],
  [0.65, 1.16],
  [0.85, 1.3],
  [1, 1.5],
];

export const mirrored = (tilt: number): number => heightAt(SURROUNDINGS, tilt);

/** Brightness of the paint's mid tone, and how bright each step is beside it. */
export const BASE = 128;
const STEPS = [0.3, 0.5, 0.62, 0.72, 0.81, 0.88, 0.94, 1, 1.05, 1.1, 1.17, 1.3, 1.5, 1.8];

/** The spread of light on a car's paint that the game expects: that share of the pixels is darker than this. */
const SPREAD: Spot[] = [
  [0.02, 0.64],
  [0.1, 0.86],
  [0.25, 0.95],
  [0.5, 1],
  [0.75, 1.05],
  [0.9, 1.09],
  [0.98, 1.15],
];

/** Evens a car's own light out to the expected spread: the result is a table from raw light to finished light. */
export function evened(lights: Float32Array): Spot[] {
  const sorted = lights.slice().sort();
  const table: Spot[] = [[0, 0]];
  for (const [share, target] of SPREAD) {
    const raw = Math.max(sorted[Math.floor(sorted.length * share)] ?? target, table[table.length - 1][0] + 0.004);
    table.push([raw, target]);
  }
  const [raw, target] = table[table.length - 1];
  table.push([raw + 0.5, target + 0.75]);
  return table;
}

/** The flat tone of a painted pixel, 0 to 255. */
export function tone(light: number, accent: number): number {
  let step = 0;
  for (let k = 1; k < STEPS.length; k++) if (Math.abs(STEPS[k] - light) < Math.abs(STEPS[step] - light)) step = k;
  step = Math.max(0, Math.min(STEPS.length - 1, step + accent));
  return Math.min(255, Math.round(BASE * STEPS[step]));
}

/** The tone of a gap between panels. */
export const GAP_TONE = Math.round(BASE * 0.34);
