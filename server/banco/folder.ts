import { linkSync, renameSync, rmSync } from "node:fs";
import { connect, createServer, type Socket } from "node:net";
import { join, relative } from "node:path";

/**
 * Two processes that open one database folder lose each other's rows without an error. Whoever has the folder listens on a
 * socket file in it: that ends with the process, however it dies. Commands for the running server come in by it too.
 */
export interface PastaTomada {
  solta(): void;
}

export type Comando = (pedido: string[]) => Promise<string>;

const caminhoDa = (pasta: string, nome: string) =>
  // Addresses of sockets are short: a relative one fits where the whole path may not.
  process.platform === "win32"
    ? `\\\\.\\pipe\\${join(pasta, nome).replace(/[\\/:]/g, "_")}`
    : relative(process.cwd(), join(pasta, nome)) || nome;

const liga = (caminho: string) =>
  new Promise<Socket | null>((resolve) => {
    const s = connect(caminho, () => resolve(s));
    s.on("error", () => resolve(null));
  });

async function estaVivo(caminho: string): Promise<boolean> {
  const s = await liga(caminho);
  s?.destroy();
  return !!s;
}

/** Null: another process has the folder. */
export async function tomaPasta(pasta: string, comando: Comando): Promise<PastaTomada | null> {
  const porta = caminhoDa(pasta, "servidor.sock");
  const minha = process.platform === "win32" ? porta : caminhoDa(pasta, `${process.pid}.sock`);
  const ouvinte = createServer({ allowHalfOpen: true }, (s) => atende(s, comando));
  rmSync(minha, { force: true });
  const ouve = new Promise<boolean>((resolve) => {
    ouvinte.on("error", () => resolve(false));
    ouvinte.listen(minha, () => resolve(true));
  });
  if (!(await ouve)) return null;
  const solta = () => {
    if (minha !== porta) rmSync(porta, { force: true });
    ouvinte.close();
  };
  if (minha === porta) return { solta };
  for (let vez = 0; vez < 2; vez++) {
    try {
      // Fails where the name is taken: of several that start at once, one gets it.
      linkSync(minha, porta);
      rmSync(minha);
      return { solta };
    } catch {
      const velha = `${minha}.velha`;
      if (await estaVivo(porta)) break;
      renameSync(porta, velha);
      // Between the two lines above another process may have taken the folder.
      if (await estaVivo(velha)) {
        renameSync(velha, porta);
        break;
      }
      rmSync(velha, { force: true });
    }
  }
  ouvinte.close();
  return null;
}

function atende(s: Socket, comando: Comando): void {
  let texto = "";
  s.setEncoding("utf8");
  s.on("error", () => {});
  s.on("data", (d) => {
    texto += d;
  });
  s.on("end", async () => {
    if (!texto) return s.end();
    s.end(await comando(JSON.parse(texto)).catch((e) => String(e.message ?? e)));
  });
}

/** Hands a command to the process that has the folder. Null: none has it. */
export async function mandaComando(pasta: string, pedido: string[]): Promise<string | null> {
  const s = await liga(caminhoDa(pasta, "servidor.sock"));
  if (!s) return null;
  s.setEncoding("utf8");
  s.end(JSON.stringify(pedido));
  let resposta = "";
  for await (const d of s) resposta += d;
  return resposta;
}
