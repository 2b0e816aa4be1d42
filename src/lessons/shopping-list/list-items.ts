/*
 * Turns the part objectives of the main mission into one flat list for the current car. Each
 * objective becomes an ordered run of install steps, and each step that passes the filters becomes
 * a row with its price and state. The save state is read afresh on each call, and nothing is
 * stored here.
 */
import { part } from "../../catalogue";
import { S } from "../../core";
import { buildOf, qtdEstoque } from "../../save";
import { missaoPrincipal } from "../../story";
import type { Missao, ObjetivoMissao } from "../../rules";
import { noCarrinho, pecasDe, planoInstalar } from "../../workshop";
import type { ItemListaZe } from "../hooks";
import { escolhaPeca, pedidoCom } from "../next-step/part-step";

type ObjetivoPeca = ObjetivoMissao<"peca">;

export interface ItemDaLista extends ItemListaZe {
  obj: ObjetivoPeca;
  missao: Missao;
}

export type EstadoItem = ItemListaZe["estado"];

/** Where a part of the list stands for the current car. */
export function estadoItemLista(cat: string, id: string): EstadoItem {
  // The first match wins: a part that is fitted and also lies in stock reads "instalado".
  if (pecasDe(buildOf(S.cur))[cat] === id) return "instalado";
  if (qtdEstoque(cat, id) > 0) return "estoque";
  if (pedidoCom(cat, [id])) return "pedido";
  return noCarrinho(cat, id) > 0 ? "carrinho" : "comprar";
}

/** The part that an objective stands for, and what has to be fitted before it. */
function passosDe({ cat, ids }: ObjetivoPeca, feito: boolean): { cat: string; id: string }[] {
  const montada = pecasDe(buildOf(S.cur))[cat];
  // A done objective names whichever accepted part is fitted, or the first one accepted if none
  // is, so it keeps a row after a swap.
  const id = feito ? (ids.find((da) => da === montada) ?? ids[0]) : escolhaPeca(S.cur, cat, ids)?.id;
  if (!id) return [];
  if (feito || id === montada) return [{ cat, id }];
  const { erro, passos } = planoInstalar(S.cur, cat, id);
  return erro ? [{ cat, id }] : passos;
}

/** What the mentor wants for the main mission; empty once all of its parts are fitted. */
export function itensListaZe(): ItemDaLista[] {
  const missao = missaoPrincipal();
  const feitos = missao && S.mis[missao.id]?.obj;
  if (!missao || !feitos) return [];
  // The flags in `feitos` run parallel to all objectives, so the index is taken before other kinds
  // drop out: for [other, peca] the part reads flag 1.
  const pecas = missao.obj.flatMap((o, i) => (o.tipo === "peca" ? [{ o, feito: feitos[i] }] : []));
  // Also true for a mission without part objectives.
  if (pecas.every(({ feito }) => feito)) return [];
  const itens: ItemDaLista[] = [];
  for (const { o, feito } of pecas) {
    const passos = passosDe(o, feito);
    for (const [i, { cat, id }] of passos.entries()) {
      const p = part(cat, id);
      const dep = i < passos.length - 1;
      // Skips unknown parts, prerequisites without a price and repeats; the first objective to
      // name a part keeps the row.
      if (!p || (dep && !p.preco) || itens.some((it) => it.cat === cat && it.id === id)) continue;
      const estado = feito ? "instalado" : estadoItemLista(cat, id);
      itens.push({ cat, id, nome: p.nome, preco: p.preco, dep, estado, obj: o, missao });
    }
  }
  return itens;
}
