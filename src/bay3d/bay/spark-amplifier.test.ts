/*
 * Checks dist3 against distances worked out by hand, then the amplifier's solids on whole cars.
 * The helper builds a car, moves its engine's solids to their place in the bay and hands both sets
 * to ampIgn3. The tests then count solids by group name, so they depend on those names and not on
 * exact positions.
 */
import { beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { mkBuild } from "../../catalogue";
import { motorPrims } from "../engines/engine-model";
import { caixa3, cil3, esf3, tubo3 } from "../renderer";
import { noLugar3 } from "./bay-size";
import { dist3 } from "./clearance";
import { arranjoCofre } from "./placement";
import { cofrePrims } from "./shell/bay-shell";
import { ampIgn3 } from "./spark-amplifier";
import { alturaConector } from "./spark-amplifier-parts";

beforeAll(preparaArteNoNode);

test("distance to a solid, negative inside", () => {
  const caixa = caixa3([0, 0, 0], [2, 1, 3], "ferro");
  const cilindro = cil3([0, 0, 0], [10, 0, 0], 2, "ferro");
  // The box reaches 2, 1 and 3 from its centre. From (5, 5, 0) the gaps are 3 in x and 4 in y,
  // hence 5; (0, 0.75, 0) lies 0.25 under the top face, hence -0.25. The tube's rounded end
  // reaches x = 12, so x = 13 is 1 away.
  const casos = [
    [dist3([5, 0, 0], caixa), 3],
    [dist3([5, 5, 0], caixa), 5],
    [dist3([0, 0.75, 0], caixa), -0.25],
    [dist3([5, 5, 0], cilindro), 3],
    [dist3([13, 6, 0], cilindro), 5],
    [dist3([13, 0, 0], tubo3([0, 0, 0], [10, 0, 0], 2, "ferro")), 1],
    [dist3([0, 4, 0], esf3([0, 0, 0], 1, "ferro")), 3],
  ];
  for (const [d, esperado] of casos) expect(d).toBeCloseTo(esperado, 9);
});

/**
 * `pecas` is spread last, so a case can override even `ign`; `obstaculos` join the bay's solids
 * and take up room.
 */
const amplificador = (id: string, ampIgn: string, pecas = {}, obstaculos = [] as ReturnType<typeof cofrePrims>) => {
  const b = mkBuild(id, { ign: "bobinas", ampIgn, ...pecas });
  const lugar = arranjoCofre(id, b);
  const motor = motorPrims(id, b, lugar).map((p) => noLugar3(p, lugar));
  return ampIgn3(id, b, [...cofrePrims(id, b), ...obstaculos], motor);
};
const grupos = (P: readonly { grupo?: string }[], grupo: string): number => P.filter((p) => p.grupo === grupo).length;

test("the amplifier is wired to every coil, or isn't there at all", () => {
  // Four channels give 0.26 * 4 + 0.4 = 1.44; eight would give 2.48 and are held at the box's half
  // height, 2.2.
  expect([4, 5, 6, 8].map((n) => Number(alturaConector(2.2, n).toFixed(4)))).toEqual([1.44, 1.7, 1.96, 2.2]);
  const v8 = amplificador("bravio", "fp8");
  expect(grupos(v8.caixa, "ampConector")).toBe(1);
  expect(grupos(v8.fios, "ampPlugue")).toBe(8);
  // One loom around each side of the engine.
  const fusca = amplificador("fusca", "fp4");
  expect(grupos(fusca.fios, "ampPlugue")).toBe(4);
  expect(grupos(fusca.caixa, "ampPresilha")).toBe(2);
  // A carburettor over each head stands between its coils, or on them.
  for (const alim of ["carb2", "weber"]) {
    expect(grupos(amplificador("fusca", "fp4", { alim }).fios, "ampPlugue"), alim).toBe(4);
  }
  for (const nada of [
    amplificador("bravio", "fp8", { ign: "cabos" }),
    amplificador("bravio", "nao"),
    amplificador("bravio", "fp8", {}, [caixa3([0, 0, -56], [90, 40, 6], "ferro")]),
  ]) {
    expect(nada).toEqual({ caixa: [], fios: [] });
  }
});
