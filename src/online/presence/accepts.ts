/*
 * Remembers whether the player takes challenges: read from the store on first use, then cached;
 * anything but a stored false means yes.
 */
import { store } from "../../platform";

const CHAVE = "online_desafios";

let aceita: boolean | undefined;

/** The player wants to be challenged. */
export const aceitaDesafios = (): boolean => (aceita ??= store.get<unknown>(CHAVE, true) !== false);

export function poeAceitaDesafios(sim: boolean): void {
  aceita = sim;
  store.set(CHAVE, sim);
}
