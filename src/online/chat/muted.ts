/*
 * Remembers the muted accounts in a set that is read from the device's store on first use and
 * written back on changes.
 */
import { store } from "../../platform";

const CHAVE = "chat_bloq";
const TETO = 200;

let bloqueados: Set<string> | undefined;

/** Accounts whose messages this device doesn't show. */
function todos(): Set<string> {
  const lidos = (): unknown => store.get<unknown>(CHAVE, []);
  // A stored value that is no list is wrapped into one, and whatever isn't a string is dropped.
  bloqueados ??= new Set([lidos()].flat().filter((id): id is string => typeof id === "string"));
  return bloqueados;
}

export const estaMudo = (conta: string): boolean => todos().has(conta);

export const silenciados = (): number => todos().size;

export function poeMudo(conta: string): void {
  todos().add(conta);
  // A set keeps the order of adding, so the newest 200 are stored.
  store.set(CHAVE, [...todos()].slice(-TETO));
}

export function ninguemMudo(): void {
  bloqueados = new Set();
  store.del(CHAVE);
}
