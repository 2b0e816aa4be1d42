/*
 * Checks the gauges by their numbers and, for the module screen, by the colours that reach the
 * canvas. The face table and the lambda needle are module state that outlives a single test, so
 * the tests that use them set them first.
 */
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, expect, test } from "vitest";
import { type Contexto, canvasDe, usaFabricaDeTela } from "../../platform";
import type { Tela } from "../../platform/canvas/canvas";
import { contaGiros, topoGiros } from "./classic-dials";
import { A0, A1, FACES } from "./dial-face";
import { type DadosEcu, telaEcu } from "./ecu-screen";
import { lambdaLed, lamVis, poeLamVis } from "./seven-segments";
import { estagioShift } from "./shift-light";
import { faceManometro, KGF_POR_BAR } from "./white-boost-gauge";

// Must run before the first canvas is made: the tests draw on canvases from this library in place
// of the browser's.
beforeAll(() => usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela));

const tela = (): Contexto => canvasDe(400, 400)[1];

test("a tachometer has room above its limit, and equal ones share a face", () => {
  // A limit of 7200 still fits a scale to 8000; one more turn per minute moves it to 9000.
  expect([7000, 7200, 7201, 8200].map(topoGiros)).toEqual([8000, 8000, 9000, 9000]);
  // Faces left by other draws would spoil the counts below.
  FACES.clear();
  const g = tela();
  contaGiros(g, 0, 0, 30, 3000, 7200, 6000, false);
  // Revs, place and the last flag differ, yet the face is the same: none of them may enter its
  // key.
  contaGiros(g, 90, 0, 30, 5000, 7200, 6000, true);
  expect(FACES.size).toBe(1);
  contaGiros(g, 0, 0, 30, 3000, 7600, 6000, false);
  expect(FACES.size).toBe(2);
});

test("the shift light's stages", () => {
  const estagio = (rpm: number, luz?: number) => estagioShift(rpm, 6000, 7200, luz);
  expect([5299, 5300, 5880, 7079, 7080].map((rpm) => estagio(rpm))).toEqual([0, 1, 2, 2, 3]);
  // Another signal may drive the lamps, but never the limiter's.
  expect([estagio(3000, 6000), estagio(7100, 0)]).toEqual([2, 3]);
});

test("the white gauge reads kgf/cm² and stops just off its scale", () => {
  const { ang } = faceManometro(30);
  // One bar is 1.0197 kgf/cm², a little over a quarter of a scale that spans 4.
  expect(ang(KGF_POR_BAR)).toBeCloseTo(A0 + ((A1 - A0) * 1.0197) / 4, 3);
  // Readings far above the scale share one angle, so the needle stops instead of going round.
  expect(ang(9)).toBe(ang(4.12));
  expect(ang(-1)).toBeLessThan(A0);
});

test("the lambda needle is shared and eased", () => {
  poeLamVis(1);
  lambdaLed(tela(), 0, 0, 2, true);
  // One draw towards 2 takes the needle from 1 only to 1.35, not all the way.
  expect(lamVis).toBeCloseTo(1.35);
});

test("the module screen tells what is missing and what is wrong", () => {
  // Lambda is good and there are no lamps, so only the duty can bring in the fault colour.
  const d: DadosEcu = {
    ...{ rpm: 900, max: 9000, lim: 8000, shift: 7000, marcha: "N", vel: 0 },
    ...{ turbo: false, boost: 0, lam: 1, lamRuim: false, duty: 0.9, adv: 10, slip: 0, flags: [] },
  };
  const cores = (dados: DadosEcu): Set<string> => {
    const g = tela();
    telaEcu(g, 0, 0, 190, 78, dados);
    const px = g.getImageData(0, 0, 190, 78).data;
    const achadas = new Set<string>();
    // Four bytes a pixel; the alpha is left out of the key.
    for (let i = 0; i < px.length; i += 4) achadas.add(`${px[i]},${px[i + 1]},${px[i + 2]}`);
    return achadas;
  };
  // The same colour as FALHA, #ff5a4a, in decimal.
  const falha = "255,90,74";
  expect(cores(d).has(falha)).toBe(true);
  // Exactly at the limit is still fine.
  expect(cores({ ...d, duty: 0.88 }).has(falha)).toBe(false);
  expect(cores({ ...d, duty: null }).has(falha)).toBe(false);
});
