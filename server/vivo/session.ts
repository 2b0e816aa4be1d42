import type { Server, Socket } from "socket.io";
import type { DoCliente, DoServidor } from "../../src/contract/index.ts";

/** Who a connection belongs to; survives a short loss of it. */
export interface Ligado {
  conta: string;
  /** The sign-in that its token came from. */
  sessao?: string;
  /** When the token ends, s since 1970. */
  vence: number;
  /** As others see them. */
  apelido: string;
  numero: number;
  /** Tells this connection from an earlier one of the account. */
  conexao: string;
  /** The record published in each channel. */
  presencas: Record<string, object>;
}

export type Vivo = Server<DoCliente, DoServidor, Record<string, never>, Ligado>;
export type Conexao = Socket<DoCliente, DoServidor, Record<string, never>, Ligado>;

/** Room that every connection of an account is in. */
export const salaDaConta = (conta: string) => `conta:${conta}`;

/** The channels among the rooms of a connection. */
export const canaisDe = (rooms: Iterable<string>) =>
  [...rooms].filter((r) => r.includes(":") && !r.startsWith("conta:") && !r.includes("#"));

interface Guardada {
  sid: string;
  pid: string;
  rooms: string[];
  data: Ligado;
}

interface Guarda {
  persistSession(s: Guardada): void;
  restoreSession(pid: string, desde: string): Promise<Guardada | null>;
}

const guardaDe = (io: Vivo) => io.of("/").adapter as unknown as Guarda;

/**
 * Notes down who is where before the connection is lost: a phone that changes network returns before the loss is
 * noticed here, and a server that is killed notes nothing.
 */
export function guardaSessao(io: Vivo, c: Conexao): void {
  const { pid } = c as unknown as { pid: string };
  guardaDe(io).persistSession({ sid: c.id, pid, rooms: [...c.rooms], data: structuredClone(c.data) });
}

/** Who returns gets what was missed, unless one of the channels is closed to them by now. */
export function confereAoVoltar(io: Vivo, podeOuvir: (quem: Ligado, canal: string) => Promise<boolean>): void {
  const guarda = guardaDe(io);
  const restaura = guarda.restoreSession.bind(guarda);
  guarda.restoreSession = async (pid, desde) => {
    const s = await restaura(pid, desde);
    if (!s) return null;
    const pode = await Promise.all(canaisDe(s.rooms).map((canal) => podeOuvir(s.data, canal)));
    if (pode.includes(false)) return null;
    // The lost connection may still count as open here; two of one name would take each other's rooms away.
    io.of("/").sockets.get(s.sid)?.disconnect(true);
    return s;
  };
}
