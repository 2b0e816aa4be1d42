/** Without word from the browser about how long it is idle: time taken, and left between two turns, ms. */
const TURNO = 6;
const FOLGA = 40;

type Prazo = { timeRemaining(): number };

/** Calls `faz` when nothing else is to do, with what tells whether there is time left. */
export function quandoFolgar(faz: (temTempo: () => boolean) => void): void {
  // Only a browser's page has it: the server works things out in slices too.
  const { requestIdleCallback: naFolga } = globalThis as { requestIdleCallback?(f: (prazo: Prazo) => void): void };
  if (naFolga) {
    naFolga((prazo) => faz(() => prazo.timeRemaining() > 1));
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
/** Those that the player sees missing: they come first, one after the other. */
const aVista: (() => boolean)[] = [];
/** What waits until nothing is being worked out any more. */
const noFim: (() => void)[] = [];
let marcado = false;

const haTrabalho = (): boolean => aVista.length + trabalhos.length + noFim.length > 0;

function marca(): void {
  if (marcado || !haTrabalho()) return;
  marcado = true;
  setTimeout(trabalha);
}

/** One part. The calculations take turns, so that a short one needn't wait for a long one. */
function umaParte(): void {
  const urgente = aVista.shift();
  if (urgente) {
    if (!urgente()) aVista.unshift(urgente);
    return;
  }
  const trabalho = trabalhos.shift();
  if (!trabalho) noFim.shift()!();
  else if (!trabalho()) trabalhos.push(trabalho);
}

function trabalha(): void {
  const ate = performance.now() + FATIA;
  try {
    do umaParte();
    while (haTrabalho() && performance.now() < ate);
  } finally {
    // Not before: what a finished one begins is worked on in this turn, and another turn would find nothing.
    marcado = false;
    marca();
  }
}

/** What a long calculation has to do with those who asked for it. */
export interface Interesse {
  /** Hears of an error first. */
  falhou?(): void;
  /** Once nobody waits for the answer, the calculation is given up. */
  espera?(): boolean;
  /** A picture whose place is in sight: it comes before all others. */
  aVista?: boolean;
}

/** Works something out while the game goes on, a slice a frame, then hands it over. Returns what gives it up. */
export function emFatias<T>(
  partes: Generator<void, T>,
  pronto: (v: T) => void,
  { falhou, espera, aVista: urgente }: Interesse = {},
): () => void {
  let desistiu = false;
  (urgente ? aVista : trabalhos).push(() => {
    if (desistiu || espera?.() === false) return true;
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
  return () => {
    desistiu = true;
  };
}

/** Does it at once, or as soon as nothing is being worked out in slices any more. */
export function semTrabalhos(faz: () => void): void {
  if (!haTrabalho() && !marcado) {
    faz();
    return;
  }
  noFim.push(faz);
  marca();
}

/** Works out the whole of what can be done in parts. */
export function deUmaVez<T>(partes: Generator<unknown, T>): T {
  for (;;) {
    const parte = partes.next();
    if (parte.done) return parte.value;
  }
}
