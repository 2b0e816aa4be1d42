/*
 * Pins the generated weather of chosen days to exact values, checks a year of it against the rain
 * rule, and compares the sentences built from it. A change to the order of the draws, the
 * constants or the rounding shifts these numbers.
 */
import { expect, test } from "vitest";
import { climaDoDia, textoClima, textoClimaCurto } from "./day-climate";

test("the weather of a day is always the same", () => {
  expect(climaDoDia(1)).toEqual({
    temp: 19,
    umid: 45,
    pressao: 1020,
    noite: false,
    dens: 1.02,
    preparo: 0.967,
    chuva: false,
    forte: false,
    molhado: 1,
    chuvaInt: 0,
    desc: "ameno",
  });
  expect(climaDoDia(2)).toMatchObject({ temp: 20, umid: 40, pressao: 1023, dens: 1.023, preparo: 1, desc: "ameno" });
  expect(climaDoDia(10)).toMatchObject({ noite: true, temp: 18, umid: 54, pressao: 1001, dens: 0.999, preparo: 1.024 });
  // The drawn grip is rounded to 0.962 before the wet factor; the product is not rounded again.
  expect(climaDoDia(100)).toMatchObject({
    chuva: true,
    forte: false,
    temp: 22,
    umid: 86,
    pressao: 1004,
    dens: 0.97,
    molhado: 0.86,
    preparo: 0.962 * 0.86,
    chuvaInt: 0.45,
    desc: "garoa",
  });
});

test("a year of weather: rain only in humid air, and every kind of day comes up", () => {
  const ano = Array.from({ length: 365 }, (_, i) => climaDoDia(i + 1));
  expect(ano.filter((c) => c.chuva && c.umid <= 72)).toEqual([]);
  expect(new Set(ano.map((c) => c.desc))).toEqual(new Set(["ameno", "frio", "calor", "garoa", "chuva forte"]));
});

test("the weather in words", () => {
  expect(textoClima(climaDoDia(1))).toBe(
    "Dia ameno, 19 °C, 45% de umidade, 1.020 hPa · motor +2% · pista lisa (-3% de aderência)",
  );
  // 18 °C is not below 18, so not cold; grip 1.024 rounds to +2%, the least that counts as
  // rubbered.
  expect(textoClimaCurto(climaDoDia(10))).toBe("Noite amena, 18 °C, pista emborrachada");
  expect(textoClimaCurto(climaDoDia(100))).toBe("Dia de garoa, 22 °C, pista úmida");
});
