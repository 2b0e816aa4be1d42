import { readFileSync } from "node:fs";
import type { Plugin } from "vite";
import { comAjustes, type Configuracao, RQ_CONFIG } from "../src/core/config.ts";

/**
 * What this build sets differently from `src/core/config.ts`. The variable GAME_CONFIG names a JSON file with any part of
 * that configuration: {"apoio":{"site":"https://…"}}.
 */
export function lerAjustes(): Configuracao {
  const arquivo = process.env["GAME_CONFIG"];
  return arquivo ? (JSON.parse(readFileSync(arquivo, "utf8")) as Configuracao) : {};
}

/** The configuration that the built game carries. */
export const configDaCompilacao = (): Configuracao => comAjustes(RQ_CONFIG, lerAjustes());

/** Writes the settings into the game, and beside it which version it is. */
export function ajustesDaCompilacao(): Plugin {
  return {
    name: "ajustes-da-compilacao",
    config: () => ({ define: { __RQ_AJUSTES__: JSON.stringify(lerAjustes()) } }),
    generateBundle() {
      const { versao, loja, ota } = configDaCompilacao();
      const source = JSON.stringify({ versao, distribuicao: loja?.distribuicao ?? "auto", ota });
      this.emitFile({ type: "asset", fileName: "versao.json", source });
    },
  };
}
