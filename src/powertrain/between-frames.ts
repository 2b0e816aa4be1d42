/** ms that one turn takes from the frames. */
const TURNO = 14;

/** Turns of a calculation that runs for seconds while the player goes on. */
export const TURNO_CURTO = 5;

/** Works a long calculation out in short turns; gives up without an answer once nobody waits for it. */
export function calculaAosPoucos<T>(
  partes: Generator<void, T>,
  pronto: (v: T) => void,
  espera: () => boolean,
  ms = TURNO,
): void {
  const turno = (): void => {
    if (!espera()) return;
    const fim = performance.now() + ms;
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
