import { ganchos } from "../../core";
import { cardsCBA } from "./series-cards";
import { etapaPassada } from "./stage-races";
import { etapaCat, renderEtapa } from "./stage-window";
import { listaResultado } from "./street-list/challenge";
import { cardsLista } from "./street-list/list-cards";

export function instalaNacional(): void {
  Object.assign(ganchos, {
    cardsCBA,
    cardsLista,
    etapaCat,
    etapaPassada,
    listaResultado,
    renderEtapa,
  } satisfies Partial<typeof ganchos>);
}
