import { comBrancosFirmes, semBrancosFirmes } from "../core";
import { TEM_PALAVRA } from "./dictionary";
import { refaz, tr } from "./translator";

const ATRIB = ["title", "placeholder", "aria-label", "alt"] as const;
/** Whatever keeps its own wording, with all that it holds but for what says `translate="yes"`. */
const FORA = "script, style, textarea, [translate=no], [contenteditable]:not([contenteditable=false])";
const DE_VOLTA = "[translate=no] [translate=yes]";
/** Nodes of these are passed over on the way down; a text field's own attributes still count. */
const SEM_NADA = "script, style, [translate=no]";

interface Troca {
  original: string;
  /** What the translator wrote. */
  ultimo: string;
}

// Both go with their nodes.
const textos = new WeakMap<Text, Troca>();
const atributosDe = new WeakMap<Element, Map<string, Troca>>();

let obs: MutationObserver | null = null;

const fora = (no: Node): boolean =>
  !!(no instanceof Element ? no : no.parentElement)?.closest(`${FORA}, [translate=yes]`)?.matches(FORA);

function noTexto(no: Text): void {
  const texto = no.data;
  if (!TEM_PALAVRA.test(texto) || textos.get(no)?.ultimo === texto || fora(no)) return;
  const ultimo = comBrancosFirmes(tr(semBrancosFirmes(texto)));
  if (ultimo === texto) return;
  textos.set(no, { original: texto, ultimo });
  no.data = ultimo;
}

function atributos(e: Element): void {
  for (const nome of ATRIB) {
    const texto = e.getAttribute(nome);
    const trocas = atributosDe.get(e);
    if (!texto || trocas?.get(nome)?.ultimo === texto) continue;
    const ultimo = tr(texto);
    if (ultimo === texto) continue;
    atributosDe.set(e, (trocas ?? new Map<string, Troca>()).set(nome, { original: texto, ultimo }));
    e.setAttribute(nome, ultimo);
  }
}

/** Every text and element from a node down, without what keeps its wording. */
function anda(raiz: Node, faz: (no: Text | Element) => void): void {
  const passeio = document.createTreeWalker(raiz, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT, {
    acceptNode: (no) =>
      no instanceof Element && no.matches(SEM_NADA) ? NodeFilter.FILTER_REJECT : NodeFilter.FILTER_ACCEPT,
  });
  for (let no = passeio.nextNode(); no; no = passeio.nextNode()) faz(no as Text | Element);
  deVolta(raiz, faz);
}

function deVolta(raiz: Node, faz: (no: Text | Element) => void): void {
  if (!(raiz instanceof Element)) return;
  for (const e of raiz.querySelectorAll(DE_VOLTA)) {
    faz(e);
    anda(e, faz);
  }
}

const umNo = (no: Text | Element): void => (no instanceof Element ? atributos(no) : noTexto(no));

export function percorre(raiz: Node): void {
  if (raiz instanceof Text) noTexto(raiz);
  if (!(raiz instanceof Element)) return;
  if (fora(raiz)) {
    deVolta(raiz, umNo);
    return;
  }
  atributos(raiz);
  anda(raiz, umNo);
}

/** The notices come in after the code that changed the page and before it is drawn: nobody sees the Portuguese. */
function atende(avisos: readonly MutationRecord[]): void {
  for (const { type, target, addedNodes } of avisos) {
    if (type === "characterData") noTexto(target as Text);
    else if (type === "attributes") {
      if (!fora(target)) atributos(target as Element);
    } else addedNodes.forEach(percorre);
  }
}

/** Whoever measures what was just written needs it in the player's language first. */
export function textosEmDia(): void {
  if (obs) atende(obs.takeRecords());
}

/** From now on every text of the page is translated: dialogs and notices hang beside the interface layer. */
export function liga(): void {
  if (obs || typeof MutationObserver === "undefined") return;
  obs = new MutationObserver(atende);
  obs.observe(document.body, {
    subtree: true,
    childList: true,
    characterData: true,
    attributes: true,
    attributeFilter: [...ATRIB],
  });
  percorre(document.body);
}

export function desliga(): void {
  obs?.disconnect();
  obs = null;
}

/** The game speaks Portuguese again: what it had put together in another language is made anew. */
export function refazTextos(): void {
  anda(document.body, (no) => {
    if (!(no instanceof Text) || fora(no)) return;
    const novo = refaz(semBrancosFirmes(no.data));
    if (novo !== null) no.data = comBrancosFirmes(novo);
  });
}

/** Puts the Portuguese back wherever the game hasn't written something new since. */
export function restaura(): void {
  const volta = (no: Text | Element): void => {
    if (no instanceof Text) {
      const troca = textos.get(no);
      if (troca?.ultimo === no.data) no.data = troca.original;
      textos.delete(no);
      return;
    }
    for (const [nome, { original, ultimo }] of atributosDe.get(no) ?? [])
      if (no.getAttribute(nome) === ultimo) no.setAttribute(nome, original);
    atributosDe.delete(no);
  };
  volta(document.body);
  anda(document.body, volta);
}
