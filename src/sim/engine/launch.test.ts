/*
 * Checks the launch limiters and the burnout engine on simulated fernao cars. The limiter tests
 * set fields such as em2s, f2s and seg2s straight on the car, so each phase is reached without
 * running a launch. The burnout tests instead step a small engine state through time, and that
 * state carries over from one run to the next within a test.
 */
import { describe, expect, test } from "vitest";
import { mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { carSim } from "../car/car-sim";
import {
  burn3Padrao,
  cargaPneuBurnout,
  type EntradaBurnout,
  giroBurnout,
  type MotorBurnout,
  passoMotorBurnout,
} from "./burnout";
import { passoCorte, temEscolhaCorte, tipoCorte } from "./cut-types";
import { defaultTune } from "./default-tune";
import { corte2sDe, kBoost2s, kPonto2s, largadaTurbo, luz2s, tem3Step, zera2s } from "./launch-limiters";

const sim = (b: Partial<Build> = {}, t: Partial<Tune> = {}) => {
  // The default tune is worked out for this very build, since parts change it; the overrides go on
  // last and win.
  const build = mkBuild("fernao", b);
  return carSim("fernao", build, { ...defaultTune("fernao", build), ...t });
};
const INJ = { alim: "inj", ecu: "m2", ign: "bobinas" };

describe("launch limiters", () => {
  test("boost and advance are whole from a build-up of 0.85", () => {
    // Just below the threshold the two ramps give 0.849 / 0.85 and 0.699 / 0.7, both 0.999 when
    // rounded. From 0.85 on, a branch returns exactly 1.
    expect([kBoost2s(0.849), kPonto2s(0.849)].map((k) => k.toFixed(3))).toEqual(["0.999", "0.999"]);
    expect([kBoost2s(0.85), kPonto2s(0.85), kBoost2s(0)]).toEqual([1, 1, 0]);
  });

  test("how the limiter sounds follows turbo, phase and cut", () => {
    const aspirado = Object.assign(sim(INJ), { em2s: true, seg2s: 1.1 });
    expect(corte2sDe(aspirado)).toBe("limpo");
    expect(corte2sDe(Object.assign(aspirado, { seg2s: 1.2 }))).toBe("estalo");
    const turbo = Object.assign(sim({ ...INJ, turbo: "t58" }), { em2s: true });
    // The same car is changed in place, so f2s stays at 1 afterwards: the injection cut below is
    // heard as clean even in phase 4.
    const jeito = [0.1, 0.3, 0.5, 1].map((f2s) => corte2sDe(Object.assign(turbo, { f2s })));
    expect(jeito).toEqual(["limpo", "estalo", "2step", "2step"]);
    expect(corte2sDe(Object.assign(turbo, { corteInj: true }))).toBe("limpo");
    expect(corte2sDe(Object.assign(turbo, { em2s: false }))).toBe("");
  });

  test("the lamp blinks while the build-up grows", () => {
    const s = Object.assign(zera2s(sim(INJ)), { em2s: true });
    // Phase 1 flips the lamp 4 times a second: 0.3 * 4 = 1.2 floors to an odd 1, dark, and 0.5 * 4
    // = 2 is even, lit. In phase 4 it stays lit at any moment.
    expect([luz2s(s, 0), luz2s(s, 0.3), luz2s(s, 0.5)]).toEqual([true, false, true]);
    expect(luz2s(Object.assign(s, { f2s: 1 }), 0.3)).toBe(true);
  });

  test("a module with its own 2-step ignores the 3-step; only injected engines choose what they cut", () => {
    expect([tem3Step(sim({ ...INJ, step3: "fx3" }).b), tem3Step(sim({ step3: "fx3" }).b)]).toEqual([false, true]);
    const carb = sim({}, { corteFim: "igninj" });
    expect([tipoCorte(carb.E, carb.t, "fim"), temEscolhaCorte(carb.E, "fim")]).toEqual(["ign", false]);
    const inj = sim(INJ);
    const passo = passoCorte(inj.E, inj.t, "2s");
    // The step writes to the tune that it was made with, which is why tipoCorte sees the new
    // choice through inj.t.
    passo.set(1);
    expect([passo.get(), passo.o.fmt(1), tipoCorte(inj.E, inj.t, "2s")]).toEqual([1, "injeção", "inj"]);
    expect(temEscolhaCorte(inj.E, "3s")).toBe(false);
  });

  test("only turbo engines want a launch rpm of their own, never below 3800", () => {
    expect(largadaTurbo(sim().E)).toBeNull();
    expect(largadaTurbo(sim({ turbo: "blower" }).E)).toBeNull();
    // 3800 is the floor of the clamp, and its ceiling is kept from falling below that for engines
    // with a low limiter.
    expect(largadaTurbo(sim({ turbo: "ea20" }).E)).toBe(3800);
  });
});

describe("burnout", () => {
  const frita = (s: ReturnType<typeof sim>, segundos: number, M: MotorBurnout, o: EntradaBurnout) => {
    let bateu = 0;
    let espirrou = 0;
    // Steps of 1/600 s; the counts are of steps, so a vent flagged for two steps in a row would
    // count twice.
    for (let i = 0; i < segundos * 600; i++) {
      if (passoMotorBurnout(M, s, 1 / 600, o)) bateu++;
      if (M.espirrou) espirrou++;
    }
    return { bateu, espirrou };
  };
  const novo = (): MotorBurnout => ({
    rpm: 950,
    carga: 0,
    boost: 0,
    corteT: 0,
    flame: 0,
    fritando: 0,
    bov: 0,
    bovArmado: false,
    noCorte: false,
    espirrou: false,
  });

  test("limits", () => {
    const s = sim({ step3: "fx3" }, { limiter: 7000 });
    expect([burn3Padrao(s.E, s.t), burn3Padrao(s.E, { ...s.t, limiter: 4500 })]).toEqual([5000, 4300]);
    expect(giroBurnout(s.E, s.t)).toBe(5000);
    const m2 = sim(INJ, { limiter: 7000, burnMod: 2900 });
    // A burnMod of 2900 leaves the limiter's 7000 in force, while 4500 is taken as given.
    expect([giroBurnout(m2.E, m2.t), giroBurnout(m2.E, { ...m2.t, burnMod: 4500 })]).toEqual([7000, 4500]);
    expect(cargaPneuBurnout(s, 1500)).toBe(0);
  });

  test("the engine spins the tyres, idles again, and vents its turbo once", () => {
    const s = sim({ turbo: "t50", ic: "front", ign: "bobinas" });
    const M = novo();
    const lim = giroBurnout(s.E, s.t);
    frita(s, 4, M, { ped: 1, lim, molhado: 1 });
    expect(M.fritando).toBeGreaterThan(0.5);
    expect(M.boost).toBeGreaterThan(0.3);
    // Runs on with the same M, as the boost built under full pedal is what the valve has to vent.
    const solta = frita(s, 5, M, { ped: 0, lim });
    expect(solta).toEqual({ bateu: 0, espirrou: 1 });
    // Engine speed may be some 25 rpm off 950, but spin and boost must reach exactly 0, not just
    // fade towards it.
    expect([Math.round(M.rpm / 50) * 50, M.fritando, M.boost]).toEqual([950, 0, 0]);
  });

  test("free of the wheels it bounces off the limiter, with flames unless the cut is clean", () => {
    const s = sim();
    const M = novo();
    expect(frita(s, 3, M, { ped: 1, lim: 5000, solto: true }).bateu).toBeGreaterThan(3);
    // Clears what the run before may have left, so that a flame at the end could come only from
    // the clean cut.
    M.flame = 0;
    frita(s, 1, M, { ped: 1, lim: 5000, solto: true, limpo: true });
    expect(M.flame).toBe(0);
    expect(M.rpm).toBeLessThanOrEqual(5150);
  });
});
