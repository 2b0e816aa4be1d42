import { clamp, smooth } from "../../core/numbers";
import { INAUDIVEL, sen } from "./signal";
import type { EstadoDaVoz } from "./voice-state";

const VOLTA = 2 * Math.PI;

/** How an engine behaves at low speed: it sways, comes in gusts, each cylinder in its own way. Worked out per block. */
export class JeitoDaLenta {
  /** Factor on the engine speed that the firing clock follows. */
  fatorR = 1;
  /** How far the cylinders differ. */
  padDep = 0;
  /** Share of a launch-limiter cut that crackles. */
  pEstalo = 0.1;
  /** How much a foot that goes down adds, and what is left of the breath near the limit. */
  snap = 0.45;
  folG = 1;

  private tL = 0;
  private wob = 0;
  private alvo = 0;
  private muda = 0;
  private ondF = 3;
  private ondFase = 0;
  private ondA = 1;
  private cargaAntes = 0;

  bloco(e: EstadoDaVoz, n: number): void {
    const { p, perfil, rpm } = e;
    const dt = n / e.taxa;
    e.seis = perfil.cil >= 6;
    e.lope = clamp((p.bravo - 0.15) / 0.85, 0, 1);
    e.lenta = clamp(1 - (rpm - 850) / 1800, 0, 1);
    e.wL = clamp((1550 - rpm) / 350, 0, 1);
    this.pe(e, dt);
    this.balanco(e, dt);
    this.pEstalo = Math.min(0.5, 8 / Math.max(1, (0.45 * rpm * perfil.cil) / 120));
    this.folG = 1 - 0.22 * smooth((rpm - perfil.folego) / 1500);
  }

  private pe(e: EstadoDaVoz, dt: number): void {
    const { p } = e;
    const subiu = p.carga - this.cargaAntes;
    if (subiu > 0.05) e.pico = Math.max(e.pico, Math.min(1, subiu));
    this.cargaAntes = p.carga;
    e.pico *= Math.exp(-dt / 0.09);
    if (e.pico < INAUDIVEL) e.pico = 0;
    this.snap = p.turbo ? 0.1 + 0.15 * Math.min(1, e.boost) : 0.45;
  }

  private balanco(e: EstadoDaVoz, dt: number): void {
    const { p, perfil, sorte, wL, lope, seis } = e;
    this.tL += dt;
    if (this.tL > this.muda) {
      this.alvo = 2 * sorte.rnd() - 1;
      this.muda = this.tL + 0.22 + 0.4 * sorte.rnd();
    }
    this.wob += (this.alvo - this.wob) * (1 - Math.exp(-dt / 0.18));

    this.ondFase += dt * this.ondF;
    if (this.ondFase > 1) {
      this.ondFase -= 1;
      if (wL > 0) {
        this.ondF = 2.4 + 1.2 * sorte.rnd();
        this.ondA = 0.55 + 0.8 * sorte.rnd();
      }
    }
    const angulo = VOLTA * this.ondFase;
    const rajada = (0.5 - 0.5 * Math.cos(angulo)) ** 2.2 / 0.3595 - 1;
    const vai = Math.sin(angulo - 2.17);

    const solta = 1 - 0.85 * p.lisa;
    const fundoGiro = wL * (seis ? 0.03 + 0.07 * lope : 0.008 + 0.02 * lope) * solta * this.ondA;
    const fundoNivel = wL * (seis ? 0.15 + 0.2 * lope : 0.04 + 0.16 * lope) * solta * Math.min(1.2, this.ondA);
    e.amL = Math.max(0.25, 1 + fundoNivel * rajada);
    const forte = Math.max(0, e.amL - 1);
    e.maisAgudo = 1 + (seis ? 1.2 : 0.5) * forte;
    e.maisAspero = 1 + (seis ? 0.8 * wL * solta + (2.5 + 3 * lope) * forte : forte);

    this.padDep = ((seis ? 0.05 : 0.03) + 0.4 * lope) * (1 + 2 * Math.max(p.caca, p.pesa)) * (1 - 0.7 * p.lisa);
    const lento = perfil.lenta * this.wob * (1 - 0.7 * p.lisa) + (1 - wL) * p.bravo * 0.03 * sen(1.7 * this.tL);
    this.fatorR = 1 + e.lenta * lento + fundoGiro * vai;
  }
}
