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

/** What a long calculation takes of one frame, ms. */
const FATIA = 8;

/** Works something out while the game goes on, a slice a frame, then hands it over; `falhou` hears of an error first. */
export function emFatias<T>(partes: Generator<void, T>, pronto: (v: T) => void, falhou?: () => void): void {
  const anda = (): void => {
    const ate = performance.now() + FATIA;
    let parte: IteratorResult<void, T>;
    try {
      do parte = partes.next();
      while (!parte.done && performance.now() < ate);
    } catch (e) {
      falhou?.();
      throw e;
    }
    if (parte.done) pronto(parte.value);
    else setTimeout(anda);
  };
  setTimeout(anda);
}
