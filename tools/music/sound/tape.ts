import { RATE } from "./filters";

/** What a looping piece plays before it counts, so that filters and echoes are in full swing where it begins, s. */
const RUN_UP = 4;

/** Two channels of sound. On a looping tape what rings past the end is heard at the beginning. */
export class Tape {
  readonly left: Float32Array;
  readonly right: Float32Array;

  constructor(
    readonly length: number,
    readonly loops: boolean,
  ) {
    this.left = new Float32Array(length);
    this.right = new Float32Array(length);
  }

  get channels(): [Float32Array, Float32Array] {
    return [this.left, this.right];
  }

  /** Adds a sound that begins at a time in seconds, placed from -1 (left) to 1. */
  add(sound: Float32Array, seconds: number, gain = 1, pan = 0): void {
    const turn = ((pan + 1) * Math.PI) / 4;
    this.addTo(this.left, sound, seconds, gain * Math.cos(turn) * Math.SQRT2);
    this.addTo(this.right, sound, seconds, gain * Math.sin(turn) * Math.SQRT2);
  }

  private addTo(channel: Float32Array, sound: Float32Array, seconds: number, gain: number): void {
    if (gain < 1e-6) return;
    const { length } = this;
    let at = Math.round(seconds * RATE);
    let i = 0;
    if (this.loops) at = ((at % length) + length) % length;
    else if (at < 0) {
      i = -at;
      at = 0;
    }
    while (i < sound.length) {
      const end = Math.min(sound.length, i + length - at);
      for (; i < end; i++, at++) channel[at] += gain * sound[i];
      if (!this.loops) return;
      at = 0;
    }
  }

  mix(other: Tape, gain = 1): void {
    for (const side of ["left", "right"] as const) {
      const [to, from] = [this[side], other[side]];
      for (let i = 0; i < to.length; i++) to[i] += gain * from[i];
    }
  }

  scale(gain: number): void {
    for (const c of this.channels) for (let i = 0; i < c.length; i++) c[i] *= gain;
  }

  /** Runs both channels through an effect that remembers; on a loop it remembers the end when it begins. */
  through(effect: (channels: [Float32Array, Float32Array]) => void): this {
    if (!this.loops) {
      effect(this.channels);
      return this;
    }
    const before = Math.min(this.length, RUN_UP * RATE);
    const run = this.channels.map((c) => {
      const long = new Float32Array(before + c.length);
      long.set(c.subarray(c.length - before));
      long.set(c, before);
      return long;
    }) as [Float32Array, Float32Array];
    effect(run);
    this.left.set(run[0].subarray(before));
    this.right.set(run[1].subarray(before));
    return this;
  }

  /** The same effect for each channel alone. */
  each(effect: () => (channel: Float32Array) => void): this {
    return this.through((channels) => {
      for (const c of channels) effect()(c);
    });
  }
}
