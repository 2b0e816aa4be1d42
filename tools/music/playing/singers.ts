/*
 * Plays the melodic parts: wind, bellows, lead guitar, plucked strings, bass and bells. Each
 * player has `phrases` shape the notes, then turns the tones into sound on the part's tape. Tone
 * times count in seconds from the start of their phrase, so the phrase's own `at` is added when a
 * sound is placed. One random source serves a whole phrase, so an extra draw changes whatever is
 * drawn after it.
 */
import { blow, BREATH_IN, type Breath, breathIn, type Tone } from "../instruments/breath";
import { leadString } from "../instruments/electric";
import { vibes } from "../instruments/keys";
import { pluck, type Pluck } from "../instruments/strings";
import { depth } from "../instruments/synths";
import { chordOfStroke, voicing } from "../score/chords";
import { clearOf, melodyAt, type Part } from "./part";
import { type Manner, phrases } from "./phrases";

/** Somebody blows or squeezes a line of tones that begins at `at`. */
function breathe(part: Part, breath: Breath, at: number, tones: Tone[], rnd: () => number, gain = 1): void {
  blow(tones, breath, rnd, (sound, late, level, aside) =>
    part.tape.add(sound, at + late, gain * level, part.pan + aside),
  );
}

export const sings =
  (breath: Breath, manner: Manner) =>
  (part: Part): void => {
    // Where the last phrase ended, in seconds. A breath is heard only if the gap has room for it,
    // and starting from 0 keeps the first one from beginning before the tape does.
    let silent = 0;
    for (const { from, at, tones } of phrases(part, manner)) {
      const rnd = part.chance(from, "breath");
      breathe(part, breath, at, tones, rnd);
      if (breath.inhales && at - silent > BREATH_IN)
        part.tape.add(breathIn(rnd), at - BREATH_IN, breath.inhales, part.pan);
      const last = tones.at(-1)!;
      silent = at + last.at + last.length;
    }
  };

/** On long notes the bellows turn in the rhythm of the dance. */
const SHAKES = [4, 2, 1, 1, 2, 2, 1, 1, 2];
function shake(tone: Tone, sixteenth: number): Tone[] {
  if (tone.length < 7 * sixteenth) return [tone];
  const tones: Tone[] = [];
  let at = 0;
  for (const [i, share] of SHAKES.entries()) {
    const length = Math.min(share * sixteenth, tone.length - at);
    // A leftover under half a sixteenth is no turn of its own: a tone of 7.3 sixteenths gives 4, 2
    // and 1, and the last 0.3 is dropped.
    if (length < sixteenth / 2) break;
    const force = tone.force * (i === 0 ? 1 : share === 1 ? 0.62 : 0.8);
    // The 18 ms taken off each piece let the bellows be heard turning; only the first piece can
    // stay slurred to the tone before.
    tones.push({ ...tone, at: tone.at + at, length: length - 0.018, force, slurred: i === 0 && tone.slurred });
    at += length;
  }
  return tones;
}

/** The next chord tone at least a third below, for the right hand's other fingers. */
function secondVoice({ stretch: { score }, sixteenth }: Part, from: number, tone: Tone): number | undefined {
  const at = from + Math.round(tone.at / sixteenth);
  const tones = voicing(chordOfStroke(score, at), tone.pitch - 10);
  // Chord tones come from low to high, so the last match is the nearest one below. For a tone on
  // 72 the search starts at 62 and accepts nothing above 69; if the melody rubs against all that
  // is left, there is no second voice.
  return clearOf(melodyAt(score, at, tone.length / sixteenth), tones).findLast((t) => tone.pitch - t >= 3);
}

export const squeezes =
  (breath: Breath, manner: Manner) =>
  (part: Part): void => {
    for (const { from, at, tones } of phrases(part, manner)) {
      const rnd = part.chance(from, "breath");
      const shaken = tones.map((tone) => shake(tone, part.sixteenth));
      breathe(part, breath, at, shaken.flat(), rnd);
      tones.forEach((tone, i) => {
        const second = secondVoice(part, from, tone);
        if (tone.length < 2.4 * part.sixteenth || second === undefined) return;
        // Pieces are counted from the phrase, but this voice is placed at its own tone, so the
        // tone's start is taken off again; otherwise it would be added twice.
        const voice = shaken[i].map((t) => ({ ...t, at: t.at - tone.at, pitch: second, force: 0.75 * t.force }));
        breathe(part, breath, at + tone.at, voice, rnd, 0.42);
      });
    }
  };

export const leads = (part: Part): void => {
  for (const { from, at, tones } of phrases(part, { slurs: 2, short: 0.9 }))
    part.tape.add(leadString(tones, part.chance(from, "pick")), at, 1, part.pan);
};

type Gauge = Omit<Pluck, "pitch" | "force" | "until" | "stop">;

/** A melody on a guitar: notes ring until the finger is needed elsewhere. */
export const picks =
  (string: Gauge) =>
  (part: Part): void => {
    for (const { from, at, tones } of phrases(part, { slurs: 0, short: 0.97 })) {
      const rnd = part.chance(from, "pick");
      for (const { at: begin, length, pitch, force } of tones) {
        // Notes under 0.15 s are damped faster, so that the damping does not blur them into the
        // next one.
        const stop = length < 0.15 ? 0.014 : 0.05;
        const sound = pluck({ ...string, pitch, force, until: length, stop }, rnd);
        part.tape.add(sound, at + begin, 0.4 + 0.6 * force, part.pan);
      }
    }
  };

export const bass =
  (string: Gauge, low: number) =>
  (part: Part): void => {
    for (const { from, at, tones } of phrases(part, { slurs: 0, short: 0.86 })) {
      const rnd = part.chance(from, "pick");
      tones.forEach(({ at: begin, length, pitch, force }, i) => {
        const sound = pluck({ ...string, pitch, force, until: length, stop: 0.02 }, rnd);
        part.tape.add(sound, at + begin, 0.45 + 0.55 * force);
        part.tape.add(depth(pitch, low * (0.5 + 0.5 * force), length), at + begin);
        // Into a rest the right hand sometimes keeps walking on a string that the left one mutes
        const last = tones[i - 1];
        // The first tone of a phrase counts as having no rest, so no muted stroke comes before it.
        const rest = last ? begin - last.at - last.length : 0;
        // The muted stroke falls one sixteenth before the note, so the rest must be a little
        // longer than that to keep it clear of the last tone. Of such rests, about 45 in 100 get
        // one.
        if (rest < 1.3 * part.sixteenth || rnd() > 0.45) return;
        const dead = pluck({ ...string, pitch, force: 0.5, damping: 0.75, until: 0.012, stop: 0.012 }, rnd);
        part.tape.add(dead, at + begin - part.sixteenth, 0.4);
      });
    }
  };

/**
 * With `short` at 1, short notes that run straight into the next keep their full written length.
 */
export const rings = (part: Part): void => {
  for (const { at, tones } of phrases(part, { slurs: 0, short: 1 }))
    for (const t of tones) part.tape.add(vibes(t.pitch, t.force, t.length), at + t.at, 1, part.pan);
};
