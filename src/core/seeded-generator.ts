import { cyrb53 } from "./text-hash";

/** Its first numbers still show what the seeds have in common. */
const DESCARTA = 2;

/**
 * A generator of 0..1 that a text seeds (mulberry32): generated drivers are never saved, they come out the same
 * from the same text.
 */
export function rngDe(semente: string): () => number {
  let estado = cyrb53(semente) >>> 0;
  const gera = (): number => {
    estado = (estado + 0x6d2b79f5) | 0;
    let t = Math.imul(estado ^ (estado >>> 15), 1 | estado);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
  for (let i = 0; i < DESCARTA; i++) gera();
  return gera;
}

/** One of the values, each as likely as its weight. */
export function sorteiaPeso<T>(r: () => number, lista: readonly (readonly [valor: T, peso: number])[]): T {
  let t = r() * lista.reduce((soma, [, peso]) => soma + peso, 0);
  for (const [valor, peso] of lista) {
    t -= peso;
    if (t < 0) return valor;
  }
  return lista[0][0];
}
