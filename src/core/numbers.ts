// By name alone these calls are short enough for a browser to always compile them into their callers.
const { max, min } = Math;

export const clamp = (v: number, a: number, b: number): number => max(a, min(b, v));

export const lerp = (a: number, b: number, t: number): number => a + (b - a) * t;

export const smooth = (t: number): number => {
  const u = clamp(t, 0, 1);
  return u * u * (3 - 2 * u);
};

/** Rounds to `casas` decimals, halves towards +∞. */
export const arredonda = (v: number, casas = 0): number => {
  const f = 10 ** casas;
  return Math.round(v * f) / f;
};

/**
 * Seeded generator of the daily content: the same seed gives the same numbers on every device.
 * The products stay under 2^53, so plain doubles are exact here.
 */
export function rng(semente: number): () => number {
  let estado = semente >>> 0 || 1;
  return () => {
    estado = (estado * 1664525 + 1013904223) % 4294967296;
    return estado / 4294967296;
  };
}

export const pick = <T>(gera: () => number, lista: readonly T[]): T => lista[Math.floor(gera() * lista.length)];

/** "1 vitória", "2 vitórias": for words that take an s. */
export const contado = (n: number, um: string): string => `${n} ${um}${n === 1 ? "" : "s"}`;

/** A whole number with a dot between its thousands. */
export const milhar = (n: number): string => String(n).replace(/\B(?=(\d{3})+$)/g, ".");

const MENOS = "\u2212";

/** "R$ 12.500", whole reais; a negative amount begins with the minus sign and a blank. */
export function brl(valor: number): string {
  return (valor < 0 ? MENOS + " " : "") + "R$ " + milhar(Math.round(Math.abs(valor)));
}

/** The same text for a page: no line ends between "R$" and its amount, and none begins with "·". */
export const comBrancosFirmes = (texto: string): string =>
  texto.replace(/(R\$) (?=\d)/g, "$1\u00a0").replace(/ (?=·)/g, "\u00a0");

/** And back: the text as its author wrote it. */
export const semBrancosFirmes = (texto: string): string => texto.replace(/(R\$)\u00a0|\u00a0(?=·)/g, "$1 ");

/** The formatter for a number of decimals, with the decimal comma. */
export const comCasas =
  (casas: number) =>
  (n: number): string =>
    n.toFixed(casas).replace(".", ",");

export const fmt1 = comCasas(1);
export const fmt2 = comCasas(2);
export const fmt3 = comCasas(3);
