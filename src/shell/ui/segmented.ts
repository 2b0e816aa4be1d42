import { ganchos } from "../../core";
import { el } from "../../platform/canvas/elements";

/** One choice out of a few. The caller redraws to move the mark. */
export function segmentado<T>(
  opcoes: readonly (readonly [valor: T, rotulo: string])[],
  atual: T,
  escolhe: (valor: T) => void,
): HTMLElement {
  return el(
    "div",
    { class: "seg", role: "group" },
    opcoes.map(([valor, rotulo]) =>
      el(
        "button",
        {
          type: "button",
          "aria-pressed": String(valor === atual),
          onclick: () => {
            ganchos.somUi?.("ok");
            escolhe(valor);
          },
        },
        rotulo,
      ),
    ),
  );
}
