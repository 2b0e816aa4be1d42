import { readFileSync } from "node:fs";
import { join } from "node:path";
import { MUS_FAIXAS } from "../../src/audio/music/music-state";
import { loudness } from "./mix/loudness";
import { glue, limit, round } from "./mix/master";
import { reverberate, type Room } from "./mix/room";
import { musician } from "./playing/band";
import { Part, type Stretch } from "./playing/part";
import { BAR, readScore, type Score } from "./score/notation";
import { decibel, highPass, RATE } from "./sound/filters";
import { Tape } from "./sound/tape";

export const PIECES = ["titulo", "garagem", "corrida", "cidade", "vitoria", "derrota"] as const;
export const LOUDNESS = -16;
/** A sting ends a race, and has to be heard over its engines at the music's own gain. */
export const STING_LOUDNESS = -8;
/** Coding adds a little to peaks: the file itself stays under -1 dB. */
const CEILING = decibel(-3);
/** A sting rings for so long, and fades at the end, s. */
const STING = 4.6;
const STING_FADE = 0.4;
/** The end of the loop is laid over the end of the intro, and its beginning follows it once more, s. */
const SEAM = 0.25;
const FADE = 0.1;

const ROOMS: Record<string, Room> = {
  titulo: { fades: [0.2, 0.19, 0.11], wall: 0.012 },
  garagem: { fades: [0.17, 0.2, 0.1], wall: 0.008 },
  corrida: { fades: [0.1, 0.14, 0.1], wall: 0.009 },
  cidade: { fades: [0.26, 0.3, 0.17], wall: 0.019 },
};

export interface Rendering {
  score: Score;
  left: Float32Array;
  right: Float32Array;
  /** Samples. */
  begin: number;
  end: number;
  /** Each part alone as it stands in the mix, of the loop. */
  stems: Map<string, Tape>;
}

export const scoreOf = (name: string): Score =>
  readScore(readFileSync(join(import.meta.dirname, "score/pieces", `${name}.txt`), "utf8"));

/** A part of the bars as a score of its own. */
function cut(score: Score, from: number, bars: number): Score {
  const [begin, end] = [from * BAR, (from + bars) * BAR];
  const inside = <T extends { at: number }>(list: T[]): T[] =>
    list.filter((x) => x.at >= begin && x.at < end).map((x) => ({ ...x, at: x.at - begin }));
  const every = <T extends { at: number }>(parts: Record<string, T[]>): Record<string, T[]> =>
    Object.fromEntries(Object.entries(parts).map(([name, list]) => [name, inside(list)]));
  return {
    ...score,
    sections: score.sections
      .filter((s) => s.bar >= from && s.bar < from + bars)
      .map((s) => ({ ...s, bar: s.bar - from })),
    chords: inside(score.chords),
    notes: every(score.notes),
    hits: every(score.hits),
  };
}

function stretches(score: Score): Stretch[] {
  const { introBars, loopBars } = score;
  const { ini, fim } = MUS_FAIXAS[score.name] ?? {};
  if (!ini || !fim) {
    // A sting rings on after its bars
    const length = Math.round(STING * RATE);
    return [{ score, bars: (STING * score.bpm) / 240, length, loops: false }];
  }
  const begin = Math.round(ini * RATE);
  return [
    { score: cut(score, 0, introBars), bars: introBars, length: begin, loops: false },
    { score: cut(score, introBars, loopBars), bars: loopBars, length: Math.round(fim * RATE) - begin, loops: true },
  ];
}

interface Mix {
  dry: Tape;
  stems: Map<string, Tape>;
}

/** All parts, each as loud as it should be beside the lead; the loop tells how much that takes. */
function record(stretch: Stretch, gains: Map<string, number>): Mix {
  const { score, length, loops } = stretch;
  const dry = new Tape(length, loops);
  const room = new Tape(length, loops);
  const stems = new Map<string, Tape>();
  for (const name of [...Object.keys(score.notes), ...Object.keys(score.hits)]) {
    const who = musician(score.name, name);
    const part = new Part(name, stretch, who.pan);
    if (!part.notes.length && !part.hits.length) continue;
    who.play(part);
    who.effect?.(part.tape, part.sixteenth);
    part.tape.each(() => (channel) => highPass(who.from).run(highPass(who.from).run(channel)));
    let gain = gains.get(name);
    if (gain === undefined) gains.set(name, (gain = decibel(who.level - 20 - loudness(part.tape.channels))));
    part.tape.scale(gain);
    dry.mix(part.tape);
    if (who.room > -60) room.mix(part.tape, decibel(who.room));
    stems.set(name, part.tape);
  }
  reverberate(room, ROOMS[score.name] ?? ROOMS.titulo);
  dry.mix(room);
  stems.set("room", room);
  return { dry, stems };
}

function assemble(intro: Tape, loop: Tape): [Float32Array, Float32Array] {
  const seam = Math.round(SEAM * RATE);
  const fade = FADE * RATE;
  const [left, right] = intro.channels.map((start, side) => {
    const circle = loop.channels[side];
    const out = new Float32Array(start.length + circle.length + seam);
    out.set(start);
    for (let i = 0; i < seam; i++) {
      const at = start.length - seam + i;
      const part = Math.min(1, i / fade);
      out[at] += part * (circle[circle.length - seam + i] - out[at]);
    }
    out.set(circle, start.length);
    out.set(circle.subarray(0, seam), start.length + circle.length);
    return out;
  });
  return [left, right];
}

/** Brings intro and loop to their loudness together; the loop tells how much that takes. */
function master(tapes: Tape[], sting: boolean): void {
  const level = (): void => {
    const gain = decibel((sting ? STING_LOUDNESS : LOUDNESS) - loudness(tapes.at(-1)!.channels));
    for (const tape of tapes) tape.scale(gain);
  };
  level();
  for (const tape of tapes) {
    tape.each(() => (channel) => highPass(33).run(channel));
    glue(tape, -15);
  }
  // Holding peaks down costs a little loudness
  for (let i = 0; i < 3; i++) {
    level();
    for (const tape of tapes) {
      if (sting) round(tape);
      limit(tape, CEILING);
    }
  }
}

export function render(name: string): Rendering {
  const score = scoreOf(name);
  const parts = stretches(score);
  const gains = new Map<string, number>();
  // The loop first: it sets the levels of the parts
  const mixes = parts
    .toReversed()
    .map((stretch) => record(stretch, gains))
    .toReversed();
  const tapes = mixes.map((mix) => mix.dry);
  master(tapes, parts.length === 1);
  const { stems } = mixes.at(-1)!;
  if (tapes.length > 1) {
    const begin = tapes[0].length;
    const [left, right] = assemble(tapes[0], tapes[1]);
    return { score, left, right, begin, end: begin + tapes[1].length, stems };
  }
  const [left, right] = tapes[0].channels;
  const fade = STING_FADE * RATE;
  for (const c of [left, right]) for (let i = 0; i < fade; i++) c[c.length - 1 - i] *= i / fade;
  return { score, left, right, begin: 0, end: left.length, stems };
}
