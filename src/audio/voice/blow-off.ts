/*
 * Makes the sound of a turbo when the throttle closes, one sample per call of passo(). espirra()
 * starts one or two bursts of filtered noise and flauteia() a fluttering one; passo() adds up
 * whatever is under way. The sounds act back on the engine: they brake the turbine, and the
 * flutter's beats add to the exhaust's golpes. A sound that ends clears its own slot, which is
 * what toca() looks at.
 */
import type { Escapamento } from "./exhaust";
import { SVF, PB, resto, sen } from "./signal";
import { rodaDaTurbina, type Turbina } from "./turbo";
import type { EstadoDaVoz } from "./voice-state";

/** One release of the blow-off valve. */
class Espirro {
  /**
   * Seconds since the burst began; negative while it still waits.
   */
  private t: number;
  private readonly taxa: number;
  private readonly forca: number;
  private readonly dur: number;
  private readonly tom: number;
  private readonly restos: readonly [number, number, number, number];
  /**
   * Four envelopes that start at 1 and shrink by their factor in restos at each sounded sample;
   * the wait doesn't wear them down.
   */
  private e1 = 1;
  private e2 = 1;
  private e3 = 1;
  private e4 = 1;

  constructor(taxa: number, espera: number, forca: number, dur: number, tom: number) {
    this.taxa = taxa;
    this.t = -espera;
    this.forca = forca;
    this.dur = dur;
    this.tom = tom;
    this.restos = [resto(0.25 * dur, taxa), resto(0.7 * dur, taxa), resto(0.03, taxa), resto(0.05, taxa)];
  }

  acabou(): boolean {
    return this.t > 2.6 * this.dur;
  }

  passo(rn: number, banda: SVF, grave: PB): number {
    const { t, taxa, dur, restos } = this;
    this.t += 1 / taxa;
    if (t < 0) return 0;
    // The 12 ms ramp starts from zero, so the burst comes in without a click.
    const nivel = Math.min(1, t / 0.012) * (0.55 * this.e1 + 0.45 * this.e2) * (1 + 0.4 * this.e3);
    // The band slides from 2300 to 800 Hz over dur and then stays there, all scaled by tom.
    const hz = (2300 - 1500 * Math.min(1, t / dur)) * this.tom;
    const ronco = grave.passa(rn, 0.25);
    const ar = 0.75 * banda.passa(rn, Math.min(0.6, (2 * Math.PI * hz) / taxa), 1.1);
    const som = (ar + 0.55 * ronco + 0.12 * rn + 1.2 * ronco * this.e4) * nivel * 0.45 * this.forca;
    this.e1 *= restos[0];
    this.e2 *= restos[1];
    this.e3 *= restos[2];
    this.e4 *= restos[3];
    return som;
  }
}

/** A compressor that chops its own air: beats that slow down. */
interface Flauta {
  t: number;
  forca: number;
  ritmo: number;
  /** Coefficient of its band-pass. */
  f: number;
  nivel: number;
  batida: number;
}

/**
 * Must stay below 1.2 s: the phase (24 - 10t)t in bate() slows down until then and would run
 * backwards after it.
 */
const DURA_FLAUTA = 0.9;

/** What a turbo lets go of when the foot comes up. */
export class AlivioDaTurbina {
  private readonly e: EstadoDaVoz;
  private readonly turbina: Turbina;
  private readonly escapamento: Escapamento;
  private espirros: [Espirro | null, Espirro | null] = [null, null];
  private flauta: Flauta | null = null;
  /**
   * One filter pair for each burst slot, since filters carry state from sample to sample and the
   * two bursts overlap.
   */
  private readonly bandas = [new SVF(), new SVF()] as const;
  private readonly graves = [new PB(), new PB()] as const;
  private readonly bandaFlauta = new SVF();
  private readonly restoFlauta: number;

  constructor(e: EstadoDaVoz, turbina: Turbina, escapamento: Escapamento) {
    this.e = e;
    this.turbina = turbina;
    this.escapamento = escapamento;
    this.restoFlauta = resto(0.28, e.taxa);
  }

  espirra(forca = 1): void {
    const { taxa, p } = this.e;
    // A strength of 0 counts as 1.
    const f = forca || 1;
    // Wheel size relative to 58. A wheel twice as large gives a burst about 1.23 times as long, at
    // 0.84 of the pitch.
    const roda = rodaDaTurbina(p.rotor) / 58;
    const dur = (0.75 + 0.55 * Math.min(1.2, f)) * roda ** 0.3;
    const tom = roda ** -0.25;
    // Replaces any bursts still sounding. The second starts 55 ms later, weaker, shorter and
    // higher.
    this.espirros = [
      new Espirro(taxa, 0, f, dur, tom),
      p.bi === 1 ? new Espirro(taxa, 0.055, 0.85 * f, 0.9 * dur, 1.12 * tom) : null,
    ];
  }

  flauteia(forca = 1): void {
    const ritmo = Math.sqrt(58 / rodaDaTurbina(this.e.p.rotor));
    this.flauta = { t: 0, forca: forca || 1, ritmo, f: Math.min(0.45, 0.25 * ritmo), nivel: 1, batida: -1 };
    this.turbina.eixo *= 0.8;
  }

  toca(): boolean {
    return this.espirros[0] !== null || this.espirros[1] !== null || this.flauta !== null;
  }

  passo(): number {
    let som = 0;
    // Divided by the sample rate, so the braking per second doesn't depend on it.
    if (this.espirros[0]) this.turbina.freia(1.4 / this.e.taxa);
    for (let i = 0; i < 2; i++) {
      const espirro = this.espirros[i];
      if (!espirro) continue;
      som += espirro.passo(this.e.rn, this.bandas[i], this.graves[i]);
      if (espirro.acabou()) this.espirros[i] = null;
    }
    return this.flauta ? som + this.bate(this.flauta) : som;
  }

  private bate(F: Flauta): number {
    const { taxa, rn } = this.e;
    const fase = (24 - 10 * F.t) * F.ritmo * F.t;
    const sopro = 0.5 + 0.5 * sen(fase);
    const batida = Math.floor(fase - 0.25);
    // Acts once per beat, not per sample. From batida = -1, the first beat comes when the phase
    // reaches 0.25.
    if (batida > F.batida) {
      F.batida = batida;
      this.escapamento.golpes += 0.7 * F.forca * F.nivel;
      this.turbina.freia(0.035);
    }
    // The cube narrows the puffs: a half-open 0.5 lets through 0.125.
    const som = this.bandaFlauta.passa(rn, F.f, 0.7) * sopro ** 3 * F.nivel * 0.5 * F.forca;
    F.nivel *= this.restoFlauta;
    this.turbina.freia(0.6 / taxa);
    F.t += 1 / taxa;
    if (F.t > DURA_FLAUTA) this.flauta = null;
    return som;
  }

  zerar(): void {
    // Clears the filters' memory; bursts and flutter under way keep their place.
    for (const f of [...this.bandas, ...this.graves, this.bandaFlauta]) f.zerar();
  }
}
