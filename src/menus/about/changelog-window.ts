/*
 * Builds the window with the latest notes and hands it to modal. The notes come already trimmed by
 * devlogDaLoja; one is chosen as current and drawn open, the rest become folded details. With no
 * notes at all, the short NOVIDADES paragraphs take their place.
 */
import { txtCarros } from "../../catalogue";
import { el } from "../../platform";
import { VERSAO } from "../../core";
import { modal } from "../../shell";
import { devlogDaLoja } from "./change-notes";
import { notasDe, topoDaNota } from "./note-lists";
import { NOVIDADES } from "./short-notes";
import type { NotaDaVersao } from "./versions/record";

/**
 * Cuts the list after the store filter, so dropped notes do not use up places.
 */
const NA_JANELA = 12;

function caixaDaNota(nota: NotaDaVersao, atual: boolean): HTMLElement {
  const topo = topoDaNota(nota, atual && " (atual)");
  if (atual) return el("section", { class: "caixa sobre-atual" }, topo, el("h3", null, nota.tit), notasDe(nota));
  return el(
    "details",
    { class: "dobra" },
    el("summary", null, el("span", { class: "linha-txt" }, topo, el("small", null, nota.tit))),
    notasDe(nota),
  );
}

/** The last versions: the running one open, the older ones folded. */
export function modalChangelog(): void {
  const notas = devlogDaLoja().slice(0, NA_JANELA);
  // Falls back to the newest note when none of the twelve carries VERSAO. The boxes below compare
  // by object identity, so this must come from the same array: semLoja makes new objects on each
  // call.
  const atual = notas.find(({ v }) => v === VERSAO) ?? notas[0];
  // NOVIDADES does not go through notasDe, so its car placeholders are resolved here with
  // txtCarros.
  const caixas = notas.length
    ? notas.map((nota) => caixaDaNota(nota, nota === atual))
    : NOVIDADES.map(([v, txt]) => el("section", { class: "caixa" }, el("b", null, v), el("p", null, txtCarros(txt))));
  modal(`Ronquel BR · ${VERSAO}`, el("div", { class: "pilha sobre-notas" }, caixas), [{ t: "Fechar", pri: true }]);
}
