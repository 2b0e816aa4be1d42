/*
 * Builds the switch between the player's own car and the customer's on the workshop bench. The
 * choice lives in S.bancada, shared with other code.
 */
import { CARS } from "../../catalogue";
import { el } from "../../platform";
import { S } from "../../core";
import { comSentido } from "../../i18n";
import { salvar } from "../../save";
import { refresh, segmentado } from "../../shell";
import { nomeDoCliente } from "./client-jobs";

/** Whose car the screens of the workshop work on; null without a customer's car. */
export function blocoBancada(): HTMLElement | null {
  const c = S?.cliente;
  if (!c) return null;
  // The choice is set before saving and redrawing, so both work with the new value.
  const escolhe = (qual: "meu" | "cliente"): void => {
    S.bancada = qual;
    salvar();
    refresh();
  };
  return el(
    "div",
    { class: "fila bancada" },
    el("span", { class: "mut" }, "Na bancada"),
    segmentado(
      [
        ["meu", comSentido("Seu {0} (carro)").replace("{0}", CARS[S.cur].nome)],
        ["cliente", nomeDoCliente(c)],
      ] as const,
      S.bancada,
      escolhe,
    ),
  );
}
