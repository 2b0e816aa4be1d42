/*
 * Keeps at most one floating editor in `modExp`. Opening attaches the window, draws the editor
 * inside and lets it grow from the control's rectangle. Closing first marks it, then shrinks it,
 * and only at the end removes it and calls `aoFechar`. A window that is shrinking already counts
 * as closed, so another can be opened meanwhile.
 */
import { el } from "../../platform";
import { ganchos } from "../../core";
import { UI } from "../../shell";
import { renderModulo } from "./editor";

/** The editor as a window over a scene that goes on. */
interface JanelaExp {
  el: HTMLElement;
  corpo: HTMLElement;
  /** Where it grows from and shrinks to. */
  origem: DOMRect | null;
  aoFechar: (() => void) | null;
  fechando?: true;
}

const ABRE = { duration: 220, easing: "cubic-bezier(0.2, 0.8, 0.25, 1)" };
const FECHA = { duration: 160, easing: "ease-in" };
/**
 * Keeps a tiny origin from flattening the window: 24 px over 800 px would be 0.03 and becomes
 * 0.05.
 */
const ESCALA_MIN = 0.05;

const ROLAM = ".ecu, .jan-corpo";

let modExp: JanelaExp | null = null;

export const moduloExpAberto = (): boolean => !!modExp?.el.isConnected && !modExp.fechando;

const semMovimento = (): boolean => matchMedia("(prefers-reduced-motion: reduce)").matches;

/** The window squeezed into the rectangle; nothing when it has no size. */
function naOrigem(janela: HTMLElement, origem: DOMRect, opacity: number): Keyframe | null {
  const f = janela.getBoundingClientRect();
  if (!f.width || !f.height) return null;
  const ex = Math.max(ESCALA_MIN, origem.width / f.width);
  const ey = Math.max(ESCALA_MIN, origem.height / f.height);
  // With the transform origin at the top left corner, the translation brings the two corners
  // together. It stands before the scale so that its pixels aren't scaled too.
  const vai = `translate(${origem.left - f.left}px, ${origem.top - f.top}px) scale(${ex}, ${ey})`;
  return { transformOrigin: "0 0", transform: vai, opacity };
}

const NO_LUGAR: Keyframe = { transformOrigin: "0 0", transform: "none", opacity: 1 };

/**
 * Null means that no animation runs and no finish event will come, so the caller has to complete
 * the work itself.
 */
function anima(janela: HTMLElement, quadros: Keyframe[], o: KeyframeAnimationOptions): Animation | null {
  return typeof janela.animate === "function" && !semMovimento() ? janela.animate(quadros, o) : null;
}

/** Opens the editor over the scene, growing from the control that asked for it; an open one stays as it is. */
export function abreModuloExp(
  origem: DOMRect | null,
  aoFechar: (() => void) | null,
  o: { semAnimacao?: boolean } = {},
): HTMLElement {
  // The new `origem` and `aoFechar` are ignored here; the open window keeps those it was opened
  // with.
  if (modExp && moduloExpAberto()) return modExp.el;
  modExp?.el.remove();
  const corpo = el("div", { class: "jan-corpo sem-pad" });
  const janela = el(
    "div",
    { class: "janela modulo solta", role: "dialog", "aria-label": "Módulo de injeção" },
    el(
      "header",
      { class: "jan-topo" },
      el("h2", null, "Módulo de injeção"),
      el("small"),
      el(
        "button",
        { class: "btn icone", type: "button", "aria-label": "Fechar", onclick: () => fechaModuloExp() },
        "✕",
      ),
    ),
    corpo,
  );
  modExp = { el: janela, corpo, origem, aoFechar };
  // The window must be attached and filled before `naOrigem` measures it, since a detached element
  // has no size.
  UI.append(janela);
  renderModulo(corpo);
  const de = origem && !o.semAnimacao ? naOrigem(janela, origem, 0.4) : null;
  if (de) anima(janela, [de, NO_LUGAR], ABRE);
  ganchos.somUi?.("mover");
  return janela;
}

export function fechaModuloExp(quieto = false): void {
  const esta = modExp;
  if (!esta || esta.fechando) return;
  esta.fechando = true;
  let acabou = false;
  const fim = (): void => {
    if (acabou) return;
    acabou = true;
    esta.el.remove();
    // Another window may have taken `modExp` while this one was shrinking; that one must stay
    // registered.
    if (modExp === esta) modExp = null;
    esta.aoFechar?.();
  };
  if (!quieto) ganchos.somUi?.("mover");
  const ate = esta.origem && esta.el.isConnected ? naOrigem(esta.el, esta.origem, 0.2) : null;
  const a = ate && anima(esta.el, [NO_LUGAR, ate], FECHA);
  if (a) a.onfinish = a.oncancel = fim;
  else fim();
}

/** Draws the editor of the open window again, where it was scrolled to. */
export function refazModuloExp(): boolean {
  if (!modExp || !moduloExpAberto()) return false;
  const { corpo } = modExp;
  // Looked up anew on each call, because the redraw replaces the elements inside `corpo`. Old and
  // new areas are matched by their position in the list.
  const areas = (): Element[] => [corpo, ...corpo.querySelectorAll(ROLAM)];
  const topos = areas().map((a) => a.scrollTop);
  corpo.textContent = "";
  renderModulo(corpo);
  areas().forEach((a, i) => {
    if (topos[i]) a.scrollTop = topos[i];
  });
  return true;
}
