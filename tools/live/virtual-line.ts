import type { Canal, EstadoDeEntrada, MensagemDeSala } from "../../src/contract";
import type { TempoVirtual } from "./virtual-time";

/** How a player's line is: way to the server and its spread, ms; lost messages; breaks. */
export interface Linha {
  atraso: number;
  jitter: number;
  perde: number;
  /** Mean ms between two breaks, and their longest. */
  entreQuedas: number;
  queda: number;
}

/** A lost connection leaves the presence after so long, ms. */
const PRESENCA_FICA = 10_000;

/** ms between a break and the next, at least. */
const RESPIRO = 8000;

/** One room's channel: everything reaches everybody else, or gets lost on the way. */
export class SalaVirtual {
  readonly pontas = new Map<string, PontaVirtual>();

  constructor(
    readonly tempo: TempoVirtual,
    readonly sorte: () => number,
  ) {}

  liga(conta: string, linha: Linha): PontaVirtual {
    const p = new PontaVirtual(this, conta, linha);
    this.pontas.set(conta, p);
    return p;
  }

  mudouPresenca(): void {
    for (const p of this.pontas.values()) p.contaPresenca();
  }
}

export class PontaVirtual implements Canal<"sala"> {
  private marcada: object | null = null;
  private ouve: (m: MensagemDeSala, evento: string) => void = () => {};
  private ouvePresenca: (p: Readonly<Record<string, object>>) => void = () => {};
  private aberta = true;
  /** Real time until which nothing gets through, and whether the game knows. */
  private fora = 0;
  private notou = false;

  constructor(
    private readonly sala: SalaVirtual,
    readonly conta: string,
    private readonly linha: Linha,
  ) {
    this.agendaQueda();
  }

  private agendaQueda(): void {
    const { tempo, sorte } = this.sala;
    const { entreQuedas, queda } = this.linha;
    if (!entreQuedas) return;
    tempo.em(tempo.agora + queda + RESPIRO - Math.log(1 - sorte()) * entreQuedas, () => {
      if (!this.aberta) return;
      this.fora = tempo.agora + queda * sorte();
      this.notou = sorte() < 0.5;
      tempo.em(this.fora, () => this.contaPresenca());
      this.agendaQueda();
    });
  }

  get caida(): boolean {
    return this.sala.tempo.agora < this.fora;
  }
  get state(): "joined" | "closed" {
    return this.aberta ? "joined" : "closed";
  }
  get conectado(): boolean {
    return !(this.caida && this.notou);
  }

  /** ms of one leg. */
  private leva(): number {
    const { atraso, jitter } = this.linha;
    return Math.max(1, atraso + jitter * (2 * this.sala.sorte() - 1));
  }

  private entrega(m: MensagemDeSala, de: PontaVirtual): void {
    const { tempo, sorte } = this.sala;
    if (de.caida || sorte() < de.linha.perde / 2) return;
    tempo.em(tempo.agora + de.leva() + this.leva(), () => {
      if (this.aberta && !this.caida && sorte() >= this.linha.perde / 2) this.ouve(m, "m");
    });
  }

  async envia(m: MensagemDeSala): Promise<"ok" | "erro"> {
    const copia = JSON.parse(JSON.stringify(m)) as MensagemDeSala;
    for (const p of this.sala.pontas.values()) if (p !== this) p.entrega(copia, this);
    return this.caida ? "erro" : "ok";
  }
  enviaAvulso(m: MensagemDeSala): Promise<"ok" | "erro"> {
    return this.envia(m);
  }

  async marca(meta: object | null): Promise<"ok" | "erro"> {
    this.marcada = meta;
    this.sala.mudouPresenca();
    return "ok";
  }

  /** The state as a whole, as soon as the line lets it through. */
  contaPresenca(): void {
    const { tempo, pontas } = this.sala;
    tempo.em(Math.max(tempo.agora + this.leva(), this.fora), () => {
      if (!this.aberta) return;
      const presentes: Record<string, object> = {};
      for (const p of pontas.values()) if (p.marcada) presentes[p.conta] = p.marcada;
      this.ouvePresenca(presentes);
    });
  }

  aoReceber(ouve: (m: MensagemDeSala, evento: string) => void): this {
    this.ouve = ouve;
    return this;
  }
  aoMudarPresenca(ouve: (p: Readonly<Record<string, object>>) => void): this {
    this.ouvePresenca = ouve;
    return this;
  }
  entra(aoMudar: (estado: EstadoDeEntrada) => void): this {
    aoMudar("SUBSCRIBED");
    return this;
  }

  async fecha(): Promise<void> {
    this.aberta = false;
    this.marcada = null;
    this.sala.pontas.delete(this.conta);
    this.sala.mudouPresenca();
  }

  /** The device is gone without a word. */
  some(): void {
    this.aberta = false;
    this.sala.tempo.em(this.sala.tempo.agora + PRESENCA_FICA, () => void this.fecha());
  }
}
