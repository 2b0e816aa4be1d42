/*
 * Turns the state of the season into cards, a notice and a button, each opening the championships
 * window or, on an open event's card, starting enrolment. Nothing is kept between calls: the board
 * and the agenda ask the calendar again each time they are drawn. An event under way takes over
 * the board, so no other championship card is added until it ends.
 */
import { $, el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { abrir, dispensaModal } from "../../shell";
import type { AdicionaCartao, PoeGrupo } from "../board/card-sources";
import { bloqueioGc, faltamDias } from "./calendar-tab";
import { inscreverGc } from "./entry";
import { tituloComClasse } from "./event-actions";
import { NOME_FASE_GC } from "./event-tab";
import { aviso_, botaoGc } from "./notice";
import { catNoEvento, type DataGc, eventosDoMomento, fechaGc, gcLiberado, serieGc } from "./season-days";
import { eventoEmCurso, type EventoGc } from "./season-record";
import { defGc, distCatGc, ehJuizo, nomeCatGc, taxaGc } from "./season-tables";
import type { AbaGc } from "./tabs";
import { frase, tr } from "../../i18n";

// Ways into the championships from the event board, the weekly agenda and the hub's menu.

const abreNa = (aba: AbaGc) => (): void => abrir("campeonatos", { aba });

function cartaoEmAndamento(add: AdicionaCartao, ev: EventoGc): void {
  // An event under way must still have its definition in the season tables; with an unknown id the
  // card would throw on `d.serie`.
  const d = defGc(ev.id)!;
  add(
    "historia",
    `CAMPEONATO · ${tr(serieGc(d.serie).curto).toUpperCase()} · EM ANDAMENTO`,
    tituloComClasse(ev),
    `Fase: ${NOME_FASE_GC[ev.fase]}.`,
    [`${ev.dist} m`, `Chave de ${d.chave}`],
    null,
    [],
    "Voltar ao evento",
    abreNa("evento"),
    true,
  );
}

function cartaoAberto(add: AdicionaCartao, { ano, d, abs }: DataGc): void {
  const destaque = ehJuizo(d) || !!d.final;
  const { curto, local } = serieGc(d.serie);
  // With `abs` 40 and `S.dia` 40 the card reads HOJE; on any other day it shows the last day to
  // enter.
  const quando = abs === S.dia ? "HOJE" : `ATÉ O DIA ${fechaGc(ano, d)}`;
  const cat = catNoEvento(d);
  const bloq = bloqueioGc(d);
  // `cat` may be empty, and then the class and fee chips become null, as do the flags that the
  // event lacks.
  add(
    destaque ? "historia" : "",
    `CAMPEONATO · ${tr(curto).toUpperCase()} · ${quando}`,
    d.titulo,
    d.extraTxt ?? `${local}. Inscrição, vistoria, treino, tomada de tempo e chave de ${d.chave} por categoria.`,
    [
      cat && `${nomeCatGc(cat)} · ${distCatGc(cat)} m`,
      cat && `Taxa ${brl(taxaGc(d, cat))}`,
      d.adesao && "Premiação por adesão",
      d.pontos && "Vale pontos",
    ].map((f) => f || null),
    null,
    bloq ? [bloq] : [],
    "Inscrever",
    () => inscreverGc(ano, d.id),
    destaque,
  );
}

function cartaoProximo(add: AdicionaCartao, { d, abs }: DataGc): void {
  add(
    "",
    "CAMPEONATOS · PRÓXIMO",
    d.titulo,
    `No dia ${abs} (${faltamDias(abs)}). Veja o calendário e a classificação da temporada.`,
    [serieGc(d.serie).local],
    null,
    [],
    "Ver o calendário",
    abreNa("calendario"),
  );
}

/** The championships on the event board. */
export function cardsGc(add: AdicionaCartao, setCat: PoeGrupo): void {
  if (!S) return;
  // `add` is given no group, so the group is set before the first card.
  setCat("pista");
  const ev = eventoEmCurso();
  if (ev) {
    cartaoEmAndamento(add, ev);
    return;
  }
  const { abertos, proximo } = eventosDoMomento();
  for (const data of abertos) cartaoAberto(add, data);
  // The next event is added even beside open ones, but only once its series is unlocked.
  if (proximo && gcLiberado(proximo.d.serie)) cartaoProximo(add, proximo);
}

/** Adds what comes next to the weekly agenda. */
export function avisoNaAgendaGc(corpo: HTMLElement): void {
  if (!gcLiberado("sprintol")) return;
  const { abertos, proximo } = eventosDoMomento();
  // The first open event wins over the next one; the text below picks its wording by the same
  // test, so both speak of the same event.
  const data = abertos.at(0) ?? proximo;
  if (!data) return;
  const { ano, d, abs } = data;
  const texto = abertos.length
    ? `${d.titulo}: inscrições abertas até o dia ${fechaGc(ano, d)}.`
    : frase("Próximo campeonato: {0}, no dia {1} ({2}).", d.titulo, abs, faltamDias(abs));
  const botao = botaoGc("Calendário dos campeonatos", abreNa("calendario"), { id: "ag-campeonatos" });
  ($(".ag", corpo) ?? corpo).append(
    aviso_("Campeonatos", "tb", "", el("div", { class: "gc-na-agenda" }, texto, botao)),
  );
}

/** Adds the championships to the hub's menu, which stands already. */
export function itemNoMenuGc(): void {
  const menu = $("#modal .menu-jogo");
  // The id marks a menu that already has the button, so a second call adds no duplicate.
  if (!menu || $("#mh-campeonatos", menu)) return;
  const abre = (): void => {
    // The menu itself sits in the modal, which is dismissed before the window opens.
    dispensaModal();
    abrir("campeonatos");
  };
  const item = el(
    "button",
    { id: "mh-campeonatos", class: "mh px linha", type: "button", onclick: abre },
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, "Campeonatos"),
      el("small", null, ganchos.CampOnline ? "Sprintol Cup, Juízo Final e os online" : "Sprintol Cup e Juízo Final"),
    ),
  );
  // The button becomes the fourth entry; in a menu of three or fewer, null makes `insertBefore`
  // append it at the end.
  menu.insertBefore(item, menu.children[3] ?? null);
}
