/*
 * Builds a row of toggle buttons, one per level, above a description that follows the pressed one.
 */
import { ganchos } from "../../core";
import { el } from "../../platform";
import { type ChaveDif, DIFICULDADES, ORDEM_DIF } from "../../rules";

/** The choice of the level, with what it means. It stays as it was when `aoMudar` gives false. */
export function seletorDificuldade(atual: string, aoMudar: (chave: ChaveDif) => unknown): HTMLElement {
  const desc = el("p", { class: "mut", role: "status" });
  const marca = (chave: string): void => {
    for (const [i, k] of ORDEM_DIF.entries()) botoes[i].setAttribute("aria-pressed", String(k === chave));
    desc.textContent = Object.hasOwn(DIFICULDADES, chave) ? DIFICULDADES[chave as ChaveDif].desc : "";
  };
  const botoes = ORDEM_DIF.map((k) =>
    el(
      "button",
      {
        type: "button",
        onclick: () => {
          ganchos.somUi?.("mover");
          // Only a strict false refuses the choice: a callback that returns nothing still moves
          // the mark.
          if (aoMudar(k) !== false) marca(k);
        },
      },
      DIFICULDADES[k].nome,
    ),
  );
  // Has to come after `botoes` is filled, since `marca` indexes it; an unknown level presses no
  // button and empties the text.
  marca(atual);
  return el(
    "div",
    { class: "dificuldade" },
    el("div", { class: "seg", role: "group", "aria-label": "Dificuldade" }, botoes),
    desc,
  );
}
