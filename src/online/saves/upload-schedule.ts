import { SLOTS, type Slot } from "./marks";
import type { Sincronia } from "./sync";

/** A game is saved again and again: it goes up once things have calmed down, ms. */
const DEPOIS_DO_ULTIMO_SAVE = 4_000;

/** Collects what was saved and sends it up from time to time. */
export class AgendaDeEnvio {
  /** Between two uploads, ms. */
  private readonly intervaloMin = 300_000;
  private readonly sujos = new Set<Slot>();
  private relogio: ReturnType<typeof setTimeout> | null = null;

  constructor(private readonly sinc: () => Sincronia | null) {}

  /** A profile was saved, with the game created at that time. */
  agenda(slot: string, criado: number): void {
    const [sinc, meu] = [this.sinc(), SLOTS.find((s) => s === slot)];
    if (!sinc || !meu) return;
    sinc.salvou(meu, criado);
    this.sujos.add(meu);
    this.para();
    const espera = Math.max(DEPOIS_DO_ULTIMO_SAVE, sinc.ultimoEnvio + this.intervaloMin - Date.now());
    this.relogio = setTimeout(() => void this.sobeSujos(), espera);
  }

  private para(): void {
    if (this.relogio !== null) clearTimeout(this.relogio);
    this.relogio = null;
  }

  private async sobeSujos(): Promise<boolean> {
    this.para();
    const slots = [...this.sujos];
    this.sujos.clear();
    return slots.length ? ((await this.sinc()?.subir(slots)) ?? true) : true;
  }

  /** Sends now what would go later. */
  descarrega(): Promise<boolean> {
    return this.relogio === null ? Promise.resolve(true) : this.sobeSujos();
  }

  /** Forgets what was waiting. */
  esquece(): void {
    this.para();
    this.sujos.clear();
  }
}
