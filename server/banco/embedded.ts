import { abreFio } from "./thread.ts";
import type { PGlite } from "@electric-sql/pglite";
import type { Pedido } from "./embedded-thread.ts";
import { type Linha, type Motor, semBanco } from "./motor.ts";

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

/** With work waiting, a thread that says nothing for so long hangs, ms. */
const SILENCIO = 120_000;

/**
 * The embedded database of `pasta` in its own thread. Only one process may open a folder: see `tomaPasta`. Once `aoMorrer` was
 * called nothing is answered any more: the folder has to be opened anew.
 */
export async function motorEmPasta(
  pasta: string,
  aoMorrer: (e: Error) => void,
  silencio = SILENCIO,
): Promise<MotorEmPasta> {
  const fio = abreFio("./embedded-thread.ts", pasta);
  const esperas = new Map<number, { resolve(r: unknown): void; reject(e: unknown): void }>();
  let ultimo = 0;
  let morreu = false;
  let calado = 0;
  const espera = (n: number) => new Promise<unknown>((resolve, reject) => esperas.set(n, { resolve, reject }));
  const pede = (pedido: Pedido) => {
    if (morreu) return Promise.reject(semBanco("o banco embutido parou"));
    const n = ++ultimo;
    fio.postMessage({ n, pedido });
    return espera(n);
  };
  const acaba = (e: Error) => {
    morreu = true;
    clearInterval(vigia);
    for (const { reject } of esperas.values()) reject(e);
    esperas.clear();
  };
  const caiu = (e: Error) => {
    if (morreu) return;
    acaba(semBanco(e.message));
    void fio.terminate();
    aoMorrer(e);
  };
  // Counted in looks, not by the clock: a machine that slept has only looked once.
  const vigia = setInterval(() => {
    if (!esperas.size) calado = 0;
    else if (++calado > 10) caiu(new Error("o banco embutido não responde"));
  }, silencio / 10);
  fio.on("message", ({ n, r, erro }) => {
    calado = 0;
    const quem = esperas.get(n);
    esperas.delete(n);
    if (erro) quem?.reject(Object.assign(new Error(erro.message), erro));
    else quem?.resolve(r);
  });
  fio.on("error", caiu);
  fio.on("exit", () => caiu(new Error("o banco embutido parou")));
  await espera(0);
  const motor: MotorEmPasta = {
    consulta: (sql, valores) => pede({ faz: "consulta", sql, valores }) as Promise<Linha[]>,
    roteiro: (sql) => pede({ faz: "roteiro", sql }) as Promise<void>,
    sozinho: (fn) => fn(motor),
    copia: (destino) => pede({ faz: "copia", destino }) as Promise<void>,
    async fecha() {
      await pede({ faz: "fecha" });
      acaba(semBanco("o banco embutido parou"));
      await fio.terminate();
    },
  };
  return motor;
}
