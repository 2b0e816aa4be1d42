import type { Chord, Score } from "./notation";

/** Chord tones over the root, which is left to the bass. */
const TONES: Record<string, number[]> = {
  maj9: [4, 7, 11, 14],
  "69": [4, 7, 9, 14],
  m9: [3, 7, 10, 14],
  m7: [3, 7, 10, 12],
  m6: [3, 7, 9, 12],
  "13": [4, 10, 14, 21],
  "9": [4, 7, 10, 14],
  "7b9": [4, 7, 10, 13],
  "9sus": [5, 7, 10, 14],
  m7b5: [3, 6, 10, 17],
};
const ROOTS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Pitches of a chord from below, all within the octave over `from`: one chord leads into the next by itself. */
export function voicing({ name }: Chord, from: number): number[] {
  const [, letter, sign, kind] = name.match(/^([A-G])([#b]?)([^/]*)/)!;
  const root = ROOTS[letter] + (sign === "#" ? 1 : sign === "b" ? -1 : 0);
  const tones = TONES[kind];
  if (!tones) throw new Error(`unknown chord ${name}`);
  return [...new Set(tones.map((t) => from + ((((root + t - from) % 12) + 12) % 12)))].sort((a, b) => a - b);
}

export const chordAt = (score: Score, at: number): Chord => score.chords.findLast((c) => c.at <= at) ?? score.chords[0];

/** The chord that a stroke belongs to: on the last eighth before a new one it is the new one. */
export function chordOfStroke(score: Score, at: number): Chord {
  const now = chordAt(score, at);
  const end = now.at + now.length;
  return end - at <= 2 && end < score.chords.at(-1)!.at + 1 ? chordAt(score, end) : now;
}
