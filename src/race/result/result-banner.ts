import { el, type Race } from "../../core";
import { renderUI } from "../../shell";
import { race } from "../state";

/** The banner gives way to the result after this, ms. */
const FICA = 1900;

export interface Faixa {
  titulo: string;
  texto: string;
  tipo: "boa" | "ruim" | "neutra";
  /** Money won, counted up. */
  valor?: number;
}

/** Puts a banner before the result of a race: a tap or a moment takes it away. */
export function poeFaixa(R: Race, { titulo, texto, tipo, valor = 0 }: Faixa): void {
  const tira = (): void => {
    if (race !== R || R.faixa !== faixa) return;
    R.faixa = null;
    renderUI();
  };
  const faixa = el(
    "div",
    { class: `faixa-fim ${tipo}`, role: "status", onclick: tira },
    el("b", null, titulo),
    texto && el("span", null, texto),
    valor > 0 && el("em", { class: "conta", "data-ate": valor }, "+ R$ 0"),
  );
  R.faixa = faixa;
  setTimeout(tira, FICA);
}
