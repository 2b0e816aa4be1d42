import type { Plugin } from "vite";

/** The page's script asks for the game's: the browser fetches both at once. */
export const jogoAdiantado = (): Plugin => ({
  name: "jogo-adiantado",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler: (_html, { chunk }) =>
      (chunk?.dynamicImports ?? []).map((arquivo) => ({
        tag: "link",
        attrs: { rel: "modulepreload", crossorigin: true, href: `./${arquivo}` },
        injectTo: "head",
      })),
  },
});
