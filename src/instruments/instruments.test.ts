/*
 * Checks the instruments' readings at their edges: dial scales and zones, lamps, display texts,
 * oil and fuel pressure, the engine-module screen and the art cache. Most cases call a function
 * with fixed figures, but `HUDV`, `S` and `ARTE` are shared by the whole run. What one test leaves
 * in them is there for the next, so the pressure cases first let the values settle and the cache
 * test empties its map.
 */
import { beforeAll, describe, expect, test } from "vitest";
import { defaultBuild, instalaCatalogo } from "../catalogue";
import { novoJogo } from "../save";
import { S } from "../core";
import { carSim, defaultTune, type Sim } from "../sim";
import type { ContextoQuadro, DadosQuadro, Mostrador } from "./cluster-record";
import {
  _lcdTexto,
  ARTE,
  arteCache,
  faixaEgt,
  HUDV,
  incandAcesa,
  largSeg,
  layoutModulo,
  ledHall,
  ligaTelaModulo,
  luzAcesa,
  luzesTresStep,
  luzTrocaCarcara,
  resolveDial,
  type TelaRq,
  telaModuloNoPainel,
  telaRqDe,
  telaRqPadrao,
  txt3Step,
  valoresPainel,
  zonaHall,
} from ".";

beforeAll(() => {
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
});

describe("dials follow the car and the player's unit", () => {
  const giros: Mostrador = { v: "rpm", x: 0, y: 0, r: 1, max: 7000, passo: 1000, verm: "arco", amar: "arco" };
  const veloc: Mostrador = { v: "vel", x: 0, y: 0, r: 1, max: 220, passo: 20, textos: [["KM/H", 0, 0, "#fff"]] };
  // The standard shift point lies just 30 rpm under the limit. With that gap the tachometer is
  // expected to have a red zone alone; with `shift: 5500` a second zone fills the 500 rpm below
  // it.
  const ctx = (muda: Partial<ContextoQuadro>): ContextoQuadro => ({ mph: false, lim: 6000, shift: 5970, ...muda });
  const faixas = (m: Mostrador, c: ContextoQuadro) => resolveDial(m, c).zonas.map(([de, ate]) => [de, ate]);

  test("tachometer", () => {
    // A limit of 7200 doesn't fit on a dial that ends at 7000, so the scale grows by one step of
    // 1000 and the red zone has somewhere to go.
    expect(resolveDial(giros, ctx({ lim: 7200, shift: 7160 })).max).toBe(8000);
    expect(faixas(giros, ctx({ lim: 7200, shift: 7160 }))).toEqual([[7200, 8000]]);
    expect(faixas(giros, ctx({}))).toEqual([[6000, 7000]]);
    expect(faixas(giros, ctx({ shift: 5500 }))).toEqual([
      [5500, 6000],
      [6000, 7000],
    ]);
  });

  test("speedometer in miles", () => {
    const { max, passo, sub, med, textos } = resolveDial(veloc, ctx({ mph: true }));
    // 220 km/h is about 136.7 mph, and the scale ends on the next multiple of 20, 140. In the same
    // way 320 km/h, about 198.8 mph, gives 200 below.
    expect([max, passo, sub, med, textos![0][0]]).toEqual([140, 20, 5, 10, "MPH"]);
    const alto = resolveDial({ ...veloc, min: 20, max: 320 }, ctx({ mph: true }));
    expect([alto.min, alto.max]).toEqual([20, 200]);
    expect(resolveDial(veloc, ctx({})).textos![0][0]).toBe("KM/H");
  });
});

test("lamps and displays of a cluster", () => {
  const d: DadosQuadro = { rpm: 900, lim: 7000, shift: 6000, vel: 7.4, trip: 120, quebrou: true, calor: 0.8 };
  expect((["bat", "oleo", "temp", "farol"] as const).map((l) => luzAcesa(l, d))).toEqual([true, true, false, false]);
  // The trip display has room for 99,9 and stays there at 120; the speed is padded to three
  // places.
  expect((["trip", "odo", "vel"] as const).map((t) => _lcdTexto(t, d, "padrao"))).toEqual(["99,9", "054878", "  7"]);
  const dono = {};
  expect([0, 999, 1000].map((t) => incandAcesa(dono, t))).toEqual([true, true, false]);
  expect(incandAcesa(null)).toBe(false);
});

test("readings of pods, hallmeter, 3-step box and big tachometer", () => {
  expect(largSeg("1,05", 24)).toBe(52);
  // Lambda 1 gives (1.15 − 1) / 0.4 × 9 = 3.375, lamp 3. 1.2 and 0.7 lie beyond the ends and are
  // clamped to lamps 0 and 9.
  expect([1.2, 1, 0.94, 0.88, 0.85, 0.7].map(ledHall)).toEqual([0, 3, 5, 6, 7, 9]);
  expect([0, 2, 3, 6, 7, 9].map(zonaHall)).toEqual([0, 0, 1, 1, 2, 2]);
  // Both bounds belong to the band below them: 710 = 750 − 40 is still 0, and 750 itself is still
  // 1.
  expect([710, 711, 750, 751].map((t) => faixaEgt(t, 750, 40))).toEqual([0, 1, 1, 2]);
  expect([940, 950, 12000, -5].map(txt3Step)).toEqual([" 9", "10", "99", " 0"]);

  const giro = { lim: 7000, shift: 6000 };
  // Takes the lights by position, so the order of the properties in the returned object matters
  // here.
  const barras = (rpm: number) => Object.values(luzesTresStep({ ...giro, rpm, pre: 0, burn: 0 }));
  // The bars come 250 rpm apart from 4880; the last light joins at 5880, 120 under the shift
  // point.
  expect([4879, 4880, 5130, 5380, 5630, 5880].map(barras)).toEqual([
    [0, false],
    [1, false],
    [2, false],
    [3, false],
    [4, false],
    [4, true],
  ]);
  expect([5879, 5880, 6880].map((rpm) => luzTrocaCarcara({ ...giro, rpm }))).toEqual([0, 1, 2]);
  // Wheelspin doesn't light the lamp, the limiter always does.
  expect([6500, 6880].map((rpm) => luzTrocaCarcara({ ...giro, rpm, rpmLuz: 3000 }))).toEqual([0, 2]);
});

describe("oil and fuel pressure", () => {
  const novo = (): Sim => carSim("fernao", defaultBuild("fernao"), defaultTune("fernao"));
  // The instruments follow their targets step by step from whatever the case before left in
  // `HUDV`. 200 calls with an unchanged car bring them to rest, and the next one gives the settled
  // reading.
  const assenta = (muda: Partial<Sim>, rpm: number) => {
    const carro = { ...novo(), ...muda };
    for (let i = 0; i < 200; i++) valoresPainel(carro, carro.E, carro.t, rpm, 0);
    return valoresPainel(carro, carro.E, carro.t, rpm, 0);
  };

  test("engine off, running, broken", () => {
    expect(assenta({}, 0)).toMatchObject({ oleoBaixo: false, combCaindo: false });
    // Reads the shared needles, so it has to come before the next `assenta` moves them.
    expect([HUDV.oleo, HUDV.comb]).toEqual([expect.closeTo(0), expect.closeTo(0.27)]);
    expect(assenta({ cargaMotor: 0.2 }, 3000).oleo).toBeGreaterThan(3);
    expect(assenta({ broke: "biela" }, 3000)).toMatchObject({ oleoBaixo: true, comb: expect.closeTo(0) });
  });

  test("a pump that can't keep up", () => {
    const fraca = { ...novo().E, bombaCap: 10 };
    const v = assenta({ E: fraca, cargaMotor: 1 }, 5000);
    expect(v.combCaindo).toBe(true);
    // The target is 0.036 and `toBeCloseTo` allows 0.005 either way, so a pressure of zero would
    // fail.
    expect(v.comb).toBeCloseTo(0.3 * 0.12);
  });
});

describe("engine-module screen", () => {
  test("an added module shows its screen, a factory one doesn't; only the other choice is kept", () => {
    expect([telaModuloNoPainel("fernao", "none"), telaModuloNoPainel("fernao", "m2")]).toEqual([false, true]);
    ligaTelaModulo("fernao", false, "m2");
    expect([telaModuloNoPainel("fernao", "m2"), S.telaMod]).toEqual([false, { fernao: false }]);
    ligaTelaModulo("fernao", true, "m2");
    expect([telaModuloNoPainel("fernao", "m2"), S.telaMod]).toEqual([true, {}]);
  });

  test("fields that the engine can't show, or that name nothing, give way to the factory's", () => {
    // The cast lets in what the types forbid: a boost reading without a turbo, a name inherited
    // from Object, and four fields where six belong. Each bad or absent place takes the factory's
    // field of the same place, so "constructor" becomes `comb`.
    S.telaRq = { fernao: { topo: "boost", grade: ["lam", "constructor", "egt", "duty"] } as unknown as TelaRq };
    expect(telaRqDe("fernao", false, false)).toEqual({
      topo: "tps",
      grade: ["lam", "comb", "ponto", "duty", "oleo", "bat"],
    });
    // The same saved choice on a turbo diesel: `lam` gives way to `egt`, which then stands twice,
    // since repeats aren't removed.
    expect(telaRqDe("fernao", true, true)).toEqual({
      topo: "boost",
      grade: ["egt", "debito", "egt", "duty", "oleo", "tps"],
    });
    expect(telaRqDe("__proto__", false, false)).toEqual(telaRqPadrao(false, false));
  });

  test("race and editor have forms of their own, and nothing runs into the next row", () => {
    const cfg = telaRqPadrao(true, false);
    // The tall form starts below a ratio of 1.9: 189 / 92 is 2.05, while 300 / 158 is 1.899 and
    // just gets in.
    for (const [w, h, alto] of [
      [189, 92, false],
      [300, 158, true],
      [310, 200, true],
    ] as const) {
      // The first size leaves little room: 378 × 184 px gives `dh` 125 and `u` 1.33, so the lower
      // row is 105 − 79 = 26 px high against the 25.9 asked for.
      const L = layoutModulo(2 * w, 2 * h, true, cfg);
      expect(L.alto).toBe(alto);
      // A value, 10 units over its label.
      expect(Math.min(...L.grade.map((c) => c.h))).toBeGreaterThan((10 + 0.7 * 13.5) * L.u);
    }
  });
});

test("the art cache starts anew instead of growing", () => {
  ARTE.clear();
  for (let i = 0; i < 49; i++) arteCache("teste" + i, () => i);
  expect([ARTE.size, arteCache("teste3", () => -1)]).toEqual([49, 3]);
  // The 50th key finds 49 entries, and the whole map is dropped before it is stored.
  arteCache("mais uma", () => 0);
  expect(ARTE.size).toBe(1);
});
