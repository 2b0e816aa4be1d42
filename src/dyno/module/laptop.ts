import { el, type Filho } from "../../platform";
import { linha } from "../../core";

/** Model code under the logo, by module. */
const CODIGO: Readonly<Record<string, string>> = { m1: "R1", m2: "R2 PRO", m3: "R3 RACE" };

export const codigoModulo = (ecu: string): string => linha(CODIGO, ecu) ?? "";

/** The maker's mark and name; never translated. */
export const logoRontech = (): HTMLElement =>
  el(
    "span",
    { class: "rontech", translate: "no" },
    el("i", null, el("i"), el("i"), el("i")),
    el("b", null, "RON", el("em", null, "TECH")),
  );

/** The laptop that the module is programmed with. */
export const notebookModulo = (conteudo: Filho, ecu: string): HTMLElement =>
  el(
    "div",
    { class: "ecu-note" },
    el("div", { class: "ecu-note-tela" }, conteudo),
    el(
      "div",
      { class: "ecu-note-pe", "aria-hidden": "true" },
      logoRontech(),
      el("span", { translate: "no" }, codigoModulo(ecu)),
    ),
  );
