import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";

export const IDIOMAS_TRADUZIDOS = ["en", "es"] as const;
export type Traduzido = (typeof IDIOMAS_TRADUZIDOS)[number];

const PASTA = join(import.meta.dirname, "../../src/i18n");
const ENTRADA = /^ {2}("(?:[^"\\]|\\.)*"): ("(?:[^"\\]|\\.)*"),?$/;

/** Portuguese text and translation, in the order of the file. */
export type Entradas = Map<string, string>;

export const pastaDe = (idioma: Traduzido): string => join(PASTA, idioma);

/** Line by line: a parser of objects would silently keep the last of two equal keys. */
function leEntradas(arquivo: string): Entradas {
  const entradas: Entradas = new Map();
  for (const [n, linha] of readFileSync(arquivo, "utf8").split("\n").entries()) {
    if (/^[{}]?\s*$/.test(linha)) continue;
    const achado = ENTRADA.exec(linha);
    if (!achado) throw new Error(`${arquivo}:${n + 1}: não é uma entrada`);
    const [chave, valor] = [JSON.parse(achado[1]) as string, JSON.parse(achado[2]) as string];
    if ((entradas.get(chave) ?? valor) !== valor) throw new Error(`${arquivo}: duas traduções de "${chave}"`);
    entradas.set(chave, valor);
  }
  return entradas;
}

/** The files of one language by their names: "race", "story_content/act-7". */
export function leIdioma(idioma: Traduzido): Map<string, Entradas> {
  const pasta = pastaDe(idioma);
  if (!existsSync(pasta)) return new Map();
  const nomes = readdirSync(pasta, { recursive: true, encoding: "utf8" })
    .filter((f) => f.endsWith(".json"))
    .map((f) => f.replaceAll("\\", "/").slice(0, -".json".length));
  return new Map(nomes.sort().map((nome) => [nome, leEntradas(join(pasta, nome + ".json"))]));
}

export function escreveEntradas(idioma: Traduzido, nome: string, entradas: Entradas): void {
  const arquivo = join(pastaDe(idioma), nome + ".json");
  if (!entradas.size) {
    rmSync(arquivo, { force: true });
    return;
  }
  mkdirSync(dirname(arquivo), { recursive: true });
  const linhas = [...entradas].map(([chave, valor]) => `  ${JSON.stringify(chave)}: ${JSON.stringify(valor)}`);
  writeFileSync(arquivo, `{\n${linhas.join(",\n")}\n}\n`);
}

const porCodigo = (a: string, b: string): number => (a < b ? -1 : a > b ? 1 : 0);

/**
 * One table of all files, sorted by character code. A text with two translations stops here. Those that read the same in
 * both languages count too: no template may take them in, and what fills "Aumentar {0}" has a translation.
 */
export function tabelaDe(idioma: Traduzido): Record<string, string> {
  const todas: Entradas = new Map();
  for (const [nome, entradas] of leIdioma(idioma))
    for (const [chave, valor] of entradas) {
      if ((todas.get(chave) ?? valor) !== valor)
        throw new Error(`${idioma}/${nome}.json: "${chave}" tem outra tradução em outro arquivo`);
      todas.set(chave, valor);
    }
  return Object.fromEntries([...todas].sort(([a], [b]) => porCodigo(a, b)));
}
