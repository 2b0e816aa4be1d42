import { el, type Filho } from "../../platform";
import { toast } from "../../shell";

/** A toast is gone by then, ms. */
const DE_NOVO = 3000;

/** Says what is being worked out until the call that it gives back. */
export function avisaEnquanto(texto: string): () => void {
  toast(texto);
  const sinal = setInterval(() => toast(texto), DE_NOVO);
  return () => clearInterval(sinal);
}

/** "tb" is the accent. */
export type TomDoChip = "ok" | "al" | "pe" | "tb" | "";

export const chipGc = (texto: string, tom: TomDoChip = ""): HTMLElement =>
  el("span", { class: `chip ${tom}`.trim() }, texto);

/** A chip, and what it has to say. */
export const aviso_ = (chip: string, tom: TomDoChip, texto: string, ...mais: Filho[]): HTMLElement =>
  el(
    "div",
    { class: "aviso gc-aviso" },
    chipGc(chip, tom),
    el("div", { class: "linha-txt" }, texto && el("span", null, texto), mais),
  );

export const botaoGc = (texto: string, aoTocar: () => void, o: { id?: string; pri?: boolean; off?: boolean } = {}) =>
  el(
    "button",
    { id: o.id, class: o.pri ? "btn pri" : "btn", type: "button", disabled: !!o.off, onclick: aoTocar },
    texto,
  );
