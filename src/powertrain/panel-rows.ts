import { el, type Filho } from "../platform";

/** Danger, attention, good, information; "" is neutral. */
export type Nivel = "pe" | "al" | "ok" | "tb" | "";

/** A warning in plain text: what it is about, how much it matters, the words. */
export type Linha = readonly [rotulo: string, nivel: Nivel, texto: string];

/** What it is about on a chip, then the words. */
export const linhaDeAviso = (rotulo: string, nivel: Nivel, ...conteudo: Filho[]): HTMLElement =>
  el(
    "div",
    { class: `aviso ${nivel}`.trim() },
    el("span", { class: `chip ${nivel}`.trim() }, rotulo),
    el("span", null, conteudo),
  );

/** A quiet explanation. */
export const paragrafo = (...texto: Filho[]): HTMLElement => el("p", { class: "mut", style: { margin: "0" } }, texto);

/** One box of a workshop panel. */
export const caixaDePainel = (titulo: string, ...filhos: Filho[]): HTMLElement =>
  el("section", { class: "caixa" }, titulo && el("h3", null, titulo), el("div", { class: "pilha" }, filhos));

/** A heading inside a box. */
export const subtitulo = (texto: string): HTMLElement => el("b", null, texto);
