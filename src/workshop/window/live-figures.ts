/** Most time that the calculations take from one frame, ms. */
const FATIA_MS = 3;

type Passos<T> = Generator<void, T>;

interface Conta {
  passos: Passos<unknown>;
  /** Somebody still wants to know. */
  espera(): boolean;
  fim(v: unknown): void;
}

const fila: Conta[] = [];

/** Redraws that are still to come: calculations leave their frames to them. */
let desenhos = 0;

const SEM_RESULTADO = { done: true, value: null } as const;

/** One step of a calculation; one that throws, or that nobody waits for, ends without a result. */
function passo({ passos, espera }: Conta): IteratorResult<void, unknown> {
  if (!espera()) return SEM_RESULTADO;
  try {
    return passos.next();
  } catch {
    return SEM_RESULTADO;
  }
}

function quadro(): void {
  if (desenhos) {
    requestAnimationFrame(quadro);
    return;
  }
  const ate = performance.now() + FATIA_MS;
  const [conta] = fila;
  let r = passo(conta);
  while (!r.done && performance.now() < ate) r = passo(conta);
  if (r.done) fila.shift();
  if (fila.length) requestAnimationFrame(quadro);
  if (r.done) conta.fim(r.value);
}

function emFila(conta: Conta): void {
  let r = passo(conta);
  if (typeof requestAnimationFrame !== "function") while (!r.done) r = passo(conta);
  if (r.done) conta.fim(r.value);
  else if (fila.push(conta) === 1) requestAnimationFrame(quadro);
}

/**
 * Makes a function that works a figure of the changing car out, a slice a frame; null when it can't be. Requests that
 * come meanwhile are answered together by one more turn, so that the last state always counts. What is known already is
 * told before the call returns.
 */
export function contaAoVivo<T>(
  conta: () => Passos<T>,
  pronta: (v: T | null) => void,
  espera: () => boolean,
): () => void {
  let andando = false;
  let denovo = false;
  const pede = (): void => {
    denovo = andando;
    if (andando) return;
    andando = true;
    emFila({
      passos: conta(),
      espera,
      fim(v) {
        andando = false;
        if (!espera()) return;
        pronta(v as T | null);
        if (denovo) pede();
      },
    });
  };
  return pede;
}

/** Makes a redraw that runs once a frame, however often it is asked for; with `depois` it leaves some frames to others. */
export function umaVezPorQuadro(desenha: () => void, depois = 0): () => void {
  let faltam = 0;
  const quadro = (): void => {
    if (--faltam) {
      requestAnimationFrame(quadro);
      return;
    }
    desenhos--;
    desenha();
  };
  return () => {
    if (faltam) return;
    faltam = 1 + depois;
    desenhos++;
    requestAnimationFrame(quadro);
  };
}
