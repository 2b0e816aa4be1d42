/*
 * Takes the "roupa" category out of a save and refunds each "sim" found in builds, stock and
 * deliveries, worn stock in proportion: 1200 fitted plus one at cond 50 gives 1800. Cart lines are
 * dropped unpaid.
 */
import type { Save } from "../../core";
import { avisa } from "./retired-models";

/** Refund for a fireproof suit, which is no longer a part. */
export const PRECO_ROUPA_SAIU = 1200;

const ehRoupa = (item: { cat: string }): boolean => item.cat === "roupa";

export function migrarRoupa(s: Save): void {
  let din = 0;
  for (const b of Object.values(s.builds)) {
    if (b.roupa === "sim") din += PRECO_ROUPA_SAIU;
    // With the field gone, a second pass finds nothing here to refund.
    delete b.roupa;
  }
  for (const item of s.estoque.filter(ehRoupa))
    if (item.id === "sim") din += Math.round((PRECO_ROUPA_SAIU * (item.cond ?? 100)) / 100);
  s.estoque = s.estoque.filter((item) => !ehRoupa(item));
  s.carrinho = s.carrinho.filter((item) => !ehRoupa(item));
  for (const entrega of s.entregas) {
    din += PRECO_ROUPA_SAIU * entrega.itens.filter((item) => ehRoupa(item) && item.id === "sim").length;
    entrega.itens = entrega.itens.filter((item) => !ehRoupa(item));
  }
  if (din <= 0) return;
  s.money += din;
  avisa(s, { t: "roupa", din });
}
