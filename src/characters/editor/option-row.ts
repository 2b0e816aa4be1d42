/*
 * Puts one row of the look on the page: label, counter, two arrows, current choice and note. Mouse
 * and keys both end in escolhe, which hands the value to the list; the list stores it and calls
 * mostra with fresh data, and only then come the animation and the notice of change. The row keeps
 * no choice of its own and always works from the data last shown.
 */
import { el } from "../../platform";
import { movReduzidoArv } from "../../shell";
import type { LinhaVisual } from "./look-rows";

const APERTADA_MS = 110;
const DESLIZA_MS = 140;

type Sentido = -1 | 1;

/** A row on the page. It stays when its part of the look changes, and the keyboard with it. */
export interface LinhaNaTela {
  no: HTMLElement;
  mostra(l: LinhaVisual): void;
}

/** What a row asks of the list around it. */
interface Lista {
  /** Prefix of this list's element ids. */
  id: string;
  /** Takes a choice over and shows every row anew. */
  escolhe(l: LinhaVisual, valor: unknown): void;
  /** After everything on the page is up to date. */
  mudou(): void;
  /** Moves the keyboard to the neighbour of a row. */
  foca(no: HTMLElement, sentido: Sentido): void;
}

/**
 * Null, undefined and empty text count as the same, "#FFF" equals "#fff" and the number 1 equals
 * "1"; false stays distinct from nothing.
 */
const mesmo = (a: unknown, b: unknown): boolean => String(a ?? "").toLowerCase() === String(b ?? "").toLowerCase();

/**
 * Gives -1 when the value is none of the choices, a case that passo and mostra both handle.
 */
const indiceDe = ({ ops, val }: LinhaVisual): number => ops.findIndex(([valor]) => mesmo(valor, val));

/** Live regions announce only what really changes. */
function escreve(no: HTMLElement, texto: string): void {
  if (no.textContent !== texto) no.textContent = texto;
  // An empty text also hides its element, so a row without note or counter leaves no gap.
  no.hidden = !texto;
}

export function criaLinha(primeira: LinhaVisual, lista: Lista): LinhaNaTela {
  // Replaced by mostra. The handlers read this variable when they run, so they see the newest
  // choices although they were attached only once.
  let l = primeira;
  const id = `${lista.id}-${l.k}`;
  const rotulo = el("span", { id: id + "-rot" }, l.rot);
  const conta = el("small", { class: "num", "aria-hidden": "true" });
  const amostra = el("i", { class: "vp-amostra" });
  const titulo = el("b");
  const valor = el(
    "span",
    { id: id + "-val", class: "vp-valor", "aria-live": "polite", "aria-atomic": "true", onclick: () => passo(1) },
    amostra,
    titulo,
  );
  const nota = el("small", { id: id + "-nota", class: "vp-nota", "aria-live": "polite" });

  function escolhe(i: number, sentido: Sentido): void {
    // Choosing what is already chosen does nothing: no sound, no redraw and no notice of change.
    if (i === indiceDe(l)) return;
    // The list calls mostra before this returns, so the title animated below already holds the new
    // text.
    lista.escolhe(l, l.ops[i][0]);
    if (!movReduzidoArv()) {
      const de = { transform: `translateX(${6 * sentido}px)`, opacity: 0.3 };
      titulo.animate?.([de, { transform: "none", opacity: 1 }], { duration: DESLIZA_MS, easing: "steps(3)" });
    }
    lista.mudou();
  }

  function passo(sentido: Sentido): void {
    const [i, n] = [indiceDe(l), l.ops.length];
    // Goes round at both ends: with four choices, left from the first gives (0 - 1 + 4) % 4 = 3.
    // From a custom value, right starts at the first choice and left at the last.
    escolhe(i < 0 ? (sentido > 0 ? 0 : n - 1) : (i + sentido + n) % n, sentido);
  }

  const seta = (sentido: Sentido): HTMLButtonElement =>
    el(
      "button",
      {
        class: "passo-bt",
        type: "button",
        tabindex: -1,
        "aria-label": sentido < 0 ? "Anterior" : "Próximo",
        // The arrows stay out of the Tab order, as the row itself takes the focus and its keys do
        // the same.
        onclick: () => passo(sentido),
      },
      sentido < 0 ? "◀" : "▶",
    );
  const setas = { [-1]: seta(-1), 1: seta(1) };

  // Marks the arrow as pressed for a moment, since a key press gives the button no pressed state.
  function porTecla(sentido: Sentido): void {
    passo(sentido);
    const botao = setas[sentido];
    botao.classList.add("apertada");
    setTimeout(() => botao.classList.remove("apertada"), APERTADA_MS);
  }

  // The handlers use no, which is declared further down; that works because they run only once the
  // row exists.
  const TECLAS: Readonly<Record<string, () => void>> = {
    ArrowLeft: () => porTecla(-1),
    ArrowRight: () => porTecla(1),
    ArrowUp: () => lista.foca(no, -1),
    ArrowDown: () => lista.foca(no, 1),
    Home: () => escolhe(0, -1),
    End: () => escolhe(l.ops.length - 1, 1),
  };

  function tecla(e: KeyboardEvent): void {
    if (e.altKey || e.ctrlKey || e.metaKey) return;
    // Enter and Space step forward only when the row itself has the focus. On a focused arrow they
    // are left to the button's own click, or the left arrow would step right.
    const faz = (e.key === "Enter" || e.key === " ") && e.target === no ? () => porTecla(1) : TECLAS[e.key];
    if (!faz) return;
    e.preventDefault();
    e.stopPropagation();
    faz();
  }

  const no = el(
    "div",
    {
      class: "vp-linha",
      role: "group",
      tabindex: 0,
      "data-k": l.k,
      "aria-labelledby": `${id}-rot ${id}-val`,
      "aria-describedby": id + "-nota",
      onkeydown: tecla,
    },
    el("header", null, rotulo, conta),
    el("div", { class: "vp-escolha" }, setas[-1], valor, setas[1]),
    nota,
  );

  // Must be called with a row of the same key, since the ids and data-k were fixed at creation.
  function mostra(nova: LinhaVisual): void {
    l = nova;
    const i = indiceDe(l);
    // A value outside the choices has index -1, so no entry is found; it is titled "Personalizada"
    // and its own text serves as the sample.
    const [, nome, cor] = l.ops[i] ?? [null, "Personalizada", String(l.val)];
    escreve(rotulo, l.rot);
    escreve(titulo, nome);
    // The third of five reads "3/5" and a custom value "–/5"; with two choices or fewer the
    // counter is left out.
    escreve(conta, l.ops.length > 2 ? `${i < 0 ? "–" : i + 1}/${l.ops.length}` : "");
    escreve(nota, l.nota ?? "");
    amostra.hidden = !l.cor || !cor;
    amostra.style.backgroundColor = cor ?? "";
  }

  mostra(l);
  return { no, mostra };
}
