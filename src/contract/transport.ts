import type { Elo, Mensagens } from "./messages";

/**
 * How a game talks to its server. Everything is JSON; the address is `backend.url` of the configuration.
 *
 *     POST {url}/api/{procedure}        arguments in, answer out; with the access token or without
 *     POST {url}/api/conta/{operation}  signing in and all that concerns the account itself
 *     POST {url}/api/envia              one message to a channel that isn't joined (`EnvioAvulso`)
 *     GET  {url}/auth/v1/settings       {external: {google: true, …}}: the providers that work here
 *     GET  {url}/api/conta/provedor/{provider}?volta=…&desafio=…  leaves for the provider's page, which returns to
 *                                       `volta` with `code`, or `error` and `error_description`
 *     WebSocket {url}/vivo              the channels, by socket.io
 *     WebSocket {url}/rua               the shared street, plain frames
 *
 * The token goes into the header `authorization: Bearer …`. A body may come packed, with `content-encoding: gzip`.
 * What fails answers a status from 400 on with an `ErroDoServidor`.
 */
export const CAMINHOS = {
  api: "/api/",
  conta: "/api/conta/",
  envia: "/api/envia",
  provedores: "/auth/v1/settings",
  vivo: "/vivo",
  rua: "/rua",
} as const;

/** Subprotocol of the street relay; the access token follows it as the second one. */
export const PROTOCOLO_RUA = "rq-rua.1";

/** Why the relay closed a connection. */
export const FIM_RUA = {
  /** Try again at once: the server restarts. */
  recomeca: 4001,
  /** The account is connected elsewhere: no retry. */
  outroLugar: 4002,
  demais: 4003,
  grande: 4006,
} as const;

/** A page that the server itself hands out names it here, as JSON of `ServidorDaPagina`. */
export const META_SERVIDOR = "rq-servidor";

/** `backend` of the configuration, with the page's own address in place of `url`. */
export interface ServidorDaPagina {
  chave: string;
  email: boolean;
  recuperar: boolean;
  /** The game's official address: logins at other services return there. */
  site?: string;
}

export interface ErroDoServidor {
  /** SQLSTATE of the database, "PGRST…" for the calls themselves, or a word of the sign-in. */
  code: string;
  /** For P0001, P0002 and 28000 a sentence for the player. */
  message: string;
  hint?: string;
}

/**
 * Events of the channels' connection. The socket.io handshake carries `auth: {token}`; only the transport "websocket"
 * is taken. Calls marked with an answer get `Resposta`.
 */
export interface DoCliente {
  /** Joins, or joins again after a lost connection; `presenca` at once. */
  entra(canal: string, presenca: object | null, responde: (r: EntradaNoCanal) => void): void;
  sai(canal: string, responde?: () => void): void;
  /** Positions come without `responde`, everything else with it. */
  envia(canal: string, evento: string, dados: object, responde?: (r: Resposta) => void): void;
  /** Null withdraws it. */
  presenca(canal: string, meta: object | null, responde?: (r: Resposta) => void): void;
  /** A renewed access token, before the old one ends. */
  token(token: string, responde: (r: Resposta) => void): void;
}

export interface DoServidor {
  msg(canal: string, evento: string, dados: object): void;
  /** Positions of the last moments, in order; the own ones are among them. */
  pos(canal: string, dados: object[]): void;
  /** Who changed; null: who left. */
  pres(canal: string, mudou: Record<string, object | null>): void;
  /** The right to this channel has ended. */
  fora(canal: string): void;
}

export type Resposta = { ok: true } | { erro: "direito" | "limite" | "forma" | "token" | "falha" };
export type EntradaNoCanal = { ok: true; presentes: Record<string, object> } | Exclude<Resposta, { ok: true }>;

/** A message to a channel by request; the same rights as inside. */
export interface EnvioAvulso {
  canal: string;
  evento: string;
  dados: object;
}

export type EstadoDeEntrada = "SUBSCRIBED" | "CHANNEL_ERROR" | "TIMED_OUT" | "CLOSED";

/**
 * One channel as the game sees it. It joins again by itself after a lost connection and then reports "SUBSCRIBED" once
 * more; `state` is "joined" only while messages get through. The street relay's client has the same surface.
 */
export interface Canal<E extends Elo = Elo> {
  readonly state: "closed" | "joining" | "joined";
  readonly conectado: boolean;
  /** `ouve` gets every message of the others. */
  aoReceber(ouve: (m: Mensagens[E], evento: string) => void): this;
  /** The whole presence, at every change: account to its record. */
  aoMudarPresenca(ouve: (presentes: Readonly<Record<string, object>>) => void): this;
  entra(aoMudar: (estado: EstadoDeEntrada) => void): this;
  /** "ok" when the server took it. */
  envia(m: Mensagens[E]): Promise<"ok" | "erro">;
  /** By request, also while the connection is down or the channel not joined. "limite": sooner than allowed. */
  enviaAvulso(m: Mensagens[E]): Promise<"ok" | "erro" | "limite">;
  /** Publishes the own record, or withdraws it. */
  marca(meta: object | null): Promise<"ok" | "erro">;
  fecha(): Promise<void>;
}
