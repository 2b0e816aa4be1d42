/*
 * Builds the tab that lists the ways to get diamonds, in three sections: today's offers, rewards
 * for playing, and the exchange with money. Rows and buttons are made afresh from S and the daily
 * counters whenever telaGanhar runs, so they only follow a change after a redraw. The handlers
 * leave the paying to other modules; this code decides what is shown and which buttons are
 * enabled.
 */
import { el, type Filho } from "../../platform";
import { S, brl } from "../../core";
import { refresh } from "../../shell";
import { CONQUISTAS, conquistasFeitas } from "../achievements/achievements";
import { ANUNCIO_DIAMANTES, ANUNCIO_DIAMANTES_DIA, anunciosRestantes } from "../ads/daily-count";
import { botaoAnuncio, temAnuncio, temAnuncioNoApp } from "../ads/rewarded-ad";
import { EM_DIAMANTES, emDinheiro, modalDesafios } from "../daily/challenges";
import { diamantesDoDia, LOGIN_PREMIOS, loginPendente, modalLogin, proximoLogin } from "../daily/login-calendar";
import { nivelPiloto } from "../driver/level";
import {
  CAMBIO_DIA,
  comprarPacote,
  diamantes,
  ganharDiamantes,
  nomeDoPacote,
  PACOTES_DIA,
  TROCAS_DIA,
  trocarDiamantes,
} from "./diamonds";
import { poePremAba } from "./tabs";

interface Linha {
  icone: string;
  titulo: string;
  txt: Filho;
  premio?: string;
  acao?: HTMLElement;
  feita?: boolean;
}

/**
 * The row keeps its last column when there is no action: an empty span stands in for the button,
 * so rows with and without one have the same number of children.
 */
const linha = ({ icone, titulo, txt, premio, acao, feita }: Linha): HTMLElement =>
  el(
    "div",
    { class: feita ? "linha ganho feita" : "linha ganho" },
    el("span", { class: "linha-ic", "aria-hidden": "true" }, icone),
    el("span", { class: "linha-txt" }, el("b", null, titulo), el("small", null, txt)),
    el("span", { class: "linha-num" }, premio),
    acao ?? el("span", { class: "ganho-vazio" }),
  );

const botao = (texto: string, aoTocar: () => void, cls = "btn"): HTMLElement =>
  el("button", { class: cls, type: "button", onclick: aoTocar }, texto);

/**
 * Two states share one icon and title. After today's prize is taken the row is marked done and
 * carries a chip in place of the button; otherwise it shows what the next calendar day brings.
 */
function login(): HTMLElement {
  const comum = { icone: "💎", titulo: "Login diário" };
  if (!loginPendente()) {
    return linha({
      ...comum,
      txt: "Volte amanhã para o próximo dia do calendário.",
      acao: el("span", { class: "chip ok" }, "Já pegou hoje"),
      feita: true,
    });
  }
  // k counts from zero, as the index into LOGIN_PREMIOS, so k = 0 reads "Dia 1 de 7". A day
  // without diamonds or without money leaves a zero or undefined part, which the filter drops
  // before joining. The 20 diamonds of day 7 are plain text here and must be kept in step with the
  // calendar.
  const k = proximoLogin();
  const dia = diamantesDoDia(k);
  const { din } = LOGIN_PREMIOS[k];
  return linha({
    ...comum,
    txt: `Dia ${k + 1} de 7. O 7º dia paga 20 💎; se faltar um dia, volta para o 1.`,
    premio: [dia && `+${dia} 💎`, din && `+${brl(din)}`].filter(Boolean).join(" "),
    acao: botao("Pegar", () => modalLogin(), "btn pri"),
  });
}

/**
 * The reward is passed as a callback, so building the row pays nothing. With no ads left today,
 * the button gets the reason "esgotado" and the row is marked done.
 */
function anuncio(): HTMLElement {
  const restam = anunciosRestantes();
  const paga = (): void => ganharDiamantes(ANUNCIO_DIAMANTES, "(anúncio)");
  return linha({
    icone: "▶",
    titulo: "Assistir e ganhar",
    txt: `${restam} de ${ANUNCIO_DIAMANTES_DIA} hoje. Sempre opcional.`,
    premio: `+${ANUNCIO_DIAMANTES} 💎`,
    acao: botaoAnuncio("Assistir", paga, "Diamantes", restam ? "" : "esgotado"),
    feita: !restam,
  });
}

/** Says where the ads are, as long as they are anywhere. */
const semAnuncio = (): Filho =>
  temAnuncioNoApp() &&
  el(
    "p",
    { class: "mut ganho-nota" },
    `Os anúncios com recompensa (${ANUNCIO_DIAMANTES} 💎 cada) existem só no app do celular. ` +
      "No computador e no navegador os diamantes vêm do login diário, dos desafios e das conquistas.",
  );

/**
 * The ad row and the note about ads exclude each other through temAnuncio: where ads can be shown
 * there is a row, elsewhere the note, and that only if temAnuncioNoApp also holds.
 */
const hoje = (): Filho[] => [
  login(),
  temAnuncio() && anuncio(),
  linha({
    icone: "🎲",
    titulo: "Desafios do dia",
    txt: [EM_DIAMANTES, " ", emDinheiro()],
    premio: "+1 💎 cada",
    acao: botao("Ver", modalDesafios),
  }),
  !temAnuncio() && semAnuncio(),
];

/**
 * The tab has to be chosen before refresh, which draws whichever one is set.
 */
function vaiAsConquistas(): void {
  poePremAba("conq");
  refresh();
}

/**
 * The prizes in these rows are written as text, not read from the code that pays them, so a
 * changed reward needs changing here too.
 */
const jogando = (): Filho[] => [
  linha({
    icone: "★",
    titulo: "Nível de piloto",
    txt: `Cada nível novo. Você está no nível ${nivelPiloto().n}.`,
    premio: "+5 💎",
  }),
  linha({
    icone: "🏆",
    titulo: "Conquistas",
    txt: `${conquistasFeitas()} de ${CONQUISTAS.length} feitas.`,
    premio: "5 a 50 💎",
    acao: botao("Ver", vaiAsConquistas),
  }),
  linha({
    icone: "🏁",
    titulo: "Brasileiro de Arrancada",
    txt: "Pódio na etapa: 1º 15, 2º 10, 3º 6.",
    premio: "até 15 💎",
  }),
];

const botaoDeTroca = (texto: string, falta: boolean, aoTocar: () => void, title?: string): HTMLElement =>
  el("button", { class: "btn", type: "button", title, disabled: falta, onclick: aoTocar }, texto);

/**
 * The two directions have different rates: 10 diamonds cost R$ 25.000 but bring back 10 × 400 = R$
 * 4.000, so money can't be made by trading back and forth. A button is disabled while the balance
 * is below its price; an exact balance is enough. The purchase functions check the balance again
 * when pressed.
 */
const trocas = (): HTMLElement =>
  el(
    "div",
    { class: "trocas" },
    el(
      "div",
      { class: "caixa" },
      el("h3", null, "Dinheiro de corrida → diamantes"),
      el("p", { class: "mut" }, "Reinvista os prêmios das pistas em VIP e peças."),
      el(
        "div",
        { class: "fila" },
        PACOTES_DIA.map((p) =>
          botaoDeTroca(`${p.dia} 💎 · ${brl(p.preco)}`, S.money < p.preco, () => comprarPacote(p), nomeDoPacote(p)),
        ),
      ),
    ),
    el(
      "div",
      { class: "caixa" },
      el("h3", null, "Diamantes → dinheiro"),
      el("p", { class: "mut" }, `Cada 💎 vale ${brl(CAMBIO_DIA)} no caixa.`),
      el(
        "div",
        { class: "fila" },
        TROCAS_DIA.map((n) =>
          botaoDeTroca(`${n} 💎 → ${brl(n * CAMBIO_DIA)}`, diamantes() < n, () => trocarDiamantes(n)),
        ),
      ),
    ),
  );

const secao = (titulo: string, conteudo: Filho): HTMLElement =>
  el("section", null, el("h3", null, titulo), el("div", { class: "lista" }, conteudo));

/** Every way to diamonds, and the exchange. */
export const telaGanhar = (): HTMLElement =>
  el("div", { class: "ganhar" }, secao("Hoje", hoje()), secao("Jogando", jogando()), secao("Trocas", trocas()));
