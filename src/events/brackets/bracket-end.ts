/*
 * Writes the outcome of the player's heat into the bracket, lets the other heats play on, and
 * settles the night once a result stands. registraLutaElim marks the winner and then tries
 * fecharElim, which adds nothing until E.resultado is filled. The save comes last, so it holds
 * both the heat and the settlement.
 */
import { ganchos, S, brl } from "../../core";
import { salvar, premioDif } from "../../save";
import { fila, oa } from "../../characters";
import { _passarDiaBase } from "../install";
import { contraQuem, proximaLutaElim, simulaRestoElim } from "./bracket-draw";
import { type Elim, EU, listaRodada, NA_RODADA, nomeElim, RODADAS_ELIM } from "./bracket-record";

const VIP = 0.25;

function pagaCampeao(E: Elim): string {
  const premio = premioDif(E.premio) ?? 0;
  // With the pass, a prize of 25,000 pays 31,250; a prize of 0 skips the hook and stays 0.
  const total = premio + (premio && ganchos.vipAtivo?.() ? Math.round(premio * VIP) : 0);
  const { famaRua = 0, famaPista = 0 } = E;
  S.money += total;
  S.stats.ganhos += total;
  S.famaRua += famaRua;
  S.famaPista += famaPista;
  const fama = [famaRua && ` · +${famaRua} fama na rua`, famaPista && ` · +${famaPista} fama na pista`];
  return `${oa("Campeão", "Campeã")} da eliminatória: + ${brl(total)}${fama.filter(Boolean).join("")}`;
}

/** Settles a finished night, once: prize, story, agenda and its day. The lines that it adds to the result. */
function fecharElim(E: Elim): string[] {
  if (E.fechado || !E.resultado) return [];
  // Set before paying, so a later call stops at the guard above.
  E.fechado = true;
  const [primeiro, segundo] = E.resultado;
  const venceu = primeiro === EU;
  const nome = nomeElim(E, primeiro);
  const linhas = [
    venceu
      ? pagaCampeao(E)
      : segundo === EU
        ? `Vice na eliminatória: a final ficou com ${nome}.`
        : `A eliminatória ficou com ${nome}.`,
  ];
  ganchos.progresso?.("elim", { elim: E.id, venceu });
  if (E.origem === "agenda" && E.ofertaId) linhas.push(...(ganchos.agendaResultado?.(E.ofertaId, venceu) ?? []));
  const cena = venceu ? E.vitoria : E.derrota;
  if (cena) fila.unshift(cena);
  // The heats' tickets carry semDia, so the whole night costs its one day here.
  _passarDiaBase();
  return linhas;
}

/** Books the player's heat and plays the round on. The lines that it adds to the result. */
export function registraLutaElim(E: Elim, venceu: boolean): string[] {
  const l = listaRodada(E).find(({ a, b, v }) => v === null && (a === EU || b === EU));
  // Cleared even when no heat is found, since voltaElim books a leftover luta as a loss.
  E.luta = null;
  if (!l) return [];
  const op = contraQuem(l);
  const linhas: string[] = [];
  if (venceu) {
    l.v = EU;
    proximaLutaElim(E);
    // proximaLutaElim has moved E.rodada on by now, so this names the round reached, not the one
    // won.
    if (!E.resultado) linhas.push(`Eliminatória: você passou para a ${RODADAS_ELIM[E.rodada].toLowerCase()}.`);
  } else {
    l.v = op;
    E.eliminado = true;
    linhas.push(`Eliminatória: ${nomeElim(E, op)} passou. Você caiu ${NA_RODADA[E.rodada]}.`);
    simulaRestoElim(E);
  }
  linhas.push(...fecharElim(E));
  salvar();
  return linhas;
}
