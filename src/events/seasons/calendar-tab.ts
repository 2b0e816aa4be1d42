/*
 * Draws the year's calendar and leads from it into an event. The view takes the year once and
 * turns each entry of `CAL_GC` into a row; the row's situation then decides its chip, its cost
 * line and its button. An open event that nothing blocks leads to the entry dialog, one in
 * progress to the event page. Nothing is stored here: everything is worked out anew from the save,
 * the current day and the current car on each drawing.
 */
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { S, brl } from "../../core";
import { textoCurto } from "../../shell";
import { inscreverGc } from "./entry";
import { aviso_, botaoGc, chipGc, type TomDoChip } from "./notice";
import { vaiPara } from "./page-turn";
import { premioMaximoGc } from "./prizes";
import {
  absGc,
  anoGc,
  catGcDoCarro,
  catNoEvento,
  chaveEvGc,
  diaNoAno,
  fechaGc,
  gcLiberado,
  serieGc,
  type SituacaoGc,
  situacaoGc,
} from "./season-days";
import { gcSave } from "./season-record";
import {
  ANO_GC,
  CAL_GC,
  distCatGc,
  type EventoDoAno,
  JANELA_GC,
  nomeCatGc,
  ORDEM_CATS_GC,
  taxaGc,
} from "./season-tables";
import { enumera, tr } from "../../i18n";

/** Why the current car stays out of an open event; null when it may enter. */
export function bloqueioGc(d: EventoDoAno): string | null {
  // The series lock is tested before the car, so a player who lacks both is told about the level
  // or fame first.
  const { minNivel, minFama } = serieGc(d.serie);
  if (!gcLiberado(d.serie)) return `Abre no nível ${minNivel} ou com ${minFama} de fama na pista.`;
  return catNoEvento(d) ? null : "O seu carro não está em nenhuma categoria deste evento.";
}

/** Days until a game day, as the lists say it. */
export const faltamDias = (dia: number): string => (dia - S.dia === 1 ? "amanhã" : `faltam ${dia - S.dia}`);

function hoje(): HTMLElement {
  const cat = catGcDoCarro();
  const { nome } = CARS[S.cur];
  const carro = cat
    ? `O ${nome} corre na ${tr(nomeCatGc(cat))} (${distCatGc(cat)} m).`
    : `O ${nome} ainda não tem categoria nos campeonatos.`;
  return aviso_(
    `Ano ${anoGc()}`,
    "tb",
    `Hoje é o dia ${diaNoAno()} de ${ANO_GC} do ano dos campeonatos (dia ${S.dia} do jogo). ` +
      `Cada evento fica aberto ${JANELA_GC + 1} dias a partir do dia dele. ${carro}`,
  );
}

/**
 * The class list is shortened to "todas as categorias" by comparing lengths alone, which holds as
 * long as `d.cats` has no duplicates. Points of exactly 2 read as double, any other truthy value
 * as plain points, and zero or none adds nothing.
 */
function sobre(d: EventoDoAno): string {
  const classes = d.cats.length === ORDEM_CATS_GC.length ? "todas as categorias" : enumera(d.cats.map(nomeCatGc));
  const pontos = d.pontos === 2 ? " · pontos em dobro" : d.pontos ? " · vale pontos" : "";
  return `${serieGc(d.serie).local} · ${classes} · chave de ${d.chave}${pontos}`;
}

function marca(ano: number, d: EventoDoAno, situacao: SituacaoGc): [texto: string, tom: TomDoChip] {
  const dia = absGc(ano, d);
  switch (situacao) {
    case "feito": {
      // The situation "feito" has to come with an entry under this key, or the destructuring
      // throws. `desistiu` is looked at first because giving up books `pos` 0, which would
      // otherwise read "0º".
      const { pos, cat, desistiu } = gcSave()!.feitos[chaveEvGc(ano, d)];
      return [desistiu ? `Desistiu na ${nomeCatGc(cat)}` : `Feito: ${pos}º na ${nomeCatGc(cat)}`, ""];
    }
    case "andamento":
      return ["Em andamento", "tb"];
    case "aberto":
      // Only the event's first day says "Hoje"; on the later days of the window the chip gives the
      // closing day instead.
      return [S.dia === dia ? "Hoje" : `Aberto até o dia ${fechaGc(ano, d)}`, "ok"];
    case "futuro":
      return [`Dia ${dia} · ${faltamDias(dia)}`, ""];
    case "perdido":
      return ["Passou", ""];
  }
}

/** What it costs the current car, and what it can bring. */
function conta(d: EventoDoAno): Filho {
  // Without a class for the current car there is no fee to work out, so the row goes without this
  // block.
  const cat = catNoEvento(d);
  if (!cat) return null;
  const taxa = taxaGc(d, cat);
  return el(
    "div",
    { class: "gc-conta" },
    el("small", null, "Taxa ", el("b", { class: "num" }, brl(taxa))),
    el(
      "small",
      null,
      d.adesao ? "Pote até " : "Prêmio ",
      el("b", { class: "num ok-txt" }, brl(premioMaximoGc(d, cat, taxa))),
    ),
  );
}

/**
 * Situations that still matter to the player: they show the cost line, and the first event in one
 * of them is highlighted as next.
 */
const EM_VISTA: readonly SituacaoGc[] = ["andamento", "aberto", "futuro"];

function linha(ano: number, d: EventoDoAno, vem: boolean): HTMLElement {
  const situacao = situacaoGc(ano, d);
  const aberto = situacao === "aberto";
  // Only an open event gets a reason for being blocked; a future or past one shows its situation
  // alone.
  const bloq = aberto ? bloqueioGc(d) : null;
  const botao = (): Filho => {
    if (aberto && !bloq) return botaoGc("Inscrever", () => inscreverGc(ano, d.id), { pri: true });
    if (situacao !== "andamento") return null;
    return botaoGc("Continuar", () => vaiPara("evento"), { pri: true });
  };
  return el(
    "article",
    { class: `linha gc-dia ${situacao}${vem ? " vem" : ""}`, "data-ev": d.id },
    el("div", { class: "gc-data" }, el("b", { class: "num" }, d.dia), el("small", null, "dia")),
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, d.titulo),
      el("small", null, sobre(d)),
      d.extraTxt && textoCurto(d.extraTxt),
      bloq && el("small", { class: "gc-bloq" }, bloq),
    ),
    EM_VISTA.includes(situacao) && conta(d),
    el("div", { class: "gc-acao" }, chipGc(...marca(ano, d, situacao)), botao()),
  );
}

/** The year's events: what is next, what it costs, what it brings. */
export function vistaCalendarioGc(): HTMLElement {
  const ano = anoGc();
  // The first match in the order of `CAL_GC` wins, so that table has to stay in calendar order.
  // Rows are compared with it by identity, hence at most one carries the "vem" class; when the
  // year is over it is undefined and none does.
  const proximo = CAL_GC.find((d) => EM_VISTA.includes(situacaoGc(ano, d)));
  return el(
    "div",
    { class: "pilha gc-calendario" },
    hoje(),
    CAL_GC.map((d) => linha(ano, d, d === proximo)),
    el(
      "p",
      { class: "mut gc-pe" },
      "Sprintol Cup: 4 etapas, o Fest e a Super Final (pontos em dobro) valem pontos por categoria; o campeão de cada " +
        "categoria sai depois da Super Final. Premiação por adesão: quem adere na inscrição entra na divisão do " +
        "arrecadado da categoria, e o campeão entre quem aderiu leva tudo.",
    ),
  );
}
