import { el } from "../../platform";
import type { Corrida } from "../../core";
import { UI } from "../../shell";
import { corrida } from "../state";

/** The race whose place was on the screen last. */
let vista: Corrida | null = null;

const ESCONDE = "sem-lugar";

let aviso: HTMLElement | null = null;

/** While the place of a race is painted the last picture stays on the screen: nothing to drive with lies over it. */
export function escondeAteAVista(): void {
  if (corrida === vista) return;
  for (const e of UI.children) e.classList.add(ESCONDE);
  aviso = el("p", { class: "pintando painel", role: "status" }, "Carregando…");
  UI.append(aviso);
}

/** The place has been drawn. */
export function chegouAVista(): void {
  if (corrida === vista) return;
  vista = corrida;
  aviso?.remove();
  aviso = null;
  for (const e of UI.children) e.classList.remove(ESCONDE);
}
