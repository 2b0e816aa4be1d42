import { montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, beforeEach, expect, it } from "vitest";
import { mkBuild } from "../../catalogue";
import { S } from "../../core";
import { buildOf, novoJogo, receberItem, tuneOf } from "../../save";
import { climaDoDia, safeTune } from "../../sim";
import { passoSemSaida } from "./blocked-step";

const CHUVA = 59;

beforeAll(montaSemPagina);
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 19_000, nivel: 2, dia: 7 });
  const pecas = { turbo: "t47", wg: "m07", alim: "carb2", comando: "c270", bomba: "eletrica", pneu: "drag_radial" };
  S.builds["fernao"] = mkBuild("fernao", pecas);
  tuneOf("fernao").parafuso = 3;
  safeTune("fernao", buildOf("fernao"), tuneOf("fernao"));
});

const antesDoRafa = (): string =>
  passoSemSaida<{ txt?: string }>({ txt: "Vença o Rafa" }, { tipo: "evento", ev: "racha_rafa", txt: "Vença o Rafa" })
    .txt!;

it("names what the race's card will warn of while there is time to buy it, then asks to fit it", () => {
  expect(antesDoRafa()).toMatch(/Na Internet, em Reservatório de combustível: Cash tank .*R\$ 900/);
  receberItem({ cat: "reserv", id: "cash" });
  expect(antesDoRafa()).toMatch(/Cash tank .* no estoque: instale no Cofre/);
  buildOf("fernao").reserv = "cash";
  expect(antesDoRafa()).toBe("Vença o Rafa");
});

it("asks for a tune on the cool day on which the boost was raised, not on the hot one that breaks the engine", () => {
  buildOf("fernao").reserv = "cash";
  tuneOf("fernao").ponto++;
  expect(antesDoRafa()).toMatch(/^Em dia quente o motor pode quebrar .* R\$ 500\.$/);
  safeTune("fernao", buildOf("fernao"), tuneOf("fernao"));
  expect(antesDoRafa()).toBe("Vença o Rafa");
});

it("waits for a dry day when only the rain takes the race away", () => {
  buildOf("fernao").reserv = "cash";
  tuneOf("fernao").parafuso = 1;
  S.dia = CHUVA;
  expect(climaDoDia(CHUVA).chuva).toBe(true);
  expect(antesDoRafa()).toMatch(/^Na chuva de hoje .* durma, que a chuva para no dia 6\d\.$/);
  S.dia = CHUVA - 5;
  expect(antesDoRafa()).toBe("Vença o Rafa");
});
