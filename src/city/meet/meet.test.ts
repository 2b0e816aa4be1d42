/*
 * Checks the street meet's rules through its own functions: meet days, who turns up, how cars
 * score, and a night from arrival to close. Before each test a new game is set to day 5, a meet
 * day, and the tests then change the shared state S directly. In the night tests call order
 * matters, because arrival, hood and close build on what earlier calls left in S.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild, mkBuild } from "../../catalogue";
import { type Build, ganchos, S } from "../../core";
import { novoJogo } from "../../save";
import { defaultTune, massaEixos, peakPower } from "../../sim";
import { encontroDoDia, notaNPC } from "./meet-cars";
import { diaDeEncontro, diasDeEncontroDaSemana, proximoEncontro } from "./meet-days";
import { alternaCapo, chegarNoPatio, fecharNoite } from "./meet-night";
import { notaDoJogador, notaPatio } from "./meet-score";
import { carroNoPatio, estadoPatio } from "./meet-state";

beforeAll(() => preparaArteNoNode());

beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 7, visual: {} });
  S.dia = 5;
});

test("two nights a week", () => {
  const dias = Array.from({ length: 14 }, (_, i) => i + 1);
  expect(dias.filter(diaDeEncontro)).toEqual([5, 6, 12, 13]);
  // A meet day counts as its own next meet, so 5 gives 5, while 7 is past both nights of its week
  // and gives 12.
  expect([4, 5, 7, 14].map(proximoEncontro)).toEqual([5, 5, 12, 19]);
  expect([1, 7, 8, 14].map(diasDeEncontroDaSemana)).toEqual([
    [5, 6],
    [5, 6],
    [12, 13],
    [12, 13],
  ]);
});

const quemVeio = (): string =>
  JSON.stringify(encontroDoDia().carros.map((c) => [c.nome, c.car, c.vaga, c.capo, c.b, notaNPC(c).total]));

test("seven drivers, the same ones after a reload, others on another day, for another player, in another phase", () => {
  const chegaram = quemVeio();
  const { criado } = S;
  const { faseAtual } = ganchos;
  const vistos = new Set([chegaram]);
  // The changes pile up: the second runs with day 6 still set, the third on top of both. With the
  // first line-up that makes four states, and a set of 4 means no two were alike.
  for (const muda of [
    () => (S.dia = 6),
    () => (S.criado = 12345),
    () => (ganchos.faseAtual = () => ({ id: "f9", degraus: [9, 11] })),
  ]) {
    muda();
    vistos.add(quemVeio());
  }
  expect(vistos.size).toBe(4);
  ganchos.faseAtual = faseAtual;
  Object.assign(S, { dia: 5, criado });
  expect(quemVeio() === chegaram).toBe(true);

  for (let dia = 5; dia < 400; dia += 7) {
    S.dia = dia;
    const { carros } = encontroDoDia();
    // Slot 5 is left free for the player's car.
    expect(carros.map(({ vaga }) => vaga)).toEqual([0, 1, 2, 3, 4, 6, 7]);
    expect(new Set(carros.map(({ nome }) => nome)).size).toBe(7);
    expect(carros.filter(({ capo }) => capo).length).toBeGreaterThanOrEqual(3);
    for (const c of carros) {
      expect(notaNPC(c).total).toBeGreaterThan(0);
      expect(notaNPC(c).cv).toBeGreaterThan(0);
    }
  }
});

test("the score: power for weight, what is seen, care and name", () => {
  const b = defaultBuild("fernao");
  const t = defaultTune("fernao", b);
  // Power per 1000 units of mass: a ratio of 900 is worth 40 points, and 225 gives 40 * 0.25 **
  // 0.55, about 18.7, so 19.
  const razao = peakPower("fernao", b, t).cv / (massaEixos("fernao", b, t).total / 1000);
  const nota = notaPatio("fernao", b, t, { cuidado: 75, nome: 99 });
  expect(nota).toMatchObject({ motor: Math.round(40 * (razao / 900) ** 0.55), visual: 0, capricho: 10, nome: 10 });
  const completo: Build = {
    ...mkBuild("fernao", { turbo: "t50", ic: "front", roda: "estrela5", pneu: "slick", visual: "prep" }),
    ...{ acab: "metalico", plot: "listras", gaiola: "a", asa: "chapa", spoiler: "labio", banco: "concha" },
  } as Build;
  expect(notaPatio("fernao", completo, t).visual).toBe(30);
});

test("a night at the meet: arriving, the open hood, a tie that the player wins, and no second close", () => {
  chegarNoPatio();
  expect([S.famaRua, estadoPatio().carro]).toEqual([1, "fernao"]);
  chegarNoPatio();
  expect(S.famaRua).toBe(1);
  alternaCapo();

  const meu = notaDoJogador().total;
  // The capped scores reach the close because the day hands out the same car objects again. If the
  // player has 50, a rival's 62 drops to 50 and a 41 stays.
  for (const c of encontroDoDia().carros) c.nota = { ...notaNPC(c), total: Math.min(notaNPC(c).total, meu) };
  encontroDoDia().carros.find(({ capo }) => capo)!.nota!.total = meu;
  expect(fecharNoite()).toMatchObject({ eu: true, vaga: 5, lugar: 1, fama: 4 });
  expect([S.famaRua, S.patio!.vit]).toEqual([5, 1]);
  // Once the night is closed neither call changes anything: fame stays at 1 + 4 and the hood stays
  // open.
  fecharNoite();
  alternaCapo();
  expect([S.famaRua, estadoPatio().capo]).toEqual([5, true]);

  // The car was sold since: its slot is empty, and nothing brings its record back.
  S.owned = ["chevette"];
  S.cur = "chevette";
  expect(carroNoPatio(estadoPatio())).toBeNull();
  // A new day clears the arrival and the result, but visits and wins carry over.
  S.dia = 6;
  expect(estadoPatio()).toMatchObject({ idas: 1, vit: 1, chegou: false, fim: null });
});

test("a car that can't run stays at home", () => {
  S.quebrado["fernao"] = true as never;
  chegarNoPatio();
  alternaCapo();
  expect(estadoPatio()).toMatchObject({ carro: null, capo: false });
  expect(fecharNoite()).toMatchObject({ eu: false, minha: null, lugar: 0, fama: 0 });
  expect(S.famaRua).toBe(1);
});
