/*
 * Has the day's board generated, then appends an empty cork panel.
 */
import { el } from "../shell";
import { gerarQuadro } from "./daily-board";

/** The event board. */
export function renderQuadro(corpo: HTMLElement): void {
  gerarQuadro();
  corpo.append(el("div", { class: "cortica" }));
}
