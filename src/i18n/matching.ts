/**
 * The words of a template around its placeholders: "Dia {0} de {1}" is "Dia ", " de " and "". Every inner piece counts
 * at its earliest place: that fills each placeholder with the shortest text possible, in a single walk.
 */
export function casaMolde(fixos: readonly string[], texto: string): string[] | null {
  const fim = texto.length - fixos[fixos.length - 1].length;
  let de = fixos[0].length;
  if (fim < de || !texto.startsWith(fixos[0]) || !texto.endsWith(fixos[fixos.length - 1])) return null;
  const achados: string[] = [];
  for (let i = 1; i < fixos.length - 1; i++) {
    const ate = texto.indexOf(fixos[i], de);
    if (ate < 0 || ate + fixos[i].length > fim) return null;
    achados.push(texto.slice(de, ate));
    de = ate + fixos[i].length;
  }
  achados.push(texto.slice(de, fim));
  return achados;
}

/** The same from the end: every inner piece counts at its last place. */
export function casaMoldeDoFim(fixos: readonly string[], texto: string): string[] | null {
  const de = fixos[0].length;
  let ate = texto.length - fixos[fixos.length - 1].length;
  if (ate < de || !texto.startsWith(fixos[0]) || !texto.endsWith(fixos[fixos.length - 1])) return null;
  const achados: string[] = [];
  for (let i = fixos.length - 2; i > 0; i--) {
    const limite = ate - fixos[i].length;
    const onde = limite < de ? -1 : texto.lastIndexOf(fixos[i], limite);
    if (onde < de) return null;
    achados.push(texto.slice(onde + fixos[i].length, ate));
    ate = onde;
  }
  achados.push(texto.slice(de, ate));
  return achados.reverse();
}

/** A piece of a line: fixed words, one of two words, or null for whatever a name is filled with. */
export type Parte = string | readonly [ele: string, ela: string] | null;

/**
 * What each piece of a line found in a text, or null. Names take the shortest text possible, and the first of two words
 * goes first. No piece is tried twice at one place, so that the longest text of a stranger takes no time either.
 */
export function casaFala(partes: readonly Parte[], texto: string): string[] | null {
  const achados: string[] = [];
  const semSaida = new Uint8Array(partes.length * (texto.length + 1));
  const tenta = (i: number, de: number): boolean => {
    if (i === partes.length) return de === texto.length;
    const parte = partes[i];
    const lugar = i * (texto.length + 1) + de;
    if (semSaida[lugar]) return false;
    if (parte === null) {
      for (let ate = de; ate <= texto.length; ate++) {
        // A name that found no end from here finds none from further on.
        semSaida[lugar + ate - de] = 1;
        if (!tenta(i + 1, ate)) continue;
        achados[i] = texto.slice(de, ate);
        return true;
      }
      return false;
    }
    for (const palavra of typeof parte === "string" ? [parte] : parte) {
      if (!texto.startsWith(palavra, de) || !tenta(i + 1, de + palavra.length)) continue;
      achados[i] = palavra;
      return true;
    }
    semSaida[lugar] = 1;
    return false;
  };
  return tenta(0, 0) ? achados : null;
}
