import type { Note } from "../score/notation";
import type { Tone } from "../instruments/breath";
import type { Part } from "./part";

export interface Manner {
  /** Widest step, in semitones, that is slurred. */
  slurs: number;
  /** Share of a short note that sounds before the next one is attacked. */
  short: number;
}

export interface Phrase {
  /** Its first note in sixteenths, and in seconds as it is played. */
  from: number;
  at: number;
  tones: Tone[];
}

/** A rest of more sixteenths than this is a breath. */
const BREATH = 2;

function split(notes: Note[]): Note[][] {
  const phrases: Note[][] = [];
  notes.forEach((note, i) => {
    const last = notes[i - 1];
    if (!last || note.at - last.at - last.length > BREATH) phrases.push([]);
    phrases.at(-1)!.push(note);
  });
  return phrases;
}

/** A line of notes as somebody plays it who knows where it is going. */
export function phrases(part: Part, { slurs, short }: Manner): Phrase[] {
  return split(part.notes).map((notes) => {
    const at = part.time(notes[0].at);
    const pitches = notes.map((n) => n.pitch);
    const low = Math.min(...pitches);
    const range = Math.max(4, Math.max(...pitches) - low);
    const top = pitches.indexOf(Math.max(...pitches));
    const tones = notes.map((note, i): Tone => {
      const last = notes[i - 1];
      const next = notes[i + 1];
      const joined = last !== undefined && last.at + last.length === note.at;
      const step = joined ? Math.abs(note.pitch - last.pitch) : 99;
      const slurred = joined && step > 0 && step <= slurs && !note.accent && note.at % 4 !== 0;
      // Weight: the beat, the way up to the highest note, and the hand's own unevenness
      const beat = note.accent ? 1 : note.at % 4 === 0 ? 0.8 : 0.72;
      const arch = 0.15 * ((note.pitch - low) / range) - 0.12 * Math.max(0, (i - top) / notes.length);
      const uneven = 0.05 * (part.chance(note.at)() - 0.5);
      const force = Math.min(1, part.energy(note.at) * part.courtesy(note) * (beat + arch - 0.05 + uneven));
      const begin = part.time(note.at) - at;
      const full = note.length * part.sixteenth;
      const end = next ? part.time(next.at) - at : begin + full;
      let length = full;
      if (!next || next.at > note.at + note.length) length *= note.length > 2 ? 0.94 : 0.82;
      else {
        const bound = Math.abs(next.pitch - note.pitch) <= slurs && !next.accent && next.at % 4 !== 0;
        length = bound ? end - begin : note.length <= 2 ? full * short : end - begin - 0.022;
      }
      return { at: begin, length, pitch: note.pitch, force, slurred };
    });
    return { from: notes[0].at, at, tones };
  });
}
