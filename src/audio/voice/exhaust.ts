/*
 * Shapes the firing pulses that come out of the queues into exhaust sound. Each sample, the pulses
 * of both banks are smoothed and roughened, optionally sent through headers and a turbine filter,
 * joined by pops and thumps, and then passed through three parallel pipes, the muffler, a body
 * resonance and a saturating stage. The block step turns engine state and profile into
 * coefficients that the sample step only reads, so it has to run first. Rebuilding replaces the
 * pipes but keeps the filters.
 */
import { clamp } from "../../core/numbers";
import type { Filas } from "./delay-lines";
import { SVF, INAUDIVEL, passoHz, PB, Pente, resto, Sino, tanhR } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

/**
 * Speed of sound in air, m/s.
 */
const SOM = 343;
/** Broad and middle part of a pop, and the grain of the idle. */
const POP_B = 0.35;
const POP_M = 1.9;
const PON_G = 0.06;

/** Opening of the muffler, extra drive, by how open the exhaust is. */
const ABERTURA = [1, 1.35, 1.8, 2.3, 2.9];
/**
 * Both tables are indexed by `p.escape`, 0 to 4; other values fall back to an opening of 1 and no
 * extra drive.
 */
const DRIVE = [0, 0, 0.5, 0.9, 1.35];

/** The way of a firing pulse out of the engine: header, turbine, pipes, muffler, body. */
export class Escapamento {
  /** The pulses behind the headers. */
  x = 0;
  /** Thumps of a fluttering compressor, taken with the next sample. */
  golpes = 0;
  readonly baque: Sino;

  private readonly e: EstadoDaVoz;
  /**
   * Stays null for a profile without header lengths or header gain, and the pulses then skip this
   * stage.
   */
  private coletores: readonly [Pente, Pente] | null = null;
  private canoLongo!: Pente;
  private canoMedio!: Pente;
  private canoCurto!: Pente;

  // ── pulses ──
  private a1 = 0;
  private a2 = 0;
  private b1 = 0;
  private b2 = 0;
  private agudoA = 0;
  private agudoB = 0;
  private cauda = 0;
  private xpAntes = 0;
  // ── pops ──
  private popSeco = 0;
  private pop1 = 0;
  private pop2 = 0;
  private readonly popMeio = new SVF();
  // ── filters ──
  private readonly turbina = new PB();
  private readonly abafa1 = new PB();
  private readonly abafa2 = new PB();
  private readonly corpo = new SVF();
  private readonly dc = new PB();
  private readonly graoNivel = new PB();
  private readonly graoRuido = new PB();
  private readonly pio = new SVF();

  // ── of the block ──
  private polo = 0;
  /**
   * These coefficients are zero until the first block step, and hold until the next one.
   */
  private poloAgudo = 0;
  private poloCauda = 0;
  private norma = 0;
  private pesoAgudo = 0;
  private aspereza = 0;
  private ruidoCauda = 0;
  private temTurbina = false;
  private fTurbina = 0;
  private gTurbina = 0;
  private fAbafa = 0;
  private fAbafa2 = 0;
  private gLongo = 0;
  private gCorpo = 0;
  private fCorpo = 0;
  private drive = 0;
  private gSaida = 0;
  private grao = 0;
  private gPio = 0;
  private fPio = 0;
  private readonly restoPop: number;
  private readonly normaPop: number;
  private readonly fPop: number;
  private readonly passoGrao: number;
  private readonly passoRuido: number;

  constructor(e: EstadoDaVoz) {
    const { taxa } = e;
    this.e = e;
    this.baque = new Sino(taxa, 88, 0.03);
    this.restoPop = resto(0.006, taxa);
    // Scales the two-stage decay of a pop to a peak near 1, as `norma` does for the firing pulses.
    this.normaPop = Math.E / (0.006 * taxa);
    this.fPop = Math.min(0.5, (2 * Math.PI * 520) / taxa);
    this.passoGrao = 1 - resto(0.003, taxa);
    this.passoRuido = passoHz(1200, taxa);
    // The pipes have no initial value, so they are made here; the state must already carry a
    // profile.
    this.montar();
  }

  /** New pipes for a new engine; what sounds in the filters goes on. */
  montar(): void {
    const { perfil } = this.e;
    this.canoLongo = this.cano(perfil.L1, perfil.gL1, 0.45);
    this.canoMedio = this.cano(perfil.L2, perfil.gL2, 0.6);
    this.canoCurto = this.cano(perfil.L3, perfil.gL3, 0.7);
    // Two headers of separate lengths, one for each bank, so that the banks can sound unlike each
    // other.
    this.coletores =
      perfil.ch && perfil.Lh
        ? [this.cano(perfil.Lh[0], perfil.gLh, 0.55), this.cano(perfil.Lh[1], perfil.gLh, 0.55)]
        : null;
  }

  /**
   * The wave runs down the pipe and back, hence twice the length: 1.5 m at 48000 Hz are 3 m of
   * travel, about 420 samples.
   */
  private cano(metros: number, g: number, a: number): Pente {
    return new Pente((this.e.taxa * 2 * metros) / SOM, g, a);
  }

  bloco(): void {
    this.blocoDoPulso();
    this.blocoDaTurbina();
    this.blocoDoAbafador();
    // An exponential decay only creeps towards zero; clearing it once inaudible spares the
    // processor very small numbers, which can be slow to compute with.
    if (Math.abs(this.popSeco) + Math.abs(this.pop1) + Math.abs(this.pop2) < INAUDIVEL)
      this.popSeco = this.pop1 = this.pop2 = 0;
    this.baque.limpa();
  }

  private blocoDoPulso(): void {
    const { taxa, p, perfil, carga, lenta, maisAgudo, maisAspero, vtE } = this.e;
    const rica = p.pesa * lenta;
    // The pulse is shorter under load: its base time goes from 2 ms at none to 0.9 ms at full. A
    // turbo and a rich idle stretch it, a sharper idle shortens it.
    const tau =
      (0.0009 + 0.0011 * (1 - carga)) *
      (p.turbo ? 1.3 : 1) *
      perfil.tau *
      (1 + 0.3 * rica) *
      (1 - 0.18 * Math.min(1, maisAgudo - 1));
    const ts = tau * taxa;
    this.polo = Math.exp(-1 / ts);
    this.poloAgudo = Math.exp(-1.6 / ts);
    this.poloCauda = Math.exp(-0.6 / ts);
    // Two cascaded decays of `ts` samples peak at about `ts` / e, so this factor brings the peak
    // near 1 whatever the length. With 0.9 ms at 48000 Hz, `ts` is 43.2, the raw peak about 16 and
    // the factor 0.063.
    this.norma = Math.E / ts;
    this.pesoAgudo = (perfil.agudo + perfil.vtecAg * vtE) * (1 - 0.35 * rica) * maisAgudo;
    const aspero = (perfil.aspero + perfil.vtecAsp * vtE) * maisAspero;
    this.aspereza = aspero * perfil.ruido * (0.7 + 1.1 * carga) * (1 + 0.25 * p.escape);
    this.ruidoCauda = 0.05 + 0.1 * perfil.ruido * carga;
  }

  private blocoDaTurbina(): void {
    const { taxa, p, perfil, boost } = this.e;
    this.temTurbina = p.turbo === 1;
    const cheia = Math.min(1, boost);
    // The turbine dulls the pulses: without boost and with the wastegate shut the filter sits at
    // 420 Hz. Boost and an opening wastegate raise it, the latter by up to 700 Hz.
    this.fTurbina = passoHz(420 + perfil.abafT * cheia ** 0.8 + 700 * clamp(p.wg, 0, 1), taxa);
    this.gTurbina = 0.66 + 0.56 * cheia;
  }

  private blocoDoAbafador(): void {
    const { taxa, p, perfil, rpm, carga, seis, lope, wL, vtE, vtecCarga } = this.e;
    const aberto = p.escape === 4;
    // Engine speed stops opening the muffler 800 rpm above `folego`.
    const giro = Math.min(rpm, perfil.folego + 800) * perfil.abafR;
    const abertura = (ABERTURA[p.escape] ?? 1) * (1 + perfil.vtecAbaf * vtE);
    // The cutoff is limited to 5200 Hz, so open pipes at full speed do not become mere hiss.
    this.fAbafa = passoHz(Math.min(5200, (perfil.abaf + carga * perfil.abafC + giro) * abertura), taxa);
    this.fAbafa2 = Math.min(0.95, 1.6 * this.fAbafa);
    // Open headers halve the echo of the long pipe and, below, weaken the body resonance.
    this.gLongo = aberto ? 0.275 : 0.55;
    const [hz, ganho] = perfil.corpo;
    this.gCorpo = ganho * (1 + (seis ? 0.4 * wL : 0)) * (aberto ? 0.6 : 1);
    this.fCorpo = Math.min(0.5, (2 * Math.PI * hz) / taxa);
    // At full load with a turbo and `escape` 4 this gives 2 + 0.6 + 1.35 + 0.6 = 4.55, before the
    // profile scales it.
    const drive = 2 + 0.6 * carga + (DRIVE[p.escape] ?? 0) + (p.turbo ? 0.6 : 0);
    this.drive = drive * perfil.sat * (1 + perfil.vtecSat * vtecCarga);
    this.gSaida = 0.33 * (1 + perfil.vtecG * vtecCarga);
    const grao = wL * (seis ? 0.7 + 0.6 * lope : 1 + 0.35 * lope) * (1 - 0.5 * p.lisa) * (1 + 0.5 * p.escape);
    // `p.leve` switches off the grain here and the chirp below, which saves their work for each
    // sample.
    this.grao = p.leve ? 0 : grao * PON_G;
    this.gPio = perfil.pio && !p.leve ? 0.9 * perfil.pio[1] : 0;
    this.fPio = perfil.pio ? Math.min(0.9, (2 * Math.PI * perfil.pio[0]) / taxa) : 0;
  }

  /** Firing pulses of both banks, behind their headers. */
  private pulsos({ banco0, banco1 }: Filas): number {
    const { polo, norma, poloAgudo, pesoAgudo } = this;
    const { turbulencia, perfil } = this.e;
    // The second stage is fed by the first, which gives a rounded rise instead of a click. The
    // `agudo` pair has one faster stage and adds the sharp edge.
    this.a1 = polo * this.a1 + banco0;
    this.a2 = polo * this.a2 + this.a1;
    this.agudoA = poloAgudo * this.agudoA + banco0;
    this.b1 = polo * this.b1 + banco1;
    this.b2 = polo * this.b2 + this.b1;
    this.agudoB = poloAgudo * this.agudoB + banco1;
    this.cauda = this.poloCauda * this.cauda + banco0 + banco1;
    const xa = norma * this.a2 + pesoAgudo * this.agudoA;
    const xb = norma * this.b2 + pesoAgudo * this.agudoB;
    const xp = xa + xb;
    // Turbulence roughens the pulse in proportion to its size, while the slower `cauda` leaves a
    // breath of noise after it.
    this.x = xp * (1 + this.aspereza * turbulencia) + this.ruidoCauda * turbulencia * this.cauda;
    if (this.coletores) this.x += perfil.ch * (this.coletores[0].passa(xa) + this.coletores[1].passa(xb));
    // The caller gets the bare pulses, without noise or headers; the processed ones stay in `x`,
    // where the turbine layer also reads them.
    return xp;
  }

  private pops({ estouro, grave }: Filas): number {
    const { restoPop } = this;
    this.popSeco = restoPop * this.popSeco + estouro;
    this.pop1 = restoPop * this.pop1 + estouro;
    this.pop2 = restoPop * this.pop2 + this.pop1;
    // The noise follows the decay of the pop, so it dies away with it.
    const pn = this.e.rn * this.popSeco;
    const golpe = grave + this.golpes;
    // Cleared once taken, or a single thump would strike again with each sample.
    this.golpes = 0;
    const seco = POP_B * pn + POP_M * this.popMeio.passa(pn, this.fPop, 0.9) + 0.6 * this.normaPop * this.pop2;
    return 2.2 * seco + 1.5 * this.baque.passa(golpe);
  }

  passo(filas: Filas): number {
    const { rn } = this.e;
    const xp = this.pulsos(filas);
    const pop = this.pops(filas);
    // Only the firing pulses pass the turbine filter; pops join behind it and stay bright even
    // without boost.
    const y = (this.temTurbina ? this.turbina.passa(this.x, this.fTurbina) * this.gTurbina : this.x) + pop;

    let e = 0.7 * y + this.gLongo * this.canoLongo.passa(y);
    e += 0.4 * this.canoMedio.passa(y) + 0.25 * this.canoCurto.passa(y);
    e = this.abafa2.passa(this.abafa1.passa(e, this.fAbafa), this.fAbafa2);
    e += this.corpo.passa(e, this.fCorpo, this.e.perfil.corpo[2]) * this.gCorpo;
    // The pulses all push the same way. Taking out the slow average centres the wave, or the
    // saturation below would flatten one side more than the other.
    e -= this.dc.passa(e, 0.004);
    e = tanhR(e * this.drive) * this.gSaida;

    // Both followers run even while the grain is off, so it sets in at the right level when the
    // idle returns.
    const nivel = this.graoNivel.passa(Math.abs(xp), this.passoGrao);
    const surdo = this.graoRuido.passa(rn, this.passoRuido);
    // Noise minus its low part leaves hiss, and the pulse level makes it come and go with the
    // firings.
    if (this.grao > 0) e += (rn - surdo) * nivel * this.grao;
    if (this.gPio > 0) {
      // The chirp is excited by the change of the pulse from one sample to the next, so steep
      // edges drive it and a steady level does not.
      e += 0.1 * tanhR(this.pio.passa(xp - this.xpAntes, this.fPio, 0.06) * this.gPio * 10);
      this.xpAntes = xp;
    }
    return e;
  }

  zerar(): void {
    this.a1 = this.a2 = this.b1 = this.b2 = 0;
    this.agudoA = this.agudoB = this.cauda = this.xpAntes = 0;
    this.popSeco = this.pop1 = this.pop2 = this.golpes = this.x = 0;
    const filtros = [this.popMeio, this.turbina, this.abafa1, this.abafa2, this.corpo, this.dc, this.pio];
    for (const f of [...filtros, this.graoNivel, this.graoRuido, this.baque]) f.zerar();
    // The headers may be absent; the three pipes exist from the constructor on.
    for (const c of [this.canoLongo, this.canoMedio, this.canoCurto, ...(this.coletores ?? [])]) c.zerar();
  }
}
