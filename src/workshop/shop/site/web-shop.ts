/*
 * Draws the parts shop as a browser window and hands it to the rest of the game through `ganchos`.
 * Each call of `renderInternet` builds the tree anew from the values in shop-state. Clicks change
 * those values first and then ask for a refresh, either in the handler or inside functions such as
 * `irPara`. Typing in the search field is the exception, as its handler redraws just the product
 * area. For that, one `area` element is shared by the header, the main column and
 * `desenhaProdutos`.
 */
import { CIDADE, LOJA } from "../../../catalogue";
import { el, type Filho } from "../../../platform";
import { ganchos, S, brl } from "../../../core";
import { fecharJanela, janela, janelaArgs, refresh } from "../../../shell";
import { fotoDePeca } from "../../icons/part-icon";
import { unidadesNoCarrinho } from "./cart";
import { renderCarrinho } from "./cart-panel";
import { desenhaProdutos } from "./product-area";
import {
  abreSecao,
  buscando,
  carrinhoAberto,
  gavetaAberta,
  irPara,
  lojaAba,
  lojaBusca,
  lojaCat,
  nomeDaCat,
  pedidosPendentes,
  poeCarrinhoAberto,
  poeGavetaAberta,
  poeLojaBusca,
  poeLojaCat,
  secaoAtual,
  verPedidos,
} from "./shop-state";
import { lembraEntrada } from "./wanted-parts";

/** No such address exists outside the game. */
const ENDERECO = "pecafacil.com.rq";

/**
 * The orders page is tested first because `lojaCat` keeps its category while the orders are shown.
 * A category page names its section before itself: "gp" gives "/", the id of the section that
 * lists it, and "/gp".
 */
function caminho(): string {
  if (lojaAba === "pedidos") return "/meus-pedidos";
  if (lojaCat === "inicio") return "";
  if (lojaCat === "todas") return "/todas-as-pecas";
  return `/${LOJA.find(({ cats }) => cats.includes(lojaCat))?.id ?? ""}/${lojaCat}`;
}

/**
 * `mais` is spread last, so an attribute given there wins over the class, type and click handler
 * set here.
 */
const botao = (classe: string, texto: Filho, faz: () => void, mais = {}): HTMLElement =>
  el("button", { class: classe, type: "button", onclick: faz, ...mais }, texto);

/**
 * ARIA wants the word "true" or "false" here: without the attribute the button would no longer
 * count as a toggle.
 */
const apertado = (sim: boolean) => ({ "aria-pressed": String(sim) });

function barraDoNavegador(): Filho[] {
  const n = unidadesNoCarrinho();
  return [
    el("span", { class: "nav-setas", "aria-hidden": "true" }, "◀ ▶"),
    el("div", { class: "nav-url" }, el("i"), el("b", null, ENDERECO), caminho()),
    el("span", { class: "nav-caixa num" }, brl(S.money)),
    botao(
      "btn nav-carrinho",
      ["Carrinho", n > 0 && el("span", { class: "selo" }, n)],
      () => {
        // The import is a live binding, so the click flips the value of that moment, not the one
        // at drawing time. The setter alone changes nothing on screen.
        poeCarrinhoAberto(!carrinhoAberto);
        refresh();
      },
      apertado(carrinhoAberto),
    ),
    botao("btn icone sai nav-fecha", "✕", fecharJanela, { "aria-label": "Fechar" }),
  ];
}

/**
 * While a search stands, `naLoja` is false and neither shortcut looks pressed, though `lojaCat`
 * still holds the page from before.
 */
function topoDoSite(area: HTMLElement): Filho[] {
  const naLoja = lojaAba === "loja" && !buscando();
  const n = pedidosPendentes();
  return [
    botao(
      "site-logo",
      [el("b", null, "PEÇA ", el("i", null, "FÁCIL")), el("small", null, `Autopeças de preparação · ${CIDADE}`)],
      () => irPara("inicio"),
      { title: "Página inicial" },
    ),
    el("input", {
      class: "site-busca",
      type: "search",
      placeholder: "Buscar peça…",
      "aria-label": "Buscar peça",
      value: lojaBusca,
      // No refresh here: it would build a new input in the middle of typing.
      oninput: (e: Event) => {
        poeLojaBusca((e.target as HTMLInputElement).value);
        desenhaProdutos(area);
        // The parent is `.site-main`, the element that scrolls. It exists by the time anybody can
        // type, since `renderInternet` has put `area` into it. New results thus start at their
        // top.
        area.parentElement!.scrollTop = 0;
      },
    }),
    el(
      "div",
      { class: "site-atalhos" },
      botao("site-atalho casa", "Início", () => irPara("inicio"), apertado(naLoja && lojaCat === "inicio")),
      botao("site-atalho", "Todas as peças", () => irPara("todas"), apertado(naLoja && lojaCat === "todas")),
      botao("site-atalho", `Meus pedidos${n ? ` (${n})` : ""}`, verPedidos, apertado(lojaAba === "pedidos")),
    ),
  ];
}

/** Sections, and the categories of the current one. */
function indice(): Filho[] {
  // Null during a search, on the orders page, or when no section lists `lojaCat`. Then no section
  // is pressed and the fold button is left out.
  const atual = secaoAtual();
  return [
    el(
      "nav",
      { class: "site-lado", "aria-label": "Seções da loja" },
      LOJA.map((secao) => botao("site-secao", secao.nome, () => abreSecao(secao), apertado(secao.id === atual?.id))),
    ),
    atual &&
      botao(
        "site-onde",
        nomeDaCat(lojaCat),
        () => {
          poeGavetaAberta(!gavetaAberta);
          refresh();
        },
        { "aria-expanded": String(gavetaAberta) },
      ),
  ];
}

/**
 * Choosing a category here folds the drawer again, because `irPara` closes it unless told
 * otherwise; `abreSecao` is what opens it along with a section.
 */
function categorias(): HTMLElement | null {
  const atual = secaoAtual();
  return (
    atual &&
    el(
      "div",
      { class: gavetaAberta ? "site-cats aberta" : "site-cats" },
      atual.cats.map((cat) =>
        botao("site-cat", nomeDaCat(cat), () => irPara(cat), { ...apertado(cat === lojaCat), "data-cat": cat }),
      ),
    )
  );
}

const rodape = (): HTMLElement =>
  el(
    "footer",
    { class: "site-pe" },
    el("img", { class: "pe-foto", src: fotoDePeca("polia"), alt: "" }),
    `Peça Fácil · ${CIDADE}`,
  );

/** The garage's computer: a browser on the page of the parts shop. */
export function renderInternet(onde: HTMLElement): void {
  // A request to open at a category counts once. Left in `janelaArgs`, it would throw the player
  // back to that category with every redraw.
  const pedida = janelaArgs["cat"];
  if (typeof pedida === "string") {
    poeLojaCat(pedida);
    poeGavetaAberta(false);
    delete janelaArgs["cat"];
  }
  // Must follow the request above: it stores `lojaCat` just the first time, and the wanted parts
  // are shown where the two agree.
  lembraEntrada();
  const area = el("div", { class: "site-produtos" });
  onde.append(
    el(
      "div",
      { class: carrinhoAberto ? "nav com-carrinho" : "nav" },
      el("div", { class: "nav-barra" }, barraDoNavegador()),
      el(
        "div",
        { class: "site claro" },
        el("header", { class: "site-topo" }, topoDoSite(area)),
        indice(),
        el("main", { class: "site-main" }, categorias(), area, rodape()),
        carrinhoAberto && renderCarrinho(),
      ),
    ),
  );
  // In its place, so that long lists know what can be seen.
  desenhaProdutos(area);
}

/**
 * `carrinhoAberto` can stay true after the window has changed, so the hook also asks whether the
 * shop's window is the one shown. `fecharCarrinho` changes the state without a redraw, which is
 * left to its caller.
 */
export function instalaLoja(): void {
  ganchos.renderInternet = renderInternet;
  ganchos.carrinhoAberto = () => carrinhoAberto && janela === "internet";
  ganchos.fecharCarrinho = () => poeCarrinhoAberto(false);
}
