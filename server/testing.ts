import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type BancoDeTeste, bancoDeTeste } from "./banco/testing.ts";
import { serve } from "./serve.ts";
import { leAjustes } from "./settings.ts";

export interface ServidorDeTeste extends BancoDeTeste {
  /** "http://127.0.0.1:12345" */
  endereco: string;
  /** Posts to `/api/{caminho}`, each time from another network address; the status and what came back. */
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for
  pede(caminho: string, corpo?: object, token?: string): Promise<{ status: number; corpo: any }>;
}

/**
 * The whole server on a free port, with an empty database of its own. `env`: settings as in README.md; `GAME_DIR` names a
 * built game to serve with it.
 */
export async function servidorDeTeste(env: Record<string, string> = {}): Promise<ServidorDeTeste> {
  const b = await bancoDeTeste();
  const pasta = mkdtempSync(join(tmpdir(), "ronquel-"));
  const servidor = await serve(
    leAjustes({ HOST: "127.0.0.1", PORT: "0", GAME_DIR: "none", DATA_DIR: pasta, TRUST_PROXY: "127.0.0.1", ...env }),
    b.banco,
    () => {},
  );
  const endereco = `http://127.0.0.1:${servidor.porta}`;
  let vez = 0;
  return {
    ...b,
    endereco,
    async pede(caminho, corpo = {}, token) {
      const r = await fetch(`${endereco}/api/${caminho}`, {
        method: "POST",
        headers: {
          "content-type": "application/json",
          "x-forwarded-for": `10.0.${++vez >> 8}.${vez & 255}`,
          ...(token && { authorization: `Bearer ${token}` }),
        },
        body: JSON.stringify(corpo),
      });
      return { status: r.status, corpo: await r.json().catch(() => null) };
    },
    async fecha() {
      await servidor.fecha();
      rmSync(pasta, { recursive: true, force: true });
    },
  };
}
