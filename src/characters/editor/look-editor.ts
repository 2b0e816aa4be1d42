/*
 * Builds the tabbed editor that changes a look record in place. A choice in a row goes into the
 * record, the rows of the open tab are then worked out again from it, and aoMudar runs last, when
 * page and record agree. Rows are matched by key, so those still wanted keep their elements.
 * Drawing lots or going back to the classic look replaces the record's contents and rebuilds the
 * list. The open tab is module state, shared by all editors.
 */
import { el, fill } from "../../platform";
import { ganchos } from "../../core";
import type { VisualPersonagem } from "../hooks";
import { normaliza } from "../look/look";
import { sortear } from "../look/random-look";
import { padraoJogador } from "../pictures/pictures";
import { ABAS_VISUAL, type AbaVisual, linhasVisual } from "./look-rows";
import { criaLinha, type LinhaNaTela } from "./option-row";

/** The next editor opens at the tab that was used last. */
let abaVisual: AbaVisual = "corpo";
/**
 * Numbers the editors, so that ids stay unique and the aria references of one editor never point
 * into another.
 */
let editores = 0;

/** A message said twice is heard twice. */
const ANTES_DO_AVISO = 60;
/** So much more below is worth a mark, px. */
const SOBRA = 6;

/** Replaces everything that a record holds: others keep hold of the record itself. */
export function trocaVisual(dna: VisualPersonagem, novo: VisualPersonagem): void {
  // Emptying first removes fields that the new look lacks, which Object.assign alone would leave
  // behind. The new look must be another object, or it would be emptied too.
  for (const campo of Object.keys(dna)) delete dna[campo as keyof VisualPersonagem];
  Object.assign(dna, novo);
}

export function editorVisual(
  dna: VisualPersonagem,
  { compacto = false, aoMudar }: { compacto?: boolean; aoMudar?: (v: VisualPersonagem) => void } = {},
): HTMLElement {
  const id = "vp" + ++editores;
  const linhas = new Map<string, LinhaNaTela>();
  const lista = el("div", { id: id + "-linhas", class: "vp-linhas", role: "tabpanel", onscroll: marcaMais });
  const mais = el("i", { class: "vp-mais", "aria-hidden": "true", hidden: true });
  const aviso = el("p", { class: "so-leitor", role: "status" });

  function marcaMais(): void {
    // With 300 px of rows in a 200 px list, a scroll of 94 leaves 6 px and shows the mark; 95
    // leaves 5 and hides it.
    mais.hidden = lista.scrollHeight - lista.scrollTop - lista.clientHeight < SOBRA;
  }

  /** Rows that stay keep their elements, and with them the keyboard. */
  function atualiza(): void {
    const novas = linhasVisual(abaVisual, dna);
    // Rows no longer wanted go first, so the pass below compares positions among surviving rows
    // only. Deleting from a Map while looping over it is allowed.
    for (const [k, { no }] of linhas) {
      if (novas.some((l) => l.k === k)) continue;
      no.remove();
      linhas.delete(k);
    }
    for (const [i, l] of novas.entries()) {
      let linha = linhas.get(l.k);
      if (linha) linha.mostra(l);
      else linhas.set(l.k, (linha = criaLinha(l, aoRedor)));
      // Moves an element only when it is out of place, because reinserting a focused row would
      // take the focus from it. Past the last child the reference is null, which appends.
      if (lista.children[i] !== linha.no) lista.insertBefore(linha.no, lista.children[i] ?? null);
    }
    marcaMais();
  }

  const aoRedor: Parameters<typeof criaLinha>[1] = {
    id,
    escolhe: (l, valor) => {
      // Rows whose key is no plain field bring their own poe; for the others the key is the field
      // name.
      if (l.poe) l.poe(valor);
      else Object.assign(dna, { [l.k]: valor });
      ganchos.somUi?.("mover");
      // One choice can add or remove other rows, as a beard does with its colour, so the whole tab
      // is worked out again.
      atualiza();
    },
    mudou: () => aoMudar?.(dna),
    foca: (no, sentido) => {
      // Below the last row nothing happens; above the first the focus goes to the chosen tab.
      if (sentido > 0) (no.nextElementSibling as HTMLElement | null)?.focus();
      else ((no.previousElementSibling as HTMLElement | null) ?? abaEscolhida()).focus();
    },
  };

  const abas = ABAS_VISUAL.map(([aba, nome]) =>
    el(
      "button",
      { id: `${id}-${aba}`, type: "button", role: "tab", "aria-controls": lista.id, onclick: () => escolheAba(aba) },
      nome,
    ),
  );
  const abaEscolhida = (): HTMLElement => abas[ABAS_VISUAL.findIndex(([aba]) => aba === abaVisual)];

  function monta(mantemRolagem = false): void {
    // Read before the rows go, since an emptied list loses its scroll position, and set again once
    // the new rows give it height.
    const topo = mantemRolagem ? lista.scrollTop : 0;
    linhas.clear();
    fill(lista);
    atualiza();
    lista.scrollTop = topo;
    const atual = abaEscolhida();
    for (const aba of abas) {
      aba.setAttribute("aria-selected", String(aba === atual));
      // Only the chosen tab can be reached with the Tab key; the arrow keys lead to the others.
      aba.tabIndex = aba === atual ? 0 : -1;
    }
    lista.setAttribute("aria-labelledby", atual.id);
    marcaMais();
  }

  function escolheAba(aba: AbaVisual): void {
    if (aba === abaVisual) return;
    abaVisual = aba;
    ganchos.somUi?.("mover");
    monta();
  }

  function teclaNasAbas(e: KeyboardEvent): void {
    if (e.altKey || e.ctrlKey || e.metaKey) return;
    const [i, n] = [abas.indexOf(abaEscolhida() as HTMLButtonElement), abas.length];
    // The ends join up: with five tabs, ArrowLeft on the first gives (0 + 5 - 1) % 5 = 4.
    const vai: Readonly<Record<string, number>> = {
      ArrowRight: (i + 1) % n,
      ArrowLeft: (i + n - 1) % n,
      Home: 0,
      End: n - 1,
    };
    // Tests for the key itself because index 0 is a valid target and falsy.
    if (Object.hasOwn(vai, e.key)) {
      escolheAba(ABAS_VISUAL[vai[e.key]][0]);
      abaEscolhida().focus();
    } else if (e.key === "ArrowDown") (lista.firstElementChild as HTMLElement | null)?.focus();
    else if (e.key !== "ArrowUp") return;
    e.preventDefault();
    e.stopPropagation();
  }

  /** Another look for the same person: how the story speaks of the player stays. */
  function troca(novo: VisualPersonagem, dito: string): void {
    // Read before trocaVisual empties the record. It comes from the normalised look, so a record
    // without the field still passes on a usable value.
    const { tracos } = normaliza(dna);
    trocaVisual(dna, { ...novo, tracos });
    ganchos.somUi?.("ok");
    monta(true);
    aviso.textContent = "";
    setTimeout(() => {
      aviso.textContent = dito;
    }, ANTES_DO_AVISO);
    aoMudar?.(dna);
  }

  const botao = (nome: string, faz: () => void): HTMLElement =>
    el("button", { class: "btn", type: "button", onclick: faz }, nome);

  monta();
  // The list has no size until the caller puts the editor on the page, so the mark set by monta is
  // corrected by the first report. Leaving the page changes the size as well, and that report ends
  // the watching.
  if (typeof ResizeObserver === "function") {
    const olheiro = new ResizeObserver(() => {
      if (lista.isConnected) marcaMais();
      else olheiro.disconnect();
    });
    olheiro.observe(lista);
  }
  return el(
    "div",
    { class: compacto ? "vp compacto" : "vp" },
    el("div", { class: "abas", role: "tablist", "aria-label": "Partes do visual", onkeydown: teclaNasAbas }, abas),
    el("div", { class: "vp-lista" }, lista, mais),
    el(
      "footer",
      null,
      botao("🎲 Sortear", () => troca(sortear(Math.random, normaliza(dna)), "Visual sorteado")),
      botao("Visual clássico", () => troca(padraoJogador(), "Visual clássico de volta")),
    ),
    aviso,
  );
}
