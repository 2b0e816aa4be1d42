/*
 * Pins down two promises: that `normaliza` turns any record into a whole look, and that `sortear`
 * depends on nothing but its generator. The first is checked with pairs of input and expected
 * fields, the second with generators stuck at either end of their range.
 */
import { expect, test } from "vitest";
import { normaliza, PADRAO, pronomeDoTraco } from "./look";
import { sortear } from "./random-look";

test("a record from anywhere becomes a whole look", () => {
  // Compared as lists, so the order of the fields counts too.
  expect(Object.keys(normaliza(null))).toEqual(Object.keys(PADRAO));
  expect(normaliza({})).toEqual(PADRAO);
  // Only the fields named on the right are compared. A skin of 7.5 rounds up to 8 and is cut back
  // to 7, while `brincoLados` "2" is text, matches no id and falls back to 1.
  const casos: [dado: object, vira: object][] = [
    [{ pele: "6" }, { pele: 6 }],
    [{ pele: 7.5 }, { pele: 7 }],
    [{ pele: 0.5 }, { pele: 1 }],
    [{ pele: -3 }, { pele: 0 }],
    [{ pele: "x" }, { pele: 0 }],
    [{ brincoLados: "2" }, { brincoLados: 1 }],
    [{ brincoLados: 2 }, { brincoLados: 2 }],
    [{ corCabelo: "#ABCDEF" }, { corCabelo: "#ABCDEF" }],
    [{ corCabelo: "red" }, { corCabelo: "castanho_escuro" }],
    [{ corCabelo: "constructor" }, { corCabelo: "castanho_escuro" }],
    [{ corRoupa: ["#ffffff"] }, { corRoupa: "#1d1d22" }],
    [{ roupa: "macacao_corrida", calca: "bermuda" }, { calca: "jeans" }],
    [{ roupa: "macacao_corrida", calca: "sarja" }, { calca: "sarja" }],
    [{ trat: "a", tracos: "masc" }, { tracos: "fem" }],
    [{ trat: "x", tracos: "fem" }, { tracos: "fem" }],
    [
      { mao2: "lanterna", cabelo: "peruca", extras: "brinco" },
      { mao2: "nenhum", cabelo: "curto", extras: [] },
    ],
  ];
  for (const [dado, vira] of casos) expect(normaliza(dado), JSON.stringify(dado)).toMatchObject(vira);
  expect(normaliza({ trat: "x" })).not.toHaveProperty("trat");
  expect(pronomeDoTraco("fem").sob).toBe("a sobrinha");
});

test("a generator always draws the same person", () => {
  expect(sortear(() => 0)).toMatchObject({
    tracos: "fem",
    idade: "idoso",
    cabelo: "comprido",
    corCabelo: "grisalho",
    corRoupa: "#1d1d22",
    corRoupa2: "#3a3c46",
    protetor: true,
    extras: ["corrente", "relogio", "brinco"],
  });
  expect(sortear(() => 0, { tracos: "masc" })).toMatchObject({ cabelo: "careca", barba: "nenhuma" });
  // Both clothing colours first come out as the last of `CORES`; the second is then drawn again
  // without it and lands on "#6a2fa0".
  expect(sortear(() => 0.99)).toMatchObject({
    idade: "adulto",
    cabelo: "para_tras",
    corCabelo: "vermelho",
    roupa: "macacao_mecanico",
    corRoupa2: "#6a2fa0",
    mao: "chaves",
    extras: [],
    brincoLados: 2,
  });
});
