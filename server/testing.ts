import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { liga } from "./main.ts";
import { leAjustes } from "./settings.ts";

export interface ServidorDeTeste {
  /** `backend.url` of a game that plays here. */
  url: string;
  fecha(): Promise<void>;
}

/**
 * The whole server within this process, with an empty database, on a free port of this machine. `jogo`: the built game that
 * it hands out; without one it only answers calls. `ajustes`: more settings, by their names in the environment.
 */
export async function servidorDeTeste(jogo?: string, ajustes: Record<string, string> = {}): Promise<ServidorDeTeste> {
  const pasta = mkdtempSync(join(tmpdir(), "rq-servidor-"));
  if (!jogo) writeFileSync(join(pasta, "index.html"), "<title>Ronquel BR</title>");
  const servidor = await liga(
    leAjustes({ HOST: "127.0.0.1", PORT: "0", DATA_DIR: join(pasta, "data"), GAME_DIR: jogo ?? pasta, ...ajustes }),
  );
  return {
    url: `http://127.0.0.1:${servidor.porta}`,
    async fecha() {
      await servidor.fecha();
      rmSync(pasta, { recursive: true, force: true });
    },
  };
}
