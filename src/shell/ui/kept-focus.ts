import { foca } from "../../platform/canvas/elements";
import { emSossego } from "./press-guard";

const FOCAVEIS = "button, input, select, textarea, a[href], [tabindex]";

/** A control whose label tells a price that comes and goes has its lasting name in `data-foco`. */
const nome = (e: HTMLElement): string =>
  e.id || (e.dataset["foco"] ?? e.getAttribute("aria-label") ?? e.textContent ?? "");

/** The row that holds the keyboard after its button was used up. */
const ESPERA = "data-espera";

/** Nobody's press: the keyboard goes on from the row of a control, and Enter does nothing there. */
function esperaNaLinhaDe(e: HTMLElement | undefined): void {
  // What is folded away takes no keyboard: whatever holds it does.
  for (let linha = e?.parentElement; linha; linha = linha.parentElement) {
    linha.tabIndex = -1;
    linha.setAttribute(ESPERA, "");
    foca(linha);
    if (document.activeElement === linha) return;
    linha.removeAttribute("tabindex");
    linha.removeAttribute(ESPERA);
  }
}

/**
 * Remembers which control of an area has the keyboard; the returned function gives it to the same control of the area's
 * next version, or to the one that stands in its place. What was bought, sold or confirmed leaves it on no button: the
 * next press would buy what stands there now.
 */
export function guardaFoco(area: Element): () => void {
  const dono = document.activeElement;
  if (!(dono instanceof HTMLElement) || dono === area || !area.contains(dono)) return () => {};
  const controles = (): HTMLElement[] =>
    [...area.querySelectorAll<HTMLElement>(FOCAVEIS)].filter((e) => !e.hasAttribute(ESPERA));
  const esperava = dono.hasAttribute(ESPERA);
  const xara = (e: HTMLElement): boolean => !esperava && e.tagName === dono.tagName && nome(e) === nomeDele;
  const nomeDele = nome(dono);
  const antes = controles();
  const lugar = antes.findIndex((e) => dono.contains(e));
  const xaras = antes.filter(xara);
  return () => {
    if (area.contains(document.activeElement)) return;
    const depois = controles();
    const iguais = depois.filter(xara);
    const faltaUm = iguais.length < xaras.length;
    // As many controls as before: it has another name now.
    const trocouDeNome = faltaUm && depois.length === antes.length;
    const novo = (trocouDeNome ? undefined : iguais[xaras.indexOf(dono)]) ?? depois[lugar] ?? depois.at(-1);
    const foraDeUso = novo?.matches(":disabled");
    if (esperava || (emSossego() && (foraDeUso || (faltaUm && !trocouDeNome)))) esperaNaLinhaDe(novo);
    else if (!foraDeUso) foca(novo);
    else {
      // A control that is out of use now leaves the keyboard to its neighbour.
      const vivos = depois.filter((e) => e === novo || !e.matches(":disabled"));
      const i = vivos.indexOf(novo);
      foca(vivos[i + 1] ?? vivos[i - 1]);
    }
  };
}
