import type { Canal, EstadoDeEntrada, MensagemDeSala } from "../../src/contract";
import type { Palavra, Pergunta } from "../../src/multiplayer/live/word";
import type { TempoVirtual } from "./virtual-time";

/** How a player's line is: way to the server and its spread, ms; lost messages; breaks. */
export interface Linha {
  atraso: number;
  jitter: number;
  perde: number;
  /** Mean ms between two breaks, and their longest. */
  entreQuedas: number;
  queda: number;
  /** Who is back within two minutes gets what was missed, and what was sent in vain goes out again. */
  recupera?: boolean;
}

/** A lost connection leaves the presence after so long, ms. */
const PRESENCA_FICA = 10_000;

/** A connection that returns within this time has missed nothing, ms. */
const RECUPERA = 120_000;

/** ms between a break and the next, at least. */
const RESPIRO = 8000;

/** A silent line is given up after so long; a new connection is tried this often; ms. */
const NOTA = 11_000;
const TENTA = 5000;

/** One room's channel: everything reaches everybody else, or gets lost on the way. */
export class SalaVirtual {
  readonly pontas = new Map<string, PontaVirtual>();
  readonly corridas = new Map<string, Palavra>();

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

  /** As `racha_julga` does it. */
  julga(conta: string, { corrida, quem, fim, fecha }: Pergunta): Palavra {
    const chave = [corrida, ...quem.toSorted()].join();
    const antes = this.corridas.get(chave) ?? { fechada: false, fechou: null, fins: {} };
    if (antes.fechada) return antes;
    const fins = { ...(fim && { [conta]: fim }), ...antes.fins };
    const fechada = fecha || quem.every((id) => fins[id]);
    const palavra = { fechada, fechou: fecha ? conta : null, fins };
    this.corridas.set(chave, palavra);
    return palavra;
  }
}

export class PontaVirtual implements Canal<"sala"> {
  private marcada: object | null = null;
  private ouve: (m: MensagemDeSala, evento: string) => void = () => {};
  private ouvePresenca: (p: Readonly<Record<string, object>>) => void = () => {};
  private aberta = true;
  /** Real time until which the line itself is dead. */
  private mudaAte = 0;
  /** Real time until which nothing gets through, and whether the game knows. */
  private fora = 0;
  private notou = false;
  /** Asleep, or without the right to be here: the others see that after a while. */
  private ausente = false;
  private semDireito = false;
  private readonly naVolta: (() => unknown)[] = [];
  private aoMudar: (estado: EstadoDeEntrada) => void = () => {};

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
      if (this.fora === Number.POSITIVE_INFINITY) return this.agendaQueda();
      this.quebra(queda * sorte());
      this.agendaQueda();
    });
  }

  /** The line breaks for so long, ms; long silence ends the connection, and the next one takes its time. */
  quebra(dura: number): void {
    const { tempo, sorte } = this.sala;
    const fechou = sorte() < 0.5;
    const longa = dura > NOTA;
    const de = tempo.agora;
    this.mudaAte = Math.max(this.mudaAte, de + dura);
    this.fora = Math.max(this.fora, this.mudaAte + (longa ? TENTA * sorte() : 0));
    this.notou = fechou;
    if (longa) tempo.em(de + NOTA, () => void (this.notou ||= this.caida));
    if (dura > PRESENCA_FICA) tempo.em(de + PRESENCA_FICA, () => this.caida && this.presente(false));
    tempo.em(this.fora + 1, () => {
      if (this.caida) return;
      this.recupera();
      this.contaPresenca();
      if (this.ausente) this.presente(true);
    });
  }

  private presente(esta: boolean): void {
    this.ausente = !esta;
    this.sala.mudouPresenca();
  }

  /** Requests go their own way: they need the line alone. */
  get muda(): boolean {
    return this.sala.tempo.agora < Math.max(this.mudaAte, this.fora === Number.POSITIVE_INFINITY ? this.fora : 0);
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
    if (de.caida) {
      if (de.linha.recupera) de.naVolta.push(() => this.entrega(m, de));
      return;
    }
    if (sorte() < de.linha.perde / 2) return;
    tempo.em(tempo.agora + de.leva() + this.leva(), () => this.chega(m));
  }

  private chega(m: MensagemDeSala): void {
    const { tempo, sorte } = this.sala;
    if (!this.aberta || sorte() < this.linha.perde / 2) return;
    if (!this.caida) this.ouve(m, "m");
    else if (this.linha.recupera && !this.semDireito) {
      const em = tempo.agora;
      this.naVolta.push(() => tempo.agora - em < RECUPERA && this.chega(m));
    }
  }

  private recupera(): void {
    for (const faz of this.naVolta.splice(0)) faz();
  }

  async envia(m: MensagemDeSala): Promise<"ok" | "erro"> {
    const copia = JSON.parse(JSON.stringify(m)) as MensagemDeSala;
    for (const p of this.sala.pontas.values()) if (p !== this) p.entrega(copia, this);
    return this.caida ? "erro" : "ok";
  }
  /** A request fails, or its answer gets lost, when the line is dead at that moment. */
  async julga(p: Pergunta): Promise<Palavra | null> {
    const { tempo } = this.sala;
    const passa = (): Promise<boolean> =>
      new Promise((pronto) => tempo.em(tempo.agora + this.leva(), () => pronto(!this.muda)));
    if (this.muda || !(await passa())) return null;
    const r = this.sala.julga(this.conta, p);
    return (await passa()) ? r : null;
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
    if (this.fora === Number.POSITIVE_INFINITY) return;
    tempo.em(Math.max(tempo.agora + this.leva(), this.fora), () => {
      if (!this.aberta) return;
      const presentes: Record<string, object> = {};
      for (const p of pontas.values()) if (p.marcada && !p.ausente) presentes[p.conta] = p.marcada;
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
    this.aoMudar = aoMudar;
    aoMudar("SUBSCRIBED");
    return this;
  }

  async fecha(): Promise<void> {
    this.aberta = false;
    this.marcada = null;
    if (this.sala.pontas.get(this.conta) === this) this.sala.pontas.delete(this.conta);
    this.sala.mudouPresenca();
  }

  /** Nothing gets through until `volta`: the device sleeps, or the server has closed this door to it. */
  perde(semDireito = false): void {
    const { tempo } = this.sala;
    if (semDireito) {
      this.semDireito = true;
      this.naVolta.length = 0;
    }
    this.fora = Number.POSITIVE_INFINITY;
    this.notou = true;
    tempo.em(tempo.agora + (semDireito ? 0 : PRESENCA_FICA), () => {
      if (this.fora < Number.POSITIVE_INFINITY || this.ausente) return;
      this.ausente = true;
      this.sala.mudouPresenca();
    });
  }

  volta(): void {
    if (!this.aberta || this.fora < Number.POSITIVE_INFINITY) return;
    this.fora = this.sala.tempo.agora;
    this.ausente = this.semDireito = false;
    this.recupera();
    this.aoMudar("SUBSCRIBED");
    this.sala.mudouPresenca();
  }

  /** The device is gone without a word. */
  some(): void {
    this.aberta = false;
    this.sala.tempo.em(this.sala.tempo.agora + PRESENCA_FICA, () => void this.fecha());
  }
}
