/*
 * Makes the tone of a crank-driven supercharger from the rpm. `bloco` picks the model by `comp`
 * and fills steps and gains that both models share, so it has to run before `passo` after a change
 * of type. `passo` advances the phases, builds harmonics from them and adds a band of rushing air.
 */
import { volta } from "./mechanics";
import { SVF, sen } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

/** Superchargers that the crank drives: lobes and gears of a large one, the rising tone of a centrifugal one. */
export class CompressorMecanico {
  private readonly e: EstadoDaVoz;
  private fase1 = 0;
  private fase2 = 0;
  private readonly ar = new SVF();

  private passo1 = 0;
  private passo2 = 0;
  private g1 = 0;
  private g2 = 0;
  private gAr = 0;
  private fAr = 0;

  constructor(e: EstadoDaVoz) {
    this.e = e;
  }

  bloco(): void {
    const { comp } = this.e.p;
    if (comp === "blower") this.blocoDosLobulos();
    else if (comp === "centr") this.blocoDoCentrifugo();
  }

  private blocoDosLobulos(): void {
    const { taxa, p, rpm, carga, boost } = this.e;
    // Zero means not given; a size of 1 also keeps the divisions by its root finite.
    const tamanho = p.blwTam || 1;
    const parafuso = p.blwPar ? 1 : 0;
    const rotor = (rpm / 60) * (p.blwRel || 1.3);
    const giro = Math.min(1.4, rpm / 5000);
    // From 0.4 without boost to 1 once boost reaches 0.6 times the size.
    const cheio = 0.4 + 0.6 * Math.min(1, boost / (0.6 * tamanho));
    // At 3000 rpm and ratio 1.3 the rotor turns 65 times a second, so size 1 sounds at 390 Hz. The
    // cap keeps the fundamental below half the sample rate.
    this.passo1 = Math.min(0.45, (6 * rotor) / Math.sqrt(tamanho) / taxa);
    this.g1 = 0.05 * giro * (0.3 + 0.7 * carga) * cheio * tamanho ** 0.8 * (1 - 0.5 * parafuso);
    this.passo2 = Math.min(0.45, ((17 + 9 * parafuso) * rotor) / taxa);
    // A screw shifts the balance from lobes to gears: half the lobe level, 1.6 times the gear
    // level, and 26 instead of 17 cycles per rotor turn.
    this.g2 = 0.035 * giro ** 1.3 * (0.45 + 0.55 * carga) * Math.sqrt(tamanho) * (1 + 0.6 * parafuso);
    this.fAr = Math.min(0.7, (2 * Math.PI * Math.min(4000, 12 * rotor)) / taxa);
    this.gAr = 0.03 * giro * carga * cheio * tamanho;
  }

  private blocoDoCentrifugo(): void {
    const { taxa, p, rpm, carga } = this.e;
    const tamanho = p.blwTam || 1;
    const giro = Math.min(1.25, rpm / 6000);
    // Pitch climbs with the rpm from a base of 400 Hz: size 1 at 6000 rpm gives 4600 Hz, and a
    // larger one sounds lower.
    this.passo1 = Math.min(0.45, (400 + 0.7 * rpm) / Math.sqrt(tamanho) / taxa);
    // Squared speed keeps it faint low down: at equal load, 3000 rpm has a quarter of the level at
    // 6000.
    this.g1 = 0.05 * giro * giro * (0.35 + 0.65 * carga) * tamanho ** 0.7;
    this.fAr = Math.min(0.7, (2 * Math.PI * (2500 + 0.5 * rpm)) / taxa);
    this.gAr = 0.03 * giro * giro * carga;
  }

  passo(): number {
    const { p, rn } = this.e;
    if (!p.comp) return 0;
    const f = volta(this.fase1 + this.passo1);
    this.fase1 = f;
    const tom = sen(f);
    if (p.comp === "centr") return (tom + 0.2 * sen(2 * f)) * this.g1 + this.ar.passa(rn, this.fAr, 0.5) * this.gAr;
    if (p.comp !== "blower") return 0;
    this.fase2 = volta(this.fase2 + this.passo2);
    const lobulos = (tom + 0.5 * sen(2 * f) + 0.3 * sen(3 * f)) * this.g1;
    const dentes = (sen(this.fase2) + 0.35 * sen(2 * this.fase2)) * this.g2;
    // The air pulses with the lobes, between 0.6 and full strength.
    return lobulos + dentes + this.ar.passa(rn, this.fAr, 0.4) * this.gAr * (0.6 + 0.4 * Math.abs(tom));
  }

  /**
   * Only the air filter can ring on; the phases may continue from where they are.
   */
  zerar(): void {
    this.ar.zerar();
  }
}
