/*
 * Settles the event held in the save once it has a finishing order. The player's index in that
 * order sets fame, points and diamonds, while the money comes from the prizes already worked out.
 * Everything is booked in the shared save first; then the days pass, the game is saved and the
 * standings open after the scenes.
 */
import { ganchos, S, brl } from "../../core";
import { depoisDasCenas } from "../../race";
import { passarDia, salvar } from "../../save";
import { abrir, toast } from "../../shell";
import { diamantesGc, famaGc } from "./prizes";
import { anoCatGc, EU_GC, type EventoGc, gcSave, type TudoOuNada } from "./season-record";
import { defGc, type EventoDoAno, nomeCatGc } from "./season-tables";
import { correEtapasPerdidas, fechaTemporadaGc, somaPontos } from "./season-title";
import { poeAbaGc, poeCatVistaGc } from "./tabs";

const PODIO = 3;

/** The player's money, after the double-or-nothing. */
export function premioFinalGc(ev: EventoGc, tudo: TudoOuNada | null = ev.tudo): number {
  const eu = ev.premios?.eu ?? 0;
  // A prize of 60000 becomes 0 when lost, 120000 when won, and stays 60000 without a stake.
  return tudo === "perdeu" ? 0 : tudo === "ganhou" ? 2 * eu : eu;
}

function paga(d: EventoDoAno, i: number, premio: number): number {
  const fama = famaGc(d, i);
  S.money += premio;
  S.stats.ganhos += premio;
  S.famaPista += fama;
  return fama;
}

function marcaEtapa(ev: EventoGc, d: EventoDoAno, i: number): void {
  if (!d.pontos) return;
  const T = anoCatGc(ev.ano, ev.cat);
  const ordem = ev.resultado!;
  // Seeded entrants are scored as in the bracket; without seeds, nobody is.
  somaPontos(T, d, ordem, (k) => !!ev.seeds?.includes(k));
  T.etapas[d.id] = { voce: i + 1, vencedor: ordem[0] };
}

/** Takes the result of the event: money, fame, points, trophy, its days and, after the Super Final, the title. */
export function encerrarGc(tudo: TudoOuNada | null): void {
  const gc = gcSave();
  const ev = gc?.ev;
  const d = ev && defGc(ev.id);
  // Clearing `gc.ev` below makes a second call stop here, so nothing is paid twice.
  if (!ev?.resultado || !d) return;
  const { ano, cat, k } = ev;
  const i = ev.resultado.indexOf(EU_GC);
  const premio = premioFinalGc(ev, tudo);
  const fama = paga(d, i, premio);
  marcaEtapa(ev, d, i);
  if (i < PODIO) {
    gc.trofeus.push({ ano, id: d.id, titulo: d.titulo, cat, pos: i + 1, premio, dia: S.dia, tudo });
    ganchos.ganharDiamantes?.(diamantesGc(d, i), undefined, true);
  }
  gc.feitos[k] = { pos: i + 1, cat, premio };
  gc.ev = null;
  let texto = `${i + 1}º lugar na ${nomeCatGc(cat)}${premio ? ` · + ${brl(premio)}` : ""} · +${fama} fama na pista.`;
  if (d.final) {
    // Stages that the player missed count too.
    correEtapasPerdidas(ano, cat);
    // Called directly, because on day 77 the final still takes entries until day 80 and
    // `correEtapasPerdidas` returns false.
    texto += fechaTemporadaGc(ano, cat);
  }
  // Days pass after the booking, so the trophy keeps the event's day.
  for (let n = 0; n < (d.dias ?? 1); n++) passarDia();
  salvar();
  toast(texto, "ok");
  ganchos.progresso?.("estado", {});
  depoisDasCenas(() => {
    poeAbaGc("classificacao");
    poeCatVistaGc(cat);
    abrir("campeonatos");
  });
}
