/*
 * Lets the player mark parts in a list and sets them side by side in a table. The marks live in
 * the shared set ofComparar, not in the checkboxes, so each change there is followed by a redraw
 * that brings boxes and table into line. The fitted part joins the table without a mark.
 */
import { el, type Filho } from "../../platform";
import { ganchos, brl } from "../../core";
import type { ContextoOficina } from "../../powertrain";
import { type LinhaPeca, ofComparar } from "./part-rows";
import { textoGanho } from "./power-gain";

/**
 * Limits the marks, not the columns: three marked parts and an unmarked fitted one make four.
 */
const MAX = 3;

/** Marks a part for the comparison. */
export function marcaComparar({ p: { id } }: LinhaPeca, redesenha: () => void): HTMLElement {
  const marcada = ofComparar.has(id);
  return el(
    "label",
    { class: "marca", title: "Comparar (até 3)" },
    el("input", {
      type: "checkbox",
      checked: marcada,
      disabled: !marcada && ofComparar.size >= MAX,
      // delete returns false when the id wasn't in the set, and only then is it added: one line
      // toggles. The redraw also disables or frees the other boxes when the limit is reached or
      // left.
      onchange: () => {
        if (!ofComparar.delete(id)) ofComparar.add(id);
        redesenha();
      },
    }),
    "Comparar",
  );
}

/** The marked parts beside the fitted one; nothing while there is only one. */
export function blocoComparacao(
  { c, desenha }: { c: ContextoOficina; desenha: () => void },
  linhas: readonly LinhaPeca[],
): HTMLElement | null {
  const comparadas = linhas.filter(({ p, montada }) => montada || ofComparar.has(p.id));
  if (comparadas.length < 2) return null;
  // A refused part isn't put to the hook. It reads "a mesma", as does a missing hook or an empty
  // answer.
  const categoria = ({ cat, p, plano, recusa }: LinhaPeca): Filho =>
    (!recusa && ganchos.chipCatDepois?.(c.id, c.b, c.t, cat, p.id, plano)) || "a mesma";
  // One table row per entry: its heading and the function that fills the cell for each part.
  const fatos: [string, (linha: LinhaPeca) => Filho][] = [
    ["Ganho", (l) => (l.montada ? "atual" : textoGanho(l.ganho) || "—")],
    ["Categoria", (l) => (l.montada ? "a mesma" : categoria(l))],
    ["Preço", (l) => (l.montada ? "—" : brl(l.custo))],
    ["Nível", (l) => (l.trancada ? "falta nível" : "liberada")],
  ];
  return el(
    "div",
    { class: "comparacao" },
    el(
      "div",
      { class: "fila" },
      el("b", { class: "espaco" }, `Comparando ${comparadas.length}`),
      el(
        "button",
        {
          class: "btn",
          type: "button",
          onclick: () => {
            ofComparar.clear();
            desenha();
          },
        },
        "Limpar",
      ),
    ),
    el(
      "table",
      { class: "tabela" },
      el(
        "tr",
        null,
        el("th"),
        comparadas.map(({ p, montada }) => el("th", null, p.nome, montada && " (instalada)")),
      ),
      fatos.map(([nome, fato]) =>
        el(
          "tr",
          null,
          el("th", null, nome),
          comparadas.map((linha) => el("td", null, fato(linha))),
        ),
      ),
    ),
  );
}
