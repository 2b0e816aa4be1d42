import { temJanela, abrir, type ArgsJanela, modo } from "../../shell";
import { el, type Filho } from "../../platform";
import { ganchos } from "../../core";

/** A sentence under the controls. */
export const notaEcu = (...texto: Filho[]): HTMLElement => el("p", { class: "ecu-nota" }, texto);

export type DadoEcu = readonly [nome: string, valor: string, tom?: "ok" | "pe"];

/** Readings side by side. */
export const dadosEcu = (dados: readonly DadoEcu[]): HTMLElement =>
  el(
    "dl",
    { class: "ecu-dados" },
    dados.map(([nome, valor, tom]) =>
      el("div", null, el("dt", null, nome), el("dd", { class: tom ? tom + "-txt" : null }, valor)),
    ),
  );

export const botaoEcu = (
  texto: string,
  onclick: () => void,
  /** Pressed or not; may be used; the page's main action. */
  mais: { ligado?: boolean; serve?: boolean; pri?: boolean } = {},
): HTMLElement =>
  el(
    "button",
    {
      class: mais.pri ? "btn pri" : "btn",
      type: "button",
      disabled: mais.serve === false,
      "aria-pressed": mais.ligado === undefined ? null : String(mais.ligado),
      onclick,
    },
    texto,
  );

export const filaEcu = (...botoes: Filho[]): HTMLElement => el("div", { class: "fila ecu-fila" }, botoes);

/** Leads to another window of the hub: not offered where there is none, nor from behind the wheel. */
export const botaoJanela = (texto: string, janela: string, args?: ArgsJanela, pri = false): HTMLElement | null =>
  temJanela(janela) && !(modo === "corrida" && ganchos.estadoCorrida?.()?.livre)
    ? botaoEcu(texto, () => abrir(janela, args), { pri })
    : null;

/** Plain text and the button that goes with it, such as a way out. */
export const linhaAviso = (tipo: "" | "al", ...conteudo: Filho[]): HTMLElement =>
  el("div", { class: "aviso " + tipo }, conteudo);
