/*
 * Puts the national stage's functions and the street list's result on `ganchos`, replacing
 * whatever those hooks held.
 */
import { ganchos } from "../../core";
import { etapaPassada } from "./stage-races";
import { etapaCat, renderEtapa } from "./stage-window";
import { listaResultado } from "./street-list/challenge";

export function instalaNacional(): void {
  Object.assign(ganchos, {
    etapaCat,
    etapaPassada,
    listaResultado,
    renderEtapa,
  } satisfies Partial<typeof ganchos>);
}
