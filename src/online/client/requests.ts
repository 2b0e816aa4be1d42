import { gzipSync, strToU8 } from "fflate";
import type { ErroDoServidor } from "../../contract";
import { saindo } from "../account/page-leaving";

/** Why the server refused, or that it couldn't be reached (`status` 0). */
export class FalhaDoServidor extends Error {
  readonly code: string;
  readonly hint: string;
  constructor(
    readonly status: number,
    { code = "", message = "", hint = "" }: Partial<ErroDoServidor>,
    /** The whole answer: registration and deletion say what is wrong in words of their own. */
    readonly corpo: unknown = null,
  ) {
    super(message || `resposta ${status}`);
    this.code = code;
    this.hint = hint;
  }
}

const PRAZO_MS = 20_000;

/** From this size on packing saves more time than it costs, characters. */
const COMPACTA = 2_000;

/** The browser lets requests of this size finish after the page is gone, bytes. */
const DEPOIS_DA_PAGINA = 60_000;

export interface Pedido {
  corpo?: object;
  acesso?: string | null;
  apikey?: string;
}

function opcoes({ corpo, acesso, apikey }: Pedido): RequestInit {
  const headers: Record<string, string> = {};
  if (acesso) headers["authorization"] = `Bearer ${acesso}`;
  if (apikey) headers["apikey"] = apikey;
  if (!corpo) return { headers };
  headers["content-type"] = "application/json";
  const texto = JSON.stringify(corpo);
  const compacta = texto.length >= COMPACTA;
  if (compacta) headers["content-encoding"] = "gzip";
  const body = compacta ? (gzipSync(strToU8(texto)) as Uint8Array<ArrayBuffer>) : texto;
  const vaiEmbora = saindo || globalThis.document?.visibilityState === "hidden";
  return { method: "POST", headers, body, keepalive: vaiEmbora && body.length < DEPOIS_DA_PAGINA };
}

/** Browsers without it wait as long as the system does. */
const prazo = (): AbortController | null => (typeof AbortController === "function" ? new AbortController() : null);

/** Nobody waits for an answer, or for its last byte, any longer than that. */
async function fetchComPrazo(endereco: string, o: RequestInit): Promise<{ resposta: Response; texto: string }> {
  const limite = prazo();
  const relogio = setTimeout(() => limite?.abort(), PRAZO_MS);
  try {
    const resposta = await fetch(endereco, { ...o, ...(limite && { signal: limite.signal }) });
    return { resposta, texto: await resposta.text() };
  } catch (e) {
    // A page that forbids the connection says so a moment later.
    await new Promise((pronto) => setTimeout(pronto, 120));
    throw new FalhaDoServidor(0, { message: `sem rede: ${(e as Error).message}` });
  } finally {
    clearTimeout(relogio);
  }
}

/** Asks and reads the answer. Throws only `FalhaDoServidor`. */
export async function pede(endereco: string, pedido: Pedido): Promise<unknown> {
  const { resposta, texto } = await fetchComPrazo(endereco, opcoes(pedido));
  let lido: unknown = null;
  try {
    lido = texto ? JSON.parse(texto) : null;
  } catch {
    // A proxy between here and the server answers in its own way. Unless it refuses, the server was never asked.
    const recusou = resposta.status >= 400 && resposta.status < 500;
    throw new FalhaDoServidor(recusou ? resposta.status : 0, { code: "resposta", message: "resposta sem sentido" });
  }
  if (!resposta.ok) throw new FalhaDoServidor(resposta.status, (lido ?? {}) as ErroDoServidor, lido);
  return lido;
}
