import { caixaConv } from "../../catalogue";
import { el } from "../../platform";
import { buildOf, condDe } from "../../save";
import { barraCond } from "../../shell";

const item = (nome: string, cond: number): HTMLElement =>
  el("span", { class: "cond-item" }, nome, barraCond(cond), el("b", { class: "num" }, `${Math.round(cond)}%`));

/** Tyres and clutch as the run left them; an automatic has only its gearbox to wear. */
export const condicaoDoCarro = (car: string): HTMLElement =>
  el(
    "div",
    { class: "fila condicao" },
    item("Pneu", condDe(car, "pneu")),
    caixaConv(buildOf(car)) ? item("Câmbio", condDe(car, "caixa")) : item("Embreagem", condDe(car, "emb")),
  );
