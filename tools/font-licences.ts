import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";

const PACOTES = join(import.meta.dirname, "../node_modules/@fontsource");

/** The fonts' licence asks for its text beside the files. */
export function licencasDasFontes(): Plugin {
  return {
    name: "licencas-das-fontes",
    apply: "build",
    generateBundle() {
      const textos = readdirSync(PACOTES).map(
        (nome) => `${nome}\n\n${readFileSync(join(PACOTES, nome, "LICENSE"), "utf8")}`,
      );
      this.emitFile({ type: "asset", fileName: "build/licencas-das-fontes.txt", source: textos.join("\n\n") });
    },
  };
}
