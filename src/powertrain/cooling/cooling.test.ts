/*
 * Tests water, oil and heat from a single step up to the end of a run, the save and the workshop's
 * prices. Each case starts from a new game with R$ 10,000; `rodando` puts a car in the middle of a
 * run with chosen heat and parts, and `anda` moves heat and oil alone, at a fixed speed and
 * torque. The last case drives the whole car instead. Parts are written into the saved build
 * itself, so what is booked and looked up later sees them too.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { type Build, S } from "../../core";
import { monta } from "../../montagem";
import { buildOf, condDe, novoJogo, setCond, tuneOf } from "../../save";
import { carSim, type Passo, predictET, type Sim, stepCar, kAcessorios, kgArref } from "../../sim";
import { PASSO } from "../../sim/car/working";
import { avisosArref } from "./cooling-warnings";
import { completarAgua, custoCompletarAgua, custoTrocaOleo } from "./cooling-service";
import { estadoArref } from "./cooling-state";
import { termoDepois } from "./cooling-step";
import { termoFimPassada } from "./end-of-run";
import { padraoArref } from "./fitted-parts";
import { iniciaTermo, type TermoRodando, termoRodando } from "./running-heat";
import { esfriarNoBox, preparaTermo, termoDe } from "./saved-heat";

const ID = "fernao";

beforeEach(() => {
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.money = 10_000;
});

/** The player's car in the middle of a run, with some of its heat and oil as the case has it. */
function rodando(termo: Partial<TermoRodando> = {}, pecas: Partial<Build> = {}): { s: Sim; r: TermoRodando } {
  // Changes the saved build in place; a copy would leave `termoFimPassada` and the warnings with
  // the old parts.
  const b = Object.assign(buildOf(ID), pecas);
  const s = carSim(ID, b, tuneOf(ID));
  s.jogador = true;
  // The record is made here and not by the first step, so that the values of the case can replace
  // its defaults.
  s.term = Object.assign(iniciaTermo(s), termo);
  return { s, r: termoRodando(s)! };
}

/** Steps of heat and oil alone, with an engine that gives this torque at this speed. */
function anda(s: Sim, segundos: number, rpm: number, T = 0, thr = 1): void {
  const p: Passo = { ...PASSO, dt: 0.01, rpm, thr, res: { ...PASSO.res, T } };
  // The small margin absorbs rounding in the sum of `t`, so that 0.01 s gives one step and 0.02 s
  // two.
  for (let t = 0; t < segundos - 0.001; t += 0.01) termoDepois(s, p);
}

// At these temperatures heat takes nothing off: 7000 rpm gives 1 + 0.75 · 7 = 6.25 bar. At 8000
// the 7 bar are multiplied by 0.88 for the standard pump and 1.18 for the volume pump; the
// competition oil takes a tenth off the 6.25.
describe("oil", () => {
  it.each([
    [7000, {}, 6.25],
    [8000, {}, 6.16],
    [8000, { bombaOleo: "volume" }, 8.26],
    [7000, { oleo: "competicao" }, 5.625],
  ])("has its pressure at %i rpm with %o", (rpm, pecas, bar) => {
    const { s, r } = rodando({ tAgua: 104, tOleo: 110 }, pecas);
    anda(s, 0.01, rpm);
    expect(r.pOleo).toBeCloseTo(bar, 2);
  });

  it("runs away from the pump at a hard launch unless the sump holds it", () => {
    const falta = (carter: string): boolean => {
      const { s, r } = rodando({ g: 1.6 }, { carter });
      // Sets the earlier speed so that the step works out 1.6 g again; otherwise the smoothing
      // would pull the given value away.
      r.vAnt = s.v - 1.6 * 9.81 * 0.01;
      anda(s, 0.01, 6000);
      return r.pBaixa;
    };
    expect(["serie", "defletor", "seco"].map(falta)).toEqual([true, false, false]);
  });

  it("is charged once for what a whole outing did to it", () => {
    const { s, r } = rodando({ oleoBaixoS: 1, kwTrecho: 270, kwMax: 270 });
    const textos = Array.from({ length: 10 }, () => termoFimPassada(ID, s, 0.1)).flat();
    expect([condDe(ID, "internos"), condDe(ID, "bloco")]).toEqual([99, 99]);
    // Ten tenths of a run, the strong pull in the first one, and the breather's share once.
    expect(condDe(ID, "oleo")).toBeCloseTo(100 - 4 - 0.2 - 3, 1);
    // Ten bookings, yet two messages: a stretch doesn't repeat what an earlier one told.
    expect(textos).toHaveLength(2);
    expect(r.kwMax).toBe(270);
  });

  it("spilt at an official run is fined, never beyond the cash", () => {
    S.money = 100;
    const { s } = rodando({ kwTrecho: 270 });
    // The fine is R$ 150 with R$ 100 in hand, so the cash stops at 0 and doesn't go negative.
    expect(termoFimPassada(ID, s, 1, { oficial: true })[0]).toContain("multa de R$ 150");
    expect(S.money).toBe(0);
  });
});

describe("water", () => {
  it("boils, holds its temperature and bursts the rubber hose after five seconds", () => {
    const { s, r } = rodando({ tAgua: 118 });
    // Five seconds bring the hose to its limit but not past it; the two steps further down do
    // that.
    anda(s, 5, 6000, 200);
    expect(r).toMatchObject({ fervendo: true, estourou: false, tAgua: 118 });
    // 13 °C over the hot limit cost 0.006 each, which leaves 0.922; boiling takes another quarter.
    expect(r.kPot).toBeCloseTo(0.922 * 0.75, 9);
    anda(s, 0.02, 6000, 200);
    expect(r).toMatchObject({ estourou: true, mang: true });
    expect(termoFimPassada(ID, s, 1)[0]).toMatch(/^A mangueira de borracha estourou/);
    expect(estadoArref(ID)).toMatchObject({ mangueira: "estourada" });
    termoDe(ID).a = 90;
    expect(avisosArref(ID, buildOf(ID)).map(([tom]) => tom)).toContain("pe");
    expect(completarAgua(ID)).toBe(true);
    expect(estadoArref(ID)).toMatchObject({ mangueira: "ok", agua: 1 });
  });

  it.each([1, 0.3, 0.05])("plain water rusts the block by 15 %% in a hundred runs, in stretches of %d", (k) => {
    const { s } = rodando({}, { liquido: "agua" });
    // A full run takes 0.15 %, a twentieth of one 0.0075 %. Such small bites have to add up over
    // 2000 calls and not get lost in rounding.
    for (let i = 0; i < Math.round(100 / k); i++) termoFimPassada(ID, s, k);
    expect(condDe(ID, "bloco")).toBeCloseTo(85, 0);
  });

  it("says why the engine broke", () => {
    const { s } = rodando({ tAgua: 130, nivel: 0.1 });
    // Both start at 20, so the old risk isn't blamed on this run; heat has to bring at least half
    // of what is added.
    s.risk = s.risco0 = 20;
    anda(s, 12, 6000, 200);
    expect(s.broke).toBe("Ferveu e você insistiu: junta do cabeçote queimada.");
  });

  // A full filling of additive costs 60: half of it is 30, while 5 % would be 3 and is raised to
  // the minimum of 10. A burst hose adds 90, and with a full tank that minimum still applies.
  // Plain water costs nothing, so no minimum either.
  it.each([
    ["aditivo", 50, false, 30],
    ["aditivo", 95, false, 10],
    ["aditivo", 100, true, 100],
    ["agua", 40, false, 0],
    ["agua", 40, true, 90],
  ])("of the kind %s at %i %% costs its price to fill up (hose burst: %s)", (liquido, nivel, mang, preco) => {
    buildOf(ID).liquido = liquido;
    setCond(ID, "liquido", nivel);
    termoDe(ID).mang = mang;
    expect(custoCompletarAgua(ID)).toBe(preco);
    expect(custoTrocaOleo(ID)).toBe(180);
  });
});

describe("heat between runs", () => {
  it("fades until the next start and is gone the next day", () => {
    Object.assign(termoDe(ID), { a: 100, o: 110, dia: S.dia });
    // Of the heat above the resting 84 and 88 °C, 30 % is left: 84 + 0.3 · 16 = 88.8 and 88 + 0.3
    // · 22 = 94.6.
    expect(preparaTermo(ID)).toMatchObject({ a: expect.closeTo(88.8, 9), o: expect.closeTo(94.6, 9) });
    S.dia++;
    expect(preparaTermo(ID)).toMatchObject({ a: 84, o: 88 });
  });

  it("never rises in the pits", () => {
    Object.assign(termoDe(ID), { a: 70, o: 120, dia: S.dia });
    esfriarNoBox();
    // Water at 70 °C is already cooler than the pits would make it and stays so; the oil comes
    // down from 120 to 92.
    expect(termoDe(ID)).toMatchObject({ a: 70, o: 92 });
  });

  it("buys its ice once a day, or is refused for the whole day", () => {
    buildOf(ID).liquido = "gelada";
    S.money = 30;
    // Ice costs R$ 30 and starts the water at 66 °C instead of 84.
    expect([preparaTermo(ID)!.a, S.money]).toEqual([66, 0]);
    preparaTermo(ID);
    S.dia++;
    S.money = 29;
    expect([preparaTermo(ID)!.a, S.money]).toEqual([84, 29]);
    S.money = 500;
    // The refusal at R$ 29 holds for that day, so money that comes in later buys nothing.
    expect([preparaTermo(ID)!.a, S.money]).toEqual([84, 500]);
  });
});

describe("cooling parts", () => {
  it("come with what turbo and engine ask for, and stay as they are from then on", () => {
    const b: Build = { ...buildOf(ID), turbo: "t72", mangueiras: "silicone", corMangueira: "azul" };
    // Taken out so that `padraoArref` has to choose them; parts that are still named have to
    // survive.
    for (const cat of ["radiador", "carter", "ventoinha", "oleo"] as const) delete b[cat];
    padraoArref(ID, b);
    expect(b).toMatchObject({ radiador: "pista", carter: "defletor", ventoinha: "eletrica", oleo: "semi" });
    const antes = JSON.stringify(b);
    // Writing to a frozen object throws in a module, so this also proves that a complete build
    // isn't touched.
    expect(JSON.stringify(padraoArref(ID, Object.freeze(b)))).toBe(antes);
    // A name that plain objects inherit is no part, and the car's own fan has to come back.
    const chevette = padraoArref("chevette", { ...buildOf("chevette"), ventoinha: "constructor" });
    expect(chevette.ventoinha).toBe("helice");
  });

  it("change power and weight against the factory's alone", () => {
    const b = (pecas: Partial<Build>, id = "chevette"): Build => ({ ...buildOf(id), ...pecas });
    expect(kAcessorios("chevette", b({}))).toBe(1);
    // The factor is measured against the car's own factory fan: going from belt-driven to electric
    // gains what the opposite change loses on the other car.
    expect(kAcessorios("chevette", b({ ventoinha: "eletrica" }))).toBeCloseTo(1 / 0.985, 12);
    expect(kAcessorios(ID, b({ ventoinha: "helice" }, ID))).toBe(0.985);
    expect(kAcessorios("fusca", b({ ventoinha: "helice", oleo: "competicao" }, "fusca"))).toBe(1.012);
    expect([kgArref(ID, b({ radiador: "nenhum" }, ID)), kgArref("fusca", b({ radiador: "nenhum" }, "fusca"))]).toEqual([
      -9, 0,
    ]);
  });

  it("let the factory car run the strip cool and well oiled, and a prediction leaves the save alone", () => {
    const [b, t] = [buildOf(ID), tuneOf(ID)];
    // The whole save as text, to catch a prediction that writes heat, wear or money into it.
    const antes = JSON.stringify(S);
    predictET(ID, b, t);
    expect(JSON.stringify(S)).toBe(antes);
    const { s, r } = rodando();
    s.launched = true;
    // Twelve seconds at full throttle in steps of 1/600 s, through the car's full step.
    for (let i = 0; i < 600 * 12; i++) stepCar(s, 1 / 600, { throttle: 1 });
    expect(r.tAgua).toBeLessThan(100);
    expect(r).toMatchObject({ ferveu: false, oleoBaixoS: 0, riscoCalor: 0 });
  });
});
