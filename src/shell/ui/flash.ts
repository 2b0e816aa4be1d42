const CONTORNO = { outline: ["var(--px) solid var(--ambar)", "var(--px) solid transparent"], outlineOffset: "2px" };

/** Shows somebody who was sent here what to press: it flashes, and stays framed until a press there. */
export function chamaOlho(onde: Element): void {
  onde.animate(CONTORNO, { duration: 500, iterations: 4 });
  onde.classList.add("olho");
  onde.addEventListener("click", () => onde.classList.remove("olho"), { once: true });
}
