/*
 * Ties presence to the rest of the online code: the drivers' block, the clean-up when the account
 * changes, and the steps of the tick that run the inbox, the pulse and the list.
 */
import { BLOCO_DOS_PILOTOS } from "../race_tab/race-tab";
import { aoTrocarConta, passosDoTique } from "../tick";
import { instalaInsistencia } from "../window/retry";
import { esquecePilotos, LISTA_MS, PL } from "./drivers";
import { blocoDosPilotos, renovaPilotos } from "./drivers-view";
import { caixaDesliga, caixaLiga, temCaixa } from "./inbox";
import { esquecePulso, pulso, sairOnline } from "./pulse";

/** Challenges still arrive so long after the online windows were closed, ms. */
const CAIXA_MS = 15_000;

export function instalaPresenca(): void {
  BLOCO_DOS_PILOTOS.desenha = blocoDosPilotos;
  aoTrocarConta.push(() => {
    esquecePulso();
    esquecePilotos();
    caixaDesliga();
  });
  passosDoTique.canais = ({ agora, entrou, ab, sala, vistoEm }) => {
    // Opening again is harmless, since `caixaLiga` returns when there is an inbox. Signing out
    // closes it without the 15 s of grace.
    if (entrou && (ab || sala)) caixaLiga();
    else if (temCaixa() && (!entrou || agora - vistoEm > CAIXA_MS)) caixaDesliga();
  };
  passosDoTique.pulso = ({ entrou }) => {
    if (entrou) void pulso();
  };
  passosDoTique.pilotos = ({ agora, entrou, aba, sala }) => {
    // `PL.em` starts at minus infinity, so a list never read counts as old. After a failure age no
    // longer matters, and `PL.erro.pode` decides when to try again.
    const velha = agora - PL.em > LISTA_MS || PL.erro.falhou;
    if (entrou && aba === "racha" && !sala && !PL.indo && velha && PL.erro.pode(agora)) void renovaPilotos();
  };
}

/** What the page needs besides. */
export function instalaPresencaNaPagina(): void {
  instalaInsistencia();
  window.addEventListener("pagehide", () => void sairOnline());
}
