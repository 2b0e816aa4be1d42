import { afterEach, beforeEach, expect, it } from "vitest";
import { ganchos, S } from "../core";
import { monta } from "../montagem";
import { novoJogo } from "../save";
import { retificaMotor } from "./engine-repair";

beforeEach(() => {
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.quebrado["fernao"] = { motivo: "Biela fora.", custo: 800 };
});
afterEach(() => {
  delete ganchos.gerarServico;
});

it.each([
  { caixa: 3000, bancada: false, feita: true, sobra: 2200 },
  { caixa: 120, bancada: false, feita: true, sobra: 0 },
  { caixa: 0, bancada: false, feita: true, sobra: 0 },
  { caixa: 120, bancada: true, feita: false, sobra: 120 },
])("a broken engine never ends the game: $caixa in cash, bench jobs $bancada", ({ caixa, bancada, feita, sobra }) => {
  if (bancada) ganchos.gerarServico = () => null;
  S.money = caixa;
  expect(retificaMotor("fernao")).toBe(feita);
  expect([S.money, !S.quebrado["fernao"]]).toEqual([sobra, feita]);
});
