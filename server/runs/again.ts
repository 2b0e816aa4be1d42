import type { Worker } from "node:worker_threads";
import { abreFio } from "../banco/thread.ts";
import type { CorridaComEntradas } from "./inputs.ts";

/** A run takes a hundredth of this: one that takes longer, or breaks the thread, was made to. ms. */
const PRAZO = 30_000;
/** Until the thread has read the game, ms. */
const PARTIDA = 120_000;
/** The thread holds half the game: without work it goes, ms. */
const FICA = 300_000;

/** Drives runs again, one after the other, where it holds nobody up. */
export interface Fiscal {
  /** A run may come soon: reading the game takes seconds. */
  prepara(): void;
  confere(corrida: CorridaComEntradas): Promise<boolean>;
  fecha(): Promise<void>;
}

/** The next word of the thread; null when it ends, or takes too long. */
const ouve = (fio: Worker, prazo: number) =>
  new Promise<boolean | null>((resolve) => {
    const fim = (r: boolean | null) => {
      clearTimeout(relogio);
      fio.off("message", fim).off("error", morreu).off("exit", morreu);
      resolve(r);
    };
    const morreu = () => fim(null);
    const relogio = setTimeout(morreu, prazo);
    fio.on("message", fim).on("error", morreu).on("exit", morreu);
  });

export function abreFiscal(): Fiscal {
  let fio: Worker | null = null;
  let fila: Promise<unknown> = Promise.resolve();
  let folga: NodeJS.Timeout | undefined;
  let fechado = false;

  async function dispensa(): Promise<void> {
    const quem = fio;
    fio = null;
    await quem?.terminate();
  }
  /** The thread, ready to work, for some minutes more. */
  async function acorda(): Promise<Worker> {
    clearTimeout(folga);
    folga = setTimeout(dispensa, FICA).unref();
    if (fechado) throw new Error("o servidor está parando");
    if (fio) return fio;
    const novo = abreFio("../runs/again-thread.ts", null);
    fio = novo;
    novo
      .on("error", () => {})
      .on("exit", () => {
        if (fio === novo) fio = null;
      });
    if (await ouve(novo, PARTIDA)) return novo;
    await dispensa();
    throw new Error("o fio das passadas não abriu");
  }
  async function julga(corrida: CorridaComEntradas): Promise<boolean> {
    const quem = await acorda();
    quem.postMessage(corrida);
    const r = await ouve(quem, PRAZO);
    if (fechado) throw new Error("o servidor está parando");
    if (r === null) await dispensa();
    return r === true;
  }
  function enfileira<T>(faz: () => Promise<T>): Promise<T> {
    const r = fila.then(faz);
    fila = r.catch(() => {});
    return r;
  }
  return {
    prepara: () => void enfileira(acorda).catch(() => {}),
    confere: (corrida) => enfileira(() => julga(corrida)),
    async fecha() {
      fechado = true;
      clearTimeout(folga);
      await dispensa();
      await fila;
    },
  };
}
