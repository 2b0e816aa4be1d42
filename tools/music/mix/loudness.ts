import { Biquad, RATE } from "../sound/filters";

/** The ear hears less of the bass and more of the treble: the two filters of ITU-R BS.1770 at 44.1 kHz. */
const ear = (): Biquad[] => [
  new Biquad(1.530841230050348, -2.650979995154729, 1.169079079921587, -1.66365511325602, 0.712595428073225),
  new Biquad(1, -2, 1, -1.989169673629796, 0.989199035787039),
];
const STEP = Math.round(0.1 * RATE);

const level = (power: number): number => -0.691 + 10 * Math.log10(Math.max(power, 1e-12));
const mean = (list: number[]): number => list.reduce((a, b) => a + b, 0) / Math.max(1, list.length);

/** Power of both channels in steps of 0.1 s, as the ear weighs it. */
function powers(channels: readonly Float32Array[]): number[] {
  const out = new Array<number>(Math.floor(channels[0].length / STEP)).fill(0);
  for (const channel of channels) {
    const [a, b] = ear();
    for (let s = 0; s < out.length; s++) {
      let sum = 0;
      for (let i = s * STEP; i < (s + 1) * STEP; i++) sum += b.step(a.step(channel[i])) ** 2;
      out[s] += sum / STEP;
    }
  }
  return out;
}

/** Loudness over the last `seconds` at every 0.1 s, LUFS. */
export function loudnessCurve(channels: readonly Float32Array[], seconds = 0.4): number[] {
  const steps = powers(channels);
  const n = Math.round(seconds * 10);
  return steps.slice(n - 1).map((_, i) => level(mean(steps.slice(i, i + n))));
}

/** Loudness of a whole piece without its pauses, LUFS. */
export function loudness(channels: readonly Float32Array[]): number {
  const blocks = loudnessCurve(channels).map((l) => 10 ** ((l + 0.691) / 10));
  const loud = blocks.filter((p) => level(p) > -70);
  const gate = level(mean(loud)) - 10;
  return level(mean(loud.filter((p) => level(p) > gate)));
}

/** Weights that give the value between two samples at quarters of the way. */
const BETWEEN = [0.25, 0.5, 0.75].map((part) =>
  Array.from({ length: 16 }, (_, i) => {
    const x = i - 7 - part;
    return (Math.sin(Math.PI * x) / (Math.PI * x)) * Math.cos((Math.PI * x) / 17) ** 2;
  }),
);

/** Highest value of the wave that the samples describe, also between them, about each sample. */
export function truePeaks(channel: Float32Array): Float32Array {
  const out = new Float32Array(channel.length);
  for (let i = 0; i < channel.length; i++) {
    let top = Math.abs(channel[i]);
    // Only near high samples can the wave between them matter
    if (top > 0.4 && i > 7 && i + 8 < channel.length)
      for (const weights of BETWEEN) {
        let v = 0;
        for (let j = 0; j < 16; j++) v += weights[j] * channel[i - 7 + j];
        top = Math.max(top, Math.abs(v));
      }
    out[i] = top;
  }
  return out;
}
