/*
 * Checks the nitrous kit from the choice of shot to torque and damage, and the nitromethane blend
 * beside it. Cases that need a running car build one with `sim` and step its kit with
 * `nitroPasso`; two of them hand the result to `engineTorque`, and one feeds that reading to
 * `nitroDepois` until the engine breaks. The kit's state stays in `s.nos` between calls, so the
 * order of steps within a case matters.
 */
import { describe, expect, test } from "vitest";
import { mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { carSim } from "../car/car-sim";
import { safeTune } from "./base-map";
import { defaultTune } from "./default-tune";
import { combNitrometano } from "./nitromethane";
import { type AcertoNitro, nitroInicio, psiDaTemp, psiUtil, shotMax } from "./nitrous";
import { causaNitro, nitroDepois, nitroPasso } from "./nitrous-run";
import { engineTorque } from "./torque";

/**
 * The wet kit stands before `...b`, so a case can fit a dry one. One second since the launch is
 * past the default delay of 0.3 s.
 */
const sim = (b: Partial<Build> = {}, nitro: Partial<AcertoNitro> = {}, t: Partial<Tune> = {}) => {
  const build = mkBuild("fernao", { nitro: "umido", ...b });
  const s = carSim("fernao", build, { ...defaultTune("fernao", build), nitro, ...t });
  return Object.assign(s, { launched: true, sinceLaunch: 1 });
};
const DT = 1 / 600;
const pisa = { throttle: 1 };

describe("nitrous", () => {
  test("what fits: shots, pressures, dry kits", () => {
    expect(shotMax(mkBuild("bravio", { nitro: "seco" }), 8)).toBe(150);
    expect([shotMax(mkBuild("fernao", { nitro: "nao" })), shotMax(mkBuild("fernao", {}))]).toEqual([0, 0]);
    // 20 °C is the base of the curve, and 26 °C gives 760 × e^0.135 ≈ 870. The outer two would
    // come to about 126 and 1869 psi without the limits.
    expect([20, 26, -60, 60].map(psiDaTemp)).toEqual([760, 870, 300, 1150]);
    const seco = mkBuild("fernao", { nitro: "seco" });
    expect(nitroInicio("fernao", seco, defaultTune("fernao", seco))).toBeNull();
  });

  test("the bottle empties at the rate of its jets, and fades when nearly empty", () => {
    const s = sim({ aqNitro: "manta" }, { shot: 100 });
    const n = s.nos!;
    n.psi = 950;
    nitroPasso(s, DT, pisa, 5000, false);
    expect((n.kg0 - n.kg) / DT).toBeCloseTo(0.0756, 10);
    // A tenth of the capacity is half of the last fifth, hence 0.5 ** 0.7: about 554 of the 900
    // psi still push.
    expect(psiUtil({ ...n, psi: 900, kg: 0.1 * n.cap })).toBeCloseTo(900 * 0.5 ** 0.7, 10);
  });

  test("lifting closes it; only a pause longer than 0.2 s makes the reopening hit hard", () => {
    const s = sim({}, { atraso: 0 });
    const n = s.nos!;
    const solta = (passos: number) => {
      for (let i = 0; i < passos; i++) expect(nitroPasso(s, DT, { throttle: 0.94 }, 5000, false)).toBeNull();
      nitroPasso(s, DT, pisa, 5000, false);
      const bateu = n.pancada;
      n.pancada = false;
      return bateu;
    };
    // The first opening is hard after a single closed step because `tOff` starts at infinity. From
    // then on the pause counts: 60 steps are 0.1 s, 150 are 0.25 s.
    expect(solta(1)).toBe(true);
    expect(solta(60)).toBe(false);
    expect(solta(150)).toBe(true);
  });

  test("the button matters to the player alone", () => {
    const s = sim({}, { modo: "botao" });
    expect(nitroPasso(s, DT, pisa, 5000, false)).toBe(s.nos);
    s.jogador = true;
    expect(nitroPasso(s, DT, pisa, 5000, false)).toBeNull();
    s.nos!.botao = true;
    expect(nitroPasso(s, DT, pisa, 5000, false)).toBe(s.nos);
  });

  test("a shot adds its power; too much of it on stock pistons breaks the player's engine and says why", () => {
    const s = sim({ bomba: "alta" }, { shot: 150, atraso: 0 });
    s.jogador = true;
    const nos = nitroPasso(s, DT, pisa, 5000, false);
    const com = engineTorque(s.E, s.t, 5000, 1, 0, null, 1, nos);
    const sem = engineTorque(s.E, s.t, 5000, 1, 0, null, 1);
    expect(((com.T - sem.T) * 5000) / 7023).toBeGreaterThan(90);
    // The same reading serves every step, as if the engine were held at 5000 rpm; a simulated
    // minute ends the loop if nothing breaks.
    for (let i = 0; i < 600 * 60 && !s.broke; i++) {
      nitroDepois(s, { dt: DT, res: com, thr: 1, rpm: 5000 });
    }
    expect(s.broke).toBe(causaNitro(s.rNx!, s.E));
    expect(s.risk).toBeGreaterThanOrEqual(100);
  });

  test("a dry kit lives on what the injectors have left", () => {
    const b = { nitro: "seco", alim: "inj", ecu: "m2", ign: "bobinas" };
    const le = (bicos: string, psi = 950) => {
      const s = sim({ ...b, bicos }, { shot: 100, atraso: 0 });
      s.nos!.psi = psi;
      safeTune("fernao", s.b, s.t);
      return engineTorque(s.E, s.t, 6000, 1, 0, null, 1, nitroPasso(s, DT, pisa, 6000, false)).nx!;
    };
    expect(le("b24").entrega).toBeLessThan(0.9);
    expect(le("b80").entrega).toBe(1);
    expect(le("b24").lamN).toBeGreaterThan(le("b80").lamN);
    // A cold bottle gives less nitrous; the module still asks for the same fuel.
    expect(le("b24", 600).entrega).toBe(le("b24").entrega);
  });
});

test("a nitromethane blend asks for more fuel the stronger it is", () => {
  const c = combNitrometano(60);
  expect(c).toMatchObject({ nome: "nitrometano", nm: 0.6, pct: 60 });
  expect([c.mult, c.lamReq, c.oct].map((v) => v.toFixed(3))).toEqual(["5.040", "0.610", "-4.600"]);
  expect([combNitrometano().pct, combNitrometano(99).pct]).toEqual([30, 95]);
});
