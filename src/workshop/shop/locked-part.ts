import type { Peca } from "../../catalogue";
import { el } from "../../platform";
import { ganchos, brl } from "../../core";

/** Releases a part ahead of the garage level; where that can't be done yet the price stands there, out of reach. */
export function botaoLiberar(cat: string, peca: Peca): HTMLElement {
  const { diamantesLiberar, liberarComDiamantes } = ganchos;
  if (!diamantesLiberar || !liberarComDiamantes)
    return el("button", { class: "btn", type: "button", disabled: true }, brl(peca.preco));
  return el(
    "button",
    { class: "btn", type: "button", onclick: () => liberarComDiamantes(cat, peca) },
    `Liberar 💎 ${diamantesLiberar(peca)}`,
  );
}
