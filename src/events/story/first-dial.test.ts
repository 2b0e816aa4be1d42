/*
 * Checks the first dial-in against real predictions of the race simulation: its margin and limits,
 * the weather, the driver's habit and a launch on the edge of spinning. Each test changes the
 * global save S directly.
 */
import { semPagina } from "../../../tools/without-page";
import { beforeEach, expect, it } from "vitest";
import { instalaCatalogo } from "../../catalogue";
import { S } from "../../core";
import { arEChao, previsaoDaCorrida } from "../../race";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { LEN } from "../../sim";
import { climaFixo } from "../fixed-climate";
import { dialDe, dialInicial } from "./first-dial";

// A new game before each test keeps records, habits and the current car from leaking into the
// next.
beforeEach(() => {
  semPagina();
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
});

it("lies a little under the time that a car is to run, between 4 and 20 s", () => {
  // For 8.5 the margin is 0.03 + 0.0075, and 8.4625 is floored to 8.46; 3.9 and 99 hit the limits.
  expect([10, 8.5, 7, 3.9, 99].map(dialDe)).toEqual([9.97, 8.46, 6.94, 4, 20]);
});

it("is that of the car in the air of the race, whatever it ran before it was changed", () => {
  const frio = climaFixo({ temp: 5, umid: 20, pressao: 1025 });
  const calor = climaFixo({ temp: 38, umid: 90, pressao: 1000 });
  // A slow best time that must not influence the result.
  S.records[`${S.cur}:pista`] = 15;
  const dials = [frio, calor].map((clima) => dialInicial("pista", clima));
  const corre = [frio, calor].map(
    (clima) =>
      previsaoDaCorrida(S.cur, buildOf(S.cur), tuneOf(S.cur), "pista", LEN, arEChao({ local: "pista" }, clima)).et,
  );
  expect(dials).toEqual(corre.map(dialDe));
  expect(dials[1] - dials[0]).toBeGreaterThan(0.2);
});

it("leaves a driver the time that he usually leaves on the track", () => {
  const dial = dialInicial("pista");
  S.deixados = [0.2, 0.3, 0.25];
  // One decimal of tolerance, since dialDe floors to hundredths and its margin varies with the
  // time.
  expect(dialInicial("pista") - dial).toBeCloseTo(0.25, 1);
});

it("leaves room for the better launch of a car that stands between grip and spin", () => {
  S.cur = "santa_luzia";
  const t = tuneOf(S.cur);
  const corre = (largada: number): number =>
    previsaoDaCorrida(S.cur, buildOf(S.cur), { ...t, largada }, "pista", LEN).et;
  // Makes sure that the gap is well above the 0.05 s from which correBem takes the quicker launch.
  expect(corre(2900) - corre(3000)).toBeGreaterThan(0.15);
  t.largada = 2900;
  expect(dialInicial("pista")).toBe(dialDe(corre(3000)));
});
