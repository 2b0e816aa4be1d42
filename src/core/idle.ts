/** Without word from the browser about how long it is idle: time taken, and left between two turns, ms. */
const TURNO = 6;
const FOLGA = 40;

/** Calls `faz` when nothing else is to do, with what tells whether there is time left. */
export function quandoFolgar(faz: (temTempo: () => boolean) => void): void {
  if (typeof requestIdleCallback === "function") {
    requestIdleCallback((prazo) => faz(() => prazo.timeRemaining() > 1));
    return;
  }
  setTimeout(() => {
    const fim = performance.now() + TURNO;
    faz(() => performance.now() < fim);
  }, FOLGA);
}
