/** ms that one turn takes from the frames. */
const TURNO = 14;

/** Works a long calculation out in short turns; gives up without an answer once nobody waits for it. */
export function calculaAosPoucos<T>(partes: Generator<void, T>, pronto: (v: T) => void, espera: () => boolean): void {
  const turno = (): void => {
    if (!espera()) return;
    const fim = performance.now() + TURNO;
    do {
      const parte = partes.next();
      if (parte.done) {
        pronto(parte.value);
        return;
      }
    } while (performance.now() < fim);
    setTimeout(turno);
  };
  setTimeout(turno);
}
