/*
 * Draws the credits screen: a card with a tab bar, the body of the open tab and two footer
 * buttons. ABAS ties each tab to the function that builds its body, and the module variable
 * sobreAba remembers which one is open. A click on a tab stores its id and calls refresh;
 * renderCreditos reads that id to pick the body. Only the chosen body is built, so the supporters'
 * request starts from here only when the team tab is drawn.
 */
import { el, type Filho, Distribuicao } from "../../platform";
import { ganchos, RQ_CONFIG, VERSAO } from "../../core";
import { barraDeAbas, refresh, RQPalco, UI } from "../../shell";
import { abrirTitulo, fundoTitulo } from "../../entrance";
import { devlogDaLoja } from "./change-notes";
import { modalChangelog } from "./changelog-window";
import { RECURSOS_JOGO } from "./features";
import { notasDe, topoDaNota } from "./note-lists";
import { ROADMAP } from "./roadmap";
import { EQUIPE } from "./studio";
import { caixaApoiadores } from "./supporters";

const PASTA = "assets/v2/equipe/";

/**
 * Used only when RQ_CONFIG.nomesReais is exactly false; a missing setting gets CARROS_DE_VERDADE.
 */
const CARROS_DE_MENTIRA =
  "Carros, marcas, lojas e personagens são originais ou ficcionais inspirados na cultura nacional. Arrancada é esporte: não pratique racha na rua! Feito no Brasil 🇧🇷.";
const CARROS_DE_VERDADE =
  "Os nomes dos carros só identificam os modelos reais: o jogo não tem ligação com nenhuma montadora. Lojas, marcas de peças e personagens são ficcionais. Arrancada é esporte: não pratique racha na rua! Feito no Brasil 🇧🇷.";

/**
 * Each pair is a bold label and its text. The label ends in a space because equipe() puts the two
 * side by side with nothing between them.
 */
const OBRIGADO = [
  ["Cultura automotiva: ", "oficinas, preparadores e apaixonados por arrancada de todo o Brasil."],
  ["Pilotos de teste: ", "a comunidade Ronquel BR, com cada feedback que chega."],
  [
    "Som: ",
    "motor sintetizado na hora, cilindro por cilindro, pelo próprio jogo, e trilha original feita para o Ronquel BR.",
  ],
] as const;

/**
 * "Seu Zé" gives "SZ". A leading space yields an empty first part, whose missing letter join turns
 * into nothing.
 */
const iniciais = (nome: string): string =>
  nome
    .split(/\s+/)
    .map((parte) => parte[0])
    .join("");

/**
 * The id picks the picture file, so an id in EQUIPE and its PNG must be renamed together.
 */
function retrato(id: string, nome: string): HTMLElement {
  const img = el("img", { src: `${PASTA}${id}.png`, alt: `Retrato de ${nome}` });
  // The initials are hidden from screen readers because the full name stands beside the portrait
  // in the card. The swap needs the image to have a parent, which it has by the time a load error
  // arrives.
  img.onerror = () => img.replaceWith(el("span", { class: "sobre-iniciais", "aria-hidden": "true" }, iniciais(nome)));
  return img;
}

function equipe(): Filho {
  const logo = el("img", { src: `${PASTA}tarvo_logo.png`, alt: "Tarvo Game Studios" });
  // No initials are needed here: the heading beside the logo already names the studio.
  logo.onerror = () => {
    logo.hidden = true;
  };
  // caixaApoiadores() may give null when there is nobody to list. It also asks for the supporters
  // in the background, and an accepted answer refreshes this screen if it is still open.
  return [
    el(
      "header",
      { class: "sobre-estudio" },
      logo,
      el(
        "div",
        null,
        el("small", { class: "mut" }, "Desenvolvimento e criação"),
        el("h3", null, "Tarvo Game Studios"),
        el(
          "p",
          null,
          "Dois amigos fazendo o jogo de arrancada que queriam jogar: garagem, peça por peça e muita pista.",
        ),
      ),
    ),
    el(
      "div",
      { class: "grade sobre-equipe" },
      EQUIPE.map(({ id, nome, papel }) =>
        el(
          "div",
          { class: "caixa" },
          retrato(id, nome),
          el("div", { class: "linha-txt" }, el("b", { translate: "no" }, nome), el("small", null, papel)),
        ),
      ),
    ),
    caixaApoiadores(),
    el(
      "section",
      { class: "caixa" },
      el("h4", null, "Parceiros, apoio e comunidade"),
      OBRIGADO.map(([quem, texto]) => el("p", null, el("b", null, quem), texto)),
    ),
    el("p", { class: "mut sobre-fim" }, RQ_CONFIG.nomesReais === false ? CARROS_DE_MENTIRA : CARROS_DE_VERDADE),
  ];
}

/**
 * Each group goes to notasDe as bare items, since its title is already the h3; passing it as a
 * group would print the title again. notasDe also resolves the car placeholders in the text.
 */
const jogo = (): Filho =>
  el(
    "div",
    { class: "grade sobre-recursos" },
    Distribuicao.gruposSemCompraFora(RECURSOS_JOGO).map((g) =>
      el("section", { class: "caixa" }, el("h3", null, g.tit), notasDe({ itens: g.itens })),
    ),
  );

/**
 * Shows the whole list, without the window's limit of twelve. The highlight goes by position, to
 * the first note that devlogDaLoja leaves, and not by comparing with VERSAO.
 */
const devlog = (): Filho =>
  devlogDaLoja().map((nota, i) =>
    el(
      "section",
      { class: i === 0 ? "caixa sobre-atual" : "caixa" },
      topoDaNota(nota, i === 0 && " · atual"),
      el("h3", null, nota.tit),
      notasDe(nota),
    ),
  );

const futuro = (): Filho => [
  el(
    "p",
    { class: "mut" },
    "Planos da Tarvo para o Ronquel BR. A ordem e o que entra podem mudar com o que a comunidade pedir.",
  ),
  el(
    "ol",
    { class: "pilha sobre-planos" },
    Distribuicao.semCompraFora(ROADMAP).map(({ fase, tit, txt }) =>
      el(
        "li",
        { class: "caixa sobre-plano" },
        el("small", { class: "mut" }, fase),
        el("b", null, tit),
        el("p", null, txt),
      ),
    ),
  ),
];

/**
 * The order here is the order of the tabs, and the first row is both the starting tab and the
 * fallback for an unknown id. The ids are internal keys; only the names reach the player.
 */
const ABAS: readonly (readonly [id: string, nome: string, corpo: () => Filho])[] = [
  ["equipe", "Equipe", () => equipe()],
  ["jogo", "O jogo", () => jogo()],
  ["devlog", "Devlog", () => devlog()],
  ["futuro", "Onde queremos chegar", () => futuro()],
];

/** The tab last seen; kept while the page lives. */
let sobreAba = ABAS[0][0];

function abas(): HTMLElement {
  // sobreAba has to change before refresh(), because renderCreditos reads it to choose the body.
  // The scroll comes last so that it acts on the body then in the page, and a new tab starts at
  // its top.
  const vai = (id: string): void => {
    sobreAba = id;
    ganchos.somUi?.("mover");
    refresh();
    document.querySelector(".sobre-corpo")?.scrollTo(0, 0);
  };
  // Leaves out the body function, so the tab bar gets only ids and names.
  const lista = ABAS.map(([id, nome]) => [id, nome] as const);
  return barraDeAbas(lista, sobreAba, vai, { "aria-label": "Créditos e sobre" });
}

/** Credits and about: one card over the title's garage. */
export function renderCreditos(): void {
  const [, nome, corpo] = ABAS.find(([id]) => id === sobreAba) ?? ABAS[0];
  // append adds without clearing, so UI must be emptied before this screen is drawn again or a
  // second card would join the first. The background goes in first, ahead of the card.
  UI.append(
    fundoTitulo({ desfoca: true }),
    el(
      "div",
      { class: "cartao sobre" },
      el(
        "header",
        { class: "fila" },
        el("h2", null, "CRÉDITOS E SOBRE"),
        el("span", { class: "espaco" }),
        el("span", { class: "chip", translate: "no" }, `TARVO GAME STUDIOS · ${VERSAO}`),
      ),
      abas(),
      el("div", { class: "sobre-corpo", role: "tabpanel", "aria-label": nome }, corpo()),
      el(
        "footer",
        { class: "fila" },
        el("button", { class: "btn", type: "button", onclick: modalChangelog }, "Novidades da versão"),
        el("span", { class: "espaco" }),
        el("button", { class: "btn pri", type: "button", onclick: abrirTitulo }, "Voltar ao menu"),
      ),
    ),
  );
  // Runs after the append, when the new nodes are already inside UI.
  RQPalco.todos();
}
