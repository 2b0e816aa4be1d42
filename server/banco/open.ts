import { existsSync, mkdirSync, readdirSync, renameSync, rmSync, statfsSync, statSync } from "node:fs";
import { join } from "node:path";
import type { Log } from "../log.ts";
import { abreBanco, type Banco } from "./banco.ts";
import { type MotorEmPasta, motorEmPasta } from "./embedded.ts";
import { type Comando, tomaPasta } from "./folder.ts";
import type { ErroSql } from "./motor.ts";
import { motorRemoto } from "./remote.ts";
import { abreFio } from "./thread.ts";

const DIA = 86_400_000;
const COPIAS = 7;

export const pastaDoBanco = (pasta: string) => join(pasta, "database");

const MB = 1e6;
/** What the players of the next minutes write must still fit beside a dump, bytes. */
const FOLGA = 64 * MB;

function tamanhoDe(pasta: string): number {
  const arquivos = readdirSync(pasta, { recursive: true, withFileTypes: true }).filter((a) => a.isFile());
  return arquivos.reduce((soma, a) => soma + statSync(join(a.parentPath, a.name)).size, 0);
}

/** The copied folder and all rows once more as text: a dump that filled the disk would end the database itself. */
function exigeEspaco(pasta: string): void {
  const banco = pastaDoBanco(pasta);
  const precisa = tamanhoDe(banco) + tamanhoDe(join(banco, "base")) + FOLGA;
  const { bavail, bsize } = statfsSync(pasta);
  const ha = bavail * bsize;
  if (ha >= precisa) return;
  const mb = (bytes: number) => `${Math.ceil(bytes / MB)} MB`;
  throw new Error(`Falta espaço no disco para a cópia: ela pede ${mb(precisa)}, e há ${mb(ha)}.`);
}

/** Longer than the largest dump takes, ms. */
const PRAZO_DA_COPIA = 1_800_000;

/** Writes the dump of a copied folder in a thread of its own, unless `para` ends it. */
function escreve(agora: string, arquivo: string, para: AbortSignal): Promise<void> {
  const fio = abreFio("./dump-thread.ts", { pasta: agora, arquivo });
  return new Promise<void>((resolve, reject) => {
    // A thread may also end, or wait for ever, with half a dump.
    fio.on("message", resolve);
    fio.on("error", reject);
    fio.on("exit", () => reject(new Error("a cópia parou no meio")));
    for (const fim of [para, AbortSignal.timeout(PRAZO_DA_COPIA)])
      fim.addEventListener("abort", () => reject(new Error("a cópia foi interrompida")));
  }).finally(() => fio.terminate());
}

/** Writes a dump and keeps the newest ones. The database stops only while its folder is copied. */
async function guardaCopia(motor: MotorEmPasta, pasta: string, para: AbortSignal): Promise<string> {
  const [copias, agora] = [join(pasta, "dumps"), join(pasta, "database.copy")];
  const arquivo = join(copias, `${new Date().toISOString().slice(0, 10)}.sql.gz`);
  const meia = `${arquivo}.part`;
  const limpa = () => {
    for (const resto of [agora, meia]) rmSync(resto, { recursive: true, force: true });
  };
  mkdirSync(copias, { recursive: true });
  limpa();
  exigeEspaco(pasta);
  try {
    await motor.copia(agora);
    await escreve(agora, meia, para);
    renameSync(meia, arquivo);
    for (const velha of readdirSync(copias).sort().slice(0, -COPIAS)) rmSync(join(copias, velha));
    return arquivo;
  } finally {
    limpa();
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

const DA_REDE: Record<string, string> = {
  ENOTFOUND: "esse servidor não existe",
  ECONNREFUSED: "nenhum PostgreSQL atende nesse endereço",
};

/** Who runs the server reads it: what of `DATABASE_URL` doesn't work, and what helps. */
function explica({ code, message }: ErroSql): never {
  const ajuda =
    code === "42501"
      ? "o usuário precisa ser dono do banco e de tudo nele, e poder criar papéis (createrole) ou já ter rq_fora, rq_conta e rq_servidor"
      : DA_REDE[message];
  throw new Error(`DATABASE_URL não serve: ${ajuda ? `${ajuda} (${message})` : message}.`);
}

export async function abreBancoDoServidor(o: Abertura): Promise<BancoDoServidor> {
  if (o.endereco) return { ...(await abreBanco(motorRemoto(o.endereco)).catch(explica)), copia: null };
  mkdirSync(o.pasta, { recursive: true, mode: 0o700 });
  const tomada = await tomaPasta(o.pasta, o.comando);
  if (!tomada) throw new Error(`Outro servidor já usa a pasta ${o.pasta}.`);
  const motor = await motorEmPasta(pastaDoBanco(o.pasta), o.aoMorrer);
  const banco = await abreBanco(motor);
  let fazendo: Promise<string> | null = null;
  const parando = new AbortController();
  const copia = () => {
    fazendo ??= guardaCopia(motor, o.pasta, parando.signal).finally(() => {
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
      parando.abort();
      await fazendo?.catch(() => {});
      await banco.fecha();
      tomada.solta();
    },
  };
}
