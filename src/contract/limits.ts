/** Numbers that client and server keep alike. Small: the page loads this file. */

/** Fastest and slowest time that counts, s. */
export const ET_MIN = 2.4;
export const ET_MAX = 60;

/** Drivers of a group room, and of a big one. */
export const VAGAS_PEQUENA = 8;
export const VAGAS_GRANDE = 16;
export const MEMBROS_EQUIPE = 12;
/** Drivers that may watch the track of a big room at a time. */
export const ASSISTEM = 6;

/** Characters of JSON. */
export const BUILD_MAX = 8_000;
export const VISUAL_MAX = 3_900;
/** What a driver did in a run, packed. */
export const ENTRADAS_MAX = 24_000;
export const TEXTO_CHAT_MAX = 200;

/** Body of a request once unpacked, bytes: uploaded games, all else. */
export const CORPO_SAVES_MAX = 2 * 1024 * 1024;
export const CORPO_MAX = 64 * 1024;

/** What one connection may send through the channels. */
export const VIVO = {
  /** Bytes of one message or presence. */
  bytes: 16 * 1024,
  porSegundo: 15,
  rajada: 40,
  /** The server sends a channel's positions together, ms. */
  lote: 50,
  /** A presence that comes sooner waits, ms. */
  presenca: 2_000,
  /** A connection that returns within this time has missed nothing, ms. */
  volta: 120_000,
} as const;

/** Who refused a race isn't asked again by the same driver for so long, ms. */
export const DEPOIS_DA_RECUSA = 60_000;

/** The street that free drivers share, over its own WebSocket. */
export const REP = {
  LOTACAO: 5,
  BYTES: 512,
  MSG_S: 8,
  RAJADA: 20,
  BYTES_MARCA: 6_000,
  MARCA_MS: 3_200,
  PING_MS: 25_000,
  SILENCIO_MS: 75_000,
} as const;
