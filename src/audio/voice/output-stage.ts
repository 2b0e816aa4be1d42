/*
 * Shapes the summed voice and holds its level. `passo` sends exhaust and intake through the tone
 * controls, adds the other sounds, removes any constant offset, trims the top and then compresses
 * and limits the whole. `bloco` must run first to set the gains from profile and state; the
 * filters and the level follower `lvE` carry over between blocks.
 */
import { passoHz, PB, tanhR } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

/** Level compressor: gain, threshold, slope over it; and the ceiling where the output bends. */
const NV_G = 1.25;
/**
 * A steady level of 1.0 becomes 0.42 + 0.58 * 0.34 = 0.617 before the gain.
 */
const NV_T = 0.42;
const NV_R = 0.34;
const NV_TETO = 0.86;

/** Tone and level of the whole voice: it never exceeds its volume. */
export class Saida {
  private readonly e: EstadoDaVoz;
  private readonly grave = new PB();
  private readonly sub1 = new PB();
  private readonly sub2 = new PB();
  private readonly agudo = new PB();
  private readonly dc = new PB();
  private readonly fim = new PB();
  private lvE = 0;

  private ganho = 0;
  private tiraGrave = 0;
  private poeAgudo = 0;
  private pesoSub = 0;
  private gNivel = 1;
  private readonly fGrave: number;
  private readonly fSub: number;
  private readonly fAgudo: number;
  private readonly fFim: number;
  private readonly sobe: number;
  private readonly desce: number;

  constructor(e: EstadoDaVoz) {
    const { taxa } = e;
    this.e = e;
    this.fGrave = passoHz(110, taxa);
    this.fSub = passoHz(35, taxa);
    this.fAgudo = passoHz(900, taxa);
    this.fFim = passoHz(7400, taxa);
    this.sobe = 1 - Math.exp(-1 / (0.002 * taxa));
    this.desce = 1 - Math.exp(-1 / (0.12 * taxa));
  }

  bloco(): void {
    const { p, perfil, carga, seis, wL, vtecCarga } = this.e;
    this.ganho = perfil.ganho * (1 + 0.16 * (1 - Math.min(1, carga)));
    // Share of the low-passed signal to subtract: a cut of 7 dB gives 0.55, so the deepest tones
    // keep 0.45.
    this.tiraGrave = 1 - 10 ** (-perfil.grave / 20);
    this.poeAgudo = 10 ** (perfil.presenca / 20) - 1;
    // Just engines with six or more cylinders get the sub-bass cut, in full up to 1200 rpm and
    // fading out by 1550.
    this.pesoSub = seis ? wL : 0;
    this.gNivel = NV_G * (1 + perfil.vtecPos * vtecCarga) * (p.escape === 4 ? 1.3 : 1);
    if (this.lvE < 1e-20) this.lvE = 0;
  }

  /** `corpo`: exhaust and intake; `resto`: what is added past the tone controls. */
  passo(corpo: number, resto: number): number {
    let m = corpo * this.ganho;
    m -= this.grave.passa(m, this.fGrave) * this.tiraGrave;
    // Both stages run even at zero weight, so their state is current when the cut fades in.
    const h1 = m - this.sub1.passa(m, this.fSub);
    const h2 = h1 - this.sub2.passa(h1, this.fSub);
    m += (h2 - m) * this.pesoSub;
    m += (m - this.agudo.passa(m, this.fAgudo)) * this.poeAgudo;

    let o = m + resto;
    o -= this.dc.passa(o, 0.0015);
    o = this.fim.passa(o, this.fFim);
    const forte = Math.abs(o);
    // Rises within about 2 ms and falls over 120 ms, so the gain does not flutter between firings.
    this.lvE += (forte - this.lvE) * (forte > this.lvE ? this.sobe : this.desce);
    const { lvE } = this;
    // Dividing by `lvE` happens only above the threshold, so silence cannot divide by zero.
    o *= this.gNivel * (lvE > NV_T ? (NV_T + (lvE - NV_T) * NV_R) / lvE : 1);
    const alto = Math.abs(o);
    if (alto <= NV_TETO) return o;
    // Continues smoothly from 0.86 and ends at 1: an input of 1.0 gives 0.97, and from 1.28 on it
    // stays at 1.
    const preso = NV_TETO + (1 - NV_TETO) * tanhR((alto - NV_TETO) / (1 - NV_TETO));
    return o > 0 ? preso : -preso;
  }

  zerar(): void {
    this.lvE = 0;
    for (const f of [this.grave, this.sub1, this.sub2, this.agudo, this.dc, this.fim]) f.zerar();
  }
}
