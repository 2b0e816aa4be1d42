/** Heavy work takes turns: so much of it runs together, and so much may wait. Null for what comes beyond that. */
export function abreVez(juntos: number, naFila: number) {
  const fila: (() => void)[] = [];
  let correndo = 0;
  return async <T>(fn: () => Promise<T>): Promise<T | null> => {
    if (correndo >= juntos) {
      if (fila.length >= naFila) return null;
      await new Promise<void>((vez) => fila.push(vez));
    } else correndo++;
    try {
      return await fn();
    } finally {
      const proximo = fila.shift();
      if (proximo) proximo();
      else correndo--;
    }
  };
}

/** An answer counts so many times as long as it took to work out: a quick one is always new, a slow one costs little. */
const VALE = 20;
const NO_MAXIMO = 10_000;

/** Whoever asks the same while it is being worked out, or soon after, gets the same answer. */
export function abreRepetidas<T>() {
  const prontas = new Map<string, Promise<T>>();
  return (pergunta: string, fn: () => Promise<T>): Promise<T> => {
    const pronta = prontas.get(pergunta);
    if (pronta) return pronta;
    const comeco = performance.now();
    const nova = fn();
    prontas.set(pergunta, nova);
    const esquece = () => prontas.delete(pergunta);
    nova.then(() => setTimeout(esquece, Math.min(NO_MAXIMO, VALE * (performance.now() - comeco))).unref(), esquece);
    return nova;
  };
}
