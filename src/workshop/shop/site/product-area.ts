/*
 * Draws the product area of the shop: the orders on their way, or the shop window with its home
 * page, categories and search results. For the window, a list is picked from the shop state,
 * narrowed by the part filter, given power gains and remarks for the current car, sorted and
 * turned into cards. Gains are requested first and then read as far as they are ready, so one
 * drawing may lack them and a later one shows them. Category, search, order and the number of
 * cards shown live in the shop state and therefore outlast each redraw.
 */
import { miniaturaDoCarro } from "../../../art";
import { CARS, LOJA } from "../../../catalogue";
import { tr } from "../../../i18n";
import { el, type Filho, fill } from "../../../platform";
import { ganchos, linha, S, brl } from "../../../core";
import { buildOf, liberadaNv, tuneOf } from "../../../save";
import { abrir, guardaFoco, refresh, segmentado, semDedo } from "../../../shell";
import { compativel, pecasDe } from "../../fit";
import { fotoDePeca } from "../../icons/part-icon";
import { custoMotoboy, motoboyPedido } from "../orders";
import { filtroPecas, servePeca } from "../part-filter";
import { ganhoDe, ganhoPronto, type PedidoDeGanho, pedeGanhos, type Ponto, pontoDe } from "../power-gain";
import { ganhoJuntas, NAO_MUDA, pedeValeHoje, valeHoje } from "../worth-today";
import { resumoItens } from "./cart";
import { cartaoDoProduto } from "./product-card";
import {
  abreSecao,
  buscando,
  irPara,
  lojaAba,
  lojaBusca,
  lojaCat,
  lojaOrdem,
  maisNaVitrine,
  naVitrine,
  nomeDaCat,
  type OrdemLoja,
  poeLojaOrdem,
  type Produto,
  produtosDaSecao,
  produtosDe,
} from "./shop-state";
import { chamadaDosPedidos, primeiroLiberados, produtosPedidos, topoDosPedidos } from "./wanted-parts";

/** Nobody tells so little apart, cv. */
const IGUAL_CV = 2;

/** Longer lists show no gains. */
const GANHOS_MAX = 90;

/**
 * Each id needs its comparison in ordenados. The last one is offered only while some product has a
 * gain to compare.
 */
const ORDENS: readonly (readonly [OrdemLoja, string])[] = [
  ["rel", "Relevância"],
  ["preco", "Menor preço"],
  ["precoDesc", "Maior preço"],
  ["ganho", "Mais cv"],
];

/**
 * Maps a section's id to the part whose photo stands for it; a section without an entry gets the
 * photo of "polia".
 */
const ICONE_SECAO_LOJA: Readonly<Record<string, string>> = {
  motor: "bloco",
  motores: "cabecote",
  perf: "turbo",
  seg: "gaiola",
  visual: "fibra",
  painel: "contagiros",
  diesel: "bico_diesel_azul",
  arref: "radiador",
  gic: "carb_duplo",
};

const TEXTO_DA_CAT: Readonly<Record<string, readonly [titulo: string, texto: string]>> = {
  gp: [
    "Gicleur principal (avulso)",
    "O gicleur principal define quanto combustível passa. Maior = mais rico. Você compra uma vez e fica na caixinha de gicleurs da garagem.",
  ],
  ga: [
    "Corretor de ar (avulso)",
    "O corretor de ar ajusta a mistura em alta rotação. Maior = mais ar = mais pobre lá em cima.",
  ],
};

/**
 * Takes the car with its build and tune as they are at the call. A drawing makes the point once
 * and uses it both to ask for gains and to read them, so the two concern the same state.
 */
const pontoDaLoja = (): Ponto => pontoDe(S.cur, buildOf(S.cur), tuneOf(S.cur));

const pedido = ({ cat, p }: Produto): PedidoDeGanho => ({ cat, id: p.id });

/**
 * compativel gives the reason for a refusal, so an empty answer means that the part fits. What is
 * already mounted is left out too, as it has nothing to add.
 */
const podeEntrar = ({ cat, p }: Produto): boolean =>
  pecasDe(buildOf(S.cur))[cat] !== p.id && !compativel(S.cur, cat, p);

/** Power that a product would add to the current car, cv; null for what is fitted, doesn't fit or adds none. */
export const ganhoLoja = (cat: string, p: Produto["p"]): number | null =>
  S?.cur && podeEntrar({ cat, p }) ? ganhoDe(pontoDaLoja(), { cat, id: p.id }) : null;

// ── the order list ──

function pedidos(): Filho[] {
  return [
    el("h2", null, "Meus pedidos"),
    S.entregas.length === 0 && el("p", { class: "vazio" }, "Nenhum pedido a caminho."),
    S.entregas.map((entrega) => {
      const custo = custoMotoboy(entrega);
      // The click refreshes only if motoboyPedido gives a truthy result; otherwise the list stays
      // as drawn.
      return el(
        "article",
        { class: "site-pedido" },
        el("b", null, `Pedido nº ${entrega.n ?? "—"} · chega no dia ${entrega.dia}`),
        el("p", null, resumoItens(entrega.itens)),
        el(
          "button",
          { class: "btn", type: "button", onclick: () => void (motoboyPedido(entrega) && refresh()) },
          `Chamar o motoboy agora · ${custo ? brl(custo) : "grátis"}`,
        ),
      );
    }),
    el(
      "p",
      { class: "mut" },
      "Entregas normais chegam no dia seguinte: use “Dormir” na garagem. Corridas e serviços também passam o dia.",
    ),
  ];
}

// ── the home page ──

const serve = ({ cat, p }: Produto): boolean => servePeca(cat, p);

/**
 * The amount and the delivery promise are fixed text, not worked out from the freight rules, so
 * they have to be kept in step by hand.
 */
function faixa(): HTMLElement {
  return el(
    "section",
    { class: "site-faixa" },
    el("img", { class: "faixa-foto", src: fotoDePeca("turbo_grande"), alt: "" }),
    el(
      "div",
      null,
      el("b", null, "FRETE GRÁTIS ACIMA DE R$ 800"),
      el("p", null, "Pediu hoje, chega amanhã na sua garagem. Tem pressa? Motoboy expresso entrega na hora."),
    ),
  );
}

/**
 * Only the section cards pass cats; it ends up in data-cats as category ids parted by spaces.
 */
function cartaoDaSecao(
  classe: string,
  foto: HTMLElement,
  nome: string,
  texto: string,
  abre: () => void,
  cats?: string,
): HTMLElement {
  return el(
    "button",
    { class: classe, type: "button", "data-cats": cats, onclick: abre },
    el("span", { class: "produto-foto" }, foto),
    el("span", null, el("b", null, nome), el("small", null, texto)),
  );
}

function secoes(): HTMLElement {
  const carro = CARS[S.cur].nome;
  return el(
    "div",
    { class: "site-secoes-casa" },
    cartaoDaSecao(
      "site-cartao site-cartao-carro",
      miniaturaDoCarro(S.cur, buildOf(S.cur)),
      `Tudo para o ${carro}`,
      "Todas as peças que servem no seu carro.",
      () => irPara("todas"),
    ),
    LOJA.map((secao) => {
      const { id, nome, desc, cats } = secao;
      // For "motores" the translated description loses its lead up to the first colon and space:
      // "Motores: para trocar" becomes "para trocar", and a text without a colon stays whole. The
      // other sections count only the products that servePeca accepts.
      const texto =
        id === "motores"
          ? tr(desc).replace(/^[^:]*: /, "")
          : `${produtosDaSecao(secao).filter(serve).length} peças para o ${carro}`;
      const foto = linha(ICONE_SECAO_LOJA, id) ?? "polia";
      return cartaoDaSecao(
        "site-cartao",
        el("img", { src: fotoDePeca(foto), alt: "" }),
        nome,
        texto,
        () => abreSecao(secao),
        cats.join(" "),
      );
    }),
  );
}

/** Parts that the missions under way ask for, as they name them. */
function recomendadas(): Produto[] {
  // The filter's index is the position in the mission's full goal list, the same one S.mis uses to
  // mark goals as done. Filtering the goals earlier would shift it and hide the wrong ones.
  // Without the hook there are no missions and the list is empty.
  const objetivos = (ganchos.ativas?.() ?? []).flatMap(({ id, obj }) => obj.filter((_, i) => !S.mis[id]?.obj[i]));
  return primeiroLiberados(
    objetivos.flatMap((o) =>
      o.tipo === "peca" ? o.ids.flatMap((id) => produtosDe(o.cat).filter(({ p }) => p.id === id)) : [],
    ),
  );
}

// ── the product list ──

interface Pagina {
  lista: Produto[];
  /** Written with the number of products that the filter leaves. */
  titulo?: (n: number) => string;
  texto?: string;
  /** Products of several categories. */
  mista?: boolean;
  /**
   * The home page: it shows the banner and the sections, and has neither filter nor choice of
   * order.
   */
  casa?: boolean;
}

/**
 * The search goes first: while there is one, the chosen category plays no part.
 */
function pagina(): Pagina {
  if (buscando()) {
    const busca = lojaBusca.trim();
    const acha = busca.toLowerCase();
    const tem = (texto: string): boolean => texto.toLowerCase().includes(acha);
    // A hit in the category's name brings in all its products, even those whose own name lacks the
    // words. Case is ignored, but accents count.
    return {
      lista: LOJA.flatMap(produtosDaSecao).filter(({ cat, p }) => tem(p.nome) || tem(nomeDaCat(cat))),
      titulo: (n) => `${n} ${n === 1 ? "resultado" : "resultados"} para “${busca}”`,
      mista: true,
    };
  }
  // The jets, gp and ga, are kept out of this list; their own category pages still show them.
  if (lojaCat === "todas") {
    return {
      lista: LOJA.flatMap(produtosDaSecao).filter(({ cat }) => cat !== "gp" && cat !== "ga"),
      titulo: (n) => `Todas as peças · ${n}`,
      mista: true,
    };
  }
  if (lojaCat === "inicio") return { lista: recomendadas(), casa: true };
  // A category without a text of its own falls back to a list with the name alone, so texto is
  // undefined and no paragraph is drawn.
  const [titulo, texto] = linha(TEXTO_DA_CAT, lojaCat) ?? [nomeDaCat(lojaCat)];
  return { lista: produtosDe(lojaCat), titulo: () => titulo, texto };
}

/**
 * A product left out of the comparison has a null gain; hoje holds the remarks shown on its card.
 */
type ComGanho = Produto & { ganho: number | null | undefined; hoje: readonly string[] };

/**
 * Sorts a copy, as sort works in place. "rel" compares everything as equal, and since the sort is
 * stable the incoming order stays. Equal gains go by price: of two parts with 12 cv, one at 600
 * comes before one at 900. An unknown gain counts as 0 and so stands above a loss.
 */
function ordenados(lista: ComGanho[]): ComGanho[] {
  const ganho = (produto: ComGanho): number => produto.ganho ?? 0;
  const comparam: Record<OrdemLoja, (a: ComGanho, b: ComGanho) => number> = {
    rel: () => 0,
    preco: (a, b) => a.p.preco - b.p.preco,
    precoDesc: (a, b) => b.p.preco - a.p.preco,
    ganho: (a, b) => ganho(b) - ganho(a) || a.p.preco - b.p.preco,
  };
  return [...lista].sort(comparam[lojaOrdem]);
}

/** A cheaper part of the same kind that gives this car as much today. */
function rendeIgual(itens: readonly ComGanho[], { cat, p, ganho }: ComGanho): readonly string[] {
  if (!ganho || ganho < 0) return [];
  // Takes the first match in list order, not the cheapest. A part at 1000 with 10 cv gets the
  // remark if one of its category at 700 also gives 10 cv, provided that the player's level
  // already allows that one.
  const outra = itens.find(
    (o) => o.cat === cat && o.p.preco < p.preco && (o.ganho ?? 0) >= ganho && liberadaNv(cat, o.p),
  );
  return outra ? [`Por menos, ${outra.p.nome} já rende isso hoje.`] : [];
}

/** The same choice twice, as the filter's groups are: the phone has room for the box only. */
function escolhaDaOrdem(comGanho: boolean, redesenha: () => void): HTMLElement {
  // Without any gain in the list, sorting by it would say nothing, so that choice is dropped from
  // both controls.
  const ordens = ORDENS.filter(([id]) => id !== "ganho" || comGanho);
  const escolhe = (ordem: OrdemLoja): void => {
    poeLojaOrdem(ordem);
    redesenha();
  };
  return el(
    "div",
    { class: "site-ordem" },
    el("small", { class: "mut" }, "Ordem"),
    segmentado(ordens, lojaOrdem, escolhe),
    el(
      "select",
      {
        "aria-label": "Ordem",
        onchange: (e: Event) => escolhe((e.target as HTMLSelectElement).value as OrdemLoja),
      },
      ordens.map(([id, nome]) => el("option", { value: id, selected: id === lojaOrdem }, nome)),
    ),
  );
}

/** With nothing on the mentor's list, his stages tell what is worth its money. */
const semLista = (): HTMLElement =>
  el(
    "section",
    { class: "caixa sem-lista" },
    el("p", null, "Não sabe o que comprar? O Seu Zé fez a conta do que rende neste carro e de quanto custa."),
    el(
      "button",
      { class: "btn", type: "button", onclick: () => abrir("referencia", { aba: "preparo", volta: "internet" }) },
      "Estágios de preparação do seu carro",
    ),
  );

/** What the player came for, above everything else. */
function pedidas(produtos: readonly Produto[], ponto: Ponto): Filho {
  const selosZe = ganchos.selosLista?.();
  const porques = ganchos.porquesLista?.();
  const { faltam } = chamadaDosPedidos(produtos);
  // Expects at least one product, as the maximum below has no sensible value for an empty list.
  // With 40 cv together and 39 from the best one alone, the difference of 1 is within IGUAL_CV and
  // the sum is hidden; with 30 alone it is shown.
  const juntas = ganhoJuntas(ponto, produtos.map(pedido));
  // Where one of them brings it all, the sum says nothing new.
  const sozinhas = Math.max(...produtos.map(({ cat, p }) => ganhoLoja(cat, p) ?? 0));
  return el(
    "section",
    { class: "pedidas" },
    topoDosPedidos(produtos, juntas !== null && Math.abs(juntas - sozinhas) <= IGUAL_CV ? null : juntas),
    el(
      "div",
      { class: "produtos" },
      produtos.map((produto) => {
        const { cat, p } = produto;
        // If the joint gain is known, a loss of 3 cv by this part alone reaches the card as 0.
        // Without a joint gain the loss is passed on as it is.
        const sozinha = ganhoLoja(cat, p);
        // What feeds a new turbo does nothing for the car of today.
        const porque = !sozinha && porques?.get(`${cat}:${p.id}`);
        // Among several wanted parts, the remark that one changes nothing is dropped; a single
        // part keeps it.
        const vale = valeHoje(ponto, pedido(produto)).filter((frase) => produtos.length < 2 || frase !== NAO_MUDA);
        const hoje = porque ? [porque] : vale;
        // One that takes power by itself is there for the others.
        const ganho = juntas === null ? sozinha : Math.max(0, sozinha ?? 0);
        const doZe = selosZe?.get(`${cat}:${p.id}`);
        // umaBasta makes the card treat a part that is mounted, in stock, on its way or in the
        // cart as dealt with. The button stands out only when a single part is still missing, and
        // that part is recognised by identity, not by its id.
        return cartaoDoProduto(produto, {
          ganho,
          hoje,
          doZe,
          umaBasta: true,
          chama: faltam.length === 1 && produto === faltam[0],
        });
      }),
    ),
  );
}

/** A long list grows when its end comes into view. */
function listaCompleta(area: HTMLElement, itens: readonly ComGanho[]): HTMLElement {
  const selosZe = ganchos.selosLista?.();
  const cartao = (item: ComGanho): HTMLElement =>
    cartaoDoProduto(item, { ...item, doZe: selosZe?.get(`${item.cat}:${item.p.id}`) });
  // naVitrine is kept in the shop state, so a redraw brings back as many cards as had been reached
  // before.
  const lista = el("div", { class: "produtos" }, itens.slice(0, naVitrine).map(cartao));
  if (itens.length <= naVitrine) return lista;

  const fim = el("span", { class: "produtos-fim" });
  lista.append(fim);
  // The root is the parent of the area, and the margin makes the end count as seen 400px early, so
  // cards are there before the player gets to them. If the area has no parent yet, the browser
  // measures against its viewport instead.
  const olho = new IntersectionObserver(
    ([visto]) => {
      // An observer also reports once right after observe, even when the end is out of view; that
      // report must add nothing.
      if (!visto.isIntersecting) return;
      // The end marker is a child of the list too, hence the minus one: 25 children mean 24 cards,
      // and the next item has index 24.
      const de = lista.children.length - 1;
      // The limit is raised only when the cards have caught up with it. If it is already higher,
      // the slice below just fills the gap up to it.
      if (de >= naVitrine) maisNaVitrine();
      fim.before(...itens.slice(de, naVitrine).map(cartao));
      // Looked at anew, it tells again while it stays in view.
      olho.unobserve(fim);
      // Once the last item is in, the marker goes away and nothing is left to observe.
      if (naVitrine < itens.length) olho.observe(fim);
      else fim.remove();
    },
    { root: area.parentElement, rootMargin: "400px" },
  );
  olho.observe(fim);
  return lista;
}

function vitrine(area: HTMLElement, redesenha: () => void): Filho[] {
  const { lista, titulo, texto, mista, casa } = pagina();
  // The home page's recommendations stay unfiltered, so its list is used as it comes.
  const filtro = casa ? null : filtroPecas("loja", lista, { redesenha, cats: !!mista, claro: true });
  const produtos = filtro?.lista ?? lista;

  const comGanhos = produtos.length <= GANHOS_MAX;
  const ponto = pontoDaLoja();
  // Above GANHOS_MAX nothing is compared and every gain in the list is null; a list of exactly 90
  // is still worked out.
  const movem = comGanhos ? produtos.filter(podeEntrar) : [];
  // The answer may come after the player has left the page, so an area no longer in the document
  // isn't redrawn.
  const prontos = pedeGanhos(ponto, movem.map(pedido), () => {
    semDedo(() => area.isConnected && redesenha());
  });
  // Holds the product objects themselves, so the lookup below must use those of produtos and not
  // copies.
  const quais = new Set(movem);
  const semComparar = produtos.map((produto) => ({
    ...produto,
    ganho: quais.has(produto) ? ganhoPronto(ponto, pedido(produto)) : null,
    hoje: valeHoje(ponto, pedido(produto)),
  }));
  // A second pass, because the remark about a cheaper part needs the gains of the whole list.
  const itens = semComparar.map((item) => ({ ...item, hoje: [...item.hoje, ...rendeIgual(semComparar, item)] }));
  const algum = itens.some(({ ganho }) => ganho);
  const vieram = produtosPedidos();
  // The wanted products are asked for as well, since they are drawn above the list even when the
  // filter hides them or the list is too long for gains. A product may therefore occur twice here.
  const servem = [...vieram.filter(podeEntrar), ...movem];
  pedeValeHoje(ponto, servem.map(pedido), () => {
    semDedo(() => area.isConnected && redesenha());
  });
  // The home page's own list has no order to choose.
  const comOrdem = !casa && produtos.length > 1;
  // Falls back only when the gains are ready: until then, having none just means that they haven't
  // arrived. It has to happen before the order control and the sorted list are built, as both read
  // lojaOrdem.
  if (comOrdem && lojaOrdem === "ganho" && prontos && !algum) poeLojaOrdem("rel");

  // If the hook gives no block, the hint about stages takes its place, but only on the home page
  // and in the full list.
  const daLista = ganchos.blocoListaZe?.() ?? (lojaCat === "inicio" || lojaCat === "todas" ? semLista() : null);
  // Who searches looks for the results: they aren't left below the fold.
  const achou = buscando();
  // The wanted parts come first even during a search, while the mentor's block moves below the
  // results. A list without a choice of order keeps the one it was given.
  return [
    vieram.length > 0 && pedidas(vieram, ponto),
    !achou && daLista,
    casa && [faixa(), secoes(), lista.length > 0 && el("h2", null, "Recomendado pelo Seu Zé")],
    titulo && el("h2", { class: !mista && "nome-cat" }, titulo(produtos.length)),
    texto && el("p", { class: "mut" }, texto),
    el("div", { class: "site-filtros" }, filtro?.barra, comOrdem && escolhaDaOrdem(algum, redesenha)),
    filtro &&
      !produtos.length &&
      filtro.fora > 0 &&
      el(
        "p",
        { class: "vazio" },
        `Nenhuma peça daqui serve no ${CARS[S.cur].nome}: desligue a chave para ver as outras.`,
      ),
    produtos.length > 0 && listaCompleta(area, comOrdem ? ordenados(itens) : itens),
    achou && daLista,
  ];
}

/** Fills the product area of the shown page; it redraws itself alone. */
export function desenhaProdutos(area: HTMLElement): void {
  const redesenha = (): void => desenhaProdutos(area);
  // The focus has to be noted before fill replaces the content and given back after it, or a
  // redraw would lose the player's place in a field.
  const devolve = guardaFoco(area);
  fill(area, lojaAba === "pedidos" ? pedidos() : vitrine(area, redesenha));
  devolve();
}
