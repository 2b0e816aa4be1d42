import { cpSync, existsSync, renameSync, rmSync, statfsSync } from "node:fs";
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

const OLHA = 10_000;
/** What is written between two checkpoints, bytes. */
const ENTRE_PONTOS = 64e6;
/** A checkpoint that finds no room ends the database, bytes. */
const FOLGA = 4e6;

/** The embedded database never makes a checkpoint by itself: its log of changes would grow until the disk is full. */
async function fazPonto(): Promise<void> {
  const [{ escrito }] = await motor.consulta(
    "select pg_wal_lsn_diff(pg_current_wal_insert_lsn(), redo_lsn)::float8 as escrito from pg_control_checkpoint()",
  );
  const { bavail, bsize } = statfsSync(pasta);
  if (escrito > ENTRE_PONTOS && bavail * bsize > FOLGA) await motor.roteiro("checkpoint");
}

async function atende(p: Pedido): Promise<unknown> {
  if (p.faz === "consulta") return motor.consulta(p.sql, p.valores);
  if (p.faz === "roteiro") return motor.roteiro(p.sql);
  if (p.faz === "fecha") return motor.fecha();
  rmSync(p.destino, { recursive: true, force: true });
  cpSync(pasta, p.destino, { recursive: true });
}

interface Falha {
  code?: string;
  message: string;
  hint?: string;
  severity?: string;
}

/** After these the database answers nothing more, or never: the thread ends, and with it what waits. */
function acabou({ severity, message }: Falha): void {
  if (severity === "PANIC" || severity === "FATAL") throw new Error(message);
}

parentPort!.on("message", async ({ n, pedido }: { n: number; pedido: Pedido }) => {
  try {
    parentPort!.postMessage({ n, r: await atende(pedido) });
  } catch (e) {
    acabou(e as Falha);
    const { code, message, hint } = e as Falha;
    parentPort!.postMessage({ n, erro: { code, message, hint } });
  }
});
setInterval(() => void fazPonto().catch(acabou), OLHA);
parentPort!.postMessage({ n: 0 });
