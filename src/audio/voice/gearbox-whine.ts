/*
 * Makes the whine of the gears from engine speed, as two tones: one for ordinary gears and one for
 * straight-cut gears. The block step turns speed and tooth counts into a phase step per sample,
 * and the sample step advances the phases and mixes in noise filtered around the tones. Both tones
 * need `travado`; a step of zero switches a tone off.
 */
import { clamp } from "../../core/numbers";
import { volta } from "./mechanics";
import { SVF, passoTau, sen } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

/** Teeth of the ordinary gears, and of straight-cut ones that name none, per turn of the crank. */
const DENTES = 23;
const DENTES_RETOS = 17;

/** The gears, heard while the drive turns with the engine. */
export class CantoDoCambio {
  private readonly e: EstadoDaVoz;
  private fase = 0;
  private faseReta = 0;
  private esforco = 0;
  private readonly ar = new SVF();
  private readonly arReto = new SVF();

  private passoTom = 0;
  private fTom = 0;
  private reto = 0;
  private passoReto = 0;
  private fReto = 0;
  private gReto = 0;

  constructor(e: EstadoDaVoz) {
    this.e = e;
  }

  bloco(n: number): void {
    const { taxa, p, rpm } = this.e;
    // Turns of the crank per sample. At 3000 rpm that is 50 a second, so 23 teeth whine at 1150
    // Hz.
    const giro = rpm / 60 / taxa;
    this.passoTom = p.cambio && p.travado ? giro * DENTES : 0;
    this.fTom = Math.min(0.6, 2 * Math.PI * this.passoTom);
    this.reto = p.cxReto > 0 && p.travado ? Math.min(1, p.cxReto) : 0;
    // A tooth count of 0 falls back to 17; others are held between 8 and 40.
    this.passoReto = this.reto > 0 ? giro * clamp(p.cxZ || DENTES_RETOS, 8, 40) : 0;
    // 4 pi rather than 2 pi: the noise is centred an octave above the tone.
    this.fReto = Math.min(0.6, 4 * Math.PI * this.passoReto);
    this.esforco += (p.cxCarga - this.esforco) * passoTau((0.05 * taxa) / n);
    this.gReto = this.reto * 0.06 * (0.35 + 0.65 * this.esforco);
  }

  passo(): number {
    const { p, rn, rpm, carga } = this.e;
    let c = 0;
    if (this.passoTom > 0 && rpm > 900) {
      this.fase = volta(this.fase + this.passoTom);
      const tom = 0.7 * sen(this.fase) + 0.5 * this.ar.passa(rn, this.fTom, 0.15);
      c = tom * 0.022 * p.cambio * (1 + 1.5 * this.reto) * (0.3 + 0.7 * carga) * Math.min(1, rpm / 4000);
    }
    // A wave needs more than two samples a cycle, so a step near 0.5 is left silent.
    if (this.passoReto > 0 && this.passoReto < 0.45 && rpm > 700) {
      this.faseReta = volta(this.faseReta + this.passoReto);
      const f = this.faseReta;
      const s1 = sen(f);
      const ar = this.arReto.passa(rn, this.fReto, 0.12) * (0.4 + Math.abs(s1));
      c += (0.62 * s1 + 0.32 * sen(2 * f) + 0.14 * sen(3 * f) + 0.28 * ar) * this.gReto * Math.min(1, rpm / 2500);
    }
    return c;
  }

  zerar(): void {
    this.ar.zerar();
    this.arReto.zerar();
  }
}
