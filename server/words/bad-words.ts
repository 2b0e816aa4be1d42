import { DUVIDOSAS, FEIAS, FRASES, PEQUENAS, RAIZES } from "./lists.ts";
import { limpa, reduz } from "./reading.ts";

/** Signs that stand in for letters, within a word that has some. */
const DISFARCES: Readonly<Record<string, string>> = {
  ...{
    0: "o",
    1: "i",
    3: "e",
    4: "a",
    5: "s",
    7: "t",
    8: "b",
    9: "g",
    "@": "a",
    $: "s",
    "!": "i",
    "|": "i",
    "+": "t",
    "€": "e",
  },
};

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
    if (p.length > 2) lidas.push(p.replace(/s$/, ""));
  }
  return lidas;
}

const ruim = (palavra: string): boolean => formas(palavra).some((p) => ehFeia(p) || RAIZES.test(reduz(p)));

/** "p#ta" and "f***": any letter may be meant, but the first one is said. */
function comBuracos(pedaco: string): boolean {
  if (!/^[a-z][a-z]*[*#]/.test(pedaco) || !/^[a-z*#]{3,}$/.test(pedaco)) return false;
  const forma = new RegExp(`^${pedaco.replace(/[*#]+/g, (b) => (b.length > 1 ? `.{${b.length}}` : "."))}$`);
  return FEIAS.some((feia) => forma.test(feia));
}

/** A piece between blanks, slashes and commas: the words that it may be. */
function leituras(pedaco: string): string[] {
  const miolo = pedaco.replace(/^[^a-z0-9@$]+|[^a-z0-9@$*#]+$/g, "");
  if (!/[a-z]/.test(miolo)) return [];
  const letras = miolo.replace(/[^a-z]/g, (c) => DISFARCES[c] ?? "");
  const semNumeros = miolo.replace(/^\d+|\d+$/g, "");
  return [
    letras,
    letras.includes("i") && /[1|]/.test(miolo)
      ? miolo.replace(/[1|]/g, "l").replace(/[^a-z]/g, (c) => DISFARCES[c] ?? "")
      : "",
    semNumeros,
  ].filter((p) => p.length > 1 && /^[a-z]+$/.test(p));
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

/** Insults, slurs and the like, also in disguise. */
export function temPalavrao(texto: string): boolean {
  // "PutaVelha" is two words for the eye.
  const limpo = limpa(texto);
  const pedacos = `${limpo} ${limpa(texto.replace(/(?<=\p{Ll})(?=\p{Lu}\p{Ll})/gu, " "))}`.split(
    /[\s,;:?/\\()[\]{}"“”_=<>~^]+/,
  );
  const partes = new Set(pedacos.flatMap((p) => [p, ...(/[.'’-]/.test(p) ? p.split(/[.'’-]+/) : [])]));
  if ([...partes].some((p) => comBuracos(p) || leituras(p).some(ruim))) return true;
  if ([...limpo.matchAll(SOLTAS)].some(([letras]) => leituras(letras.replace(/[^a-z0-9@$!]/g, "")).some(ruim)))
    return true;

  const palavras = limpo.split(/[^a-z0-9]+/).filter(Boolean);
  if (cortada(palavras)) return true;
  const frase = palavras.join(" ");
  if (FRASES.some((f) => f.test(frase)) || /\bn[oa] c[*#]/.test(limpo)) return true;
  return DUVIDOSAS.some(([duvidosa, vizinhas]) =>
    palavras.some(
      (p, i) => duvidosa.test(p) && !palavras.slice(Math.max(0, i - 3), i + 4).some((v) => vizinhas.test(v)),
    ),
  );
}
