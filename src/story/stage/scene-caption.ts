import { $, el } from "../../platform";
import { UI } from "../../shell";

let texto = "";

/** The element that carries the caption; empty it shows nothing. */
export const letreiro = (): HTMLElement =>
  el("div", { class: texto ? "letreiro pronto" : "letreiro", "aria-live": "polite" }, texto);

/** Shows a large text over the whole scene, fading in unless it is to stand there at once; without a text, none. */
export function letreiroCena(t?: string | null, instantaneo = false): void {
  texto = t ?? "";
  const linha = UI && $(".letreiro", UI);
  if (!linha) return;
  linha.textContent = texto;
  linha.className = "letreiro";
  if (!texto) return;
  // Reading its size lays it out unseen: the fading starts from there.
  void linha.offsetWidth;
  linha.classList.add(instantaneo ? "pronto" : "entra");
}
