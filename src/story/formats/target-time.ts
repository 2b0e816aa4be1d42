import type { Corrida } from "../../core";
import { difAtual } from "../../save";
import { etNaturalRival, persDe, type EventoHistoria } from "../../events";
import { rivalDe, SEM_CHEGADA, tempoNatural, type RivalDoTicket } from "../../rules";

/**
 * A story time over 201 m as this rival runs it on that ticket, s: it holds on a standard day on a prepared track, and
 * moves with the weather and the ground as the rival's car would.
 */
export function etAlvoHist(r: RivalDoTicket, c: Corrida, alvo: number): number {
  const naquele = etNaturalRival(r, c);
  const padrao = tempoNatural(r, { local: c.local });
  // A car that never gets there says nothing about the day.
  const dia = naquele < SEM_CHEGADA && padrao < SEM_CHEGADA ? naquele / padrao : 1;
  return alvo * dia * difAtual().et;
}

/** The rival of a story race, and the time that he aims at. */
export function rivalHist(ev: EventoHistoria, c: Corrida): RivalDoTicket {
  const r: RivalDoTicket = { ...rivalDe(ev.rival), pers: persDe(ev.rival), hist: true };
  if (c.bracket) r.etAlvo = etNaturalRival(r, c);
  else r.etAlvo = ev.et ? etAlvoHist(r, c, ev.et) : etNaturalRival(r, c) * difAtual().et;
  return r;
}
