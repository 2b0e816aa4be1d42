/*
 * Checks how an engine idles, what a dyno sweep reports and what a fresh tune holds, mostly on the
 * fernao model. The helpers turn partial builds and tunes into full ones, which go to lentaDe or
 * to the dyno functions. Exact figures hang on the catalogue's data for these cars and parts, so
 * edits there can move them.
 */
import { describe, expect, test } from "vitest";
import { defaultBuild, mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { defaultTune } from "./default-tune";
import { dynoSweep, peakPower } from "./dyno-sweep";
import { gicIdeal } from "./fuel";
import { giroLenta, lentaDe, lentaNatural, textoLenta } from "./idle";
import { engineSpec } from "./spec";

const motor = (b: Partial<Build> = {}) => engineSpec("fernao", mkBuild("fernao", b));
const acerto = (t: Partial<Tune> = {}): Tune => ({ ...defaultTune("fernao"), ...t });

describe("idle", () => {
  test("a wilder cam idles higher, and the owner's setting is held to the range", () => {
    expect([lentaNatural(motor()), lentaNatural(motor({ comando: "c310" }))]).toEqual([900, 1250]);
    const alvo = (lentaRpm: number) => lentaDe(motor(), acerto({ lentaRpm })).alvo;
    // Zero means no setting and gives the natural 900, while 100 counts as one and is raised to
    // 600.
    expect([alvo(2500), alvo(0), alvo(100)]).toEqual([2000, 900, 600]);
  });

  test("a lean idle hunts and loses speed", () => {
    const e = motor();
    // Inverts the carburettor's (gicIdeal / gic) ** 1.6 * 0.97 to reach lambda 1.1. Hunting is
    // then (1.1 - 1.03) / 0.13 = 0.538, and costs 50 * 0.538, about 27 rpm.
    const L = lentaDe(e, acerto({ gic: gicIdeal(e) * (0.97 / 1.1) ** (1 / 1.6) }));
    expect(L.caca).toBeCloseTo(0.538, 3);
    expect(L.rpm).toBe(L.alvo - 27);
    // Hunting is looked at before lope, so it wins even over a full lope.
    expect(textoLenta({ ...L, embola: 1 })).toBe("caçando (mistura pobre)");
    expect(giroLenta(L, 0)).not.toBe(giroLenta(L, 0.7));
    expect(textoLenta(null)).toBe("");
  });

  test("an injected engine has an idle of its own maps", () => {
    const b = mkBuild("astra", {});
    const L = lentaDe(engineSpec("astra", b), defaultTune("astra", b));
    expect(L).toMatchObject({ injecao: true, malha: false, lisa: 0.3 });
    expect(L.lam).toBeGreaterThan(0.6);
  });
});

describe("dyno", () => {
  const b = defaultBuild("fernao");

  test("one point per 100 rpm up to the limiter", () => {
    const pontos = (limiter: number) => dynoSweep("fernao", b, acerto({ limiter })).length;
    // With 100 rpm between points, 54 of them ending at 6800 start at 1500; a limiter of 6750
    // stops the sweep at 6700.
    expect([pontos(6750), pontos(6800)]).toEqual([53, 54]);
  });

  test("hot air costs real power, the corrected figure gives it back", () => {
    const padrao = peakPower("fernao", b, acerto());
    expect(padrao.T).toBe(padrao.Treal);
    expect(padrao.cv).toBeCloseTo((padrao.T * padrao.rpm * 0.986) / 7023, 10);
    const quente = peakPower("fernao", b, acerto(), { dens: 0.9 });
    // Real power must drop by over 8 percent, yet the corrected figure has to match the standard
    // one.
    expect(quente.cvReal).toBeLessThan(padrao.cv * 0.92);
    expect(quente.cv).toBeCloseTo(padrao.cv, 8);
    expect(dynoSweep("fernao", b, acerto(), { dens: 0.9 }).clima.dens).toBe(0.9);
  });

  test("the nitrous options may stand in the climate's place", () => {
    const comNitro = mkBuild("fernao", { nitro: "umido" });
    const t = acerto({ nitro: { shot: 50 } });
    const sem = peakPower("fernao", comNitro, t).cv;
    const com = peakPower("fernao", comNitro, t, { nitro: true }).cv;
    expect(com - sem).toBeGreaterThan(30);
    expect(dynoSweep("fernao", comNitro, t, null, { nitro: true })).toEqual(
      dynoSweep("fernao", comNitro, t, { nitro: true }),
    );
  });

  test("the fresh tune", () => {
    const t = defaultTune("fernao");
    expect(t).toMatchObject({ gic: 130, ar: 180, ponto: 12, psi: 32, limiter: 6800, shift: 6500, largada: 3800 });
    expect(t.gearsComp).toEqual([3.73, 2.1, 1.39, 1.05, 0.86]);
    expect(defaultTune("fernao", mkBuild("fernao", { pneu: "drag_radial" })).psi).toBe(20);
    // Equals the ceiling in largadaTurbo for a limiter of 6800: 6800 - 700.
    expect(defaultTune("fernao", mkBuild("fernao", { turbo: "t67" })).largada).toBe(6100);
  });
});
