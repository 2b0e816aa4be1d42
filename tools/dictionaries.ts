/*
 * Builds the translation tables as JSON and hands them to the page through a Vite plugin. Each
 * translated language gives a full table and a smaller one cut down to the texts found in the
 * title's source folders or in the language's "start" part. The dev server and the build go
 * through the same list of files, so both offer the same names.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";
import { IDIOMAS_TRADUZIDOS, leIdioma, pastaDe, tabelaDe, type Traduzido } from "./texts/dictionary-files.ts";
import { textosDoCodigo } from "./texts/source-texts.ts";

const FONTES = join(import.meta.dirname, "../src");

/** What the page says before the rooms behind the title have arrived. */
const DO_TITULO = ["core", "entrance", "i18n", "platform", "save", "shell"];

function textosDoTitulo(): Set<string> {
  // Takes the folders with all their subfolders. The pattern lets menu.ts through, but not
  // menu.test.ts or menu.d.ts.
  const fontes = DO_TITULO.flatMap((sala) =>
    readdirSync(join(FONTES, sala), { recursive: true, encoding: "utf8" }).map((arquivo) => join(sala, arquivo)),
  ).filter((arquivo) => /(?<!\.test|\.d)\.ts$/.test(arquivo));
  const textos = fontes.flatMap((arquivo) => textosDoCodigo(arquivo, readFileSync(join(FONTES, arquivo), "utf8")));
  return new Set(textos.map(({ chave }) => chave));
}

function tabelaDoTitulo(idioma: Traduzido): Record<string, string> {
  const textos = textosDoTitulo();
  const daPagina = leIdioma(idioma).get("start");
  return Object.fromEntries(Object.entries(tabelaDe(idioma)).filter(([t]) => textos.has(t) || daPagina?.has(t)));
}

const ARQUIVOS = IDIOMAS_TRADUZIDOS.flatMap((idioma) => [
  { nome: `i18n/${idioma}-titulo.json`, tabela: () => tabelaDoTitulo(idioma) },
  { nome: `i18n/${idioma}.json`, tabela: () => tabelaDe(idioma) },
]);

/**
 * Each language is a file beside the page, `i18n/en.json`, joined of its folder in `src/i18n`; ahead of it comes a small
 * one with what the title says.
 */
export function dicionarios(): Plugin {
  return {
    name: "dicionarios",
    configureServer(server) {
      for (const { nome, tabela } of ARQUIVOS) {
        server.middlewares.use(`/${nome}`, (_pedido, resposta) => {
          // The table is put together at each request, not once when the server starts.
          resposta.setHeader("content-type", "application/json").end(JSON.stringify(tabela()));
        });
      }
    },
    buildStart() {
      // The folders aren't imported by any module here, so they are named to the watcher by hand.
      for (const idioma of IDIOMAS_TRADUZIDOS) this.addWatchFile(pastaDe(idioma));
    },
    generateBundle() {
      for (const { nome, tabela } of ARQUIVOS)
        this.emitFile({ type: "asset", fileName: nome, source: JSON.stringify(tabela()) });
    },
  };
}
