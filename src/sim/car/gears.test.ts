/*
 * Runs simulated cars through gear shifts, reverse, the torque converter and the player's
 * automatic box. Cars are built with a default tune, then either stepped at a fixed rate from rest
 * or set straight into a rolling state, after which the shift functions are called directly. The
 * helpers change the car they get and return the same object, so the order of calls within a test
 * matters.
 */
import { describe, expect, it } from "vitest";
import { mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { defaultTune } from "..";
import { modoCxAuto, sobeCxAuto } from "./automatic";
import { carSim } from "./car-sim";
import { stallReal } from "./converter";
import { wheelRpm } from "./gearbox";
import { predictET } from "./predictions";
import type { EntradaSim, Sim } from "./record";
import { deveTrocar, engataRe, estadoTroca, saiDaRe, semCorteTroca, shiftDown, shiftUp } from "./shifting";
import { stepCar } from "./step";

/**
 * `anda` has the same 600 written into its loop, so the two must change together or its seconds
 * stop being seconds.
 */
const DT = 1 / 600;
const RAD = (2 * Math.PI) / 60;

const sim = (id: string, b: Partial<Build> = {}, t: Partial<Tune> = {}): Sim => {
  // The entries of `t` are spread last and so win over the default tune, which is worked out for
  // the finished build.
  const build = mkBuild(id, b);
  return carSim(id, build, { ...defaultTune(id, build), ...t }, { burn: true });
};
const anda = (s: Sim, segundos: number, input: EntradaSim): Sim => {
  for (let i = 0; i < segundos * 600; i++) stepCar(s, DT, input);
  return s;
};
/** Rolling with the engine turning with the wheels of the engaged gear. */
const rodando = (s: Sim, gear: number, rpm: number): Sim => {
  // Speeds follow from the rpm in order, engine to wheel to road, so nothing slips at the start.
  // `sinceLaunch` at 5 s is far past the foot brake's release. A shift under way is not cleared
  // here.
  s.gear = gear;
  s.launched = true;
  s.sinceLaunch = 5;
  s.clutch = 1;
  s.we = rpm * RAD;
  s.ww = s.we / (s.gears[gear] * s.final);
  s.v = s.ww * s.r;
  return s;
};

describe("a shift up", () => {
  const race = { alim: "inj", ecu: "m3", caixa: "forjado", ign: "bobinas" };
  const pronto = (b: Partial<Build>) => {
    const s = sim("imperial_cupe", { ...race, ...b });
    // Both values lie just above what a cut needs: the cases below lose it at pedal 0.5 and at
    // 0.79 of the shift rpm.
    return Object.assign(rodando(s, 0, 0.85 * s.t.shift), { pedalIn: 0.6 });
  };

  it("with the race module cuts with fire on a turbo engine and pops on any other", () => {
    const turbo = pronto({ turbo: "t67", wg: "m10" });
    expect(shiftUp(turbo)).toBe(true);
    expect(estadoTroca(turbo)).toEqual({
      trocando: true,
      sobe: true,
      corte: true,
      fogo: true,
      estalo: false,
      motivo: "",
    });
    expect([turbo.trocaCorteT, turbo.flame]).toEqual([0.1, 0.1]);
    const aspirado = pronto({});
    shiftUp(aspirado);
    expect(estadoTroca(aspirado)).toMatchObject({ corte: true, fogo: false, estalo: true, motivo: "aspirado" });
    // No step has run since the first shift, so it is still under way: the second request is
    // refused and the gear stays.
    expect(shiftUp(turbo)).toBe(false);
    expect(turbo.gear).toBe(1);
  });

  it("tells why it had no cut", () => {
    const s = pronto({ turbo: "t67" });
    // Works on a copy, so each case spoils one condition while the others still hold.
    const motivo = (muda: Partial<Sim>) => semCorteTroca({ ...s, ...muda });
    expect([
      semCorteTroca(null),
      motivo({ gear: s.gears.length - 1 }),
      motivo({ pedalIn: 0.5 }),
      motivo({ embIn: true }),
      motivo({ we: 0.79 * s.t.shift * RAD }),
      semCorteTroca(rodando(sim("imperial_cupe"), 0, 4000)),
      semCorteTroca(rodando(sim("varsa"), 0, 4000)),
    ]).toEqual(["marcha", "marcha", "pedal", "embreagem", "giro", "modulo", "automatico"]);
  });
});

it("a shift down that over-revs the engine hurts it at once", () => {
  const s = sim("fernao");
  const desce = (excesso: number) => {
    rodando(s, 1, 3000);
    // The previous call left its shift and its risk on the same car, and `rodando` resets neither.
    s.shifting = 0;
    s.risk = 0;
    // Scales the road speed so that first gear would turn the engine at `lim + excesso`. With
    // ratios 4 and 2, 3000 rpm in second means 6000 in first; to reach 6600 the speed grows by
    // 1.1.
    s.v *= (s.E.lim + excesso) / (wheelRpm(s) * (s.gears[0] / s.gears[1]));
    shiftDown(s);
    return s.risk;
  };
  // The two calls close in on the threshold, 700 rpm above `lim`.
  expect(desce(699)).toBe(0);
  expect(desce(701)).toBeCloseTo(45 * s.E.fragil);
});

it("reverse goes in and out at rest with the clutch pressed", () => {
  const s = sim("fernao");
  // Each refusal lacks one condition: first the car still rolls, then the clutch is up. The speed
  // of 0 stays for the calls after it.
  expect(engataRe(Object.assign(s, { v: 0.31 }), true)).toBe(false);
  expect(engataRe(Object.assign(s, { v: 0 }), false)).toBe(false);
  expect(engataRe(s, true)).toBe(true);
  s.launched = true;
  anda(s, 2, { throttle: 0.6 });
  // In reverse `x` falls while `v` stays positive.
  expect(s.x).toBeLessThan(-0.5);
  expect(s.v).toBeGreaterThan(0.3);
  expect(saiDaRe(s, true)).toBe(false);
  expect(saiDaRe(Object.assign(s, { v: 0 }), true)).toBe(true);
  expect(s.gear).toBe(0);
});

describe("a torque converter", () => {
  const arrancada = {
    caixa: "arr2",
    turbo: "t67",
    wg: "m10",
    alim: "inj",
    ecu: "m2",
    ign: "bobinas",
    pneu: "slick",
    bicos: "b8x60",
  };

  it("is held still by the transbrake, and creeps through the foot brake", () => {
    const input = { throttle: 1, clutchPressed: true };
    const trava = anda(sim("imperial_cupe", arrancada), 2, { ...input, trava: true });
    expect(trava).toMatchObject({ ww: 0, v: 0, segPor: "trava", empurra: false });
    // The high 2-step rpm and the short final drive bring more torque to the wheels than the foot
    // brake holds, which is what sets `empurra`.
    const pe = sim("imperial_cupe", arrancada, { twostep: 6000, final: 6 });
    let empurrou = false;
    for (let i = 0; i < 1200; i++) {
      stepCar(pe, DT, input);
      // `empurra` is written anew at each step and may be false at the last one, so any step that
      // pushed counts.
      empurrou ||= pe.empurra;
    }
    expect(pe.segPor).toBe("freio");
    expect(empurrou).toBe(true);
  });

  it("never stalls above the limiter, and higher with a spooled turbo", () => {
    const s = sim("imperial_cupe", arrancada);
    expect(stallReal(s, true)).toBeGreaterThan(stallReal(s));
    // The search starts at 1000 rpm and covers 60% of the gap to a target capped at the limiter,
    // so it can't pass it.
    expect(stallReal(sim("imperial_cupe", arrancada, { limiter: 3000 }), true)).toBeLessThanOrEqual(3000);
    expect(stallReal(sim("fernao"))).toBe(0);
  });

  it("drives down the strip by itself, without ever locking up on the two-speed box", () => {
    const b = mkBuild("imperial_cupe", arrancada);
    const p = predictET("imperial_cupe", b, defaultTune("imperial_cupe", b));
    expect(p.et).toBeLessThan(10);
    expect(p.tr.at(-1)?.[12]).toBe(2);
    // Top gear, full pedal and no slip would suit a lock-up, so it is the box's own `lockup` that
    // must keep the converter open.
    const s = rodando(sim("imperial_cupe", arrancada), 1, 5000);
    anda(s, 0.5, { throttle: 1 });
    expect(s.locked).toBe(false);
  });
});

describe("the automatic box of the player's car", () => {
  // `jogador` is what gives a car this automatic logic; the rival below goes without it and keeps
  // `cxa` null.
  const meu = (rpm: number, gear: number) => Object.assign(rodando(sim("varsa"), gear, rpm), { jogador: true });

  it("shifts later the deeper the pedal, and never out of top gear", () => {
    const s = meu(3000, 1);
    anda(s, 0.01, { throttle: 0.3 });
    const [leve, meio, fundo] = [0.25, 0.5, 1].map((pe) => sobeCxAuto(s, 1, pe));
    expect(fundo).toBeCloseTo(0.94 * s.t.shift);
    // Half pedal lies 0.25 / 0.6, about 42%, of the way from light to full, which fits a straight
    // ramp ending at 0.85 of the pedal.
    expect(meio).toBeCloseTo(leve + (fundo - leve) * (0.25 / 0.6));
    // An infinite shift point can't be reached by any rpm.
    expect(sobeCxAuto(s, s.gears.length - 1, 0.2)).toBe(Number.POSITIVE_INFINITY);
  });

  it("drops a gear at a stab of the pedal, and holds sport after it", () => {
    const s = meu(2600, 3);
    anda(s, 2, { throttle: 0.3 });
    // Read only after two seconds of steady pedal, since the box may have changed gear by itself
    // meanwhile.
    const antes = s.gear;
    anda(s, 0.2, { throttle: 0.9 });
    expect(s.gear).toBeLessThan(antes);
    expect(modoCxAuto(s)).toBe("S");
    expect(s.cxa?.solto).toBeGreaterThan(0.9);
    // Sport outlasts 3 s of light pedal but is gone after 3.6 s.
    anda(s, 3, { throttle: 0.1 });
    expect(modoCxAuto(s)).toBe("S");
    anda(s, 0.6, { throttle: 0.1 });
    expect(modoCxAuto(s)).toBe("D");
  });

  it("leaves the gears to the driver in manual mode, and to the plain rule in any other car", () => {
    const manual = Object.assign(meu(6400, 0), { cxModo: "M" });
    // Same rpm, gear and pedal as the rival below, which does shift up, so only the mode can
    // explain why this car stays in first.
    anda(manual, 0.3, { throttle: 1 });
    expect(manual.gear).toBe(0);
    expect(deveTrocar(meu(6400, 0))).toBe(false);
    const rival = rodando(sim("varsa"), 0, 6400);
    anda(rival, 0.3, { throttle: 1 });
    expect(rival).toMatchObject({ gear: 1, cxa: null });
  });
});
