import { cpSync, existsSync, renameSync, rmSync, statfsSync } from "node:fs";
import { dirname } from "node:path";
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

/** How often the need of a checkpoint is looked at, ms. */
const OLHA = 10_000;
/** What is written between two checkpoints, bytes. */
const ENTRE_PONTOS = 64e6;
/** A checkpoint that finds less room than this may end the database, bytes. */
const FOLGA = 4e6;
/** ENOSPC, as the embedded database's own system calls it. */
const SEM_ESPACO = 51;

/** Half a database, from a first start that was cut short, doesn't open: a new one gets its name once it is whole. */
async function criaPasta(destino: string): Promise<void> {
  if (existsSync(destino)) return;
  const nova = `${destino}.new`;
  rmSync(nova, { recursive: true, force: true });
  await (await PGlite.create(nova)).close();
  renameSync(nova, destino);
}

const pasta: string = workerData;

/** What the folder's disk still takes, bytes. */
function espaco(): number {
  const { bavail, bsize } = statfsSync(dirname(pasta));
  return bavail * bsize;
}

async function abre(): Promise<PGlite> {
  try {
    await criaPasta(pasta);
    return await PGlite.create(pasta);
  } catch (e) {
    // Some of its errors are no sentences, only numbers.
    const { message, errno } = e as { message?: string; errno?: number };
    if (errno === SEM_ESPACO || espaco() < FOLGA) throw new Error(`falta espaço no disco de ${pasta}`);
    throw new Error(`${pasta} não abre: ${message ?? errno}`);
  }
}

const pg = await abre();
const motor = motorEmbutido(pg);

/** The embedded database never makes a checkpoint by itself: its log of changes would grow until the disk is full. */
async function fazPonto(): Promise<void> {
  const [{ escrito }] = await motor.consulta(
    "select pg_wal_lsn_diff(pg_current_wal_insert_lsn(), redo_lsn)::float8 as escrito from pg_control_checkpoint()",
  );
  if (escrito > ENTRE_PONTOS && espaco() > FOLGA) await motor.roteiro("checkpoint");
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
