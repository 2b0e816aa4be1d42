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

/** What long calculations take of one frame together, ms. */
const FATIA = 8;

/** Calculations under way: each call does one part, and yields true after the last. */
const trabalhos: (() => boolean)[] = [];
let marcado = false;

function marca(): void {
  if (marcado || !trabalhos.length) return;
  marcado = true;
  setTimeout(trabalha);
}

/** They take turns, so that a short one needn't wait for a long one. */
function trabalha(): void {
  marcado = false;
  const ate = performance.now() + FATIA;
  try {
    do {
      const trabalho = trabalhos.shift()!;
      if (!trabalho()) trabalhos.push(trabalho);
    } while (trabalhos.length && performance.now() < ate);
  } finally {
    marca();
  }
}

/** Works something out while the game goes on, a slice a frame, then hands it over; `falhou` hears of an error first. */
export function emFatias<T>(partes: Generator<void, T>, pronto: (v: T) => void, falhou?: () => void): void {
  trabalhos.push(() => {
    let parte: IteratorResult<void, T>;
    try {
      parte = partes.next();
    } catch (e) {
      falhou?.();
      throw e;
    }
    if (parte.done) pronto(parte.value);
    return !!parte.done;
  });
  marca();
}

/** Works out the whole of what can be done in parts. */
export function deUmaVez<T>(partes: Generator<void, T>): T {
  for (;;) {
    const parte = partes.next();
    if (parte.done) return parte.value;
  }
}
