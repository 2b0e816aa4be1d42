import { toast } from "../ui/toasts";
import { salvar } from "./persist";
import { S } from "./state";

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
  return true;
}
