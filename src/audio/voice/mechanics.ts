/*
 * Adds up the close-by noises of the engine in two ways. Lifters, knock and clatter take their
 * strikes from `Queimas` and ring through struck-metal resonators, while belt and fan run on
 * phases of their own that follow the rpm. `bloco` sets gains and steps for a block, and `passo`
 * skips a layer whose gain is zero. With `leve` set they are all zero and the result is 0.
 */
import { clamp } from "../../core/numbers";
import type { Queimas } from "./firing";
import { SVF, resto, seOuve, sen, Sino } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

/** What the metal of an engine adds: lifters, knock, a diesel's clatter, belt and fan. Heard from close by only. */
export class Mecanica {
  private readonly e: EstadoDaVoz;
  private readonly tucho1: Sino;
  private readonly tucho2: Sino;
  private bloco1: Sino;
  private matraca1: Sino;
  private matraca2: Sino;
  private readonly ventoinha = new SVF();
  private nTucho = 0;
  private nMatraca = 0;
  private faseCorreia = 0;
  private faseVent = 0;

  private gTucho = 0;
  private gBatida = 0;
  private gMatraca = 0;
  private gCorreia = 0;
  private gVent = 0;
  private passoCorreia = 0;
  private passoVent = 0;
  private fVent = 0;
  private readonly restoTucho: number;
  private readonly restoMatraca: number;

  constructor(e: EstadoDaVoz) {
    const { taxa } = e;
    this.e = e;
    this.tucho1 = new Sino(taxa, 2800, 0.00035);
    this.tucho2 = new Sino(taxa, 5200, 0.00025);
    this.restoTucho = resto(0.0007, taxa);
    this.restoMatraca = resto(0.0028, taxa);
    [this.bloco1, this.matraca1, this.matraca2] = this.novosSinos();
  }

  private novosSinos(): [Sino, Sino, Sino] {
    const { taxa, perfil } = this.e;
    // A frequency of 0 in the profile counts as not given and falls back to a usable pitch.
    const hz = perfil.matracaF || 1900;
    return [
      new Sino(taxa, perfil.batidaF || 160, 0.005),
      new Sino(taxa, hz, 0.0013),
      new Sino(taxa, 1.85 * hz, 0.0008),
    ];
  }

  /**
   * Only these three bells depend on the profile; the lifter bells have fixed pitches and ring on
   * through a change of engine.
   */
  montar(): void {
    [this.bloco1, this.matraca1, this.matraca2] = this.novosSinos();
  }

  bloco(): void {
    const { taxa, p, perfil, rpm, carga } = this.e;
    const perto = p.leve ? 0 : 1;
    const { correia, vent } = perfil;
    // `tucho` acts purely as a switch here, its size does not enter. The ticks fade as the revs
    // rise: 0.062 at 1000 rpm, 0.036 from 5000 up.
    this.gTucho = perfil.tucho ? perto * 0.06 * (1.15 - 0.55 * Math.min(1, rpm / 5000)) : 0;
    this.gBatida = perfil.batida ? perto * 0.05 : 0;
    // Clatter is strongest at low revs without load. From 3800 rpm the first factor stays at 0.45,
    // and full load multiplies by another 0.45, leaving about 0.2.
    const queima = (1.25 - 0.8 * Math.min(1, rpm / 3800)) * (1 - 0.55 * clamp(carga, 0, 1));
    this.gMatraca = perfil.matraca ? perto * 0.034 * queima : 0;
    this.gCorreia = correia ? perto * correia[1] * 0.006 * Math.min(1.4, rpm / 6000) ** 1.5 : 0;
    // Turns of the tooth phase per sample: 3000 rpm with 20 teeth is 1000 Hz, or 0.021 at 48 kHz.
    this.passoCorreia = correia ? ((rpm / 60) * correia[0]) / taxa : 0;
    this.gVent = vent ? perto * vent[2] * 0.035 * Math.min(1.5, rpm / 4000) ** 1.6 : 0;
    this.passoVent = vent ? ((rpm / 60) * vent[1] * vent[0]) / taxa : 0;
    // Centres the fan's rush on its blade tone; the cap limits the filter coefficient at high
    // speeds.
    this.fVent = Math.min(0.9, 2 * Math.PI * this.passoVent);
    this.nTucho = seOuve(this.nTucho);
    for (const s of [this.tucho1, this.tucho2, this.bloco1, this.matraca1, this.matraca2]) s.limpa();
  }

  passo(queimas: Queimas): number {
    const { rn, turbulencia } = this.e;
    let m = 0;
    if (this.gTucho > 0) {
      // Strikes are added to what is left of earlier ones, so ticks that come close together pile
      // up instead of cutting each other off.
      this.nTucho = this.restoTucho * this.nTucho + queimas.tuchos;
      queimas.tuchos = 0;
      const nz = rn * this.nTucho;
      m += (0.8 * this.tucho1.passa(nz) + 0.5 * this.tucho2.passa(nz) + 0.35 * nz) * this.gTucho;
    }
    if (this.gBatida > 0) {
      // The knock goes into its bell as a bare impulse, without the decaying burst that lifters
      // and clatter use.
      m += this.bloco1.passa(queimas.batidas) * this.gBatida;
      queimas.batidas = 0;
    }
    if (this.gMatraca > 0) {
      this.nMatraca = this.restoMatraca * this.nMatraca + queimas.matracas;
      queimas.matracas = 0;
      const nz = rn * this.nMatraca;
      m += (0.9 * this.matraca1.passa(nz) + 0.45 * this.matraca2.passa(nz) + 0.1 * nz) * this.gMatraca;
    }
    if (this.gCorreia > 0) {
      this.faseCorreia = volta(this.faseCorreia + this.passoCorreia);
      m += sen(this.faseCorreia) * this.gCorreia * (1 + 0.25 * turbulencia);
    }
    if (this.gVent > 0) {
      this.faseVent = volta(this.faseVent + this.passoVent);
      const pas = 0.3 * sen(this.faseVent) + 0.08 * sen(2 * this.faseVent);
      m += (pas + this.ventoinha.passa(rn, this.fVent, 0.7)) * this.gVent;
    }
    return m;
  }

  /**
   * The phases keep their place: they hold no ringing, and any starting point serves.
   */
  zerar(): void {
    this.nTucho = this.nMatraca = 0;
    for (const f of [this.tucho1, this.tucho2, this.bloco1, this.matraca1, this.matraca2, this.ventoinha]) f.zerar();
  }
}

/** A phase in turns back into 0..1. */
export const volta = (fase: number): number => (fase >= 1 ? fase - Math.floor(fase) : fase);
