/*
 * Puts the race's functions into the shared `ganchos` object, so that code which does not import
 * the race can still call it, and attaches the race's key and window listeners in a separate step.
 */
import { botaoLivre } from "./free-drive/free-drive-entry";
import { instalaTeclasNitro } from "./nitrous/driver";
import { ganchos } from "../core";
import { oleoNaLata } from "./blow-up/body-oil";
import { fecharBox } from "./lobby/pit-box";
import { sairLivre } from "./free-drive/free-drive";
import { instalaLivre } from "./free-drive/free-drive-install";
import { instalaTeclasLivre } from "./free-drive/free-drive-keys";
import { instalaTeclado } from "./controls/keyboard";
import { desistir, interrompe } from "./entry/leave";
import { renderCorridaUI } from "./lobby/race-interface";
import { tickCorrida } from "./race-loop";
import { vigiaJanela } from "./scene/screen-margins";
import { poeQuadroReal, race } from "./state";
import { devolveDaMesa } from "./entry/ticket";
import { DESGASTE } from "./run/wear-table";

/** What the rooms below the race call. */
export function instalaCorrida(): void {
  // `satisfies` lets the compiler reject a name or signature that `ganchos` does not declare.
  Object.assign(ganchos, {
    botaoLivre,
    DESGASTE,
    desistir,
    interrompeCorrida: interrompe,
    devolveDaMesa,
    fecharBox,
    oleoNaLata,
    renderCorridaUI,
    sairLivre: () => sairLivre(),
    // `race` is read at each call, not at install time, so the answer follows the current race and
    // is null without one.
    motorDaCorrida: () => race?.s.E ?? null,
    estadoCorrida: () =>
      race && {
        fase: race.fase,
        box: !!race.box,
        livre: !!race.livre,
        faixa: !!race.faixa,
        resultado: !!race.resultado,
      },
    // The frame value is stored first, so that whatever reads it during the tick gets this
    // frame's.
    tickCorrida: (dt, quadro) => {
      poeQuadroReal(quadro);
      tickCorrida(dt);
    },
  } satisfies Partial<typeof ganchos>);
  instalaLivre();
}

/** The race's listeners on the page. */
export function instalaCorridaNaPagina(): void {
  // Its keys go ahead of the race's own.
  instalaTeclasLivre();
  instalaTeclado();
  instalaTeclasNitro();
  vigiaJanela();
}
