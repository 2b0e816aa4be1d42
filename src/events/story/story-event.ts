/*
 * Turns a story event into a race ticket and opens it. A free event starts at once, while one with
 * a fee asks first in a dialog whose paying button leads to the same start routine. The ticket is
 * made current before the rival's time is asked for, and a scene, if the event has one, plays
 * before the race opens.
 */
import { pagar, premioDif } from "../../save";
import { type Corrida, ganchos, linha, brl } from "../../core";
import type { EventoHistoria } from "../story-tables/races";
import { poeCorrida, bloqueiaEntrada } from "../../race";
import { modal } from "../../shell";
import { semAposta } from "../board/board-races";
import { rivalDe } from "../../rules";
import { cenaAntesDe } from "./scene-again";
import { abreBilhete, abreDepoisDasCenas, ondeCorre } from "./story-ticket";

const bilhete = (id: string, ev: EventoHistoria): Corrida => ({
  tipo: "evento",
  titulo: ev.titulo,
  ...ondeCorre(ev),
  rival: rivalDe(ev.rival),
  premio: premioDif(ev.premio),
  famaRua: ev.famaRua,
  famaPista: ev.famaPista,
  ev: id,
  antes: ev.antes,
  vitoria: ev.vitoria,
  derrota: ev.derrota,
  ...(ev.rolando && { rolando: true }),
});

function corre(id: string, ev: EventoHistoria): void {
  // A blocked entry returns before `pagar` runs, so a refused race costs nothing. The entry is
  // tested again because the dialog may have stood open since `entrarEvento` tested it.
  if (bloqueiaEntrada(ev.regras, ev.dist, ev.local) || !pagar(ev.inscricao)) return;
  semAposta();
  const c = bilhete(id, ev);
  // The rival's time is measured in the weather of the ticket that is open.
  poeCorrida(c);
  if (ev.et && ganchos.rivalHist) c.rival = ganchos.rivalHist(ev, c);
  if (ev.antes) abreDepoisDasCenas(c, [cenaAntesDe(ev.antes, c)]);
  else abreBilhete(c);
}

/** Enters a one-off race of the story. */
export function entrarEvento(id: string): void {
  const ev = linha(ganchos.EVENTOS, id);
  if (!ev || ganchos.entrarEventoHist?.(id) || bloqueiaEntrada(ev.regras, ev.dist, ev.local)) return;
  if (!ev.inscricao) {
    corre(id, ev);
    return;
  }
  modal(ev.titulo, `Inscrição de ${brl(ev.inscricao)}. Prêmio de ${brl(premioDif(ev.premio))} para quem vencer.`, [
    { t: "Cancelar" },
    { t: "Pagar e correr", pri: true, fn: () => corre(id, ev) },
  ]);
}
