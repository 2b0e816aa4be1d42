import type { Plugin } from "vite";

const JOGO = /\/src\/game\.ts$/;

/** The page's script asks for the game's: the browser fetches both at once. */
export const jogoAdiantado = (): Plugin => ({
  name: "jogo-adiantado",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler: (_html, { bundle }) =>
      Object.values(bundle ?? {})
        .filter((saida) => saida.type === "chunk" && JOGO.test(saida.facadeModuleId ?? ""))
        .map(({ fileName }) => ({
          tag: "link",
          attrs: { rel: "modulepreload", crossorigin: true, href: `./${fileName}` },
          injectTo: "head",
        })),
  },
});
