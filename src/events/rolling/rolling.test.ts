/*
 * Drives a rolling start without a page, from the lobby over the horns to the launch, and checks
 * the speed, the reaction, the foul, the sleeping driver and the rival's run. Each test begins
 * with a new game and a race that has already entered the rolling phase. The tests then advance
 * the shared `race` by ticks and launch through `keys`, so both are set back beforehand.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { ganchos } from "../../core";
import { monta } from "../../montagem";
import { abrirCorrida, keys, poeCorrida, race } from "../../race";
import { poeModo } from "../../shell";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { carSim, predictET } from "../../sim";
import { irRolando, posRivalRolando, textoRolando, tickRolando } from "./rolling-phase";
import { velRolando } from "./rolling-run";

vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

beforeAll(() => monta());
// With every random draw at 0.5 the horns fall at 1.2, 2.25 and 3.45 s.
beforeEach(() => {
  // A rival may also start too early: not in this one.
  vi.spyOn(Math, "random").mockReturnValue(0.5);
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeModo("hub");
  poeCorrida(null);
  keys.throttle = false;
  const [b, t] = [buildOf("fernao"), tuneOf("fernao")];
  const rival = {
    nome: "Rui",
    car: "fernao",
    b: { ...b },
    t: { ...t },
    etAlvo: 9.5,
    pers: "cascudo",
    queimaFixa: false,
  };
  abrirCorrida({ tipo: "evento", local: "rua", rolando: true, rival });
  irRolando();
});

afterEach(() => vi.restoreAllMocks());

const QUADRO = 1 / 60;

/** Rolls on until a moment of the phase's clock. */
function ate(t: number): void {
  // Stops at the last whole frame that doesn't pass `t`, or as soon as the car has launched.
  while (race!.fase === "rolando" && race!.clock + QUADRO <= t) tickRolando(QUADRO);
}

it("rolls at 60 km/h, or slower where second gear is short", () => {
  const s = carSim("fernao", buildOf("fernao"), tuneOf("fernao"));
  Object.assign(s, { gears: [3.5, 2, 1.3], final: 4.5, r: 0.3, t: { ...s.t, limiter: 6000 } });
  // Second gear may turn the engine at 75% of 6000 rpm, about 471 rad/s: times 0.3 m, over 2 ×
  // 4.5, that is 15.7 m/s.
  expect(velRolando(s) * 3.6).toBeCloseTo(56.5, 1);
  expect(velRolando({ ...s, final: 3 }) * 3.6).toBeCloseTo(60);
});

it("counts the reaction from the third horn, where both cars cross the line", () => {
  const R = race!;
  const [, , h3] = R.treeTimes!;
  expect(h3).toBeGreaterThan(2.4);
  expect(h3).toBeLessThan(4.5);
  ate(h3 - 0.1);
  expect([R.fase, R.tree, R.buzinas, textoRolando(R)]).toEqual([
    "rolando",
    2,
    2,
    "Segunda buzina… pé encostado no acelerador.",
  ]);
  expect(posRivalRolando(R).x).toBeCloseTo(R.s.x);
  ate(h3 + 0.15);
  keys.throttle = true;
  // A shorter last tick puts the launch at exactly 0.15 s after the horn, which a whole frame
  // could miss.
  tickRolando(h3 + 0.15 - R.clock);
  expect(R).toMatchObject({ fase: "run", greenAt: h3, tree: 6, foul: false });
  expect(R.released! - h3).toBeCloseTo(0.15);
  expect(R.s.x).toBeCloseTo(0.15 * R.vRola!);
  expect(R.pops.at(-1)!.txt).toBe("REACAO PERFEITA");
});

it("fouls on an early throttle, and leaves by itself when the driver sleeps", () => {
  const R = race!;
  ate(R.treeTimes![1]);
  keys.throttle = true;
  tickRolando(QUADRO);
  expect(R).toMatchObject({ fase: "run", greenAt: null, tree: 7, foul: true });

  poeModo("hub");
  keys.throttle = false;
  abrirCorrida({ tipo: "treino", local: "pista", rolando: true, rival: null });
  irRolando();
  const sono = race!;
  // Far beyond the last horn: the loop ends when the car leaves by itself, at most one frame after
  // the 2.5 s are over.
  ate(99);
  expect(sono.released! - sono.greenAt!).toBeGreaterThan(2.5);
  expect(sono.released! - sono.greenAt!).toBeLessThan(2.55);
  expect(sono.pops.at(-1)!.txt).toBe("DORMIU NA BUZINA");
});

it("gives the rival a run that begins on the move, scaled like its standing start", () => {
  const rv = race!.rival!;
  const parado = predictET("fernao", rv.b, rv.t, "rua").et;
  expect(rv.tr![0][2] * (9.5 / parado)).toBeGreaterThan(14);
  expect(rv.tr![0][12]).toBe(2);
  // The 9.5 s are meant from a standing start, so rolling over the line has to take less.
  expect(rv.et).toBeLessThan(9.5);
  expect(rv.rt).toBeGreaterThan(0.06);
  expect(ganchos.buzinasHud).toBeDefined();
});
