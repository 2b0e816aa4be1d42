/*
 * Compares a translation with its Portuguese key, in two grades: `erroNa` for what can't be used,
 * `avisoNa` for what is only suspicious. Both return the first problem found as a Portuguese
 * message, or null. They share helpers that pull placeholders and digits out of a text.
 */
import type { Traduzido } from "./dictionary-files";

const MARCADOR = /^(· |— |– |: |\/ |\+ )/;
const BURACO = /\{[^{}|]+\}/g;
const GENERO = /\{[^{}|]*\|[^{}|]*\}/g;

/**
 * Order is free but repeats count: {0} {1} equals {1} {0}, not {0} {0} {1}.
 */
const iguais = (a: readonly string[], b: readonly string[]): boolean =>
  a.length === b.length && [...a].sort().every((x, i) => x === [...b].sort()[i]);

/** {0!} in a translation is a {0} that holds a name. */
const buracos = (t: string): string[] => (t.match(BURACO) ?? []).map((b) => b.replace("!}", "}"));
const sobra = (t: string): string => t.replace(GENERO, "").replace(BURACO, "");
/** English speech writes a point for the comma: only the digits themselves count. */
const digitos = (t: string): string[] => sobra(t).match(/\d+/g) ?? [];

const PROIBIDAS: Record<Traduzido, RegExp> = {
  en: /\b(tranny|tyres?|bonnet|hp)\b/i,
  es: /\b(vos|vosotros|coger|llantas?|coches?|carros?|ordenador|conducir)\b/i,
};

/** What makes a translation unusable, or null. */
export function erroNa(idioma: Traduzido, chave: string, valor: string): string | null {
  if (!valor) return "vazia";
  if (valor !== valor.trim()) return "espaço na ponta";
  if (!iguais(buracos(chave), buracos(valor))) return `os campos não são os mesmos: ${buracos(chave).join(" ")}`;
  // Only the number of groups is compared, not the words in them.
  if ((chave.match(GENERO) ?? []).length !== (valor.match(GENERO) ?? []).length)
    return "outro número de grupos {ele|ela}";
  if (/[{}]/.test(sobra(valor)) && !/[{}]/.test(sobra(chave))) return "chave solta";
  if ((MARCADOR.exec(chave)?.[0] ?? "") !== (MARCADOR.exec(valor)?.[0] ?? "")) return "começa com outro sinal";
  if (PROIBIDAS[idioma].test(valor) && chave !== valor)
    return `palavra proibida: ${PROIBIDAS[idioma].exec(valor)?.[0]}`;
  return null;
}

/** What is probably wrong. */
export function avisoNa(idioma: Traduzido, chave: string, valor: string): string | null {
  if (chave === valor) return null;
  if (!iguais(digitos(chave), digitos(valor))) return "outros números";
  // A word that stands in the key as well, such as a name, passes.
  if ((valor.match(/[\wà-ÿ]*[ãõç][\wà-ÿ]*/gi) ?? []).some((palavra) => !chave.includes(palavra)))
    return "letra do português";
  if (idioma === "es" && /[a-z]/.test(valor)) {
    // Otherwise the mark in {0!} would count as a closing one without its partner.
    const semNomes = valor.replaceAll("!}", "}");
    for (const [abre, fecha] of ["¿?", "¡!"])
      if (semNomes.split(abre).length !== semNomes.split(fecha).length) return `falta ${abre} ou ${fecha}`;
  }
  // Takes two spaces before the end mark, so "Boa sorte!" is exempt; "." against "!" passes.
  if (/ .* .*[.!?…:]$/.test(chave) !== / .* .*[.!?…:]$/.test(valor)) return "outro fim";
  return null;
}
