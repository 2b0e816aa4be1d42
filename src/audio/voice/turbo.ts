/*
 * Adds up the sound of a turbo one sample at a time: a whistle with overtones, two bands of noise
 * and the wastegate's hiss. `bloco` turns the voice's shared state into a target speed,
 * frequencies and gains, and `passo` works with those figures until the next block, so `bloco` has
 * to run first. The shaft speed links the two: `passo` moves it towards the target, and the next
 * `bloco` derives pitch and loudness from it. Without a turbo the shaft dies away and the output
 * is zero.
 */
import { clamp } from "../../core/numbers";
import { volta } from "./mechanics";
import { SVF, PB, seOuve, sen } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

/** Wheel of a turbo that names none, mm. */
const RODA = 58;

/**
 * Both ends of the range count; anything outside it, NaN included, falls back to the default
 * wheel.
 */
export const rodaDaTurbina = (rotor: number): number => (rotor >= 30 && rotor <= 140 ? rotor : RODA);

/** The turbo's shaft, which everything it sings follows, and the wastegate beside it. */
export class Turbina {
  /** Speed of the shaft, 0 to some 1.3. */
  eixo = 0;

  private readonly e: EstadoDaVoz;
  private fase = 0;
  private faseH = 0;
  private fase2 = 0;
  private readonly chiado = new SVF();
  private readonly sopro = new SVF();
  private readonly wg1 = new SVF();
  private readonly wg2 = new SVF();
  private readonly wgNivel = new PB();

  private alvo = 0;
  private sobe = 0;
  private desce = 0;
  private hz = 0;
  private hzEixo = 0;
  private gTom = 0;
  private gH = 0;
  private gChiado = 0;
  private fChiado = 0;
  private gSopro = 0;
  private fSopro = 0;
  private passoWg = 0;
  private fWg1 = 0;
  private fWg2 = 0;

  constructor(e: EstadoDaVoz) {
    this.e = e;
  }

  bloco(): void {
    const { taxa, p, perfil, rpm, carga, boost } = this.e;
    this.eixo = seOuve(this.eixo);
    this.wgNivel.y = seOuve(this.wgNivel.y);
    if (p.turbo !== 1) return;
    const roda = rodaDaTurbina(p.rotor) / 50;
    const esc = 1 / roda;
    const raiz = Math.sqrt(esc);
    const tamanho = roda ** 1.2;
    // Radians a sample for one Hz, used for the filters; the field of the same name is in Hz and
    // drives the oscillators.
    const hz = (2 * Math.PI) / taxa;
    // A bigger wheel is slower both ways: 58 mm gives 1.16 ** 1.2, about 1.2, so the time
    // constants are about 0.18 s going up and 0.6 s coming down.
    this.sobe = 1 / (0.15 * tamanho * taxa);
    this.desce = 1 / (0.5 * tamanho * taxa);
    this.alvo = Math.min(1.3, boost / 1.4 + ((carga * rpm) / 9000) * 0.35 * raiz);

    const w = Math.max(0, this.eixo);
    const k = esc ** 0.9 * perfil.assobio;
    this.hz = 900 * k;
    this.hzEixo = 3900 * k;
    this.gTom = 0.08 * raiz * w ** 1.5;
    this.gH = 0.018 * raiz * w * w;
    this.gChiado = 0.024 * w * (0.35 + 0.65 * carga) * roda ** 0.6;
    this.fChiado = Math.min(0.7, hz * (1600 + 2200 * w) * raiz * perfil.assobio);
    this.gSopro = 0.07 * w ** 1.2 * (0.25 + 0.75 * carga) * roda ** 0.7;
    this.fSopro = Math.min(0.4, hz * (380 + 900 * w) * esc ** 0.6);
    this.passoWg = 1 - Math.exp(-1 / (0.026 * taxa));
    this.fWg1 = hz * 1800;
    this.fWg2 = hz * 3400;
  }

  /** `x`: the exhaust pulses, `queima`: the phase of the firings in turns. */
  passo(x: number, queima: number): number {
    const { p, rn, taxa, carga } = this.e;
    if (p.turbo !== 1) {
      this.eixo *= 0.9995;
      return 0;
    }
    this.eixo += (this.alvo - this.eixo) * (this.alvo > this.eixo ? this.sobe : this.desce);
    // Turns per sample. The firings sway the pitch by 0.4 %, some 17 Hz at 4200 Hz.
    const anda = ((this.hz + this.hzEixo * Math.max(0, this.eixo)) / taxa) * (1 + 0.004 * sen(queima));
    this.fase = volta(this.fase + anda);
    this.faseH = volta(this.faseH + 1.51 * anda);
    const s = sen(this.fase);
    const c = sen(this.fase + 0.25);
    // With `c` a quarter turn ahead, `s * c` is half the second harmonic and `s * (3 - 4 * s * s)`
    // is the third, so one pair of sines gives three partials.
    let t = (s + 0.6 * s * c + 0.12 * s * (3 - 4 * s * s)) * this.gTom + sen(this.faseH) * this.gH;
    t += this.chiado.passa(rn, this.fChiado, 0.3) * this.gChiado;
    t += this.sopro.passa(rn, this.fSopro, 0.55) * this.gSopro;
    if (p.bi) {
      // The second turbo shares the shaft but whistles 3.7 % higher, so the two tones beat.
      this.fase2 = volta(this.fase2 + 1.037 * anda);
      const s3 = sen(this.fase2);
      t += (s3 + 0.5 * s3 * sen(this.fase2 + 0.25)) * this.gTom * 0.85;
    }
    // The opening scales with the load, so a lifted foot closes the wastegate whatever its
    // setting.
    return t + this.alivioDoEscape(Math.abs(x), clamp(p.wg, 0, 1) * carga);
  }

  /** The wastegate's hiss pulses with the exhaust. */
  private alivioDoEscape(x: number, aberta: number): number {
    const { p, rn } = this.e;
    const nivel = this.wgNivel.passa(aberta, this.passoWg);
    if (nivel <= 0.001) return 0;
    const cano = p.wgBaixo ? 2.4 : 1;
    let w = this.wg1.passa(rn, this.fWg1, 0.45) * 0.055 * cano * nivel * (0.6 + Math.min(1, 1.5 * x));
    if (p.wgBaixo) w += this.wg2.passa(rn, this.fWg2, 0.16) * 0.11 * nivel * (0.35 + Math.min(1.3, 2.2 * x));
    return w;
  }

  /**
   * Takes speed off at once, never below zero; the target stays, so `passo` spins the shaft up
   * again.
   */
  freia(quanto: number): void {
    this.eixo = Math.max(0, this.eixo - quanto);
  }

  zerar(): void {
    this.eixo = 0;
    for (const f of [this.chiado, this.sopro, this.wg1, this.wg2, this.wgNivel]) f.zerar();
  }
}
