import { DUVIDOSAS, FEIAS, FRASES, PEQUENAS, RAIZES } from "./lists.ts";
import { reduz } from "./reading.ts";

/** Signs that stand in for letters, within a word that has some. */
const DISFARCES: Readonly<Record<string, string>> = Object.fromEntries(
  "0o 1i 3e 4a 5s 7t 8b 9g @a $s !i |i +t €e".split(" ").map((par) => [...par]),
);
const comoLetras = (palavra: string): string => palavra.replace(/[^a-z]/g, (sinal) => DISFARCES[sinal] ?? "");

/** Words by what is left of them without doubled letters. */
const POR_REDUZIDA = new Map<string, string[]>();
for (const feia of FEIAS) {
  const curta = reduz(feia);
  POR_REDUZIDA.set(curta, [...(POR_REDUZIDA.get(curta) ?? []), feia]);
}

const corridas = (palavra: string): number[] => [...palavra.matchAll(/(.)\1*/g)].map(([letras]) => letras.length);

/** "porrraaa" is "porra", but "niger" lacks a letter. */
function ehFeia(palavra: string): boolean {
  return !!POR_REDUZIDA.get(reduz(palavra))?.some((feia) => {
    const tem = corridas(palavra);
    return corridas(feia).every((n, i) => tem[i] >= n);
  });
}

const RISADA = /(k{2,}|(rs){2,}|(h[aeiu]){2,}h?|(hue)+)$/;

/** How a word may be meant: without its laughter, its plural, and with the letters that were exchanged. */
function formas(palavra: string): string[] {
  const semRisada = palavra.replace(RISADA, "");
  const lidas = [palavra, semRisada.length > 1 ? semRisada : palavra];
  for (const p of [...lidas]) {
    if (p.length > 3) lidas.push(p.replaceAll("k", "c"), p.replaceAll("v", "u"), p.replaceAll("ph", "f"));
    if (p.length > 2) lidas.push(p.replace(/s$|(?<=.{4})z$/, ""));
    if (p.length > 6) lidas.push(p.replace(/es$/, ""));
  }
  return lidas;
}

const ruim = (palavra: string): boolean => formas(palavra).some((p) => ehFeia(p) || RAIZES.test(reduz(p)));

/** "p#ta" and "f***": any letter may be meant, but the first one is said. "C&A" is a shop. */
function comBuracos(pedaco: string): boolean {
  if (!/^[a-z]+[*#&%][a-z*#&%]*$/.test(pedaco) || pedaco.length < (/[&%]/.test(pedaco) ? 5 : 3)) return false;
  const forma = new RegExp(`^${pedaco.replace(/[^a-z]/g, ".")}$`);
  return FEIAS.some((feia) => forma.test(feia));
}

/** A piece between blanks, slashes and commas: the words that it may be. */
function leituras(pedaco: string): string[] {
  const miolo = pedaco.replace(/^[^a-z0-9@$]+|[^a-z0-9@$*#]+$/g, "");
  // "Cara!o motor quebrou" are two sentences.
  if (!/[a-z]/.test(miolo) || (miolo.includes("!") && miolo.split(/!+/).every((p) => PEQUENAS.has(p)))) return [];
  return [
    comoLetras(miolo),
    comoLetras(miolo.replace(/[1|]/g, "l").replaceAll("@", "o")),
    miolo.replace(/^\d+|\d+$/g, ""),
  ].filter((p) => /^[a-z]{2,}$/.test(p));
}

/** Single letters in a row, whatever stands between them. */
const SOLTAS = /(?<![a-z0-9@$])[a-z0-9@$!](?:[^a-z0-9@$]+[a-z0-9@$!]){2,}(?![a-z0-9@$])/g;

/** Pieces that make a word only together: "pu ta", but not "vi a do Caio". */
function cortada(palavras: readonly string[]): boolean {
  return palavras.some((_, i) => {
    let junta = "";
    let estranha = false;
    for (const pedaco of palavras.slice(i, i + 6)) {
      if (pedaco.length > 4 || junta.length > 12) return false;
      const inteira = !junta;
      junta += pedaco;
      estranha ||= !PEQUENAS.has(pedaco);
      if (estranha && !inteira && junta.length > 3 && (ehFeia(junta) || /^filh[oa]daputa$/.test(junta))) return true;
    }
    return false;
  });
}

/** "PutaVelha" is two words for the eye. */
export const separaNomes = (texto: string): string =>
  texto.replace(/(?<=\p{Ll})(?=\p{Lu}\p{Ll})|(?<=\p{Ll}{3})(?=\p{Lu})/gu, " ");

/** The words of a sentence, with the letters that signs stand for: "seu m4caco", "big dick69". */
const palavrasDe = (limpo: string): string[] =>
  limpo
    .replace(/(?<![a-z])[a-z]+(?:[0-9@$|]+[a-z][a-z0-9@$|]*|(?<=[a-z]{5})[034](?![a-z0-9]))/g, comoLetras)
    .replace(/(?<=[a-z]{3})\d+(?![a-z0-9])/g, "")
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

/** Insults, slurs and the like, also in disguise, in a text that was cleaned. */
export function temPalavrao(limpo: string): boolean {
  const pedacos = limpo.split(/[\s,;:?/\\()[\]{}"“”_=<>~^]+/);
  const partes = new Set(pedacos.flatMap((p) => [p, ...p.split(/[.'’-]+/)]));
  const soltas = [...limpo.matchAll(SOLTAS)].map(([letras]) => letras.replace(/[^a-z0-9@$!]/g, ""));
  if ([...partes].some(comBuracos) || [...partes, ...soltas].some((p) => leituras(p).some(ruim))) return true;

  const palavras = palavrasDe(limpo);
  const frase = palavras.join(" ");
  if (cortada(palavras) || FRASES.some((f) => f.test(frase)) || /\bn[oa] c[*#]/.test(limpo)) return true;
  return DUVIDOSAS.some(([duvidosa, vizinhas]) =>
    palavras.some(
      (p, i) => duvidosa.test(p) && !palavras.slice(Math.max(0, i - 3), i + 4).some((v) => vizinhas.test(v)),
    ),
  );
}
