/*
 * Compares the exact functions with Math over a sweep of arguments, then at zero, infinities and
 * NaN.
 */
import { expect, test } from "vitest";
import { arcoTangente, cosseno, expo, ln, potencia, seno, tangenteHiper } from "./exact-math";

test("exact functions agree with the language's own to the last digits", () => {
  // The tolerance is absolute for results up to 1 and relative above.
  const perto = (a: number, b: number, folga = 4e-15) =>
    expect(Math.abs(a - b)).toBeLessThanOrEqual(folga * Math.max(1, Math.abs(b)));
  for (let i = -2000; i <= 2000; i++) {
    const x = i * 0.0173;
    perto(expo(x), Math.exp(x));
    // At x = -34.6 the exponential is about 1e-15, below the tolerance, so the line above would
    // accept 0 there; the way back through ln would not.
    perto(ln(expo(x)), x);
    perto(potencia(1 + i * i * 0.01, -1 / 6), (1 + i * i * 0.01) ** (-1 / 6));
    perto(seno(x * 30), Math.sin(x * 30), 1e-13);
    perto(cosseno(x), Math.cos(x));
    perto(arcoTangente(x), Math.atan(x));
    perto(tangenteHiper(x), Math.tanh(x));
  }
});

test("beyond their range they end where the language's own do", () => {
  expect([expo(0), expo(-1e9), expo(1e9), expo(Number.NEGATIVE_INFINITY)]).toEqual([1, 0, Number.POSITIVE_INFINITY, 0]);
  expect([ln(1), ln(0), ln(-1), expo(Number.NaN)]).toEqual([0, Number.NEGATIVE_INFINITY, Number.NaN, Number.NaN]);
  expect([potencia(0, 0.7), potencia(1, 0.7), ln(1e300) / Math.log(1e300)]).toEqual([0, 1, 1]);
});
