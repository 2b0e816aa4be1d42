/*
 * Turns the outcome of a circuit race into stars, bonuses and the lines shown for them.
 * circuitoResultado first lets the outcome shift the rivals' strength, then passes a win to the
 * boss's or the race's branch, and saves and reports progress last. The phase's record from
 * circFase remembers what has been paid, so a repeated win brings no bonus twice.
 */
import { progresso } from "../../story";
import { type Corrida, S, brl } from "../../core";
import { premioDif, salvar } from "../../save";
import { ganharDiamantes } from "../wallet/diamonds";
import { CIRC_SLOTS, faseDe, type FaseDeCorrida } from "./phases";
import { circFase, vitoriasFase } from "./standing";
import { adapta } from "./win-chance";

export interface ResultadoCircuito {
  venceu: boolean;
  rt: number | null;
  et: number | null;
  /** s ahead of the rival, reactions included. */
  folga: number;
}

const ESTRELAS = 3;
const RT_ESTRELA = 0.15;
const FOLGA_ESTRELA = 0.2;
const DIA_CHEFE = 15;
const DIA_TODAS = 5;

export const estrelasDe = (n: number): string => "★".repeat(n) + "☆".repeat(ESTRELAS - n);

function venceChefe({ id, nome }: FaseDeCorrida): string[] {
  const E = circFase(id);
  if (E.chefe) return [];
  // Marked first: the diamonds save the game.
  E.chefe = true;
  ganharDiamantes(DIA_CHEFE, `(${nome} completa)`);
  return [`Fase ${nome} completa: + ${DIA_CHEFE} 💎`];
}

/** All five races are won: a bonus, once. */
function todasVencidas(F: FaseDeCorrida): string[] {
  const E = circFase(F.id);
  if (E.todas || vitoriasFase(F.id) < CIRC_SLOTS) return [];
  E.todas = true;
  const bonus = premioDif(2 * F.premio);
  S.money += bonus;
  ganharDiamantes(DIA_TODAS, "", true);
  return [`Todas as corridas da fase: + ${brl(bonus)} e ${DIA_TODAS} 💎`];
}

function venceCorrida(F: FaseDeCorrida, slot: number, { rt, folga }: ResultadoCircuito): string[] {
  const { est } = circFase(F.id);
  // A win is worth one star by itself; a missing reaction time simply earns no second one.
  const n = 1 + Number(rt !== null && rt < RT_ESTRELA) + Number(folga > FOLGA_ESTRELA);
  const linhas: string[] = [];
  // Only a better result is stored, so the diamond for three stars comes once.
  if (n > est[slot]) {
    est[slot] = n;
    if (n === ESTRELAS) {
      ganharDiamantes(1, "", true);
      linhas.push("3 estrelas: + 1 💎");
    }
  }
  // The bonus check comes last because it counts wins from the stars just stored.
  return [...linhas, estrelasDe(n), ...todasVencidas(F)];
}

/** Books a finished race of the circuit; the lines that it adds to the result. */
export function circuitoResultado({ fase, slot }: Corrida, r: ResultadoCircuito): string[] {
  const F = faseDe(fase);
  if (!F || F.tipo || slot === undefined) return [];
  // Losses count here too, before the branches that only pay wins.
  adapta(r.venceu, r.folga);
  let linhas: string[] = [];
  if (slot === "chefe") {
    if (r.venceu) linhas = venceChefe(F);
  } else {
    circFase(F.id).tent[slot]++;
    if (r.venceu) linhas = venceCorrida(F, slot, r);
  }
  salvar();
  progresso("estado", {});
  return linhas;
}
