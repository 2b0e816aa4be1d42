/**
 * An operation that other rooms extend. It is called like a plain function; each layer receives the version
 * beneath it. Callers that kept a reference still reach the newest layer.
 */
export interface Extensivel<A extends unknown[], R> {
  (...args: A): R;
  /** Adds a layer named after the room that adds it and returns the version beneath. */
  estende(quem: string, faz: (antes: (...args: A) => R) => (...args: A) => R): (...args: A) => R;
  /** Names of the layers, the innermost first. */
  readonly camadas: readonly string[];
}

export function extensivel<A extends unknown[], R>(base: (...args: A) => R): Extensivel<A, R> {
  let atual = base;
  const camadas: string[] = [];
  const estende: Extensivel<A, R>["estende"] = (quem, faz) => {
    const antes = atual;
    atual = faz(antes);
    camadas.push(quem);
    return antes;
  };
  return Object.assign((...args: A): R => atual(...args), { estende, camadas });
}
