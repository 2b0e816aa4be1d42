/*
 * Tests what `motorOuvido` reports on the title, on the dyno and in a race. Each test starts from
 * a new save, sets the mode, window, hook or race that the function reads, and checks the result.
 * That state is shared by the modules, so mode, window and dyno hook are put back after each test,
 * and the tests that set a race clear it at their end.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ganchos, type Race, S } from "../../core";
import type { MotorNoDino } from "../../dyno";
import { monta } from "../../montagem";
import { poeRace } from "../../race";
import { novoJogo } from "../../save";
import { poeJanela, poeModo } from "../../shell";
import { carSim, defaultTune } from "../../sim";
import { motorOuvido } from "./engine-heard";

beforeAll(monta);
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
});
const { motorNoDino } = ganchos;
afterEach(() => {
  poeModo("titulo");
  poeJanela(null);
  ganchos.motorNoDino = motorNoDino;
});

/**
 * A speed of 0 means that the rollers don't drive the engine, so the car is heard at idle unless
 * something silences it.
 */
const PARADO: MotorNoDino = { rpm: 0, carga: 0, boost: 0, bov: 0, corte: 0, lim: 7000, manual: null };

function noDino(vivo: Partial<MotorNoDino> = {}): ReturnType<typeof motorOuvido> {
  poeModo("hub");
  poeJanela("dyno");
  ganchos.motorNoDino = () => ({ ...PARADO, ...vivo });
  return motorOuvido();
}

test("the title idles a plain engine", () => {
  const { rpm, carga, bravo, som } = motorOuvido();
  // The title's speed is 950 plus or minus 40, whatever the clock says.
  expect(rpm).toBeGreaterThanOrEqual(910);
  expect(rpm).toBeLessThanOrEqual(990);
  expect({ carga, bravo, perfil: som.perfil }).toEqual({ carga: 0.1, bravo: 0.6, perfil: "ap" });
});

test("the dyno lets hear the car on it, at idle while it waits", () => {
  expect(noDino().rpm).toBeGreaterThan(600);
  expect(noDino({ rpm: 5000, carga: 0.9, boost: -0.4, corte: 3 })).toMatchObject({ rpm: 5000, boost: 0, corte: 3 });
  expect(noDino({ rpm: 5000, carga: Number.NaN }).carga).toBe(0);
});

test("a car that can't run is silent on it, a customer's runs all the same", () => {
  expect(noDino({ manual: { ligado: false, fervendo: false } }).rpm).toBe(0);
  S.quebrado[S.cur] = { motivo: "x" } as never;
  expect(noDino().rpm).toBe(0);
  // The customer's car is the same broken one with the same build, so only the customer makes the
  // difference.
  Object.assign(S, { bancada: "cliente", cliente: { car: S.cur, b: S.builds[S.cur], t: S.tunes[S.cur] } });
  expect(noDino().rpm).toBeGreaterThan(600);
  Object.assign(S, { bancada: undefined, cliente: null, quebrado: {} });
  S.builds[S.cur].falta = ["motor"];
  expect(noDino().rpm).toBe(0);
});

test("behind the line only a wheel that something drives or brakes is heard", () => {
  const s = carSim(S.cur, S.builds[S.cur], defaultTune(S.cur, S.builds[S.cur]));
  const canta = (R: Partial<Race>, Troda = 0): number => {
    // The car is past the line, 300 against 201, and smokes in all three cases; only the torque or
    // the phase varies.
    Object.assign(s, { smoke: 0.4, x: 300, Troda });
    poeRace({ s, fase: "fim", dist: 201, ...R } as Race);
    return motorOuvido().canta;
  };
  poeModo("corrida");
  expect([canta({}), canta({}, 30), canta({ fase: "run", auto: true })]).toEqual([0, 0.4, 0.4]);
  poeRace(null);
});

test("a blown engine runs down and falls silent within three seconds; with a broken gearbox it idles on", () => {
  // The run-down is timed by `performance.now()`, so that clock alone is faked.
  vi.useFakeTimers({ toFake: ["performance"] });
  const s = carSim(S.cur, S.builds[S.cur], defaultTune(S.cur, S.builds[S.cur]));
  // In rad/s, about 5730 rpm.
  s.we = 600;
  poeRace({ s, fase: "fim" } as Race);
  poeModo("corrida");
  expect(motorOuvido().rpm).toBeGreaterThan(5000);
  Object.assign(s, { broke: "Câmbio quebrou", quebrouCx: true });
  expect(motorOuvido().rpm).toBeGreaterThan(5000);
  Object.assign(s, { broke: "Biela", quebrouCx: false });
  // The steps add up to 0, 500, 1000 and 2000 ms. Over a run-down of 1.5 s that leaves all, two
  // thirds, one third and none of the speed: about 5730, 3820, 1910 and 0 rpm. Lowering `s.we`
  // after the first reading shows that the speed kept from the failure counts, not the
  // simulation's.
  const giros = [0, 500, 500, 1000].map((ms) => {
    vi.advanceTimersByTime(ms);
    const { rpm } = motorOuvido();
    // The simulation lets the engine idle.
    s.we = 100;
    return rpm;
  });
  expect(giros).toEqual([...giros].sort((a, b) => b - a));
  expect(giros[0]).toBeGreaterThan(5000);
  expect(giros[3]).toBe(0);
  poeRace(null);
  vi.useRealTimers();
});
