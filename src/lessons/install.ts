/*
 * Connects the lessons to the rest of the game: it runs the installers for jobs and defeats, then
 * adds the guide, hint and track lesson functions to the shared hook table.
 */
import { ganchos } from "../core";
import { instalaServicos } from "./client-jobs/install";
import { alvoGuia, irAMissao, irAoPasso, proximoPasso } from "./next-step/guide";
import { preparaPasso } from "./next-step/prepared-step";
import { renderGuia } from "./guide/guide-window";
import { dicaNaTela, ensina, esqueceDicas } from "./hints/hint-queue";
import { dicasPuxada } from "./hints/pull-hints";
import { dicasDaTela } from "./hints/screen-hints";
import { instalaDerrotas } from "./post-race/defeats";
import { aulaTick } from "./track-lesson/lesson-banner";
import { aulaFim, depoisDaAula, entrarAula } from "./track-lesson/lesson-race";

export function instalaAulas(): void {
  instalaServicos();
  instalaDerrotas();
  // Object.assign replaces a hook of the same name that is already there, so whichever installer
  // runs last wins.
  Object.assign(ganchos, {
    aulaFim,
    aulaTick,
    alvoGuia,
    depoisDaAula,
    irAMissao,
    irAoPasso,
    proximoPasso,
    preparaPasso,
    dicaNaTela,
    dicasDaTela,
    dicasPuxada,
    ensina,
    entrarAula,
    esqueceDicas,
    renderGuia,
  } satisfies Partial<typeof ganchos>);
}
