import { part } from "../../../catalogue";
import { brl, ganchos } from "../../../core";
import { el } from "../../../platform";
import { liberadaNv, qtdEstoque } from "../../../save";
import { janelaArgs } from "../../../shell";
import { aCaminho } from "../orders";
import { textoGanho } from "../power-gain";
import { abreCarrinho, jaTem, noCarrinho, poeNoCarrinho } from "./cart";
import { buscando, carrinhoAberto, lojaAba, lojaCat, type Produto } from "./shop-state";

/** The page at which the shop was opened: what the player came for stands there. */
export const lembraEntrada = (): void => void (janelaArgs["entrada"] ??= lojaCat);

/** What somebody sent the player for, as "category:part"; among the jets the one that the car lacks. */
function pecasPedidas(): readonly string[] {
  const { pecas, entrada } = janelaArgs;
  if (Array.isArray(pecas) && entrada === lojaCat) return pecas;
  const gicleur = lojaCat === "gp" && ganchos.gicleurQueFalta?.();
  return gicleur ? [`gp:${gicleur}`] : [];
}

const trancada = ({ cat, p }: Produto): number => Number(!liberadaNv(cat, p));

/** What is recommended begins with what can be bought. */
export const primeiroLiberados = (produtos: readonly Produto[]): Produto[] =>
  produtos.toSorted((a, b) => trancada(a) - trancada(b));

/** The same as products. */
export function produtosPedidos(): Produto[] {
  if (lojaAba !== "loja" || buscando()) return [];
  const produtos = pecasPedidas().flatMap((peca) => {
    const [cat, id] = peca.split(":");
    const p = part(cat, id);
    return p?.preco ? [{ cat, p }] : [];
  });
  return primeiroLiberados(produtos);
}

/** The mentor's list waits to be bought: it has lit buttons of its own. */
export const listaChama = (): boolean =>
  (ganchos.itensListaZe?.() ?? []).some(({ estado }) => estado === "comprar" || estado === "carrinho");

const falta = ({ cat, p }: Produto): boolean =>
  liberadaNv(cat, p) && !jaTem(cat, p.id) && !aCaminho(cat, p.id) && !noCarrinho(cat, p.id) && !qtdEstoque(cat, p.id);

interface Chamada {
  /** What is still to be bought of them. */
  faltam: Produto[];
  /** The rest of it waits in the cart. */
  fecha: boolean;
}

/** What is lit above the shelves. */
export function chamadaDosPedidos(produtos: readonly Produto[]): Chamada {
  const faltam = produtos.filter(falta);
  return { faltam, fecha: !faltam.length && !carrinhoAberto && produtos.some(({ cat, p }) => noCarrinho(cat, p.id)) };
}

/** Something is lit there: the mentor's list below waits for its turn. */
export function pedidosChamam(): boolean {
  const { faltam, fecha } = chamadaDosPedidos(produtosPedidos());
  return fecha || faltam.length > 0;
}

/** Title of those products, the power that they bring together, and all that can be bought of them in one press. */
export function topoDosPedidos(produtos: readonly Produto[], juntas: number | null): HTMLElement {
  const { para } = janelaArgs;
  const { faltam, fecha } = chamadaDosPedidos(produtos);
  const total = faltam.reduce((soma, { p }) => soma + p.preco, 0);
  return el(
    "header",
    { class: produtos.length > 1 ? "pedidas-topo varias" : "pedidas-topo" },
    el("h2", null, typeof para === "string" ? para : "O que o seu carro pede agora"),
    !!juntas && el("span", { class: juntas > 0 ? "ok-txt" : "pe-txt" }, `Juntas e acertadas: ${textoGanho(juntas)}`),
    faltam.length > 1 &&
      el(
        "button",
        { class: "btn pri", type: "button", onclick: () => poeNoCarrinho(faltam.map(({ cat, p }) => [cat, p.id])) },
        `Adicionar as ${faltam.length} · ${brl(total)}`,
      ),
    fecha && el("button", { class: "btn pri", type: "button", onclick: abreCarrinho }, "Fechar pedido"),
  );
}
