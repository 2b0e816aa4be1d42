/*
 * Keeps one WebSocket to the relay and gives it the interface of a channel. Joining fetches a
 * token and opens the socket; the relay's greeting marks the admission, and only then do messages
 * and the player's record go out. A closed socket leads to a new try, an error or a final end,
 * depending on the close code and on whether there was an admission. Messages and the record draw
 * on one allowance, and the timers are kept together so that closing can stop them all.
 */
import {
  CAMINHOS,
  type Canal,
  type EstadoDeEntrada,
  FIM_RUA,
  type MarcaDaRua,
  type MensagemDeRua,
  PROTOCOLO_RUA,
  REP,
} from "../../contract";
import { clamp } from "../../core";
import { agora, NUNCA } from "./clock";

/** ms before the next try, by how many failed; and after a restart of the server. */
const ESPERAS = [2000, 4000, 8000, 15_000, 30_000];
const JA = 300;
/** Tries at an address that was never reached. */
const RECOMECOS = 3;
/** What a record gives up first when it is too large. */
const SOBRA = ["plot", "adesivos"] as const;
const SAIU = 1000;

const bytes = (texto: string): number => new TextEncoder().encode(texto).length;

const ehObjeto = (v: unknown): v is Record<string, unknown> => !!v && typeof v === "object" && !Array.isArray(v);

/**
 * Gives null for a keep-alive answer, binary data, broken JSON and anything that isn't a plain
 * object, so callers need no checks of their own.
 */
function leQuadro(dados: unknown): Record<string, unknown> | null {
  if (typeof dados !== "string" || dados === "pong") return null;
  try {
    const o: unknown = JSON.parse(dados);
    return ehObjeto(o) ? o : null;
  } catch {
    return null;
  }
}

/** The record as one frame, without what makes it too large. */
export function quadroDaMarca(marca: MarcaDaRua): string {
  // Works on a copy, since the deletions below would otherwise strip the caller's record.
  const m = copiaDe(marca);
  const quadro = (): string => JSON.stringify({ k: "marca", m });
  // Measured anew before each removal: "plot" goes first, "adesivos" only if the frame is still
  // too large, and the whole build last.
  for (const parte of SOBRA) if (m.build && bytes(quadro()) > REP.BYTES_MARCA) delete m.build[parte];
  if (bytes(quadro()) > REP.BYTES_MARCA) delete m.build;
  return quadro();
}

const copiaDe = <T>(v: T): T => JSON.parse(JSON.stringify(v)) as T;

/** The street's own connection, with the surface of a channel. It comes back by itself once it was admitted. */
export class CanalRepetidor implements Canal<"rua"> {
  state: Canal["state"] = "closed";
  /** Number of the street that the relay chose. */
  rua = 0;
  /** The account has opened the street elsewhere: this client doesn't come back. */
  trocado = false;
  private fio: WebSocket | null = null;
  /**
   * Set for good by `fecha`; `conecta` and `caiu` check it, so a closed channel can't come back.
   */
  private fim = false;
  private admitido = false;
  /**
   * Failed tries since the last admission; picks the wait and limits the early restarts.
   */
  private tentativas = 0;
  private marcaAtual: MarcaDaRua | null = null;
  private marcouEm = NUNCA;
  /** Messages that may go out now. */
  private fichas: number = REP.MSG_S;
  private fichasEm = 0;
  private relogios: Partial<Record<"marca" | "ping" | "volta", ReturnType<typeof setTimeout>>> = {};
  private aoMudar: (estado: EstadoDeEntrada) => void = () => {};
  private ouve: (m: MensagemDeRua, evento: string) => void = () => {};
  private ouvePresenca: (presentes: Readonly<Record<string, object>>) => void = () => {};

  constructor(
    private readonly url: string,
    /** Access token of the player who is signed in. */
    private readonly acesso: () => Promise<string | null>,
  ) {}

  /**
   * 1 is the OPEN state of a WebSocket.
   */
  get conectado(): boolean {
    return this.fio?.readyState === 1;
  }

  aoReceber(ouve: (m: MensagemDeRua, evento: string) => void): this {
    this.ouve = ouve;
    return this;
  }
  aoMudarPresenca(ouve: (presentes: Readonly<Record<string, object>>) => void): this {
    this.ouvePresenca = ouve;
    return this;
  }
  entra(aoMudar: (estado: EstadoDeEntrada) => void): this {
    this.aoMudar = aoMudar;
    void this.conecta();
    return this;
  }

  private async conecta(): Promise<void> {
    if (this.fim) return;
    this.state = "joining";
    const token = await this.acesso().catch(() => null);
    // Checked again, because the channel may have been closed while the token was on its way.
    if (this.fim) return;
    if (!token) {
      this.caiu(0);
      return;
    }
    try {
      // The token travels as a subprotocol, as a browser's WebSocket can't set request headers.
      this.escuta(new WebSocket(this.url + CAMINHOS.rua, [PROTOCOLO_RUA, token]));
    } catch {
      this.caiu(0);
    }
  }

  private escuta(fio: WebSocket): void {
    this.fio = fio;
    fio.onmessage = ({ data }) => {
      // Events of a socket that is no longer the current one are dropped here and in `onclose`, so
      // a late close can't bring down its successor.
      const m = this.fio === fio && leQuadro(data);
      if (m) this.recebe(m);
    };
    fio.onclose = ({ code }) => {
      if (this.fio === fio) this.caiu(code);
    };
  }

  private recebe(m: Record<string, unknown>): void {
    if (m["k"] === "oi") this.entrou(m["rua"]);
    else if (m["k"] === "pres") this.mudouPresenca(m["l"]);
    else if (m["k"] !== "cheia" && m["k"] !== "lotado") this.ouve(m as unknown as MensagemDeRua, "m");
  }

  private mudouPresenca(l: unknown): void {
    const todos = Object.entries(ehObjeto(l) ? l : {});
    this.ouvePresenca(Object.fromEntries(todos.filter((par): par is [string, object] => ehObjeto(par[1]))));
  }

  private entrou(rua: unknown): void {
    // 3.7 becomes 3, 0 or text becomes 1, and 5000 becomes 999.
    this.rua = clamp(Math.trunc(Number(rua)) || 1, 1, 999);
    this.state = "joined";
    this.admitido = true;
    this.tentativas = 0;
    // A new connection starts with a full allowance and no wait left over for the record. The
    // listener is told last, so it may send straight away.
    this.fichas = REP.MSG_S;
    this.fichasEm = agora();
    this.marcouEm = NUNCA;
    clearInterval(this.relogios.ping);
    this.relogios.ping = setInterval(() => this.conectado && this.fio!.send("ping"), REP.PING_MS);
    this.aoMudar("SUBSCRIBED");
  }

  /**
   * Code 0 stands for a try that ended without a socket.
   */
  private caiu(codigo: number): void {
    this.fio = null;
    clearInterval(this.relogios.ping);
    this.state = "closed";
    if (this.fim) return;
    const recomeca = codigo === FIM_RUA.recomeca;
    // Returning would compete with the connection opened elsewhere, so the channel ends itself.
    // `fecha` has no await and is done before the listener is told.
    if (codigo === FIM_RUA.outroLugar) {
      void this.fecha();
      this.trocado = true;
      this.aoMudar("CLOSED");
      return;
    }
    // Before any admission a failure is final, save for up to three tries while the relay says it
    // is restarting. After one, a drop isn't reported to the listener: `state` shows it and a
    // retry follows.
    if (!this.admitido && !(recomeca && this.tentativas < RECOMECOS)) {
      this.aoMudar("CHANNEL_ERROR");
      return;
    }
    if (codigo === FIM_RUA.demais || codigo === FIM_RUA.grande)
      console.warn("[rua] o repetidor fechou a conexão por limite:", codigo);
    // Without a restart code the first wait is 2 s, the second 4 s, and from the fifth on 30 s.
    const espera = recomeca ? JA : ESPERAS[Math.min(this.tentativas, ESPERAS.length - 1)];
    this.tentativas++;
    clearTimeout(this.relogios.volta);
    this.relogios.volta = setTimeout(() => void this.conecta(), espera);
  }

  async envia(m: MensagemDeRua): Promise<"ok" | "erro"> {
    if (!this.conectado || this.state !== "joined") return "erro";
    const t = agora();
    // The allowance refills with time and is capped at one second's worth: at a rate of 10, a
    // pause of 500 ms gives back 5.
    this.fichas = Math.min(REP.MSG_S, this.fichas + ((t - this.fichasEm) * REP.MSG_S) / 1000);
    this.fichasEm = t;
    // Only positions give way: the next one is near.
    if (this.fichas < 1 && m.k === "pos") return "ok";
    const texto = JSON.stringify(m);
    if (bytes(texto) > REP.BYTES) {
      console.warn("[rua] mensagem grande demais para o repetidor:", m.k);
      return "erro";
    }
    // Kinds other than positions are sent even with nothing left, so this can go below zero;
    // positions then pause until it has refilled.
    this.fichas--;
    this.fio!.send(texto);
    return "ok";
  }
  enviaAvulso(m: MensagemDeRua): Promise<"ok" | "erro"> {
    return this.envia(m);
  }

  async marca(meta: object | null): Promise<"ok" | "erro"> {
    // "ok" means the record was taken, not sent. Without an admitted connection nothing is
    // scheduled, so `marca` has to be called again after admission.
    this.marcaAtual = meta as MarcaDaRua | null;
    this.mandaMarca();
    return "ok";
  }

  private mandaMarca(): void {
    // One timer at most. It reads the record when it fires, so of several changes during the wait
    // only the newest goes out.
    clearTimeout(this.relogios.marca);
    if (!this.marcaAtual || !this.conectado || this.state !== "joined") return;
    const falta = REP.MARCA_MS - (agora() - this.marcouEm);
    if (falta > 0) {
      this.relogios.marca = setTimeout(() => this.mandaMarca(), falta + 20);
      return;
    }
    this.marcouEm = agora();
    this.fichas--;
    this.fio!.send(quadroDaMarca(this.marcaAtual));
  }

  /**
   * The socket is let go before it is closed, so its close event is ignored and starts no retry.
   * clearTimeout also stops the ping interval, as both kinds of timer share their ids.
   */
  async fecha(): Promise<void> {
    this.fim = true;
    for (const r of Object.values(this.relogios)) clearTimeout(r);
    const { fio } = this;
    this.fio = null;
    this.state = "closed";
    fio?.close(SAIU, "saiu");
  }
}
