/*
 * Covers how a car gets to its event: who may tow it, what the trip costs its tyres, what rides
 * along in free drive, and where the arriving set stands at a given time. The tests act on the
 * shared save `S`, which is rebuilt before each one, so a test can change garage, builds or day
 * without affecting the next.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { S } from "../../core";
import { buildOf, condDe, novoJogo, setCond } from "../../save";
import { posicaoNaChegada } from "./arrival-scene";
import { capacidadeReboque, motivoNaoLeva, motivoSemEngate, pesoRebocado, rebocadorPara } from "./towing-rules";
import { cargaPasseio, planoViagem, viagemDoDia } from "./trip";

beforeAll(() => preparaArteNoNode());

beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.owned = ["fernao", "imperial_cupe", "chevette"];
  S.cur = "fernao";
});

/** The Imperial gets its hitch, the garage its trailer. */
function poeReboque(): void {
  buildOf("imperial_cupe").engate = "bola";
  S.carretinha = "prancha";
}

test("drag tyres wear on the way, once a day to each place", () => {
  const gasto = (pneu: string): number => {
    buildOf("fernao").pneu = pneu;
    // Full condition and no trip record, so that each tyre is measured as a first trip of the day.
    setCond("fernao", "pneu", 100);
    delete S.viagem;
    viagemDoDia("pista");
    // Finds the key "pista:fernao" already there and returns null, so the wear counts once.
    viagemDoDia("pista");
    // Rounded to one decimal because 100 - 99.4 isn't exactly 0.6 in floating point.
    return Math.round(10 * (100 - condDe("fernao", "pneu"))) / 10;
  };
  expect(["slick", "drag_radial", "rua"].map(gasto)).toEqual([1, 0.6, 0]);
  delete S.viagem;
  expect(viagemDoDia("pista", { aula: true })).toBeNull();
  // Every plain object inherits a `constructor`; the lookup accepts own keys only. Both refusals
  // come before the trip record is created, hence the undefined below.
  expect(viagemDoDia("constructor")).toBeNull();
  expect(S.viagem).toBeUndefined();
  viagemDoDia("patio");
  expect(S.viagem).toEqual({ dia: S.dia, foi: { "patio:fernao": "rodando" } });
  S.dia++;
  expect(viagemDoDia("patio")).not.toBeNull();
});

test("the strongest car with hitch and trailer tows, as long as the weight allows it and the player wants it", () => {
  expect(rebocadorPara("fernao")).toBeNull();
  poeReboque();
  expect(rebocadorPara("fernao")).toBe("imperial_cupe");
  expect(motivoNaoLeva("imperial_cupe", "imperial_cupe")).not.toBeNull();
  buildOf("fernao").pneu = "slick";
  expect(planoViagem()).toEqual({ modo: "reboque", com: "imperial_cupe", gasto: 0, gastoL: 0 });
  S.reboque = { rodando: true };
  expect(planoViagem()).toMatchObject({ modo: "rodando", gasto: 1 });
  S.reboque = {};

  // 1000 kg take the trailer of 450 kg and a car of at most 550 kg.
  buildOf("chevette").engate = "bola";
  // 1000 - 450 leaves 550 for the car itself.
  expect(capacidadeReboque("chevette", buildOf("chevette"))).toBe(1000);
  expect(pesoRebocado("fernao")).toBeGreaterThan(550);
  expect(motivoNaoLeva("chevette", "fernao")).not.toBeNull();

  // With the Imperial out, the Chevette still has its hitch but can't carry this weight, so nobody
  // is left to tow.
  S.quebrado["imperial_cupe"] = true as never;
  expect(rebocadorPara("fernao")).toBeNull();
});

test("what rides along in free drive must still be there and fit", () => {
  poeReboque();
  S.reboque = { passeio: "fernao" };
  expect(cargaPasseio("imperial_cupe")).toEqual({ id: "fernao", kg: 450 + pesoRebocado("fernao") });
  expect(cargaPasseio("fernao")).toBeNull();
  // `passeio` still names the car, but it is no longer owned.
  S.owned = ["imperial_cupe"];
  expect(cargaPasseio("imperial_cupe")).toBeNull();
});

test("a tubular chassis takes no hitch", () => {
  const b = buildOf("imperial_cupe");
  expect(motivoSemEngate("imperial_cupe", b)).toBeNull();
  expect(motivoSemEngate("imperial_cupe", { ...b, chassi: "tubular" })).toMatch(/^Chassi tubular/);
});

test("the set rolls in, stops, and lets its ramp down", () => {
  const em = (t: number) => posicaoNaChegada(t, -700, 50);
  expect(em(0)).toEqual({ x: -700, rampa: 0 });
  expect(em(2.4)).toEqual({ x: 50, rampa: 0 });
  expect(em(3.2)).toEqual({ x: 50, rampa: 1 });
  // Halfway through the 2.4 the set has an eighth of its 750 left: 50 - 93.75 = -43.75. It brakes
  // along a cubic curve.
  expect(em(1.2).x).toBeCloseTo(50 - 750 / 8, 6);
});
