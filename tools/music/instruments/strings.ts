import { bandPass, hertz, RATE } from "../sound/filters";

export interface Pluck {
  pitch: number;
  force: number;
  /** 0 the ball of a thumb, 1 a hard pick. */
  hard: number;
  /** How much treble the string loses at every turn, from 0 to 1: a thick one more. */
  damping: number;
  /** Seconds until it has lost 60 dB. */
  rings: number;
  /** A pickup that hears how fast the string moves, not how hard it pulls: each harmonic weaker than the one before. */
  pickup?: boolean;
  /** Where it is plucked, as a share of its length. */
  place?: number;
  /** The hand stops it after so many seconds, within so many. */
  until: number;
  stop?: number;
}

/** A string: what the finger put in runs up and down it, weaker and duller at every turn. */
export function pluck(p: Pluck, rnd: () => number): Float32Array {
  const hz = hertz(p.pitch);
  const stop = p.stop ?? 0.03;
  const out = new Float32Array(Math.ceil(Math.min(p.rings * 0.8, p.until + 7 * stop) * RATE));
  const period = RATE / hz;
  const push = strike(p, period, rnd);
  // A string swings in two directions; across the top it is a hair higher and dies sooner.
  swing(out, push, period, p, 0.72, p.rings);
  swing(out, push, period * 0.9994, p, 0.36, p.rings * 0.45);
  return out;
}

function strike({ force, hard, pickup, place = 0.17 }: Pluck, period: number, rnd: () => number): Float32Array {
  const push = new Float32Array(Math.ceil(period * (pickup ? 4 : 1.5)) + 64);
  // The finger lets go within a moment that is the shorter the harder it is
  const corner = 180 + 7200 * hard * force;
  const a = 1 - Math.exp((-2 * Math.PI * corner) / RATE);
  const width = Math.min(period / 2, RATE / (1.2 * corner));
  let y1 = 0;
  let y2 = 0;
  for (let i = 0; i < push.length; i++) {
    const x = (i < width ? period / width / 7 : 0) + (i < period ? 0.22 * (2 * rnd() - 1) : 0);
    y1 += a * (x - y1);
    y2 += a * (y1 - y2);
    push[i] = y2;
  }
  const slow = 1 - Math.exp(-2 * Math.PI * (1.3 / period));
  if (pickup)
    for (let i = 0, y = 0; i < push.length; i++) {
      y += slow * (push[i] - y);
      push[i] = 2 * y;
    }
  const back = Math.round(period * place);
  for (let i = push.length - 1; i >= back; i--) push[i] -= push[i - back];
  return push;
}

function swing(out: Float32Array, push: Float32Array, period: number, p: Pluck, gain: number, rings: number): void {
  const d = p.damping;
  const turns = RATE / period;
  const keep = 10 ** (-3 / (turns * rings));
  const stopped = 10 ** (-3 / (turns * (p.stop ?? 0.03) * 3));
  // The filter that dulls the string also holds it up
  const way = period - d / (1 - d);
  let whole = Math.floor(way - 0.1);
  let rest = way - whole;
  if (rest > 1.1) {
    whole++;
    rest--;
  }
  const c = (1 - rest) / (1 + rest);
  const line = new Float32Array(whole);
  const end = Math.floor(p.until * RATE);
  // A finger needs a moment to close on a string; a sudden stop would click
  const closing = 0.4 * (p.stop ?? 0.03) * RATE;
  let at = 0;
  let before = 0;
  let x1 = 0;
  let y1 = 0;
  for (let i = 0; i < out.length; i++) {
    const back = line[at];
    const dull = (1 - d) * back + d * before;
    before = dull;
    const y = c * dull + x1 - c * y1;
    x1 = dull;
    y1 = y;
    const hold = i < end ? keep : keep + (stopped - keep) * Math.min(1, (i - end) / closing);
    const now = (i < push.length ? push[i] : 0) + hold * y;
    line[at] = now;
    if (++at === whole) at = 0;
    out[i] += gain * now;
  }
}

/** Air and wood of a guitar: frequency, sharpness, strength. */
const BODY = [
  [104, 9, 0.9],
  [207, 11, 1.3],
  [388, 12, 0.7],
  [532, 12, 0.6],
  [1130, 5, 0.5],
  [2600, 2, 0.45],
];

/** What the body adds to the strings. */
export function woodenBody(strings: Float32Array): void {
  const out = strings.slice();
  for (const [hz, q, strength] of BODY) {
    const mode = bandPass(hz, q);
    for (let i = 0; i < out.length; i++) out[i] += strength * mode.step(strings[i]);
  }
  strings.set(out);
}
