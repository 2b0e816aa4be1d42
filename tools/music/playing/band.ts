/*
 * Settles who plays each part, through which effect, how loud and at which place. A musician is a
 * default entry with the piece's own changes laid over it, looked up by piece and part name. The
 * renderer lets him play onto the part's tape, runs the effect on that tape, cuts the lows twice
 * at `from`, scales to `level` and sends a share to the room. Loudness is measured after the
 * effect, so a stronger effect does not by itself lift a part in the mix.
 */
import { amplifier, echo } from "../instruments/electric";
import { woodenBody } from "../instruments/strings";
import * as winds from "../instruments/winds";
import { bandPass, bell, highPass, highShelf, lowPass, RATE, saturate } from "../sound/filters";
import type { Tape } from "../sound/tape";
import { electricPiano, pads, sequencer, strums } from "./chords";
import { drums, strikes } from "./drummers";
import type { Part } from "./part";
import { bass, leads, picks, rings, sings, squeezes } from "./singers";

export interface Musician {
  play: (part: Part) => void;
  /** What the sound goes through before the mixing desk. */
  effect?: (tape: Tape, sixteenth: number) => void;
  /** Loudness beside the lead, LU; place from -1 to 1; share sent into the room, dB. */
  level: number;
  pan: number;
  room: number;
  /** Nothing of it is kept below, Hz. */
  from: number;
}

/**
 * Far below the -60 dB at which the renderer stops feeding the room, so bass and kick stay dry.
 */
const OUTSIDE = -99;
const nylon = { hard: 0.62, damping: 0.13, rings: 5 };
const strummed = { hard: 0.7, damping: 0.17, rings: 2.6 };
const steel = { hard: 0.85, damping: 0.11, rings: 3.5 };

const wood = (tape: Tape): void => {
  tape.each(() => woodenBody);
};

/** The fundamental alone goes deep; a little clipping lets small loudspeakers tell the notes. */
const bassAmplifier = (tape: Tape): void => {
  // Clipping comes first, so that the filters also shape the overtones it adds and the low pass
  // trims the highest of them.
  tape.each(() => (channel) => {
    saturate(channel, 1.6, 0.12);
    highPass(34).run(channel);
    bell(95, 0.8, 2).run(channel);
    bell(260, 0.9, -3).run(channel);
    bell(850, 0.8, 3.5).run(channel);
    lowPass(3800).run(channel);
  });
};

/** In the race the engine fills the middle: the bass stays below it and growls above it. */
const splitBass = (tape: Tape): void => {
  tape.each(() => (channel) => {
    // Saturation and filters work in place, so the growl needs its own copy; without `slice` the
    // low pass below would get samples that are already distorted.
    const growl = saturate(channel.slice(), 9, 0.2);
    highPass(650, 0.8).run(growl);
    highPass(550).run(growl);
    lowPass(2500).run(growl);
    // Run twice for a steeper slope: between about 92 and 650 Hz little is left of either half.
    lowPass(92).run(lowPass(92).run(channel));
    for (let i = 0; i < channel.length; i++) channel[i] = 1.25 * channel[i] + 0.3 * growl[i];
  });
};

/** A small loudspeaker on the bench. */
const smallSpeaker = (tape: Tape): void => {
  const { left, right } = tape;
  tape.each(() => (channel) => {
    highPass(480, 0.9).run(channel);
    saturate(channel, 2.2, 0.15);
    bandPass(1050, 0.5).run(channel);
    bell(1500, 2.5, 5).run(channel);
    lowPass(2300).run(highPass(520).run(channel));
  });
  for (let i = 0; i < left.length; i++) left[i] = right[i] = (left[i] + right[i]) / 2;
};

/** The piano's own amplifier swings the sound from side to side, a whole number of times in a loop. */
const tremolo = (tape: Tape): void => {
  tape.each(() => (channel) => {
    highShelf(1500, 10).run(channel);
    bell(330, 0.8, -2.5).run(channel);
  });
  // Turns per sample, from a rate near 4.4 Hz: a loop of 10.1 s would hold 44.44 turns, gets 44
  // and so swings at 4.36 Hz. A fraction left over would make the swing jump where the loop starts
  // again.
  const turns = Math.round((4.4 * tape.length) / RATE) / tape.length;
  for (let i = 0; i < tape.length; i++) {
    // One side rises as the other falls: at the widest, 1.28 against 0.72.
    const swing = 0.28 * Math.sin(2 * Math.PI * turns * i);
    tape.left[i] *= 1 + swing;
    tape.right[i] *= 1 - swing;
  }
};

/**
 * `level` is a target, not a gain: the renderer aims for `level - 20`, so a part measured at -30
 * with level -4 is raised by 6 dB. If the part plays in the loop, the gain found there serves the
 * intro too.
 */
const BAND: Record<string, Musician> = {
  metal: { play: sings(winds.metal, { slurs: 0, short: 0.8 }), level: 0, pan: 0.1, room: -12, from: 190 },
  metal2: { play: sings(winds.metal2, { slurs: 0, short: 0.85 }), level: -4, pan: 0.4, room: -11, from: 160 },
  radio: {
    play: sings(winds.metal, { slurs: 0, short: 0.85 }),
    effect: smallSpeaker,
    level: -7,
    pan: 0.6,
    room: -17,
    from: 400,
  },
  flauta: { play: sings(winds.flauta, { slurs: 4, short: 0.85 }), level: -2, pan: -0.35, room: -10, from: 300 },
  pife: { play: sings(winds.pife, { slurs: 3, short: 0.8 }), level: -1, pan: 0.3, room: -9, from: 300 },
  assobio: { play: sings(winds.assobio, { slurs: 12, short: 0.95 }), level: -3, pan: 0.1, room: -9, from: 400 },
  sanfona: { play: squeezes(winds.sanfona, { slurs: 5, short: 0.88 }), level: 0, pan: -0.1, room: -12, from: 180 },
  solo: { play: sings(winds.solo, { slurs: 4, short: 0.9 }), level: 0, pan: 0.05, room: -11, from: 190 },
  corda: { play: picks(nylon), effect: wood, level: -2, pan: -0.4, room: -12, from: 90 },
  sino: { play: rings, level: -4, pan: 0.45, room: -8, from: 300 },
  viola: { play: strums(strummed, 52), effect: wood, level: -4.5, pan: -0.45, room: -15, from: 130 },
  teclas: { play: electricPiano(55), effect: tremolo, level: -3, pan: 0.25, room: -13, from: 110 },
  onda: { play: pads(57), level: -9, pan: 0, room: -10, from: 210 },
  arp: { play: sequencer(67, 0.45), level: -8, pan: 0.5, room: -9, from: 300 },
  baixo: {
    play: bass({ hard: 0.3, damping: 0.45, rings: 6, place: 0.22, pickup: true }, 0.32),
    effect: bassAmplifier,
    level: 0,
    pan: 0,
    room: OUTSIDE,
    from: 33,
  },
  k: { play: strikes(drums.k), level: -3, pan: 0, room: OUTSIDE, from: 33 },
  s: { play: strikes(drums.s), level: -4, pan: 0.05, room: -14, from: 110 },
  h: { play: strikes(drums.h), level: -11, pan: 0.35, room: -20, from: 3000 },
  p: { play: strikes(drums.p), level: -7, pan: -0.3, room: -15, from: 75 },
  t: { play: strikes(drums.t), level: -12, pan: 0.5, room: -14, from: 350 },
  g: { play: strikes(drums.g), level: -12, pan: -0.6, room: -12, from: 400 },
  b: { play: strikes(drums.b), level: -8, pan: -0.2, room: -12, from: 500 },
  z: { play: strikes(drums.z), level: -3, pan: 0, room: -22, from: 40 },
  r: { play: strikes(drums.r), level: -8, pan: -0.45, room: -14, from: 900 },
  c: { play: strikes(drums.c, 0.15), level: -7, pan: 0.2, room: -10, from: 500 },
  f: { play: strikes(drums.f), level: -12, pan: 0.55, room: -9, from: 150 },
};

const crunch =
  (drive: number) =>
  (tape: Tape): void =>
    amplifier(tape, drive);

const soaring = (tape: Tape, sixteenth: number): void => {
  // The amplifier goes first, so that the echo repeats finished notes and is not distorted
  // together with the next ones.
  amplifier(tape, 11);
  echo(tape, 3 * sixteenth, 0.24);
};

/** Who plays otherwise in a piece. */
const GUESTS: Record<string, Record<string, Partial<Musician>>> = {
  corrida: {
    solo: { play: leads, effect: soaring, from: 330 },
    corda: { play: picks(steel), effect: crunch(1.6), from: 330, pan: 0.55, level: -4 },
    viola: { play: strums(steel, 64), effect: crunch(0.45), from: 330 },
    baixo: {
      play: bass({ hard: 0.8, damping: 0.35, rings: 6, place: 0.13, pickup: true }, 0.6),
      effect: splitBass,
      level: -1,
    },
  },
  garagem: {
    s: { play: strikes(drums.rim), level: -6 },
    h: { level: -7 },
    f: { level: -10 },
    b: { level: -13 },
    p: { level: -10 },
  },
  cidade: {
    solo: { effect: (tape, sixteenth) => echo(tape, 3 * sixteenth, 0.2), level: 1 },
    k: { level: -2 },
    c: { level: -6 },
  },
};

/**
 * The merge is shallow: a guest entry replaces whole fields and inherits the rest, as `corda` in
 * `corrida` gets a new `play` and `effect` but keeps its room of -12. A piece without guests gets
 * the defaults. The part needs an entry in `BAND`, or there is no `play` to call.
 */
export const musician = (piece: string, part: string): Musician => ({ ...BAND[part], ...GUESTS[piece]?.[part] });
