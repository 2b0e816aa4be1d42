/** The key legend shown without touch controls. */
export function textoTeclas(): HTMLElement {
  return document.createElement("div");
}
