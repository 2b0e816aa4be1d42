import pg from "pg";
import type { Motor } from "./motor.ts";

/** Whole numbers would come as text. */
pg.types.setTypeParser(pg.types.builtins.INT8, Number);

/** Any fixed number: servers that start together bring the tables up to date one after the other. */
const TRAVA_DA_MIGRACAO = 7_202_611;

const dePool = (alvo: pg.Pool | pg.PoolClient): Pick<Motor, "consulta" | "roteiro"> => ({
  consulta: async (sql, valores) => (await alvo.query(sql, valores as unknown[])).rows,
  roteiro: async (sql) => {
    await alvo.query(sql);
  },
});

/** A PostgreSQL server, shared by as many game servers as there are. */
export function motorRemoto(endereco: string, conexoes = 20): Motor {
  const pool = new pg.Pool({
    connectionString: endereco,
    max: conexoes,
    connectionTimeoutMillis: 10_000,
    statement_timeout: 10_000,
    options: "-c timezone=UTC",
  });
  // A connection that breaks while idle is replaced by the next call.
  pool.on("error", () => {});
  const motor: Motor = {
    ...dePool(pool),
    async sozinho(fn) {
      const cliente = await pool.connect();
      try {
        await cliente.query("set statement_timeout = 0");
        await cliente.query("select pg_advisory_lock($1)", [TRAVA_DA_MIGRACAO]);
        await fn({ ...motor, ...dePool(cliente) });
      } finally {
        // Ends the lock and the setting with the connection.
        cliente.release(true);
      }
    },
    fecha: () => pool.end(),
  };
  return motor;
}
