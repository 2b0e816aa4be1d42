import { abreFio } from "./thread.ts";
import type { PGlite } from "@electric-sql/pglite";
import type { Pedido } from "./embedded-thread.ts";
import type { Linha, Motor } from "./motor.ts";

/** The embedded database in this very thread. It does one thing after another, so nothing has to be locked. */
export function motorEmbutido(pg: PGlite): Motor {
  const motor: Motor = {
    consulta: async (sql, valores) => (await pg.query<Linha>(sql, valores as unknown[])).rows,
    roteiro: async (sql) => {
      await pg.exec(sql);
    },
    sozinho: (fn) => fn(motor),
    fecha: () => pg.close(),
  };
  return motor;
}

export interface MotorEmPasta extends Motor {
  /** Copies the folder as it is at this moment. */
  copia(destino: string): Promise<void>;
}

/** The embedded database of `pasta` in its own thread. Only one process may open a folder: see `tomaPasta`. */
export async function motorEmPasta(pasta: string, aoMorrer: (e: Error) => void): Promise<MotorEmPasta> {
  const fio = abreFio("./embedded-thread.ts", pasta);
  const esperas = new Map<number, { resolve(r: unknown): void; reject(e: unknown): void }>();
  const espera = (n: number) => new Promise<unknown>((resolve, reject) => esperas.set(n, { resolve, reject }));
  let ultimo = 0;
  let fechado = false;
  const pronto = espera(0);
  const pede = (pedido: Pedido) => {
    const n = ++ultimo;
    fio.postMessage({ n, pedido });
    return espera(n);
  };
  const caiu = (e: Error) => {
    for (const { reject } of esperas.values()) reject(e);
    esperas.clear();
    if (!fechado) aoMorrer(e);
  };
  fio.on("message", ({ n, r, erro }) => {
    const quem = esperas.get(n)!;
    esperas.delete(n);
    if (erro) quem.reject(Object.assign(new Error(erro.message), erro));
    else quem.resolve(r);
  });
  fio.on("error", caiu);
  fio.on("exit", () => caiu(new Error("o banco embutido parou")));
  await pronto;
  const motor: MotorEmPasta = {
    consulta: (sql, valores) => pede({ faz: "consulta", sql, valores }) as Promise<Linha[]>,
    roteiro: (sql) => pede({ faz: "roteiro", sql }) as Promise<void>,
    sozinho: (fn) => fn(motor),
    copia: (destino) => pede({ faz: "copia", destino }) as Promise<void>,
    async fecha() {
      await pede({ faz: "fecha" });
      fechado = true;
      await fio.terminate();
    },
  };
  return motor;
}
