import { ignoraToques, toast } from "../shell";
import { salvar } from "./persist";
import { S } from "../core/loaded-game";

/** False when the money is short: the player has been told, and the caller must stop its purchase. */
export function pagar(valor?: number): boolean {
  if (!valor) return true;
  if (S.money < valor) {
    toast("Dinheiro insuficiente", "pe");
    return false;
  }
  S.money -= valor;
  S.stats.gastos += valor;
  salvar();
  ignoraToques();
  return true;
}
