import { modalAberto, modo } from "../../shell";

const OLHA_MS = 500;
const TENTATIVAS = 600;

/** What is on the screen bears a question, and being replaced by the title. */
const livre = (): boolean =>
  !["corrida", "cena", "novo"].includes(modo) && !modalAberto() && !document.getElementById("ota-troca");

/** Runs something as soon as no race, scene or dialog is in its way; after five minutes in any case. */
export function quandoLivre(fn: () => void, tentativas = TENTATIVAS): void {
  if (livre() || !tentativas) fn();
  else setTimeout(() => quandoLivre(fn, tentativas - 1), OLHA_MS);
}
