/*
 * Applies a picked option to the loaded game, then saves once, even for an empty effect.
 */
import { S } from "../../core";
import { salvar } from "../../save";
import type { EfeitoCena } from "../../characters";

/** What a choice changes in the game. */
export function aplicarEfeito({ aposta, flag, dinheiro, famaRua, famaPista }: EfeitoCena): void {
  if (!S) return;
  // A stake of 0 is written too, replacing the earlier one.
  if (aposta !== undefined) S.vars["aposta"] = aposta;
  if (flag) S.flags[flag] = true;
  if (dinheiro) S.money += dinheiro;
  if (famaRua) S.famaRua = Math.max(0, S.famaRua + famaRua);
  if (famaPista) S.famaPista = Math.max(0, S.famaPista + famaPista);
  salvar();
}
