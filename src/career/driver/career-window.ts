/*
 * Draws the career window, which has two tabs: the story beside the driver's standing, or the
 * rivals. Everything is built anew from the save at each drawing, and the chosen tab is the one
 * thing remembered here. A click on a tab stores the choice and asks the shell for a refresh, so
 * the choice has to be set first. The story shows missions by their state, while the standing
 * gathers figures, fame, sponsor, workshop and records.
 */
import { CARS, NIVEIS } from "../../catalogue";
import { vars } from "../../characters";
import { el, type Filho, fill } from "../../platform";
import { ganchos, modeloDe, S, brl, fmt3 } from "../../core";
import { difAtual, famaPct, famaTitulo } from "../../save";
import { abasDaJanela, barraDeAbas, refresh } from "../../shell";
import { caladaAinda, estadoDe, renderRivais } from "../../story";
import { ATOS, MISSOES } from "../../events";
import type { Missao } from "../../rules";
import { blocoPatro } from "../sponsors/sponsor-block";

const ABAS = { geral: "Carreira", rivais: "Rivais" };

type AbaCarreira = keyof typeof ABAS;

/**
 * Kept outside the save: it outlasts a redraw, but a newly loaded page begins at the general tab.
 */
let carreiraAba: AbaCarreira = "geral";

const abas = (): HTMLElement =>
  barraDeAbas(Object.entries(ABAS), carreiraAba, (aba) => {
    // The cast holds because the bar is given the entries of ABAS, whose keys are the tabs.
    carreiraAba = aba as AbaCarreira;
    ganchos.somUi?.("mover");
    refresh();
  });

/**
 * Chip tone and label by mission state. A waiting mission has an empty tone, which is why the
 * chip's class is trimmed.
 */
const ESTADO = { feita: ["ok", "Concluída"], espera: ["", "Em breve"], ativa: ["al", "Ativa"] } as const;

/**
 * Needs a mission that has a state, since the result of estadoDe is used unchecked; historia
 * filters out the others before it calls this.
 */
function cartao(m: Missao): HTMLElement {
  const { estado } = estadoDe(m.id)!;
  const [tom, nome] = ESTADO[estado];
  // A requirement is told just while the mission waits: "Vença" with "ato 2" reads "Vença (ato
  // 2.)".
  const espera = estado === "espera" && m.requerTxt ? ` (${m.requerTxt}.)` : "";
  return el(
    "article",
    { class: "cartao missao" },
    el(
      "header",
      null,
      el("span", { class: `chip ${tom}`.trim() }, nome),
      el("span", { class: "mut" }, m.ato === undefined ? m.grupo : ATOS[m.ato]?.nome),
    ),
    el("h3", null, m.titulo),
    el("p", null, m.desc + espera),
  );
}

/** The story so far. */
function historia(): HTMLElement {
  const ato = ATOS[S.ato];
  // Missions still silent are dropped before the count, so they are neither shown nor hinted at:
  // of 10 missions with 2 silent and 5 known, the closing line speaks of 3.
  const missoes = MISSOES.filter((m) => !caladaAinda(m));
  const conhecidas = missoes.filter(({ id }) => estadoDe(id));
  const n = missoes.length - conhecidas.length;
  return el(
    "section",
    { class: "pilha" },
    ato && el("h3", null, `${ato.nome} · ${ato.titulo}`),
    // The newest first: below the act's name stand its own.
    conhecidas.toReversed().map(cartao),
    n > 0 &&
      el("p", { class: "mut" }, `${n} ${n === 1 ? "missão ainda não liberada" : "missões ainda não liberadas"}.`),
  );
}

function numeros(): HTMLElement {
  const { corridas, vitorias, quebras, encomendas, ganhos, gastos } = S.stats;
  // Pairs of label and value, in the order shown. Spending falls back to 0, so a save without that
  // figure still gives an amount.
  const valores: readonly (readonly [string, string | number])[] = [
    ["Dificuldade", difAtual().nome],
    ["Dia", S.dia],
    ["Corridas", corridas],
    ["Vitórias", vitorias],
    ["Quebras", quebras],
    ["Serviços", encomendas],
    ["Ganhos", brl(ganhos)],
    ["Gastos", brl(gastos || 0)],
  ];
  return el(
    "div",
    { class: "carreira-numeros" },
    valores.map(([nome, v]) => el("div", null, el("small", null, nome), el("b", { class: "num" }, v))),
  );
}

/**
 * One fame as its number, title and bar; the title may hold forms that follow the player, which
 * vars resolves.
 */
const fama = (nome: string, v: number): HTMLElement =>
  el(
    "div",
    { class: "carreira-fama" },
    el("span", null, nome),
    el("span", { class: "mut" }, `${v} · ${vars(famaTitulo(v))}`),
    el("div", { class: "barra" }, el("i", { style: { width: `${famaPct(v)}%` } })),
  );

/**
 * A time in seconds with the place already as the label to show, so that 201 m and 402 m records
 * share one way of sorting and drawing.
 */
interface Recorde {
  car: string;
  lugar: string;
  t: number;
}

const linhaDeTempo = ({ car, lugar, t }: Recorde): HTMLElement =>
  el(
    "div",
    { class: "carreira-tempo" },
    el("span", { class: "chip" }, lugar),
    el("span", null, `${CARS[car].nome}: `),
    el("b", { class: "num" }, `${fmt3(t)} s`),
  );

/** Times of cars that the catalogue knows, the fastest first. */
const tempos = (lista: Recorde[]): HTMLElement[] =>
  lista
    .filter(({ car }) => modeloDe(car) in CARS)
    .sort((a, b) => a.t - b.t)
    .map(linhaDeTempo);

function recordes(): Filho {
  // Keys are "car:place". A place other than "pista" is shown as the street.
  const curtos = tempos(
    Object.entries(S.records).map(([chave, t]) => {
      const [car, lugar] = chave.split(":");
      return { car, lugar: lugar === "pista" ? "Pista" : "Rua", t };
    }),
  );
  // These records are keyed by the car alone, and a save may have none at all.
  const longos = tempos(Object.entries(S.rec402 ?? {}).map(([car, t]) => ({ car, lugar: "402 m", t })));
  // The 201 m box stays and says so when it is empty; the 402 m box appears once there is a time
  // to show.
  return [
    el(
      "section",
      { class: "caixa" },
      el("h3", null, "Recordes nos 201 m"),
      curtos.length ? curtos : el("p", { class: "mut" }, "Nenhuma passada completa ainda."),
    ),
    longos.length > 0 &&
      el("section", { class: "caixa" }, el("h3", null, "Recordes nos 402 m (quarto de milha)"), longos),
  ];
}

function posicao(): HTMLElement {
  const { nome, apelido, numero } = S.piloto;
  // This is the workshop's level, apart from the driver's level, which is worked out from
  // experience.
  const nivel = NIVEIS[S.nivel];
  return el(
    "section",
    { class: "pilha" },
    el("h3", { translate: "no" }, `${nome} "${apelido}" #${numero}`),
    numeros(),
    fama("Fama na rua", S.famaRua),
    fama("Fama na pista", S.famaPista),
    blocoPatro(),
    el(
      "section",
      { class: "caixa" },
      el("h3", null, "Oficina"),
      el("p", { class: "mut" }, `${nivel.nome} — ${nivel.desc}`),
    ),
    recordes(),
  );
}

/** Where the driver stands: story, fame, sponsor, records; and the rivals. */
export function renderCarreira(corpo: HTMLElement): void {
  // Only the chosen tab's content is built; the other's functions are not called.
  fill(
    corpo,
    abasDaJanela(corpo, abas()),
    carreiraAba === "rivais"
      ? el("div", { class: "carreira-rivais" }, renderRivais())
      : el("div", { class: "carreira" }, historia(), posicao()),
  );
}
