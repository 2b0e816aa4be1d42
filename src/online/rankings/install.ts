/*
 * Ties the rankings to the rest of the window: the tab, the profile block, the way in from the
 * race tab, and the prizes on the tick. A published run discards the times; a change of account
 * also discards races, scoreboard and prizes.
 */
import { fill } from "../../platform";
import { blocosDoPerfil } from "../account_tab/profile-view";
import { BLOCO_DOS_PILOTOS } from "../race_tab/race-tab";
import { aoPublicar } from "../runs/publish";
import { aoTrocarConta, passosDoTique } from "../tick";
import { temJogo } from "../window/drivers-times";
import { ABAS } from "../window/tabs";
import { abreRachas } from "./modes";
import { conferePremios, esquecePremios, mostraPremios } from "./prizes";
import { esqueceRachas } from "./races";
import { vistaRachas } from "./races-view";
import { blocoDoPlacar, esquecePlacar } from "./scoreboard";
import { esqueceRanking, RK } from "./times";
import { vistaTempos } from "./times-view";

export function instalaRankings(): void {
  ABAS.ranking = {
    rotulo: () => "Ranking",
    desenha: (onde) => {
      // Set on every drawing, since the same element serves both modes and would keep the class.
      onde.classList.toggle("rk-duas", RK.modo === "rachas");
      fill(onde, RK.modo === "rachas" ? vistaRachas() : vistaTempos());
    },
  };
  blocosDoPerfil.push(blocoDoPlacar);
  BLOCO_DOS_PILOTOS.abrirRachas = abreRachas;
  aoPublicar.push(esqueceRanking);
  aoTrocarConta.push(esqueceRanking, esqueceRachas, esquecePlacar, esquecePremios);
  passosDoTique.premios = ({ agora, entrou }) => {
    if (!entrou || !temJogo()) return;
    void conferePremios(agora);
    // Also called without a fresh answer: prizes taken during a race wait until the player can be
    // told.
    mostraPremios();
  };
}
