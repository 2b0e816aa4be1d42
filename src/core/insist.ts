/** Before something is asked for again, ms. */
const PAUSAS = [500, 2000, 4000, 8000];

/** Asks again, after longer and longer pauses, for what a bad connection may have lost. */
export async function insiste<T>(pede: () => Promise<T>): Promise<T> {
  for (const pausa of PAUSAS) {
    try {
      return await pede();
    } catch (e) {
      console.warn(e);
      await new Promise((segue) => setTimeout(segue, pausa));
    }
  }
  return pede();
}

/**
 * Brings a script into the browser's cache without running it: a module whose import failed once fails again for whoever
 * imports it later.
 */
export const buscaNoCache = (endereco: string): Promise<void> =>
  insiste(async () => {
    const resposta = await fetch(endereco);
    if (!resposta.ok) throw new Error(`${endereco}: resposta ${resposta.status}`);
    await resposta.arrayBuffer();
  });
