/*
 * Checks the boost of belt-driven and compound superchargers, and how fuel reservoirs hold up
 * under acceleration. Builds come from the catalogue with a few parts swapped, and go through the
 * default tune into a whole car or a bare engine, so the expected numbers depend on catalogue data
 * as well as on the formulas. Some tests step a state record or one tune through several calls,
 * where the order counts.
 */
import { describe, expect, test } from "vitest";
import { mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { carSim } from "../car/car-sim";
import { boostTarget } from "./boost";
import { defaultTune } from "./default-tune";
import { TURBOS } from "./forced-induction";
import { reservBasta, reservConta, reservPasso, vazaoReserv } from "./fuel-reservoir";
import { CACHE_RESERV, reservNecessario } from "./needed-reservoir";
import { engineSpec } from "./spec";
import { ajustaPoliaSuper, giroMaxBlower, odBlower, pressaoPolia, superDepois } from "./superchargers";

const v8 = (b: Partial<Build>, t: Partial<Tune> = {}) => {
  const build = mkBuild("bravio", b);
  return carSim("bravio", build, { ...defaultTune("bravio", build), ...t });
};

describe("superchargers", () => {
  test("pulleys: only pairs within the overdrive range count", () => {
    const T = TURBOS.blw871;
    const od = (polCima: number, polBaixo: number) => odBlower({ ...defaultTune("bravio"), polCima, polBaixo }, T);
    expect(od(72, 72)).toBe(0);
    expect(od(60, 84)).toBeCloseTo(0.4, 12);
    // 84 / 56 - 1 = 0.5 is out of range and so is 84 / 57 - 1 = 0.47; both pairs answer like 68
    // with 72, an overdrive of about 0.06.
    expect(od(56, 84)).toBe(od(68, 72));
    expect(od(57, 84)).toBe(od(68, 72));
    // At an overdrive of 0.4 the rotors turn 1.4 times per engine turn: 14000 / 1.4 = 10000 rpm.
    expect(giroMaxBlower({ ...T, rotMax: 14000 }, 0.4)).toBe(10000);
  });

  test("pressure with the stock pulleys is what the parts promise", () => {
    const bar = (turbo: string, b: Partial<Build> = {}) => {
      const { E, t } = v8({ turbo, ...b });
      return pressaoPolia(E, t);
    };
    expect(bar("blw871")).toBeCloseTo(1.8, 1);
    expect(bar("blw871", { bloco: "v8.6r" })).toBeCloseTo(0.7, 1);
    expect(bar("blw1471", { bloco: "v8.6r" })).toBeCloseTo(2.4, 1);
    expect(bar("centr2")).toBeCloseTo(1.1, 10);
    expect(bar("t67")).toBe(0);
  });

  test("a compound fills from its small stage on, up to the wastegate", () => {
    const { E, t } = v8({ turbo: "cp88", wg: "m20" }, { parafuso: 0 });
    const alvo = [1500, 2500, 3500, 6000].map((rpm) => boostTarget(E, t, rpm));
    // `sort` works in place, so it gets a copy; sorting `alvo` itself would compare the array with
    // itself and pass for any order.
    expect([...alvo].sort((a, b) => a - b)).toEqual(alvo);
    expect(alvo[0]).toBeLessThan(0.5);
    expect(alvo[3]).toBe(2);
  });

  test("rotors at their limit take no harm, beyond it the blower bursts", () => {
    const s = v8({ turbo: "blw871" }, { polCima: 72, polBaixo: 72 });
    superDepois(s, { dt: 1, rpm: 12000, thr: 1 });
    expect([s.risk, s.broke]).toEqual([0, null]);
    // Each call is one second over the limit and adds to the same car. The bound of ten makes a
    // blower that never bursts fail the next check instead of looping forever.
    for (let i = 0; i < 10 && !s.broke; i++) superDepois(s, { dt: 1, rpm: 13500, thr: 1 });
    expect(s.broke).toMatch(/^Blower girou demais/);
  });

  test("a new blower starts on its stock pulleys; other parts keep the screw within their range", () => {
    const t = defaultTune("bravio");
    t.parafuso = 11;
    ajustaPoliaSuper(mkBuild("bravio", { turbo: "centr2" }), t);
    expect(t.parafuso).toBe(8);
    // The same tune goes on from call to call: the screw enters here at 8, the value the
    // centrifugal blower left, and comes down to 3.
    ajustaPoliaSuper(mkBuild("bravio", { turbo: "t67" }), t);
    expect(t.parafuso).toBe(3);
    ajustaPoliaSuper(mkBuild("bravio", { turbo: "blw1471" }), t);
    expect([t.polCima, t.polBaixo]).toEqual([64, 72]);
  });
});

describe("fuel reservoir", () => {
  test("flow under acceleration", () => {
    expect(vazaoReserv("serie", 0.9)).toBeCloseTo(554.2, 1);
    expect(vazaoReserv("serie", 1.2)).toBeCloseTo(204.7, 1);
    expect([vazaoReserv("cash", 5), vazaoReserv("surge", 5)]).toEqual([240, Number.POSITIVE_INFINITY]);
  });

  test("a twin set loses a fifth under acceleration, but not on the double surge tank", () => {
    const e = engineSpec("fernao", mkBuild("fernao", { alim: "inj", ecu: "m2", bomba: "dupla" }));
    const depois = (reserv: string) => {
      const st = { g: 0, par: 0 };
      let folga = 1;
      // 1200 steps of 1/600 s make two seconds at a steady 1.1. `st` carries over between steps,
      // and only the last answer counts, once the flow has settled.
      for (let i = 0; i < 1200; i++) folga = reservPasso(e, st, 1.1, 1 / 600, reserv);
      return folga;
    };
    expect(depois("surge")).toBeCloseTo(0.8, 3);
    expect(depois("surge2")).toBe(1);
  });

  test("competition pumps need no reservoir", () => {
    const b = mkBuild("fernao", { bomba: "mec" });
    expect([reservConta(b), reservBasta(b, "surge2"), reservNecessario("fernao", b)]).toEqual([false, true, "serie"]);
    // `constructor` is a name that plain JavaScript objects inherit, so a bare table lookup would
    // find something under it. An id like that must not count as a good enough reservoir.
    expect(reservBasta(mkBuild("fernao", { reserv: "constructor" }), "cash")).toBe(false);
  });

  test("the launch tells which reservoir a car needs; a new paint does not ask again", () => {
    const forte = mkBuild("imperial_cupe", {
      turbo: "t72",
      alim: "inj",
      ecu: "m3",
      ign: "bobinas",
      ic: "front",
      bicos: "b60",
      bomba: "alta",
      internos: "billet6",
      pneu: "slick",
      emb: "multi",
    });
    expect(reservNecessario("fernao", mkBuild("fernao", {}))).toBe("serie");
    const t = { ...defaultTune("imperial_cupe", forte), tc: Number.NaN };
    const antes = JSON.stringify([forte, t]);
    expect(reservNecessario("imperial_cupe", forte, t)).not.toBe("serie");
    // The search must leave the caller's build and tune as they were, whatever it tries on the way
    // to an answer.
    expect(JSON.stringify([forte, t])).toBe(antes);
    const respostas = CACHE_RESERV.size;
    // Paint and the fitted reservoir do not affect which one is needed, so this call must find the
    // stored answer and add no entry.
    reservNecessario("imperial_cupe", { ...forte, paint: "azul", reserv: "cash" }, t);
    expect(CACHE_RESERV.size).toBe(respostas);
  });
});
