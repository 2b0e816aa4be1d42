import { condDe } from "../../save";
import { el } from "../../core";
import { barraCond } from "../../shell";

const item = (nome: string, cond: number): HTMLElement =>
  el("span", { class: "cond-item" }, nome, barraCond(cond), el("b", { class: "num" }, `${Math.round(cond)}%`));

/** Tyres and clutch as the run left them. */
export const condicaoDoCarro = (car: string): HTMLElement =>
  el("div", { class: "fila condicao" }, item("Pneu", condDe(car, "pneu")), item("Embreagem", condDe(car, "emb")));
