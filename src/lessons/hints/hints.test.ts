/*
 * Checks pure functions with plain numbers, without a page: where a hint's balloon goes beside its
 * target, which targets are out of sight, and the wording for a mixture.
 */
import { expect, test } from "vitest";
import { foraDaTela, lugarDoBalao, quadroDe } from "./balloon-place";
import { vereditoMistura } from "./pull-hints";

const JANELA = [800, 400] as const;
const BALAO = [240, 120] as const;

const alvo = ([left, top, right, bottom]: readonly number[]) => ({ left, top, right, bottom });
const lugar = (lados: readonly number[]): readonly number[] =>
  lugarDoBalao(quadroDe(alvo(lados), JANELA), JANELA, BALAO);

// Sixteen pixels stay between target and balloon: below, 90 + 16 = 106, and centred, 150 - 120 =
// 30.
test.each([
  ["in the upper half: below it", [100, 50, 200, 90], [30, 106]],
  ["in the lower half: above it", [100, 300, 200, 340], [30, 164]],
  ["tall: at its right", [100, 50, 200, 350], [216, 140]],
  ["tall at the right edge: at its left", [600, 20, 790, 390], [344, 145]],
  ["almost the whole window: the corner that covers least", [100, 60, 780, 390], [8, 8]],
] as const)("the balloon of a target %s", (_, lados, onde) => {
  expect(lugar(lados)).toEqual(onde);
});

test("targets that can't be pointed at", () => {
  expect(foraDaTela(alvo([10, 10, 11, 40]), JANELA)).toBe(true);
  // Only 3 of its pixels are above the window's lower edge at 400.
  expect(foraDaTela(alvo([10, 397, 60, 440]), JANELA)).toBe(true);
  expect(foraDaTela(alvo([10, 10, 60, 40]), JANELA)).toBe(false);
});

test("what a hint says about the mixture, as the chart draws it: rich above", () => {
  // With the 0.015 margin the plain verdicts start below 0.835 and above 0.915, so 0.84 and 0.91
  // get the mild ones.
  const F = [0.85, 0.9] as const;
  expect([0.83, 0.84, 0.87, 0.91, 0.92].map((lam) => vereditoMistura(lam, F).slice(0, 23))).toEqual([
    "rica: sobra combustível",
    "um pouco acima da faixa",
    "na faixa certa",
    "um pouco abaixo da faix",
    "pobre: falta combustíve",
  ]);
});
