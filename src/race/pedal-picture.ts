import type { Tela } from "../core";
import { el } from "../shell";

/** A visible copy of a pedal's picture. */
export function _telaArte(arte: Tela, classe: string): HTMLCanvasElement {
  const tela = el("canvas", { class: classe, width: arte.width, height: arte.height, "aria-hidden": "true" });
  tela.getContext("2d")?.drawImage(arte, 0, 0);
  return tela;
}
