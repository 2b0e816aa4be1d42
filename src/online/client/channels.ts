/*
 * Runs all live channels over one shared socket. Conexao opens it for the first channel, hands
 * incoming events to channels by name and closes it when idle or when the account changes. Each
 * CanalVivo tracks whether it is joined: entra registers it, tenta asks the server for a place,
 * caiu and perdeu handle losses, and entrou resumes with buffered presence and unanswered
 * messages. Requests go through pede, which turns silence into a failure, so callers don't wait
 * forever. Listeners should be added before entra, which may start joining at once.
 */
import type { Socket } from "socket.io-client";
import {
  CAMINHOS,
  type Canal,
  type DoCliente,
  type DoServidor,
  type Elo,
  type EntradaNoCanal,
  type EnvioAvulso,
  type EstadoDeEntrada,
  eventoDe,
  leCanal,
  type Mensagens,
  type Resposta,
  VIVO,
} from "../../contract";

/** The signed-in player in whose name the channels are open. */
export interface Falante {
  readonly endereco: string;
  readonly usuario: { readonly id: string } | null;
  acesso(): Promise<string | null>;
  enviaAvulso(m: EnvioAvulso): Promise<unknown>;
  /** Hears of every other session. */
  ouve(fn: (usuario: { readonly id: string } | null) => void): () => void;
}

type Fio = Socket<DoServidor, DoCliente>;

/** A call that isn't answered in this time has failed, ms. */
const PRAZO = 8_000;
/**
 * Used both for joining a channel and for reconnecting after a refusal: 1, 2, 4, 8, 16, then 30 s.
 */
const PAUSA = { primeira: 1_000, maior: 30_000 };
/** The connection ends this long after its last channel, ms. */
const OCIOSA = 15_000;
/** Worth nothing any more once the connection is back. */
const SO_AGORA = ["ping", "pong", "parcial", "frase"];
/** An unanswered message is sent again after a lost connection unless it is older, ms. */
const VALE = 15_000;

/** The one connection that all channels share. It is open while there are any, and comes back by itself. */
export class Conexao {
  private readonly canais = new Map<string, CanalVivo<Elo>>();
  private fio: Fio | null = null;
  /**
   * Covers the time in which the library is being loaded and fio is still null, so that a second
   * channel doesn't open a second socket.
   */
  private abrindo = false;
  private fim: ReturnType<typeof setTimeout> | undefined;
  private de: string | null;

  constructor(readonly falante: Falante) {
    this.de = falante.usuario?.id ?? null;
    falante.ouve((usuario) => void this.trocouSessao(usuario?.id ?? null));
  }

  get ligada(): boolean {
    return this.fio?.connected === true;
  }

  poe(canal: CanalVivo<Elo>): void {
    clearTimeout(this.fim);
    this.canais.set(canal.nome, canal);
    // Without a connection nothing more is needed here: the connect handler makes every registered
    // channel join.
    if (this.ligada) canal.tenta();
    else void this.abre();
  }

  /** True when the name was still this channel's. */
  tira(canal: CanalVivo<Elo>): boolean {
    // A newer channel may have taken over the name, and removing that one would cut it off from
    // its messages.
    if (this.canais.get(canal.nome) !== canal) return false;
    this.canais.delete(canal.nome);
    if (!this.canais.size) this.fim = setTimeout(() => this.fecha(), OCIOSA);
    return true;
  }

  fecha(): void {
    clearTimeout(this.fim);
    this.fio?.disconnect();
    this.fio = null;
  }

  /** Calls the server; a failure or silence answers like a refusal. */
  async pede<R>(chama: (fio: Fio, responde: (r: R) => void) => void): Promise<R | { erro: "falha" }> {
    const fio = this.fio;
    // The library would keep an emit made while disconnected and send it later, when the caller
    // has long been told of a failure.
    if (!fio?.connected) return { erro: "falha" };
    return new Promise((responde) => {
      // A promise settles only once, so an answer after the deadline changes nothing.
      const prazo = setTimeout(() => responde({ erro: "falha" }), PRAZO);
      chama(fio, (r) => {
        clearTimeout(prazo);
        responde(r);
      });
    });
  }

  /** Positions: late ones are dropped on the way. */
  solta(canal: string, evento: string, m: object): void {
    this.fio?.volatile.emit("envia", canal, evento, m);
  }

  private async trocouSessao(id: string | null): Promise<void> {
    // Another account, or none, ends all channels and the socket, which was opened in the old
    // name. The same account with a new session only passes its new token on; while disconnected
    // even that is needless, as auth asks for one at each connection.
    const outro = this.de !== id;
    this.de = id;
    if (outro) {
      for (const canal of [...this.canais.values()]) void canal.fecha();
      this.fecha();
    } else if (id && this.ligada) {
      const token = await this.falante.acesso();
      if (token) await this.pede<Resposta>((fio, responde) => fio.emit("token", token, responde));
    }
  }

  private async abre(): Promise<void> {
    // An existing socket is left alone even while it is down, because the library or denovo brings
    // it back.
    if (this.fio || this.abrindo) return;
    this.abrindo = true;
    try {
      const { io } = await import("socket.io-client");
      const { origin, pathname } = new URL(this.falante.endereco);
      // The last channel may have been closed while the library was loading.
      if (this.canais.size) {
        this.fio = io(origin, {
          path: pathname.replace(/\/$/, "") + CAMINHOS.vivo,
          transports: ["websocket"],
          forceNew: true,
          reconnectionDelay: 400,
          reconnectionDelayMax: 5_000,
          // Being a function, this runs for each connection attempt and so sends the current
          // token, not the first one. If none can be had, null goes out, since the attempt would
          // hang without an answer.
          auth: (entrega) => {
            const com = (token: string | null) => entrega({ token });
            this.falante.acesso().then(com, () => com(null));
          },
        });
        this.escuta(this.fio);
      }
    } catch {
      // Loading failed, so it is tried again after 3 s if a channel still wants it.
      setTimeout(() => this.canais.size && void this.abre(), PAUSA.primeira * 3);
    } finally {
      this.abrindo = false;
    }
  }

  private escuta(fio: Fio): void {
    let recusas = 0;
    const todos = (faz: (canal: CanalVivo<Elo>) => void) => [...this.canais.values()].forEach(faz);
    /** After these the library waits to be told. */
    const denovo = () => {
      const pausa = Math.min(PAUSA.primeira * 2 ** recusas++, PAUSA.maior);
      // The random factor spreads the attempts: the first comes after 0.5 to 1.5 s, the longest
      // after 15 to 45 s. The comparison stops a socket that fecha has given up from connecting
      // again.
      setTimeout(() => this.fio === fio && fio.connect(), pausa * (0.5 + Math.random()));
    };
    fio.on("connect", () => {
      recusas = 0;
      // A recovered connection kept its places and was sent what it missed, so the channels may go
      // on; after any other one they have to join anew.
      todos((canal) => (fio.recovered ? canal.voltou() : canal.tenta()));
    });
    fio.on("connect_error", () => {
      // While active is true the library tries again by itself, and a second attempt from here
      // would get in its way.
      if (!fio.active) denovo();
    });
    fio.on("disconnect", () => {
      todos((canal) => canal.caiu());
      if (!fio.active && this.fio === fio) denovo();
    });
    fio.on("msg", (canal, evento, m) => this.canais.get(canal)?.recebe(m, evento));
    fio.on("pos", (canal, posicoes) => {
      // Positions arrive bundled and are handed on one by one, under the event name "m".
      for (const m of posicoes) this.canais.get(canal)?.recebe(m, "m");
    });
    fio.on("pres", (canal, mudou) => this.canais.get(canal)?.mudouPresenca(mudou));
    fio.on("fora", (canal) => this.canais.get(canal)?.perdeu());
  }
}

interface Enviada<M> {
  /**
   * The time of the first sending is kept through a repeat, so the age limit isn't extended.
   */
  m: M;
  em: number;
  responde(r: "ok" | "erro"): void;
}

/** One channel. Until it is closed it joins again whenever it has lost its place. */
export class CanalVivo<E extends Elo> implements Canal<E> {
  state: Canal["state"] = "closed";
  private readonly evento: string;
  private aoMudar: (estado: EstadoDeEntrada) => void = () => {};
  private readonly ouvintes: ((m: Mensagens[E], evento: string) => void)[] = [];
  private readonly vigias: ((presentes: Record<string, object>) => void)[] = [];
  private presentes: Record<string, object> = {};
  /** Changes that came while the whole list was on its way. */
  private mudancas: Record<string, object | null> = {};
  /**
   * Kept here because the server is told it again with every join.
   */
  private meta: object | null = null;
  /**
   * Raised by each new attempt, loss or closing. An answer to a join that carries an older number
   * is ignored.
   */
  private tentativa = 0;
  private pausa = PAUSA.primeira;
  private relogio: ReturnType<typeof setTimeout> | undefined;
  /**
   * Limits the listener to one notice per loss, however many attempts fail before the next join.
   */
  private avisouPerda = false;
  /** The server counts this connection in. */
  private dentro = false;
  private readonly semResposta = new Set<Enviada<Mensagens[E]>>();

  constructor(
    private readonly conexao: Conexao,
    readonly nome: string,
  ) {
    this.evento = eventoDe(leCanal(nome)?.elo ?? "sala");
  }

  get conectado(): boolean {
    return this.conexao.ligada;
  }

  aoReceber(ouve: (m: Mensagens[E], evento: string) => void): this {
    this.ouvintes.push(ouve);
    return this;
  }

  aoMudarPresenca(ouve: (presentes: Readonly<Record<string, object>>) => void): this {
    this.vigias.push(ouve);
    return this;
  }

  entra(aoMudar: (estado: EstadoDeEntrada) => void): this {
    this.aoMudar = aoMudar;
    this.state = "joining";
    // State and callback have to be set by now, since poe calls tenta at once when the connection
    // stands.
    this.conexao.poe(this as unknown as CanalVivo<Elo>);
    return this;
  }

  async envia(m: Mensagens[E]): Promise<"ok" | "erro"> {
    if (this.state !== "joined" || !this.conectado) return "erro";
    const k = "k" in m ? m.k : "";
    // Positions aren't confirmed: "ok" only means that one was handed over.
    if (k === "pos") {
      this.conexao.solta(this.nome, this.evento, m);
      return "ok";
    }
    if (JSON.stringify(m).length > VIVO.bytes) return "erro";
    return new Promise((responde) => {
      const enviada = { m, em: Date.now(), responde };
      // The short-lived kinds aren't remembered, so they fail with the connection instead of being
      // repeated.
      if (!SO_AGORA.includes(k)) this.semResposta.add(enviada);
      void this.manda(enviada);
    });
  }

  private async manda(e: Enviada<Mensagens[E]>): Promise<void> {
    const r = await this.conexao.pede<Resposta>((fio, responde) =>
      fio.emit("envia", this.nome, this.evento, e.m, responde),
    );
    // A refusal by the server is final, and so is silence while the channel is still joined.
    const ok = "ok" in r;
    // Lost with the connection: it goes again as soon as the channel is back.
    if (!ok && r.erro === "falha" && this.semResposta.has(e) && this.state === "joining") return;
    this.semResposta.delete(e);
    e.responde(ok ? "ok" : "erro");
  }

  async enviaAvulso(m: Mensagens[E]): Promise<"ok" | "erro" | "limite"> {
    const porFio = await this.conexao.pede<Resposta>((fio, responde) =>
      fio.emit("envia", this.nome, this.evento, m, responde),
    );
    if ("ok" in porFio) return "ok";
    const recusa = (erro: unknown) => (erro === "limite" ? "limite" : "erro");
    // Only a failed connection leads to the other way. A refusal such as "limite" is passed on,
    // not tried a second time.
    if (porFio.erro !== "falha") return recusa(porFio.erro);
    const envio = { canal: this.nome, evento: this.evento, dados: m };
    return this.conexao.falante.enviaAvulso(envio).then(
      () => "ok",
      (e: { corpo?: { erro?: unknown } | null }) => recusa(e.corpo?.erro),
    );
  }

  async marca(meta: object | null): Promise<"ok" | "erro"> {
    // Stored before the check, so a mark made too early answers "erro" but still goes out with the
    // next join.
    this.meta = meta;
    if (this.state !== "joined") return "erro";
    const r = await this.conexao.pede<Resposta>((fio, responde) => fio.emit("presenca", this.nome, meta, responde));
    return "ok" in r ? "ok" : "erro";
  }

  async fecha(): Promise<void> {
    // Makes a join that is still under way worthless; its answer could otherwise set the closed
    // channel to joined.
    this.tentativa++;
    clearTimeout(this.relogio);
    const estava = this.state;
    this.state = "closed";
    for (const e of this.semResposta) e.responde("erro");
    this.semResposta.clear();
    // tira has to run whatever the state was, so it stands first. If a newer channel holds the
    // name, no "sai" is sent, as that would take the newer one out.
    if (this.conexao.tira(this as unknown as CanalVivo<Elo>) && estava !== "closed" && this.conectado)
      await this.conexao.pede<void>((fio, responde) => fio.emit("sai", this.nome, responde));
  }

  // ---------------------------------------------------------------- told by the connection

  async tenta(): Promise<void> {
    const vez = ++this.tentativa;
    clearTimeout(this.relogio);
    this.state = "joining";
    // The full list that comes with the answer replaces changes gathered for an earlier attempt.
    this.mudancas = {};
    const r = await this.conexao.pede<EntradaNoCanal>((fio, responde) =>
      fio.emit("entra", this.nome, this.meta, responde),
    );
    if (vez !== this.tentativa) return;
    if ("ok" in r) {
      this.presentes = r.presentes;
      this.entrou();
      return;
    }
    this.avisaPerda(r.erro === "falha" ? "TIMED_OUT" : "CHANNEL_ERROR");
    // The listener just called may have closed the channel, and a timer set now would join it
    // again. Without a connection the connect handler does the next attempt.
    if (vez !== this.tentativa || !this.conectado) return;
    this.relogio = setTimeout(() => void this.tenta(), this.pausa);
    this.pausa = Math.min(this.pausa * 2, PAUSA.maior);
  }

  private entrou(): void {
    // Set before mudouPresenca is called, which would otherwise put the changes back into the
    // buffer.
    this.state = "joined";
    this.dentro = true;
    this.pausa = PAUSA.primeira;
    this.avisouPerda = false;
    this.aoMudar("SUBSCRIBED");
    this.mudouPresenca(this.mudancas);
    for (const e of [...this.semResposta]) {
      // A message sent 10 s ago goes out again; one from 20 s ago is answered with "erro".
      if (Date.now() - e.em < VALE) void this.manda(e);
      else {
        this.semResposta.delete(e);
        e.responde("erro");
      }
    }
  }

  /** The connection is back and has missed nothing. */
  voltou(): void {
    // A channel that had no place when the connection broke has nothing to recover and joins in
    // full.
    if (this.dentro) this.entrou();
    else void this.tenta();
  }

  caiu(): void {
    // The running attempt and its timer are dropped, because the next connection starts over.
    // dentro stays as it was, for voltou to judge by.
    this.tentativa++;
    clearTimeout(this.relogio);
    this.mudancas = {};
    const estava = this.state;
    this.state = "joining";
    if (estava === "joined") this.avisaPerda("CHANNEL_ERROR");
  }

  perdeu(): void {
    this.caiu();
    this.dentro = false;
    // The connection itself still stands, so no connect event will come and the channel needs its
    // own timer.
    this.relogio = setTimeout(() => void this.tenta(), this.pausa);
  }

  private avisaPerda(estado: EstadoDeEntrada): void {
    if (this.avisouPerda) return;
    this.avisouPerda = true;
    this.aoMudar(estado);
  }

  recebe(m: object, evento: string): void {
    for (const ouve of this.ouvintes) ouve(m as Mensagens[E], evento);
  }

  mudouPresenca(mudou: Record<string, object | null>): void {
    if (this.state !== "joined") {
      // The list these changes belong to isn't here yet; entrou applies them on top of it.
      Object.assign(this.mudancas, mudou);
      return;
    }
    const todos: Record<string, object | null> = { ...this.presentes, ...mudou };
    // Null marks somebody who left: a and b present with the change b null, c new gives a and c.
    // The result is a new object, so one handed out earlier doesn't change.
    this.presentes = Object.fromEntries(Object.entries(todos).filter((e): e is [string, object] => e[1] !== null));
    for (const vigia of this.vigias) vigia(this.presentes);
  }
}
