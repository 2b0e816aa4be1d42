import type { IncomingMessage, Server as ServidorHttp } from "node:http";
import type { Duplex } from "node:stream";
import { CAMINHOS } from "../../src/contract/index.ts";

const POR_REDE = 200;
/** A connection that nobody signed in to keeps its network address's place for so long after its end, ms. */
const RECUSADA_FICA = 10_000;

export type Sobe = (req: IncomingMessage, fio: Duplex, cabeca: Buffer) => void;

/** Answers an upgrade that isn't taken. A client that never ends its own side doesn't keep the connection. */
export function recusaFio(fio: Duplex, status: string): void {
  fio.once("finish", () => fio.destroy());
  fio.end(`HTTP/1.1 ${status}\r\nConnection: close\r\nContent-Length: 0\r\n\r\n`);
}

/**
 * Whoever wants a connection that stays comes by here, before socket.io looks for its own among them. One network address has
 * so many at a time.
 */
export function cuidaFios(http: ServidorHttp, redeDe: (req: IncomingMessage) => string) {
  const abertos = new Set<Duplex>();
  const aceitos = new WeakSet<Duplex>();
  const porRede = new Map<string, number>();
  let naRua: Sobe = (_, fio) => recusaFio(fio, "503 Service Unavailable");

  const muda = (rede: string, n: number) => {
    const agora = (porRede.get(rede) ?? 0) + n;
    if (agora > 0) porRede.set(rede, agora);
    else porRede.delete(rede);
  };
  const sobe: Sobe = (req, fio, cabeca) => {
    fio.on("error", () => {});
    const rede = redeDe(req);
    if ((porRede.get(rede) ?? 0) >= POR_REDE) {
      fio.destroy();
      return;
    }
    muda(rede, 1);
    abertos.add(fio);
    fio.on("close", () => {
      abertos.delete(fio);
      if (aceitos.has(fio)) muda(rede, -1);
      else setTimeout(muda, RECUSADA_FICA, rede, -1).unref();
    });
    const [caminho] = (req.url ?? "").split("?");
    if (caminho.replace(/\/$/, "") === CAMINHOS.rua) naRua(req, fio, cabeca);
    else if (!caminho.startsWith(`${CAMINHOS.vivo}/`)) recusaFio(fio, "404 Not Found");
  };
  http.on("upgrade", sobe);

  return {
    poeRua(fn: Sobe) {
      naRua = fn;
    },
    /** Its player has signed in. */
    aceita: (req: IncomingMessage) => void aceitos.add(req.socket),
    fecha() {
      http.off("upgrade", sobe);
      for (const fio of abertos) fio.destroy();
    },
  };
}

export type Fios = ReturnType<typeof cuidaFios>;
