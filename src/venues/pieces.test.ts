/*
 * Draws single pieces of scenery on node canvases and checks the result, either as raw RGBA bytes
 * or as the share of painted pixels that changed. Brand settings and text widths are compared as
 * plain values. The canvas factory has to be installed before the first test, and a piece that
 * takes a palette gets the same day palette.
 */
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, expect, test } from "vitest";
import { canvasDe, type Tela, usaFabricaDeTela } from "../platform";
import { rngCen, paletaCen, larguraCen, pxTextCen } from "../shell";
import { arquibancadaCen } from "./track/grandstand";
import { carrosParadosArteCen } from "./street/parked-cars";
import { pessoaAltaCen } from "./people/people";
import { galeraCen } from "./people/standing-crowd";
import { anuncioCen, anuncioDaMarca, CEN_ANUNCIOS } from "./track/track-ads";

beforeAll(() => usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela));

const DIA = paletaCen("dia", false);

const pontos = (c: Tela): Uint8ClampedArray => c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;

// "#12345" has five digits, so the default background stays while the valid text colour is kept.
// Plain objects inherit "constructor", so that icon name must not count as found.
test("configured brands: letters that the font has, colours and icons that exist", () => {
  expect(
    [
      " Óleo   & Cia! ",
      { txt: "Três Irmãos Auto Peças Ltda", fundo: "#12345", cor: "#ABCDEF", icone: "raio" },
      { txt: "Retífica", icone: "constructor" },
      "★★★",
      {},
      null,
    ].map(anuncioDaMarca),
  ).toEqual([
    ["OLEO & CIA", "#1d1c28", "#ffd27a"],
    ["TRES IRMAOS AUTO PECAS", "#1d1c28", "#ABCDEF", "raio"],
    ["RETIFICA", "#1d1c28", "#ffd27a"],
    null,
    null,
    null,
  ]);
});

test("billboards wrap in both directions", () => {
  const placa = (i: number): Buffer => {
    const [c, g] = canvasDe(120, 20);
    anuncioCen(g, 0, 0, 120, 20, i, DIA);
    return Buffer.from(pontos(c));
  };
  // In JavaScript -1 % n is negative, so a bare remainder would not reach the last board.
  expect(placa(-1).equals(placa(CEN_ANUNCIOS.length - 1))).toBe(true);
  expect(placa(0).equals(placa(1))).toBe(false);
});

test("wide glyphs and slanted text are measured", () => {
  const [, g] = canvasDe(60, 10);
  expect([larguraCen("A&B", 1), larguraCen("A&B", 2)]).toEqual([13, 26]);
  expect(pxTextCen(g, "A&B", 0, 0, "#ffffff", 1, "left", true)).toBe(15);
});

/** Share of painted pixels that differ between two frames. */
function mudou([a, b]: readonly Tela[]): number {
  const [p, q] = [pontos(a), pontos(b)];
  let pintados = 0;
  let outros = 0;
  for (let i = 0; i < p.length; i += 4) {
    // Pixels empty in both frames would dilute the share. Two blank frames give 0 / 0, and that
    // NaN fails the comparisons below.
    if (!p[i + 3] && !q[i + 3]) continue;
    pintados++;
    if (p[i] !== q[i] || p[i + 1] !== q[i + 1] || p[i + 2] !== q[i + 2]) outros++;
  }
  return outros / pintados;
}

test("both frames of a crowd hold the same people", () => {
  for (const alta of [false, true]) {
    const { quadros } = arquibancadaCen(DIA, 63, { alta });
    // The lower bound catches two identical frames, which would leave the crowd frozen.
    expect(mudou(quadros)).toBeGreaterThan(0.01);
    // Another crowd would change about half of the picture.
    expect(mudou(quadros)).toBeLessThan(0.2);
  }
  const { quadros, luzes } = galeraCen(DIA, 91, 9, 210);
  expect(mudou(quadros)).toBeLessThan(0.25);
  expect(luzes).toEqual([]);
});

test("a person comes from the generator alone; only a raised phone has a place", () => {
  const pessoa = (seed: number, braco: 0 | 2): [Buffer, unknown] => {
    const [c, g] = canvasDe(40, 110);
    const celular = pessoaAltaCen(g, 8, 108, DIA, rngCen(seed), 0, braco, 92);
    return [Buffer.from(pontos(c)), celular];
  };
  expect(pessoa(5, 0)[0].equals(pessoa(5, 0)[0])).toBe(true);
  expect(pessoa(5, 0)[0].equals(pessoa(6, 0)[0])).toBe(false);
  // Arm 0 yields no place, arm 2 a point one pixel above the canvas.
  expect([pessoa(5, 0)[1], pessoa(5, 2)[1]]).toEqual([undefined, [26, -1]]);
});

test("cars whose art isn't there are a failure, not a gap", () => {
  // Only a canvas factory was set up here, no car art.
  expect(() => carrosParadosArteCen(DIA)).toThrow();
});
