import { aeroOculto, CAT_NOME, type AbaLoja, LOJA, PARTS, type Peca, pecaDesligada } from "../../../catalogue";
import { $ } from "../../../platform";
import { ganchos, S } from "../../../core";
import { refresh } from "../../../shell";
import type { ChaveFrete } from "../freight";

/** The page shown: "inicio", "todas", or a category. */
export let lojaCat = "inicio";
export let lojaBusca = "";

/** Products that a long list starts with, and gets with every look at its end. */
const PASSO_DA_LISTA = 24;
/** How many the shown page has by now: a redraw must not shorten it. */
export let naVitrine = PASSO_DA_LISTA;
export const maisNaVitrine = (): void => {
  naVitrine += PASSO_DA_LISTA;
};
export const vitrineNova = (): void => {
  naVitrine = PASSO_DA_LISTA;
};

export let lojaAba: "loja" | "pedidos" = "loja";
export type OrdemLoja = "rel" | "preco" | "precoDesc" | "ganho";
export let lojaOrdem: OrdemLoja = "rel";
export let freteSel: ChaveFrete = "normal";
export let carrinhoAberto = false;
/** On the phone the categories of a section are folded away. */
export let gavetaAberta = false;

export const poeLojaOrdem = (ordem: OrdemLoja): void => {
  lojaOrdem = ordem;
};
export const poeFreteSel = (frete: ChaveFrete): void => {
  freteSel = frete;
};
export const poeCarrinhoAberto = (aberto: boolean): void => {
  carrinhoAberto = aberto;
};
export const poeGavetaAberta = (aberta: boolean): void => {
  gavetaAberta = aberta;
};
export const poeLojaBusca = (texto: string): void => {
  lojaBusca = texto;
  vitrineNova();
  lojaAba = "loja";
};

/** Turns the shop to a page without a redraw. */
export function poeLojaCat(cat: string): void {
  lojaCat = cat;
  lojaBusca = "";
  vitrineNova();
  lojaAba = "loja";
}

/** Another page begins at its top: the redraw would keep the place of the one before. */
function mostraPagina(): void {
  const pagina = $(".site-main");
  if (pagina) pagina.scrollTop = 0;
  ganchos.somUi?.("mover");
  refresh();
}

export function irPara(cat: string, gaveta = false): void {
  poeLojaCat(cat);
  gavetaAberta = gaveta;
  mostraPagina();
}

export function verPedidos(): void {
  lojaBusca = "";
  lojaAba = "pedidos";
  gavetaAberta = false;
  mostraPagina();
}

export const buscando = (): boolean => lojaAba === "loja" && lojaBusca.trim() !== "";

/** The section that holds the shown category, while one is shown. */
export const secaoAtual = (): AbaLoja | null =>
  lojaAba === "loja" && !buscando() ? (LOJA.find(({ cats }) => cats.includes(lojaCat)) ?? null) : null;

const NOMES: Readonly<Record<string, string>> = { gp: "Gicleur principal", ga: "Corretor de ar", tinta: "Pintura" };

export const nomeDaCat = (cat: string): string =>
  Object.hasOwn(NOMES, cat) ? NOMES[cat] : (Object.hasOwn(CAT_NOME, cat) && CAT_NOME[cat]) || cat;

/** A part that the shop sells. */
export interface Produto {
  cat: string;
  p: Peca;
}

export const produtosDe = (cat: string): Produto[] =>
  Object.hasOwn(PARTS, cat)
    ? PARTS[cat]
        .filter((p) => p.preco > 0 && !pecaDesligada(cat, p.id) && !aeroOculto(cat, p.id))
        .map((p) => ({ cat, p }))
    : [];

export const produtosDaSecao = ({ cats }: AbaLoja): Produto[] => cats.flatMap(produtosDe);

export const abreSecao = ({ cats }: AbaLoja): void => irPara(cats[0], true);

export const pedidosPendentes = (): number => S.entregas.length;
