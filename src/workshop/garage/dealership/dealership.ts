/*
 * Draws the dealership window: it filters and sorts the models, lays out their cards and hands a
 * purchase over to comprarCarroNovo. The choices live in concFiltro, outside the window, so they
 * survive the redraw that follows every change. Power and times come from factory sheets that may
 * still be in the making: cards show a placeholder, are filled in place as sheets arrive, and the
 * list is drawn again at the end if its order depends on them. The window's arguments may name one
 * model to scroll to.
 */
import { carroPronto, vistaDoCarro } from "../../../art";
import { mostraCaixa, abrir, janela, janelaArgs, poeJanelaArgs, refresh, segmentado, textoCurto } from "../../../shell";
import { brl, fmt2, ganchos, S } from "../../../core";
import { precoCarro } from "../new-car-price";
import { CARS, defaultBuild, ehAwd, motorDeFam, NIVEIS, rotuloFamilia, soPista } from "../../../catalogue";
import { liberaOk, textoVagas, unidadesDe } from "../../../save";
import { $, el, type Filho, fill } from "../../../platform";
import { botao } from "../../panels/notice";
import { garagemCheia } from "../junkyard/buy-used-car";
import { ANO_CARRO } from "../model-years";
import { comprarCarroNovo } from "./buy-new-car";
import { CACHE_FICHA_NOVO, calculaFichasNovas, ficha402, fichaNovo } from "./factory-sheets";
import { enumera } from "../../../i18n";

type OrdemConc = "preco" | "cv" | "et";
type TracaoConc = "todos" | "dianteira" | "traseira";

/** What the dealership shows, and in which order; kept for the visit. */
export const concFiltro: { tracao: TracaoConc; posso: boolean; ordem: OrdemConc } = {
  tracao: "todos",
  posso: false,
  ordem: "preco",
};

/**
 * Gives the rules "ato1" to "ato35" their texts. A rule without a text reads "mais tarde" in acao.
 */
const ATOS = 35;

/** When a model comes on sale, by its unlock rule. */
const LIBERA_TXT: Readonly<Record<string, string>> = Object.fromEntries([
  ["avelino", "depois de conhecer o Avelino"],
  ...Array.from({ length: ATOS }, (_, i) => [`ato${i + 1}`, `depois do Ato ${i + 1}`]),
  ...Object.keys(NIVEIS)
    .slice(1)
    .map((n) => [`nv${n}`, `no nível ${n} da garagem`]),
]);

/**
 * Whatever is not "fwd" counts as rear-wheel drive for the filter; four-wheel drive is told apart
 * only on the card's chip.
 */
const tracaoDoModelo = (modelo: string): TracaoConc => (CARS[modelo].kind === "fwd" ? "dianteira" : "traseira");

const aVenda = (modelo: string): boolean => liberaOk(CARS[modelo].libera, S);

/**
 * Money equal to the price is enough. A free slot is not asked for here; acao deals with a full
 * garage.
 */
const possoComprar = (modelo: string): boolean => aVenda(modelo) && S.money >= precoCarro(modelo);

/** By price until the sheets that another order asks for are there. */
function naOrdem(modelos: string[], calculando: boolean): string[] {
  const { ordem } = concFiltro;
  const por: Readonly<Record<OrdemConc, (m: string) => number>> = {
    preco: precoCarro,
    // Negated because the sort is ascending: 120 cv becomes −120 and stands before 90 cv, which
    // becomes −90.
    cv: (m) => -fichaNovo(m).cv,
    et: (m) => fichaNovo(m).et,
  };
  // While sheets are being worked out the price is the key, so sorting does not ask fichaNovo for
  // sheets that are not there yet.
  const chave = por[calculando ? "preco" : ordem];
  // Sorts the given array itself, so callers must pass one of their own. Equal keys fall back on
  // the catalogue price.
  return modelos.sort((a, b) => chave(a) - chave(b) || CARS[a].preco - CARS[b].preco);
}

function muda(novo: Partial<typeof concFiltro>): void {
  Object.assign(concFiltro, novo);
  ganchos.somUi?.("mover");
  refresh();
}

const TRACOES: readonly [TracaoConc, string][] = [
  ["todos", "Todos"],
  ["dianteira", "Tração dianteira"],
  ["traseira", "Tração traseira"],
];

const ORDENS: readonly [OrdemConc, string][] = [
  ["preco", "Preço"],
  ["cv", "Potência"],
  ["et", "Tempo nos 201 m"],
];

const barra = (calculando: boolean): HTMLElement =>
  el(
    "div",
    { class: "fila conc-barra" },
    segmentado(TRACOES, concFiltro.tracao, (tracao) => {
      concFiltro.tracao = tracao;
      refresh();
    }),
    el(
      "button",
      {
        class: "rq-chip",
        type: "button",
        "aria-pressed": String(concFiltro.posso),
        onclick: () => muda({ posso: !concFiltro.posso }),
      },
      "Dá para comprar",
    ),
    el(
      "div",
      { class: "conc-ordem", role: "group", "aria-label": "Ordem" },
      el("small", { class: "mut" }, calculando && concFiltro.ordem !== "preco" ? "Calculando…" : "Ordem"),
      segmentado(ORDENS, concFiltro.ordem, (ordem) => muda({ ordem })),
    ),
  );

const AINDA = "…";

/** Power, mass and time; filled in once they are worked out. */
function dados(modelo: string): Filho[] {
  // Only looks into the cache. A missing sheet leaves the placeholder, and dados runs again for
  // this card when the sheet arrives.
  const ficha = CACHE_FICHA_NOVO.get(modelo);
  const dado = (nome: string, valor: string): HTMLElement =>
    el("div", null, el("small", null, nome), el("b", { class: "num" }, valor));
  // The time over 402 m is asked for only once the sheet exists; until then tempo is undefined and
  // shows as "…".
  const tempo = ficha && (soPista(modelo) ? ficha402(modelo) : ficha.et);
  return [
    dado("Potência", `${ficha?.cv ?? AINDA} cv`),
    dado("Peso", `${CARS[modelo].massa} kg`),
    dado(soPista(modelo) ? "402 m" : "201 m", `≈ ${tempo === undefined ? AINDA : fmt2(tempo)} s`),
  ];
}

/** The mission that waits for this car. */
const missaoDele = (modelo: string): string | undefined =>
  ganchos
    .ativas?.()
    .find(({ id, obj }) => obj.some((o, i) => o.tipo === "carro" && o.car === modelo && !S.mis[id]?.obj[i]))?.titulo;

function etiquetas(modelo: string): Filho[] {
  const { pos, swaps } = CARS[modelo];
  const tidos = unidadesDe(modelo).length;
  const missao = missaoDele(modelo);
  const duas = tracaoDoModelo(modelo) === "dianteira" ? "Tração dianteira" : "Tração traseira";
  // Four-wheel drive goes before the front or rear label, and in the chip below a rear engine
  // takes the place of both.
  const tracao = ehAwd(defaultBuild(modelo)) ? "4x4 integral" : duas;
  const chip = (texto: string, tom = "", title?: string): HTMLElement =>
    el("span", { class: `chip ${tom}`.trim(), title }, texto);
  return [
    missao && chip(`Missão: ${missao}`, "al"),
    chip(rotuloFamilia(modelo, defaultBuild(modelo))),
    chip(pos === "traseira" ? "Motor traseiro" : tracao),
    swaps.length > 0 &&
      chip(
        `Swap: ${enumera(swaps.map((fam) => motorDeFam(fam).nome))}`,
        "swaps",
        "Motores que cabem com o kit de adaptação",
      ),
    tidos > 0 && chip(tidos === 1 ? "Na garagem" : `Na garagem: ${tidos}`, "ok"),
  ];
}

function acao(modelo: string): HTMLElement {
  const { libera } = CARS[modelo];
  if (!aVenda(modelo))
    return el("span", { class: "chip conc-libera" }, `Libera ${LIBERA_TXT[libera ?? ""] ?? "mais tarde"}`);
  // With a full garage the button stays active even when money is short, because comprarCarroNovo
  // then answers with the window about slots. Short money alone disables it.
  const cheia = garagemCheia();
  const tem = unidadesDe(modelo).length > 0;
  const compra = tem ? "Comprar outro" : "Comprar";
  // Highlighted only for the model the player was sent here for, and only while he has none and
  // there is room.
  return botao(cheia ? "Sem vaga na garagem" : compra, () => comprarCarroNovo(modelo), {
    parado: !cheia && !possoComprar(modelo),
    pri: janelaArgs["modelo"] === modelo && !tem && !cheia,
  });
}

const cartao = (modelo: string): HTMLElement =>
  el(
    "article",
    { class: aVenda(modelo) ? "cartao conc-carro" : "cartao conc-carro trancado", "data-modelo": modelo },
    el("div", { class: "conc-foto" }, vistaDoCarro(modelo, defaultBuild(modelo))),
    el("h3", null, [CARS[modelo].nome, ANO_CARRO[modelo]].filter(Boolean).join(" ")),
    el("b", { class: "num conc-preco" }, brl(precoCarro(modelo))),
    el("div", { class: "conc-dados" }, dados(modelo)),
    textoCurto(CARS[modelo].desc),
    el("div", { class: "conc-tags" }, etiquetas(modelo)),
    acao(modelo),
  );

/** Whoever was sent here for one car sees it, once. */
function mostraPedido(lista: HTMLElement): void {
  const { modelo, mostrado } = janelaArgs;
  if (typeof modelo !== "string" || mostrado) return;
  // The mark is kept in the window's arguments, so later redraws, after a filter change or when
  // the sheets are done, don't pull the page back to this card.
  poeJanelaArgs({ ...janelaArgs, mostrado: true });
  $(`[data-modelo="${CSS.escape(modelo)}"]`, lista)?.scrollIntoView({ block: "center" });
}

/** The dealership: every model, new. */
export function renderConcessionaria(corpo: HTMLElement): void {
  const todos = Object.keys(CARS).filter(carroPronto);
  const modelos = todos.filter(
    (m) =>
      (concFiltro.tracao === "todos" || tracaoDoModelo(m) === concFiltro.tracao) &&
      (!concFiltro.posso || possoComprar(m)),
  );
  const lista = el("div", { class: "conc-lista" });
  // Started before the cards exist, in price order. The result tells whether sheets are still to
  // come, and so decides the order of the cards and the label of the bar.
  const calculando = calculaFichasNovas(naOrdem(modelos, true), {
    pronta: (m) => {
      // A card that is not in the list yet is skipped; it reads the cache when it is built.
      const onde = $(`[data-modelo="${m}"] > .conc-dados`, lista);
      if (onde) fill(onde, dados(m));
    },
    fim: () => {
      // The cards were laid out by price while waiting, so another order needs a new drawing,
      // unless the player has gone to another window by then.
      if (concFiltro.ordem !== "preco" && janela === "concessionaria") refresh();
    },
    // Tells whether this list is still on the page; a redraw replaces it with a new one.
    espera: () => lista.isConnected,
  });
  // Sorted a second time, now by the chosen order if no sheet is outstanding.
  fill(lista, naOrdem(modelos, calculando).map(cartao));
  mostraCaixa();
  corpo.append(
    el(
      "div",
      { class: "aviso conc-topo" },
      el("span", { class: "linha-txt" }, `Revisados, completos e com o motor de fábrica. Garagem: ${textoVagas()}.`),
      botao("Usados no desmanche", () => abrir("desmanche", { aba: "carros" })),
    ),
    barra(calculando),
    modelos.length ? lista : el("p", { class: "vazio" }, "Nenhum carro passa nesses filtros."),
  );
  // Must follow the append, since an element outside the page cannot be scrolled into view.
  mostraPedido(lista);
}
