import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync } from "node:fs";
import { join } from "node:path";
import type { Log } from "../log.ts";
import { abreBanco, type Banco } from "./banco.ts";
import { type MotorEmPasta, motorEmPasta } from "./embedded.ts";
import { type Comando, tomaPasta } from "./folder.ts";
import { motorRemoto } from "./remote.ts";
import { abreFio } from "./thread.ts";

const DIA = 86_400_000;
const COPIAS = 7;

export const pastaDoBanco = (pasta: string) => join(pasta, "database");

/** Writes a dump and keeps the newest ones. The database stops only while its folder is copied. */
async function guardaCopia(motor: MotorEmPasta, pasta: string): Promise<string> {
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
    return arquivo;
  } finally {
    rmSync(agora, { recursive: true, force: true });
  }
}

/** Looks soon after the start and then every hour: many a home server never runs for a whole day. */
function copiaTodoDia(copia: () => Promise<string>, pasta: string, log: Log): () => void {
  const copias = join(pasta, "dumps");
  const olha = async () => {
    const ultima = existsSync(copias)
      ? readdirSync(copias)
          .filter((nome) => nome.endsWith(".gz"))
          .sort()
          .at(-1)
      : null;
    if (ultima && Date.now() - statSync(join(copias, ultima)).mtimeMs < DIA) return;
    await copia().then(
      () => log("copia_feita"),
      (e) => log("copia_falhou", { motivo: e.message }),
    );
  };
  const relogios = [setTimeout(olha, DIA / 24 / 12), setInterval(olha, DIA / 24)];
  return () => relogios.forEach(clearTimeout);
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

export interface BancoDoServidor extends Banco {
  /** Writes a dump now and tells its file. Null: the database server has its own tools for that. */
  copia: (() => Promise<string>) | null;
}

export async function abreBancoDoServidor(o: Abertura): Promise<BancoDoServidor> {
  if (o.endereco) return { ...(await abreBanco(motorRemoto(o.endereco))), copia: null };
  mkdirSync(o.pasta, { recursive: true, mode: 0o700 });
  const tomada = await tomaPasta(o.pasta, o.comando);
  if (!tomada) throw new Error(`Outro servidor já usa a pasta ${o.pasta}.`);
  const motor = await motorEmPasta(pastaDoBanco(o.pasta), o.aoMorrer);
  const banco = await abreBanco(motor);
  let fazendo: Promise<string> | null = null;
  const copia = () => {
    fazendo ??= guardaCopia(motor, o.pasta).finally(() => {
      fazendo = null;
    });
    return fazendo;
  };
  const paraCopias = copiaTodoDia(copia, o.pasta, o.log);
  return {
    ...banco,
    copia,
    async fecha() {
      paraCopias();
      await fazendo?.catch(() => {});
      await banco.fecha();
      tomada.solta();
    },
  };
}
