/*
 * Starts each case from a new game with one broken engine that costs 800, then checks that the
 * offered items, the repair's answer, the money left and the broken mark agree.
 */
import { beforeEach, expect, it } from "vitest";
import { S } from "../core";
import { gerarQuadro } from "../events";
import { monta } from "../montagem";
import { novoJogo } from "../save";
import { retificaMotor } from "./engine-repair";

beforeEach(() => {
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.quebrado["fernao"] = { motivo: "Biela fora.", custo: 800 };
});

it.each([
  { caixa: 3000, feita: true, sobra: 2200, ofertas: [] },
  { caixa: 120, feita: false, sobra: 120, ofertas: ["enc"] },
])("a broken engine never ends the game: $caixa in cash", ({ caixa, feita, sobra, ofertas }) => {
  S.money = caixa;
  // Read before the repair, while the engine is still broken.
  expect(gerarQuadro().itens.map(({ tipo }) => tipo)).toEqual(ofertas);
  expect(retificaMotor("fernao")).toBe(feita);
  expect([S.money, !S.quebrado["fernao"]]).toEqual([sobra, feita]);
});
