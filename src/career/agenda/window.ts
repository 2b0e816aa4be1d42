/*
 * Draws the agenda window. It passes through three stages: a notice while the agenda is locked, a
 * waiting text while the times for the draw are worked out, and then the week itself. The week
 * shows either the offers or what became of them, with the dates, points, a character's remark and
 * past weeks beside them. Showing it isn't a pure read: gerarAgenda closes the old week, draws the
 * new one and saves when the week has changed.
 */
import { protege } from "../../shell";
import { avisoPatioSemana } from "../../city";
import { el, type Filho } from "../../platform";
import { ganchos, S } from "../../core";
import { faltamDias, medeParaJanela, avisoNaAgendaGc } from "../../events";
import { charInfo, vars } from "../../characters";
import {
  type Agenda,
  agendaLiberada,
  type Escolha,
  fimSemana,
  PONTOS_CONVITE,
  type SemanaPassada,
} from "./agenda-record";
import { aqueceProva, correrAgenda } from "./agenda-race";
import { recusarSemana } from "./choice";
import { cardOferta } from "./offer-card";
import { contaPontos } from "./offers";
import { falaAgenda } from "./reactions";
import { agendaPronta, chaveAberta, gerarAgenda, preparaSorteio } from "./week";
import { frase } from "../../i18n";

const aviso = (chip: string, texto: Filho, tom = "", mais?: Filho): HTMLElement =>
  el("div", { class: "aviso" }, el("p", null, el("span", { class: `chip ${tom}`.trim() }, chip), " ", texto), mais);

/**
 * The stored points can go beyond the goal, so the display is capped at it.
 */
export const pontosDeConvite = ({ convite }: Pick<Agenda, "convite">): string =>
  frase("{0} de {1}", Math.min(convite, PONTOS_CONVITE), PONTOS_CONVITE);

export const resultadoDe = ({ venceu }: Pick<Escolha, "venceu">): string => (venceu ? "vitória" : "derrota");

const proximaAgenda = ({ semana }: Agenda): string => `Nova agenda no dia ${fimSemana(semana) + 1}.`;

// ── what stands beside the offers ──

function semana({ semana: k, escolha, recusou }: Agenda): HTMLElement {
  // Weeks are counted from 0 in the save and from 1 on screen, here and in the history.
  const resto = escolha || recusou ? "." : ": escolha uma competição principal, ou nenhuma.";
  return aviso(`Semana ${k + 1}`, `Hoje é dia ${S.dia}. A semana vai até o dia ${fimSemana(k)}${resto}`);
}

function balao(A: Agenda): HTMLElement {
  const { q, t } = falaAgenda(A);
  const { nome, ret } = charInfo(q);
  return el(
    "div",
    { class: "aviso ag-fala" },
    ret && el("img", { src: ret, alt: "" }),
    el("p", null, el("b", null, nome), ` “${vars(t)}”`),
  );
}

/**
 * The keys are the values of res that the history stores; a new outcome needs a row here, or the
 * line of that week fails to unpack.
 */
const COMO_FOI = {
  venceu: ["Venceu", "ok"],
  perdeu: ["Perdeu", "pe"],
  faltou: ["Faltou", "pe"],
  recusou: ["Recusou", ""],
} as const;

function linhaPassada({ semana: k, nome, res, pts }: SemanaPassada): HTMLElement {
  const [chip, tom] = COMO_FOI[res];
  return aviso(chip, `Semana ${k + 1}: ${nome}${pts ? ` · +${pts} ponto${pts > 1 ? "s" : ""} de convite` : ""}`, tom);
}

const passadas = ({ hist }: Agenda): Filho =>
  hist.length > 0 &&
  el("details", { class: "dobra" }, el("summary", null, `Semanas anteriores (${hist.length})`), hist.map(linhaPassada));

// ── the offers, or what became of them ──

function estado(A: Agenda, e: Escolha): string {
  // The order matters: a race already run is settled whatever the date, and only then is the day
  // compared. An entered race stays open after its own day until the week ends.
  if (e.feita) return `Feita: ${resultadoDe(e)}. ${proximaAgenda(A)}`;
  if (S.dia < e.dia) return `Marcada para o dia ${e.dia} (${faltamDias(e.dia)}). Até lá, acerte o carro.`;
  return S.dia === e.dia ? "É hoje!" : `Atrasada: dá para correr até o dia ${fimSemana(A.semana)}.`;
}

export function textoCorrer(e: Escolha): string {
  if (e.formato !== "elim8") return "Correr agora";
  return chaveAberta(e) ? "Ir para a chave" : "Montar a chave";
}

function escolhida(A: Agenda, e: Escolha): Filho {
  const vale = !e.feita && S.dia >= e.dia;
  // Only for a race that can be run now; one that is still to come or already done has neither the
  // button nor this preparation.
  if (vale) aqueceProva(e);
  return [
    aviso(e.feita ? "Feita" : "Marcada", estado(A, e), e.feita ? (e.venceu ? "ok" : "pe") : "ag-marcada"),
    vale &&
      el("button", { id: "ag-correr", class: "btn pri", type: "button", onclick: correrAgenda }, `${textoCorrer(e)} ▶`),
    cardOferta(e, true),
  ];
}

function abertas({ ofertas }: Agenda): Filho {
  const passo = protege("agenda: próximo passo", () => ganchos.proximoPasso?.());
  // If the guide's next step mentions an offer by name, only that one has its button lit. Without
  // a step or a matching name, all of them are lit. The others can still be chosen, as this
  // changes just the look.
  const doPasso = ofertas.find(({ nome }) => passo?.txt.includes(nome));
  return [
    el(
      "div",
      { class: "ag-ofertas" },
      ofertas.map((of) => cardOferta(of, false, !doPasso || of === doPasso)),
    ),
    el(
      "div",
      { class: "fila" },
      el(
        "button",
        { id: "ag-recusar", class: "btn", type: "button", onclick: recusarSemana },
        "Recusar as três nesta semana",
      ),
      el("small", { class: "mut" }, "Escolheu, as outras somem."),
    ),
  ];
}

function provas(A: Agenda): Filho {
  // Choosing and refusing both empty the list of offers, so these two cases are tested before the
  // empty list; otherwise the player would read that no race suits his cars.
  if (A.escolha) return escolhida(A, A.escolha);
  if (A.recusou) {
    const texto = `Você recusou as provas desta semana. A agenda nova chega no dia ${fimSemana(A.semana) + 1}.`;
    return aviso("Recusada", texto);
  }
  if (!A.ofertas.length) {
    return aviso("Vazia", "Nenhuma prova serve para os seus carros nesta semana. Volte na próxima.");
  }
  return abertas(A);
}

function competicoesDaSemana(corpo: HTMLElement): void {
  // Tested first because agendaPronta also says yes while the agenda is locked, and the code below
  // would then show a week that was never drawn.
  if (!agendaLiberada()) {
    const texto = "A Agenda da semana abre depois do Ato 1, quando o seu nome já corre na rua.";
    corpo.append(aviso("Em breve", texto));
    return;
  }
  // A draw needs the player's times on both sides. Until they are known the window queues the work
  // and stops here, before gerarAgenda, which would otherwise have to work them out on the spot.
  if (!agendaPronta()) {
    medeParaJanela("agenda", "sorteio", preparaSorteio);
    const recado = el("p", { class: "vazio carregando", role: "status" }, "Sorteando as provas da semana…");
    corpo.append(el("div", { class: "ag-provas" }, recado), el("div", { class: "ag" }));
    return;
  }
  const A = gerarAgenda();
  const { lado } = A;
  corpo.append(
    el("div", { class: "ag-provas" }, provas(A)),
    el(
      "div",
      { class: "ag" },
      semana(A),
      (contaPontos() || A.convite > 0) &&
        aviso(
          "Convite",
          `Pontos de convite: ${pontosDeConvite(A)}. Vitória no autódromo vale mais que na rua.`,
          "ag-marcada",
        ),
      avisoPatioSemana(),
      balao(A),
      passadas(A),
      el(
        "p",
        { class: "mut" },
        `Escolhas até aqui: ${lado.rua} na rua e ${lado.pista} no autódromo. Faltar na prova marcada custa 2 de fama.`,
      ),
    ),
  );
}

/** The week's competitions, and the notice of a championship under way. */
export function renderAgenda(corpo: HTMLElement): void {
  competicoesDaSemana(corpo);
  // Runs after the week's part on the same element, and also when that part stopped early, so the
  // championship notice doesn't depend on the agenda being open or drawn.
  protege("campeonatos: agenda", () => avisoNaAgendaGc(corpo));
}
