/*
 * Turns the gulps that `Queimas` leaves in `folego` into intake sound. `bloco` derives
 * coefficients and gains from the shared voice state; `passo` applies them to each sample as
 * pulse, runner, rush and howl, then bends the sum at a soft limit. The gains start at zero, so
 * nothing is heard until `bloco` has run.
 */
import { smooth } from "../../core/numbers";
import type { Queimas } from "./firing";
import { SVF, PB, Pente, resto, tanhR } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

const SOM = 343;

/** The engine breathing in: each cylinder's gulp rings in its runner, air rushes, many valves howl. */
export class Admissao {
  /** Factor of the induction fitted. */
  mult = 1;

  private readonly e: EstadoDaVoz;
  private tubo: Pente;
  private g1 = 0;
  private g2 = 0;
  private readonly nivel = new PB();
  private readonly rufo = new SVF();
  private readonly uivo = new SVF();

  private polo = 0;
  private norma = 0;
  private fRufo = 0;
  private fUivo = 0;
  private gUivo = 0;
  private ganho = 0;
  private gSaida = 0;
  private readonly passoNivel: number;

  constructor(e: EstadoDaVoz) {
    this.e = e;
    this.tubo = this.novoTubo();
    this.passoNivel = 1 - resto(0.004, e.taxa);
  }

  private novoTubo(): Pente {
    // The way there and back: 0.38 m at 48 kHz gives 106 samples. Negative feedback flips each
    // return, so the runner rings at odd multiples of roughly 226 Hz.
    return new Pente((this.e.taxa * 2 * this.e.perfil.admL) / SOM, -0.6, 0.5);
  }

  /**
   * The delay length is fixed when the pipe is built, so a new `admL` takes effect only through
   * here; the new pipe starts empty.
   */
  montar(): void {
    this.tubo = this.novoTubo();
  }

  bloco(): void {
    const { taxa, p, perfil, rpm, carga, pico, vtE, vtecCarga } = this.e;
    const ts = 0.0011 * perfil.tau * taxa;
    this.polo = Math.exp(-1 / ts);
    // Two equal poles in series answer a unit gulp with a hump that peaks near ts / e; this factor
    // brings the peak back to about 1 for any `tau`.
    this.norma = Math.E / ts;
    this.fRufo = Math.min(0.5, (2 * Math.PI * (perfil.admF + 0.22 * rpm)) / taxa);

    const nivel = Math.max(perfil.uivo, p.valv >= 4 ? 0.7 : 0) + perfil.vtecUivo * vtE;
    this.gUivo = nivel * smooth((rpm - 3800) / 3200) * (0.3 + 0.7 * carga) * 4;
    const hz = (950 + 0.11 * rpm) * (1 + perfil.vtecUivoF * vtE);
    this.fUivo = Math.min(0.6, (2 * Math.PI * hz) / taxa);

    const abafada = p.turbo ? 0.25 : 1;
    const pisada = 1 + (p.turbo ? 0.3 : 1.4) * pico;
    // Load is held at zero or above because a negative number to the power 0.9 is NaN.
    this.ganho =
      perfil.adm *
      this.mult *
      abafada *
      Math.max(0, carga) ** 0.9 *
      Math.min(1, rpm / 5000) *
      0.085 *
      pisada *
      (1 + perfil.vtecAdm * vtE);
    this.gSaida = 0.22 * (1 + perfil.vtecAdmS * vtecCarga);
  }

  passo(queimas: Queimas): number {
    const { polo } = this;
    this.g1 = polo * this.g1 + queimas.folego;
    // Taken once: left standing, the same gulp would be fed in again on the next sample.
    queimas.folego = 0;
    this.g2 = polo * this.g2 + this.g1;
    const gole = this.norma * this.g2;
    const tom = 0.5 * gole + this.tubo.passa(gole);
    const nivel = this.nivel.passa(Math.abs(tom), this.passoNivel);
    let a = 0.6 * tom + this.rufo.passa(this.e.rn, this.fRufo, 0.35) * (0.4 + Math.min(2, 2.5 * nivel));
    if (this.gUivo > 0) a += this.uivo.passa(tom, this.fUivo, 0.22) * this.gUivo;
    return this.gSaida * tanhR(4.5 * this.ganho * a);
  }

  zerar(): void {
    this.g1 = this.g2 = 0;
    for (const f of [this.tubo, this.nivel, this.rufo, this.uivo]) f.zerar();
  }
}
