import { $, el } from "../../platform";
import { S, brl } from "../../core";

/** The money shown last: a change flashes. */
let dinAnt: number | null = null;

const PISCA_MS = 700;

/** Flashes the cash figure when the money changed since it was shown last. */
export function piscaCaixa(o: { cresce: boolean }): void {
  const antes = dinAnt;
  dinAnt = S.money;
  const caixa = $("#s-din");
  if (!caixa || antes === null || antes === S.money) return;
  const normal = getComputedStyle(caixa).color;
  const cor = S.money > antes ? "#7dffc4" : "#ff7b70";
  caixa.animate(
    [
      { color: cor, transform: o.cresce ? "scale(1.15)" : "none" },
      { color: normal, transform: "none" },
    ],
    PISCA_MS,
  );
}

/** After every save: day and cash in place, without a rebuild. */
export function atualizaHud(): void {
  const caixa = $("#s-din");
  if (caixa) {
    caixa.textContent = brl(S.money);
    piscaCaixa({ cresce: false });
  }
  const dia = $("#s-dia");
  if (dia) dia.textContent = String(S.dia);
}

const dado = (nome: string, id: string, valor: string | number): HTMLElement =>
  el("div", { class: "dado" }, el("small", null, nome), el("b", { id, class: "num" }, valor));

export const blocoDeEstado = (...mais: (HTMLElement | null | undefined)[]): HTMLElement =>
  el("div", { class: "estado painel" }, dado("Dia", "s-dia", S.dia), dado("Caixa", "s-din", brl(S.money)), mais);
