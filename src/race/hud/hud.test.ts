/*
 * Checks how long rising messages live, which alerts are listed and what the instruments read in a
 * frame. The tests share one helper that builds a car from the installed catalogue and overrides
 * just the fields under test, so the functions run on plain data and a canvas stub.
 */
import { beforeAll, expect, test } from "vitest";
import { defaultBuild, instalaCatalogo } from "../../catalogue";
import type { Contexto } from "../../platform";
import type { Race } from "../../core";
import { carSim, defaultTune, type Sim } from "../../sim";
import { alertas } from "./hud-alerts";
import { leiturasDoHud } from "./hud-readings";
import { desenhaAvisos } from "./rising-messages";

beforeAll(() => instalaCatalogo());

/**
 * Values in s win over the built car's, while an s inside R would replace that car whole. The cast
 * hides the Race fields left unset.
 */
const corrida = (s: Partial<Sim>, R: Partial<Race> = {}): Race =>
  ({
    s: { ...carSim("fernao", defaultBuild("fernao"), defaultTune("fernao")), ...s },
    fase: "run",
    dist: 201.17,
    pops: [],
    ...R,
  }) as Race;

test("a message lives 1.3 s at any frame rate", () => {
  const g = { fillRect() {} } as unknown as Contexto;
  for (const hz of [30, 60, 144]) {
    const R = corrida({}, { pops: [{ txt: "TROCA PERFEITA", cor: "#fff", t: 0 }] });
    const anda = (s: number): void => {
      for (let i = 0; i < Math.round(s * hz); i++) desenhaAvisos(g, R, () => 320, 40, 1 / hz);
    };
    // At 144 Hz this is 173 frames, 1.201 s; the next 29 bring the message to 1.403 s.
    anda(1.2);
    expect(R.pops.length).toBe(1);
    anda(0.2);
    expect(R.pops.length).toBe(0);
  }
});

test("alerts: the graver of two that exclude each other, in a fixed order", () => {
  const textos = (R: Race, comPod = false) => alertas(R, comPod).map(([t]) => t);
  expect(textos(corrida({}))).toEqual([]);
  expect(
    textos(corrida({ knockFlash: 1, reservFlash: 1, leanFlash: 1, misfire: true, broke: "biela" }, { foul: true })),
  ).toEqual(["DETONACAO", "FALTA COMBUSTÍVEL", "FALHANDO", "MOTOR QUEBROU", "QUEIMOU A LARGADA"]);
  // Lean mixture, left out above beside knock and low fuel, shows here.
  expect(textos(corrida({ leanFlash: 1, x: 210, para: 3, chuteOn: false }))).toEqual([
    "MISTURA POBRE",
    "ABRA O PARAQUEDAS!",
  ]);
});

test("readings of a frame", () => {
  const queima = corrida({ gear: 2 }, { fase: "burnout", burnRpm: 5200, burnV: -1 });
  // The burnout takes its engine speed from burnRpm, and shows gear 1 although the car's gear is
  // 2.
  expect(leiturasDoHud(queima)).toMatchObject({ rpm: 5200, rpmLuz: 5200, marcha: "1" });
  // The tyres spin: the engine revs past the shift point, the road speed doesn't.
  const patina = leiturasDoHud(corrida({ we: 700, v: 5, gear: 0, lam: 1.1 }));
  expect(patina.rpmLuz).toBeLessThan(patina.rpm / 2);
  expect(patina).toMatchObject({ marcha: "1", lamRuim: true });
  expect(leiturasDoHud(corrida({ shifting: 0.1, lam: 1 }))).toMatchObject({ marcha: "-", lamRuim: false });
});
