import { comBrancosFirmes } from "../../core";

/** Elements are appended as they are, lists are flattened, null, false and "" are left out, the rest becomes text. */
export type Filho = Node | string | number | boolean | null | undefined | readonly Filho[];

/** Style properties by their script names, and custom ones such as "--pos". */
export type Estilo = Partial<CSSStyleDeclaration> & { [propria: `--${string}`]: string | number };

type Valor = string | number | boolean | null | undefined | ((e: never) => void) | Estilo;

export type Atributos = Record<string, Valor>;

export const $ = <E extends Element = HTMLElement>(seletor: string, raiz: ParentNode = document): E | null =>
  raiz.querySelector<E>(seletor);

function veste(e: HTMLElement, estilo: Estilo): void {
  for (const [nome, v] of Object.entries(estilo)) {
    if (nome.startsWith("--")) e.style.setProperty(nome, String(v));
    else Object.assign(e.style, { [nome]: v });
  }
}

function junta(pai: Element, filhos: readonly Filho[]): void {
  for (const f of filhos) {
    if (Array.isArray(f)) junta(pai, f);
    else if (f === null || f === undefined || f === false || f === "") continue;
    else pai.append(f instanceof Node ? f : comBrancosFirmes(String(f)));
  }
}

/**
 * Builds an element. `html` sets markup and is only for literals of this source: names, chat lines, files and
 * whatever else comes from outside go in as children, which always become text.
 */
export function el<T extends keyof HTMLElementTagNameMap>(
  tipo: T,
  atributos?: Atributos | null,
  ...filhos: Filho[]
): HTMLElementTagNameMap[T] {
  const e = document.createElement(tipo);
  for (const [nome, v] of Object.entries(atributos ?? {})) {
    if (nome === "class") e.className = String(v ?? "");
    else if (nome === "html") e.innerHTML = String(v ?? "");
    else if (nome === "style" && v && typeof v === "object") veste(e, v);
    else if (nome.startsWith("on") && typeof v === "function") e.addEventListener(nome.slice(2), v as EventListener);
    else if (v !== false && v !== null && v !== undefined) e.setAttribute(nome, v === true ? "" : String(v));
  }
  junta(e, filhos);
  return e;
}

/**
 * Gives the keyboard to an element that nobody chose. Firefox would ring only what one came to by Tab; whoever plays by mouse
 * or finger sees no ring anyway.
 */
export const foca = (e: HTMLElement | null | undefined): void => e?.focus({ preventScroll: true, focusVisible: true });

/** Replaces the whole content of an element. */
export function fill<E extends Element>(e: E, ...filhos: Filho[]): E {
  e.textContent = "";
  junta(e, filhos);
  return e;
}
