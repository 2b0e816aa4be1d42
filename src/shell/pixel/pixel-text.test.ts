import { expect, test } from "vitest";
import type { Contexto } from "../../platform";
import { Dicionario } from "../../i18n/dictionary";
import { fala } from "../../i18n/translator";
import { FONTE, FONTE7, ICONES } from "./glyphs";
import { pxAnel, pxLinha } from "./primitives";
import { escala7, icone, larg7, pxLarg, pxText, semAcento, txt7 } from "./text";

type Caixa = [x: number, y: number, w: number, h: number];

/** A context that keeps the rectangles it was asked to fill. */
function papel(): { g: Contexto; cheios: Caixa[]; de: () => number; ate: () => number } {
  const cheios: Caixa[] = [];
  // Only these two members exist, so code under test that calls another context method fails at
  // once.
  const g = { fillStyle: "", fillRect: (...c: Caixa) => cheios.push(c) } as unknown as Contexto;
  return {
    g,
    cheios,
    // Needs at least one rectangle: the minimum of nothing is Infinity.
    de: () => Math.min(...cheios.map((c) => c[0])),
    ate: () => Math.max(...cheios.map((c) => c[0] + c[2])),
  };
}

test("every bitmap fills its grid", () => {
  // A letter has 15 cells and a gauge digit 35. The counts are exact, so a new glyph or icon means
  // changing them here.
  expect(Object.values(FONTE).map((b) => b.length)).toEqual(Array(61).fill(15));
  expect(Object.values(FONTE7).map((b) => b.length)).toEqual(Array(12).fill(35));
  expect(Object.values(ICONES).map((linhas) => linhas.join("").length)).toEqual(Array(11).fill(35));
  const todos = [...Object.values(FONTE), ...Object.values(FONTE7), ...Object.values(ICONES).map(String)];
  // No two drawings may be equal, across all three tables.
  expect(new Set(todos).size).toBe(todos.length);
});

test("widths", () => {
  expect(semAcento("Ação, três câmbios, año")).toBe("ACAO, TRES CAMBIOS, AÑO");
  // A letter takes 3 cells and a gap of 1, with no gap after the last: four letters give 15, and
  // an empty text gives -1.
  expect([pxLarg(""), pxLarg("A", 2), pxLarg("ação")]).toEqual([-1, 6, 15]);
  expect([3, 4, 5, 6, 7, 8].map(escala7)).toEqual([2, 3, 3, 4, 5, 6]);
  expect(larg7("1,08", 1)).toBe(20);
});

test("the comma of the gauge digits stands two cells before its place", () => {
  const p = papel();
  txt7(p.g, ",", 10, 0, 1, "#fff");
  expect([p.de(), p.ate()]).toEqual([10, 12]);
});

test("text ends where it is told to, and unknown characters leave a gap", () => {
  const p = papel();
  pxText(p.g, "HH", 50, 0, "#fff", 2, "right");
  // Two letters at size 2 are 14 wide, so they start at 36.
  expect([p.de(), p.ate()]).toEqual([36, 50]);
  const q = papel();
  pxText(q.g, "§H", 0, 0, "#fff");
  // The unknown sign still takes its 4 cells.
  expect(q.de()).toBe(4);
});

test("a translated text is translated once and measured as it is drawn", () => {
  // The translation is itself a key, so translating twice would show: three letters measure 11,
  // nine would measure 35.
  fala("en", new Dicionario("en", { H: "HHH", HHH: "HHHHHHHHH" }));
  const p = papel();
  pxText(p.g, "H", 100, 0, "#fff", 1, "right");
  expect([pxLarg("H"), p.de(), p.ate()]).toEqual([11, 89, 100]);
  // The language is shared, so it goes back for the tests that follow.
  fala("pt", null);
});

test("primitives", () => {
  const ponto = papel();
  pxLinha(ponto.g, 5, 5, 5, 5, "#fff", 3);
  // A line without length is one square, centred on its point.
  expect(ponto.cheios).toEqual([[4, 4, 3, 3]]);

  const risco = papel();
  pxLinha(risco.g, 0, 0, 6, 2, "#fff", 3);
  // The points fall in three rows, x 0 to 1, 2 to 4 and 5 to 6. The middle row of pixels is
  // reached by the squares of all three, so it runs from -1 for 9 pixels.
  expect(risco.cheios).toEqual([
    [-1, -1, 4, 1],
    [-1, 0, 7, 1],
    [-1, 1, 9, 1],
    [1, 2, 7, 1],
    [4, 3, 4, 1],
  ]);

  const arco = papel();
  pxAnel(arco.g, 0, 0, 9, 9, "#fff", 0.95 * Math.PI, 1.8 * Math.PI);
  expect(arco.cheios.length).toBeGreaterThan(10);
  // The arc passes over the top, from just below the left end to the upper right; y grows
  // downwards.
  expect(arco.cheios.every(([x, y]) => y <= 1 && x < 8)).toBe(true);

  const nada = papel();
  // Every plain object inherits this name, so a bare lookup would find something that is no icon.
  icone(nada.g, "constructor", 0, 0, 1, "#fff");
  expect(nada.cheios).toEqual([]);
});
