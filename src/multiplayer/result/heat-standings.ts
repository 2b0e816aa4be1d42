/*
 * Builds the ordered list of a heat's standings. Rows keep the order of the list passed in, so
 * sorting is the caller's job; the player's own row and the winner's get a class each.
 */
import { fmt3, ganchos } from "../../core";
import { el } from "../../platform";
import type { NaLista } from "../live/state";
import { motivoSemSoma, soma } from "./sum-line";

function quanto({ fim, saiu }: NaLista): string {
  if (!fim) return saiu ? "saiu" : "sem resultado";
  // The times are read only when motivoSemSoma gives no reason, as the right side of ?? isn't
  // evaluated otherwise.
  return motivoSemSoma(fim) ?? `${fmt3(fim.rt!)} + ${fmt3(fim.et!)} = ${soma(fim)} s`;
}

/** The standings of a heat; the first one won it, unless two share the top. */
export function placarRodada(lista: readonly NaLista[], eu: string, vencedor: string | null, id = ""): HTMLElement {
  return el(
    "ol",
    { class: "placar-rodada", ...(id && { id }) },
    lista.map((l) =>
      el(
        "li",
        { class: [l.id === eu && "eu", l.id === vencedor && "venceu"].filter(Boolean).join(" ") },
        el("b", null, l.pos ? `${l.pos}º` : "—"),
        el("span", { translate: "no" }, ganchos.Equipes?.tagDe(l.id), `${l.apelido} #${l.numero}`),
        el("span", { class: "num" }, quanto(l)),
      ),
    ),
  );
}
