/*
 * Puts the online rooms in place by running their installers and filling the shared hooks. The
 * club is set up with or without a server; the rest follows only when ligado() is true. Parts that
 * need a page come last and are skipped where there is no document.
 */
import { ganchos, RQ_CONFIG } from "../core";
import { instalaContaNaPagina } from "./account/start";
import { Nuvem } from "./account/cloud";
import { ligado } from "./account/cloud-state";
import { instalaAbaDaConta } from "./account_tab/install";
import { Beta } from "./beta/gate";
import { instalaCampeonatosOnline } from "./championships/install";
import { instalaChat } from "./chat/install";
import { instalaClube, instalaClubeNaPagina } from "./club/install";
import { instalaPresencaNoChat } from "./desktop/rich-presence";
import { instalaModeracao } from "./moderation/install";
import { instalaPresenca, instalaPresencaNaPagina } from "./presence/install";
import { mandarPara } from "./presence/inbox";
import { sairOnline } from "./presence/pulse";
import { instalaAbaDoRacha } from "./race_tab/install";
import { instalaRankings } from "./rankings/install";
import { placarVelho } from "./rankings/scoreboard";
import { instalaPassadas } from "./runs/install";
import { recorde } from "./runs/record";
import { instalaEquipes } from "./teams/install";
import { instalaTique } from "./tick";
import { abrir, instalaJanelaOnline, render, renderOnline } from "./window/window";

/** Without a server the game is whole, and speaks of no other players. Before the rooms that add to these hooks. */
export function instalaOnline(): void {
  if (typeof document !== "undefined") instalaPresencaNoChat();
  // Sets the render of JANELAS["clube"], so that entry must exist by now; instalaPortaDoClube
  // creates it.
  instalaClube();
  if (typeof document !== "undefined") instalaClubeNaPagina();
  if (!ligado()) return;
  instalaAbaDaConta();
  instalaAbaDoRacha();
  instalaPassadas();
  instalaRankings();
  instalaCampeonatosOnline();
  instalaModeracao();
  instalaPresenca();
  instalaEquipes();
  instalaChat();
  // Replaces Nuvem and Online as whole objects rather than merging them, so members added to the
  // earlier objects don't carry over.
  Object.assign(ganchos, {
    Nuvem,
    Online: { abrir, render, recorde, placarVelho, mandarPara, sairOnline },
    renderOnline,
  } satisfies Partial<typeof ganchos>);
  if (RQ_CONFIG.beta) ganchos.Beta = Beta;
  if (typeof document === "undefined") return;
  instalaContaNaPagina();
  instalaJanelaOnline();
  // Comes after instalaClube, which has by then registered its step in passosDoTique.
  instalaTique();
  instalaPresencaNaPagina();
}
