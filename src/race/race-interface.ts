/*
 * Puts into the interface layer what the live race's phase calls for: elements already stored on
 * the race at the end, an empty container before.
 */
import { el, UI } from "../shell";
import { uiLivre } from "./free-drive-interface";
import { contaDinheiro } from "./money-counter";
import { race } from "./state";

/** Fills the emptied interface layer. */
export function renderCorridaUI(): void {
  const R = race;
  if (!R) return;
  if (R.fase === "fim") {
    const { faixa, resultado } = R;
    // When both are set, only `faixa` is shown; with neither, nothing is appended.
    if (faixa) {
      UI.append(faixa);
      contaDinheiro(faixa);
    } else if (resultado) UI.append(resultado);
  } else UI.append(el("div", { class: "acoes-c" }));
  // Outside the phase choice, so it also runs at "fim".
  if (R.livre) uiLivre(R);
}
