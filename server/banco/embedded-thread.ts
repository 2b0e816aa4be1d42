import { cpSync, existsSync, renameSync, rmSync } from "node:fs";
import { parentPort, workerData } from "node:worker_threads";
import { PGlite } from "@electric-sql/pglite";
import { motorEmbutido } from "./embedded.ts";

// The embedded database works in a thread of its own: while it is busy, the server's other work goes on.

export type Pedido =
  | { faz: "consulta"; sql: string; valores?: readonly unknown[] }
  | { faz: "roteiro"; sql: string }
  /** Copies the whole folder; nothing is written meanwhile. */
  | { faz: "copia"; destino: string }
  | { faz: "fecha" };

/** Half a database, from a first start that was cut short, doesn't open: a new one gets its name once it is whole. */
async function criaPasta(destino: string): Promise<void> {
  if (existsSync(destino)) return;
  const nova = `${destino}.new`;
  rmSync(nova, { recursive: true, force: true });
  await (await PGlite.create(nova)).close();
  renameSync(nova, destino);
}

const pasta: string = workerData;
await criaPasta(pasta);
const pg = await PGlite.create(pasta);
const motor = motorEmbutido(pg);

async function atende(p: Pedido): Promise<unknown> {
  if (p.faz === "consulta") return motor.consulta(p.sql, p.valores);
  if (p.faz === "roteiro") return motor.roteiro(p.sql);
  if (p.faz === "fecha") return motor.fecha();
  await motor.roteiro("checkpoint");
  rmSync(p.destino, { recursive: true, force: true });
  cpSync(pasta, p.destino, { recursive: true });
}

parentPort!.on("message", async ({ n, pedido }: { n: number; pedido: Pedido }) => {
  try {
    parentPort!.postMessage({ n, r: await atende(pedido) });
  } catch (e) {
    const { code, message, hint } = e as { code?: string; message: string; hint?: string };
    parentPort!.postMessage({ n, erro: { code, message, hint } });
  }
});
parentPort!.postMessage({ n: 0 });
