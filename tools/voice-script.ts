import { build } from "esbuild";
import type { Plugin } from "vite";

const ARQUIVO = "engine-voice.js";

async function monta(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ["src/audio/voice/worklet.ts"],
    bundle: true,
    write: false,
    format: "iife",
    target: "chrome70",
    minify: true,
    // Plain assignments: the old target would define each field by a call.
    tsconfigRaw: { compilerOptions: { useDefineForClassFields: false } },
    charset: "utf8",
  });
  return outputFiles[0].text;
}

/** The engine voice runs on the audio thread, which loads a file of its own: it lies beside the page. */
export function scriptDaVoz(): Plugin {
  return {
    name: "script-da-voz",
    configureServer(server) {
      server.middlewares.use("/" + ARQUIVO, (_pedido, resposta, falhou) => {
        monta().then((codigo) => resposta.setHeader("content-type", "text/javascript").end(codigo), falhou);
      });
    },
    async generateBundle() {
      this.emitFile({ type: "asset", fileName: ARQUIVO, source: await monta() });
    },
  };
}
