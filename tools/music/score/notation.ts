/** A melody's or bass line's note. Times are in sixteenths from the start of the piece. */
export interface Note {
  at: number;
  length: number;
  pitch: number;
  accent: boolean;
}

/** One sign of a rhythm line; `length` reaches to the next sign. */
export interface Hit {
  at: number;
  length: number;
  sign: string;
}

export interface Chord {
  at: number;
  length: number;
  name: string;
}

export interface Section {
  name: string;
  /** First bar and number of bars. */
  bar: number;
  bars: number;
}

export interface Score {
  name: string;
  bpm: number;
  introBars: number;
  loopBars: number;
  key: string;
  sections: Section[];
  chords: Chord[];
  /** Parts that play notes, and parts that play rhythms. */
  notes: Record<string, Note[]>;
  hits: Record<string, Hit[]>;
}

export const BAR = 16;
/**
 * Accent, sharp or flat, letter or rest `z`, octave marks, length in sixteenths, tie. The sticky
 * flag makes the reading stop at the first sign that fits nothing.
 */
const NOTE = /(>?)([\^_]?)([A-Ga-gz])([,']*)(\d+)(-?)/gy;
const STEPS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
const SINGERS = new Set("metal metal2 radio flauta assobio corda solo sino sanfona pife baixo".split(" "));
const OCTAVES: Record<string, number> = { baixo: -3, assobio: 1 };

/** Bars of a part, one string each; an absent one is silent. */
type Bars = (string | undefined)[];

interface Block {
  bars: number;
  parts: Map<string, Bars>;
}

/** `X...|.... 8:XXXX`: bars from the first on, then replacements from a given bar on. */
function writeBars(part: string, text: string, bars: number, old: Bars = []): Bars {
  const out: Bars = Array.from({ length: bars }, (_, i) => old[i]);
  // Splits only before a number with a colon, so the spaces between chord names survive.
  for (const piece of text.split(/\s+(?=\d+:)/)) {
    const [, from, content] = piece.match(/^(?:(\d+):)?(.*)$/)!;
    // Without a number the bars fill the whole section: two rhythm bars in a section of eight are
    // played four times, while a singer's two leave the other six silent.
    const given = content.split("|");
    // `8:` is counted from one and writes index 7; what reaches past the section's end is dropped.
    if (from) for (let i = 0; i < given.length && +from - 1 + i < bars; i++) out[+from - 1 + i] = given[i];
    else for (let i = 0; i < bars; i++) out[i] = SINGERS.has(part) ? given[i] : given[i % given.length];
  }
  return out;
}

function readNotes(part: string, bars: Bars): Note[] {
  const notes: Note[] = [];
  // The last note while its tie is open. It lives outside the loop over bars, so that a tie can
  // cross a bar line; a silent bar, a rest or a note without `-` closes it.
  let tied: Note | null = null;
  bars.forEach((text, bar) => {
    if (!text) {
      tied = null;
      return;
    }
    let at = bar * BAR;
    let end = 0;
    for (const m of text.matchAll(NOTE)) {
      if (m.index !== end) break;
      end = m.index + m[0].length;
      const [, accent, sign, letter, octave, digits, tie] = m;
      const length = +digits;
      if (letter === "z") tied = null;
      else {
        const upper = letter.toUpperCase();
        const shift = [...octave].reduce((sum, c) => sum + (c === "'" ? 1 : -1), letter === upper ? 0 : 1);
        const half = sign === "^" ? 1 : sign === "_" ? -1 : 0;
        // For `baixo`, `c,` has the shift 1 - 1 = 0 and gives 60 + 0 + 12 * (0 - 3) = 24.
        const pitch = 60 + STEPS[upper] + half + 12 * (shift + (OCTAVES[part] ?? 0));
        // `C4-C4` becomes one note of 8; a tie to another pitch begins a new note.
        if (tied && tied.pitch === pitch) tied.length += length;
        else notes.push((tied = { at, length, pitch, accent: accent !== "" }));
        if (!tie) tied = null;
      }
      at += length;
    }
    // An unreadable sign leaves `end` short of the text, and a bar must add up to exactly 16:
    // `C4D4` has 8 and throws.
    if (end !== text.length || at !== (bar + 1) * BAR)
      throw new Error(`${part}, bar ${bar + 1}: ${text} has ${at - bar * BAR} sixteenths`);
  });
  return notes;
}

function readHits(part: string, bars: Bars): Hit[] {
  const hits: Hit[] = [];
  const ends = bars.length * BAR;
  bars.forEach((text = "................", bar) => {
    if (text.length !== BAR) throw new Error(`${part}, bar ${bar + 1}: ${text} has ${text.length} signs`);
    // A chord held with L ends where its part falls silent.
    for (let i = 0; i < BAR; i++) if (text[i] !== ".") hits.push({ at: bar * BAR + i, length: 0, sign: text[i] });
  });
  hits.forEach((hit, i) => {
    // A hit at 28 with its next at 50 gets 4 if the bar from 32 on is absent. A written bar of
    // dots isn't absent and lets it last.
    const silent = bars.findIndex((text, bar) => bar * BAR > hit.at && !text);
    hit.length = Math.min(hits[i + 1]?.at ?? ends, silent < 0 ? ends : silent * BAR) - hit.at;
  });
  return hits;
}

const readChords = (bars: Bars): Chord[] =>
  bars.flatMap((text = "", bar) => {
    const names = text.split(" ").filter(Boolean);
    if (!names.length) throw new Error(`bar ${bar + 1} has no chord`);
    // Names share the bar evenly: two get 8 each, three begin at 0, 5.33 and 10.67.
    const length = BAR / names.length;
    return names.map((name, i) => ({ at: bar * BAR + i * length, length, name }));
  });

/** Reads a piece: a head line, then sections, each of which may begin as a copy of an earlier one. */
export function readScore(text: string): Score {
  const [head, ...lines] = text.trim().split("\n");
  const [name, bpm, form, key] = head.split(" ");
  const [introBars, loopBars] = form.split("+").map(Number);
  const blocks = new Map<string, Block>();
  const sections: Section[] = [];
  let block!: Block;
  let bar = 0;
  for (const line of lines) {
    const title = line.match(/^\[(\S+) (\d+)(?: =(\S+))?\]$/);
    if (title) {
      const bars = +title[2];
      const model = title[3] ? blocks.get(title[3])! : { parts: new Map<string, Bars>() };
      // A shorter copy loses the model's last bars; in a longer one the added bars stay silent
      // until a line writes them.
      const parts = new Map([...model.parts].map(([part, old]) => [part, old.slice(0, bars)]));
      // Section names must differ: bars are looked up by name after the last line, so a repeated
      // name would put the later block in both places.
      blocks.set(title[1], (block = { bars, parts }));
      sections.push({ name: title[1], bar, bars });
      bar += bars;
    } else {
      const [, part, content] = line.match(/^(\S+) (.+)$/)!;
      block.parts.set(part, writeBars(part, content, block.bars, block.parts.get(part)));
    }
  }
  // A form of `4+16` needs sections of 20 bars in all.
  if (bar !== introBars + loopBars) throw new Error(`${name}: ${bar} bars, not ${form}`);

  const used = new Set([...blocks.values()].flatMap((b) => [...b.parts.keys()]));
  const whole = (part: string): Bars =>
    sections.flatMap((s) => Array.from({ length: s.bars }, (_, i) => blocks.get(s.name)!.parts.get(part)?.[i]));
  const score: Score = { name, bpm: +bpm, introBars, loopBars, key, sections, chords: [], notes: {}, hits: {} };
  for (const part of used)
    if (part === "ch") score.chords = readChords(whole(part));
    else if (SINGERS.has(part)) score.notes[part] = readNotes(part, whole(part));
    else score.hits[part] = readHits(part, whole(part));
  return score;
}
