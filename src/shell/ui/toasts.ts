import { $, el } from "../../platform/canvas/elements";
import { acomodaToasts } from "./toast-place";

/** "pe" failure, "ok" success, "al" warning; any other kind looks plain. */
export type TipoToast = "pe" | "ok" | "al" | "tb" | (string & {});

const NA_TELA = 2;
const VIDA_MS = 3200;

/** The banner after a race, and how often what waits for its end looks for it, ms. */
const FAIXA = ".faixa-fim";
const OLHA_MS = 200;

/** Nobody reads two things at once: what is said over the banner of a race waits until that has gone. */
const fila: (() => void)[] = [];

function solta(): void {
  if ($(FAIXA)) {
    setTimeout(solta, OLHA_MS);
    return;
  }
  fila.shift()!();
  // Each of them is seen, however many there are.
  if (fila.length) setTimeout(solta, VIDA_MS / NA_TELA);
}

export function toast(texto: string | Element, tipo: TipoToast = ""): void {
  // Game rules also run without a page: in tests, tools and workers.
  const area = globalThis.document && $("#toasts");
  if (!area) return;
  const t = el("div", { class: ("toast " + tipo).trim() }, texto);
  let some: ReturnType<typeof setTimeout>;
  const mostra = (): void => {
    area.append(t);
    while (area.children.length > NA_TELA) area.firstElementChild!.remove();
    some = setTimeout(() => t.remove(), VIDA_MS);
    acomodaToasts();
  };
  mostra();
  // The banner of a run comes right after what the run brought was said.
  queueMicrotask(() => {
    if (!$(FAIXA)) return;
    clearTimeout(some);
    t.remove();
    if (fila.push(mostra) === 1) setTimeout(solta, OLHA_MS);
  });
}
