import type { Worker } from "node:worker_threads";
import { Recusa } from "../accounts/refusals.ts";
import { abreFio } from "../banco/thread.ts";
import type { CorridaComEntradas, Refeita } from "./inputs.ts";

/** A run takes a hundredth of this: one that takes longer, or breaks the thread, was made to. ms. */
const PRAZO = 10_000;
/** Until the thread has read the game, ms. */
const PARTIDA = 120_000;
/** The thread holds half the game: without work it goes, ms. */
const FICA = 300_000;

/** Whose runs come first when several wait: a driver stands before the result, a run is published, a week ends. */
const FILAS = ["campeonato", "ranking", "podio"] as const;

export interface Pedido {
  fila: (typeof FILAS)[number];
  /** Accounts take turns. */
  conta: string;
  /** Who asks waits no longer than that, ms. */
  espera?: number;
}

/** Drives runs again, one after the other, where it holds nobody up. */
export interface Fiscal {
  /** A run may come soon: reading the game takes seconds. */
  prepara(): void;
  /** Null: the run doesn't come out as it says. Undefined: nobody had the time to look. */
  refaz(corrida: CorridaComEntradas, p: Pedido): Promise<Refeita | null | undefined>;
  fecha(): Promise<void>;
}

/** The next word of the thread; null when it ends, or takes too long. */
const ouve = (fio: Worker, prazo: number) =>
  new Promise<{ r: unknown } | null>((resolve) => {
    const disse = (r: unknown) => fim({ r });
    const fim = (palavra: { r: unknown } | null) => {
      clearTimeout(relogio);
      fio.off("message", disse).off("error", morreu).off("exit", morreu);
      resolve(palavra);
    };
    const morreu = () => fim(null);
    const relogio = setTimeout(morreu, prazo);
    fio.on("message", disse).on("error", morreu).on("exit", morreu);
  });

/** The server stops, or the thread doesn't start: the same run may be sent again. */
const agoraNao = () => new Recusa(503, { code: "57P03", message: "recusado" });

/** Work that waits, by account: each gives one piece in its turn. */
class Vez {
  private readonly porConta = new Map<string, (() => Promise<void>)[]>();

  poe(conta: string, faz: () => Promise<void>): void {
    const dela = this.porConta.get(conta);
    if (dela) dela.push(faz);
    else this.porConta.set(conta, [faz]);
  }
  tira(): (() => Promise<void>) | undefined {
    for (const [conta, dela] of this.porConta) {
      this.porConta.delete(conta);
      const faz = dela.shift();
      if (dela.length) this.porConta.set(conta, dela);
      return faz;
    }
  }
}

export function abreFiscal(): Fiscal {
  let fio: Worker | null = null;
  let folga: NodeJS.Timeout | undefined;
  let fechado = false;
  const filas = FILAS.map(() => new Vez());
  let trabalho: Promise<void> | null = null;

  async function dispensa(): Promise<void> {
    const quem = fio;
    fio = null;
    await quem?.terminate();
  }
  /** The thread, ready to work, for some minutes more. */
  async function acorda(): Promise<Worker> {
    clearTimeout(folga);
    folga = setTimeout(dispensa, FICA).unref();
    if (fechado) throw agoraNao();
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
    throw agoraNao();
  }
  async function julga(corrida: CorridaComEntradas): Promise<Refeita | null> {
    const quem = await acorda();
    quem.postMessage(corrida);
    const palavra = await ouve(quem, PRAZO);
    if (fechado) throw agoraNao();
    if (!palavra) await dispensa();
    return palavra ? (palavra.r as Refeita | null) : null;
  }
  async function trabalha(): Promise<void> {
    for (;;) {
      let faz: (() => Promise<void>) | undefined;
      for (const fila of filas) faz ??= fila.tira();
      if (!faz) {
        trabalho = null;
        return;
      }
      await faz();
    }
  }
  const enfileira = <T>({ fila, conta }: Pedido, faz: () => Promise<T>): Promise<T> =>
    new Promise((resolve, reject) => {
      filas[FILAS.indexOf(fila)].poe(conta, () => faz().then(resolve, reject));
      trabalho ??= trabalha();
    });
  return {
    prepara: () => void enfileira({ fila: "campeonato", conta: "" }, acorda).catch(() => {}),
    refaz(corrida, p) {
      let cansou = false;
      const r = enfileira(p, async () => (cansou ? undefined : julga(corrida)));
      if (p.espera === undefined) return r;
      const basta = new Promise<undefined>((resolve) => {
        const relogio = setTimeout(() => {
          cansou = true;
          resolve(undefined);
        }, p.espera);
        r.finally(() => clearTimeout(relogio)).catch(() => {});
      });
      return Promise.race([r, basta]);
    },
    async fecha() {
      fechado = true;
      clearTimeout(folga);
      await dispensa();
      await trabalho;
    },
  };
}
