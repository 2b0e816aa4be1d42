import { heightAt, type Spot } from "../pixels/shapes";

/**
 * What a glossy panel mirrors, by its tilt: -1 looks at the road, 0 straight at us, 1 at the sky. The dark thin band
 * at the horizon, between lit ground and bright sky, is what makes flat colour look like metal.
 */
const SURROUNDINGS: Spot[] = [
  [-1, 0.6],
  [-0.7, 0.82],
  [-0.4, 0.96],
  [-0.26, 1],
  [-0.17, 0.97],
  [-0.1, 0.91],
  [-0.05, 0.83],
  [-0.015, 0.72],
  [0.005, 0.66],
  [0.015, 1.01],
  [0.12, 1.03],
  [0.3, 1.07],
  [0.5, 1.12],
  [0.7, 1.2],
  [0.85, 1.33],
  [1, 1.6],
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
  table.push([raw + 0.5, target + 0.45]);
  return table;
}

/** The finished light of a raw one. */
export function evenedAt(table: readonly Spot[], light: number): number {
  for (let k = 1; k < table.length; k++) {
    const [a, ta] = table[k - 1];
    const [b, tb] = table[k];
    if (light <= b) return ta + ((light - a) / (b - a)) * (tb - ta);
  }
  return table[table.length - 1][1];
}

/** The step of the ladder nearest to a light. */
export function stepOf(light: number): number {
  let step = 0;
  for (let k = 1; k < STEPS.length; k++) if (Math.abs(STEPS[k] - light) < Math.abs(STEPS[step] - light)) step = k;
  return step;
}

/** Thin lights stay below the brightest steps, which belong to the rounded upper edges. */
const BRIGHTEST_LINE = STEPS.indexOf(1.17);

/** The grey of a step, moved by a thin light or shadow. */
export function toneOf(step: number, accent: number): number {
  const moved = accent > 0 ? Math.max(step, Math.min(step + accent, BRIGHTEST_LINE)) : Math.max(1, step + accent);
  return Math.min(255, Math.round(BASE * STEPS[moved]));
}

/** The tone of a gap between panels. */
export const GAP_TONE = Math.round(BASE * 0.34);
