/*
 * Sends cars from resumoBuild through JSON to buildDoResumo: what the game knows has to survive
 * the trip, and unknown or broken values have to give way without keeping the car from being
 * built. monta runs once, while each test starts with a new game.
 */
import { beforeAll, beforeEach, expect, it } from "vitest";
import { CARS, defaultBuild, medDe, mkBuild } from "../../catalogue";
import { type Build, poeMAN, poeS, S } from "../../core";
import { monta } from "../../montagem";
import { novoJogo } from "../../save";
import { resumoBuild } from "./write-summary";
import { buildDoResumo } from "./read-summary";

beforeAll(monta);
beforeEach(() => novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));

/** Through the wire, as other players get it. */
const chega = (b: Build, carro = "fernao"): Build =>
  buildDoResumo(carro, JSON.parse(JSON.stringify(resumoBuild(carro, b))), null, 7, "Ana");

// The helmet is copied from the sent summary, so a difference there doesn't count; the rest has to
// be the same when the arrived car is summed up again.
it("every car arrives with the parts, sizes and colours that it left with", () => {
  for (const carro of Object.keys(CARS)) {
    const b = mkBuild(carro, { num: 42 });
    const la = chega(b, carro);
    const resumo = resumoBuild(carro, b);
    expect({ ...resumoBuild(carro, la), capacete: resumo["capacete"] }, carro).toEqual(resumo);
  }
});

// In numeroDoResumo 1234 is cut to 999, and "x" parses to no number and becomes " ". The slick is
// dropped because pneuL needs tracao "awd" for it.
it.each([
  ["a part that this game doesn't know", { turbo: "t9000" }, "turbo", "none"],
  ["the name of a member that every object has", { bloco: "constructor" }, "bloco", "1.6"],
  ["another engine family's name", { motor: "__proto__" }, "motor", "ap"],
  ["a number above the highest", { num: 1234 }, "num", 999],
  ["a number that is none", { num: "x" }, "num", " "],
  ["a reservoir that isn't told", {}, "reserv", "surge2"],
  ["a racing tyre on an axle that isn't driven", { pneuL: "slick" }, "pneuL", undefined],
  ["a sticker in a place that no car has", { adesivos: { teto: "br", porta: "br" } }, "adesivos", { porta: "br" }],
  ["a dump pipe without a turbo", { wgSaida: "baixo" }, "wgSaida", "junto"],
  ["diesel injection in a petrol engine", { alim: "dz" }, "alim", "carb"],
  ["markup in place of a colour", { corGaiola: "<b>" }, "corGaiola", undefined],
] as const)("%s gives way", (_, resumo, campo, esperado) => {
  expect(buildDoResumo("fernao", resumo)[campo as keyof Build]).toEqual(esperado);
});

it("a tyre always has a sidewall, whatever sizes somebody sends", () => {
  for (const medT of [
    { c: "rua", aro: 399 },
    { c: "rua", aro: 20, diam: 21 },
    { c: "rua", larg: 1, perfil: 1 },
    { c: "slick", diam: 24 },
    { c: "rua", larg: Number.NaN, aro: -3 },
  ]) {
    // medT counts only if its c matches pneu, so pneu goes along. An aro of 399 is outside 10 to
    // 20 and drops the whole size; 20 with a diam of 21 passes medOk.
    const b = buildDoResumo("fernao", { pneu: medT.c, medT, medL: medT });
    for (const eixo of ["T", "L"] as const)
      expect(medDe("fernao", b, eixo).flanco, JSON.stringify(medT)).toBeGreaterThan(5);
  }
});

it("nothing that is sent keeps a car from arriving", () => {
  for (const resumo of [
    null,
    7,
    [],
    "x",
    { plot: [[1]], adesivos: 3, medT: [] },
    { bloco: {}, tracao: "awd", pneuL: "rua" },
  ])
    expect(buildDoResumo("fernao", resumo, "nenhuma").bloco).toBe(defaultBuild("fernao").bloco);
});

it("sends the helmet with the current car alone, and reads without a game", () => {
  const outro = Object.keys(CARS).find((id) => id !== S.cur)!;
  expect([resumoBuild(S.cur, mkBuild(S.cur))["capacete"], resumoBuild(outro, mkBuild(outro))["capacete"]]).toEqual([
    expect.any(String),
    undefined,
  ]);
  // S.cur is read above, so the game may go away only now.
  poeS(null);
  poeMAN(null);
  // The num in the summary comes before the 7 that chega passes.
  expect(chega(mkBuild("fernao")).num).toBe(" ");
});
