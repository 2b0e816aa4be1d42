import { RATE } from "../sound/filters";
import { random } from "../sound/random";
import { Tape } from "../sound/tape";
import { BAR, type Hit, type Note, type Score } from "../score/notation";

/** Milliseconds that players are late, always the same: on the four sixteenths of a beat, and some of them alone. */
const FEEL: Record<string, { beat: [number, number, number, number]; alone: Record<string, number> }> = {
  titulo: { beat: [0, 2, -5, -10], alone: { s: 4, baixo: 3 } },
  garagem: { beat: [0, 10, 1, 8], alone: { s: 6, baixo: 5, assobio: 6, k: 2 } },
  corrida: { beat: [0, -2, 0, -3], alone: { s: -2 } },
  cidade: { beat: [0, 3, -4, -9], alone: { r: 2, s: 3, baixo: 2 } },
};
/** How much a band gives in each kind of section; the way back ends as the intro does. */
const ENERGY: Record<string, number> = { I: 0.93, A: 0.88, "A'": 0.92, B: 1, 'A"': 0.92, K: 0.87, "B'": 1.05, R: 0.93 };
/** Nobody repeats himself to the millisecond. */
const STRAY = 0.0025;

/** Intro or loop of a piece: a score of its own on a tape of exact length. */
export interface Stretch {
  score: Score;
  bars: number;
  /** Samples. */
  length: number;
  loops: boolean;
}

/** What one musician needs: his notes, the others', and somewhere to record. */
export class Part {
  readonly tape: Tape;
  readonly notes: Note[];
  readonly hits: Hit[];
  readonly sixteenth: number;
  private readonly late: number[];

  constructor(
    readonly name: string,
    readonly stretch: Stretch,
    readonly pan: number,
  ) {
    const { score, bars, length, loops } = stretch;
    this.tape = new Tape(length, loops);
    this.notes = score.notes[name] ?? [];
    this.hits = score.hits[name] ?? [];
    this.sixteenth = length / RATE / (bars * BAR);
    const feel = FEEL[score.name];
    this.late = [0, 1, 2, 3].map((i) => ((feel?.beat[i] ?? 0) + (feel?.alone[name] ?? 0)) / 1000);
  }

  /** Chance that repeats with the distance to the end: the last bars of intro and loop are played alike. */
  chance(at: number, what = ""): () => number {
    return random(`${this.name}${what}${this.stretch.bars * BAR - at}`);
  }

  energy(at: number): number {
    const section = this.stretch.score.sections.findLast((s) => s.bar * BAR <= at);
    return ENERGY[section?.name ?? ""] ?? 1;
  }

  /** Whoever plays beside the tune leaves it room. */
  courtesy({ at, length }: Note): number {
    const before = RANKS.slice(0, Math.max(0, RANKS.indexOf(this.name)));
    return sounding(this.stretch.score, before, at, length).length ? 0.78 : 1;
  }

  /** When somebody with hands plays what is written for `at`, s. */
  time(at: number): number {
    return at * this.sixteenth + this.late[Math.floor(at) % 4] + STRAY * (2 * this.chance(at, "time")() - 1);
  }
}

/** Who carries the tune before whom; the first ones mind the harmony. */
const RANKS = ["metal", "assobio", "solo", "sanfona", "flauta", "pife", "metal2", "corda", "radio", "sino"];
const LEADS = RANKS.slice(0, 6);

/** Notes of the given parts that sound in some place. */
const sounding = ({ notes }: Score, names: string[], at: number, length: number): Note[] =>
  names.flatMap((name) => notes[name] ?? []).filter((n) => n.at < at + length && n.at + n.length > at);

export const melodyAt = (score: Score, at: number, length: number): number[] =>
  sounding(score, LEADS, at, length).map((n) => n.pitch);

/** A chord without the tones that would rub against the melody by a semitone, in whatever octave above it. */
export const clearOf = (melody: number[], tones: number[]): number[] =>
  tones.filter((t) => melody.every((m) => Math.abs(m - t) !== 1 && (m - t) % 12 !== 1));
