/*
 * Tests of the difficulty level across modules: the weekly limit on changing it, the rivals'
 * target times and start errors, and the win counters. Most cases write S.dificuldade directly,
 * which skips that limit, then call the rule and compare its result. The loaded game, the current
 * race and the screen mode are shared module state, so the setup replaces the first two before
 * each test.
 */
import { semPagina } from "../../tools/without-page";
import { buildOf } from "./cars/build-access";
import { tuneOf } from "./cars/tune-access";
import { novoJogo } from "./persist";
import { passarDia } from "./day";
import { type Corrida, deUmaVez, S } from "../core";
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../catalogue";
import { poeCorrida } from "../race";
import type { TipoCorrida } from "../rules";
import { modo, poeModo } from "../shell";
import { climaDoDia } from "../sim";
import { _passarDiaBase, ajusteHist, etNaturalRival, instalaEventos, ajustaRivalDificuldade } from "../events";
import { chaveDif, contaVitoriaDif, mudarDificuldade } from "./difficulty";

beforeAll(() => {
  instalaCatalogo();
  instalaEventos();
});
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeCorrida(null);
});

/**
 * The overrides are spread last, so they win over the defaults. Each call makes a new rival
 * object, so a target time set on one ticket doesn't reach the next.
 */
const ticket = (tipo: TipoCorrida, c: Partial<Corrida> = {}): Corrida => ({
  tipo,
  local: "rua",
  rival: { nome: "Rui", car: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") },
  ...c,
});

// "constructor" is inherited by every plain object, so only an own-key lookup falls back to
// "normal".
it("changes once a week, and tells an unknown level from a known one", () => {
  S.dificuldade = "constructor";
  expect(chaveDif()).toBe("normal");
  S.dificuldade = "lenda";
  expect(mudarDificuldade("facil")).toBe(true);
  // The first change was made on day 1 and seven days must pass: day 7 is refused, day 8 is the
  // first allowed.
  for (const [dia, pode] of [
    [7, false],
    [8, true],
  ] as const) {
    S.dia = dia;
    // Elements are evaluated left to right, so the level is read after the attempt to change it.
    expect([mudarDificuldade("normal"), chaveDif()]).toEqual([pode, pode ? "normal" : "facil"]);
  }
});

it("gives rivals a time to aim at by the level, dial-in races an even one", () => {
  const natural = etNaturalRival(ticket("racha").rival!, ticket("racha"));
  const alvo = (nivel: string, c: Corrida): number | undefined => {
    S.dificuldade = nivel;
    deUmaVez(ajustaRivalDificuldade(c));
    // A ratio to the natural time, 0.97 being 3% quicker; undefined when no target was set.
    return c.rival!.etAlvo && c.rival!.etAlvo / natural;
  };
  expect(alvo("normal", ticket("racha"))).toBeUndefined();
  expect(alvo("facil", ticket("racha"))).toBeCloseTo(1.03);
  expect(alvo("lenda", ticket("racha"))).toBeCloseTo(0.97);
  expect(alvo("lenda", ticket("indice", { bracket: { dial: 12, indice: true } }))).toBeCloseTo(1);
  expect(alvo("lenda", ticket("circuito"))).toBeUndefined();
  // Compares identity: the rival holds the very build object that buildOf returns.
  expect(buildOf("fernao")).toBe(ticket("racha").rival!.b);
});

it("lets story rivals jump and miss shifts by their temper and the level", () => {
  const sorte = vi.spyOn(Math, "random");
  const com = (numeros: number[], r = {}): ReturnType<typeof ajusteHist> => {
    // Queued numbers are used in order. With the queue empty the spy calls the real Math.random,
    // and leftovers would pass to the next case.
    for (const n of numeros) sorte.mockReturnValueOnce(n);
    return ajusteHist(r);
  };
  S.dificuldade = "facil";
  expect(com([0, 0.029])).toEqual({ f: 1, rt: -0.02, erra: false, queima: true });
  expect(com([0, 0.031, 0.079])).toEqual({ f: 1.025, rt: 0.1, erra: true, queima: false });
  S.dificuldade = "lenda";
  expect(com([0, 0.05, 0.05], { pers: "nervoso" })).toEqual({ f: 1, rt: 0.015, erra: false, queima: false });
  expect(com([0, 0.05], { queimaFixa: true }).queima).toBe(true);
  sorte.mockRestore();
});

it("keeps the day during a competition, and wets the track that a ticket asks for", () => {
  const seco = [...Array(60).keys()].find((dia) => !climaDoDia(dia).chuva)!;
  // beforeEach doesn't reset the mode, so it is put back at the end.
  const antes = modo;
  poeModo("corrida");
  poeCorrida(ticket("camp", { semDia: true, molhada: true }));
  expect(climaDoDia(seco)).toMatchObject({ desc: "pista molhada", molhado: 0.86, chuva: true, pipa: true });
  passarDia();
  expect(S.dia).toBe(1);
  // The base step ignores the ticket's semDia, which held passarDia at day 1.
  _passarDiaBase();
  expect(S.dia).toBe(2);
  poeCorrida(ticket("racha"));
  passarDia();
  expect([S.dia, climaDoDia(seco).chuva]).toEqual([3, false]);
  poeModo(antes);
});

it("counts the wins on the hard levels", () => {
  S.dificuldade = "lenda";
  // Only the first counts, in both counters; the win on "dificil" then brings vitDificil to 2.
  for (const c of [ticket("racha"), ticket("treino"), ticket("racha", { online: true })]) contaVitoriaDif(c);
  S.dificuldade = "dificil";
  contaVitoriaDif(ticket("racha"));
  expect(S.stats).toMatchObject({ vitDificil: 2, vitLenda: 1 });
});
