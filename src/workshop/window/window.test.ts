/*
 * Checks the window's helpers by their results, from the choice of systems and number formats to
 * the caching and scheduling of a car's figures. monta runs once; before each test a new storage
 * and then a new game are put in place, so bancada starts from a fresh car. Where drawing or
 * animation frames are involved, recorders stand in and the test drives them by hand.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import type { Cofre3 } from "../../bay3d";
import { type Build, S, type Tune } from "../../core";
import { monta } from "../../montagem";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import { buildOf, type CarroDaBancada, novoJogo, tuneOf } from "../../save";
import type { stepper } from "../../shell";
import { engineSpec } from "../../sim";
import {
  abasDoCarro,
  contaAoVivo,
  fichaCarro,
  fmtGrauOf,
  medidaNoAro,
  poliaSuperBox,
  sistemaNoCofre,
  sistemaValido,
  textoOd,
} from ".";

beforeAll(monta);
beforeEach(() => {
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});

const bancada = (pecas: Partial<Build> = {}, cliente = false): CarroDaBancada => ({
  id: S.cur,
  b: { ...buildOf(S.cur), ...pecas },
  t: tuneOf(S.cur),
  cliente,
});

// The key constructor is inherited by plain objects, so it checks that sistemaValido accepts own
// keys only.
it.each<[string | null, Partial<Build>, string]>([
  [null, {}, "turbo"],
  ["constructor", {}, "turbo"],
  ["spoiler", {}, "visual"],
  ["bicos", { alim: "carb" }, "bomba"],
  ["bicos", { alim: "inj" }, "bicos"],
  ["step3", { ecu: "m2" }, "ecu"],
  ["barra", { tracao: "awd" }, "turbo"],
  ["barra", {}, "barra"],
])("a system that the car doesn't have gives way: %s", (cat, pecas, mostra) => {
  expect(sistemaValido(bancada(pecas), cat)).toBe(mostra);
});

it("lists what the car has: gauges are no customer's business, spoilers out of the game", () => {
  const visual = (c: CarroDaBancada) => abasDoCarro(c).find(({ id }) => id === "visual")?.cats;
  // farol and vidro follow asa because instalaSistemas appends them to the aero group, which
  // stands before the gauges in GRUPOS_OF.
  expect(visual(bancada())).toEqual([
    "asa",
    "farol",
    "vidro",
    "relTurbo",
    "relOleo",
    "relComb",
    "relLambda",
    "relGiro",
  ]);
  expect(visual(bancada({}, true))).toEqual(["asa", "farol", "vidro"]);
});

it("writes degrees and overdrives with their sign and one decimal at most", () => {
  // Ties go upwards, not away from zero: 7.5 tenths become 8, but −2.5 tenths become −2.
  expect([0.75, -0.25, -0.5, -1].map(fmtGrauOf)).toEqual(["+0,8°", "−0,2°", "−0,5°", "−1°"]);
  expect([72 / 68 - 1, 0.125, 0.4, -0.1, 0].map(textoOd)).toEqual(["+5,9%", "+12,5%", "+40%", "−10%", "0%"]);
});

it("a rim of the free axle keeps the height of the factory tyre", () => {
  // Height is the rim at 25.4 mm an inch plus two sidewalls: 13 with profile 70 gives 330.2 + 245
  // = 575.2 mm, 17 with 40 gives 431.8 + 140 = 571.8 mm.
  expect([13, 14, 15, 16, 17].map((aro) => medidaNoAro("fernao", aro))).toEqual(
    [70, 65, 55, 50, 40].map((perfil, i) => ({ larg: 175, perfil, aro: 13 + i })),
  );
});

it("blower pulleys hold each other within the overdrive that the rotors take", () => {
  const b = { ...buildOf("bravio"), turbo: "blw871" } as Build;
  const t = { limiter: 6000 } as Tune;
  const passos: Parameters<typeof stepper>[] = [];
  poliaSuperBox(engineSpec("bravio", b), t, (...o) => {
    passos.push(o);
    return null as never;
  });
  // Relies on the order of the stepper calls. Index 3 is the setter and index 4 the options; faixa
  // is asked again after each change because one pulley's range depends on the other's teeth.
  const [cima, baixo] = passos;
  const faixa = (passo: typeof cima) => passo[4].faixa!();
  baixo[3](72);
  expect(faixa(cima)).toEqual([56, 80]);
  cima[3](56);
  expect(faixa(baixo)).toEqual([60, 78]);
  // 72 / 56 − 1 = 0.2857, with the 56 set just above.
  expect(baixo[4].fmt!(72)).toBe("72 dentes · +28,6%");
});

it("a tap on the engine bay finds the part next to it, and nothing on the bare shell", () => {
  const [W, H] = [20, 12];
  const mapa = new Uint8Array(W * H).fill(1);
  mapa[4 * W + 10] = 2;
  const cofre = { W, H, mapa, cats: ["cofre", "escape"] } as unknown as Cofre3;
  expect(sistemaNoCofre(cofre, 10.7, 4.2)).toBe("coletorEsc");
  // Reach isn't measured in a straight line: 6 columns and 4 rows away (about 7.2) still finds the
  // part, while 7 columns along the same row doesn't.
  expect(sistemaNoCofre(cofre, 4, 8)).toBe("coletorEsc");
  expect(sistemaNoCofre(cofre, 3, 4)).toBeNull();
  expect(sistemaNoCofre(cofre, 19, 11)).toBeNull();
});

it("keeps one sheet for a car as it stands", () => {
  const { id, b, t } = bancada();
  const ficha = fichaCarro(id, b, t);
  // The same object comes back although both arguments are copies: the sheet is matched by
  // content, not identity.
  expect(fichaCarro(id, { ...b }, structuredClone(t))).toBe(ficha);
  const outra = fichaCarro(id, b, { ...t, ponto: t.ponto - 4 });
  expect(outra).not.toBe(ficha);
  expect(outra.cv).toBeLessThan(ficha.cv);
});

it("figures of a changing car: the last state counts, one that fails doesn't stop the next", () => {
  const quadros: (() => void)[] = [];
  vi.stubGlobal("requestAnimationFrame", (faz: () => void) => quadros.push(faz));
  let valor = 1;
  const vistos: (number | null)[] = [];
  const pede = contaAoVivo(
    function* () {
      const meu = valor;
      yield;
      if (meu === 2) throw new Error("not this one");
      return meu;
    },
    (v) => vistos.push(v),
    () => true,
  );
  // The first count reads 1 at once. The three requests made meanwhile merge into one, which
  // starts in the first frame, reads 2 and throws after its yield, giving null; the request for 7
  // still runs.
  pede();
  for (valor = 2; valor < 5; valor++) pede();
  valor = 2;
  quadros.shift()!();
  valor = 7;
  pede();
  while (quadros.length) quadros.shift()!();
  expect(vistos).toEqual([1, null, 7]);
  vi.unstubAllGlobals();
});
