/*
 * Checks when an engine counts as too old, what the notice says about its version, and how rounded
 * corners are limited by their box.
 */
import { expect, test } from "vitest";
import { motorVelho, textosDoAviso } from "./old-engine";
import { retanguloRedondo } from "./round-rect";

const CHROME = (v: number) => `Mozilla/5.0 (Linux; Android 8; wv) AppleWebKit/537.36 Chrome/${v}.0.1 Mobile`;

// Columns: identification, the flag for the basics, and whether the engine is old. Chrome 70 is
// the first that passes, and Firefox 40 fails by the flag alone. Edge 18 is old although it also
// names Chrome/70.
test.each([
  [CHROME(69), true, true],
  [CHROME(70), true, false],
  ["Mozilla/5.0 (X11; rv:90.0) Gecko/20100101 Firefox/90.0", true, false],
  ["Mozilla/5.0 (X11; rv:40.0) Gecko/20100101 Firefox/40.0", false, true],
  ["Mozilla/5.0 (Windows NT 10.0) AppleWebKit/537.36 Chrome/70.0 Safari/537.36 Edge/18.1", true, true],
  ["Mozilla/5.0 (Windows NT 6.1; Trident/7.0; rv:11.0) like Gecko", true, true],
])("%s", (identificacao, basico, velho) => {
  expect(motorVelho(identificacao, basico)).toBe(velho);
});

test("the notice leaves out a version that it doesn't know", () => {
  // A paragraph is a list of plain strings and emphasised pieces, joined here into one sentence.
  // Version 0 stands for unknown and drops the parenthesis.
  const texto = (chrome: number) =>
    textosDoAviso(true, chrome)
      .paragrafos[0].map((t) => (typeof t === "string" ? t : t.forte))
      .join("");
  expect(texto(69)).toBe(
    "O Ronquel BR precisa do Android System WebView na versão 70 ou mais nova (neste celular está na 69).",
  );
  expect(texto(0)).toBe("O Ronquel BR precisa do Android System WebView na versão 70 ou mais nova.");
});

test("rounded corners that don't fit shrink together", () => {
  // The fake path records only the radius of each arc.
  const raios: number[] = [];
  const caminho = {
    moveTo() {},
    lineTo() {},
    closePath() {},
    arcTo: (_a: number, _b: number, _c: number, _d: number, r: number) => void raios.push(r),
  };
  // Two corners of 8 need 16 but the box is 10 wide, so all four come down to 5.
  retanguloRedondo.call(caminho, 0, 0, 10, 20, 8);
  expect(raios).toEqual([5, 5, 5, 5]);
});
