import { blow, type Breath } from "../instruments/breath";
import { leadString } from "../instruments/electric";
import { vibes } from "../instruments/keys";
import { pluck, type Pluck } from "../instruments/strings";
import { depth } from "../instruments/synths";
import { chordOfStroke, voicing } from "../score/chords";
import type { Part } from "./part";
import { type Manner, phrases } from "./phrases";

export const sings =
  (breath: Breath, manner: Manner) =>
  (part: Part): void => {
    for (const { at, tones } of phrases(part, manner))
      blow(tones, breath, part.chance(at, "breath"), (sound, late, level, aside) =>
        part.tape.add(sound, at + late, level, part.pan + aside),
      );
  };

/** The right hand adds a chord tone below the longer notes, as accordion players do. */
export const squeezes =
  (breath: Breath, manner: Manner) =>
  (part: Part): void => {
    sings(breath, manner)(part);
    for (const { at, tones } of phrases(part, manner))
      for (const tone of tones) {
        const sixteenths = Math.round((at + tone.at) / part.sixteenth);
        if (tone.length < 2.4 * part.sixteenth) continue;
        const below = voicing(chordOfStroke(part.stretch.score, sixteenths), tone.pitch - 10).filter(
          (pitch) => tone.pitch - pitch >= 3,
        );
        const second = below.at(-1);
        if (second === undefined) continue;
        const voice = { ...tone, at: 0, pitch: second, force: 0.75 * tone.force, slurred: false };
        blow([voice], breath, part.chance(at + tone.at, "second"), (sound, late, level, aside) =>
          part.tape.add(sound, at + tone.at + late, 0.42 * level, part.pan + aside),
        );
      }
  };

export const leads = (part: Part): void => {
  for (const { at, tones } of phrases(part, { slurs: 2, short: 0.9 }))
    part.tape.add(leadString(tones, part.chance(at, "pick")), at, 1, part.pan);
};

/** A melody on a guitar: notes ring until the finger is needed elsewhere. */
export const picks =
  (string: Pick<Pluck, "hard" | "damping" | "rings" | "place">) =>
  (part: Part): void => {
    for (const { at, tones } of phrases(part, { slurs: 0, short: 0.97 }))
      for (const { at: begin, length, pitch, force } of tones) {
        const sound = pluck({ ...string, pitch, force, until: length + 0.02, stop: 0.05 }, part.chance(at + begin));
        part.tape.add(sound, at + begin, 0.4 + 0.6 * force, part.pan);
      }
  };

export const bass =
  (string: Pick<Pluck, "hard" | "damping" | "rings" | "place">, low: number) =>
  (part: Part): void => {
    for (const { at, tones } of phrases(part, { slurs: 0, short: 0.86 }))
      for (const { at: begin, length, pitch, force } of tones) {
        const sound = pluck({ ...string, pitch, force, until: length, stop: 0.02 }, part.chance(at + begin));
        part.tape.add(sound, at + begin, 0.45 + 0.55 * force);
        part.tape.add(depth(pitch, low * (0.5 + 0.5 * force), length), at + begin);
      }
  };

export const rings = (part: Part): void => {
  for (const { at, tones } of phrases(part, { slurs: 0, short: 1 }))
    for (const t of tones) part.tape.add(vibes(t.pitch, t.force, t.length), at + t.at, 1, part.pan);
};
