import { clamp } from "../../core/numbers";
import { Cilindros } from "./cylinders";
import { LD, Filas } from "./delay-lines";
import type { JeitoDaLenta } from "./idle-character";
import { PERFIS } from "./profiles";
import type { EstadoDaVoz } from "./voice-state";

/** An engine that turns slower than this makes no sound, rpm. */
const GIRO_MINIMO = 120;
const CORTE_PADRAO = 0.09;

/** The rhythm of an engine: every firing and every breath of every cylinder falls due here. */
export class Queimas {
  readonly filas = new Filas();
  /** Place in the engine's cycle of two turns, 0..1. */
  fase = 0;

  // ── what the other layers take and clear ──
  folego = 0;
  tuchos = 0;
  batidas = 0;
  matracas = 0;

  private readonly e: EstadoDaVoz;
  private readonly jeito: JeitoDaLenta;
  private cils: Cilindros;
  private vez = 0;
  private vezA = 0;
  /** Way to the next firing and to the next breath, cycles. */
  private falta = 0;
  private faltaA = 0;
  /** Rest of a shift cut, s. */
  private corteT = 0;

  constructor(e: EstadoDaVoz, jeito: JeitoDaLenta) {
    this.e = e;
    this.jeito = jeito;
    this.cils = new Cilindros(PERFIS["ap"], "ap", e.taxa);
    this.recomeca();
  }

  montar(nome: string): void {
    this.cils = new Cilindros(this.e.perfil, nome, this.e.taxa);
    this.recomeca();
  }

  private recomeca(): void {
    this.vez = 0;
    this.vezA = 0;
    this.falta = this.cils.vao[0] / 2;
    this.faltaA = 0.44;
  }

  corta(dur = 0): void {
    this.corteT = dur || CORTE_PADRAO;
  }

  zerar(): void {
    this.filas.zerar();
    this.folego = 0;
    this.tuchos = 0;
    this.batidas = 0;
    this.matracas = 0;
  }

  /** One sample. */
  passo(): void {
    const { e } = this;
    if (this.corteT > 0) this.corteT -= 1 / e.taxa;
    const anda = (e.rpm * this.jeito.fatorR) / 120 / e.taxa;
    this.fase += anda;
    if (this.fase >= 1) this.fase -= 1;
    this.falta -= anda;
    while (this.falta <= 0) this.queima(e.rpm, e.carga, e.boost);
    this.faltaA -= anda;
    while (this.faltaA <= 0) this.admite(e.carga);
  }

  /** A pop after `atraso` seconds; `grave`: with a thump under it. */
  estoura(atraso: number, forca: number, grave = false): void {
    const amostras = Math.min(LD - 1, Math.round(atraso * this.e.taxa));
    this.filas.poe(this.filas.estouros, amostras, forca);
    if (grave) this.filas.poe(this.filas.graves, amostras, forca);
  }

  private admite(carga: number): void {
    const { cils, vezA } = this;
    const { tucho } = this.e.perfil;
    this.faltaA += cils.vao[vezA];
    this.vezA = (vezA + 1) % cils.n;
    this.folego += (0.12 + 0.88 * carga) * cils.desq[cils.vez[vezA]];
    if (tucho > 0) this.tuchos += tucho * (0.35 + 0.45 * this.e.sorte.rnd());
  }

  private queima(rpm: number, carga: number, boost: number): void {
    const { cils, vez, e } = this;
    const { perfil, sorte } = e;
    const c = cils.vez[vez];
    this.falta += cils.vao[vez];
    this.vez = (vez + 1) % cils.n;
    if (this.vez === 0) this.novoCiclo();
    if (rpm < GIRO_MINIMO) return;
    if (perfil.tucho > 0) this.tuchos += perfil.tucho * (0.5 + 0.5 * sorte.rnd());
    if (this.cortada()) return;
    if (carga < 0.3 && rpm > 3200 && sorte.rnd() < 0.035)
      this.estoura(0.003 + 0.015 * sorte.rnd(), 0.35 + 0.4 * sorte.rnd());
    if (this.falhou(c)) return;

    const forca = this.forcaDa(c, carga, boost);
    if (perfil.batida > 0) this.batidas += forca * perfil.batida;
    if (perfil.matraca > 0)
      this.matracas += perfil.matraca * (0.55 + 0.45 * sorte.rnd()) * cils.desq[c] * cils.fraco[c];
    this.solta(c, forca, rpm);
  }

  /** An ignition cut takes the firing, and may make a bang of it. */
  private cortada(): boolean {
    const { sorte, p } = this.e;
    if (this.corteT > 0) {
      if (sorte.rnd() < 0.85) this.estoura(0.002 + 0.01 * sorte.rnd(), 1.2 + 0.8 * sorte.rnd(), true);
      return true;
    }
    if (!p.corte) return false;
    if (p.corte === 2) return sorte.rnd() < 0.4;
    if (p.corte === 3) {
      if (sorte.rnd() >= 0.45) return false;
      if (sorte.rnd() < this.jeito.pEstalo) this.estoura(0.003 + 0.012 * sorte.rnd(), 0.28 + 0.3 * sorte.rnd());
      return true;
    }
    if (sorte.rnd() >= 0.55) return false;
    if (sorte.rnd() < 0.75) this.estoura(0.004 + 0.02 * sorte.rnd(), 0.9 + 0.8 * sorte.rnd());
    return true;
  }

  /** A misfire of the idle; a turbo engine also pops now and then. */
  private falhou(c: number): boolean {
    const { p, perfil, sorte, wL, lenta, lope, seis } = this.e;
    const liso = 1 - 0.8 * p.lisa * lenta;
    const propria = perfil.falha * liso + p.bravo * p.bravo * 0.025;
    let chance = propria + p.falhaL;
    if (wL > 0 && seis) chance *= 1 + wL * (this.cils.falhaC[c] - 1);
    else if (wL > 0) chance = propria * (1 - 0.35 * wL) + p.falhaL;
    if (lenta > 0 && chance > 0 && sorte.rnd() < chance * lenta) return true;
    if (wL > 0 && p.turbo && sorte.rnd() < wL * (0.004 + 0.008 * lope) * (1 - 0.7 * p.lisa))
      this.estoura(0.003 + 0.008 * sorte.rnd(), 0.25 + 0.2 * sorte.rnd());
    return false;
  }

  private forcaDa(c: number, carga: number, boost: number): number {
    const { cils, jeito } = this;
    const { p, perfil, sorte, wL, lenta, seis, pico, amL } = this.e;
    const liso = 1 - 0.8 * p.lisa * lenta;
    let a = (0.32 + 0.68 * carga) * (1 + 0.35 * Math.min(2.5, boost));
    a *= (1 + (cils.desq[c] - 1) * liso) * cils.fraco[c] * (1 + pico * jeito.snap) * jeito.folG * amL;
    const regular = wL * (seis ? 0.55 : 0.35) * (1 - 0.6 * Math.max(p.caca, p.pesa));
    a *= 1 + (2 * sorte.rnd() - 1) * perfil.varC * (1 + lenta) * liso * (1 - regular);
    if (lenta > 0 && p.pesa > 0) a *= 1 - 0.45 * p.pesa * lenta * (sorte.rnd() < 0.4 ? 1 : 0.25);
    if (lenta > 0 && p.caca > 0) {
      a *= 1 - 0.22 * p.caca * lenta;
      if (sorte.rnd() < 0.012 * p.caca * lenta) this.estoura(0.003 + 0.004 * sorte.rnd(), 0.22 + 0.15 * sorte.rnd());
    }
    return a;
  }

  /** Sends the pulse on its way to the mouth of the exhaust. */
  private solta(c: number, forca: number, rpm: number): void {
    const { cils, filas } = this;
    const { cruz, bancoG } = this.e.perfil;
    const b = cils.banco[c];
    let atraso = cils.atr[b];
    if (cruz) {
      // The rumble of a cross-plane V8 is that of its two unlike banks: it fades as the engine revs up.
      const f = 0.25 + 0.75 * Math.max(0, 1 - Math.max(0, rpm - 1200) / 3500);
      forca *= 1 + ((bancoG?.[b] ?? 1) - 1) * f;
      atraso = Math.round(atraso * f);
    }
    filas.poe(filas.bancos[b], atraso + cils.atrC[c], forca);
  }

  /** A new cycle: how strong each cylinder is in it. */
  private novoCiclo(): void {
    const { cils } = this;
    const { p, sorte, wL, lenta } = this.e;
    const { n, padAlvo, padC } = cils;
    const f = p.bravo * lenta * (1 - 0.5 * p.lisa);
    if (wL > 0) {
      for (let i = 0; i < n; i++) padC[i] += 0.08 * (padAlvo[i] - padC[i]);
      if (sorte.rnd() < 0.05) {
        const i = Math.min(n - 1, Math.floor(sorte.rnd() * n));
        padAlvo[i] = clamp(0.35 * padAlvo[i] + 1.5 * (2 * sorte.rnd() - 1), -1.8, 1.8);
      }
    }
    let soma = 0;
    for (let i = 0; i < n; i++) {
      const q = f > 0 || wL > 0 ? sorte.rnd() : 0;
      const rapido = 1 - f * (0.7 * cils.lopeC[i] + 0.3 * q * q);
      const lento = Math.max(0.15, 1 + this.jeito.padDep * padC[i] - 0.06 * f * q);
      cils.fraco[i] = rapido * (1 - wL) + lento * wL;
      cils.falhaC[i] = Math.max(0, 1 - 1.5 * padC[i]);
      soma += cils.falhaC[i];
    }
    for (let i = 0; i < n; i++) cils.falhaC[i] = soma > 0 ? (cils.falhaC[i] * n) / soma : 0;
  }
}
