import { bandPass, highPass, RATE } from "../sound/filters";
import type { Waves } from "../sound/waves";
import { burst } from "./skins";

/** A note as it is sung or blown; times in seconds from the phrase's first one. */
export interface Tone {
  at: number;
  length: number;
  pitch: number;
  /** How strongly it is played, 0..1. */
  force: number;
  /** It grows out of the note before without a new attack. */
  slurred: boolean;
}

export interface Breath {
  waves: Waves;
  /** Seconds to full level, to silence, and from one pitch to the next within a slur. */
  attack: number;
  release: number;
  glide: number;
  /** Semitones by which an attack comes from below, and how fast it gets there. */
  scoop?: number;
  scoopTime?: number;
  /** Semitones by which the last note of a phrase sinks as the breath runs out. */
  fall?: number;
  /** Speed, depth in semitones and in level, and the time before it starts. */
  vibrato: { hz: number; depth: number; swell: number; after: number };
  /** How much more a note begins than it goes on, and how much a long one grows. */
  bite: number;
  grow: number;
  /** Effort at force 0 and 1. */
  effort: [number, number];
  /** Noise of the breath round a multiple of the pitch: level, extra at the attack, width. */
  air?: { times: number; level: number; puff: number; q: number };
  /** How loudly the player draws breath before a phrase, where there is time for it. */
  inhales?: number;
  /** More players or reeds: semitones apart, s late, level, how far to the side, and their own kind of sound. */
  twins?: { pitch: number; late: number; level: number; aside: number; waves?: Waves }[];
}

const BLOCK = 32;
const TICK = BLOCK / RATE;
/** Time for the last note to fade. */
const TAIL = 0.5;

export interface Controls {
  pitch: Float64Array;
  effort: Float64Array;
  level: Float64Array;
  puff: Float64Array;
  block: number;
}

/** The player's lungs, lips and hands over one phrase. */
export function controls(tones: Tone[], s: Omit<Breath, "waves">, rnd: () => number): Controls {
  const end = tones.at(-1)!.at + tones.at(-1)!.length + TAIL;
  const size = Math.ceil(end / TICK) + 2;
  const c = { block: BLOCK } as Controls;
  for (const name of ["pitch", "effort", "level", "puff"] as const) c[name] = new Float64Array(size);
  const reach = (seconds: number): number => 1 - Math.exp(-TICK / seconds);
  const [up, down, slide] = [reach(s.attack / 2.5), reach(s.release / 3), reach(s.glide / 2.5)];
  let index = 0;
  let pitch = tones[0].pitch;
  let level = 0;
  let drift = 0;
  let vibrato = 0;
  let turn = rnd();
  let speed = 1;
  for (let i = 0; i < size; i++) {
    const t = i * TICK;
    while (index + 1 < tones.length && t >= tones[index + 1].at) {
      index++;
      if (!tones[index].slurred) pitch = tones[index].pitch;
      speed = 0.96 + 0.08 * rnd();
    }
    const tone = tones[index];
    const age = t - tone.at;
    const sounds = age < tone.length;
    pitch += slide * (tone.pitch - pitch);
    // Nobody holds a tone still: slow wandering, and the vibrato sets in late
    drift += 0.004 * (2 * rnd() - 1) - 0.004 * drift;
    turn += (s.vibrato.hz * speed * TICK) % 1;
    const wide = tone.length > s.vibrato.after * 1.3 && age > s.vibrato.after ? 1 : 0;
    vibrato += (wide - vibrato) * reach(0.16);
    const wave = Math.sin(2 * Math.PI * turn) * vibrato;
    const scoop = tone.slurred ? 0 : (s.scoop ?? 0) * Math.exp(-age / (s.scoopTime ?? 0.03));
    const spent = index === tones.length - 1 ? Math.min(1, Math.max(0, (age - tone.length + 0.05) / 0.15)) : 0;
    c.pitch[i] = pitch - scoop + s.vibrato.depth * wave + 0.5 * drift - (s.fall ?? 0) * spent ** 1.5;

    const bite = tone.slurred ? 0.25 * s.bite : s.bite;
    const long = Math.min(1, Math.max(0, tone.length - 0.35));
    const shape =
      0.85 +
      bite * tone.force * Math.exp(-age / 0.09) +
      s.grow * long * (Math.min(1, age / Math.max(0.3, tone.length)) - 0.4);
    const target = sounds ? (0.35 + 0.65 * tone.force) * shape : 0;
    level += (target > level ? up : down) * (target - level);
    c.level[i] = level * (1 + s.vibrato.swell * wave + drift);
    c.effort[i] =
      s.effort[0] + (s.effort[1] - s.effort[0]) * Math.min(1.15, level) * (1 + 0.4 * s.vibrato.swell * wave);
    c.puff[i] = sounds && !tone.slurred ? Math.exp(-age / 0.03) * tone.force : 0;
  }
  return c;
}

/** Noise in a narrow band that follows the pitch. */
function air(out: Float32Array, c: Controls, { times, level, puff, q }: NonNullable<Breath["air"]>, rnd: () => number) {
  let low = 0;
  let band = 0;
  for (let b = 0; b + 1 < c.pitch.length; b++) {
    const hz = Math.min(9000, times * 440 * 2 ** ((c.pitch[b] - 69) / 12));
    const f = 2 * Math.sin((Math.PI * hz) / RATE);
    const gain = (level * c.level[b] + puff * c.puff[b]) * Math.sqrt(f / q) * 2;
    for (let i = b * BLOCK; i < Math.min(out.length, (b + 1) * BLOCK); i++) {
      const x = 2 * rnd() - 1;
      low += f * band;
      band += f * (x - low - band / q);
      out[i] += gain * (band / q) * 1.7 + gain * 0.06 * x;
    }
  }
}

/** Air drawn in between the lips; the phrase follows after `BREATH_IN` seconds. */
export const BREATH_IN = 0.36;
export const breathIn = (rnd: () => number): Float32Array =>
  highPass(900).run(bandPass(2300, 0.8).run(burst(0.035, 1, rnd, 0.24)));

/** Plays one phrase in one breath; `add` gets every player by himself. */
export function blow(
  tones: Tone[],
  s: Breath,
  rnd: () => number,
  add: (sound: Float32Array, late: number, level: number, aside: number) => void,
): void {
  const c = controls(tones, s, rnd);
  const out = new Float32Array(c.pitch.length * BLOCK);
  s.waves.play(out, c, rnd());
  if (s.air) air(out, c, s.air, rnd);
  const twins = s.twins ?? [];
  const balance = twins.reduce((sum, t) => sum + t.level * t.aside, 0);
  add(out, 0, 1, -balance);
  for (const { pitch, late, level, aside, waves = s.waves } of twins) {
    // His vibrato is not the first one's
    const own = controls(tones, { ...s, vibrato: { ...s.vibrato, hz: s.vibrato.hz * 0.93 } }, rnd);
    for (let i = 0; i < own.pitch.length; i++) own.pitch[i] += pitch;
    const sound = new Float32Array(out.length);
    waves.play(sound, own, rnd());
    add(sound, late, level, aside);
  }
}
