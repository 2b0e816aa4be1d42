// What every layer of an engine's voice is made of.

/** Sine of a phase counted in turns: a parabola with one correction. */
export function sen(x: number): number {
  x -= Math.floor(x);
  if (x > 0.5) x -= 1;
  const y = 8 * x - 16 * x * Math.abs(x);
  return 0.225 * (y * Math.abs(y) - y) + y;
}

/** A cheap hyperbolic tangent. */
export function tanhR(x: number): number {
  if (x > 3) return 1;
  if (x < -3) return -1;
  return (x * (27 + x * x)) / (27 + 9 * x * x);
}

/** Step of a one-pole filter for a time constant in samples, and for a corner frequency in Hz. */
export const passoTau = (amostras: number): number => 1 - Math.exp(-1 / amostras);
export const passoHz = (hz: number, taxa: number): number => 1 - Math.exp((-2 * Math.PI * hz) / taxa);
/** What is left of a decaying value after one sample. */
export const resto = (tau: number, taxa: number): number => Math.exp(-1 / (tau * taxa));

/** A pipe that rings: a delay fed back through a low-pass. */
export class Pente {
  private readonly tubo: Float64Array;
  private readonly g: number;
  private readonly a: number;
  private i = 0;
  private z = 0;

  constructor(amostras: number, g: number, a: number) {
    this.tubo = new Float64Array(Math.max(2, Math.trunc(amostras)));
    this.g = g;
    this.a = a;
  }

  passa(x: number): number {
    const y = this.tubo[this.i];
    this.z += (y - this.z) * this.a;
    this.tubo[this.i] = x + this.g * this.z;
    if (++this.i === this.tubo.length) this.i = 0;
    return y;
  }

  zerar(): void {
    this.tubo.fill(0);
    this.z = 0;
  }
}

/** One-pole low-pass. */
export class PB {
  y = 0;

  passa(x: number, a: number): number {
    this.y += (x - this.y) * a;
    return this.y;
  }

  zerar(): void {
    this.y = 0;
  }
}

/** State-variable filter, as a band-pass; `f` is the frequency coefficient, `q` the damping. */
export class SVF {
  private grave = 0;
  private meio = 0;

  passa(x: number, f: number, q: number): number {
    this.grave += f * this.meio;
    this.meio += f * (x - this.grave - q * this.meio);
    return this.meio;
  }

  zerar(): void {
    this.grave = 0;
    this.meio = 0;
  }
}

/** Metal that was struck: rings at `hz` for about `tau` seconds. */
export class Sino {
  private readonly a: number;
  private readonly b: number;
  private readonly g: number;
  private y1 = 0;
  private y2 = 0;

  constructor(taxa: number, hz: number, tau: number) {
    const r = resto(tau, taxa);
    const w = (2 * Math.PI * hz) / taxa;
    this.a = 2 * r * Math.cos(w);
    this.b = r * r;
    this.g = Math.sin(w);
  }

  passa(x: number): number {
    const y = this.a * this.y1 - this.b * this.y2 + this.g * x;
    this.y2 = this.y1;
    this.y1 = y;
    return y;
  }

  /** Numbers too small to be heard are the slowest ones to count with. */
  limpa(): void {
    if (Math.abs(this.y1) + Math.abs(this.y2) < INAUDIVEL) this.zerar();
  }

  zerar(): void {
    this.y1 = 0;
    this.y2 = 0;
  }
}

/** Below this a decaying value is done. */
export const INAUDIVEL = 1e-25;
export const seOuve = (v: number): number => (Math.abs(v) < INAUDIVEL ? 0 : v);
