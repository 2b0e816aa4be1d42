import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";

const PUBLICA = join(import.meta.dirname, "../public");
/** The start waits for all of these, and the game asks for them by `img` alone. */
const PASTAS = ["carros", "rodas", "rodas/arte", "rodas/serie"].map((pasta) => `assets/v2/${pasta}`);

export const figurasDoPacote = (): string[] =>
  PASTAS.flatMap((pasta) =>
    readdirSync(join(PUBLICA, pasta))
      .filter((arquivo) => arquivo.endsWith(".png"))
      .map((arquivo) => `${pasta}/${arquivo}`),
  );

/**
 * Hundreds of small pictures travel as one file, which the game asks for once the title stands: their Base64 by
 * path. The sources are served without it: there each picture is fetched by itself.
 */
export function pacoteDeArte(): Plugin {
  let pacote = "";
  let arquivo = "";
  return {
    name: "pacote-de-arte",
    apply: "build",
    buildStart() {
      const figuras = figurasDoPacote().map((nome) => [nome, readFileSync(join(PUBLICA, nome), "base64")]);
      pacote = JSON.stringify(Object.fromEntries(figuras));
      arquivo = `build/arte-${createHash("sha256").update(pacote).digest("hex").slice(0, 8)}.json`;
    },
    generateBundle() {
      this.emitFile({ type: "asset", fileName: arquivo, source: pacote });
    },
    transformIndexHtml: () => [
      {
        tag: "meta",
        attrs: { name: "pacote-de-arte", content: `./${arquivo}` },
        injectTo: "head",
      },
    ],
  };
}
