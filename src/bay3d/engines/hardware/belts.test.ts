/*
 * Checks the belt route by numbers: straight runs, direction, wrap angles, and what remains after
 * a break. Each case lays pulleys out by hand, runs `correia3` and reads either the returned belt
 * or the solids collected in `P`. The last case checks pulley radii alone.
 */
import { expect, test } from "vitest";
import type { Solido } from "../../renderer";
import { junta3 } from "../engine-build";
import { correia3, type Polia3 } from "./belts";
import { poliaCostas3, raioPolia3 } from "./toothed-drive";

/**
 * Degrees rounded to a tenth.
 */
const graus = (rad: number): number => Math.round((rad * 1800) / Math.PI) / 10;
const polia = (x: number, y: number, r: number, fora = false): Polia3 => ({ c: [x, y], r, fora });

test("a belt lies on its pulleys and runs straight between them", () => {
  const P: Solido[] = [];
  const { sentido, trechos, polias } = correia3(junta3(P), [polia(0, 0, 3), polia(10, 0, 3)], { zp: 0 });
  expect(sentido).toBe(1);
  // Tangents lie on the middle of the belt: 3 plus half the default thickness of 0.75 gives 3.375.
  // Adding 0 turns -0 into 0, which `toEqual` tells apart.
  expect(trechos.map((t) => [...t.a, ...t.b].map((v) => Math.round(v * 1000) / 1000 + 0))).toEqual([
    [0, -3.375, 10, -3.375],
    [10, 3.375, 0, 3.375],
  ]);
  expect(polias.map((p) => graus(p.abraco))).toEqual([180, 180]);
  // Two arcs and two straight boxes.
  expect(P).toHaveLength(4);
});

test("a timing belt with idlers on its back", () => {
  const [vira, bomba] = [polia(0, -25, 4), polia(-9.5, -12, 3.6)];
  const [direito, esquerdo] = [polia(6.5, 12, 6), polia(-6.5, 12, 6)];
  const desvio = poliaCostas3(esquerdo, bomba, 0.5, 2.6, 2.2);
  const tensor = poliaCostas3(bomba, vira, 0.5, 3.2, 2.4);
  const laco = [vira, direito, esquerdo, polia(...desvio, 2.6, true), bomba, polia(...tensor, 3.2, true)];
  const { polias } = correia3(junta3([]), laco, { zp: 0 });
  // Idlers bend the belt the other way: counting 22.1 and 39.4 as negative, the angles add up to
  // one turn, give or take rounding.
  expect(polias.map((p) => graus(p.abraco))).toEqual([152.1, 103, 99.8, 22.1, 66.7, 39.4]);
  // `reverse` works in place, hence the copy. The wraps come back in reverse order but with the
  // same values.
  const aoContrario = correia3(junta3([]), laco.slice().reverse(), { zp: 0 });
  expect(aoContrario.sentido).toBe(-1);
  expect(aoContrario.polias.map((p) => graus(p.abraco)).reverse()).toEqual([152.1, 103, 99.8, 22.1, 66.7, 39.4]);
});

test("a broken belt loses its longest run, stands still and hangs down", () => {
  const P: Solido[] = [];
  // Runs of 10, 12 and 12.
  const y = Math.sqrt(144 - 25);
  const C = correia3(junta3(P), [polia(0, 0, 2), polia(10, 0, 2), polia(5, y, 2)], { zp: 0, estado: "arrebentada" });
  // Runs 1 and 2 tie at 12, and the earlier one breaks.
  expect(C.arrebentada).toEqual({ trecho: 1, len: 12 });
  expect(P.some((p) => p.gira)).toBe(false);
  // Half the thickness, 0.375, picks the rubber ends; the fibres in the same group are thinner.
  const pontas = P.flatMap((p) =>
    p.t === "box" && p.grupo === "correiaPonta" && p.h[0] === 0.375 ? [p.h[1] * 2] : [],
  );
  expect(pontas.map((l) => Math.round(l * 100) / 100)).toEqual([3.6, 2.64]);
  expect(P.filter((p) => p.cor3t === "reta").map((p) => p.cor3i)).toEqual([0, 2]);
});

test("toothed pulleys", () => {
  // Both radii are teeth × 0.8 / 2π, with 0.8 the default pitch of a toothed belt in `correia3`.
  expect([68, 72].map((n) => Number(raioPolia3(n).toFixed(4)))).toEqual([8.658, 9.1673]);
});
