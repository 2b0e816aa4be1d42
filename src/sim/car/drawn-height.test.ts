/*
 * Checks on a rear-drive car that tubs lower the drawn rear by half the tyre's growth in diameter,
 * and that `altVis` raises the front.
 */
import { expect, test } from "vitest";
import { CARS, defaultBuild, diamSerieEixo, medDe } from "../../catalogue";
import type { Tune } from "../../core";
import { alturaSusp } from "./suspension";
import { alturaDesenho } from "./drawn-height";

test("wheel tubs take in what a driven tyre grew", () => {
  const t = {} as Tune;
  const id = Object.keys(CARS).find((id) => CARS[id].kind === "rwd" && !CARS[id].medFixa && !CARS[id].semSusp)!;
  const b = { ...defaultBuild(id), pneu: "slick" };
  const cresceu = medDe(id, b, "T").diam - diamSerieEixo(id, true);
  expect(cresceu).toBeGreaterThan(0);
  const base = alturaSusp(CARS[id], b, t);
  expect(alturaDesenho(id, b, t)).toEqual(base);
  // `NaN` counts as 0, so the rear shows the tubs alone: 40 mm of growth would lower it 2 cm.
  const comTubs = alturaDesenho(id, { ...b, caixaAr: "tubs", altVis: [1, Number.NaN] }, t);
  expect(comTubs[0]).toBeCloseTo(base[0] + 1);
  expect(comTubs[1]).toBeCloseTo(base[1] - cresceu / 20);
});
