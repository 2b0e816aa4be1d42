/*
 * Draws the missions window with its three tabs: under way, done and to come. Each render first
 * marks the active missions as seen, then sorts the known missions by state and builds only the
 * chosen tab. Cards read their progress from the saved state, while the choice of tab lives in
 * this module. Changing tab sets that variable and asks the shell for a refresh, which draws the
 * window anew.
 */
import { salvar } from "../../save";
import { NIVEIS } from "../../catalogue";
import { el, type Filho, fill } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { abasDaJanela, barraDeAbas, fecharJanela, protege, refresh } from "../../shell";
import { ATOS, atoNumero, MISSOES, TITULOS_HIST, vaiAoPasso } from "../../events";
import type { Missao } from "../../rules";
import { missaoPrincipal } from "./main-mission";
import { ativas, caladaAinda, estadoDe } from "./missions";
import { progressoObj } from "./objective-progress";
import { frase } from "../../i18n";

declare module "../../core/records" {
  interface Save {
    /** Missions that the player has seen open in their window. */
    misVistas?: string[];
  }
}

type Aba = "ativas" | "feitas" | "breve";
/**
 * Kept outside the render so that the choice survives a refresh. It isn't part of the save.
 */
let missoesAba: Aba = "ativas";

/** Missions that the player hasn't looked at. */
export const missoesNovas = (): Missao[] => ativas().filter(({ id }) => !S.misVistas?.includes(id));

/**
 * Ids already in the list are filtered out beforehand, so none is added twice, and with nothing
 * new the game isn't saved on each redraw.
 */
function marcaVistas(): void {
  const novas = missoesNovas();
  if (!novas.length) return;
  S.misVistas = [...(S.misVistas ?? []), ...novas.map(({ id }) => id)];
  salvar();
}

/** What a mission pays, in one line. */
export const premioMissao = ({ rec = {} }: Missao): string =>
  [
    rec.dinheiro && brl(rec.dinheiro),
    rec.famaRua && `+${rec.famaRua} fama na rua`,
    rec.famaPista && `+${rec.famaPista} fama na pista`,
    rec.nivel && NIVEIS[rec.nivel].nome,
  ]
    .filter(Boolean)
    .join(" · ");

/**
 * Compared with undefined because act 0 is a real act. An act without an entry in ATOS gives an
 * empty name, not the group.
 */
const nomeDoAto = ({ ato, grupo }: Missao): string => (ato === undefined ? grupo : ATOS[ato]?.nome) ?? "";

const textoDaEspera = ({ desc, requerTxt }: Missao): string => desc + (requerTxt ? ` (${requerTxt}.)` : "");

function objetivos(m: Missao, feitos: readonly boolean[]): HTMLElement {
  return el(
    "ul",
    { class: "mis-objetivos" },
    m.obj.map((o, i) => {
      // The marks run parallel to m.obj, so index i must mean the same objective in both.
      const quanto = progressoObj(m, o, feitos[i]);
      return el("li", { class: feitos[i] && "feito" }, o.txt, quanto && el("small", null, ` · ${quanto}`));
    }),
  );
}

/** How many of the objectives are met. */
const andamento = (feitos: number, de: number): Filho => [
  el("div", { class: "barra mis-barra" }, el("i", { style: { width: `${Math.round((feitos / de) * 100)}%` } })),
  el("span", { class: "num" }, frase("{0} de {1}", feitos, de)),
];

/**
 * The window closes first, so that whatever the hook opens isn't closed along with it. Without a
 * hook the button just closes the window.
 */
function vaiAMissao(m: Missao): void {
  fecharJanela();
  ganchos.irAMissao?.(m);
}

/** The car, a job or a lesson may come before the main mission: the button below leads there. */
function antesDela({ titulo }: Missao): Filho {
  const pp = protege("missões: próximo passo", () => ganchos.proximoPasso?.());
  return pp && pp.titulo !== titulo && el("p", { class: "mut" }, "Próximo passo: ", el("b", null, pp.titulo));
}

function cartao(m: Missao, principal: Missao | null): HTMLElement {
  const estado = estadoDe(m.id);
  const feita = estado?.estado === "feita";
  // A finished mission gets neither the highlight nor the button to the next step, even if it were
  // passed as the main one.
  const ehPrincipal = !feita && m.id === principal?.id;
  // Built from the mission's own objectives, so a missing state or a missing mark reads as not
  // done.
  const marcas = m.obj.map((_, i) => !!estado?.obj[i]);
  const n = marcas.filter(Boolean).length;
  const premio = premioMissao(m);
  return el(
    "article",
    { class: ["cartao missao", ehPrincipal && "sel"].filter(Boolean).join(" ") },
    el(
      "header",
      null,
      el(
        "span",
        { class: feita ? "chip ok" : ehPrincipal ? "chip al" : "chip" },
        feita ? "Concluída" : ehPrincipal ? "Principal" : "Ativa",
      ),
      el("span", { class: "mut" }, nomeDoAto(m)),
      !feita && andamento(n, marcas.length),
    ),
    el("h3", null, m.titulo),
    el("p", null, m.desc),
    !feita && objetivos(m, marcas),
    premio && el("p", { class: "mis-premio" }, "Prêmio ", el("b", null, premio)),
    ehPrincipal && antesDela(m),
    ehPrincipal && el("button", { class: "btn pri", type: "button", onclick: vaiAoPasso }, "Ir para o próximo passo ▶"),
    !feita &&
      !ehPrincipal &&
      el("button", { class: "btn", type: "button", onclick: () => vaiAMissao(m) }, "Ir para lá"),
  );
}

const grade = (...cartoes: Filho[]): HTMLElement => el("div", { class: "missoes" }, cartoes);

/** By act, the latest first. One act alone needs no heading, except among what is done. */
function porAto(lista: readonly Missao[], feitas: boolean, cartaoDe: (m: Missao) => HTMLElement): Filho {
  // Below every act number, so missions without an act end up last: acts 2, none and 5 give 5, 2,
  // -1.
  const SEM_ATO = -1;
  const atos = [...new Set(lista.map(({ ato = SEM_ATO }) => ato))].sort((a, b) => b - a);
  if (atos.length < 2 && !feitas) return grade(lista.map(cartaoDe));
  // Groups under way all start open; among the finished ones only the latest act does. The -1
  // group has no entry in ATOS and takes its heading from the group of its first mission, or
  // "Outras".
  return atos.map((ato, i) => {
    const doAto = lista.filter((m) => (m.ato ?? SEM_ATO) === ato);
    const n = doAto.length;
    return el(
      "details",
      { class: "dobra", open: !feitas || i === 0 },
      el(
        "summary",
        null,
        ATOS[ato] ? `${ATOS[ato].nome} · ${ATOS[ato].titulo}` : (doAto[0].grupo ?? "Outras"),
        el("span", { class: "chip" }, feitas ? `${n} concluída${n > 1 ? "s" : ""}` : n),
      ),
      grade(doAto.map(cartaoDe)),
    );
  });
}

const vazio = (texto: string): HTMLElement => el("p", { class: "vazio" }, texto);

const emEspera = (m: Missao): HTMLElement =>
  el(
    "article",
    { class: "cartao missao" },
    el("header", null, el("span", { class: "chip" }, "Em breve"), el("span", { class: "mut" }, nomeDoAto(m))),
    el("h3", null, m.titulo),
    el("p", null, textoDaEspera(m)),
  );

/** Acts that this build lacks. */
function atosPorVir(): HTMLElement | null {
  // Numbered before the cut, so that each title keeps its own act number: with acts 0 to 14 in
  // ATOS, the list starts at act 15.
  const faltam = TITULOS_HIST.map((_, n) => atoNumero(n)).slice(ATOS.length);
  if (!faltam.length) return null;
  return el(
    "details",
    { class: "dobra" },
    el("summary", null, "A história continua (chega nas próximas atualizações)"),
    el(
      "ul",
      { class: "mis-objetivos" },
      faltam.map(({ nome, titulo }) => el("li", null, `${nome} · ${titulo}`)),
    ),
  );
}

/** The missions under way, done and to come. */
export function renderMissoes(corpo: HTMLElement): void {
  // Done on any tab, so opening the window is enough to clear the new ones.
  marcaVistas();
  const conhecidas = MISSOES.filter((m) => !caladaAinda(m));
  const com = (estado: string): Missao[] => conhecidas.filter(({ id }) => estadoDe(id)?.estado === estado);
  // The reversal works on the fresh array from the filter, so MISSOES keeps its order. Finished
  // missions appear from the end of the table backwards.
  const [abertas, feitas, espera] = [ativas(), com("feita").reverse(), com("espera")];
  // What remains are known missions in none of the three states: 40 known, 3 active, 10 done and 2
  // waiting leave 25. This holds only while the active ones are all among the known ones.
  const fechadas = conhecidas.length - abertas.length - feitas.length - espera.length;
  const principal = missaoPrincipal();
  const cartaoDe = (m: Missao): HTMLElement => cartao(m, principal);

  // Functions, so that only the tab on show is built. The main mission heads the first tab and is
  // left out of the groups below by identity, which works because missaoPrincipal returns an
  // object out of ativas().
  const conteudo: Readonly<Record<Aba, () => Filho>> = {
    ativas: () =>
      abertas.length
        ? [
            principal && grade(cartaoDe(principal)),
            porAto(
              abertas.filter((m) => m !== principal),
              false,
              cartaoDe,
            ),
          ]
        : vazio("Nenhuma missão ativa agora. O Circuito e o Calendário têm corrida todo dia."),
    feitas: () => (feitas.length ? porAto(feitas, true, cartaoDe) : vazio("Nenhuma missão concluída ainda.")),
    breve: () => [
      grade(espera.map(emEspera)),
      fechadas > 0 &&
        vazio(
          `${fechadas} ${fechadas === 1 ? "missão ainda não liberada" : "missões ainda não liberadas"}` +
            ": elas aparecem conforme a história anda.",
        ),
      atosPorVir(),
    ],
  };
  const abas: readonly (readonly [Aba, string])[] = [
    ["ativas", `Ativas (${abertas.length})`],
    ["feitas", `Concluídas (${feitas.length})`],
    ["breve", `Em breve (${espera.length + fechadas})`],
  ];
  // The tab has to change before the refresh, since the new render reads it to choose the content.
  const barra = barraDeAbas(abas, missoesAba, (aba) => {
    missoesAba = aba;
    ganchos.somUi?.("mover");
    refresh();
  });
  fill(corpo, abasDaJanela(corpo, barra), el("div", { class: "mis-lista" }, conteudo[missoesAba]()));
}
