/*
 * Draws the trophy shelf as one card for each saved trophy, or a hint when there are none. The
 * online championship hook may append its own part at the end.
 */
import { el } from "../../platform";
import { ganchos, brl } from "../../core";
import { gcSave, type TrofeuGc } from "./season-record";
import { nomeCatGc } from "./season-tables";

function trofeu({ ano, titulo, cat, pos, premio, dia, tudo }: TrofeuGc): HTMLElement {
  // Absent details turn falsy and are filtered out before joining: year 2, day 40 and a premio of
  // 0 give "Ano 2 · dia 40".
  const quando = [`Ano ${ano}`, `dia ${dia}`, premio && brl(premio), tudo === "ganhou" && "tudo ou nada vencido"];
  return el(
    "article",
    { class: "cartao gc-trofeu" },
    el("span", { class: `gc-lugar l${pos}` }, `${pos}º`),
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, `${titulo} · ${nomeCatGc(cat)}`),
      el("small", null, quando.filter(Boolean).join(" · ")),
    ),
  );
}

/** The player's shelf, the newest first. */
export function vistaTrofeusGc(): HTMLElement {
  // This is the saved array itself, and reverse works in place, hence the copy before it is turned
  // round below.
  const { trofeus } = gcSave()!;
  return el(
    "div",
    { class: "pilha" },
    el("h3", null, "Sua estante"),
    trofeus.length
      ? el("div", { class: "grade gc-estante" }, [...trofeus].reverse().map(trofeu))
      : el("p", { class: "mut" }, "Nenhum troféu ainda. Pódio em qualquer evento dos campeonatos vai para a estante."),
    ganchos.CampOnline?.trofeus(),
  );
}
