/*
 * Checks the splash's two calculations, real progress and the bar's next width, on plain numbers
 * and a stub window, so no page or clock is needed.
 */
import { expect, test } from "vitest";
import { progresso, proximoMostrado } from "./splash";

const pagina = (imagens?: { pedidas: number; prontas: number }): Window =>
  ({
    document: { querySelectorAll: () => ({ length: 1 }) },
    rqJogo: imagens && { imagens: () => imagens },
  }) as unknown as Window;

test("the bar follows the scripts, then the pictures, and keeps the end for the ready game", () => {
  // Without `rqJogo`, one script tag counts as 1 / max(1, 1 + 1) = 0.5, and scripts weigh half.
  expect(progresso(pagina(), 1, false)).toBe(0.25);
  // Pictures count only once more than 20 are asked for.
  expect(progresso(pagina({ pedidas: 4, prontas: 4 }), 1, false)).toBe(0.5);
  expect(progresso(pagina({ pedidas: 100, prontas: 50 }), 1, false)).toBeCloseTo(0.735);
  expect(progresso(pagina({ pedidas: 100, prontas: 100 }), 1, false)).toBe(0.97);
  expect(progresso(pagina(), 1, true)).toBe(1);
});

test("it glides, never back, and a quick load fills it at once", () => {
  expect(proximoMostrado(0.5, 0.3, 5000)).toBe(0.5);
  expect(proximoMostrado(0, 0.5, 5000)).toBeCloseTo(0.08);
  expect(proximoMostrado(0.2, 1, 500)).toBe(1);
  // One step covers 16 % of the gap: 0.2 + 0.8 × 0.16 = 0.328.
  expect(proximoMostrado(0.2, 1, 5000)).toBeLessThan(0.4);
  // Above 0.985 it jumps to 1, which shrinking steps would hardly reach.
  expect(proximoMostrado(0.99, 1, 5000)).toBe(1);
});
