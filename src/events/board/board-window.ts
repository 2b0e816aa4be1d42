import { cardsLista } from "../national/street-list/list-cards";
import { cardsCBA } from "../national/series-cards";
import { avisoPatio } from "../../city";
import { cardsHistoria } from "./card-sources";
import { impedeCorrer } from "../../workshop";
import {
  NOME_LOCAL,
  abasDaJanela,
  abrir,
  barraDeAbas,
  guardaFoco,
  janelaArgs,
  poeJanelaArgs,
  protege,
  renderUI,
  UI,
} from "../../shell";
import { ganchos, S } from "../../core";
import { el, type Filho } from "../../platform";
import { climaDoDia, textoClima } from "../../sim";
import { type CartoesDoQuadro, cartoesDoQuadro, type FiltroDoQuadro, filtroDe } from "./board-collector";
import { gerarQuadro, ofertasEmPartes, quadroAberto, quadroPronto } from "./daily-board";
import { lugaresDoDia, panfletoDoDia } from "./day-cards";
import { LUGAR_QUADRO, type Panfleto, panfleto } from "./flyer";
import { cartaoMissaoAtual, passoNoQuadro, vaiAoPasso } from "./mission-card";
import { cartaoDoTreino, cartoesDasMissoes, cartoesDosCampeonatos } from "./story-cards";
import { medeParaJanela } from "./worked-out-later";

/** Tabs whose cards come from rooms that may be missing: then there is nothing to look for. */
const ABAS: readonly { filtro: FiltroDoQuadro; nome: string; tem?: () => boolean }[] = [
  { filtro: "historia", nome: "História", tem: () => !!ganchos.ativas },
  { filtro: null, nome: "Tudo" },
  { filtro: "pista", nome: "Pista" },
  { filtro: "rua", nome: "Rua" },
  { filtro: "servico", nome: "Serviços", tem: () => !!ganchos.aceitarEnc },
];

function abas(filtro: FiltroDoQuadro): HTMLElement {
  const lista = ABAS.filter(({ tem }) => tem?.() ?? true).map((aba) => [aba.filtro, aba.nome] as const);
  const barra = barraDeAbas(lista, filtro, (escolhido) => {
    ganchos.somUi?.("mover");
    poeJanelaArgs({ ...janelaArgs, filtro: escolhido });
    const devolveFoco = guardaFoco(UI);
    renderUI();
    devolveFoco();
  });
  if (ganchos.agendaLiberada?.())
    barra.append(el("button", { type: "button", onclick: () => abrir("agenda") }, "Agenda da semana"));
  // After a race or a job the board opens by itself, over the hub's card.
  const pp = comMissao(filtro) ? null : protege("quadro: passo", () => ganchos.proximoPasso?.());
  if (pp && !passoNoQuadro(pp, filtro))
    barra.append(el("button", { type: "button", onclick: vaiAoPasso }, "Próximo passo ▶"));
  return barra;
}

/** The cards in their order; the ladder of the rival team stands ahead of everything at the track. */
function enche(q: CartoesDoQuadro, filtro: FiltroDoQuadro): void {
  cartoesDasMissoes(q);
  cartaoDoTreino(q);
  cartoesDosCampeonatos(q);
  protege("quadro: brasileiro", () => cardsCBA(q.add, q.setCat));
  protege("quadro: lista", () => cardsLista(q.add, q.setCat));
  protege("quadro: história", () => cardsHistoria(q.add, q.setCat));
  if (quadroPronto()) for (const it of gerarQuadro().itens) it.feito || q.poe(...panfletoDoDia(it));
  else {
    for (const lugar of lugaresDoDia()) q.poe(...lugar);
    medeParaJanela("quadro", "ofertas", ofertasEmPartes);
  }
  protege("quadro: escada", () => {
    const escada = (!filtro || filtro === "pista") && ganchos.zardelNoQuadro?.() && ganchos.cartaoZardel?.();
    if (escada) q.grupos.pista.unshift(escada);
  });
}

const GRUPOS = ["historia", "pista", "rua", "servico"] as const;

function cortica(q: CartoesDoQuadro, filtro: FiltroDoQuadro): Filho[] {
  return GRUPOS.filter((g) => q.grupos[g].length).map((g) => [
    !filtro &&
      el(
        "h3",
        { class: "pf-grupo" },
        g === "historia" ? "História" : NOME_LOCAL[LUGAR_QUADRO[g]],
        el("span", { class: "selo" }, q.grupos[g].length),
      ),
    q.grupos[g],
  ]);
}

const aviso = (titulo: string, texto: string): Panfleto => ({ tipo: "AVISO", titulo, texto });

function recado(q: CartoesDoQuadro, filtro: FiltroDoQuadro): Panfleto | null {
  if (filtro === "historia") return null;
  if (!quadroAberto() && filtro !== "pista" && !q.grupos.servico.length)
    return aviso(
      "Mais eventos em breve",
      "Rachas de rua e serviços de bancada aparecem quando você terminar o Prólogo.",
    );
  if (Object.values(q.grupos).some((cartoes) => cartoes.length)) return null;
  return aviso(
    "Nada por aqui hoje",
    filtro === "rua"
      ? "A galera sumiu. Volte amanhã ou depois de crescer na fama."
      : "Sem serviços hoje. Durma e volte amanhã.",
  );
}

/** No screen shows more flyers than these. */
const A_VISTA = 6;

/** The others hang from the second frame on. A window that is drawn again keeps its place: it has all of them at once. */
function adiaOResto(cortica: HTMLElement): void {
  const resto = [...cortica.children].slice(A_VISTA);
  for (const folha of resto) folha.remove();
  const pendura = (): void => void (cortica.isConnected && cortica.append(...resto));
  requestAnimationFrame(() => requestAnimationFrame(pendura));
}

/** Every race is closed to a car that can't run: the way to its repair hangs in front of them. */
const comMissao = (filtro: FiltroDoQuadro): boolean => filtro === "historia" || !!impedeCorrer(S.cur);

/** The event board: today's races and jobs, and what everybody else has to offer. */
export function renderQuadro(corpo: HTMLElement): void {
  const filtro = filtroDe(janelaArgs["filtro"]);
  const q = cartoesDoQuadro(filtro);
  enche(q, filtro);
  const falta = recado(q, filtro);
  const folhas = el(
    "div",
    { class: "cortica" },
    comMissao(filtro) && cartaoMissaoAtual(filtro),
    cortica(q, filtro),
    falta && panfleto(falta),
  );
  if (corpo.closest(".entra")) adiaOResto(folhas);
  corpo.classList.add("quadro");
  corpo.append(
    el("div", { class: "quadro-topo" }, abasDaJanela(corpo, abas(filtro)), hoje()),
    ...[
      ganchos.avisoAgenda?.(),
      (!filtro || filtro === "rua") && avisoPatio(),
      filtro === "servico" && ganchos.caixaAcertoVorara?.(),
    ].filter((no) => no instanceof Node),
    folhas,
  );
}

const hoje = (): HTMLElement =>
  el(
    "p",
    { class: "quadro-hoje" },
    el("span", { class: "chip" }, `Hoje · dia ${S.dia}`),
    textoClima(climaDoDia(S.dia)),
  );
