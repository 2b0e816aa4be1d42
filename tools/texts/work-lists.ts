import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { avisoNa, erroNa } from "./checks";
import { escreveEntradas, IDIOMAS_TRADUZIDOS, leIdioma, type Traduzido } from "./dictionary-files";
import { type TextoDoJogo as Texto, textosDoJogo } from "./game-texts";
import { comNomes } from "./player-names";

/** Characters of Portuguese in one list: an hour's work. */
const TAMANHO = 24_000;

const emLinha = (t: string): string => t.replaceAll("\\", "\\\\").replaceAll("\n", "\\n");
const deLinha = (t: string): string => t.replace(/\\(n|\\)/g, (_, c: string) => (c === "n" ? "\n" : "\\"));

/** The texts that a language lacks, and the entries that no text asks for any more. */
export function estado(): {
  faltam: Map<Traduzido, Texto[]>;
  sobram: Map<Traduzido, string[]>;
  textos: Map<string, Texto>;
} {
  const textos = textosDoJogo();
  const faltam = new Map<Traduzido, Texto[]>();
  const sobram = new Map<Traduzido, string[]>();
  for (const idioma of IDIOMAS_TRADUZIDOS) {
    const tem = new Set([...leIdioma(idioma).values()].flatMap((e) => [...e.keys()]));
    faltam.set(
      idioma,
      [...textos.values()].filter((t) => !tem.has(t.chave)),
    );
    sobram.set(
      idioma,
      [...tem].filter((chave) => !textos.has(chave)),
    );
  }
  return { faltam, sobram, textos };
}

function listaDe(textos: readonly Texto[], faltaEm: (t: Texto) => string): string {
  let antes = "";
  return textos
    .map((t, i) => {
      const titulo = `\n## ${t.arquivo}${t.bloco && ` · ${t.bloco}`}\n`;
      const cabeca = titulo === antes ? "" : titulo;
      antes = titulo;
      const campos = t.buracos.map((b, n) => `\n    {${n}} = ${b.slice(0, 90)}`).join("");
      return `${cabeca}${i + 1}${faltaEm(t)} [${t.onde}] ${emLinha(t.chave)}${campos}`;
    })
    .join("\n");
}

/** Writes what is missing into numbered lists, one or more for each dictionary file. */
export function escreveListas(pasta: string): void {
  const { faltam, textos } = estado();
  const emFalta = new Map([...faltam].map(([idioma, lista]) => [idioma, new Set(lista)]));
  const uniao = new Set([...faltam.values()].flat());
  const porArquivo = new Map<string, Texto[]>();
  for (const t of textos.values())
    if (uniao.has(t)) porArquivo.set(t.dicionario, [...(porArquivo.get(t.dicionario) ?? []), t]);
  for (const [nome, todos] of porArquivo) {
    const partes: Texto[][] = [[]];
    let soma = 0;
    for (const t of todos) {
      if (soma > TAMANHO) {
        partes.push([]);
        soma = 0;
      }
      partes.at(-1)!.push(t);
      soma += t.chave.length;
    }
    partes.forEach((parte, n) => {
      const arquivo = join(pasta, `${nome}${partes.length > 1 ? `.${n + 1}` : ""}.txt`);
      mkdirSync(dirname(arquivo), { recursive: true });
      const so = (t: Texto): string => {
        const quais = IDIOMAS_TRADUZIDOS.filter((i) => emFalta.get(i)!.has(t));
        return quais.length < IDIOMAS_TRADUZIDOS.length ? ` (${quais.join()})` : "";
      };
      writeFileSync(arquivo, listaDe(parte, so).trimStart() + "\n");
      console.log(`${arquivo}: ${parte.length} textos, ${parte.reduce((s, t) => s + t.chave.length, 0)} letras`);
    });
  }
}

/** The Portuguese texts of a list by their numbers. */
function chavesDaLista(lista: string): Map<string, string> {
  const achadas = readFileSync(lista, "utf8").matchAll(/^(\d+)(?: \([a-z,]+\))? \[[^\]]*\] (.*)$/gm);
  return new Map([...achadas].map(([, n, chave]) => [n, deLinha(chave)]));
}

/**
 * Takes the answers to a list into the dictionaries: lines of "12 en Text" and "12 es Texto"; "=" stands for a text
 * that stays as it is. What can't be used is named and left out.
 */
export function recebe(lista: string, respostas: string): boolean {
  const chaves = chavesDaLista(lista);
  const novas = new Map(IDIOMAS_TRADUZIDOS.map((i) => [i, new Map<string, string>()]));
  let recusadas = 0;
  for (const [n, linha] of readFileSync(respostas, "utf8").split("\n").entries()) {
    if (!linha.trim() || linha.startsWith("#")) continue;
    const [, numero, qual, valor] = /^(\d+) (en|es|=)\s?(.*)$/.exec(linha) ?? [];
    const chave = chaves.get(numero);
    const reclama = (o_que: string) => console.log(`${respostas}:${n + 1}: ${o_que}\n    ${chave ?? ""}\n    ${linha}`);
    if (chave === undefined) {
      reclama("não responde a nenhum texto da lista");
      recusadas++;
      continue;
    }
    for (const idioma of qual === "=" ? IDIOMAS_TRADUZIDOS : [qual as Traduzido]) {
      const traduzido = qual === "=" || valor.trim() === "=" ? chave : deLinha(valor).replaceAll("’", "'");
      const erro = erroNa(idioma, chave, traduzido);
      if (erro) {
        reclama(`recusada: ${erro}`);
        recusadas++;
        continue;
      }
      const aviso = avisoNa(idioma, chave, traduzido);
      if (aviso) reclama(`confira: ${aviso}`);
      novas.get(idioma)!.set(chave, traduzido);
    }
  }
  arruma(novas);
  for (const [idioma, entradas] of novas) {
    const ja = new Set([...leIdioma(idioma).values()].flatMap((e) => [...e.keys()]));
    const faltam = [...chaves].filter(([, chave]) => !ja.has(chave)).map(([n]) => n);
    const quais = faltam.length > 20 ? `${faltam.slice(0, 20).join(" ")}…` : faltam.join(" ");
    console.log(`${idioma}: ${entradas.size} recebidas; faltam ${faltam.length} de ${chaves.size}: ${quais}`);
  }
  return !recusadas;
}

/**
 * Puts every entry into the file of its room, in the order in which the texts stand there, and marks the names in it. New
 * ones replace old ones.
 * Entries that no text asks for any more go, unless `guarda` is set.
 */
export function arruma(novas?: ReadonlyMap<Traduzido, ReadonlyMap<string, string>>, guarda = true): void {
  const textos = textosDoJogo();
  for (const idioma of IDIOMAS_TRADUZIDOS) {
    const arquivos = leIdioma(idioma);
    const todas = new Map([...arquivos.values()].flatMap((e) => [...e]));
    for (const [chave, valor] of novas?.get(idioma) ?? []) todas.set(chave, valor);
    const depois = new Map<string, Map<string, string>>([...arquivos.keys()].map((nome) => [nome, new Map()]));
    const poe = (nome: string, chave: string) => {
      if (!depois.has(nome)) depois.set(nome, new Map());
      depois.get(nome)!.set(chave, todas.get(chave)!);
    };
    for (const { chave, dicionario, nomes } of textos.values()) {
      const valor = todas.get(chave);
      if (valor === undefined) continue;
      todas.set(chave, comNomes(valor, nomes));
      poe(dicionario, chave);
    }
    if (guarda)
      for (const [nome, entradas] of arquivos)
        for (const chave of entradas.keys()) if (!textos.has(chave)) poe(nome, chave);
    for (const [nome, entradas] of depois) escreveEntradas(idioma, nome, entradas);
  }
}
