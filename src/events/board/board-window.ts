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
import { deUmaVez, emFatias, ganchos, S } from "../../core";
import { el, type Filho } from "../../platform";
import { climaDoDia, textoClima } from "../../sim";
import { type CartoesDoQuadro, cartoesDoQuadro, type FiltroDoQuadro, filtroDe, naOrdem } from "./board-collector";
import { gerarQuadro, ofertasEmPartes, quadroAberto, quadroPronto } from "./daily-board";
import { lugaresDoDia, panfletoDoDia } from "./day-cards";
import { tempoDoJogadorEmPartes } from "../rivals/ladder-times";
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
  if (!comMissao(filtro) && passoFora(filtro))
    barra.append(el("button", { class: "adiante", type: "button", onclick: vaiAoPasso }, "Próximo passo ▶"));
  return barra;
}

/** Everybody's cards, and the ladder of the rival team. */
function* encheEmPartes(q: CartoesDoQuadro, filtro: FiltroDoQuadro): Generator<void> {
  yield* cartoesDasMissoes(q);
  cartaoDoTreino(q);
  yield* cartoesDosCampeonatos(q);
  for (const [nome, poe] of [
    ["brasileiro", cardsCBA],
    ["lista", cardsLista],
    ["historia", cardsHistoria],
  ] as const) {
    protege(`quadro: ${nome}`, () => poe(q.add, q.setCat));
    yield;
  }
  if (quadroPronto()) {
    yield* tempoDoJogadorEmPartes("rua");
    for (const it of gerarQuadro().itens) {
      if (it.feito) continue;
      q.poe(...panfletoDoDia(it));
      yield;
    }
  } else {
    for (const lugar of lugaresDoDia()) q.poe(...lugar);
    medeParaJanela("quadro", "ofertas", ofertasEmPartes);
  }
  if ((filtro && filtro !== "pista") || !ganchos.zardelNoQuadro?.()) return;
  yield* ganchos.carrosParaZardel?.() ?? [];
  q.escada = protege("quadro: escada", () => ganchos.cartaoZardel?.());
}

const GRUPOS = ["historia", "pista", "rua", "servico"] as const;

/** The next step isn't on the board. */
function passoFora(filtro: FiltroDoQuadro): boolean {
  const pp = protege("quadro: passo", () => ganchos.proximoPasso?.());
  return !!pp && !passoNoQuadro(pp, filtro);
}

function cortica(q: CartoesDoQuadro, filtro: FiltroDoQuadro): Filho[] {
  const fora = passoFora(filtro);
  return GRUPOS.map((g) => {
    const folhas = naOrdem(q, g, fora).map((p) => panfleto(p, p.grupo));
    if (g === "pista" && q.escada) folhas.unshift(q.escada);
    if (!folhas.length) return null;
    return [
      !filtro &&
        el(
          "h3",
          { class: "pf-grupo" },
          g === "historia" ? "História" : NOME_LOCAL[LUGAR_QUADRO[g]],
          el("span", { class: "selo" }, folhas.length),
        ),
      folhas,
    ];
  });
}

const aviso = (titulo: string, texto: string): Panfleto => ({ tipo: "AVISO", titulo, texto });

function recado(q: CartoesDoQuadro, filtro: FiltroDoQuadro): Panfleto | null {
  if (filtro === "historia") return null;
  if (!quadroAberto() && filtro !== "pista" && !q.grupos.servico.length)
    return aviso(
      "Mais eventos em breve",
      "Rachas de rua e serviços de bancada aparecem quando você terminar o Prólogo.",
    );
  if (q.escada || Object.values(q.grupos).some((cartoes) => cartoes.length)) return null;
  return aviso(
    "Nada por aqui hoje",
    filtro === "rua"
      ? "A galera sumiu. Volte amanhã ou depois de crescer na fama."
      : "Sem serviços hoje. Durma e volte amanhã.",
  );
}

/** No screen shows more flyers than these. */
const A_VISTA = 6;

/** Hangs the flyers: first those in sight, then one after the other between the frames. */
function penduraAosPoucos(cortica: HTMLElement, folhas: readonly Node[]): void {
  const umaAUma = function* (): Generator<void> {
    for (const folha of folhas.slice(A_VISTA)) {
      yield;
      cortica.append(folha);
    }
  };
  cortica.append(...folhas.slice(0, A_VISTA));
  requestAnimationFrame(() => emFatias(umaAUma(), () => {}, { espera: () => cortica.isConnected, aVista: true }));
}

/**
 * Every race is closed to a car that can't run: the way to its repair hangs in front of them. So does what to change
 * after a lost race, which leads back to this board.
 */
const comMissao = (filtro: FiltroDoQuadro): boolean =>
  filtro === "historia" || !!impedeCorrer(S.cur) || !!ganchos.proximoPasso?.()?.perdeu;

/** Whatever hangs on the board, in its order. */
function* folhasEmPartes(filtro: FiltroDoQuadro): Generator<void, Node[]> {
  const q = cartoesDoQuadro(filtro);
  yield* encheEmPartes(q, filtro);
  const falta = recado(q, filtro);
  const missao = comMissao(filtro) && cartaoMissaoAtual(filtro);
  return [...el("div", null, missao, cortica(q, filtro), falta && panfleto(falta)).childNodes];
}

/** The event board: today's races and jobs, and what everybody else has to offer. */
export function renderQuadro(corpo: HTMLElement): void {
  const filtro = filtroDe(janelaArgs["filtro"]);
  const folhas = el("div", { class: "cortica" });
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
  // A board that is drawn again keeps its place: it has all of its flyers at once.
  if (!corpo.closest(".entra")) folhas.append(...deUmaVez(folhasEmPartes(filtro)));
  else
    emFatias(folhasEmPartes(filtro), (todas) => penduraAosPoucos(folhas, todas), {
      espera: () => folhas.isConnected,
      aVista: true,
    });
}

const hoje = (): HTMLElement =>
  el(
    "p",
    { class: "quadro-hoje" },
    el("span", { class: "chip" }, `Hoje · dia ${S.dia}`),
    textoClima(climaDoDia(S.dia)),
  );
