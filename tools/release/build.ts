import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { comAjustes, type Configuracao } from "../../src/core/config.ts";
import { lerAjustes } from "../build-settings.ts";
import { listaDeArquivos } from "../offline-script.ts";
import { novidadesDemais } from "../old-browsers.ts";

const PROJETO = join(import.meta.dirname, "../..");

/** The phone app opens it when the game's own page doesn't load. */
const PAGINA_DO_APP = "webview.html";

/** Builds the game with these settings over the ones that every build has. */
async function compila(pasta: string, ajustes: Configuracao, modo: string): Promise<void> {
  const arquivo = `${pasta}.json`;
  writeFileSync(arquivo, JSON.stringify(comAjustes(lerAjustes(), ajustes)));
  const vite = join(PROJETO, "node_modules/vite/bin/vite.js");
  const opcoes = ["build", "--mode", modo, "--logLevel", "error", "--outDir", pasta, "--emptyOutDir"];
  const processo = spawn(process.execPath, [vite, ...opcoes], {
    cwd: PROJETO,
    env: { ...process.env, GAME_CONFIG: arquivo },
    stdio: ["ignore", "inherit", "inherit"],
  });
  const fim = await new Promise((resolve, reject) => processo.once("error", reject).once("exit", resolve));
  if (fim !== 0) throw new Error("O jogo não compilou: nada foi publicado.");
}

/** A built game: the files that a player needs, by their path under the page. */
export interface JogoCompilado {
  arquivos: Record<string, Uint8Array>;
  /** The cache worker, for browsers alone. */
  trabalhador: Uint8Array;
}

/** Works in a folder of its own and leaves nothing behind. */
export async function jogoCompilado(ajustes: Configuracao, modo = "production"): Promise<JogoCompilado> {
  const base = mkdtempSync(join(tmpdir(), "ronquel-versao-"));
  const pasta = join(base, "jogo");
  try {
    await compila(pasta, ajustes, modo);
    const novas = novidadesDemais(pasta);
    if (novas.length) throw new Error(`Nem todo navegador prometido lê esta versão:\n${novas.join("\n")}`);
    const nomes = [...listaDeArquivos(pasta).arquivos.map(([nome]) => nome), PAGINA_DO_APP];
    return {
      arquivos: Object.fromEntries(nomes.map((nome) => [nome, readFileSync(join(pasta, nome))])),
      trabalhador: readFileSync(join(pasta, "sw.js")),
    };
  } finally {
    rmSync(base, { recursive: true, force: true });
  }
}
