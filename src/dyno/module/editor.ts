/*
 * Draws the whole editor into the element it is given: the laptop frame, the device's header, the
 * current page and the side keys. The page shown is shared state kept in module-state, so buttons
 * only change that state and call refresh, and the next drawing reads it again. A car whose ecu
 * has no row in APARELHO gets a notice with two shop buttons instead. The menu comes from
 * home-page, while the other pages share one layout of title bar, optional bar editor and page
 * blocks.
 */
import { alimInj } from "../../catalogue";
import { canvasDe, el, type Filho, fill } from "../../platform";
import { ganchos, linha } from "../../core";
import { caixaModulo, layoutModulo, telaRqPadrao } from "../../instruments";
import { carCtx, type CarroDaBancada, ultimaPuxada } from "../../save";
import { modo, refresh, janelaArgs } from "../../shell";
import { engineSpec } from "../../sim";
import { mapaBarras } from "./bar-map";
import { nomeNoModulo, notaDoCliente, paginaInicial, turboDeEscape } from "./home-page";
import { notebookModulo } from "./laptop";
import { ecuMapa, ecuPag, type PaginaEcu, poeEcuAtivo, poeEcuMapa, poeEcuPag } from "./module-state";
import { blocosDaPagina } from "./page-blocks";
import { type DadosPagina, mapaAtual, paginaModuloDados } from "./page-data";
import { type MapaEcu, nomeDoMapa } from "./page-maps";
import { botaoJanela, filaEcu } from "./page-parts";
import { botoesFt, voltaAoMenu } from "./side-keys";

/**
 * The key type demands a title for every page but the menu, so a page added to PaginaEcu does not
 * compile until it is named here.
 */
const TITULO: Readonly<Record<Exclude<PaginaEcu, "home">, string>> = {
  painel: "PAINEL DE INSTRUMENTOS",
  inj: "INJEÇÃO",
  ign: "IGNIÇÃO",
  lam: "LAMBDA",
  clima: "CLIMA",
  larg: "FUNÇÕES DE ARRANCADA",
  boost: "PRESSÃO DO TURBO",
  bicos: "CONFIG. DO MOTOR",
  assist: "MAPA BASE",
};

/** Name on the device: number and grade. */
const APARELHO: Readonly<Record<string, readonly [nome: string, grau: string]>> = {
  m1: ["MÓDULO 1", ""],
  m2: ["MÓDULO 2", " PRO"],
  m3: ["MÓDULO 3", " RACE"],
};

const estadoDaPuxada = (): HTMLElement =>
  ultimaPuxada()
    ? el("span", { class: "ecu-puxada ok-txt" }, "PUXADA OK")
    : el("span", { class: "ecu-puxada mut" }, "SEM PUXADA");

/** The case of a module without power. */
function caixaApagada(): HTMLElement {
  // Uses the default screen arrangement and no readings of the car. The element around it is
  // hidden from screen readers, so the heading beside it has to carry the meaning.
  const [w, h] = [480, 252];
  const [c, g] = canvasDe(w, h);
  caixaModulo(g, w, h, layoutModulo(w, h, false, telaRqPadrao(false, false)), "none", { marca: false });
  return c;
}

/** A car that runs on its factory electronics or on a carburettor. */
const semModulo = ({ b }: CarroDaBancada): HTMLElement =>
  notebookModulo(
    el(
      "div",
      { class: "ecu-sem ecu ecu-rola" },
      el("div", { class: "ecu-apagado", "aria-hidden": "true" }, caixaApagada(), el("i"), el("i"), el("i")),
      el("h3", null, "Este carro não tem módulo"),
      el(
        "p",
        null,
        alimInj(b.alim)
          ? "A injeção é de série: não dá para mexer no mapa. Com um módulo programável você acerta mistura, ponto, pressão e 2-step."
          : "No carburador, o acerto é pelo gicleur e pelo distribuidor, no cofre do motor. Com injeção e um módulo programável você acerta tudo aqui.",
      ),
      filaEcu(
        botaoJanela("Comprar módulo", "internet", { cat: "ecu" }, true),
        botaoJanela("Ir para o cofre", "oficina", { sel: "alim" }),
      ),
    ),
    "none",
  );

/**
 * Tabs need at least two maps. With exactly one, pagina prints its title in the header instead.
 */
function abasDeMapas(mapas: readonly MapaEcu[], atual: MapaEcu): Filho {
  return (
    mapas.length > 1 &&
    el(
      "div",
      { class: "seg ecu-abas", role: "group" },
      mapas.map((m, i) =>
        el(
          "button",
          {
            type: "button",
            "aria-pressed": String(m === atual),
            onclick: () => {
              // Only the position in the list is remembered, so the order of the maps on a page
              // must stay stable between drawings. mapaAtual turns the position back into a map.
              poeEcuMapa(i);
              ganchos.somUi?.("mover");
              refresh();
            },
          },
          nomeDoMapa(m),
        ),
      ),
    )
  );
}

function pagina(pag: Exclude<PaginaEcu, "home">, c: CarroDaBancada, d: DadosPagina): HTMLElement[] {
  // A page without maps leaves this empty; the tabs, the map title and the bar editor then drop
  // out together, and the page consists of its blocks.
  const mapa = mapaAtual(d.mapas, ecuMapa);
  const editor = mapa && mapaBarras(mapa.tab, mapa.arr, mapa.xs, mapa.o);
  return [
    el(
      "header",
      { class: "ecu-tit" },
      el("button", { class: "btn", type: "button", onclick: voltaAoMenu }, "◀ MENU"),
      el("h3", null, TITULO[pag]),
      mapa && abasDeMapas(d.mapas, mapa),
      d.mapas.length === 1 && el("small", { class: "ecu-qual" }, d.mapas[0].titulo),
      estadoDaPuxada(),
    ),
    el(
      "div",
      { class: "ecu ecu-rola p-" + pag },
      notaDoCliente(c),
      mapa && el("p", { class: "ecu-mapa" }, mapa.titulo),
      editor,
      blocosDaPagina(pag, c, d),
    ),
  ];
}

/** Who opens the editor may name the page that it shows first. */
function paginaPedida(): void {
  const { pag } = janelaArgs;
  if (!pag) return;
  poeEcuPag(pag as PaginaEcu);
  // The request is used up once. If it stayed, each refresh would throw the player back to this
  // page whatever was chosen since.
  delete janelaArgs["pag"];
}

/** Draws the module's editor for the car on the bench. */
export function renderModulo(corpo: HTMLElement): void {
  // Has to run before ecuPag is read below, so that the requested page appears in this drawing and
  // not in the next.
  paginaPedida();
  const c = carCtx();
  const { id, b, t } = c;
  // The bars on screen are about to be replaced, so the active editor is dropped before new ones
  // are built. Otherwise the mexeEcu hook could go on moving a bar that is no longer shown.
  poeEcuAtivo(null);
  const aparelho = linha(APARELHO, b.ecu);
  // Leaves before any module page is built, so b.ecu names a known device in everything that
  // follows.
  if (!aparelho) {
    fill(corpo, semModulo(c));
    return;
  }
  const E = engineSpec(id, b);
  // The remembered page outlives a change of car. A car without an exhaust-driven turbo has no
  // boost tile, so it is sent to the menu instead of a page it cannot reach.
  if (ecuPag === "boost" && !turboDeEscape(E)) poeEcuPag("home");
  // Read after both possible changes above. An imported variable is a live binding, so this sees
  // what poeEcuPag has just written.
  const pag = ecuPag;
  const tela =
    pag === "home" ? paginaInicial(c, E, estadoDaPuxada()) : pagina(pag, c, paginaModuloDados(pag, id, b, t));
  // On a phone the choice of the car is made in the menu alone: the maps need the height.
  const banco = modo !== "corrida" && ganchos.blocoBancada?.();
  const lado = el("div", { class: "ecu-lado" });
  botoesFt(lado, pag !== "home");
  fill(
    corpo,
    notebookModulo(
      [
        banco && el("div", { class: "ecu-banco" + (pag === "home" ? "" : " so-largo") }, banco),
        el(
          "div",
          { class: "ecu-ap" },
          el("header", { class: "ecu-cab" }, el("b", null, aparelho), el("small", null, nomeNoModulo(c))),
          el("div", { class: "ecu-tela" }, tela),
          lado,
        ),
      ],
      b.ecu,
    ),
  );
}
