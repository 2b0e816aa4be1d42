/*
 * Checks with plain numbers the virtual width a window's shape gives, and the size, top cut and
 * car position of the title stage.
 */
import { expect, test } from "vitest";
import { larguraVirtual } from "./surface";
import { medePalco } from "./title-stage";

// 32:9 works out at 1280 and portrait at 166, so these two rows test the limits 980 and 480.
test.each([
  ["16:9", 1920, 1080, 640],
  ["21:9 phone", 2100, 900, 840],
  ["phone", 844, 390, 779],
  ["4:3", 1024, 768, 480],
  ["32:9 monitor", 3840, 1080, 980],
  ["portrait phone", 390, 844, 480],
])("virtual width: %s", (_, w, h, vw) => {
  expect(larguraVirtual(w, h)).toBe(vw);
});

test("the title's stage covers its box", () => {
  expect(medePalco(1920, 1084, 0)).toEqual({ largura: 1920, altura: 1084, topo: 0, carro: null });
  // Scale 2 makes the stage 2168 high; 80 % of the 1084 overflow is cut above.
  const larga = medePalco(3840, 1084, 0.4);
  expect(larga.topo).toBeCloseTo(-0.8 * 1084);
  expect(larga.carro!.esquerda + larga.carro!.largura / 2).toBeCloseTo(0.61 * 3840);
  // A narrow window keeps the whole car, 1.5 % of the stage from the right edge.
  const estreita = medePalco(1000, 1084, 0.4);
  expect(estreita.carro!.esquerda + estreita.carro!.largura).toBeCloseTo(1000 - 0.015 * 1920);
});
