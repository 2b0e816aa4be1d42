import pg from "pg";
import type { Motor } from "./motor.ts";

/** Whole numbers would come as text. */
pg.types.setTypeParser(pg.types.builtins.INT8, Number);

/** Any fixed number: servers that start together bring the tables up to date one after the other. */
const TRAVA_DA_MIGRACAO = 7_202_611;

/** A call ends after this long, ms: those that wait behind it are players too. */
const PRAZO = 4_000;
const SEM_PRESSA = 120_000;

function abrePool(endereco: string, max: number, prazo: number): pg.Pool {
  const pool = new pg.Pool({
    connectionString: endereco,
    max,
    connectionTimeoutMillis: 10_000,
    statement_timeout: prazo,
    options: "-c timezone=UTC",
  });
  // A connection that breaks while idle is replaced by the next call.
  pool.on("error", () => {});
  return pool;
}

/** The pool's own `query` would end the connection after every refusal, and a new one takes 20 ms. */
const emprestada = (pool: pg.Pool) => ({
  async query(sql: string, valores?: unknown[]): Promise<pg.QueryResult> {
    const cliente = await pool.connect();
    let quebrou: Error | undefined;
    try {
      return await cliente.query(sql, valores);
    } catch (e) {
      if (!(e instanceof pg.DatabaseError)) quebrou = e as Error;
      throw e;
    } finally {
      cliente.release(quebrou);
    }
  },
});
type Alvo = ReturnType<typeof emprestada> | pg.PoolClient;

/** A PostgreSQL server, shared by as many game servers as there are. */
export function motorRemoto(endereco: string, conexoes = 20): Motor {
  const pool = abrePool(endereco, conexoes, PRAZO);
  const devagar = abrePool(endereco, 2, SEM_PRESSA);
  const pergunta = async (alvo: Alvo, sql: string, valores?: readonly unknown[]) =>
    (await alvo.query(sql, valores as unknown[])).rows;
  const roda = async (alvo: Alvo, sql: string) => {
    await alvo.query(sql);
  };
  const motor: Motor = {
    consulta: (sql, valores, semPressa) => pergunta(emprestada(semPressa ? devagar : pool), sql, valores),
    roteiro: (sql) => roda(emprestada(pool), sql),
    async sozinho(fn) {
      const cliente = await devagar.connect();
      try {
        await cliente.query("set statement_timeout = 0");
        await cliente.query("select pg_advisory_lock($1)", [TRAVA_DA_MIGRACAO]);
        await fn({
          ...motor,
          consulta: (sql, valores) => pergunta(cliente, sql, valores),
          roteiro: (sql) => roda(cliente, sql),
        });
      } finally {
        // Ends the lock and the setting with the connection.
        cliente.release(true);
      }
    },
    fecha: async () => {
      await Promise.all([pool.end(), devagar.end()]);
    },
  };
  return motor;
}
