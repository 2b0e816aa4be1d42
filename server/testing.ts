import { mkdtempSync, rmSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type BancoDeTeste, bancoDeTeste } from "./banco/testing.ts";
import { serve } from "./serve.ts";
import { leAjustes } from "./settings.ts";

export interface ServidorDeTeste extends BancoDeTeste {
  /** "http://127.0.0.1:12345" */
  endereco: string;
  /** Posts to `/api/{caminho}`, from another network address each time or from `ip`; the status and what came back. */
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for
  pede(caminho: string, corpo?: object, token?: string, ip?: string): Promise<{ status: number; corpo: any }>;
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
    async pede(caminho, corpo = {}, token, ip = `10.0.${++vez >> 8}.${vez & 255}`) {
      const r = await fetch(`${endereco}/api/${caminho}`, {
        method: "POST",
        headers: {
          "content-type": "application/json",
          "x-forwarded-for": ip,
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

/** A mail server that only collects letters. */
export async function caixaPostal() {
  const cartas: { para: string; codigo: string }[] = [];
  const s = createServer((c) => {
    let texto = "";
    let corpo = false;
    c.on("error", () => {});
    c.write("220 x\r\n");
    c.on("data", (d) => {
      texto += d;
      for (let fim = texto.indexOf("\r\n"); fim >= 0; fim = texto.indexOf("\r\n")) {
        const linha = texto.slice(0, fim);
        texto = texto.slice(fim + 2);
        if (corpo) {
          const codigo = /^\s+(\d{8})$/.exec(linha)?.[1];
          if (codigo) cartas.at(-1)!.codigo = codigo;
          corpo = linha !== ".";
          if (!corpo) c.write("250 ok\r\n");
          continue;
        }
        const para = /^RCPT TO:<(.*)>/i.exec(linha)?.[1];
        if (para) cartas.push({ para, codigo: "" });
        corpo = /^DATA/i.test(linha);
        c.write(corpo ? "354 x\r\n" : /^QUIT/i.test(linha) ? "221 x\r\n" : "250 ok\r\n");
      }
    });
  });
  await new Promise<void>((pronto) => s.listen(0, "127.0.0.1", pronto));
  return { cartas, url: `smtp://127.0.0.1:${(s.address() as AddressInfo).port}`, fecha: () => s.close() };
}

export type CaixaPostal = Awaited<ReturnType<typeof caixaPostal>>;
