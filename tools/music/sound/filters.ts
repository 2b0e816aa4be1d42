export const RATE = 44_100;
export const hertz = (pitch: number): number => 440 * 2 ** ((pitch - 69) / 12);
export const decibel = (db: number): number => 10 ** (db / 20);
/** Factor a sample for a fall to 1/e within `seconds`. */
export const fall = (seconds: number): number => Math.exp(-1 / (seconds * RATE));

/** A filter of second order; it keeps its state from block to block. */
export class Biquad {
  private x1 = 0;
  private x2 = 0;
  private y1 = 0;
  private y2 = 0;

  constructor(
    private readonly b0: number,
    private readonly b1: number,
    private readonly b2: number,
    private readonly a1: number,
    private readonly a2: number,
  ) {}

  step(x: number): number {
    const y = this.b0 * x + this.b1 * this.x1 + this.b2 * this.x2 - this.a1 * this.y1 - this.a2 * this.y2;
    this.x2 = this.x1;
    this.x1 = x;
    this.y2 = this.y1;
    this.y1 = y;
    return y;
  }

  run(buffer: Float32Array): Float32Array {
    for (let i = 0; i < buffer.length; i++) buffer[i] = this.step(buffer[i]);
    return buffer;
  }
}

function biquad(hz: number, q: number, make: (c: number, alpha: number) => number[]): Biquad {
  const w = (2 * Math.PI * Math.min(hz, 0.47 * RATE)) / RATE;
  const [b0, b1, b2, a0, a1, a2] = make(Math.cos(w), Math.sin(w) / (2 * q));
  return new Biquad(b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
}

export const lowPass = (hz: number, q = Math.SQRT1_2): Biquad =>
  biquad(hz, q, (c, a) => [(1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a]);

export const highPass = (hz: number, q = Math.SQRT1_2): Biquad =>
  biquad(hz, q, (c, a) => [(1 + c) / 2, -1 - c, (1 + c) / 2, 1 + a, -2 * c, 1 - a]);

/** Peak gain 1. */
export const bandPass = (hz: number, q: number): Biquad => biquad(hz, q, (c, a) => [a, 0, -a, 1 + a, -2 * c, 1 - a]);

export const bell = (hz: number, q: number, db: number): Biquad =>
  biquad(hz, q, (c, a) => {
    const g = 10 ** (db / 40);
    return [1 + a * g, -2 * c, 1 - a * g, 1 + a / g, -2 * c, 1 - a / g];
  });

export const highShelf = (hz: number, db: number): Biquad =>
  biquad(hz, Math.SQRT1_2, (c, a) => {
    const g = 10 ** (db / 40);
    const s = 2 * Math.sqrt(g) * a;
    return [
      g * (g + 1 + (g - 1) * c + s),
      -2 * g * (g - 1 + (g + 1) * c),
      g * (g + 1 + (g - 1) * c - s),
      g + 1 - (g - 1) * c + s,
      2 * (g - 1 - (g + 1) * c),
      g + 1 - (g - 1) * c - s,
    ];
  });

/** Frequency, time constant and strength of one way in which a thing rings. */
export type Mode = readonly [hz: number, seconds: number, strength: number];

/** A body that rings when a signal strikes it; the sound lasts until it has died away, or as long as asked. */
export function resonate(input: Float32Array, modes: readonly Mode[], length?: number): Float32Array {
  const longest = Math.max(...modes.map(([, seconds]) => seconds));
  const out = new Float32Array(length ?? input.length + Math.ceil(longest * 7 * RATE));
  for (const [hz, seconds, strength] of modes) {
    const w = (2 * Math.PI * hz) / RATE;
    if (w > 2.9) continue;
    const r = fall(seconds);
    const a1 = 2 * r * Math.cos(w);
    const a2 = -r * r;
    const gain = strength * Math.sin(w) * r;
    let y1 = 0;
    let y2 = 0;
    for (let i = 0; i < out.length; i++) {
      const y = (i && i <= input.length ? gain * input[i - 1] : 0) + a1 * y1 + a2 * y2;
      y2 = y1;
      y1 = y;
      out[i] += y;
    }
  }
  return out;
}

/** Soft clipping without the mirror tones that plain `tanh` leaves: the mean of the curve between two samples. */
export function saturate(buffer: Float32Array, drive: number, bias = 0): Float32Array {
  const area = (x: number): number => Math.abs(x) + Math.log1p(Math.exp(-2 * Math.abs(x))) - Math.LN2;
  const rest = Math.tanh(bias);
  let before = bias;
  let areaBefore = area(before);
  for (let i = 0; i < buffer.length; i++) {
    const x = drive * buffer[i] + bias;
    const a = area(x);
    const step = x - before;
    buffer[i] = (Math.abs(step) > 1e-5 ? (a - areaBefore) / step : Math.tanh((x + before) / 2)) - rest;
    before = x;
    areaBefore = a;
  }
  return buffer;
}
