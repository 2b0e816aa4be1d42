/*
 * Checks what the save keeps from day to day: wear, deliveries, sponsor pay, fame and the
 * numbering of cars. Each case starts from a new game, writes straight into the shared `S` and
 * then calls the function under test or lets days pass. Notices to the player are caught in
 * `avisos`, where their order can be checked too.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { ganchos, S } from "../core";
import { ArmazemDeTeste } from "../platform/storage/fixtures/storage";
import { condDe, riscoInicial, setCond } from "./cars/condition";
import { famaPct, famaProx, famaTitulo } from "./fame";
import { novaUnidade, textoVagas, unidadesDe } from "./cars/garage";
import { novoJogo } from "./persist";
import { passarDia } from "./day";

const avisos: string[] = [];
// Vitest lifts this call above the imports. That works because `avisos` is read only when a toast
// is shown, not when the mock is made.
vi.mock("../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeEach(() => {
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  // Emptied in place, since the mock holds on to this same array.
  avisos.length = 0;
});

it("stores conditions with one decimal between 0 and 100", () => {
  // The order of the rows matters: NaN is refused by `setCond`, so the last row still finds the
  // 57.3 stored by the one before.
  for (const [dado, guardado] of [
    [100.06, 100],
    [-3, 0],
    [57.25, 57.3],
    [Number.NaN, 57.3],
  ]) {
    setCond("fernao", "bloco", dado);
    expect(condDe("fernao", "bloco")).toBe(guardado);
  }
  // Every plain object inherits a `constructor`, but it is no number, so the part counts as new.
  expect(condDe("fernao", "constructor")).toBe(100);
  for (const cat of ["bloco", "internos", "comando", "alim", "turbo", "bomba"]) setCond("fernao", cat, 0);
  // Six parts worn to 0 add 6 × 100 × 0.5 = 300, which is capped at 60.
  expect(riscoInicial("fernao")).toBe(60);
});

it("hands over everything due in one notice, and says where new paint is", () => {
  // One passing day leads to day 2, so the orders for days 2 and 1 arrive together, 2 + 3 = 5
  // items, while the one for day 3 waits. An overdue order is handed over as well, and an unknown
  // motor doesn't stop the rest.
  S.entregas = [
    {
      dia: 2,
      n: 1,
      itens: [
        { cat: "gp", id: "105" },
        { cat: "roda", id: "disco" },
      ],
    },
    { dia: 3, n: 2, itens: [{ cat: "emb", id: "ref", pago: 700 }] },
    {
      dia: 1,
      n: 3,
      itens: [
        { cat: "tinta", id: "azul" },
        { cat: "ga", id: "150" },
        { cat: "motor", id: "sumiu" },
      ],
    },
  ];
  S.temp.fernao = 1.2;
  passarDia();
  expect(S).toMatchObject({
    dia: 2,
    entregas: [{ n: 2 }],
    estoque: [],
    rodas: ["aco", "disco"],
    tintas: ["branco", "marrom", "azul"],
    gic: { p: [105, 120, 125, 130, 135, 140, 145], a: [150, 180] },
    temp: { fernao: 0 },
  });
  expect(avisos).toEqual([
    "Tinta nova em Meus carros: toque na cor para pintar.",
    "Chegou encomenda: 5 itens no estoque",
  ]);
  passarDia();
  expect(S.estoque).toEqual([{ cat: "emb", id: "ref", cond: 100, pago: 700 }]);
  expect(avisos.at(-1)).toBe("Chegou encomenda: 1 item no estoque");
});

it("pays the sponsor every seventh day of the contract", () => {
  ganchos.patroAtual = () => ({ nome: "Auto Peças Ronca", semana: 250 });
  // The count starts two days before the contract does: neither the days before it nor day 10
  // itself may pay, and the first money comes on 10 + 7 = 17.
  Object.assign(S, { patro: "ronca", patroDia: 10, dia: 8 });
  const pagos: number[] = [];
  while (S.dia < 32) {
    const antes = S.money;
    passarDia();
    if (S.money > antes) pagos.push(S.dia);
  }
  expect(pagos).toEqual([17, 24, 31]);
  expect(avisos[0]).toBe("Auto Peças Ronca pagou a semana: + R$ 250");
  // The hook is no part of `S`, so a new game would not remove it.
  delete ganchos.patroAtual;
});

it("names fame by thresholds", () => {
  expect([39, 40, 500].map(famaTitulo)).toEqual([
    "{Conhecido|Conhecida} no bairro",
    "Nome respeitado",
    "Lenda de Pedra Alta",
  ]);
  expect([0, 40, 140].map(famaProx)).toEqual([15, 80, null]);
  // The share is measured between two thresholds: 60 lies halfway from 40 to 80, hence 50. Past
  // the last threshold it stays at 100.
  expect([40, 60, 140, 500].map(famaPct)).toEqual([0, 50, 100, 100]);
});

it("numbers further cars of a model", () => {
  expect(textoVagas()).toBe("1 de 1 vaga");
  expect(novaUnidade("fusca")).toBe("fusca");
  expect(novaUnidade("fernao")).toBe("fernao~2");
  // `fernao_sedan` only begins like the model's id. Without the `~` it is another model and must
  // not count as a unit.
  S.owned.push("fernao~2", "fernao_sedan");
  expect(novaUnidade("fernao")).toBe("fernao~3");
  expect(unidadesDe("fernao")).toEqual(["fernao", "fernao~2"]);
});
