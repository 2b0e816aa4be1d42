import { randomUUID } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from "node:fs";
import { setTimeout as espera } from "node:timers/promises";
import { fileURLToPath } from "node:url";
import { PGlite } from "@electric-sql/pglite";
import * as v from "valibot";
import type { Chama } from "../../src/contract/index.ts";
import { PROCEDIMENTOS } from "../../src/contract/checks.ts";
import { abreBanco, type Banco, type Json, type Quem } from "./banco.ts";
import { motorEmbutido } from "./embedded.ts";
import { migra, resumoDoSql } from "./migrations.ts";
import type { Linha, Motor } from "./motor.ts";
import { motorRemoto } from "./remote.ts";

export interface BancoDeTeste {
  banco: Banco;
  motor: Motor;
  /** Calls as the game does: arguments and answer have to fit the contract. */
  como(quem: Quem): Chama;
  /** Runs SQL with every right, to prepare a case or look at what it left. */
  sql(texto: string, valores?: unknown[]): Promise<Linha[]>;
  /** A new guest with a profile; `horas`: how old the account is. */
  piloto(apelido: string, horas?: number): Promise<Quem & { papel: "conta" }>;
  fecha(): Promise<void>;
}

const PASTA = fileURLToPath(new URL("../../node_modules/.cache/banco/", import.meta.url));

const HORA = 3_600_000;

const abreCopia = async (copia: string) =>
  motorEmbutido(await PGlite.create({ loadDataDir: new Blob([readFileSync(copia)]) }));

async function fazCopia(copia: string): Promise<Motor> {
  const pg = await PGlite.create();
  const motor = motorEmbutido(pg);
  await migra(motor);
  const dados = Buffer.from(await (await pg.dumpDataDir("none")).arrayBuffer());
  const meia = `${PASTA}${randomUUID()}`;
  writeFileSync(meia, dados);
  renameSync(meia, copia);
  rmSync(`${copia}.making`, { recursive: true, force: true });
  // Other working trees may share the folder, and be writing at this moment.
  for (const velha of readdirSync(PASTA))
    if (Date.now() - (statSync(PASTA + velha, { throwIfNoEntry: false })?.mtimeMs ?? 0) > HORA)
      rmSync(PASTA + velha, { recursive: true, force: true });
  return motor;
}

/**
 * A database with all tables and no rows takes seconds to make: the first test that needs it keeps a copy, and those that
 * start at the same moment wait for it. Should its maker be gone, each makes its own.
 */
async function embutido(): Promise<Motor> {
  const copia = `${PASTA}${resumoDoSql().slice(0, 16)}.tar`;
  mkdirSync(PASTA, { recursive: true });
  if (existsSync(copia)) return abreCopia(copia);
  try {
    mkdirSync(`${copia}.making`);
  } catch {
    for (let vez = 0; vez < 300 && !existsSync(copia); vez++) await espera(100);
    if (existsSync(copia)) return abreCopia(copia);
  }
  return fazCopia(copia);
}

async function remoto(endereco: string): Promise<Motor> {
  const nome = `teste_${randomUUID().replaceAll("-", "")}`;
  const geral = motorRemoto(endereco, 1);
  await geral.consulta(`create database ${nome}`);
  const url = new URL(endereco);
  url.pathname = nome;
  const motor = motorRemoto(url.href, 5);
  return {
    ...motor,
    async fecha() {
      await motor.fecha();
      await geral.consulta(`drop database ${nome} with (force)`);
      await geral.fecha();
    },
  };
}

/** An empty database of its own: embedded, or on the PostgreSQL server that `BANCO_DE_TESTE` names. */
export async function bancoDeTeste(): Promise<BancoDeTeste> {
  const endereco = process.env.BANCO_DE_TESTE;
  const motor = await (endereco ? remoto(endereco) : embutido());
  const banco = await abreBanco(motor);
  return {
    banco,
    motor,
    como: (quem) => async (nome, args) => {
      const { args: forma, resposta } = PROCEDIMENTOS[nome];
      const r = await banco.chama(quem, nome, v.parse(forma, args) as Record<string, Json>);
      return v.parse(resposta, r) as never;
    },
    sql: motor.consulta,
    async piloto(apelido, horas = 48) {
      const [{ id }] = await motor.consulta(
        "insert into dados.contas (apelido, criada_em) values ($1, now() - $2 * interval '1 hour') returning id",
        [apelido, horas],
      );
      await motor.consulta("insert into dados.perfis (id, apelido, numero) values ($1, $2, 7)", [id, apelido]);
      return { papel: "conta", conta: id };
    },
    fecha: () => banco.fecha(),
  };
}
