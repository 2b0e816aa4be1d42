/*
 * Drives the copy in phone-copy.ts between two in-memory stores, one standing for the page's local
 * storage and one for the phone's preferences. Answers from the phone can be delayed by key, and a
 * fake clock plays out the deadlines. The tests start a restore, move the clock to a chosen
 * moment, write as the game would, and then compare both stores.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { copiaNoCelular } from "./phone-copy";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const depois = <T>(ms: number, v: T): Promise<T> => new Promise((r) => setTimeout(() => r(v), ms));

/** Local storage, and a phone whose answers take their time (ms, by key). */
function aparelho(local: Record<string, string>, celular: Record<string, string>, demora: Record<string, number> = {}) {
  const guardado = new Map(Object.entries(local));
  // A key without an entry in `demora` answers without a timer; the others wait for the fake
  // clock.
  const nuncaDe = (k: string, v: string | null): Promise<string | null> =>
    demora[k] === undefined ? Promise.resolve(v) : depois(demora[k], v);
  const copia = copiaNoCelular(
    () => ({
      // Even a delay of 0 goes through a timer, so the list arrives only once a test moves the
      // clock.
      chaves: () => depois(demora["lista"] ?? 0, Object.keys(celular)),
      le: (k) => nuncaDe(k, celular[k] ?? null),
      // Writes land in the very object the test passed in, so its final state can be checked
      // there.
      grava: async (k, v) => void (celular[k] = v),
      apaga: async (k) => void delete celular[k],
    }),
    () => ({
      get length() {
        return guardado.size;
      },
      key: (i) => [...guardado.keys()][i] ?? null,
      getItem: (k) => guardado.get(k) ?? null,
      setItem: (k, v) => void guardado.set(k, v),
    }),
  );
  /** The game writes a key: first locally, then to the mirror. */
  const escreve = (k: string, v: string): void => {
    // The local write comes first: a late answer from the phone then finds the slot taken and
    // doesn't fill it.
    guardado.set(k, v);
    copia.espelha(k, v);
  };
  return { copia, guardado, celular, escreve };
}

test("fills what the page lost and touches nothing else", async () => {
  const a = aparelho({ rq2_opcoes: "novas" }, { rq2_opcoes: "velhas", rq2_save: "jogo", outra: "x" });
  const fim = a.copia.restaura();
  await vi.runAllTimersAsync();
  await fim;
  expect(Object.fromEntries(a.guardado)).toEqual({ rq2_opcoes: "novas", rq2_save: "jogo" });
});

test("a phone that never lists its keys holds the start for 2.5 s", async () => {
  const a = aparelho({ rq2_save: "daqui" }, {}, { lista: 1e9 });
  let acabou = false;
  a.copia.restaura().then(() => {
    acabou = true;
  });
  // 2400 ms and then 200 more put the two checks on either side of the 2500 ms limit for the list.
  await vi.advanceTimersByTimeAsync(2400);
  expect(acabou).toBe(false);
  await vi.advanceTimersByTimeAsync(200);
  expect(acabou).toBe(true);
  // What the page had all along is mirrored as ever.
  a.escreve("rq2_save", "depois");
  // The key was on the page at the start, so the write isn't held back although the list is still
  // pending. The write is asynchronous; moving the clock lets it run.
  await vi.advanceTimersByTimeAsync(1);
  expect(a.celular["rq2_save"]).toBe("depois");
});

test("a new game never destroys the phone's only copy of the old one", async () => {
  const a = aparelho({}, { rq2_save: "antigo" }, { rq2_save: 9000 });
  const fim = a.copia.restaura();
  // Reading gives up on the key after 1.5 s, so the restore has ended by now, while the answer
  // itself is due at about 9 s.
  await vi.advanceTimersByTimeAsync(6000);
  await fim;
  a.escreve("rq2_save", "novo");
  await vi.advanceTimersByTimeAsync(1);
  expect(a.celular["rq2_save"]).toBe("antigo");
  // The clock passes 9 s and the old game arrives. Its slot is taken, so it goes to the
  // "_recuperado" key first, and only then is the held "novo" written over the original.
  await vi.advanceTimersByTimeAsync(5000);
  expect(a.celular).toEqual({ rq2_save: "novo", rq2_save_recuperado: "antigo" });
  expect(a.guardado.get("rq2_save")).toBe("novo");
});
