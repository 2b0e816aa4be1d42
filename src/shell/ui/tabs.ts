import { type Atributos, el, type Filho } from "../../platform/canvas/elements";

/** The tabs over a window's content. The caller redraws to move the mark. */
export const barraDeAbas = <T>(
  abas: readonly (readonly [aba: T, rotulo: Filho])[],
  atual: T,
  escolhe: (aba: T) => void,
  atributos: Atributos = {},
): HTMLElement =>
  el(
    "div",
    { class: "abas", role: "tablist", ...atributos },
    abas.map(([aba, rotulo]) =>
      el(
        "button",
        { type: "button", role: "tab", "aria-selected": String(aba === atual), onclick: () => escolhe(aba) },
        rotulo,
      ),
    ),
  );
