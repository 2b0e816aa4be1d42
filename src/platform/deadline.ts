/** Resolves with the promise's value, or with nothing when it fails or takes longer than `ms`. Never fails. */
export function prazo<T>(p: T | PromiseLike<T>, ms: number): Promise<T | undefined> {
  return new Promise((resolve) => {
    const relogio = setTimeout(() => resolve(undefined), ms);
    const fim = (v?: T) => {
      clearTimeout(relogio);
      resolve(v);
    };
    Promise.resolve(p).then(fim, () => fim());
  });
}
