/*
 * Checks on a real canvas that a portrait depends on the person alone and that no figure is cut
 * off by its own canvas.
 */
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, expect, test } from "vitest";
import { type Contexto, type Tela, usaFabricaDeTela } from "../core";
import { APARENCIAS } from "./cast-looks";
import { figurante, retratoDoFigurante } from "./stand-in";

// The drawing code gets its canvases from this factory, so it is set before the first picture is
// painted.
beforeAll(() => usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela));

/**
 * The last id is not in the table, so a made-up look goes through the same checks.
 */
const ELENCO = [...APARENCIAS.keys(), "desconhecida"];

test("everybody of the cast has a face of their own, in every mood the same", () => {
  expect(new Set(ELENCO.map(retratoDoFigurante)).size).toBe(ELENCO.length);
  expect(retratoDoFigurante("black:feliz")).toBe(retratoDoFigurante("black"));
});

test("a figure stands whole on its feet, hat and elbows included", () => {
  for (const id of ELENCO) {
    const c = createCanvas(200, 200);
    const g = c.getContext("2d");
    // At scale 2 the figure's canvas is 165 px tall: its top row lands on 190 - 165 = 25, its
    // bottom row on 189.
    figurante(g as unknown as Contexto, id, 100, 190, 2);
    const { data } = g.getImageData(0, 0, 200, 200);
    const pintado = (x: number, y: number): boolean => data[(y * 200 + x) * 4 + 3] > 0;
    const tudo = Array.from({ length: 200 }, (_, i) => i);
    // The canvas of a figure is 94 px wide: a colour at its edge is a part cut off.
    expect(
      tudo.some((y) => pintado(53, y) || pintado(146, y)),
      id,
    ).toBe(false);
    expect(
      tudo.some((x) => pintado(x, 189)),
      id,
    ).toBe(true);
    expect(
      tudo.some((x) => pintado(x, 190)),
      id,
    ).toBe(false);
    expect(
      tudo.some((x) => pintado(x, 25)),
      id,
    ).toBe(false);
  }
});
