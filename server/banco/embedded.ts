import type { PGlite } from "@electric-sql/pglite";
import type { Motor } from "./motor.ts";

/** The embedded database in this very thread. It does one thing after another, so nothing has to be locked. */
export function motorEmbutido(pg: PGlite): Motor {
  const motor: Motor = {
    consulta: async (sql, valores) => (await pg.query<Record<string, unknown>>(sql, valores as unknown[])).rows,
    roteiro: async (sql) => {
      await pg.exec(sql);
    },
    sozinho: (fn) => fn(motor),
    fecha: () => pg.close(),
  };
  return motor;
}
