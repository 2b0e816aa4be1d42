import { el } from "../../platform";
import { ganchos } from "../../core";
import { janela, modalAberto, modo, refresh } from "../../shell";
import { type AlvoEcu, ecuAtivo, poeEcuPag } from "./module-state";

/** A held key repeats after the first of these, then at the second, ms. */
export const ESPERA_ECU = 420;
export const REPETE_ECU = 150;

/** The click that belongs to a release comes within this time, ms. */
const CLIQUE_MS = 400;

const noHub = (): boolean => modo === "hub" && janela === "modulo";

export function voltaAoMenu(): void {
  poeEcuPag("home");
  ganchos.somUi?.("mover");
  refresh();
}

/** Steps at the press, then for as long as it is held in the module's own window. */
function seguraTecla(tecla: HTMLElement, d: 1 | -1): void {
  let soltaEm = -Infinity;
  tecla.addEventListener("pointerdown", (e) => {
    if (e.button !== 0 || !ecuAtivo) return;
    let repete = 0;
    const para = (): void => {
      clearTimeout(espera);
      clearInterval(repete);
    };
    const passo = (): void => {
      if (ecuAtivo && noHub()) ecuAtivo.mexe(d);
      else para();
    };
    const espera = window.setTimeout(() => {
      repete = window.setInterval(passo, REPETE_ECU);
    }, ESPERA_ECU);
    const solta = (ev: Event): void => {
      if (ev instanceof PointerEvent && ev.pointerId !== e.pointerId) return;
      para();
      for (const nome of FIM) window.removeEventListener(nome, solta);
      soltaEm = performance.now();
    };
    for (const nome of FIM) window.addEventListener(nome, solta);
    ecuAtivo.mexe(d);
  });
  // Keyboards and screen readers click without a press.
  tecla.addEventListener("click", () => {
    if (performance.now() - soltaEm > CLIQUE_MS) ecuAtivo?.mexe(d);
  });
}

const FIM = ["pointerup", "pointercancel", "blur"] as const;

/** The keys beside the module's screen, and between them the value that they change. */
export function botoesFt(lado: HTMLElement, ativo: boolean): void {
  const alvo = ativo ? ecuAtivo : null;
  const tecla = (texto: string, cls: string, serve: boolean, rotulo?: string): HTMLElement =>
    el("button", { class: "btn ecu-tecla " + cls, type: "button", disabled: !serve, "aria-label": rotulo }, texto);
  const faz = (t: HTMLElement, fn: (a: AlvoEcu) => void): HTMLElement => {
    t.addEventListener("click", () => ecuAtivo && fn(ecuAtivo));
    return t;
  };
  // Behind the wheel the space bar is the clutch: it must not press the key that the mouse used last.
  lado.addEventListener("mousedown", (e) => e.preventDefault());
  const mais = tecla("+", "mais", !!alvo, "Aumentar");
  const menos = tecla("−", "menos", !!alvo, "Diminuir");
  seguraTecla(mais, 1);
  seguraTecla(menos, -1);
  const menu = tecla("MENU", "menu", true);
  menu.addEventListener("click", voltaAoMenu);
  lado.append(
    mais,
    menos,
    faz(tecla("◀", "esq", !!alvo, "Anterior"), (a) => a.anda(-1)),
    faz(tecla("▶", "dir", !!alvo, "Próximo"), (a) => a.anda(1)),
    faz(tecla("TUDO +", "tudo-mais", !!alvo?.tudo), (a) => a.tudo?.(1)),
    faz(tecla("TUDO −", "tudo-menos", !!alvo?.tudo), (a) => a.tudo?.(-1)),
    menu,
    el("output", { class: "ecu-visor" }),
  );
}

/** Writes the marked value between the keys of the editor that `de` belongs to. */
export function mostraNoVisor(de: Element, valor: string, nome: string): void {
  const visor = de.closest(".ecu-ap")?.querySelector(".ecu-visor");
  visor?.replaceChildren(el("b", null, valor), el("small", null, nome));
}

const TECLAS: Readonly<Record<string, (a: AlvoEcu) => void>> = {
  ArrowUp: (a) => a.mexe(1),
  "+": (a) => a.mexe(1),
  ArrowDown: (a) => a.mexe(-1),
  "-": (a) => a.mexe(-1),
  ArrowLeft: (a) => a.anda(-1),
  ArrowRight: (a) => a.anda(1),
};

const escreve = (e: EventTarget | null): boolean =>
  e instanceof Element && e.closest("input, textarea, select, [contenteditable]") !== null;

function teclado(e: KeyboardEvent): void {
  if (!ecuAtivo || !noHub() || modalAberto() || escreve(document.activeElement)) return;
  if (!Object.hasOwn(TECLAS, e.key)) return;
  e.preventDefault();
  TECLAS[e.key](ecuAtivo);
}

export const instalaTeclasEcu = (): void => window.addEventListener("keydown", teclado);
