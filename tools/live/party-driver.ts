/*
 * Plays guests of a party on virtual time, running the game's own room code without a page. A
 * guest stands in for the world that this code expects, and looks at the room every few seconds to
 * press something at random. Its races are run by a separate object, which also decides whether
 * work may happen now, waits for the phone to wake or is dropped. Answers from the server and
 * timed presses all pass through that gate. Clock, random numbers, server and channels come from
 * the party and are shared by its guests.
 */
import type { Canal, Elo, Oi, PresencaDeSala, RachaEnviado } from "../../src/contract";
import { aceitar, desafiar, recusar } from "../../src/multiplayer/group/challenges";
import { livre, pilotosLista } from "../../src/multiplayer/group/drivers";
import { criar, entrar } from "../../src/multiplayer/group/enter";
import { comecarRodada } from "../../src/multiplayer/group/heats";
import { sair } from "../../src/multiplayer/group/leave";
import { frase } from "../../src/multiplayer/group/phrases";
import { filaEntrar, filaSair } from "../../src/multiplayer/group/queue-calls";
import type { EstadoSala } from "../../src/multiplayer/group/state";
import type { MundoDaSala } from "../../src/multiplayer/group/world";
import { devolveVaga } from "../../src/multiplayer/live/leave";
import type { CanalDaCorrida, EstadoRacha } from "../../src/multiplayer/live/state";
import { PROTO } from "../../src/multiplayer/live/versions";
import type { Palavra, Pergunta } from "../../src/multiplayer/live/word";
import { assistir } from "../../src/multiplayer/park/watching";
import type { ServidorDaFesta } from "./party-server";
import { type Linha, type PontaVirtual, SalaVirtual } from "./virtual-line";
import { PilotoVirtual } from "./virtual-racer";
import { RelogioVirtual, type TempoVirtual } from "./virtual-time";

const SEM_REDE = { erro: "sem internet", falha: { status: 0 } } as const;
/** ms of one way to the server. */
const ATE_O_SERVIDOR = 60;

/** What all guests have in common. */
export interface Festa {
  tempo: TempoVirtual;
  sorte: () => number;
  servidor: ServidorDaFesta;
  canal(nome: string): SalaVirtual;
}

/** The races of one guest: nothing happens on a phone that sleeps. */
class Corredor extends PilotoVirtual {
  dorme = false;
  fechada = false;
  private guardadas: (() => void)[] = [];

  constructor(
    conta: string,
    private readonly festa: Festa,
    linha: Linha,
    private readonly aoVencer: (st: EstadoRacha) => void,
  ) {
    const { tempo, sorte } = festa;
    const relogio = new RelogioVirtual(tempo, 3_600_000 * sorte(), 100 * sorte() - 50);
    super(conta, tempo, relogio, new SalaVirtual(tempo, sorte).liga(conta, linha), sorte);
    // The first handler is kept and called from the new one without its object, so it must not
    // depend on `this`. It runs first; then a result not marked `semGravar` goes to the group and
    // to `aoVencer`. The place is given back in either case, and last.
    const { mostra } = this.pista;
    this.pista.mostra = (st) => {
      mostra(st);
      const r = st.resultado!;
      if (!r.semGravar) {
        st.grupo?.aoResultado(r, st);
        this.aoVencer(st);
      }
      devolveVaga(st);
    };
  }

  /**
   * The timer still runs out while the phone sleeps; only its work is held back until waking.
   */
  override depois(ms: number, faz: () => void): void {
    super.depois(ms, () => this.faz(faz));
  }
  /**
   * Sleep is checked before closing, so work that comes due on a sleeping phone is kept even if
   * the phone has closed. It is dropped on waking.
   */
  faz(faz: () => void): void {
    if (this.dorme) this.guardadas.push(faz);
    else if (!this.fechada) faz();
  }
  acorda(): void {
    this.dorme = false;
    // The list is emptied before anything runs. If one piece of work puts the phone to sleep
    // again, the rest go back into the list in their order.
    for (const faz of this.guardadas.splice(0)) this.faz(faz);
  }
  override visivel(): boolean {
    return !this.dorme && !this.fechada;
  }
  override canalOk(canal?: CanalDaCorrida | null): boolean {
    return canal?.state === "joined" && canal.conectado;
  }
  override async proximaRodada(sala: string): Promise<number | null> {
    const r = await this.festa.servidor
      .chama(this.conta)("proxima_rodada", { p_sala: sala, p_n: 1 })
      .catch(() => null);
    return r as number | null;
  }
  override async julga(p_sala: string, { corrida, quem, fim, fecha }: Pergunta): Promise<Palavra | null> {
    const args = { p_sala, p_corrida: corrida, p_quem: quem, p_fim: fim, p_fecha: fecha };
    const r = await this.festa.servidor
      .chama(this.conta)("racha_julga", args)
      .catch(() => null);
    return r as Palavra | null;
  }
  override grava(racha: RachaEnviado): void {
    this.gravados.push(racha);
  }
}

/** A driver at the party: the game's own rules, and hands that press what a player might. */
export class Convidado implements MundoDaSala {
  st: EstadoSala | null = null;
  ocupado = "";
  readonly corridas: Corredor;
  private readonly pontas = new Map<string, PontaVirtual>();
  /** Winners as this device saw them, by run. */
  readonly venceram = new Map<string, string | null>();

  constructor(
    readonly id: string,
    private readonly nome: string,
    private readonly festa: Festa,
    private readonly linha: Linha,
  ) {
    this.corridas = new Corredor(id, festa, linha, (st) => {
      if (st.modo !== "solo") this.venceram.set(`${st.d}:${st.rodada}`, st.resultado!.vencedor);
    });
  }

  // ── the world as the room sees it ──
  readonly chama: MundoDaSala["chama"] = async (nome, args) => {
    const { tempo, servidor } = this.festa;
    // Only the moment of the call counts here: a request already on its way reaches the server
    // even if the phone then falls asleep.
    if (this.corridas.dorme) return SEM_REDE;
    return new Promise((pronto) => {
      // With a server that takes no virtual time, a call made at 1000 ms arrives at 1060 and is
      // answered at 1120.
      tempo.em(tempo.agora + ATE_O_SERVIDOR, async () => {
        type R = Awaited<ReturnType<typeof this.chama<typeof nome>>>;
        const r: R = await servidor
          .chama(this.id)(nome, args)
          .then(
            (data) => ({ data }),
            (falha) => ({ erro: String(falha.message), falha }),
          );
        tempo.em(tempo.agora + ATE_O_SERVIDOR, async () => {
          // The channels must be back before the caller hears that it has entered, as it may use
          // them at once.
          if (nome === "entrar_sala_grupo" && r.erro === undefined) this.temDireito();
          // A sleeping phone gets its answer on waking. On a closed one the promise never settles,
          // so whatever awaits it stops there.
          this.corridas.faz(() => pronto(r));
          // Gives the caller's promise steps a turn to run before this callback ends.
          await new Promise(setImmediate);
        });
      });
    });
  };
  async canal<E extends Elo>(nome: string): Promise<Canal<E>> {
    const ponta = this.festa.canal(nome).liga(this.id, this.linha);
    this.pontas.set(nome, ponta);
    return ponta as unknown as Canal<E>;
  }
  conta(): string {
    return this.id;
  }
  temJogo(): boolean {
    return true;
  }
  eu() {
    return { apelido: this.nome, numero: 7, nivel: 3 };
  }
  et(): number {
    return 9;
  }
  meuCarro() {
    return { carro: "fernao", build: { motor: "ap" }, pintura: null };
  }
  marca(): Omit<PresencaDeSala, "sit" | "em"> {
    return { v: 3, pr: PROTO, apelido: this.nome, numero: 7, carro: "fernao", et: 9 };
  }
  oi(): Oi {
    return this.corridas.meuOi();
  }
  impede(): null {
    return null;
  }
  entretido(): null {
    return null;
  }
  async terminaGesto(): Promise<void> {}
  janelaAberta(): boolean {
    return true;
  }
  abreJanela(): void {}
  mostraSala(): void {}
  entraNoRacha(): void {}
  mostraConvite(convite: EstadoSala["convite"], st: EstadoSala): void {
    if (!convite) return;
    this.corridas.depois(this.ms(1, 12), () => {
      // The invitation may have gone or been replaced during the wait of 1 to 12 s, and an answer
      // must not go to another one.
      if (st.convite !== convite) return;
      if (this.festa.sorte() < 0.8) aceitar(st);
      else recusar(st);
    });
  }
  contaSegundos(): void {}
  balao(): void {}
  barraFrases(): HTMLElement {
    return null as never;
  }
  moveFaixa(): void {}

  // ── the line ──
  /** The server has taken the channel away, until the driver is back in the room. */
  perdeDireito(canal: string): void {
    this.pontas.get(canal)?.perde(true);
  }
  private temDireito(): void {
    for (const p of this.pontas.values()) p.volta();
  }

  // ── the player ──
  private ms(de: number, ate: number): number {
    return 1000 * (de + (ate - de) * this.festa.sorte());
  }
  /** Looks at his phone every few seconds, for as long as the party lasts. */
  vive(codigo: () => string): void {
    // Each look books the next through the races' gate, so a sleeping phone holds one look rather
    // than a pile of them, and a closed one stops looking. The code is asked for anew each time,
    // so a room opened later is still found.
    const olha = (): void => {
      this.faz(codigo());
      this.corridas.depois(this.ms(2, 9), olha);
    };
    olha();
  }
  private faz(codigo: string): void {
    const { st } = this;
    const acaso = this.festa.sorte();
    if (!st) {
      if (codigo && !this.ocupado) void entrar(this, codigo);
      return;
    }
    if (this.ocupado || this.corridas.st) return;
    this.anotaTV(st);
    // One number picks the action by bands: 0.2 joins the queue, 0.6 says a phrase, and from 0.705
    // up nothing happens. Between 0.46 and 0.5 only the owner starts a heat; for anyone else 0.48
    // falls through to watching.
    if (acaso < 0.35) this.naFila(st);
    else if (acaso < 0.4) filaSair(st);
    else if (acaso < 0.46) this.desafia(st);
    else if (acaso < 0.5 && st.dono === st.eu) void comecarRodada(st);
    else if (acaso < 0.55) void assistir(st);
    else if (acaso < 0.7) frase(st, 3);
    else if (acaso < 0.705) void sair(st);
  }
  private naFila(st: EstadoSala): void {
    const ja = st.fila.some((f) => f.id === st.eu) || st.pista?.a === st.eu || st.pista?.b === st.eu;
    if (!ja) void filaEntrar(st);
  }
  private desafia(st: EstadoSala): void {
    const livres = pilotosLista(st).filter((p) => !p.eu && livre(p));
    // With three free drivers and a draw of 0.7, the index is 2, the third. The draw must stay
    // below 1.
    if (livres.length) desafiar(st, livres[Math.floor(livres.length * this.festa.sorte())].id);
  }
  anotaTV(st: EstadoSala): void {
    // Runs that were watched share the map and the key form with those raced, so a run seen both
    // ways keeps the entry written last.
    for (const tv of st.tvs.values())
      if (tv.resultado && tv.tipo !== "solo") this.venceram.set(`${tv.d}:${tv.r}`, tv.resultado.vencedor);
  }

  abreSala(vagas: 8 | 16): Promise<void> {
    return criar(this, { local: "pista", publica: true, serie: 1, vagas });
  }
  dorme(ms: number): void {
    const { corridas, festa } = this;
    // A second sleep during the first is ignored and doesn't lengthen it.
    if (corridas.dorme) return;
    corridas.dorme = true;
    for (const p of this.pontas.values()) p.perde();
    festa.tempo.em(festa.tempo.agora + ms, () => {
      // The lines return before the held work runs, so that work finds them up again.
      for (const p of this.pontas.values()) p.volta();
      corridas.acorda();
    });
  }
  /** The battery is empty. */
  some(): void {
    this.corridas.fechada = true;
    for (const p of this.pontas.values()) p.some();
  }
}
