import { criadoEm, leRegistro } from "./cloud-form";
import { type Marca, mudouDesde, pronto, somaDe } from "./marks";

export interface Situacao {
  /** The cloud's copy. `dados` is missing until it was read, and null when it couldn't be. */
  nuvem: { atualizado_em: string; dados?: string | null } | null;
  /** The text stored on this device. */
  daqui: string | null;
  /** Of this account alone. */
  marca: Marca | null;
  /** Sums of uploads without an answer. */
  indo: readonly string[];
  /** Another account left this game here; `recusada`: this one doesn't want it. */
  alheia: "nao" | "sim" | "recusada";
}

export type Passo =
  | "nada"
  /** Both sides say the same: only the mark is missing. */
  | "marca"
  | "sobe"
  /** The cloud's text has to be read first. */
  | "le"
  /** Can't be told now: nothing may be written. */
  | "depois"
  /** Only the player can tell which side stays. */
  | "pergunta"
  /** Somebody else's game, and a free place for it in the cloud. */
  | "alheio";

/** Both sides have a game, and at least one of them isn't what was agreed on. */
function compara(nuvem: NonNullable<Situacao["nuvem"]>, daqui: string, indo: readonly string[]): Passo {
  const { dados } = nuvem;
  if (dados === undefined) return "le";
  // It may well be what this device sent itself.
  if (dados === null) return indo.length ? "depois" : "pergunta";
  const soma = somaDe(dados);
  const aqui = pronto(daqui);
  if (soma === aqui.soma) return "marca";
  return indo.includes(soma) && criadoEm(leRegistro(dados)) === aqui.criado ? "sobe" : "pergunta";
}

/**
 * What to do with one profile. Nothing that the player hasn't agreed to is ever overwritten: a copy may only be replaced
 * by the game that it came from.
 */
export function passoDe({ nuvem, daqui, marca, indo, alheia }: Situacao): Passo {
  if (!daqui) return nuvem ? "pergunta" : "nada";
  if (!nuvem) return alheia === "nao" ? "sobe" : alheia === "sim" ? "alheio" : "nada";
  const continua = marca?.criado === pronto(daqui).criado;
  if (marca?.em === nuvem.atualizado_em) {
    if (!mudouDesde(marca, daqui)) return "nada";
    if (continua) return "sobe";
  }
  // Older than what was agreed on: the server has its games back from a dump.
  if (marca && continua && nuvem.atualizado_em < marca.em) return "sobe";
  return compara(nuvem, daqui, indo);
}
