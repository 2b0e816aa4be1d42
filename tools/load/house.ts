/*
 * Builds a complete set-up for a load run, hands it to a callback and takes it down again.
 * `comServidores` starts a database, adds Redis when there is more than one server, forks the
 * servers and waits until each has reported its URL. Then `pilotos` puts accounts, sessions and
 * rooms straight into the database, without asking the servers, and the callback gets both lists.
 * The cleanup sits in `finally` blocks, so servers, Redis and the temporary folder also go when
 * the callback throws.
 */
import { type ChildProcess, fork, spawn } from "node:child_process";
import { randomUUID } from "node:crypto";
import { mkdtempSync, rmSync } from "node:fs";
import { createServer, type AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { abreSegredos } from "../../server/accounts/secrets";
import { abreBanco, type Json } from "../../server/banco/banco";
import { motorRemoto } from "../../server/banco/remote";
import type { FotoDaSala } from "../../src/contract";
import { postgresPrograms, withPostgres } from "../postgres.mjs";
import type { Piloto } from "./driver";

/**
 * The servers receive this as SECRET, and `pilotos` makes the access tokens with it in this
 * process, so both uses must keep the same value.
 */
const SEGREDO = "simulated drivers have no secrets at all";
/** So many come from one network address: the server lets no more in. */
const POR_REDE = 100;

/**
 * Takes a single message, the next one to arrive. A child that answers twice, such as a driver
 * process with its ready sign and then its result, needs a second call.
 */
export const resposta = <T>(p: ChildProcess) => new Promise<T>((chegou) => p.once("message", (m) => chegou(m as T)));

/** Runs a program of this folder beside this one. */
export const roda = (arquivo: string, env: Record<string, string> = {}) =>
  fork(fileURLToPath(new URL(arquivo, import.meta.url)), {
    env: { ...process.env, ...env },
    execArgv: ["--import", "tsx"],
    stdio: ["ignore", "ignore", "inherit", "ipc"],
  });

/** Accounts with a session each, in rooms of `porSala`. */
async function pilotos(endereco: string, quantos: number, porSala: number): Promise<Piloto[]> {
  const motor = motorRemoto(endereco);
  const banco = await abreBanco(motor);
  // One statement creates everything, so each returned row pairs an account with its own session
  // id. The rows are what the rooms are cut from below.
  const linhas = await motor.consulta(
    `with c as (insert into dados.contas (apelido) select 'Piloto ' || n from generate_series(1, $1) n returning id),
      p as (insert into dados.perfis (id, apelido, numero) select id, 'Piloto', 7 from c)
    insert into dados.sessoes (conta, resumo) select id, id::text from c returning conta, id as sessao`,
    [quantos],
  );
  const { acesso } = abreSegredos(SEGREDO);
  const eu = { p_apelido: "Piloto", p_carro: "fernao" };
  const entra = async (conta: string, nome: string, args: Record<string, Json>) =>
    (await banco.chama({ papel: "conta", conta }, nome, { ...eu, ...args })) as unknown as FotoDaSala;
  // With 20 drivers and rooms of 8 this gives groups of 8, 8 and 4: the last room may stay partly
  // empty.
  const grupos = Array.from({ length: Math.ceil(quantos / porSala) }, (_, i) =>
    linhas.slice(i * porSala, (i + 1) * porSala),
  );
  const todos = grupos.map(async (grupo, i) => {
    // The first of the group opens the room, because the others need its code to enter. They go in
    // one after another, while the groups themselves run side by side.
    const [dono, ...outros] = grupo;
    const { sala } = await entra(dono.conta, "criar_sala_grupo", { p_local: "pista", p_publica: true, p_serie: 1 });
    for (const o of outros) await entra(o.conta, "entrar_sala_grupo", { p_codigo: sala.codigo });
    const rede = `127.0.1.${1 + Math.floor((i * porSala) / POR_REDE)}`;
    return Promise.all(
      grupo.map(async ({ conta, sessao }) => ({ conta, token: await acesso(conta, sessao), sala: sala.id, rede })),
    );
  });
  // `Promise.all` keeps the order of the groups, so drivers of one room stay next to each other.
  // load.ts relies on that when it deals out whole rooms by index.
  const prontos = (await Promise.all(todos)).flat();
  await banco.fecha();
  return prontos;
}

async function comRedis<T>(fn: (url: string) => Promise<T>): Promise<T> {
  // Port 0 makes the system pick a free port. The number is passed on only once the probe has
  // closed, since Redis could not bind to it before.
  const porta = await new Promise<number>((achou) => {
    const s = createServer().listen(0, "127.0.0.1", () => {
      const { port } = s.address() as AddressInfo;
      s.close(() => achou(port));
    });
  });
  const opcoes = ["--port", String(porta), "--bind", "127.0.0.1", "--save", "", "--appendonly", "no"];
  const redis = spawn("redis-server", opcoes, { stdio: "ignore" });
  try {
    await new Promise((pronto) => setTimeout(pronto, 500));
    return await fn(`redis://127.0.0.1:${porta}`);
  } finally {
    redis.kill();
  }
}

export interface Casa {
  servidores: { processo: ChildProcess; url: string }[];
  pilotos: Piloto[];
}

/** So many servers of one game, on PostgreSQL and this machine alone, with players already in their rooms. */
export async function comServidores<T>(
  quantos: number,
  drivers: number,
  porSala: number,
  fn: (casa: Casa) => Promise<T>,
): Promise<T> {
  // Checked before the folder is made, so that a missing PostgreSQL leaves nothing behind.
  const programas = postgresPrograms();
  if (!programas) throw new Error("Falta o PostgreSQL.");
  const pasta = mkdtempSync(join(tmpdir(), "ronquel-load-"));
  const abre = async (banco: string, redis = "") => {
    const ajustes = { HOST: "127.0.0.1", PORT: "0", GAME_DIR: "none", SECRET: SEGREDO, DATABASE_URL: banco };
    // Each server gets a data folder of its own, while database, secret and Redis are shared. PORT
    // 0 lets them run side by side without agreeing on numbers.
    const processos = Array.from({ length: quantos }, () =>
      roda("server.ts", { ...ajustes, REDIS_URL: redis, DATA_DIR: join(pasta, randomUUID()) }),
    );
    try {
      const servidores = await Promise.all(
        processos.map(async (processo) => ({ processo, url: await resposta<string>(processo) })),
      );
      return await fn({ servidores, pilotos: await pilotos(banco, drivers, porSala) });
    } finally {
      for (const p of processos) p.kill("SIGKILL");
    }
  };
  try {
    return await withPostgres(programas, (banco: string) =>
      quantos > 1 ? comRedis((redis) => abre(banco, redis)) : abre(banco),
    );
  } finally {
    rmSync(pasta, { recursive: true, force: true });
  }
}
