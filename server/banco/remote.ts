import pg from "pg";
import { type ErroSql, type Motor, semBanco } from "./motor.ts";

/** Whole numbers would come as text. */
pg.types.setTypeParser(pg.types.builtins.INT8, Number);

/** Any fixed number: servers that start together bring the tables up to date one after the other. */
const TRAVA_DA_MIGRACAO = 7_202_611;

/** A call ends after this long, ms: those that wait behind it are players too. */
const PRAZO = 4_000;
const SEM_PRESSA = 120_000;
/** The database ends late calls itself: one that says nothing for so much longer is gone, ms. */
const SILENCIO = 5_000;

const ligacao = (endereco: string) => ({
  connectionString: endereco,
  connectionTimeoutMillis: 10_000,
  options: "-c timezone=UTC",
});

function abrePool(endereco: string, max: number, prazo: number): pg.Pool {
  const pool = new pg.Pool({
    ...ligacao(endereco),
    max,
    statement_timeout: prazo,
    query_timeout: prazo + SILENCIO,
  });
  // A connection that breaks is replaced by the next call. While one works, its own call hears of it.
  pool.on("error", () => {});
  pool.on("connect", (cliente) => cliente.on("error", () => {}));
  return pool;
}

/** What the database has answered stays as it is; whatever else goes wrong is the way there. */
function erroDaLinha(e: unknown): ErroSql {
  if (e instanceof pg.DatabaseError) return e;
  const { code, message } = e as ErroSql;
  return semBanco(code ?? message);
}

/** The pool's own `query` would end the connection after every refusal, and a new one takes 20 ms. */
const emprestada = (pool: pg.Pool) => ({
  async query(sql: string, valores?: unknown[]): Promise<pg.QueryResult> {
    let cliente: pg.PoolClient | undefined;
    let quebrou = false;
    try {
      cliente = await pool.connect();
      return await cliente.query(sql, valores);
    } catch (e) {
      const erro = erroDaLinha(e);
      quebrou = /^(08|57P)/.test(erro.code ?? "");
      throw erro;
    } finally {
      cliente?.release(quebrou);
    }
  },
});
type Alvo = ReturnType<typeof emprestada> | pg.Client;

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
      // Takes as long as it takes, and the lock ends with it.
      const cliente = new pg.Client(ligacao(endereco));
      cliente.on("error", () => {});
      await cliente.connect().catch((e) => {
        throw erroDaLinha(e);
      });
      try {
        await cliente.query("select pg_advisory_lock($1)", [TRAVA_DA_MIGRACAO]);
        await fn({
          ...motor,
          consulta: (sql, valores) => pergunta(cliente, sql, valores),
          roteiro: (sql) => roda(cliente, sql),
        });
      } finally {
        await cliente.end().catch(() => {});
      }
    },
    fecha: async () => {
      await Promise.all([pool.end(), devagar.end()]);
    },
  };
  return motor;
}
