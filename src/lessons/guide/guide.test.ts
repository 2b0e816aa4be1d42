/*
 * Pins the guide's figures to known values, so that a change in simulation or catalogue that
 * alters the guide shows up here.
 */
import { expect, test } from "vitest";
import { monta } from "../../montagem";
import { numerosDoGuia } from "./guide-figures";
import { GUIA } from "./guide-texts";

test("the guide's figures are the game's own", () => {
  monta();
  const n = numerosDoGuia();
  expect(n.avanco).toEqual({ baixo: "8°", alto: "20°", total: "32°" });
  expect([n.melhor, n.melhorPorBar]).toEqual(["33°", "6,5"]);
  expect(n.detona).toEqual({ gasolina: "35°", comPressao: "26°", etanol: "41°", metanol: "46°" });
  // 4 × 60 × 1.6 = 384 on petrol; the others are that, divided by the fuel's mult and rounded.
  expect(n.bico).toEqual({ lbh: 60, gasolina: 384, etanol: 270, metanol: 183 });
  expect([n.aspirado, n.turbo, n.duty, n.vagas]).toEqual(["0,85–0,90", "0,76–0,82", 92, 8]);
  expect(n.bombas).not.toContain("diesel");
  expect(GUIA()).toHaveLength(20);
  // Catches figures that came out empty and name marks that txtCarros left unreplaced.
  expect(JSON.stringify(GUIA())).not.toMatch(/undefined|NaN|\{(car|nome):/);
  if (process.env["MOSTRA"])
    console.log(
      GUIA()
        .map(({ tit, txt }) => [tit, ...txt].join("\n  "))
        .join("\n"),
    );
});
