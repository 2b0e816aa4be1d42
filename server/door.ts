/** Lists and records that a text may hold, and how deep within each other. */
export interface Medida {
  fundo: number;
  quantos: number;
}

/**
 * The game sends eight levels and some dozens of records at most. Whatever copies, packs or stores a value goes one call deeper
 * with each level, until the process has no room left; and half a million empty lists take seconds to read.
 */
const PEDIDO: Medida = { fundo: 16, quantos: 1_000 };

const ASPAS = 0x22;
const BARRA = 0x5c;
/** "[" and "{" differ in one bit alone, as do "]" and "}". */
const BIT = 0x20;
const ABRE = 0x7b;
const FECHA = 0x7d;

/** Looks at the text alone, before anything is made of it. */
function cabe(texto: string, max: Medida): boolean {
  let fundo = 0;
  let quantos = 0;
  let dentro = false;
  for (let i = 0; i < texto.length; i++) {
    const c = texto.charCodeAt(i);
    if (dentro) {
      if (c === BARRA) i++;
      else if (c === ASPAS) dentro = false;
    } else if (c === ASPAS) dentro = true;
    else if ((c | BIT) === ABRE) {
      if (++quantos > max.quantos || ++fundo > max.fundo) return false;
    } else if ((c | BIT) === FECHA) fundo--;
  }
  return true;
}

/** What a text from outside says; undefined when it says nothing, or more than may come in. */
export function leJson(texto: string, max = PEDIDO): unknown {
  try {
    return cabe(texto, max) ? JSON.parse(texto) : undefined;
  } catch {
    return undefined;
  }
}

/** The same for a value that somebody else has read already: plain, as JSON has them, and not too deep. */
export function passa(valor: unknown, fundo = PEDIDO.fundo): boolean {
  if (typeof valor !== "object" || valor === null) return true;
  if (!fundo || ArrayBuffer.isView(valor)) return false;
  return Object.values(valor).every((v) => passa(v, fundo - 1));
}
