/*
 * Builds the list of settings and registers it as the target of the module's keys through
 * `poeEcuAtivo`. The marked row lives in `sel` and is copied to `ecuSel`, so a rebuilt list finds
 * it again. It needs at least one item, since `mostra` reads the marked one.
 */
import { clamp, ganchos } from "../../core";
import { el, fill } from "../../platform";
import { salvar } from "../../save";
import { fase2sViva } from "./launch-phase";
import { type ItemEcu, passoItem } from "./map-steps";
import { ecuSel, poeEcuAtivo, poeEcuSel } from "./module-state";
import { mostraNoVisor } from "./side-keys";

/** The launch limiter of a car that is being held moves on by itself, ms. */
const VIVO_MS = 200;

/** Settings one under the other; the module's keys change the marked one. */
export function listaDeAjustes(itens: readonly ItemEcu[]): HTMLElement {
  if (ecuSel?.tab !== "lista" || ecuSel.i >= itens.length) poeEcuSel({ tab: "lista", i: 0 });
  let sel = ecuSel?.i ?? 0;
  const valores = itens.map(() => el("b"));
  const linhas = itens.map(({ nome }, i) =>
    el("button", { type: "button", class: "linha", onclick: () => marca(i) }, el("span", null, nome), valores[i]),
  );
  const raiz = el("div", { class: "lista ecu-lista" }, linhas);

  function mostra(): void {
    itens.forEach(({ get, o }, i) => {
      linhas[i].classList.toggle("sel", i === sel);
      linhas[i].setAttribute("aria-pressed", String(i === sel));
      fill(valores[i], o.fmt(get()));
    });
    const { nome, get, o } = itens[sel];
    mostraNoVisor(raiz, o.fmt(get()), nome);
  }

  function marca(i: number): void {
    sel = clamp(i, 0, itens.length - 1);
    poeEcuSel({ tab: "lista", i: sel });
    mostra();
    linhas[sel].scrollIntoView({ block: "nearest" });
    ganchos.somUi?.("mover");
  }

  poeEcuAtivo({
    mexe: (d) => {
      // Compared so that a step that changes nothing, as at a limit, makes no sound.
      const antes = itens[sel].get();
      passoItem(itens[sel], d);
      if (itens[sel].get() !== antes) ganchos.somUi?.("mover");
      salvar();
      mostra();
    },
    anda: (d) => marca(sel + d),
  });

  let fase = fase2sViva();
  const vivo = setInterval(() => {
    // The left side is read before the assignment, so this compares the old phase with the new
    // one. The timer ends itself once the list has left the page.
    if (!raiz.isConnected) clearInterval(vivo);
    else if (fase !== (fase = fase2sViva())) mostra();
  }, VIVO_MS);
  // Deferred because the value display is found through the list's ancestors, which it lacks until
  // the caller attaches it.
  setTimeout(mostra);
  return raiz;
}
