/*
 * Draws the shelf of online trophies from what CO holds and asks for a fresh list on the side. The
 * first drawing may therefore show the empty text until the answer redraws it.
 */
import { fmt3 } from "../../core";
import { el } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { CO, carregarTrofeus } from "./panel";
import { quando } from "./words";

/** The account's trophies; null while nobody is signed in. */
export function trofeus(): HTMLElement | null {
  // Also null when the server has no championships, so no load is started then.
  if (!ESTADO.usuario || CO.semMigracao) return null;
  // Runs after this drawing. The answer draws the shelf again and comes back here, but the 30 s
  // limit in carregarTrofeus ends the circle.
  setTimeout(() => void carregarTrofeus());
  return el(
    "div",
    { class: "pilha gco-trofeus" },
    el("h3", null, "Troféus online"),
    CO.trofeus?.length
      ? el(
          "div",
          { class: "grade gc-estante" },
          CO.trofeus.map((t) =>
            el(
              "article",
              { class: "cartao gc-trofeu" },
              el("span", { class: `gc-lugar l${t.pos}` }, `${t.pos}º`),
              el(
                "div",
                { class: "linha-txt" },
                el("b", null, t.titulo),
                el("small", null, t.et !== null && `${fmt3(t.et)} s na tomada · `, quando(t.em)),
              ),
              t.sigla && el("span", { class: "chip", translate: "no" }, t.sigla),
            ),
          ),
        )
      : el("p", { class: "mut" }, "Nenhum troféu online ainda. Campeão e vice de cada categoria ganham."),
  );
}
