import { BRANCO_MS, fazComTelas, tabelaDeArte } from "../platform";

/** Entries above which the table is emptied before the next one goes in. */
const MAXIMO = 48;

/** Painted instrument art by a text of everything that shapes it: surfaces, or records that carry one. */
export const ARTE = tabelaDeArte<unknown>("instrumentos");

/** The art under a key, painted by `fn` when it is missing. A key always belongs to one painter. */
export function arteCache<T>(chave: string, fn: () => T): T {
  const pronta = ARTE.get(chave) as T | undefined;
  if (pronta !== undefined) return pronta;
  const { v, inteiro } = fazComTelas(fn);
  return guarda(chave, v, inteiro);
}

function guarda<T>(chave: string, v: T, inteiro: boolean): T {
  if (ARTE.size > MAXIMO) ARTE.clear();
  ARTE.set(chave, v);
  if (!inteiro) setTimeout(() => ARTE.delete(chave), BRANCO_MS);
  return v;
}

/** The same for what is painted in parts. */
export function* arteEmPartes<T>(chave: string, pinta: () => Generator<void, T>): Generator<void, T> {
  const obra = pinta();
  for (let tudo = true; ; ) {
    // Another caller may have painted it meanwhile.
    const pronta = ARTE.get(chave) as T | undefined;
    if (pronta !== undefined) return pronta;
    const { v: parte, inteiro } = fazComTelas(() => obra.next());
    tudo &&= inteiro;
    if (parte.done) return guarda(chave, parte.value, tudo);
    yield;
  }
}
