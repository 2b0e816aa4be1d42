import { mkdirSync, mkdtempSync, rmdirSync, rmSync, statfsSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { PGlite } from "@electric-sql/pglite";
import { afterAll, describe, expect, test, vi } from "vitest";
import { postgresPrograms, withPostgres } from "../../tools/postgres.mjs";
import { serve } from "../serve.ts";
import { leAjustes } from "../settings.ts";
import { abreBanco, type Banco, SERVIDOR } from "./banco.ts";
import { motorEmPasta } from "./embedded.ts";
import { PAPEIS } from "./migrations.ts";
import { abreBancoDoServidor } from "./open.ts";
import { motorRemoto } from "./remote.ts";

vi.mock("node:fs", async (original) => {
  const fs = await original<typeof import("node:fs")>();
  return { ...fs, statfsSync: vi.fn(fs.statfsSync) };
});

const pasta = mkdtempSync(join(tmpdir(), "ronquel-"));
afterAll(() => rmSync(pasta, { recursive: true, force: true }));
const nada = () => {};

describe("the embedded database", () => {
  test("a dump that doesn't fit says so, and the players go on", { timeout: 120_000 }, async () => {
    const dados = join(pasta, "cheia");
    const comando = async () => "";
    const banco = await abreBancoDoServidor({ pasta: dados, endereco: null, log: nada, comando, aoMorrer: nada });
    vi.mocked(statfsSync).mockReturnValueOnce({ bavail: 1000, bsize: 4096 } as never);
    await expect(banco.copia!()).rejects.toThrow(/Falta espaço no disco.* há 5 MB/);
    expect(await banco.chama(SERVIDOR, "saude")).toBe(true);
    expect(await banco.copia!()).toMatch(/\.sql\.gz$/);
    await banco.fecha();
  });

  test("one that breaks or hangs says so at once, and keeps what it has answered", { timeout: 180_000 }, async () => {
    const dados = join(pasta, "quebrada");
    const obstaculo = join(dados, "pg_logical", "replorigin_checkpoint.tmp");
    const morreu = vi.fn();
    let motor = await motorEmPasta(dados, morreu);
    await motor.roteiro("create table t (a int); insert into t values (7);");
    // As on a full disk: a checkpoint that can't be written is the end.
    mkdirSync(obstaculo);
    await expect(motor.roteiro("checkpoint")).rejects.toMatchObject({ code: "08006" });
    expect(morreu).toHaveBeenCalledTimes(1);
    await expect(motor.consulta("select 1")).rejects.toMatchObject({ code: "08006" });

    rmdirSync(obstaculo);
    motor = await motorEmPasta(dados, morreu, 10_000);
    expect(await motor.consulta("select a from t")).toEqual([{ a: 7 }]);
    await expect(motor.consulta("select pg_sleep(60)")).rejects.toMatchObject({ code: "08006" });
    expect(morreu).toHaveBeenCalledTimes(2);
  });
});

test("who asks after the health of a server whose database is silent hears of it", async () => {
  const mudo: Banco = { chama: () => new Promise(nada), aoAvisar: nada, fecha: async () => {} };
  const ajustes = leAjustes({ HOST: "127.0.0.1", PORT: "0", GAME_DIR: "none", DATA_DIR: join(pasta, "muda") });
  const servidor = await serve(ajustes, mudo, nada);
  expect((await fetch(`http://127.0.0.1:${servidor.porta}/saude`)).status).toBe(503);
  await servidor.fecha();
});

describe("PostgreSQL", () => {
  test("newer ones let who makes a role take it only after a grant", async () => {
    const pg = await PGlite.create();
    await pg.exec(`create role dono createrole; set session authorization dono; ${PAPEIS}`);
    await pg.exec("set role rq_servidor");
    await pg.close();
  });

  const programas = postgresPrograms();
  test.runIf(programas)("a restart costs the calls under way, and a dump's missing rights come back", async () => {
    await withPostgres(programas!, async (endereco: string) => {
      const geral = motorRemoto(endereco, 1);
      await geral.consulta("create role dono login createrole");
      await geral.consulta("create database jogo owner dono");
      const url = new URL(endereco);
      Object.assign(url, { username: "dono", pathname: "jogo" });

      await (await abreBanco(motorRemoto(url.href))).fecha();
      await geral.consulta("revoke rq_fora, rq_conta, rq_servidor from dono");
      const motor = motorRemoto(url.href);
      const banco = await abreBanco(motor);
      expect(await banco.chama(SERVIDOR, "saude")).toBe(true);

      const derruba = () =>
        geral.consulta("select pg_terminate_backend(pid) from pg_stat_activity where query = 'select pg_sleep(3)'");
      const emCurso = expect(motor.consulta("select pg_sleep(3)")).rejects.toMatchObject({ code: "57P01" });
      await vi.waitFor(async () => expect(await derruba()).not.toEqual([]));
      await emCurso;
      expect(await banco.chama(SERVIDOR, "saude")).toBe(true);

      await banco.fecha();
      await geral.fecha();
    });
  });
});
