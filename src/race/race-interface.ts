import { UI } from "../shell";
import { contaDinheiro } from "./money-counter";
import { race } from "./state";

/** Fills the emptied interface layer. */
export function renderCorridaUI(): void {
  if (race?.fase !== "fim") return;
  const { faixa, resultado } = race;
  if (faixa) {
    UI.append(faixa);
    contaDinheiro(faixa);
  } else if (resultado) UI.append(resultado);
}
