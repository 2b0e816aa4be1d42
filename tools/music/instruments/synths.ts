/*
 * Makes the synthetic notes: pad and blip fill curves of pitch, effort and level, one value per
 * block of 64 samples, and hand them to a Waves table that plays them into the output. The bass
 * foundation instead computes a plain sine sample by sample.
 */
import { fall, hertz, RATE } from "../sound/filters";
import { Waves } from "../sound/waves";

const saw = new Waves((k, hz, effort) => (1 + (hz / (250 + 2600 * effort)) ** 2) ** -1 / k);
/**
 * The sine factor is the spectrum of a pulse open for 30% of its turn, so the tenth harmonic
 * vanishes.
 */
const pulse = new Waves(
  (k, hz, effort) => (Math.sin(Math.PI * k * 0.3) / k) * (1 + (hz / (500 + 5200 * effort)) ** 4) ** -0.5,
);
const BLOCK = 64;
const TICK = BLOCK / RATE;

/** One note of a pad: strings of a synthesiser that open and close slowly. Left and right drift apart. */
export function pad(pitch: number, length: number, rnd: () => number): [Float32Array, Float32Array] {
  const release = 0.5;
  // The tail lasts four releases, 2 s, by which time the level has fallen to e^-8, about 0.0003,
  // and can be cut.
  const size = Math.ceil((length + 4 * release) / TICK);
  const side = (detune: number): Float32Array => {
    const out = new Float32Array(size * BLOCK);
    const c = {
      block: BLOCK,
      pitch: new Float64Array(size),
      effort: new Float64Array(size),
      level: new Float64Array(size),
    };
    const [slow, from] = [0.13 + 0.1 * rnd(), rnd()];
    for (let i = 0; i < size; i++) {
      const t = i * TICK;
      const wave = Math.sin(2 * Math.PI * (slow * t + from));
      c.pitch[i] = pitch + detune + 0.03 * Math.sin(2 * Math.PI * (0.71 * t + from));
      c.effort[i] = 0.3 + 0.16 * wave;
      c.level[i] = (1 - Math.exp(-t / 0.16)) * (t > length ? Math.exp((length - t) / (release / 2)) : 1);
    }
    saw.play(out, c, rnd());
    for (const level of [0.8, 0.5]) {
      // The shifts add up in the same array, so each must follow the play before it: for 0.07 the
      // three voices sit at +0.07, -0.0105 and -0.091.
      for (let i = 0; i < size; i++) c.pitch[i] -= 1.15 * detune;
      saw.play(out, c, rnd(), level);
    }
    return out;
  };
  return [side(0.07), side(-0.08)];
}

/** A short note of the sequencer: it opens and shuts at once. */
export function blip(pitch: number, force: number): Float32Array {
  const size = Math.ceil(0.75 / TICK);
  const out = new Float32Array(size * BLOCK);
  const c = {
    block: BLOCK,
    pitch: new Float64Array(size),
    effort: new Float64Array(size),
    level: new Float64Array(size),
  };
  for (let i = 0; i < size; i++) {
    const t = i * TICK;
    c.pitch[i] = pitch;
    c.effort[i] = 0.05 + 0.75 * force * Math.exp(-t / 0.07);
    // Three blocks open the note: 0, half, then full level.
    c.level[i] = force * Math.min(1, i / 2) * Math.exp(-t / 0.13);
  }
  pulse.play(out, c, 0);
  return out;
}

/** What lies under a plucked bass: its lowest tone, held as long as the finger stays. */
export function depth(pitch: number, force: number, length: number): Float32Array {
  const out = new Float32Array(Math.ceil((length + 0.15) * RATE));
  const step = (2 * Math.PI * hertz(pitch)) / RATE;
  const fade = fall(1.4);
  const stop = fall(0.02);
  let level = force;
  for (let i = 0; i < out.length; i++) {
    out[i] = level * Math.sin(step * i) * Math.min(1, i / 400);
    // Only the rate of decay changes when the finger lifts; level itself carries on, so there is
    // no step to click.
    level *= i > length * RATE ? stop : fade;
  }
  return out;
}
