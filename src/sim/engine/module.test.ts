/*
 * Pins down how the engine module turns a tune into fuel and spark: map lookups, closed loop,
 * injector limit, climate factors, the safe map and the build signature. Most cases take a build,
 * its engine spec and its default tune, change one thing in `t` or `e`, and compare readings from
 * `ecuLeitura`. That reading needs the air torque of the same speed and boost, so `airTorque` runs
 * first and hands over `base`.
 */
import { describe, expect, test } from "vitest";
import { defaultBuild, mkBuild } from "../../catalogue";
import type { Build } from "../../core";
import { airTorque } from "./air-torque";
import { assinatura, safeTune } from "./base-map";
import { defaultTune } from "./default-tune";
import { aplicaClima } from "./engine-climate";
import { bandInterp, MAP_PTS, mapInterp, porMarcha, tabInterp } from "./map-grids";
import { ecuLeitura, fatorCompModulo, pontoClimaModulo } from "./module";
import { engineSpec } from "./spec";

/**
 * The overrides in `b` are spread last, so a test can replace the injection or ignition chosen
 * here as well as add parts.
 */
const comModulo = (ecu: string, b: Partial<Build> = {}) => {
  const build = mkBuild("fernao", { alim: "inj", ecu, ign: "bobinas", ...b });
  return { b: build, e: engineSpec("fernao", build), t: defaultTune("fernao", build) };
};

describe("module maps", () => {
  test("interpolation between and beyond the points", () => {
    const pontos = MAP_PTS.map((p) => p * p);
    for (const [i, p] of MAP_PTS.entries()) expect(mapInterp(pontos, p)).toBe(pontos[i]);
    expect(mapInterp(pontos, -1)).toBe(pontos[0]);
    // 5 bar reads the last segment at fraction 3: 12.25 + 3.75 * 3 = 23.5, so the slope goes on
    // and isn't clamped.
    expect(mapInterp(pontos, 5)).toBeCloseTo(16 + 2 * (16 - 12.25), 12);
    expect(mapInterp(pontos, 2.25)).toBeCloseTo((4 + 6.25) / 2, 12);
    const bandas = [1, 2, 4, 8, 16, 32, 64, 128];
    // 4500 rpm lies halfway between the bands of 4000 and 5000, so 8 and 16 give 12; the outer
    // speeds hold the end values.
    expect([500, 4500, 9000].map((rpm) => bandInterp(bandas, rpm))).toEqual([1, 12, 128]);
    expect(tabInterp([0, 10, 20], [0, 1, 3], 30)).toBe(5);
    expect([porMarcha([1, 2], 9), porMarcha([1, 2], -1), porMarcha(undefined, 0)]).toEqual([2, 1, 0]);
  });

  test("the closed loop corrects up to the module's limit", () => {
    // 5 % less lambda needs 1 / 0.95 - 1 = 5.3 % more fuel, within the 6 % of m2. 10 % less needs
    // 11.1 %, which m2 cuts to 6 % and m3, with 15 %, gives in full.
    for (const [ecu, falta, malha] of [
      ["m1", 0.05, 0],
      ["m2", 0.05, 1 / 0.95 - 1],
      ["m2", 0.1, 0.06],
      ["m3", 0.1, 1 / 0.9 - 1],
    ] as const) {
      const { e, t } = comModulo(ecu);
      t.malha = true;
      const { base } = airTorque(e, 4000, 0);
      // Read with the loop off, so that the lambda is the map's own and the target below can be
      // set relative to it.
      const certa = ecuLeitura(e, { ...t, malha: false }, 4000, 1, 0, base);
      // A target that asks for exactly `falta` more fuel than the map delivers.
      t.lamAlvo = MAP_PTS.map(() => certa.lam * (1 - falta));
      expect(ecuLeitura(e, t, 4000, 1, 0, base).malha, ecu).toBeCloseTo(malha, 10);
    }
  });

  test("a pulse longer than 92 % of the cycle adds no fuel", () => {
    const { e, t } = comModulo("m2");
    t.injMap = t.injMap.map((v) => v * 4);
    const { base } = airTorque(e, 6500, 0);
    const cheio = ecuLeitura(e, t, 6500, 1, 0, base);
    t.injMap = t.injMap.map((v) => v * 2);
    // Full duty shows that the first pulse already overruns the cycle. Doubling it leaves the
    // delivered part at the same cap, hence the exact comparison of lambda.
    expect(cheio.duty).toBe(1);
    expect(ecuLeitura(e, t, 6500, 1, 0, base).lam).toBe(cheio.lam);
  });

  test("a tune that names no extra fuel for the high cam adds none", () => {
    const build = defaultBuild("kensei");
    const e = engineSpec("kensei", build);
    const t = { ...defaultTune("kensei", build), injVtec: 0 };
    const { base } = airTorque(e, 7000, 0);
    const semExtra = ecuLeitura(e, t, 7000, 1, 0, base);
    // Without the high cam active the extra fuel would not be applied at all, and the comparison
    // below would prove nothing.
    expect(semExtra.vtec).toBe(true);
    expect(ecuLeitura(e, { ...t, injVtec: undefined as never }, 7000, 1, 0, base)).toEqual(semExtra);
  });

  test("climate compensation", () => {
    const { e, t } = comModulo("m2");
    aplicaClima(e, { temp: 35, umid: 50, pressao: 1013 });
    // 35 °C lies midway between -2.6 % and -5.8 %, which gives -4.2 %; a pressure of 1013 adds no
    // change.
    expect(fatorCompModulo(e, t)).toBeCloseTo(0.958, 3);
    expect(pontoClimaModulo(e, t)).toBeLessThan(-1);
    t.compAr = false;
    expect([fatorCompModulo(e, t), pontoClimaModulo(e, t)]).toEqual([1, 0]);
    const turbo = comModulo("m2", { turbo: "t50" });
    aplicaClima(turbo.e, { temp: 35, umid: 50, pressao: 1013 });
    // With a turbo only 0.45 of the correction counts: 1 - 0.042 * 0.45 = 0.9811.
    expect(fatorCompModulo(turbo.e, turbo.t)).toBeCloseTo(0.9811, 4);
  });

  test("the safe map retards with boost by the intercooler's slope and hits its own lambda targets", () => {
    const semIc = comModulo("m2");
    expect(semIc.t.ignMap.slice(0, 6)).toEqual([0, 0, -2, -5, -7, -10]);
    const { b, e, t } = comModulo("m3", { turbo: "t58", wg: "m10", ic: "front", bicos: "b60", comb: "etanol" });
    safeTune("fernao", b, t);
    // The slope here is 7.41 degrees per bar, rounded at each point: 2 bar gives -15.
    expect(t.ignMap).toEqual(MAP_PTS.map((m) => (m > 0 ? 0 - Math.round(7.41 * m) : 0)));
    for (const rpm of [5000, 6000]) {
      const boost = 1.1;
      const lida = ecuLeitura(e, t, rpm, 1, boost, airTorque(e, rpm, boost).base);
      expect(lida.lam).toBeGreaterThan(0.77);
      expect(lida.lam).toBeLessThan(0.83);
    }
  });

  test("the signature names what the maps depend on, injectors fifth", () => {
    const b = defaultBuild("fernao");
    expect(assinatura(b)).toBe("1.6|serie|carb|none|nenhum|gas|none");
    expect(assinatura({ ...b, coletorEsc: "4x1" })).toBe("1.6|serie|carb|none|nenhum|gas|none|4x1");
    expect(assinatura({ ...b, comb: "nitrometano", nmPct: 60 }).split("|")[5]).toBe("nitrometano60");
  });
});
