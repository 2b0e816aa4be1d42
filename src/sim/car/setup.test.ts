/*
 * Checks the numbers a car's parts and settings produce before it runs: suspension, axle masses,
 * gearbox and tyre grip. The cases build a car from the catalogue, lay a few settings over its
 * default tune and compare the result with worked figures or with a sibling build. Some call the
 * calculators directly; the wear and heat cases go through carSim, so they also cover how it joins
 * them. The mechanic's cache outlives a single call, which is why one case clears it by hand.
 */
import { describe, expect, it } from "vitest";
import { CARS, defaultBuild, mkBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { defaultTune } from "..";
import { carSim } from "./car-sim";
import { marchasDe, nmCaixa, primeiraDe, reDe, relCx } from "./gearbox";
import { massaEixos, pesoMinimo } from "./mass";
import { acertoSuspMecanico, CACHE_SUSP_MEC } from "./mechanic-suspension";
import { ajusteSusp, alturaSusp, atitudeSusp, faixaAltura, raspaPneu, suspDe } from "./suspension";
import { curvaPneu, fatorPressao, TIRE } from "./tyre-grip";

/**
 * The spread is shallow: a `sus` given here replaces the default one whole, and settings it leaves
 * out are filled in by ajusteSusp.
 */
const acerto = (id: string, b: Build, t: Partial<Tune> = {}): Tune => ({ ...defaultTune(id, b), ...t });

describe("suspension", () => {
  const rwd = CARS.imperial_cupe;
  const coil = (mais: Partial<Build> = {}) =>
    mkBuild("imperial_cupe", { suspF: "regulavel", suspR: "regulavel", ...mais });

  it("goes as low as springs and wheel wells let it", () => {
    const serie = mkBuild("imperial_cupe", { caixaAr: "recorte" });
    // Factory springs gain only 40% of the 60 mm cut, rounded to 5 mm: 24 becomes 25, so -80 goes
    // to -105. Adjustable ones below gain all 60, from -140 to -200.
    expect(faixaAltura(serie, "R")).toEqual([-105, 0]);
    expect(faixaAltura(coil({ caixaAr: "recorte" }), "R")).toEqual([-200, 50]);
  });

  it("hits its bump stop and rubs the tyre when it sits too low", () => {
    const b = coil();
    const t = acerto("imperial_cupe", b, { sus: { altR: -120 } });
    expect(alturaSusp(rwd, b, t)).toEqual([0, -12]);
    // The stop is at 7 cm plus 2 for a non-factory rear, so 9; sitting 12 cm low leaves 3 cm past
    // it. The arch clearance is a separate 9 cm, which happens to give the same 3 below.
    expect(atitudeSusp(rwd, b, t)).toMatchObject({ bat: 3, lim: 9 });
    expect(raspaPneu(rwd, b, t)).toBe(3);
  });

  it("raised at the front of a rear-drive car lifts the nose more, not the weight", () => {
    const b = coil();
    const de = (altF: number) => {
      const t = acerto("imperial_cupe", b, { sus: { altF } });
      return { ...atitudeSusp(rwd, b, t), empina: suspDe(rwd, b, t).empina };
    };
    const [baixa, serie, alta] = [-50, 0, 50].map(de);
    // A front height above zero is cut to zero before the weight sums, while the lift factor still
    // gets 1 + 0.03 × 5 = 1.15. Lowering by 5 cm is not cut, so it moves both the centre of
    // gravity and the front share.
    expect(alta.cg).toBe(serie.cg);
    expect(alta.empina).toBeGreaterThan(serie.empina);
    expect(baixa.cg).toBeLessThan(serie.cg);
    expect(baixa.dpf).toBeGreaterThan(serie.dpf);
  });

  it("holds settings to the fitted parts and reads those of old saves", () => {
    const asq = (suspR: string, v: number) => ajusteSusp(rwd, coil({ suspR }), { sus: { asq: v } } as Tune).asq;
    // 127 snaps to the bar's nearest step, and a rear without an anti-squat range gives 100
    // whatever is asked.
    expect([asq("ladder", 127), asq("link4", 70), asq("regulavel", 120)]).toEqual([130, 70, 100]);
    // Old saves hold heights in cm: -3 becomes -30 mm, and 9 becomes 90, then stops at 50. The old
    // click fields stand in for front rebound and rear compression, NaN falls back to the default
    // spring, and a preload of 40 is held to 10.
    const velho = { altD: -3, altT: 9, suspD: 8, suspT: 2, sus: { molaF: Number.NaN, preR: 40 } } as Tune;
    expect(ajusteSusp(rwd, coil(), velho)).toMatchObject({
      altF: -30,
      altR: 50,
      retF: 8,
      compR: 2,
      molaF: 4,
      preR: 10,
    });
  });

  it("is missing on the dragster, which hops when its slicks are off their pressure", () => {
    const b = defaultBuild("flecha");
    const choque = (psi: number) => suspDe(CARS.flecha, b, acerto("flecha", b, { psi })).choque;
    // 3 psi over the ideal of 10 gives 0.07 + 0.022 × 3. At -10 the sum is 0.07 + 0.012 × 20 =
    // 0.31, which the cap brings to 0.3.
    expect(choque(13)).toBeCloseTo(0.136);
    expect(choque(-10)).toBe(0.3);
  });

  it("set by the mechanic keeps ride heights and the front under the wheelie limit", () => {
    const fwd = mkBuild("fernao", { suspF: "regulavel", suspR: "regulavel" });
    expect(acertoSuspMecanico("fernao", fwd, acerto("fernao", fwd))).toMatchObject({
      suspD: 9,
      suspT: 9,
      sus: { retF: 9, compR: 9 },
    });
    const b = coil({ pneu: "slick" });
    const t = acerto("imperial_cupe", b, { sus: { altR: -20 } });
    const o: { jeito?: string } = {};
    // The result is dropped on purpose: the checks below read the tune passed in, and `o` receives
    // the name of the chosen setup.
    acertoSuspMecanico("imperial_cupe", b, t, o as never);
    expect(["tracao", "empina", "padrao"]).toContain(o.jeito);
    expect(t.sus).toMatchObject({ altR: -20 });
    expect(t.suspD).toBe(t.sus?.retF);
  });

  it("is chosen anew by the mechanic once the car sits at another height", () => {
    const b = coil({ pneu: "slick" });
    const escolha = (sus?: Tune["sus"]) =>
      acertoSuspMecanico("imperial_cupe", b, acerto("imperial_cupe", b, { sus })).sus;
    CACHE_SUSP_MEC.clear();
    const baixo = escolha({ altF: -20, altR: 10 });
    CACHE_SUSP_MEC.clear();
    // Fills the cache with the choice for the default height; a key that ignored height would hand
    // that choice to the next call.
    escolha();
    expect(escolha({ altF: -20, altR: 10 })).toEqual(baixo);
  });
});

describe("mass", () => {
  it("counts the driver, and ballast up to the minimum in the car's own proportion", () => {
    const b = defaultBuild("fernao");
    const { massa, frente } = CARS.fernao;
    const m = massaEixos("fernao", b);
    // 20 mm narrower than the street compound's reference on the driven front axle.
    expect(m.total).toBeCloseTo(massa + 80 - 2.4);
    // 36 of the driver's 80 kg rest on the front axle, and the tyre saving comes off that axle in
    // full.
    expect(m.f).toBeCloseTo(massa * frente + 36 - 2.4);
    const leve = { ...b, peso: "p150", alivioCab: "sim", fibra: "frente", vidro: "acrilico" };
    const minimo = pesoMinimo("fernao", leve);
    const com = massaEixos("fernao", leve);
    expect(com.total).toBeCloseTo(minimo);
    // Shows that the minimum was reached by adding ballast, not by the car already weighing that
    // much.
    expect(com.lastroRegra).toBeGreaterThan(0);
    expect(com.pf).toBeCloseTo(com.f / com.total);
  });

  it("knows engines, chassis works and cars without a model", () => {
    const b = defaultBuild("fusca");
    const semMotor = massaEixos("fusca", { ...b, falta: ["motor"] });
    const ap = massaEixos("fusca", mkBuild("fusca", { motor: "ap", bloco: "1.8" }));
    const serie = massaEixos("fusca", b);
    expect(semMotor.r).toBeLessThan(serie.r);
    expect(ap.r).toBeGreaterThan(serie.r);
    expect(ap.f).toBeCloseTo(serie.f);
    expect(pesoMinimo("nenhum", b)).toBe(0);
  });
});

describe("gearbox", () => {
  const b = (mais: Partial<Build>) => ({ ...defaultBuild("imperial_cupe"), ...mais });

  it("takes the owner's ratios whole or not at all", () => {
    const t = (forjado: number[]) => ({ cx: { rel: { forjado } } }) as unknown as Tune;
    expect(relCx(t([3, 2, 1.5, 1]), "forjado")).toEqual([3, 2, 1.5, 1]);
    // One unusable ratio discards the set. The fallback has five gears, so its length tells it
    // from the owner's four.
    expect(relCx(t([3, 2, 1.5, 0.3]), "forjado")).toHaveLength(5);
    expect(relCx(t([3, 2, 1]), "forjado")).toHaveLength(5);
  });

  it("shortens, reverses and holds torque by box and gear set", () => {
    const t = defaultTune("imperial_cupe");
    const [primeira, segunda] = marchasDe("imperial_cupe", b({ cambio: "curto" }), t);
    // The short set multiplies each of these gears by 1.12, and first gear by a further 1.02.
    expect(primeira).toBeCloseTo(t.gears[0] * 1.12 * 1.02);
    expect(segunda).toBeCloseTo(t.gears[1] * 1.12);
    expect(marchasDe("imperial_cupe", b({ caixa: "arr2" }), { ...t, cx: { prim: 1.96 } })).toEqual([1.96, 1]);
    // An unlisted first gear is refused, not moved to the nearest one, which would be 1.82.
    expect(primeiraDe({ cx: { prim: 9 } } as Tune, { primeiras: [1.76, 1.82], marchas: [1.76, 1] } as never)).toBe(
      1.76,
    );
    expect(nmCaixa("imperial_cupe", b({ cambio: "competicao" }))).toBe(1430);
    expect(reDe("sumiu", b({}), {} as Tune)).toBe(3.2);
  });

  it("and clutch wear down to a share of their rating", () => {
    const t = defaultTune("imperial_cupe");
    const [novo, gasto] = [100, 0].map((cond) => carSim("imperial_cupe", b({}), t, { condCx: cond, condEmb: cond }));
    expect(gasto.cx.nm / novo.cx.nm).toBeCloseTo(0.6);
    expect(gasto.clutchCap / novo.clutchCap).toBeCloseTo(0.7);
  });
});

describe("tyre grip", () => {
  it("peaks at the ideal pressure and at the compound's slip", () => {
    expect([fatorPressao(10, 10), fatorPressao(19, 10)].map((k) => k.toFixed(3))).toEqual(["1.000", "0.886"]);
    expect(curvaPneu(TIRE.slick, 0.16)).toBe(1);
    expect(curvaPneu(TIRE.slick, 0.32)).toBeCloseTo(1 - 0.26 * 0.16);
    // The sign follows the slip, and far past the peak the loss stops at 0.26, leaving 0.74.
    expect(curvaPneu(TIRE.slick, -5)).toBeCloseTo(-0.74);
  });

  it("gains little from heat on the street and loses it when the soft tyre is too hot", () => {
    const mu = (pneu: string, temp: number) => {
      const b = mkBuild("fernao", { pneu });
      return carSim("fernao", b, defaultTune("fernao", b), { temp }).mu;
    };
    // Dividing by the cold value cancels car and compound, leaving the effect of heat alone.
    expect(mu("rua", 1.3) / mu("rua", 0)).toBeCloseTo(1.02);
    expect(mu("slick", 1) / mu("slick", 0)).toBeCloseTo(1.08);
    expect(mu("slick", 1.3) / mu("slick", 0)).toBeCloseTo(1.068);
  });
});
