import { el, type Filho } from "../../platform/canvas/elements";

/** Quiet words that a phone on its side cuts to one line until they are tapped. */
export function textoCurto(...texto: Filho[]): HTMLElement {
  const p = el("p", { class: "mut curto", onclick: () => p.classList.toggle("aberto") }, texto);
  return p;
}
