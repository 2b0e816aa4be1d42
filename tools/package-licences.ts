import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";
import projeto from "../package.json" with { type: "json" };

const PACOTES = join(import.meta.dirname, "../node_modules");

function licenca(nome: string): string {
  const pasta = join(PACOTES, nome);
  const arquivo = readdirSync(pasta).find((a) => /^licen[cs]e/i.test(a));
  if (!arquivo) throw new Error(`${nome} has no licence text`);
  return `${nome}\n\n${readFileSync(join(pasta, arquivo), "utf8")}`;
}

/** What the game ships of others, fonts and code, asks for its licence beside it. */
export function licencasDosPacotes(): Plugin {
  return {
    name: "licencas-dos-pacotes",
    apply: "build",
    generateBundle() {
      const source = Object.keys(projeto.dependencies).map(licenca).join("\n\n");
      this.emitFile({ type: "asset", fileName: "build/licencas.txt", source });
    },
  };
}
