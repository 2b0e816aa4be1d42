import { el, type Filho } from "../../platform";

/** Good, careful, bad; "" is neutral. */
export type Tom = "ok" | "al" | "pe" | "";

/** Notice of a workshop panel: what it is about, the words, and what can be done about it. */
export const caixa = (tom: Tom, titulo: string, texto: Filho, ...botoes: Filho[]): HTMLElement =>
  el(
    "div",
    { class: `aviso ${tom}` },
    el("div", { class: "linha-txt" }, el("b", { class: tom && `${tom}-txt` }, titulo), texto),
    botoes,
  );

export const botao = (texto: Filho, faz: () => void, mais: { pri?: boolean; id?: string; parado?: boolean } = {}) =>
  el(
    "button",
    { class: mais.pri ? "btn pri" : "btn", type: "button", id: mais.id, disabled: mais.parado, onclick: faz },
    texto,
  );

/** A quiet explanation. */
export const nota = (...texto: Filho[]): HTMLElement => el("p", { class: "mut" }, texto);
