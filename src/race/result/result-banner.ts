import { el } from "../../platform";
import type { Race } from "../../core";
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

/** Scraps of paper in the air, steps that spread them evenly over the width and over time, and the longest wait, s. */
const PAPEIS = 72;
const ESPALHA = [0.7549, 0.5698];
const ESPERA = 0.9;

const papeisNoAr = (): HTMLElement =>
  el(
    "div",
    { class: "papeis", "aria-hidden": "true" },
    Array.from({ length: PAPEIS }, (_, i) =>
      el("i", {
        style: { left: `${((i * ESPALHA[0]) % 1) * 100}%`, animationDelay: `${((i * ESPALHA[1]) % 1) * ESPERA}s` },
      }),
    ),
  );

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
    tipo === "boa" && papeisNoAr(),
    valor > 0 && el("em", { class: "conta", "data-ate": valor }, "+ R$ 0"),
  );
  R.faixa = faixa;
  setTimeout(tira, FICA);
}
