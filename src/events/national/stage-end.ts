/*
 * Settles a national stage once its final order is known. encerrarEtapa takes the stage and its
 * season from the save, finds the player's place in the order of names, clears the stage, and then
 * books points, history, prizes and fame. When the season's last stage has been booked,
 * fechaTemporada names the champion and adds the title prize if it is the player. The day passes
 * and the game is saved before the board is asked for again.
 */
import { ganchos, S, brl } from "../../core";
import { depoisDasCenas } from "../../race";
import { passarDia, salvar } from "../../save";
import { abrir, toast } from "../../shell";
import { oa } from "../../characters";
import { nomeJogador } from "../player-name";
import { pontosDaTemporada } from "./season-points";
import { ETAPAS_TEMPORADA, PONTOS_CBA } from "./series-tables";
import { premioEtapa, premioTitulo } from "./stage-prizes";
import { regraDe } from "../../rules";
import { etapaEmCurso, type TemporadaCBA, temporadaSalva } from "./stage-record";
import { frase } from "../../i18n";

/** Names the champion of a season that is over, and pays the player who is it. What the news say of it. */
function fechaTemporada(cat: string, tp: TemporadaCBA): string {
  const [[campeao]] = pontosDaTemporada(tp);
  tp.campeao = campeao;
  if (campeao !== nomeJogador()) return ` Título da temporada: ${campeao}.`;
  const { premio, fama } = premioTitulo(cat);
  S.money += premio;
  S.famaPista += fama;
  return ` ${frase("{0} DA {1}!", oa("CAMPEÃO BRASILEIRO", "CAMPEÃ BRASILEIRA"), regraDe(cat).nome)}`;
}

/** Books a finished stage: points, prizes and its day. */
export function encerrarEtapa(): void {
  const E = etapaEmCurso();
  if (!E?.resultado) return;
  const { cat, num, resultado } = E;
  const tp = temporadaSalva(cat)!;
  // A player outside the bracket isn't among the names: indexOf gives −1, pos becomes 0, and the
  // history stores null.
  const pos = resultado.indexOf(nomeJogador()) + 1;
  const { premio, fama, diamantes } = premioEtapa(cat, pos);

  // Closed before anything is paid: what follows saves the game on its way.
  S.etapa = null;
  for (const [i, nome] of resultado.entries()) tp.pontos[nome] = (tp.pontos[nome] ?? 0) + PONTOS_CBA[i];
  tp.historico.push({ etapa: num, vencedor: resultado[0], voce: pos || null });
  tp.etapa++;
  S.money += premio;
  S.stats.ganhos += premio;
  S.famaPista += fama;
  // The counter has just been raised: after stage 6 it stands at 7, which closes the season. The
  // points must be in by now, as the champion is read from them.
  const titulo = tp.etapa > ETAPAS_TEMPORADA ? fechaTemporada(cat, tp) : "";
  if (diamantes) S.flags["cba_podio"] = true;
  const linhas = [pos ? `${pos}º lugar` : "Fora da chave", premio && `+ ${brl(premio)}`, `+${fama} fama na pista.`];
  toast(linhas.filter(Boolean).join(" · ") + titulo, "ok");

  if (diamantes) {
    ganchos.ganharDiamantes?.(diamantes, `pelo ${pos}º lugar`);
    ganchos.conquistaEvento?.("cba", { pos });
    ganchos.progresso?.("estado", {});
  }
  if (pos) {
    ganchos.progresso?.("cba", { cat, pos });
    ganchos.avisoPodioFora?.(cat, pos);
  }
  passarDia();
  salvar();
  depoisDasCenas(() => abrir("quadro", { filtro: "pista" }));
}
