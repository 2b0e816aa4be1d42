/*
 * Runs the whole placement on one car, with a few hand-made solids instead of a modelled engine,
 * so that the charge pipe's position is known exactly. One test follows the parts to their groups
 * and heights; the other takes away one condition at a time and expects two empty lists.
 */
import { beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { mkBuild } from "../../catalogue";
import { caixa3, type Ponto3, type Solido, tubo3 } from "../renderer";
import { cofrePrims } from "./shell/bay-shell";
import { icAgua3 } from "./water-intercooler";

beforeAll(preparaArteNoNode);

/**
 * It runs along x at y = 6 and z = 24, so both ends of a core centred on its axis must keep those
 * two values.
 */
const CANO = tubo3([-6, 6, 24], [14, 6, 24], 2.6, "cromo", { cat: "ic" });

function agua(motor: Solido[], pecas = {}) {
  const b = mkBuild("fernao", { turbo: "t58", ic: "aragua", ...pecas });
  return icAgua3("fernao", b, cofrePrims("fernao", b), motor);
}

const altoDe = (P: readonly Solido[]): number =>
  Math.max(...P.map((p) => (p.t === "cap" ? Math.max(p.a[1], p.b[1]) : Number.NEGATIVE_INFINITY)));

test("a core on the charge pipe, an ice tank in a free corner and two hoses between them", () => {
  const bloco = caixa3([0, -16, 0], [13, 16, 23], "ferro", { cat: "bloco" });
  const { vao, motor } = agua([bloco, CANO]);
  expect(vao.length).toBeGreaterThan(0);
  expect(vao.every((p) => p.grupo === "icGelo")).toBe(true);
  const barril = motor.find((p) => p.grupo === "icAgua");
  expect(barril?.t === "cyl" && [barril.a, barril.b].every((p: Ponto3) => p[1] === 6 && p[2] === 24)).toBe(true);
  const mangueiras = motor.filter((p) => p.grupo === "mangIcAgua");
  // The hoses are added one after the other, so the halves are the two hoses as long as both have
  // equally many pieces.
  const metade = mangueiras.length / 2;
  expect(mangueiras.every((p) => p.mangueira)).toBe(true);
  expect(altoDe(mangueiras.slice(metade))).toBeGreaterThanOrEqual(altoDe(mangueiras.slice(0, metade)) + 1.2);
});

test("no core without a straight pipe, a charger or room", () => {
  const nada = { vao: [], motor: [] };
  // This pipe is 4 long, under CANO_MIN.
  expect(agua([tubo3([0, 6, 24], [4, 6, 24], 2.6, "cromo", { cat: "ic" })])).toEqual(nada);
  expect(agua([CANO], { turbo: "none" })).toEqual(nada);
  expect(agua([CANO], { ic: "front" })).toEqual(nada);
  expect(agua([CANO, caixa3([0, 0, 0], [80, 30, 80], "ferro", { cat: "bloco" })])).toEqual(nada);
});
