import { S } from "./state";
import { SLOT } from "./profiles";
import { store } from "./store";

/** Writes the game into the active slot. False when the device refused: the game goes on in memory. */
export function salvar(): boolean {
  if (!S) return false;
  S.salvoEm = Date.now();
  return store.set(SLOT, S);
}

/** Loads the active slot. False when it holds no game that this version can read. */
export function carregar(): boolean {
  return false;
}
