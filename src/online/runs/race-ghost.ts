/*
 * Turns one recorded run of the ranking into a practice race. The reasons that stop the player
 * from racing are checked before the server is asked, and whether he is still in the same place is
 * checked once the answer is in. Only a run that becomes a rival opens the race.
 */
import { fmt3, ganchos, S } from "../../core";
import { abrirCorrida } from "../../race";
import { daqui, semDedo, toast } from "../../shell";
import { impedeCorrer } from "../../workshop";
import { chama } from "../account/connection";
import { temJogo } from "../window/drivers-times";
import { abrir } from "../window/window";
import { rivalFantasma } from "./ghost-rival";

/** A race against somebody's recorded run can't begin: tells why. */
export function impedimento(tom = ""): boolean {
  const motivo = temJogo() ? impedeCorrer(S.cur) : null;
  if (!temJogo()) toast("Comece ou continue um jogo para ter um carro na pista.", tom);
  else if (motivo) toast(motivo, "pe");
  else if (ganchos.RachaOnline?.st) toast("Saia da sala do racha antes.", tom);
  else return false;
  return true;
}

/** Who asked for a ghost has begun something else since. */
export const FANTASMA_TARDE = "O fantasma chegou tarde: chame de novo quando quiser correr.";

let buscando = false;

/** Opens a practice race against a run of the ranking. */
export async function correrFantasma({ passada_id }: { passada_id: number }): Promise<void> {
  if (buscando || impedimento()) return;
  // Set before the first await, so a second tap during the request returns at once. It is cleared
  // ahead of the early returns below, so none of them blocks the next request.
  buscando = true;
  const aqui = daqui();
  const r = await chama("passada_le", { p_id: passada_id });
  await new Promise<void>(semDedo);
  buscando = false;
  if (!aqui()) {
    toast(FANTASMA_TARDE);
    return;
  }
  // Undefined data means that the call failed and `erro` says why; empty data, handled next, means
  // an answer without a run.
  if (r.data === undefined) {
    toast(r.erro, "pe");
    return;
  }
  if (!r.data) {
    toast("Esse fantasma saiu do ranking.", "pe");
    return;
  }
  const rival = rivalFantasma(r.data);
  if (!rival) {
    toast("Esse fantasma é de um carro ou versão que este jogo não conhece.", "pe");
    return;
  }
  const { et, local, distancia } = r.data;
  abrirCorrida({
    tipo: "treino",
    fantasmaOnline: true,
    titulo: `Fantasma de ${rival.nome} · ${fmt3(et)} s`,
    local: local === "rua" ? "rua" : "pista",
    regras: "livre",
    rival,
    premio: 0,
    ...(distancia === 402 && { dist: 402 }),
    destino: () => abrir("ranking"),
    voltarTxt: "Voltar ao ranking",
  });
}
