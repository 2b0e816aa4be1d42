/*
 * Turns the strokes written for a part into chords or broken chords on its tape. Each maker takes
 * the pitch from which chords are voiced and returns the function that plays a part. Strings,
 * piano and pads drop tones that rub against the melody, while the sequencer takes the chord as it
 * is. Random numbers are seeded by the place of the stroke, so a rendering can be repeated
 * exactly.
 */
import { tine } from "../instruments/keys";
import { pluck, type Pluck } from "../instruments/strings";
import { blip, pad } from "../instruments/synths";
import { chordOfStroke, voicing } from "../score/chords";
import type { Hit } from "../score/notation";
import { clearOf, melodyAt, type Part } from "./part";

/**
 * Strings and piano multiply by this, so a sign that is not listed would turn their force into
 * NaN.
 */
const FORCE: Record<string, number> = { X: 1, x: 0.72, o: 0.38, L: 0.8 };

/** The tones of a stroke: those of its chord that leave the melody alone. */
function tonesOf(part: Part, hit: Hit, from: number, length = hit.length): number[] {
  const { score } = part.stretch;
  const tones = voicing(chordOfStroke(score, hit.at), from);
  // Under a melody on 72, the tones 71, 73 and 59 go, the last because 13 semitones leave 1 over
  // an octave; 61 stays. If fewer than two tones survive, the full chord is played after all.
  const clear = clearOf(melodyAt(score, hit.at, length), tones);
  return clear.length > 1 ? clear : tones;
}

/** The right hand swings through every sixteenth, down on the even ones, and touches the strings where it should. */
export const strums =
  (string: Pick<Pluck, "hard" | "damping" | "rings">, from: number) =>
  (part: Part): void => {
    for (const hit of part.hits) {
      const rnd = part.chance(hit.at);
      const down = hit.at % 2 === 0;
      const held = hit.sign === "L";
      const scratch = hit.sign === "o";
      const force = part.energy(hit.at) * FORCE[hit.sign] * (down ? 1 : 0.88) * (0.95 + 0.1 * rnd());
      const tones = tonesOf(part, hit, from, held ? hit.length : 2);
      if (!down) tones.reverse();
      // An up stroke only brushes the strings that it meets first
      const touched = down || held ? tones : tones.slice(0, 3);
      // Harder strokes cross the strings faster: 5.2 ms from string to string at force 1, 6.8 ms
      // at 0.38.
      const gap = (held ? 0.014 : 0.0065) * (1.2 - 0.4 * force);
      const length = held
        ? hit.length * part.sixteenth
        : scratch
          ? 0.014
          : 0.95 * part.sixteenth * (force > 0.9 ? 1.25 : 1);
      touched.forEach((pitch, i) => {
        const sound = pluck(
          {
            ...string,
            pitch,
            force: force * (1 - 0.06 * i),
            until: length - i * gap,
            stop: scratch ? 0.006 : held ? 0.08 : 0.024,
            damping: scratch ? 0.5 : string.damping,
          },
          rnd,
        );
        const gain = scratch ? 0.6 : 0.45 + 0.55 * force;
        part.tape.add(sound, part.time(hit.at) + i * gap, gain, part.pan + 0.06 * (i - 1.5));
      });
    }
  };

export const electricPiano =
  (from: number) =>
  (part: Part): void => {
    for (const hit of part.hits) {
      const rnd = part.chance(hit.at);
      const held = hit.sign === "L";
      // A stroke that is not held sounds for at most one and a half sixteenths, however long it is
      // written.
      const length = (held ? hit.length * 0.97 : Math.min(hit.length, 2) * 0.75) * part.sixteenth;
      const tones = tonesOf(part, hit, from, held ? hit.length : 2);
      tones.forEach((pitch, i) => {
        const top = i === tones.length - 1 ? 0.08 : 0;
        const force = part.energy(hit.at) * FORCE[hit.sign] * (0.78 + top + 0.1 * rnd());
        // Fingers never arrive together
        part.tape.add(tine(pitch, force, length), part.time(hit.at) + 0.004 * i * rnd(), force, part.pan);
      });
    }
  };

export const pads =
  (from: number) =>
  (part: Part): void => {
    for (const hit of part.hits)
      for (const pitch of tonesOf(part, hit, from)) {
        // The pitch is part of the seed; without it all tones of a chord would draw the same
        // random numbers.
        const [left, right] = pad(pitch, hit.length * part.sixteenth, part.chance(hit.at, `${pitch}`));
        part.tape.add(left, part.time(hit.at), 1, -0.85);
        part.tape.add(right, part.time(hit.at), 1, 0.85);
      }
  };

const ECHOES = 5;
/** Digits name a tone of the chord, counted from below; each note comes back from the other side. */
export const sequencer =
  (from: number, back: number) =>
  (part: Part): void => {
    for (const hit of part.hits) {
      const tones = voicing(chordOfStroke(part.stretch.score, hit.at), from);
      const force = hit.at % 4 === 0 ? 0.85 : 0.62 + 0.12 * part.chance(hit.at)();
      // Digits past the last tone go on an octave higher: with four tones, 5 gives the second one
      // plus 12.
      const pitch = tones[+hit.sign % tones.length] + (+hit.sign >= tones.length ? 12 : 0);
      const sound = blip(pitch, force);
      // The first pass is the note itself, so four repeats follow, three sixteenths apart: with
      // `back` 0.45 they fall to 0.45, 0.2, 0.09 and 0.04. Times come straight from the grid,
      // without the lateness that `part.time` gives to hands.
      for (let i = 0; i < ECHOES; i++)
        part.tape.add(sound, (hit.at + 3 * i) * part.sixteenth, back ** i, part.pan * (i % 2 ? -1.3 : 1));
    }
  };
