import { type Atributos, el, type Filho } from "../platform";

/** The top row of a table: what its columns show. */
export const cabecaDeTabela = (colunas: readonly Filho[], atributos: Atributos = {}): HTMLElement =>
  el(
    "thead",
    null,
    el(
      "tr",
      null,
      colunas.map((nome) => el("th", { ...atributos, scope: "col" }, nome)),
    ),
  );
