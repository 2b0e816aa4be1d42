import { S } from "./loaded-game";

/** Without word from the browser about how long it is idle: time taken, and left between two turns, ms. */
const TURNO = 6;
const FOLGA = 40;

type Prazo = { timeRemaining(): number };

/** For what goes on later: a failure counts only while the game in which it began is still the loaded one. */
function desteJogo<A extends unknown[]>(faz: (...a: A) => void): (...a: A) => void {
  const jogo = S;
  return (...a) => {
    try {
      faz(...a);
    } catch (e) {
      if (S === jogo) throw e;
    }
  };
}

/** Calls `oQue` when nothing else is to do, with what tells whether there is time left. */
export function quandoFolgar(oQue: (temTempo: () => boolean) => void): void {
  const faz = desteJogo(oQue);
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

interface Trabalho extends Interesse {
  /** Does one part; true after the last. */
  anda(): boolean;
}

/** Calculations under way. */
const trabalhos: Trabalho[] = [];
/** What waits until nothing is being worked out any more. */
const noFim: (() => void)[] = [];
let marcado = false;

const haTrabalho = (): boolean => trabalhos.length + noFim.length > 0;

function marca(): void {
  if (marcado || !haTrabalho()) return;
  marcado = true;
  setTimeout(trabalha);
}

/** One part: of what the player sees missing or waits for, else of each calculation in turn. */
function umaParte(): void {
  const visto = trabalhos.findIndex(({ aVista }) => aVista);
  const urgente = visto < 0 ? trabalhos.findIndex(({ pressa }) => pressa?.()) : visto;
  const [trabalho] = trabalhos.splice(Math.max(0, urgente), 1);
  if (!trabalho) noFim.shift()!();
  else if (!trabalho.anda()) trabalhos.splice(urgente < 0 ? trabalhos.length : urgente, 0, trabalho);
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
  /** The player can't go on without it now: it comes before what is merely prepared. */
  pressa?(): boolean;
}

/** Works something out while the game goes on, a slice a frame, then hands it over. Returns what gives it up. */
export function emFatias<T>(partes: Generator<void, T>, pronto: (v: T) => void, interesse: Interesse = {}): () => void {
  const jogo = S;
  let desistiu = false;
  const anda = (): boolean => {
    if (desistiu || interesse.espera?.() === false) return true;
    try {
      const parte = partes.next();
      if (parte.done) pronto(parte.value);
      return !!parte.done;
    } catch (e) {
      interesse.falhou?.();
      if (S === jogo) throw e;
      // It was meant for a game that has been closed since.
      return true;
    }
  };
  trabalhos.push({ ...interesse, anda });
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
