/*
 * Gathers the update's visible parts into one object, publishes it as a hook and keeps the page in
 * step with the updater. Each change refreshes the places on screen, then either announces a ready
 * version or removes the cover.
 */
import { ganchos } from "../../core";
import type { SituacaoOta } from "../../platform";
import { semDedo } from "../../shell";
import { botao } from "./action-button";
import { abrirPlaca } from "./details";
import { type LuzesDaAtualizacao, luzesDe } from "./lights";
import { fraseDe } from "./phrases";
import { atualizaLugares, lugarOficina, lugarTitulo, secao } from "./places";
import { avisaPronta } from "./ready-notice";
import { esconderTroca, mostrarTroca, trocar } from "./switch";
import { arvore, type TamanhoDaArvore } from "./tree";
import { aoChegarTitulo } from "./whats-new";

/**
 * Without an updater the status counts as "parado". As a default argument this is read anew at
 * each call.
 */
const agora = (): SituacaoOta => ganchos.Atualizacao?.situacao() ?? { fase: "parado" };

/** The update as the player sees it: a start tree whose lights follow it, with a phrase and a button. */
export const OtaTela = {
  luzes: (s = agora()): LuzesDaAtualizacao => luzesDe(s),
  arvore: (tamanho: TamanhoDaArvore, s = agora()): HTMLElement => arvore(tamanho, s),
  frase: (s = agora()): string => fraseDe(s),
  trocar,
  botao: (s = agora(), o?: Parameters<typeof botao>[1]): HTMLElement | null => botao(s, o),
  abrirPlaca,
  lugarTitulo,
  lugarOficina,
  secao,
  mostrarTroca,
  esconderTroca,
  aoChegarTitulo,
};

export function instalaOtaTela(): void {
  ganchos.OtaTela = OtaTela;
  ganchos.Atualizacao?.aoMudar((s) => {
    // Reads the status when the callback runs, not the one passed in, so a delayed run would still
    // draw the newest.
    semDedo(() => atualizaLugares(agora()));
    // Any phase but "pronta" lifts the cover, unless a switch is under way.
    if (s.fase === "pronta") avisaPronta();
    else if (!s.trocando) esconderTroca();
  });
}
