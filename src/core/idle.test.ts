/*
 * Runs sliced calculations under fake timers and compares the order in which their callbacks
 * report. Work is queued first, and nothing advances until the timers run. The queue and the
 * loaded game are module state shared by the tests, so each test has to drain its timers.
 */
import { afterEach, expect, it, vi } from "vitest";
import type { Save } from ".";
import { emFatias, semTrabalhos } from "./idle";
import { poeS } from "./loaded-game";

afterEach(() => {
  poeS(null);
  vi.useRealTimers();
});

it("calculations under way: one that fails, or that nobody waits for any more, leaves the others alone", () => {
  vi.useFakeTimers();
  const vistos: string[] = [];
  function* conta(nome: string, falha = false): Generator<void, string> {
    yield;
    if (falha) throw new Error(nome);
    yield;
    return nome;
  }
  const pronto = (nome: string) => void vistos.push(nome);
  let janelaAberta = true;
  emFatias(conta("falha", true), pronto, { falhou: () => pronto("falhou") });
  const desiste = emFatias(conta("largada"), pronto);
  emFatias(conta("janela"), pronto, { espera: () => janelaAberta });
  emFatias(conta("inteira"), pronto);
  // Giving up only sets a flag: the job leaves the queue at its next turn, without calling
  // `pronto`.
  desiste();
  janelaAberta = false;
  // The loaded game hasn't changed, so the error is rethrown out of the timer. The next turn is
  // booked before it escapes, and the second run finishes the rest.
  expect(() => vi.runAllTimers()).toThrow("falha");
  vi.runAllTimers();
  expect(vistos).toEqual(["falhou", "inteira"]);
});

it("what fails since its game was closed is no error, and whoever asked hears of it", () => {
  vi.useFakeTimers();
  poeS({} as Save);
  let falhou = 0;
  function* dosCarros(): Generator<void, void> {
    yield;
    throw new Error("o jogo fechou");
  }
  emFatias(dosCarros(), () => {}, { falhou: () => falhou++ });
  // Changing the loaded game before the first slice makes the later error count as stale: `falhou`
  // hears it, but nothing is thrown.
  poeS(null);
  vi.runAllTimers();
  expect(falhou).toBe(1);
});

it("a calculation may begin the next one as it ends", () => {
  vi.useFakeTimers();
  function* uma(): Generator<void, void> {
    yield;
  }
  let prontas = 0;
  emFatias(uma(), () => emFatias(uma(), () => prontas++));
  vi.runAllTimers();
  expect(prontas).toBe(1);
});

it("what has to wait for all calculations runs after the last, or at once", () => {
  vi.useFakeTimers();
  const vistos: string[] = [];
  function* uma(): Generator<void, void> {
    yield;
    yield;
  }
  semTrabalhos(() => vistos.push("já"));
  emFatias(uma(), () => vistos.push("pronta"));
  semTrabalhos(() => vistos.push("depois"));
  emFatias(uma(), () => vistos.push("outra"));
  semTrabalhos(() => vistos.push("também"));
  expect(vistos).toEqual(["já"]);
  vi.runAllTimers();
  // "depois" was queued before "outra" but still follows it, since waiting callbacks run only once
  // no calculation is left.
  expect(vistos).toEqual(["já", "pronta", "outra", "depois", "também"]);
});

it("a picture in sight comes first, then what the player waits for, then all others in turn", () => {
  vi.useFakeTimers();
  const vistos: string[] = [];
  function* uma(partes = 1): Generator<void, void> {
    for (let n = 0; n < partes; n++) yield;
  }
  const janelaAberta = true;
  emFatias(uma(), () => vistos.push("conta"));
  emFatias(uma(), () => vistos.push("fechada"), { pressa: () => !janelaAberta });
  // Ten steps, yet it ends before the one-yield "conta": an urgent job goes back to its own place,
  // not to the end.
  emFatias(uma(9), () => vistos.push("janela"), { pressa: () => janelaAberta });
  emFatias(uma(), () => vistos.push("foto"), { aVista: true });
  emFatias(uma(), () => vistos.push("outra foto"), { aVista: true });
  vi.runAllTimers();
  expect(vistos).toEqual(["foto", "outra foto", "janela", "conta", "fechada"]);
});
