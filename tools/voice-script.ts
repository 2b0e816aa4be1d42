import type { Plugin } from "vite";
import { scriptDeThread } from "./thread-script.ts";

const ARQUIVO = "engine-voice.js";

const monta = (): Promise<string> => scriptDeThread("src/audio/voice/worklet.ts");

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
