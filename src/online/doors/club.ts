import { CHAO_DO_CLUBE, DEGRAUS_DO_CLUBE } from "../../city";
import { ganchos } from "../../core";
import { el, type Estilo, type Filho } from "../../platform";
import { abrir, fecharJanela, JANELAS, telaDe } from "../../shell";
import { enquantoChega } from "./arrival";

const NOME_DO_CLUBE = "Clube 201 (modo online)";

/** The bar over the hall, with what it carries besides the name. */
export const barraDoClube = (mais: Filho): HTMLElement =>
  el(
    "header",
    { class: "onl-barra clube-barra" },
    el("h2", null, NOME_DO_CLUBE),
    el("small", { class: "mut" }, "O ponto de encontro de quem corre online. Cada porta leva a uma sala do clube."),
    mais,
    el("button", { class: "btn icone sai", type: "button", "aria-label": "Fechar", onclick: fecharJanela }, "✕"),
  );

/** Where floor and places begin and end in the window. */
export function alturas(): Estilo {
  const px = (y: number): string => `${Math.round(telaDe(0, y)[1])}px`;
  return { "--clube-chao": px(CHAO_DO_CLUBE), "--clube-fim": px(DEGRAUS_DO_CLUBE[1].fim + 1) };
}

export const salaoDoClube = (...miolo: Filho[]): HTMLElement =>
  el("section", { class: "clube", role: "dialog", "aria-label": NOME_DO_CLUBE, style: alturas() }, miolo);

function vazio(onde: HTMLElement): void {
  const espera = el(
    "div",
    { class: "aviso onl-aviso" },
    enquantoChega(() => ganchos.irAoClube!()),
  );
  onde.append(salaoDoClube(barraDoClube(null), el("div", { id: "clube-gente" }, espera)));
}

/** The building stands in every version of the game; what it offers depends on the server. */
export function instalaPortaDoClube(): void {
  ganchos.irAoClube = () => abrir("clube");
  JANELAS["clube"] = { tit: NOME_DO_CLUBE, render: vazio, propria: true };
}
