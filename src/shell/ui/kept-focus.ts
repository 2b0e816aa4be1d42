const FOCAVEIS = "button, input, select, textarea, a[href], [tabindex]";

/** A control whose label tells a price that comes and goes has its lasting name in `data-foco`. */
const nome = (e: HTMLElement): string =>
  e.id || (e.dataset["foco"] ?? e.getAttribute("aria-label") ?? e.textContent ?? "");

/**
 * Remembers which control of an area has the keyboard; the returned function gives it to the same control of the area's
 * next version, or to the one that stands in its place.
 */
export function guardaFoco(area: Element): () => void {
  const dono = document.activeElement;
  if (!(dono instanceof HTMLElement) || dono === area || !area.contains(dono)) return () => {};
  const controles = (): HTMLElement[] => [...area.querySelectorAll<HTMLElement>(FOCAVEIS)];
  const xara = (e: HTMLElement): boolean => e.tagName === dono.tagName && nome(e) === nomeDele;
  const nomeDele = nome(dono);
  const antes = controles();
  const lugar = antes.indexOf(dono);
  const vez = antes.filter(xara).indexOf(dono);
  return () => {
    if (area.contains(document.activeElement)) return;
    const depois = controles();
    const novo = depois.filter(xara)[vez] ?? depois[lugar];
    if (!novo?.matches(":disabled")) {
      novo?.focus({ preventScroll: true });
      return;
    }
    // A control that is out of use now leaves the keyboard to its neighbour.
    const vivos = depois.filter((e) => e === novo || !e.matches(":disabled"));
    const i = vivos.indexOf(novo);
    (vivos[i + 1] ?? vivos[i - 1])?.focus({ preventScroll: true });
  };
}
