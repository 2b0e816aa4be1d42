import type { Codigo, Dicionario } from "./dictionary";

/** So many answers are kept; one more, and the table begins anew. */
const MAXIMO = 8000;

/** "97 km/h", "6.512 rpm": a race draws new ones with every frame. */
const CURTO = 16;
const NUMERO = /\d[\d.,]*/g;

/** The active language; null while the game speaks Portuguese. */
let dicionario: Dicionario | null = null;
const respostas = new Map<string, string>();
/** What was said already: a text that passes through twice stays as it is, unless it is also a Portuguese one. */
const ditos = new Set<string>();
interface Composto {
  faz: () => string;
  pecas: readonly unknown[];
}

/** Texts made of pieces, in the language that they were made in, and how they are made in another one. */
const compostos = new Map<string, Composto>();
/** Short texts around a number that stayed as they were, whatever the number. */
const iguais = new Set<string>();

export let atual: Codigo = "pt";

export function fala(codigo: Codigo, d: Dicionario | null): void {
  atual = codigo;
  dicionario = d;
  respostas.clear();
  ditos.clear();
  iguais.clear();
}

function dito(texto: string): string {
  if (dicionario && !dicionario.exato.has(texto)) {
    if (ditos.size > MAXIMO) ditos.clear();
    ditos.add(texto);
  }
  return texto;
}

function composto(c: Composto): string {
  const feito = c.faz();
  const texto = dito(dicionario?.arruma(feito) ?? feito);
  if (compostos.size > MAXIMO) compostos.clear();
  // English has no article for "o Fernão": the bare name isn't that text in another language.
  if (!c.pecas.includes(texto)) compostos.set(texto, c);
  return texto;
}

/** A text that was put together in another language, made anew; null when none was. */
export function refaz(texto: string): string | null {
  const c = compostos.get(texto);
  if (!c) return null;
  // A piece may read like the whole.
  compostos.delete(texto);
  const novo = composto(c);
  compostos.set(texto, c);
  return novo;
}

/** A piece, which may have been put together itself. */
const pedaco = (texto: string): string => (dicionario ? tr(texto) : (refaz(texto) ?? texto));

/** The text in the player's language. One that has no translation stays as it is. */
export function tr(texto: string): string {
  if (!dicionario || !texto || typeof texto !== "string") return texto;
  const pronta = respostas.get(texto);
  if (pronta !== undefined) return pronta;
  if (ditos.has(texto)) return texto;
  const semNumero = texto.length <= CURTO ? texto.replace(NUMERO, "0") : texto;
  if (iguais.has(semNumero) && !dicionario.exato.has(texto)) return texto;
  const nova = refaz(texto) ?? dito(dicionario.traduz(texto) ?? texto);
  if (nova === texto && semNumero !== texto && iguais.size < MAXIMO) iguais.add(semNumero);
  if (respostas.size > MAXIMO) respostas.clear();
  respostas.set(texto, nova);
  return nova;
}

/** The same without the memory. */
export const traduz = (texto: string): string => dicionario?.traduz(texto) ?? texto;

/**
 * A list inside a sentence. No text is cut at a comma, so its words are translated before they are joined, by commas or
 * by a word such as "e". What is left out counts for nothing.
 */
export const enumera = (itens: readonly (string | 0 | false | null | undefined)[], entre?: string): string =>
  composto({
    faz: () =>
      itens
        .filter((item) => !!item)
        .map((item) => pedaco(item as string))
        .join(entre ? ` ${tr(entre)} ` : ", "),
    pecas: itens,
  });

/**
 * A text with so few words of its own that it can't be found again once it is filled: "{0} de {1}". Words among the
 * pieces are translated too.
 */
export const frase = (molde: string, ...pedacos: readonly (string | number)[]): string =>
  composto({
    faz: () =>
      tr(molde).replace(/\{(\d)(!?)\}/g, (_, n: string, nome: string) => {
        const texto = String(pedacos[Number(n)]);
        return nome ? texto : pedaco(texto);
      }),
    pecas: pedacos,
  });

/**
 * A word whose rarer meaning has a translation of its own, under "word (meaning)": "Ponto (brinco)" is a stud, and
 * "Ponto" the timing. In Portuguese it is just the word.
 */
export function comSentido(palavra: string): string {
  const traduzida = tr(palavra);
  return traduzida === palavra ? palavra.replace(/ \([^)]*\)$/, "") : traduzida;
}

/** The translated text with a capital first letter: a piece that begins a sentence. */
export function maiuscula(texto: string): string {
  const traduzido = tr(texto);
  return dito(traduzido.charAt(0).toUpperCase() + traduzido.slice(1));
}

/** Every text that was asked for lately. */
export const textosPedidos = (): string[] => [...respostas.keys()];
