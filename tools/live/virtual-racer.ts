/*
 * Plays the driver and the device around the real race rules: it is the Mundo that they call into,
 * with a made-up car on its track. A game starts with entra or correRodada, which tie the messages
 * and presence of the line to the rules. Opening pista draws how the driver will behave and starts
 * the frames, which take the car through burnout, tree and run until terminou gets the result.
 * mostra then files what this device saw and leads to a rematch or to leaving. Waits run on the
 * device's own clock, frames on the real time of tempo.
 */
import type { Amostra, MensagemDeCorrida, Oi, RachaEnviado } from "../../src/contract";
import type { Race } from "../../src/core";
import { novoEstado } from "../../src/multiplayer/live/create";
import { terminou } from "../../src/multiplayer/live/finish";
import { recebeOi, mandaOi, presenca } from "../../src/multiplayer/live/hello";
import { despede, sai } from "../../src/multiplayer/live/leave";
import { pedeRevanche } from "../../src/multiplayer/live/rematch";
import { recebe } from "../../src/multiplayer/live/receive";
import type { EstadoRacha, Resultado, SalaDaCorrida, SalaDoRacha } from "../../src/multiplayer/live/state";
import { PASSO, passo } from "../../src/multiplayer/live/tick";
import { presencaGrupo, recebeGrupo, rodada } from "../../src/multiplayer/live/group-race";
import { entrarNaPista } from "../../src/multiplayer/live/track";
import type { Palavra, Pergunta } from "../../src/multiplayer/live/word";
import { PROTO } from "../../src/multiplayer/live/versions";
import type { Mundo, PistaPropria } from "../../src/multiplayer/live/world";
import type { PontaVirtual } from "./virtual-line";
import type { RelogioVirtual, TempoVirtual } from "./virtual-time";

const FRAME = 1000 / 60;
const CHEGADA = 201.17;
/** s from the tree phase to the stage. */
const ROLA = 0.9;

/** What one device made of one run. */
export interface PassadaVista {
  rodada: number;
  vencedor: string | null;
  wo: boolean;
  motivo: string | null;
  /** Real time of green, ms. */
  verde: number | null;
  /** Reaction as measured and as it was, s. */
  rt: number | null;
  /**
   * Below zero if the hand let go before green; null if it never did or no green was set.
   */
  rtReal: number | null;
}

/** What a driver does in one run. */
interface Jeito {
  burnout: number;
  reacao: number;
  queima: boolean;
  et: number;
  quebra: boolean;
  /** s that the car rolls on behind the finish. */
  rola: number;
}

/** A player at a device of their own: the rules are the game's, the car and the hands are made up. */
export class PilotoVirtual implements Mundo {
  st: EstadoRacha | null = null;
  readonly passadas: PassadaVista[] = [];
  readonly avisos: string[] = [];
  readonly gravados: RachaEnviado[] = [];
  /** Series that this device calls its own, by the run after which they were. */
  readonly series = new Set<number>();
  /** Whoever the player races against, in a room of two. */
  outro: PilotoVirtual | null = null;
  /** Waited for the next run with somebody who had gone, or had given this player up. */
  emVao = 0;
  /**
   * Also the token of the current run: a frame or a late finish that belongs to another Race finds
   * a different object here and stops.
   */
  private R: Race | null = null;
  private jeito!: Jeito;
  /** Real time at which the hand lets go, and the last frame, ms. */
  private solta: number | null = null;
  /**
   * Real time of the last frame, from which both dt and momento are worked out.
   */
  private quadro = 0;

  constructor(
    readonly conta: string,
    protected readonly tempo: TempoVirtual,
    protected readonly relogio: RelogioVirtual,
    private readonly ponta: PontaVirtual,
    protected readonly sorte: () => number,
  ) {}

  protected entre(de: number, ate: number): number {
    return de + (ate - de) * this.sorte();
  }

  // ── the world as the race sees it ──
  agora(): number {
    return this.relogio.agora;
  }
  depois(ms: number, faz: () => void): void {
    this.relogio.depois(ms, faz);
  }
  visivel(): boolean {
    return true;
  }
  canalOk(): boolean {
    return this.ponta.state === "joined" && this.ponta.conectado;
  }
  /**
   * The first step runs at once, then one follows every PASSO ms of the device's clock; the chain
   * ends when it finds st null.
   */
  comeca(): void {
    const anda = (): void => {
      if (!this.st) return;
      passo(this.st);
      this.depois(PASSO, anda);
    };
    anda();
  }
  cuidaDaSala(): void {}
  semCorrida(): void {}
  meuCarro(): string {
    return "fernao";
  }
  meuOi(): Oi {
    return { apelido: this.conta, numero: 1, carro: "fernao", et: 9, pr: PROTO, min: 1 };
  }
  leOi({ apelido, numero, carro }: Oi) {
    return { apelido, numero, carro, b: null, cv: null, visual: null, et: 9, ver: null };
  }
  leMarca() {
    return { apelido: "?", numero: 0, carro: "fernao" };
  }
  avisa(texto: string): void {
    this.avisos.push(texto);
  }
  redesenha(): void {}
  /**
   * The winner of a series may become known after mostra has run, so it is noted here too; the set
   * keeps a run from counting twice.
   */
  redesenhaResultado(st: EstadoRacha): void {
    if (st.serieVenc === this.conta) this.series.add(st.rodada);
  }
  abreSala(): void {}
  /**
   * The line closes only after despede has settled, so the goodbye still has a channel to go out
   * on.
   */
  saiDaSala(st: EstadoRacha): void {
    void despede(st).then(() => this.ponta.fecha());
  }
  salaNova(): void {}
  async proximaRodada(_sala: string): Promise<number | null> {
    return null;
  }
  /**
   * The question travels over the simulated line, so it can come back null when that line is dead.
   */
  julga(_sala: string, p: Pergunta): Promise<Palavra | null> {
    return this.ponta.julga(p);
  }
  grava(racha: RachaEnviado): void {
    this.gravados.push(racha);
  }

  // ── the player ──
  entra(sala: SalaDoRacha, papel: EstadoRacha["papel"]): void {
    const st = novoEstado(this, { sala, papel, eu: this.conta, canal: this.ponta });
    this.st = st;
    // This closure keeps its own st, so messages that arrive after another race has taken its
    // place are dropped. The handlers are set before the mark and the hello go out, so that
    // replies find them.
    this.ponta.aoReceber((m) => {
      if (this.st !== st) return;
      if (m.k === "oi") recebeOi(st, m);
      else recebe(st, m as Parameters<typeof recebe>[1]);
      // Checked after every message, since any of them may be the one that brings the opponent's
      // hello or returns the race to the room.
      if (st.op?.oi && st.fase === "sala") this.apertaPronto(st);
    });
    this.ponta.aoMudarPresenca((p) => this.st === st && presenca(st, p));
    void this.ponta.marca({ apelido: this.conta });
    mandaOi(st);
    this.comeca();
  }

  /** One heat of a group room. */
  correRodada(sala: SalaDoRacha, dono: string, part: readonly string[]): void {
    const grupo: SalaDaCorrida = {
      canal: this.ponta,
      sala,
      eu: this.conta,
      ativo: () => true,
      depoisDaCorrida: () => {},
      aoResultado: () => {},
      barraFrases: () => null as never,
    };
    this.ponta.aoReceber((m) => recebeGrupo(this, m as MensagemDeCorrida));
    this.ponta.aoMudarPresenca((p) => presencaGrupo(this, new Set(Object.keys(p))));
    void this.ponta.marca({ apelido: this.conta });
    // Devices of one heat need the same dono and part: the owner is found by comparing names, and
    // exactly one device should match.
    rodada(this, grupo, {
      d: "R1",
      r: 1,
      papel: this.conta === dono ? "dono" : "convidado",
      hostId: dono,
      part: part.map((id) => ({ id, apelido: id, carro: "fernao", et: 9, pr: PROTO })),
    });
  }

  private vai = false;
  private apertaPronto(st: EstadoRacha): void {
    // Messages keep calling this while the race is in the room; the flag allows one pending press
    // at a time.
    if (this.vai) return;
    this.vai = true;
    this.depois(this.entre(300, 6000), () => {
      // Cleared before the check, so that if the opponent has gone by now a later message can
      // start a new wait.
      this.vai = false;
      if (this.st === st && st.fase === "sala" && st.op?.oi) entrarNaPista(st);
    });
  }

  /** Another run, or home. */
  private depoisDoResultado(st: EstadoRacha): void {
    // Some read it for long, and see the other come back.
    this.depois(this.entre(400, this.sorte() < 0.3 ? 24_000 : 6000), () => {
      if (this.st !== st) return;
      // An undecided series of three is nearly always played on, at 0.95; otherwise a rematch is
      // asked for with 0.4.
      const continua = st.serie === 3 && !st.serieVenc ? 0.95 : 0.4;
      const podeMais = st.op && !st.daFila && st.modo !== "rodada" && !st.saiu;
      if (podeMais && this.sorte() < continua) void pedeRevanche(st);
      else sai(st);
    });
    // Nobody sits before a result for ever.
    const { rodada } = st;
    // The run number matters: after a rematch the same st may show a later result, which this old
    // timer must not touch.
    const ainda = (): boolean => this.st === st && st.fase === "resultado" && st.rodada === rodada;
    const espera = (): boolean => ainda() && st.revanche.eu && !st.saiu;
    // Needs outro, so without one emVao never grows.
    const semNinguem = (): boolean => espera() && !!this.outro && (!this.outro.st || this.outro.st.saiu !== null);
    this.depois(25_000, () => {
      // Leaves after 25 s if the result is still up, even when a present opponent just hasn't
      // answered. Only a wait for somebody who is gone gets 25 s more, and counts in emVao if
      // nothing has changed by then.
      if (!semNinguem()) return ainda() && sai(st);
      this.depois(25_000, () => {
        if (semNinguem()) this.emVao++;
        if (ainda()) sai(st);
      });
    });
  }

  linhaCai(dura: number): void {
    this.ponta.quebra(dura);
  }

  /** The page is closed. */
  some(): void {
    if (this.st) sai(this.st);
    this.ponta.some();
  }

  // ── the car ──
  readonly pista: PistaPropria = {
    abre: () => {
      this.jeito = {
        burnout: this.entre(1, 9),
        reacao: this.entre(0.05, 0.6),
        queima: this.sorte() < 0.06,
        // Often equal to the ms: ties are the hard case.
        et: Math.round(this.entre(7, 7.05) * 1000) / 1000,
        quebra: this.sorte() < 0.03,
        rola: this.entre(2, 26),
      };
      this.solta = null;
      const s = { x: -12, v: 0, t60: null, nos: null };
      const vazia = { fase: "burnout", clock: 0, released: null, greenAt: null, foul: false, done: false };
      const R = { ...vazia, treeTimes: null, dist: CHEGADA, s } as unknown as Race;
      this.R = R;
      // Starts the count at this moment, or the first dt would include the time before the track
      // opened.
      this.quadro = this.tempo.agora;
      this.proximoQuadro(R);
      return true;
    },
    fecha: () => {
      this.R = null;
    },
    atual: () => this.R,
    amostra: (R): Amostra => ({ x: R.s.x, v: R.s.v, rpm: 5000, g: 1, f: R.released === null ? 0 : 8 }),
    // The device's time at the last frame, not now: the car's position dates from then. With a
    // frame 12 ms ago it is agora less 12.
    momento: () => this.relogio.agora - (this.tempo.agora - this.quadro),
    naLinha: (R) => R.done || R.fase === "run" || (R.fase === "tree" && R.clock > ROLA),
    mostra: (st) => {
      const r = st.resultado!;
      st.fase = "resultado";
      this.passadas.push({
        rodada: st.rodada,
        vencedor: r.vencedor,
        wo: r.wo,
        motivo: r.motivo ?? null,
        verde: st.Tverde === null ? null : this.relogio.real(st.Tverde),
        rt: r.eu?.rt ?? null,
        rtReal: this.solta === null || st.Tverde === null ? null : (this.solta - this.relogio.real(st.Tverde)) / 1000,
      });
      if (st.serieVenc === this.conta) this.series.add(st.rodada);
      // Ends the frame loop: the next frame sees another R and returns.
      this.R = null;
      this.depoisDoResultado(st);
    },
  };

  /** Some frames take long. */
  private proximoQuadro(R: Race): void {
    const dura = !this.visivel() ? 500 : this.sorte() < 0.02 ? this.entre(20, 50) : FRAME;
    this.tempo.em(this.tempo.agora + dura, () => {
      if (this.R !== R || R.done) return;
      // While hidden, quadro moves on but R.clock doesn't, so the run stands still instead of
      // catching up later.
      if (!this.visivel()) {
        this.quadro = this.tempo.agora;
        this.proximoQuadro(R);
        return;
      }
      // The cap counts on waking: a frame planned 500 ms ahead while hidden adds only 0.05 s if
      // the page is visible when it fires.
      const dt = Math.min(0.05, (this.tempo.agora - this.quadro) / 1000);
      this.quadro = this.tempo.agora;
      R.clock += dt;
      if (R.fase === "burnout") this.noBurnout(R);
      else if (R.released === null) this.naArvore(R, dt);
      else this.correndo(R, R.clock - R.released);
      this.proximoQuadro(R);
    });
  }

  private noBurnout(R: Race): void {
    if (R.clock < this.jeito.burnout) return;
    // The clock restarts at 0 here, and the treeTimes are compared with this new count.
    Object.assign(R, { fase: "tree", clock: 0 });
    R.s.x = 0;
  }

  private naArvore(R: Race, dt: number): void {
    const { reacao, queima } = this.jeito;
    const T = R.treeTimes;
    // Normally T[3] itself. If the times come late, green counts from the previous frame: with
    // T[3] = 2, a clock of 2.5 and dt of 0.016, greenAt is 2.484.
    if (T && R.clock >= T[3]) R.greenAt ??= Math.max(T[3], R.clock - dt);
    // A jumper lets go once T[2] has passed; ??= keeps that moment when green comes on afterwards.
    if (queima && T && R.clock > T[2]) this.solta ??= this.tempo.agora;
    // The eye takes the green from the picture.
    if (R.greenAt !== null) this.solta ??= this.tempo.agora + reacao * 1000;
    if (this.solta === null || this.solta > this.tempo.agora) return;
    // Dates the release back to when the hand let go, by one frame at most: 6 ms ago gives clock -
    // 0.006.
    R.released = R.clock - Math.min(dt, (this.tempo.agora - this.solta) / 1000);
    // Must follow the greenAt line above: no green yet at release means a false start.
    R.foul = R.greenAt === null;
    R.fase = "run";
  }

  private correndo(R: Race, t: number): void {
    const { et, rola, quebra } = this.jeito;
    // After a false start the light still comes on during the run, and is noted then.
    if (R.greenAt === null && R.treeTimes && R.clock >= R.treeTimes[3]) R.greenAt = R.clock;
    const vmax = (2 * CHEGADA) / et;
    const fora = Math.max(0, t - et);
    // Steady acceleration to the finish, then steady braking to rest after rola s. With et = 7,
    // vmax is 57.5 m/s; at t = 3.5 the car is at 50.3 m, doing 28.7 m/s. The speed below is the
    // slope of this curve, so the two must change together.
    R.s.x = t < et ? CHEGADA * (t / et) ** 2 : CHEGADA + vmax * fora * (1 - fora / (2 * rola));
    R.s.v = t < et ? vmax * (t / et) : vmax * Math.max(0, 1 - fora / rola);
    // A breakdown ends the run after 4 s, short of the finish, as et is at least 7.
    if (t < (quebra ? 4 : et + rola)) return;
    R.done = true;
    // The result goes in 250 ms later on the device's clock, and not at all if the run has been
    // closed or replaced by then.
    this.depois(250, () => this.R === R && this.st && terminou(this.st, this.resultado(R)));
  }

  private resultado(R: Race): Resultado {
    const { et, quebra } = this.jeito;
    // A false start has no reaction time, even if green came on later and greenAt is set.
    const rt = R.foul || R.released === null || R.greenAt === null ? null : R.released - R.greenAt;
    return { rt, et: quebra ? null : et, vel: 200, queimou: R.foul, quebrou: quebra, t60: 1.5, semT: null };
  }
}
