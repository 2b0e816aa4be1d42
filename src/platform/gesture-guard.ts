/** True when some box on the way to the page's root can still scroll sideways in the direction of the wheel. */
function rolaDeLado(alvo: EventTarget | null, dx: number): boolean {
  for (let e = alvo instanceof Element ? alvo : null; e && e !== document.documentElement; e = e.parentElement) {
    const rola = getComputedStyle(e).overflowX;
    if ((rola !== "auto" && rola !== "scroll") || e.scrollWidth <= e.clientWidth + 1) continue;
    if (dx < 0 ? e.scrollLeft > 0 : e.scrollLeft + e.clientWidth < e.scrollWidth - 1) return true;
  }
  return false;
}

/** Browsers zoom and turn pages by wheel and pinch; inside the game both would only do harm. */
export function guardaGestos(): void {
  window.addEventListener(
    "wheel",
    (e) => {
      const deLado = Math.abs(e.deltaX) > Math.abs(e.deltaY);
      if (e.ctrlKey || (deLado && !rolaDeLado(e.target, e.deltaX))) e.preventDefault();
    },
    { passive: false },
  );
  // Safari leaves the page shifted after its keyboard has gone.
  document.addEventListener("focusout", () => window.scrollTo(0, 0));
  // Its buttons take no focus when pressed: it then rings what the game puts the focus on, as after a key.
  const semAnel = (sim: boolean) => () => void document.documentElement.classList.toggle("sem-anel", sim);
  window.addEventListener("pointerdown", semAnel(true), true);
  window.addEventListener("keydown", semAnel(false), true);
  for (const gesto of ["gesturestart", "gesturechange", "gestureend"])
    document.addEventListener(gesto, (e) => e.preventDefault(), { passive: false });
}
