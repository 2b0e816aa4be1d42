import type { Ouvido } from "./driver";
import type { Tarefa } from "./drivers";
import { comServidores, resposta, roda } from "./house";

/** Processes that the drivers are spread over. */
const PROCESSOS = 4;
const POR_SALA = 8;

export interface Carga {
  /** Until a position is on the others' screens, for 50 and 99 of 100, ms. */
  p50: number;
  p99: number;
  /** Of the positions, %. */
  chegaram: number;
  /** Of all other messages. */
  perdidas: number;
  /** Busiest server, % of one core. */
  cpu: number;
}

/** Drivers in rooms of eight, each sending its position four times a second. */
export const mede = (pilotos: number, servidores = 1, segundos = 8): Promise<Carga> =>
  comServidores(servidores, pilotos, POR_SALA, async (casa) => {
    const urls = casa.servidores.map((s) => s.url);
    const processos = Array.from({ length: PROCESSOS }, (_, i) => {
      const p = roda("drivers.ts");
      const meus = casa.pilotos.filter((_, n) => Math.floor(n / POR_SALA) % PROCESSOS === i);
      p.send({ urls, pilotos: meus, porSala: POR_SALA, segundos } satisfies Tarefa);
      return p;
    });
    const cpu = () =>
      Promise.all(
        casa.servidores.map(({ processo }) => {
          processo.send("cpu");
          return resposta<number>(processo);
        }),
      );
    await Promise.all(processos.map(resposta));
    await cpu();
    const fim = processos.map((p) => resposta<Ouvido>(p));
    for (const p of processos) p.send("vai");
    await new Promise((pronto) => setTimeout(pronto, segundos * 1_000));
    const usada = Math.max(...(await cpu()));
    const ouvidos = await Promise.all(fim);
    const soma = (campo: "enviadas" | "esperadas" | "certas") => ouvidos.reduce((s, o) => s + o[campo], 0);
    const atrasos = ouvidos.flatMap((o) => o.atrasos).sort((a, b) => a - b);
    return {
      p50: atrasos[Math.floor(atrasos.length * 0.5)],
      p99: atrasos[Math.floor(atrasos.length * 0.99)],
      chegaram: (100 * atrasos.length) / soma("enviadas") / (POR_SALA - 1),
      perdidas: soma("esperadas") - soma("certas"),
      cpu: usada,
    };
  });
