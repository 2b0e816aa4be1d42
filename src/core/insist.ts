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
