import { blow, type Breath } from "../instruments/breath";
import { leadString } from "../instruments/electric";
import { vibes } from "../instruments/keys";
import { pluck, type Pluck } from "../instruments/strings";
import { depth } from "../instruments/synths";
import type { Part } from "./part";
import { type Manner, phrases } from "./phrases";

export const sings =
  (breath: Breath, manner: Manner) =>
  (part: Part): void => {
    for (const { at, tones } of phrases(part, manner))
      part.tape.add(blow(tones, breath, part.chance(at, "breath")), at, 1, part.pan);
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
