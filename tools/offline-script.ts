import { createHash } from "node:crypto";
import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join, resolve } from "node:path";
import type { Plugin } from "vite";
import type { ListaDeArquivos } from "../src/platform/offline/file-list.ts";
import { figurasDoPacote } from "./art-pack.ts";
import { configDaCompilacao } from "./build-settings.ts";
import { scriptDeThread } from "./thread-script.ts";

const ARQUIVO = "sw.js";
/** The phone app's own page, and fonts for browsers too old for a cache worker. */
const SEM_USO = /^webview\.html$|\.woff$/;

const soma = (dados: string | Buffer): string => createHash("sha256").update(dados).digest("hex");

/** Every file of a build that a browser needs, or a phone beside its own page. */
export function listaDeArquivos(pasta: string): ListaDeArquivos {
  const noPacote = new Set(figurasDoPacote());
  const arquivos = readdirSync(pasta, { recursive: true, withFileTypes: true })
    .filter((e) => e.isFile())
    .map((e) =>
      join(e.parentPath, e.name)
        .slice(pasta.length + 1)
        .replaceAll("\\", "/"),
    )
    .filter((nome) => nome !== ARQUIVO && !SEM_USO.test(nome) && !noPacote.has(nome))
    .sort()
    .map((nome): [string, string] => [nome, soma(readFileSync(join(pasta, nome))).slice(0, 20)]);
  const versao = configDaCompilacao().versao ?? "0.0.0";
  return { versao, id: `${versao}-${soma(JSON.stringify(arquivos)).slice(0, 12)}`, arquivos };
}

/**
 * The cache worker lies beside the page and knows every file of its build: it is made when all are written. In a build
 * for development it gets no list: files change under it.
 */
export function scriptSemRede(): Plugin {
  let pasta = "";
  let emObras = false;
  return {
    name: "script-sem-rede",
    apply: "build",
    configResolved(config) {
      pasta = resolve(config.root, config.build.outDir);
      emObras = config.mode === "development";
    },
    async closeBundle(falha) {
      if (falha) return;
      const codigo = await scriptDeThread("src/platform/offline/cache-worker.ts", {
        PRECACHE: JSON.stringify(emObras ? null : listaDeArquivos(pasta)),
      });
      writeFileSync(join(pasta, ARQUIVO), codigo);
    },
  };
}
