import type { Plugin } from "vite";
import { IDIOMAS_TRADUZIDOS, pastaDe, tabelaDe } from "./texts/dictionary-files.ts";

/** Each language is one file beside the page, `i18n/en.json`, joined of its folder in `src/i18n`. */
export function dicionarios(): Plugin {
  return {
    name: "dicionarios",
    configureServer(server) {
      for (const idioma of IDIOMAS_TRADUZIDOS) {
        server.middlewares.use(`/i18n/${idioma}.json`, (_pedido, resposta) => {
          resposta.setHeader("content-type", "application/json").end(JSON.stringify(tabelaDe(idioma)));
        });
      }
    },
    buildStart() {
      for (const idioma of IDIOMAS_TRADUZIDOS) this.addWatchFile(pastaDe(idioma));
    },
    generateBundle() {
      for (const idioma of IDIOMAS_TRADUZIDOS)
        this.emitFile({ type: "asset", fileName: `i18n/${idioma}.json`, source: JSON.stringify(tabelaDe(idioma)) });
    },
  };
}
