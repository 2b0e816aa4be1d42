/*
 * Calls pedeMaisGiro on a new game, writing launch revs into the tune object that the guard reads
 * back through tuneOf, first with the car as it comes and then with a turbo build.
 */
import { beforeAll, expect, it, vi } from "vitest";
import { S } from "../core";
import { monta } from "../montagem";
import { buildOf, novoJogo, tuneOf } from "../save";
import { safeTune } from "../sim";
import { pedeMaisGiro } from "./guards";

beforeAll(() => monta());

it("asks for more revs at the launch only where they make the car quicker", () => {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  const t = tuneOf(S.cur);
  const pede = (largada: number): boolean => {
    t.largada = largada;
    return pedeMaisGiro();
  };
  expect(pede(2000)).toBe(false);
  Object.assign(buildOf(S.cur), {
    alim: "carb2",
    comando: "c270",
    turbo: "t47",
    bomba: "eletrica",
    pneu: "drag_radial",
  });
  safeTune(S.cur, buildOf(S.cur), t);
  // From 2000 rpm the guard tries 2500 and finds more than 0.03 s; from 5000, 5500 brings no such
  // gain.
  expect([pede(2000), pede(5000)]).toEqual([true, false]);
});
