import { $, el } from "../../platform/canvas/elements";
import { acomodaToasts } from "./toast-place";

/** "pe" failure, "ok" success, "al" warning; any other kind looks plain. */
export type TipoToast = "pe" | "ok" | "al" | "tb" | (string & {});

const NA_TELA = 2;
const VIDA_MS = 3200;

export function toast(texto: string | Element, tipo: TipoToast = ""): void {
  // Game rules also run without a page: in tests, tools and workers.
  const area = globalThis.document && $("#toasts");
  if (!area) return;
  const t = el("div", { class: ("toast " + tipo).trim() }, texto);
  area.append(t);
  while (area.children.length > NA_TELA) area.firstElementChild!.remove();
  setTimeout(() => t.remove(), VIDA_MS);
  acomodaToasts();
}
