const SIZE = 4096;
const SINE = Float64Array.from({ length: SIZE }, (_, i) => Math.sin((2 * Math.PI * i) / SIZE));
const LEVELS = 9;
/** Semitones between two sets of tables. */
const SPACING = 4;
const TOP = 17_000;

/** How strong a harmonic is, by its number, its frequency and the player's effort from 0 to 1. */
export type Spectrum = (harmonic: number, hz: number, effort: number) => number;

/**
 * A periodic sound whose harmonics follow pitch and effort without steps: tables at some pitches and efforts share
 * their phases, so that any mixture of neighbours is a spectrum between them.
 */
export class Waves {
  private readonly tables = new Map<number, Float32Array[]>();

  constructor(
    private readonly spectrum: Spectrum,
    /** Share of a turn by which a harmonic is late; spreads the pulse that all harmonics in step would make. */
    private readonly phase: (harmonic: number) => number = (k) => 0.11 * k * k,
  ) {}

  private at(step: number): Float32Array[] {
    let set = this.tables.get(step);
    if (!set) this.tables.set(step, (set = Array.from({ length: LEVELS }, (_, i) => this.table(step, i))));
    return set;
  }

  private table(step: number, level: number): Float32Array {
    const hz = 440 * 2 ** ((step * SPACING - 69) / 12);
    const sum = new Float64Array(SIZE);
    let power = 0;
    // The next set's pitch must stay clear of mirror tones too.
    for (let k = 1; k * hz * 1.3 < TOP; k++) {
      const a = this.spectrum(k, k * hz, level / (LEVELS - 1));
      if (Math.abs(a) < 1e-5) continue;
      power += a * a;
      const late = Math.round(SIZE * this.phase(k));
      for (let i = 0; i < SIZE; i++) sum[i] += a * SINE[(k * i + late) & (SIZE - 1)];
    }
    return Float32Array.from(sum, (v) => (v * Math.SQRT2) / Math.sqrt(power));
  }

  /** Adds the sound to `out` from control values, one for every `block` samples. */
  play(
    out: Float32Array,
    c: { pitch: Float64Array; effort: Float64Array; level: Float64Array; block: number },
    turn = 0,
    gain = 1,
  ): void {
    const { pitch, effort, level, block } = c;
    let phase = turn * SIZE;
    for (let b = 0; b + 1 < pitch.length; b++) {
      const begin = b * block;
      const end = Math.min(out.length, begin + block);
      if (begin >= end) return;
      let step = 440 * 2 ** ((pitch[b] - 69) / 12);
      const stepEnd = 440 * 2 ** ((pitch[b + 1] - 69) / 12);
      step *= SIZE / 44_100;
      const bend = (stepEnd * (SIZE / 44_100) - step) / block;
      if (level[b] < 1e-5 && level[b + 1] < 1e-5) {
        phase = (phase + step * block) % SIZE;
        continue;
      }
      const place = pitch[b] / SPACING;
      const low = Math.floor(place);
      const high = place - low;
      const force = Math.min(0.9999, Math.max(0, effort[b])) * (LEVELS - 1);
      const soft = Math.floor(force);
      const hard = force - soft;
      const [la, lb] = [this.at(low)[soft], this.at(low)[soft + 1]];
      const [ha, hb] = [this.at(low + 1)[soft], this.at(low + 1)[soft + 1]];
      const wla = (1 - high) * (1 - hard);
      const wlb = (1 - high) * hard;
      const wha = high * (1 - hard);
      const whb = high * hard;
      let g = gain * level[b];
      const rise = (gain * level[b + 1] - g) / block;
      for (let i = begin; i < end; i++) {
        const n = phase | 0;
        const f = phase - n;
        const m = (n + 1) & (SIZE - 1);
        const v =
          wla * (la[n] + f * (la[m] - la[n])) +
          wlb * (lb[n] + f * (lb[m] - lb[n])) +
          wha * (ha[n] + f * (ha[m] - ha[n])) +
          whb * (hb[n] + f * (hb[m] - hb[n]));
        out[i] += g * v;
        g += rise;
        phase += step;
        step += bend;
        if (phase >= SIZE) phase -= SIZE;
      }
    }
  }
}
