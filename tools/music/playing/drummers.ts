/*
 * Plays written strokes on percussion: `strikes` works out force, time and place for each hit, and
 * an entry of `drums` turns sign and force into sound. Many instruments ignore the sign, which
 * then counts only through its force.
 */
import { agogo, claps, cymbal, pandeiro, shaker, spanner, triangle } from "../instruments/metals";
import { kick, rimClick, snare, tamborim, zabumba } from "../instruments/skins";
import type { Part } from "./part";

type Stroke = (sign: string, force: number, rnd: () => number) => Float32Array;

const FORCE: Record<string, number> = { X: 1, x: 0.72, o: 0.38, T: 0.95, t: 0.7, S: 1, J: 0.85, j: 0.5, L: 0.8 };

/** No two strokes of a hand are equal; what comes before the beat is lighter. */
export const strikes =
  (stroke: Stroke, spread = 0) =>
  (part: Part): void => {
    for (const hit of part.hits) {
      const rnd = part.chance(hit.at);
      const weight = [1, 0.93, 0.97, 0.9][hit.at % 4];
      // Capped at 1, since an accent in a lively section can exceed it: 1.05 * 1 * 1.08 is 1.13.
      const force = Math.min(1, part.energy(hit.at) * FORCE[hit.sign] * weight * (0.9 + 0.18 * rnd()));
      part.tape.add(stroke(hit.sign, force, rnd), part.time(hit.at), 1, part.pan + spread * (2 * rnd() - 1));
    }
  };

export const drums: Record<string, Stroke> = {
  k: (_, force, rnd) => kick(force, rnd),
  s: (_, force, rnd) => snare(force, rnd),
  rim: (_, force, rnd) => (force < 0.5 ? snare(force * 0.8, rnd) : rimClick(force, rnd)),
  h: (_, force, rnd) => shaker(force, rnd),
  p: pandeiro,
  t: (_, force, rnd) => tamborim(force, rnd),
  g: (sign, force, rnd) => agogo(force, sign === "X", rnd),
  b: (_, force, rnd) => cymbal(force, 0.75, rnd),
  // An `o` has a low force in the table, so it is doubled here: 0.38 becomes 0.76.
  z: (sign, force, rnd) => zabumba(sign === "o" ? 2 * force : force, sign === "o", rnd),
  r: (sign, force, rnd) => triangle(sign === "o" ? 1.6 * force : force, sign === "X" ? 0.15 : 0.02, rnd),
  c: (_, force, rnd) => claps(force, rnd),
  f: (_, force, rnd) => spanner(force, rnd),
};
