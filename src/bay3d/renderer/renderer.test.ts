/*
 * Checks the renderer on tiny scenes of one or two solids, comparing pixel counts, colours and
 * measurements with fixed values. A picture's `pid` holds each pixel's index into the list of
 * solids, so the order of that list decides which number a count looks for. The tests build their
 * own solids and can run in any order.
 */
import { expect, test } from "vitest";
import { camera3 } from "./camera";
import { curva3 } from "./curve";
import { anodDe, mat3 } from "./materials";
import { rasteriza3 } from "./raster";
import { render3 } from "./render";
import { mapaSombra3 } from "./shading";
import { furo3, type Padrao3 } from "./solid-marks";
import { baseCil, caixa3, cil3, esf3, giraTransv, movePrim, tubo3 } from "./solids";

const conta = (pid: Int32Array, i: number): number => pid.filter((v) => v === i).length;

test("a lit scene: shadow map, cover, rims and tones", () => {
  const P = [caixa3([0, 0, 0], [10, 1, 10], "ferro"), esf3([0, 6, 0], 5, "vermelho")];
  // The box alone sets this size: its bounding radius is √(100 + 1 + 100) ≈ 14.18, so 28.35 / 0.55
  // ≈ 51.6 texels, rounded up to 52, plus 2 of margin.
  const sombra = mapaSombra3(P);
  expect([sombra?.W, sombra?.H]).toEqual([54, 54]);
  const { cor, pid } = render3(P, camera3(0.18, 0.86, 0.39), 64, 64, 32, 36, { sombra });
  expect([conta(pid, 0), conta(pid, 1)]).toEqual([1683, 524]);
  const em = (x: number, y: number) => [...cor.slice((y * 64 + x) * 4, (y * 64 + x) * 4 + 4)];
  expect(em(20, 44)).toEqual([59, 61, 69, 255]);
  expect(em(46, 36)).toEqual([38, 37, 51, 255]);
  expect(em(32, 20)).toEqual([200, 32, 26, 255]);
  // `contorna` writes 12, 11, 18 unblended wherever a covered pixel touches an uncovered one, so
  // this exact colour counts the outer rim.
  let silhueta = 0;
  for (let i = 0; i < pid.length; i++)
    if (cor[i * 4] === 12 && cor[i * 4 + 1] === 11 && cor[i * 4 + 2] === 18) silhueta++;
  expect(silhueta).toBe(180);
});

test("of two equal solids the earlier one keeps every pixel", () => {
  const caixa = () => caixa3([0, 0, 0], [10, 1, 10], "ferro");
  const { pid } = rasteriza3([caixa(), caixa()], camera3(0.18, 0.86, 0.39), 64, 64, 32, 36);
  expect(conta(pid, 1)).toBe(0);
  expect(conta(pid, 0)).toBeGreaterThan(1000);
});

test("cylinders and capsules seen end on are there", () => {
  for (const faz of [cil3, tubo3]) {
    const P = [faz([0, 0, 3], [0, 0, -3], 4, "ferro")];
    // Pixel centres lie at odd halves from the axis: 13 in each quarter fall within radius 4, and
    // 4 × 13 = 52.
    expect(conta(rasteriza3(P, camera3(0, 0, 1), 16, 16, 8, 8).pid, 0), faz.name).toBe(52);
  }
});

test("a hole shows what lies behind, whichever was drawn first; only marked holes let light through", () => {
  const atras = caixa3([0, -5, 0], [8, 1, 8], "vermelho");
  const oco: Padrao3 = () => "furo";
  const frente = (pat: Padrao3) => caixa3([0, 5, 0], [8, 1, 8], "azul", { pat });
  for (const P of [
    [frente(furo3(oco)), atras],
    [atras, frente(furo3(oco))],
  ]) {
    expect(conta(rasteriza3(P, camera3(0, 1.5, 1), 20, 20, 10, 10).pid, P.indexOf(atras))).toBeGreaterThan(200);
  }
  // `furo3` marks the very function it is given, so both checks take a fresh one; reusing `oco`
  // would turn the unmarked case into a marked one.
  const cobertos = (pat: Padrao3) => conta(mapaSombra3([frente(pat), atras])!.pid, 0);
  expect(cobertos(furo3(() => "furo"))).toBe(0);
  expect(cobertos(() => "furo")).toBeGreaterThan(100);
});

test("materials", () => {
  expect(mat3("aluminio").r[0]).toEqual([48, 46, 63]);
  expect(mat3("aluminio").r[6]).toEqual([190, 192, 191]);
  expect(mat3("#000000").r).toEqual([
    [15, 12, 27],
    [12, 10, 22],
    [9, 8, 17],
    [7, 5, 12],
    [3, 3, 6],
    [0, 0, 0],
    [74, 71, 62],
  ]);
  const azul = mat3("anod:#1f60c8").r;
  expect([azul[0], azul[6]]).toEqual([
    [21, 28, 60],
    [122, 156, 206],
  ]);
  expect(["verde", "#123456", "bege", undefined].map(anodDe)).toEqual([
    "anod:#2f8a55",
    "anod:#123456",
    "anod:#1f60c8",
    "anod:#1f60c8",
  ]);
});

// `baseCil` has already stored its basis on `cil` when the solid is turned. The copy must drop it:
// the axis goes from x to z, and a stale basis would still say [1, 0, 0].
test("curves end in their points, thick hoses in fittings; a turned solid measures itself anew", () => {
  const [a, b] = [[0, 0, 0] as const, [8, 0, 0] as const];
  const fio = curva3([a, b], 0.5, "plastico");
  expect(fio).toHaveLength(4);
  expect([fio[0], fio[3]]).toMatchObject([{ a }, { b }]);
  expect([1.49, 1.5].map((r) => curva3([a, b], r, "borracha").length)).toEqual([4, 6]);
  expect(curva3([a, b], 0.7, "trancado")[5].mat).toBe("anod:#1f60c8");
  const cil = cil3(a, b, 1, "ferro");
  expect(movePrim(cil, 0, 0, 0)).toBe(cil);
  expect(baseCil(cil).eixo).toEqual([1, 0, 0]);
  expect(baseCil(giraTransv(cil)).eixo[2]).toBe(1);
});
