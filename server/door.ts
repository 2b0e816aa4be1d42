/**
 * Records and lists within each other; the game sends eight at most. Whatever copies, packs or stores a value goes one call
 * deeper with each of them, until the process has no room left.
 */
const FUNDO_MAX = 16;

/** A value from outside that everything behind the door can read: plain, as JSON has them, and not too deep. */
export function passa(valor: unknown, fundo = FUNDO_MAX): boolean {
  if (typeof valor !== "object" || valor === null) return true;
  if (!fundo || ArrayBuffer.isView(valor)) return false;
  for (const campo in valor) if (!passa((valor as Record<string, unknown>)[campo], fundo - 1)) return false;
  return true;
}

/** What a text from outside says; undefined when it says nothing that may come in. */
export function leJson(texto: string): unknown {
  try {
    const valor: unknown = JSON.parse(texto);
    return passa(valor) ? valor : undefined;
  } catch {
    return undefined;
  }
}
