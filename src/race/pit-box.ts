import type { AbaBox } from "./types";

/** Opens the pit box. */
export function abrirBox(_aba: AbaBox = "pneu"): void {}

/** Closes it: a fresh lobby against the same rival. */
export function fecharBox(): void {}

/** The pit box window. */
export function painelBox(): HTMLElement {
  return document.createElement("section");
}
