/*
 * Runs the entry into a story championship, from the fee dialog to the ticket of the next round.
 * Progress is kept in S.camp by id: the round reached, whether the title was won and whether the
 * current attempt is paid. entrarCamp asks for confirmation only before an unpaid first round;
 * corre then charges the fee, sets up the race and opens it after its scenes.
 */
import { type EstadoCamp, pagar, premioDif } from "../../save";
import { type Corrida, ganchos, linha, S, brl } from "../../core";
import type { CampeonatoHistoria } from "../story-tables/races";
import { poeCorrida, bloqueiaEntrada } from "../../race";
import { modal } from "../../shell";
import { semAposta } from "../board/board-races";
import { rivalDe } from "../../rules";
import { abreDepoisDasCenas, missaoPedeCamp, ondeCorre, persDe } from "./story-ticket";

declare module "../../save/records" {
  interface EstadoCamp {
    /** The fee of the attempt under way is paid. */
    inscrito?: boolean;
  }
}

/** What a title pays to somebody who already has it, as a share. */
export const REPETE_CAMP = 0.25;

const NOMES = ["Uma", "Duas", "Três", "Quatro", "Cinco", "Seis"];

/**
 * The number words stop at six, and beyond that the digits are used: 7 gives "7 baterias".
 */
function nomeDasBaterias(n: number): string {
  if (n === 1) return "Uma bateria";
  return `${NOMES[n - 1] ?? n} baterias`;
}

/** How the player stands in a championship. */
export const estadoCamp = (id: string): EstadoCamp => S.camp[id] ?? { round: 0, campea: false };

/** What the title pays this player. */
export function premioDoTitulo(id: string, camp: CampeonatoHistoria): number {
  const premio = premioDif(camp.premio);
  const repete = S.camp[id]?.campea && !missaoPedeCamp(id);
  // A repeated title pays a quarter, rounded to the nearest 50: 1500 gives 375, which becomes 400.
  // The full prize stays while a mission asks for this championship.
  return repete ? Math.round((premio * REPETE_CAMP) / 50) * 50 : premio;
}

/**
 * A single round pays nothing; the title's money and fame travel as premioFinal and famaFinal.
 * round counts from 0 and is shown from 1.
 */
function bilhete(id: string, camp: CampeonatoHistoria, round: number): Corrida {
  return {
    tipo: "camp",
    titulo: `${camp.titulo} · bateria ${round + 1} de ${camp.rounds.length}`,
    ...ondeCorre(camp),
    rival: rivalDe(camp.rounds[round]),
    premio: 0,
    camp: id,
    round,
    semDia: true,
    premioFinal: premioDoTitulo(id, camp),
    famaFinal: camp.famaPista,
  };
}

/** A round with a story time: the rival drives as the story has it. */
function poeAlvo(c: Corrida, camp: CampeonatoHistoria, round: number): void {
  const alvo = camp.ets?.[round];
  const r = c.rival;
  if (!alvo || !r || !ganchos.etAlvoHist) return;
  Object.assign(r, { pers: persDe(camp.rounds[round]), hist: true });
  r.etAlvo = ganchos.etAlvoHist(r, c, alvo);
}

function corre(id: string, camp: CampeonatoHistoria): void {
  if (bloqueiaEntrada(camp.regras, camp.dist, camp.local)) return;
  // The state must be stored, since estadoCamp returns a loose default for a championship never
  // entered, and the paid mark would be lost with it.
  const estado = (S.camp[id] = estadoCamp(id));
  const { round, inscrito } = estado;
  const nova = round === 0 && !inscrito;
  if (nova) {
    // Marked first: the payment saves the game.
    estado.inscrito = true;
    // Without the money the mark is taken back, or the next entry would count as paid.
    if (!pagar(camp.inscricao)) {
      delete estado.inscrito;
      return;
    }
  }
  semAposta();
  const c = bilhete(id, camp, round);
  poeCorrida(c);
  poeAlvo(c, camp, round);
  // The opening scene plays only when the fee has just been paid, not when a paid first round is
  // entered again.
  abreDepoisDasCenas(c, [nova ? camp.antes : null, camp.cenas?.[round]]);
}

function textoDaInscricao({ inscricao, rounds, dist, noprep }: CampeonatoHistoria): string {
  const extra = [dist === 402 && "nos 402 m", noprep && "em pista sem cola (no-prep)"].filter(Boolean);
  return (
    `Inscrição de ${brl(inscricao)}. ${nomeDasBaterias(rounds.length)} mata-mata` +
    `${extra.map((e) => `, ${e}`).join("")}. Quem perder uma está fora.`
  );
}

/** Enters the next round of a story championship. */
export function entrarCamp(id: string): void {
  const camp = linha(ganchos.CAMPEONATOS, id);
  if (!camp || bloqueiaEntrada(camp.regras, camp.dist, camp.local)) return;
  const { round, inscrito } = estadoCamp(id);
  // An attempt already paid or past its first round goes on without the dialog, and corre charges
  // nothing for it.
  if (round > 0 || inscrito) {
    corre(id, camp);
    return;
  }
  modal(camp.titulo, textoDaInscricao(camp), [
    { t: "Cancelar" },
    { t: "Inscrever", pri: true, fn: () => corre(id, camp) },
  ]);
}
