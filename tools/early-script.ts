import { build } from "esbuild";
import type { Plugin } from "vite";

/**
 * Puts `src/early.ts` into the page as an inline classic script. The bundler's oldest target is still too new for it;
 * with "es5" esbuild refuses whatever an old engine couldn't parse.
 */
export function scriptDeAbertura(): Plugin {
  return {
    name: "script-de-abertura",
    transformIndexHtml: {
      order: "pre",
      async handler(html) {
        const { outputFiles } = await build({
          entryPoints: ["src/early.ts"],
          bundle: true,
          write: false,
          format: "iife",
          target: "es5",
          minify: true,
          charset: "utf8",
        });
        const codigo = outputFiles[0].text.replaceAll("</", "<\\/");
        return html.replace("<!-- early -->", () => `<script>${codigo}</script>`);
      },
    },
    // The script isn't part of the module graph: a change reloads the page.
    handleHotUpdate({ file, server }) {
      if (/\/early(?:\.ts|\/)/.test(file)) server.ws.send({ type: "full-reload" });
    },
  };
}
