import { BRANCO_MS, fazComTelas, tabelaDeArte } from "../platform";

/** Entries above which the table is emptied before the next one goes in. */
const MAXIMO = 48;

/** Painted instrument art by a text of everything that shapes it: surfaces, or records that carry one. */
export const ARTE = tabelaDeArte<unknown>("instrumentos");

/** The art under a key, painted by `fn` when it is missing. A key always belongs to one painter. */
export function arteCache<T>(chave: string, fn: () => T): T {
  const pronta = ARTE.get(chave) as T | undefined;
  if (pronta !== undefined) return pronta;
  if (ARTE.size > MAXIMO) ARTE.clear();
  const { v, inteiro } = fazComTelas(fn);
  ARTE.set(chave, v);
  if (!inteiro) setTimeout(() => ARTE.delete(chave), BRANCO_MS);
  return v;
}
