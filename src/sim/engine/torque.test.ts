/*
 * Checks the torque model against numbers worked out from its own formulas. A small helper turns a
 * car id and a few parts into an engine record and a matching tune, which go to engineTorque at a
 * fixed speed, load and boost. The supercharger case stops earlier, at the torque that airTorque
 * gives.
 */
import { describe, expect, test } from "vitest";
import { defaultBuild, mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { airTorque } from "./air-torque";
import { safeTune } from "./base-map";
import { defaultTune } from "./default-tune";
import { gicIdeal } from "./fuel";
import { mbtAdv } from "./knock";
import { novaLeitura } from "./reading";
import { engineSpec } from "./spec";
import { engineTorque } from "./torque";

const carro = (id: string, b: Partial<Build> = {}, t: Partial<Tune> = {}) => {
  const build = mkBuild(id, b);
  // The defaults are those of this very build, so changed parts get a tune to match; the overrides
  // in t come last and win.
  return { e: engineSpec(id, build), t: { ...defaultTune(id, build), ...t } };
};

describe("torque model", () => {
  test("jets: the ideal one gives lambda 1, a larger one richens by the power of 1.6", () => {
    const { e, t } = carro("fernao");
    // At 4000 rpm, without boost and with ar at 180, the other factors of the carburettor's lambda
    // are 1, which leaves (ideal / gic) ** 1.6 as long as the pump keeps up.
    const lam = (gic: number) => engineTorque(e, { ...t, gic, ar: 180 }, 4000, 0.5, 0).lam;
    expect(lam(gicIdeal(e))).toBe(1);
    expect(lam(gicIdeal(e) * 1.1)).toBeCloseTo(1.1 ** -1.6, 12);
  });

  test("spark: 10 degrees late cost 11 %, 10 early 9 %", () => {
    const { e, t } = carro("fernao");
    const mbt = mbtAdv(4000, 0, e);
    // The sixth argument replaces the advance outright, because k2s defaults to 1. Friction at
    // 4000 rpm, 4 + 0.0012 * 4000 per unit of e.vd, is added back so that the ratios compare
    // combustion alone.
    const bruto = (adv: number) => engineTorque(e, t, 4000, 1, 0, adv).T + (4 + 4.8) * e.vd;
    expect(bruto(mbt - 10) / bruto(mbt)).toBeCloseTo(0.89, 12);
    expect(bruto(mbt + 10) / bruto(mbt)).toBeCloseTo(0.91, 12);
    // 1 - 0.0011 * 60² is -2.96, so the floor of 0.4 applies.
    expect(bruto(mbt - 60) / bruto(mbt)).toBeCloseTo(0.4, 12);
  });

  test("without load only friction is left, and no speed below 700 rpm counts", () => {
    const { e, t } = carro("fernao");
    expect(engineTorque(e, t, 3000, 0, 0).T).toBeCloseTo(-7.6 * e.vd, 12);
    expect(engineTorque(e, t, 200, 1, 0)).toEqual(engineTorque(e, t, 700, 1, 0));
  });

  test("misfire: cables fail above 1.1 bar, coils above the limit of the fuel", () => {
    const turbo = { turbo: "t50", internos: "forj4" };
    const cabos = carro("fernao", turbo);
    expect(engineTorque(cabos.e, cabos.t, 4000, 1, 1.5).misfire).toBe(true);
    const bobinas = carro("fernao", { ...turbo, ign: "bobinas" });
    expect(engineTorque(bobinas.e, bobinas.t, 4000, 1, 2.4).misfire).toBe(false);
    expect(engineTorque(bobinas.e, bobinas.t, 4000, 1, 2.5).misfire).toBe(true);
    const amp = carro("fernao", { ...turbo, ign: "bobinas", ampIgn: "fp4" });
    expect(engineTorque(amp.e, amp.t, 4000, 1, 4).misfire).toBe(false);
  });

  test("a pump that runs short leans the mixture by the shortfall", () => {
    const { e, t } = carro("fernao");
    const solto = engineTorque(e, t, 5000, 1, 0);
    // A use of 0.8 would scale the capacity by 0.64, and 0.8 / 0.64 is 1.25. Demand is taken from
    // the lambda before leaning, so it is equal in both runs.
    e.bombaCap *= solto.usoBomba / 1.25;
    const curto = engineTorque(e, t, 5000, 1, 0);
    expect([solto.faltaBomba, curto.faltaBomba]).toEqual([false, true]);
    expect(curto.usoBomba).toBeCloseTo(1.25, 10);
    expect(curto.lam).toBeCloseTo(solto.lam * 1.25, 10);
  });

  test("a belt-driven supercharger loses nothing off boost, a large turbine does", () => {
    const base = (turbo: string) => {
      const { e } = carro("imperial_cupe", { turbo });
      return airTorque(e, 3000, 0).base;
    };
    expect(base("blower")).toBe(base("none"));
    expect(base("t106")).toBeLessThan(base("none") * 0.93);
  });

  test("a record handed in gets the same reading as a new one", () => {
    const saida = novaLeitura();
    for (const b of [{}, { alim: "inj", ecu: "m3", turbo: "t58", ic: "front", ign: "bobinas" }]) {
      const { e, t } = carro("fernao", b, { malha: true });
      for (const [rpm, load, boost] of [
        [900, 0.12, 0],
        [4300, 0.7, 0.2],
        [6100, 1, 0.9],
      ]) {
        const nova = engineTorque(e, t, rpm, load, boost, null, 2);
        // One record serves both builds and all their points, so a value left over from the call
        // before would show in the comparison.
        expect(engineTorque(e, t, rpm, load, boost, null, 2, null, null, saida)).toBe(saida);
        expect(saida).toEqual(nova);
      }
    }
  });

  test("the safe map runs every factory engine family without knock or lean mixture", () => {
    for (const id of ["fernao", "imperial_cupe", "kensei", "varsa", "pipo", "bravio", "fusca", "corisco"]) {
      const b = defaultBuild(id);
      const t = safeTune(id, b, defaultTune(id, b));
      const e = engineSpec(id, b);
      const r = engineTorque(e, t, Math.min(5000, t.limiter), 1, e.turbo ? e.spring : 0, null, 3);
      // The id stands in the tuple so that a failure names the car.
      expect([id, r.knock, r.lean, r.misfire]).toEqual([id, 0, 0, false]);
    }
  });
});
