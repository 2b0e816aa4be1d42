/*
 * Connects the agenda to the rest of the game: it registers the window, fills the shared hooks
 * with the agenda's functions, and extends three handlers. Each extension also runs the handler
 * that was there before it, so what was added earlier keeps its effect.
 */
import { avisoDaProva } from "./sleep-notice";
import { protege, JANELAS } from "../../shell";
import { ganchos, S } from "../../core";
import { aposPassadaHistoria } from "../../race";
import { novidadesHistoria } from "../../save";
import { poeCartaoDoAto } from "../../story";
import { cardsHistoria, missaoFeita } from "../../events";
import { agendaLiberada, agendaSave, migrarAgenda } from "./agenda-record";
import { avisoAgenda, cardsAgenda } from "./board-cards";
import { COMPETICOES } from "./competitions";
import { agendaResultado } from "./result";
import { agendaDoGuia, agendaHoje } from "./week";
import { renderAgenda } from "./window";

/** Act of the champions' night: the agenda takes part in it. */
const ATO_DA_NOITE = 7;

/** After the eliminations, whose heats are booked first; before the story is joined, which adds competitions. */
export function instalaAgenda(): void {
  JANELAS["agenda"] = { tit: "Agenda da semana", render: renderAgenda, cls: "agj" };
  Object.assign(ganchos, {
    agendaHoje,
    agendaLiberada,
    agendaResultado,
    agendaSave: () => agendaSave()!,
    avisoAgenda,
    avisoDaProva,
    COMPETICOES,
    gerarAgenda: agendaDoGuia,
    migrarAgenda,
  } satisfies Partial<typeof ganchos>);

  aposPassadaHistoria.estende("agenda", (antes) => (c, R, venceu, ...resto) => {
    const linhas = antes(c, R, venceu, ...resto);
    const { tipo, agenda } = c;
    // Other races keep their lines untouched; only an agenda race with an offer id is booked, and
    // its lines come after the earlier ones.
    if (tipo !== "agenda" || !agenda) return linhas;
    return [...linhas, ...(protege("agenda: depois da passada", () => agendaResultado(agenda, venceu)) ?? [])];
  });
  cardsHistoria.estende("agenda", (antes) => (add, setCat) => {
    antes(add, setCat);
    protege("agenda: cartões", () => cardsAgenda(add, setCat));
  });
  novidadesHistoria.estende("agenda", (antes) => () => {
    if (S) {
      migrarAgenda(S);
      // A save that finished this mission in a lower act is lifted to act 7. That makes the
      // condition false the next time, so the act's card isn't placed again from here.
      if (missaoFeita(S, "a6_rei") && S.ato < ATO_DA_NOITE) {
        S.ato = ATO_DA_NOITE;
        poeCartaoDoAto();
      }
    }
    antes();
  });
}
