import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync } from "node:fs";
import { join } from "node:path";
import { PGlite } from "@electric-sql/pglite";
import type { Log } from "../log.ts";
import { abreBanco, type Banco } from "./banco.ts";
import { type MotorEmPasta, motorEmPasta } from "./embedded.ts";
import { type Comando, tomaPasta } from "./folder.ts";
import { motorRemoto } from "./remote.ts";
import { abreFio } from "./thread.ts";

const DIA = 86_400_000;
const COPIAS = 7;

export const pastaDoBanco = (pasta: string) => join(pasta, "database");

/** Half a database, from a first start that was cut short, doesn't open: a new one gets its name once it is whole. */
async function criaPasta(destino: string): Promise<void> {
  if (existsSync(destino)) return;
  const nova = `${destino}.new`;
  rmSync(nova, { recursive: true, force: true });
  await (await PGlite.create(nova)).close();
  renameSync(nova, destino);
}

/** Writes a dump and keeps the newest ones. The database stops only while its folder is copied. */
async function guardaCopia(motor: MotorEmPasta, pasta: string): Promise<void> {
  const [copias, agora] = [join(pasta, "dumps"), join(pasta, "database.copy")];
  mkdirSync(copias, { recursive: true });
  const arquivo = join(copias, `${new Date().toISOString().slice(0, 10)}.sql.gz`);
  try {
    await motor.copia(agora);
    await new Promise<void>((resolve, reject) => {
      const fio = abreFio("./dump-thread.ts", { pasta: agora, arquivo: `${arquivo}.part` });
      fio.on("error", reject);
      fio.on("exit", (codigo) => (codigo ? reject(new Error(`a cópia parou com ${codigo}`)) : resolve()));
    });
    renameSync(`${arquivo}.part`, arquivo);
    for (const velha of readdirSync(copias).sort().slice(0, -COPIAS)) rmSync(join(copias, velha));
  } finally {
    rmSync(agora, { recursive: true, force: true });
  }
}

function copiaTodoDia(motor: MotorEmPasta, pasta: string, log: Log): NodeJS.Timeout {
  const copias = join(pasta, "dumps");
  let fazendo = false;
  const olha = async () => {
    const ultima = existsSync(copias) ? readdirSync(copias).sort().at(-1) : null;
    if (fazendo || (ultima && Date.now() - statSync(join(copias, ultima)).mtimeMs < DIA)) return;
    fazendo = true;
    await guardaCopia(motor, pasta)
      .then(() => log("copia_feita"))
      .catch((e) => log("copia_falhou", { motivo: e.message }));
    fazendo = false;
  };
  return setInterval(olha, DIA / 24);
}

export interface Abertura {
  pasta: string;
  /** Address of a PostgreSQL server; null: the database embedded in this process. */
  endereco: string | null;
  log: Log;
  /** Commands for a server that is already running. */
  comando: Comando;
  aoMorrer(e: Error): void;
}

export async function abreBancoDoServidor(o: Abertura): Promise<Banco> {
  if (o.endereco) return abreBanco(motorRemoto(o.endereco));
  mkdirSync(o.pasta, { recursive: true, mode: 0o700 });
  const tomada = await tomaPasta(o.pasta, o.comando);
  if (!tomada) throw new Error(`Outro servidor já usa a pasta ${o.pasta}.`);
  await criaPasta(pastaDoBanco(o.pasta));
  const motor = await motorEmPasta(pastaDoBanco(o.pasta), o.aoMorrer);
  const banco = await abreBanco(motor);
  const relogio = copiaTodoDia(motor, o.pasta, o.log);
  return {
    ...banco,
    async fecha() {
      clearInterval(relogio);
      await banco.fecha();
      tomada.solta();
    },
  };
}
