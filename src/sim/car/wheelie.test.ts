/*
 * Checks what happens when a car lifts its front wheels: the pitch and landing in `wheelie.ts`,
 * the damage booked into the save, the disqualification without a bar, and the separate bar of
 * front-drive cars. Some tests call the physics directly with a chosen landing speed or lifted
 * load, others run a whole prediction through `predictET`. Damage passes from the car's `emp`
 * record to `S.cond` by `empinadaFimPassada`, and from there into the next run by
 * `iniciaEmpinada`.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { CARS, mkBuild } from "../../catalogue";
import { type Build, ganchos, type Save, type Tune, poeS, S } from "../../core";
import { DEGRAUS_ALT, rivalTune, categoriaDe } from "../../rules";
import {
  iniciaPneu,
  consertaEmpinada,
  custoDanoEmpinada,
  empinadaFimPassada,
  fraseEmpinada,
  iniciaEmpinada,
  motivoEmpinada,
  motivoSemBarra,
} from "../../save";
import { defaultTune } from "..";
import { carSim } from "./car-sim";
import { iniciaBarraFwd, modoBarraFwd, textoBarraFwd, transfBarraFwd } from "./front-bar";
import { seguraFrente } from "./hold-the-front";
import { predictET } from "./predictions";
import type { Sim } from "./record";
import { stepCar } from "./step";
import { batenteDe, empDe, empinouSemBarra, passoEmpinada, pousa } from "./wheelie";
import { LIM_PX } from "./wheelie-tables";

// With `spy` the module keeps its real behaviour but its functions can be overridden, which the
// test on the class needs for `categoriaDe`.
vi.mock("../../rules/classes/car-class", { spy: true });

/**
 * Settings in `t` are laid over the default tune of this very build, so a test names just the ones
 * it cares about.
 */
const sim = (id = "imperial_cupe", b: Partial<Build> = {}, t: Partial<Tune> = {}): Sim => {
  const build = mkBuild(id, b);
  return carSim(id, build, { ...defaultTune(id, build), ...t });
};

beforeEach(() => {
  poeS({ builds: {}, tunes: {}, cond: {}, stats: {}, estoque: [], quebrado: {} } as unknown as Save);
});

describe("a touch-down", () => {
  // Makes a new car for each landing, so damage from one call can't hide or block that of the
  // next. `x` against `dist` tells whether the finish has been passed.
  const cai = (vz: number, jogador: boolean, x = 50) => {
    const s = Object.assign(sim(), { jogador, launched: true, x, dist: 201.17 });
    pousa(s, empDe(s), vz);
    return s.emp!;
  };

  it("bends or breaks the front of the player's car alone", () => {
    // A landing is told above 0.25 m/s, not at it, while bending and breaking start exactly at 1.4
    // and 2.6.
    expect(cai(0.25, true).avisos).toEqual([]);
    expect(cai(1.39, true)).toMatchObject({ empenou: false, avisos: ["pouso"] });
    expect(cai(1.4, true)).toMatchObject({ empenou: true, quebrou: false, rol: 0.012, avisos: ["pouso", "empenou"] });
    expect(cai(2.6, true)).toMatchObject({ quebrou: true, semTempo: true, rol: 0.3 });
    // At 210 m of 201.17 the run is over, so the suspension breaks but the time stands.
    expect(cai(2.6, true, 210)).toMatchObject({ quebrou: true, semTempo: false });
    // A rival's landing returns before the damage part; the strength is still worked out, 3 / 2.6
    // held to 1.
    expect(cai(3, false)).toMatchObject({ empenou: false, quebrou: false, pancada: 1 });
  });

  it("costs grip for the rest of the run, with the tyres' air worked in again at every step", () => {
    // The tyre record has to exist before the landing: `desalinha` scales `s.mu` and also `muBase`
    // in that record. Were the base left alone, the steps below would work the grip out from it
    // and lose the 0.97.
    const s = Object.assign(sim(), { jogador: true, launched: true });
    iniciaEmpinada(s, "imperial_cupe");
    iniciaPneu(s, "imperial_cupe", { semFuro: true });
    const mu = s.mu;
    pousa(s, s.emp!, 1.5);
    for (let i = 0; i < 5; i++) stepCar(s, 1 / 600, { throttle: 0 });
    expect(s.mu / mu).toBeCloseTo(0.97, 5);
  });
});

it("the nose stays where it is while just enough load is lifted, and rests on the bumper in the end", () => {
  // Starting at the wheelie height skips the branch that first raises the nose there, so the pitch
  // equation runs from the first step.
  const s = Object.assign(sim(), { wheelie: LIM_PX });
  // 0.8 / `sobraLim` is 1, which at pitch 0 cancels the weight term exactly: no speed builds up.
  passoEmpinada(s, 1 / 600, 0.8);
  expect(s.emp).toMatchObject({ ang: 0, vel: 0 });
  // Two seconds with a ratio of 1.3 / 0.8 = 1.625 carry the pitch to the bumper stop, where it is
  // held. `raspou` lets the notice through once, however many steps the bumper drags.
  for (let i = 0; i < 1200; i++) passoEmpinada(s, 1 / 600, 1.3);
  expect(s.emp).toMatchObject({ raspa: true, raspou: true, ang: s.emp!.batRad, avisos: ["raspa"] });
  // An id with a suffix finds the row of its model, while a model without a row ends at the
  // default of 18 degrees here.
  expect(batenteDe("imperial_cupe~2")).toBe(19.7);
  expect(batenteDe("fernao")).toBe(18);
});

it("only a rear-drive car without a bar passes the wheelie height", () => {
  // Parts strong enough to lift the front; `lift` lays the tested difference over them, so the
  // cars differ by drive and bar and not by tune-up.
  const forte = {
    turbo: "t80",
    wg: "m14",
    alim: "inj",
    ecu: "m2",
    ign: "bobinas",
    pneu: "slick",
    emb: "multi",
    suspR: "ladder",
    bicos: "b8x120",
    internos: "billet4",
    comb: "metanol",
  };
  const lift = (id: string, b: Partial<Build>) => {
    const build = mkBuild(id, { ...forte, ...b });
    return predictET(id, build, defaultTune(id, build));
  };
  const barra = lift("imperial_cupe", { barra: "sim" });
  expect(barra.empFora).toBe(false);
  expect(barra.empCm).toBeLessThan(5.5);
  expect(lift("fernao", {}).empCm).toBe(0);
  // The limit is 12 px plus a tolerance of 0.05 and the comparison is strict: 12.05 still passes,
  // 12.06 doesn't.
  expect(empinouSemBarra(Object.assign(sim(), { whMax: 12.05 }))).toBe(false);
  expect(empinouSemBarra(Object.assign(sim(), { whMax: 12.06 }))).toBe(true);
});

it("a tune that lifts the front too high is tamed until its run is legal", () => {
  const [forte] = DEGRAUS_ALT[11];
  const b = mkBuild(forte.car, { ...forte.b, barra: "nao", suspF: "regulavel" });
  // These settings are chosen to lift the front too far; the next assertion makes sure of it, or
  // the taming would prove nothing.
  const t = rivalTune(forte.car, b, { sus: { retF: 1, compF: 5, molaF: 2, preF: 0 } });
  expect(predictET(forte.car, b, t).empFora).toBe(true);
  // `seguraFrente` changes the tune it is given, so the same `t` is checked afterwards and
  // predicted again.
  expect(seguraFrente(forte.car, b, t)).toBe(1);
  expect(t).toMatchObject({ suspD: 9, sus: { retF: 9, molaF: 5.5 } });
  expect(predictET(forte.car, b, t).empFora).toBe(false);
  // For the front-drive car there is nothing to tame, and the result is 0.
  expect(seguraFrente("fernao", mkBuild("fernao", {}), defaultTune("fernao"))).toBe(0);
});

describe("the damage of a run", () => {
  it("is booked once, priced, bars the car and goes with the service", () => {
    S.builds.imperial_cupe = mkBuild("imperial_cupe", {});
    const s = Object.assign(sim(), { jogador: true, launched: true });
    // Sets the outcome by hand instead of driving to it; the booking reads these flags from the
    // record.
    Object.assign(iniciaEmpinada(s, "imperial_cupe")!, { quebrou: true, raspou: true });
    expect(empinadaFimPassada("imperial_cupe", s)).toEqual([
      "Empinou, caiu e quebrou a suspensão dianteira: o carro não corre até consertar (Revisão na Oficina).",
      "O para-choque traseiro raspou no asfalto: funilaria de R$ 450 na Revisão.",
    ]);
    // The record remembers what was booked, so a second call for the same run adds no message and
    // leaves the count at 1.
    expect(empinadaFimPassada("imperial_cupe", s)).toEqual([]);
    expect(S.stats.suspQuebradas).toBe(1);
    // Suspension and bumper are priced apart and added up, 1950 in total.
    expect(custoDanoEmpinada("imperial_cupe")).toBe(1500 + 450);
    expect(motivoEmpinada("imperial_cupe")).toBe("Suspensão dianteira quebrada: faça a Revisão na Oficina.");
    consertaEmpinada("imperial_cupe");
    expect([custoDanoEmpinada("imperial_cupe"), motivoEmpinada("imperial_cupe")]).toEqual([0, null]);
  });

  it("follows a bent car into its next run", () => {
    // Damage saved by an earlier run. `iniciaEmpinada` must bring both drag and grip loss into the
    // new car before its first step.
    S.cond.imperial_cupe = { danoSusp: 1 };
    const s = sim();
    const mu = s.mu;
    expect(iniciaEmpinada(s, "imperial_cupe")).toMatchObject({ rol: 0.012, arrasto: 0.012 * s.mass * 9.81 });
    expect(s.mu).toBeCloseTo(mu * 0.97);
  });

  it("is told in the player's gender, and the class decides on the bar", () => {
    // Stands in for the hook that picks the word by gender and returns the second form, hence
    // "Desclassificada".
    const oa = vi.fn((_ele: string, ela: string) => ela);
    ganchos.oa = oa;
    vi.mocked(categoriaDe).mockReturnValue({ cod: "TT-B" } as ReturnType<typeof categoriaDe>);
    // 18.1 px / 0.6 is 30.17 cm, told as whole centimetres.
    expect(fraseEmpinada(Object.assign(sim(), { whMax: 18.1 }))).toBe(
      "Desclassificada na vistoria: a frente subiu 30 cm sem wheelie bar (o limite é 20 cm).",
    );
    expect([motivoSemBarra("imperial_cupe", sim().b), motivoSemBarra("fusca", sim().b)]).toEqual([true, false]);
    // The hook and the fixed class live outside the save, so `beforeEach` doesn't undo them and
    // they would leak into later tests.
    delete ganchos.oa;
    vi.mocked(categoriaDe).mockReset();
  });
});

describe("the bar of a front-drive car", () => {
  const b = (barra: string) => mkBuild("fernao", { barra });

  it("hangs, rests or lifts by its setting", () => {
    const texto = (barraAlt?: number) => textoBarraFwd(b("ajustavel"), { barraAlt } as Tune);
    // A step of the setting is 1.5 cm and 4 touches the ground: 3 lifts 1.5 cm, 1 lifts 4.5 cm.
    // Without a setting the bar hangs one step clear.
    expect([texto(), texto(4), texto(3), texto(1)]).toEqual([
      "rodinha a 1,5 cm do chão",
      "encostada no chão",
      "levanta a roda traseira 1,5 cm",
      "levanta a roda traseira 4,5 cm",
    ]);
    // A bar that can't be adjusted rests on the ground, whatever height the tune holds.
    expect(modoBarraFwd(b("sim"), { barraAlt: 9 } as Tune).modo).toBe("encostada");
  });

  it("keeps a third of the load transfer on the front once it bears", () => {
    const s = sim("fernao", { barra: "ajustavel" }, { barraAlt: 6 });
    const mg = s.mass * 9.81;
    // Setting 6 is two steps above the ground, so 3 cm of clearance, and 0.0875 of the car's
    // weight passes before the bar bears.
    const livre = (3 / 12) * 0.35 * mg;
    expect(transfBarraFwd(s, livre, mg)).toBeCloseTo(livre);
    expect(s.barraF?.encostada).toBe(false);
    // Of the 300 N beyond that, 200 N go to the rear and 100 N stay on the front.
    expect(transfBarraFwd(s, livre + 300, mg)).toBeCloseTo(livre + 200);
    expect(s.barraF?.encostada).toBe(true);
    expect(CARS.fernao.kind).toBe("fwd");
    const rwd = sim();
    iniciaBarraFwd(rwd);
    expect(rwd.barraF).toBeNull();
  });
});
