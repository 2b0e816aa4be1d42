import { part } from "../../catalogue";
import { ganchos, S } from "../../core";
import { type Entrega, type ItemRecebido, pagar, receberItem, salvar } from "../../save";
import { toast } from "../../shell";
import { custoFrete, FRETE } from "./freight";

/** A unit of the item is in an order that hasn't arrived. Ids are compared as text: a jet's is its size. */
export const aCaminho = (cat: string, id: string): boolean =>
  S.entregas.some(({ itens }) => itens.some((item) => item.cat === cat && String(item.id) === id));

/** Counts an order: every one has a number. */
export const numeraPedido = (): number => (S.pedidos = (S.pedidos || 0) + 1);

/** Puts a paid order on its way to the garage. */
export function encomenda(itens: readonly ItemRecebido[]): Entrega {
  const entrega = { dia: S.dia + FRETE.normal.dias, itens: [...itens], n: numeraPedido() };
  S.entregas.push(entrega);
  salvar();
  return entrega;
}

export const itensNoEstoque = (n: number): string => `${n} ${n === 1 ? "item" : "itens"} no estoque`;

/** Price of the courier who brings a pending order now. */
export const custoMotoboy = ({ itens }: Entrega): number =>
  custoFrete(
    "expresso",
    itens.reduce((soma, { cat, id }) => soma + (part(cat, String(id))?.preco ?? 0), 0),
  );

/** Pays the courier and takes the order in. False when it has arrived already or the money is short. */
export function motoboyPedido(entrega: Entrega): boolean {
  if (!S.entregas.includes(entrega) || !pagar(custoMotoboy(entrega))) return false;
  S.entregas = S.entregas.filter((outra) => outra !== entrega);
  entrega.itens.forEach(receberItem);
  salvar();
  ganchos.progresso?.("estado", {});
  toast(`Motoboy chegou: ${itensNoEstoque(entrega.itens.length)}`, "ok");
  ganchos.somUi?.("ok");
  return true;
}
