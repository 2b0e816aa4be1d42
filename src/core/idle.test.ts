import { afterEach, expect, it, vi } from "vitest";
import { emFatias, semTrabalhos } from "./idle";

afterEach(() => {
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
  desiste();
  janelaAberta = false;
  expect(() => vi.runAllTimers()).toThrow("falha");
  vi.runAllTimers();
  expect(vistos).toEqual(["falhou", "inteira"]);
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
  expect(vistos).toEqual(["já", "pronta", "outra", "depois", "também"]);
});

it("a picture whose place is in sight comes before what began earlier", () => {
  vi.useFakeTimers();
  const vistos: string[] = [];
  function* uma(): Generator<void, void> {
    yield;
  }
  emFatias(uma(), () => vistos.push("conta"));
  emFatias(uma(), () => vistos.push("foto"), { aVista: true });
  emFatias(uma(), () => vistos.push("outra foto"), { aVista: true });
  vi.runAllTimers();
  expect(vistos).toEqual(["foto", "outra foto", "conta"]);
});
