import { store } from "../platform";

/** Profile slots: store key and the name shown. */
export const PERFIS_SALVOS: readonly (readonly [string, string])[] = [
  ["save", "Perfil 1 (Principal)"],
  ["save_2", "Perfil 2"],
  ["save_3", "Perfil 3"],
];

const PRINCIPAL = PERFIS_SALVOS[0][0];

export const slotDoJogador = (chave: unknown): string =>
  PERFIS_SALVOS.find(([slot]) => slot === chave)?.[0] ?? PRINCIPAL;

/** Store key of the active profile. */
export let SLOT = PRINCIPAL;

/** The device refused to store the choice: it holds while the page is open. */
let soNaMemoria = false;

/** The phone may restore the choice after the start: the title screen reads it again. */
export const lerSlotAtivo = (): void => {
  if (!soNaMemoria) SLOT = slotDoJogador(store.get<unknown>("slot_ativo", PRINCIPAL));
};

/** Chooses a profile without loading its game. */
export const poeSlot = (chave: string): void => {
  SLOT = slotDoJogador(chave);
  soNaMemoria = !store.set("slot_ativo", SLOT);
};
