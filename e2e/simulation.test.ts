/*
 * Runs the same simulation functions in Node and in the browser, for seven cars and 400 days of
 * weather, and demands identical results.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { CARS, defaultBuild } from "../src/catalogue";
import { climaDoDia, defaultTune, peakPower, predictET } from "../src/sim";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

const carros = ["fernao", "astra", "kensei", "varsa", "pipo", "bravio", "corisco"];
const dias = Array.from({ length: 400 }, (_, i) => i + 1);

test("the browser runs every car and every day's weather to the last bit as Node does", async () => {
  // Comes first so that an unknown id shows up by name, instead of as an error from deep inside
  // the calculation.
  expect(carros.filter((id) => !(id in CARS))).toEqual([]);
  const noNode = carros.map((id) => {
    const b = defaultBuild(id);
    const t = defaultTune(id, b);
    return [t, predictET(id, b, t), peakPower(id, b, t)];
  });
  const { page, fecha } = await navegador.abre();
  const noNavegador = await page.evaluate(
    ([carros, dias]) => {
      const { climaDoDia, defaultBuild, defaultTune, peakPower, predictET } = window.rq;
      const passadas = carros.map((id) => {
        const b = defaultBuild(id);
        const t = defaultTune(id, b);
        return [t, predictET(id, b, t), peakPower(id, b, t)];
      });
      return JSON.stringify([passadas, dias.map((dia) => climaDoDia(dia))]);
    },
    [carros, dias] as const,
  );
  // JSON writes a number with as many digits as it takes to read the same double back, so a
  // difference in the last bit changes the text. Comparing to a boolean keeps a failure from
  // printing both long strings.
  expect(noNavegador === JSON.stringify([noNode, dias.map((dia) => climaDoDia(dia))])).toBe(true);
  await fecha();
});
