import { receberItem } from "../../save";
import { part } from "../../catalogue";
import { S, brl } from "../../core";
import type { EventoHistoria } from "../../events";
import { liberaPeca } from "../missions/missions";
import type { Aposta, ApostaDaNoite } from "../../race";

type PecaApostada = Exclude<Aposta, { dinheiro: number }>;

const MAX_PECAS = 6;

export const valorPeca = ({ cat, id, cond = 100 }: PecaApostada): number =>
  Math.round(((part(cat, id)?.preco ?? 0) * cond) / 100);

export const nomePeca = ({ cat, id, cond = 100 }: PecaApostada): string =>
  `${part(cat, id)?.nome ?? id} (${Math.round(cond)}%)`;

export function nomeAposta(a: Aposta | null): string {
  if (!a) return "nada";
  return "dinheiro" in a ? brl(a.dinheiro) : nomePeca(a);
}

const igual = (a: PecaApostada) => (b: PecaApostada) =>
  a.cat === b.cat && a.id === b.id && (a.cond ?? 100) === (b.cond ?? 100);

/** What the player can put against the rival's part: the cheapest parts that will do, then money. */
export function opcoesAposta({ peca }: EventoHistoria): Aposta[] {
  if (!peca) return [];
  const pecas: PecaApostada[] = [];
  for (const { cat, id, cond = 100 } of S.estoque) {
    const item = { cat, id, cond };
    if (valorPeca(item) >= peca.minimo && !pecas.some(igual(item))) pecas.push(item);
  }
  pecas.sort((a, b) => valorPeca(a) - valorPeca(b));
  return [...pecas.slice(0, MAX_PECAS), ...(S.money >= peca.dinheiro ? [{ dinheiro: peca.dinheiro }] : [])];
}

/** Where that part lies in the stock; −1 when it was sold or fitted meanwhile. */
const noEstoque = (peca: PecaApostada): number => S.estoque.findIndex(igual(peca));

/** Why the stake isn't there any more, next to a cost still to be paid; null when it is. */
export function faltaAposta(a: Aposta, custo: number): string | null {
  if ("dinheiro" in a) return S.money < custo + a.dinheiro ? "Dinheiro insuficiente para a aposta" : null;
  return noEstoque(a) < 0 ? "Essa peça não está mais no estoque" : null;
}

export function separaAposta(a: Aposta): void {
  if ("dinheiro" in a) S.money -= a.dinheiro;
  else S.estoque.splice(noEstoque(a), 1);
}

/** The stake comes back to the player. */
export function devolveAoDono(a: Aposta | null): void {
  if (!a) return;
  if ("dinheiro" in a) S.money += a.dinheiro;
  else receberItem(a);
}

/** The winner takes both; what the result says of it. */
export function resolverAposta({ minha, dele }: ApostaDaNoite, ganhou: boolean): string {
  if (!ganhou) return `Valendo a peça: ${nomeAposta(minha)} ficou com o rival.`;
  receberItem(dele);
  liberaPeca(dele.cat, dele.id);
  devolveAoDono(minha);
  return `Valendo a peça: ${nomePeca(dele)} é sua (está no estoque)${minha ? ` e ${nomeAposta(minha)} voltou` : ""}.`;
}
