import { TEXTO_CHAT_MAX } from "../../contract";
import { ehRegistro } from "../../core/kinds";
import { limpaApelido, limpaNumero, primeiros } from "../account/typed-texts";
import { ehConta } from "../window/drivers-times";

export interface Mensagem {
  /** Rises with every message of the server. */
  id: number;
  de: string;
  canal: string;
  texto: string;
  apelido: string;
  numero: number;
  /** ms */
  em: number;
}

/** Messages kept of a channel. */
export const GUARDA = 80;

export const GERAL = "geral";
const CANAL = /^(geral|equipe:[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12})$/i;

/** A message out of a row of the server; null for what is none. */
export function limpa(x: unknown): Mensagem | null {
  if (!ehRegistro(x)) return null;
  const { id, de, canal } = x;
  const texto = primeiros(String(x["texto"] ?? ""), TEXTO_CHAT_MAX);
  if (!Number.isSafeInteger(id) || (id as number) <= 0 || !ehConta(de) || !texto) return null;
  if (typeof canal !== "string" || !CANAL.test(canal)) return null;
  const em = Date.parse(String(x["em"]));
  return {
    ...{ id: id as number, de: de.toLowerCase(), canal, texto },
    apelido: limpaApelido(x["apelido"]),
    numero: limpaNumero(x["numero"]),
    em: Number.isNaN(em) ? Date.now() : em,
  };
}

/** The list with a message more, in the server's order; the same list when the message was there already. */
export function junta(lista: readonly Mensagem[], m: Mensagem): readonly Mensagem[] {
  if (lista.some((outra) => outra.id === m.id)) return lista;
  return [...lista, m].sort((a, b) => a.id - b.id).slice(-GUARDA);
}
