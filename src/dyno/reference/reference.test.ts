/*
 * Checks the stage planner, the reference setup and the axis ranges of datalog channels against
 * the real catalogue and mechanics, installed once. Each test starts from a new save, since the
 * planner reads the shared `S` and lends it a trial car while it works. Several tests therefore
 * compare the whole save before and after a simulation.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CARS, famDe, instalaCatalogo, mkBuild, PARTS } from "../../catalogue";
import { deUmaVez, poeS, S } from "../../core";
import { instalaMecanica, nitroAoInstalar } from "../../powertrain";
import { buildOf, saveNovo, tuneOf } from "../../save";
import { defaultTune, peakPower } from "../../sim";
import { faixaDoCanal } from "../datalog/datalog-chart";
import { chaveRef } from "./reference-cache";
import { refAcerto } from "./reference-setup";
import { ESTAGIOS, estagioDoCarro, simulaEstagio } from "./stages";

// With `spy`, the real functions keep running until a test replaces one.
vi.mock("../../powertrain/nitrous/fitting", { spy: true });

beforeAll(() => {
  instalaCatalogo();
  instalaMecanica();
});
beforeEach(() => {
  poeS(saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));
});

/**
 * `n` is the stage number from 1, hence the `- 1`. `deUmaVez` runs the generator through to its
 * result without slices.
 */
const simula = (id: string, n: number) => deUmaVez(simulaEstagio(id, estagioDoCarro(id, ESTAGIOS[n - 1])));

it("every part of the stages exists, and each stage is stronger than the car of today", () => {
  for (const { pecas, v8 } of ESTAGIOS)
    for (const [cat, ids] of [...pecas, ...(v8?.pecas ?? [])]) {
      // Compares ids against the raw catalogue list, so a typing error in the stage text fails
      // here with its category and id.
      const tem = (PARTS as unknown as Record<string, { id: string }[]>)[cat].map(({ id }) => id);
      for (const id of ids) expect(tem, `${cat}: ${id}`).toContain(id);
    }
  const agora = peakPower("fernao", buildOf("fernao"), tuneOf("fernao")).cv;
  for (const n of [1, 2, 3, 4]) {
    const r = simula("fernao", n);
    // The bar is 20% above today: a car of 100 cv must come out over 120.
    expect(peakPower("fernao", r.b, r.t).cv).toBeGreaterThan(1.2 * agora);
    expect(r.pulos).toEqual([]);
  }
});

it("what is at hand costs nothing, what is above the garage level is locked, and the save stays as it was", () => {
  S.estoque = [{ cat: "comando", id: "c270", cond: 80 }];
  // Called before the snapshot, so anything it may store on first use is already part of `antes`.
  tuneOf("fernao");
  const antes = JSON.stringify(S);
  const r = simula("fernao", 1);
  expect(r.itens.find(({ id }) => id === "c270")).toMatchObject({ preco: 0, estoque: true });
  // In a new save, stage 1 is within reach while stage 2 holds at least one part above the garage
  // level.
  expect([r.trava, simula("fernao", 2).trava]).toEqual([false, true]);
  const travada = simula("fernao", 2).itens.find(({ trava }) => trava)!;
  expect(JSON.stringify(S)).toBe(antes);

  const chave = chaveRef("e", "fernao", buildOf("fernao"), tuneOf("fernao"));
  // The `cat:id` form is the one the planner looks up, so the part unlocks without a higher level.
  S.liberadas = [`${travada.cat}:${travada.id}`];
  expect(simula("fernao", 2).itens.find(({ id }) => id === travada.id)?.trava).toBe(false);
  // A release has to change the cache key too, or the window would go on showing the old locks.
  expect(chaveRef("e", "fernao", buildOf("fernao"), tuneOf("fernao"))).not.toBe(chave);
});

it("a stage that fails half way gives the save back", () => {
  tuneOf("fernao");
  const antes = JSON.stringify(S);
  // Throws while the save is on loan, so only the `finally` in `noEnsaio` can put it back.
  vi.mocked(nitroAoInstalar).mockImplementation(() => {
    throw new Error("falhou");
  });
  expect(() => simula("fernao", 1)).toThrow("falhou");
  // Without the reset, the throwing version would stay in place for the tests that follow.
  vi.mocked(nitroAoInstalar).mockReset();
  expect(JSON.stringify(S)).toBe(antes);
});

it("a V8 has stages of its own", () => {
  const id = Object.keys(CARS).find((c) => famDe(c) === "v8")!;
  // The planner reads the build from the save, so this car needs one there first.
  S.builds[id] = mkBuild(id);
  S.cur = id;
  expect(ESTAGIOS.map((e) => estagioDoCarro(id, e).nome)).toEqual([
    ...["Estágio 1 · Rua forte", "Estágio 2 · Aspirado bravo"],
    ...["Estágio 3 · Blower de rua", "Estágio 4 · V8 Bi-Turbo de arrancada"],
  ]);
  // Both upper V8 stages must end with some form of boost, blower included, and skip no category.
  for (const n of [3, 4]) {
    const { b, pulos } = simula(id, n);
    expect([b.turbo !== "none", pulos]).toEqual([true, []]);
  }
  expect(estagioDoCarro("fernao", ESTAGIOS[2]).nome).toBe("Estágio 3 · Turbo de rua");
});

it("the reference setup brings a spoilt car back, and asks nothing of a diesel's spark", () => {
  const b = mkBuild("fernao");
  const t = { ...defaultTune("fernao", b), gic: 150, ponto: 2, psi: 40 };
  const { linhas, motor } = refAcerto("fernao", b, t);
  expect(linhas.map(({ k, ok }) => [k, ok])).toEqual([
    ["mistura", false],
    ["ponto", false],
    ["psi", false],
  ]);
  // Feeding the reference tune back in must leave every row in place, so following the advice
  // settles.
  expect(refAcerto("fernao", b, motor!.tR).linhas.every(({ ok }) => ok)).toBe(true);
  expect(peakPower("fernao", b, motor!.tR).cv).toBeGreaterThan(1.05 * peakPower("fernao", b, t).cv);
  // The empty result that the window relies on for a car without an engine.
  expect(refAcerto("fernao", { ...b, falta: ["motor"] }, t)).toEqual({ linhas: [], motor: null });
});

it("channels of a datalog: fixed ends hold, open ones follow the values", () => {
  const faixa = (valores: unknown[], o: { min?: number; max?: number } = {}) =>
    faixaDoCanal({ k: "x", nome: "", cor: "", fmt: String, ...o }, [valores.map((x) => ({ x }))]);
  // Equal values still need some height: 5 opens by 0.5 each way, and zeros open to -1 and 1.
  expect(faixa([5, 5])).toEqual([4.5, 5.5]);
  expect(faixa([0, 0])).toEqual([-1, 1]);
  // The fixed minimum stays at exactly 0, while the open top gets headroom: 200 plus 16.
  expect(faixa([100, 200], { min: 0 })).toEqual([0, 216]);
  expect(faixa([Number.NaN, undefined])).toEqual([0, 1]);
  // A value beyond fixed ends doesn't stretch them.
  expect(faixa([9], { min: 0, max: 1 })).toEqual([0, 1]);
});
