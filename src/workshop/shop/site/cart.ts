import { part, type Peca } from "../../../catalogue";
import { ganchos, S } from "../../../core";
import { type LinhaCarrinho, pagar, receberItem, rodasTidas, salvar } from "../../../save";
import { refresh, toast } from "../../../shell";
import { type ChaveFrete, custoFrete } from "../freight";
import { aCaminho, encomenda, itensNoEstoque, numeraPedido } from "../orders";
import { poeCarrinhoAberto } from "./shop-state";

/** Owned once for all cars: never twice in the cart. */
export const UNICOS_LOJA = ["gp", "ga", "tinta", "roda", "carretinha"];

export const itemLoja = (cat: string, id: string): Peca | undefined => part(cat, id);

export const precoItem = (cat: string, id: string): number => itemLoja(cat, id)?.preco ?? 0;

/** Shows the order, beside the shop. */
export function abreCarrinho(): void {
  poeCarrinhoAberto(true);
  refresh();
}

/** The player owns this jet, paint, wheel design or trailer. */
export function jaTem(cat: string, id: string): boolean {
  if (cat === "gp") return S.gic.p.includes(Number(id));
  if (cat === "ga") return S.gic.a.includes(Number(id));
  if (cat === "tinta") return S.tintas.includes(id);
  if (cat === "carretinha") return S.carretinha === id;
  return cat === "roda" && rodasTidas().includes(id);
}

export const jaTemOuVem = (cat: string, id: string): boolean =>
  jaTem(cat, id) || (UNICOS_LOJA.includes(cat) && aCaminho(cat, id));

/** An imported save may hold anything here: only whole units of things that are sold count. */
export function linhasDoCarrinho(): LinhaCarrinho[] {
  const valida = ({ cat, id, qtd }: LinhaCarrinho): boolean =>
    precoItem(cat, id) > 0 && Number.isInteger(qtd) && qtd >= 1 && (qtd === 1 || !UNICOS_LOJA.includes(cat));
  if (!S.carrinho.every(valida)) S.carrinho = S.carrinho.filter(valida);
  return S.carrinho;
}

const linhaDo = (cat: string, id: string): LinhaCarrinho | undefined =>
  linhasDoCarrinho().find((linha) => linha.cat === cat && linha.id === id);

export const noCarrinho = (cat: string, id: string): number => linhaDo(cat, id)?.qtd ?? 0;

export const unidadesNoCarrinho = (): number => linhasDoCarrinho().reduce((soma, { qtd }) => soma + qtd, 0);

export const subtotal = (): number =>
  linhasDoCarrinho().reduce((soma, { cat, id, qtd }) => soma + precoItem(cat, id) * qtd, 0);

/** "2× Mola de 0,7 bar · 1× Carburador duplo progressivo". */
export function resumoItens(itens: readonly { cat: string; id: string }[]): string {
  const quantos = new Map<string, number>();
  for (const { cat, id } of itens) {
    const nome = itemLoja(cat, String(id))?.nome ?? id;
    quantos.set(nome, (quantos.get(nome) ?? 0) + 1);
  }
  return [...quantos].map(([nome, n]) => `${n}× ${nome}`).join(" · ");
}

/** One unit more; a unique thing that is owned, on its way or in the cart stays as it is. */
export function addCarrinho(cat: string, id: string): void {
  const unico = UNICOS_LOJA.includes(cat);
  const linha = linhaDo(cat, id);
  const recusa = jaTem(cat, id)
    ? "Você já tem"
    : unico && aCaminho(cat, id)
      ? "Já está a caminho"
      : unico && linha
        ? "Já está no carrinho"
        : null;
  if (recusa) {
    toast(recusa);
    return;
  }
  if (linha) linha.qtd++;
  else S.carrinho.push({ cat, id, qtd: 1 });
  salvar();
  ganchos.somUi?.("ok");
  toast(`${itemLoja(cat, id)?.nome ?? id} no carrinho`);
  refresh();
}

/** One unit of each; the caller leaves out what the player has already. */
export function poeNoCarrinho(pecas: readonly (readonly [cat: string, id: string])[]): void {
  for (const [cat, id] of pecas) S.carrinho.push({ cat, id, qtd: 1 });
  salvar();
  ganchos.somUi?.("ok");
  toast(`${pecas.length} peças no carrinho`);
  refresh();
}

/** Changes a line's quantity by one; at 0 it is gone. */
export function mudaQtd(linha: LinhaCarrinho, passo: 1 | -1): void {
  linha.qtd += passo;
  if (linha.qtd < 1) S.carrinho = S.carrinho.filter((outra) => outra !== linha);
  salvar();
  refresh();
}

/** Takes out what the player has got meanwhile; false when there was nothing of the kind. */
export function tiraRepetidos(): boolean {
  const ficam = linhasDoCarrinho().filter(({ cat, id }) => !UNICOS_LOJA.includes(cat) || !jaTemOuVem(cat, id));
  if (ficam.length === S.carrinho.length) return false;
  S.carrinho = ficam;
  salvar();
  return true;
}

/** Pays the cart: it arrives tomorrow, or now by courier. False when the money is short. */
export function pagaCarrinho(frete: ChaveFrete): boolean {
  const valor = subtotal();
  if (!valor || !pagar(valor + custoFrete(frete, valor))) return false;
  const itens = linhasDoCarrinho().flatMap(({ cat, id, qtd }) =>
    Array.from({ length: qtd }, () => ({ cat, id, pago: precoItem(cat, id) })),
  );
  if (frete === "normal") {
    const { n } = encomenda(itens);
    toast(`Pedido nº ${n} confirmado: chega amanhã`, "ok");
  } else {
    numeraPedido();
    itens.forEach(receberItem);
    toast(`Motoboy chegou: ${itensNoEstoque(itens.length)}`, "ok");
  }
  S.carrinho = [];
  salvar();
  ganchos.progresso?.("estado", {});
  return true;
}
