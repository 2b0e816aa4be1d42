import { $, el } from "../../platform";
import { ESTADO, ligado } from "../account/cloud-state";

/** Drivers who are online, the player among them; null until a count has come. */
let pilotosOnline: number | null = null;

function texto(): string {
  if (!ESTADO.usuario) return ligado() ? "Entre para ver quem está online" : "Online desligado";
  return pilotosOnline === null ? "Conectando…" : `${pilotosOnline} online`;
}

export const chipN = (): HTMLElement =>
  el("span", { id: "onl-n", class: ESTADO.usuario && pilotosOnline !== null ? "onl-n ok-txt" : "onl-n mut" }, texto());

/** The count on the screen follows. */
export const atualizaN = (): void => $("#onl-n")?.replaceWith(chipN());

export function poePilotosOnline(n: number | null): void {
  if (n === pilotosOnline) return;
  pilotosOnline = n;
  atualizaN();
}
