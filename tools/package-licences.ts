import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";

const PACOTES = join(import.meta.dirname, "../node_modules");

function licenca(nome: string): string {
  const pasta = join(PACOTES, nome);
  const arquivo = readdirSync(pasta).find((a) => /^licen[cs]e/i.test(a));
  if (!arquivo) throw new Error(`${nome} has no licence text`);
  return `${nome}\n\n${readFileSync(join(pasta, arquivo), "utf8")}`;
}

const DO_PACOTE = /(?:^|\/)node_modules\/((?:@[^/]+\/)?[^/]+)\//;

/** The packages whose files went into the game; those of the server and the tools didn't. */
const pacotesDe = (arquivos: readonly string[]): string[] =>
  [...new Set(arquivos.flatMap((arquivo) => DO_PACOTE.exec(arquivo)?.[1] ?? []))].sort();

/** What the game ships of others, fonts and code, asks for its licence beside it. */
export function licencasDosPacotes(): Plugin {
  return {
    name: "licencas-dos-pacotes",
    apply: "build",
    generateBundle(_opcoes, pacote) {
      // Fonts come by style sheets and are no modules.
      const fontes = Object.values(pacote).flatMap((saida) => (saida.type === "asset" ? saida.originalFileNames : []));
      const arquivos = [...this.getModuleIds(), ...fontes];
      const source = pacotesDe(arquivos).map(licenca).join("\n\n");
      this.emitFile({ type: "asset", fileName: "build/licencas.txt", source });
    },
  };
}
