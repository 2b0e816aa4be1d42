/*
 * Checks the mixture correction from single made-up readings up to whole simulated pulls. The
 * first group works on a flat map, so that its results can be followed by hand, and tests how
 * readings are matched to speeds and pressures. The second covers where a stored pull is filed and
 * which changes to the car make it out of date, on a save state rebuilt before each test. The last
 * spoils the map of four builds and expects both ways of tuning to bring the simulated mixture
 * back near its target.
 */
import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { instalaCatalogo, mkBuild } from "../../catalogue";
import { type Build, poeS, S, type Save, type Tune } from "../../core";
import { defaultTune, dynoSweep, MAP_PTS, mapInterp, RPM_BANDS } from "../../sim";
import { aplicarAutoAcerto, autoajuste, lidoPorMap, lidoPorRpm, type PontoLido, sugestaoAcerto } from "./auto-tune";
import { assinaturaPuxada, chavePuxada, puxadaAtual, ultimaPuxada } from "../../save";

beforeAll(instalaCatalogo);

/**
 * The tune is made from the finished build, so parts that a test overrides count in its defaults
 * too.
 */
const carro = (b: Partial<Build> = {}): { b: Build; t: Tune } => {
  const build = mkBuild("fernao", { alim: "inj", ecu: "m2", ign: "bobinas", bomba: "alta", ...b });
  return { b: build, t: defaultTune("fernao", build) };
};

const ponto = (p: Partial<PontoLido>): PontoLido => ({
  ...{ rpm: 4000, lam: 0.8, boost: 0, duty: 0.5, bomba: false, malha: 0 },
  ...p,
});

describe("what a pull suggests", () => {
  /** 10 ms and target 0.80 everywhere, no correction yet. */
  const plano = (): { b: Build; t: Tune } => {
    const c = carro({ bicos: "b24" });
    // With the same value at each pressure the interpolation gives 10 ms at any boost, so the
    // expected numbers don't depend on the point's pressure.
    c.t.injMap = MAP_PTS.map(() => 10);
    c.t.lamAlvo = MAP_PTS.map(() => 0.8);
    c.t.injRpm = RPM_BANDS.map(() => 0);
    return c;
  };

  it("scales only the time that delivers fuel, and leaves alone what more time can't mend", () => {
    const { b, t } = plano();
    // The suggestion leaves the tune as it was, so these cases don't build on one another. 4000
    // rpm is the fourth band, index 3.
    const em4000 = (p: Partial<PontoLido>) => sugestaoAcerto("fernao", b, t, [ponto(p)]);
    // Dead time 0.9 ms: (10 − 0.9) × 1.1 + 0.9 = 10.91 ms.
    expect(em4000({ lam: 0.88 })).toMatchObject({ mudou: [3], injRpm: [0, 0, 0, 9, 0, 0, 0, 0] });
    // The loop's 4% multiplies the factor: 1.1 × 1.04 = 1.144, and 9.1 × 1.144 + 0.9 = 11.31 ms,
    // which is 13% over the map.
    expect(em4000({ lam: 0.88, malha: 0.04 }).injRpm[3]).toBe(13);
    expect(em4000({}).mudou).toEqual([]);
    // Would need 9.1 × 3.75 + 0.9 = 35 ms, or 250% more, and is held at the largest correction.
    expect(em4000({ lam: 3 }).injRpm[3]).toBe(50);
    expect(em4000({ lam: 0.88, duty: 0.89 }).mudou).toEqual([3]);
    expect(em4000({ lam: 0.88, duty: 0.9 })).toMatchObject({ mudou: [], limitado: [4000] });
    expect(em4000({ lam: 0.88, bomba: true })).toMatchObject({ mudou: [], limitado: [4000] });
    expect(em4000({}).semLeitura).toEqual([1000, 2000, 3000, 5000, 6000, 7000, 8000]);
  });

  it("reads the nearest point up to 300 rpm away, and every pressure by its own bin", () => {
    const em = (...rpms: number[]) =>
      lidoPorRpm(
        rpms.map((rpm) => ({ rpm })),
        4000,
      )?.rpm;
    // Exactly 300 rpm away still counts and 301 doesn't; of 3900 and 4100, equally near, the first
    // one stays.
    expect([em(3700), em(3699), em(4301), em(3900, 4100), em(3600, 4200, 4250)]).toEqual([
      ...[3700, undefined, undefined, 3900, 4200],
    ]);
    // The first reading is below 2500 rpm and has to be skipped: its lam of 9 and its knock would
    // show up in point 1. The last two lie on either side of the border between points 1 and 2.
    const px = [
      { rpm: 2400, boost: 0, lam: 9, kn: true },
      { rpm: 2500, boost: 0, lam: 0.8, kn: false },
      { rpm: 3000, boost: 0.12, lam: 0.9, kn: false },
      { rpm: 3500, boost: 0.125, lam: 0.7, kn: true },
    ];
    expect(lidoPorMap(px, 0)).toBeNull();
    expect(lidoPorMap(px, 1)).toMatchObject({ n: 2, knock: false });
    expect(lidoPorMap(px, 2)).toEqual({ n: 1, knock: true, lam: 0.7 });
  });
});

describe("a stored pull", () => {
  beforeEach(() => {
    const { b, t } = carro();
    poeS({
      cur: "fernao",
      bancada: "meu",
      cliente: null,
      puxada: {},
      builds: { fernao: b },
      tunes: { fernao: t },
    } as never);
  });

  it("is filed under the car on the bench", () => {
    expect([chavePuxada(), ultimaPuxada()]).toEqual(["fernao", null]);
    S.cliente = { key: "c1" } as never;
    // A customer alone doesn't move the key; what stands on the bench decides.
    expect(chavePuxada()).toBe("fernao");
    S.bancada = "cliente";
    expect(chavePuxada()).toBe("cliente:c1");
    // Every plain object inherits a property of this name, which must not pass for a stored pull.
    S.cur = "constructor";
    S.bancada = "meu";
    expect(ultimaPuxada()).toBeNull();
  });

  it("counts until maps, cams or pulleys change, also after a load", () => {
    const { fernao: b } = S.builds;
    // JSON writes -0 as 0, so the signature taken before saving has to match the one taken from a
    // plain 0 after loading.
    S.tunes.fernao.injRpm[0] = -0;
    S.puxadaInfo = { fernao: { dia: 1, clima: null, assin: assinaturaPuxada(b, S.tunes.fernao) } };
    poeS(JSON.parse(JSON.stringify(S)) as Save);
    const t = S.tunes.fernao;
    expect(puxadaAtual(S.builds.fernao, t)).toBe(true);
    // Mixture targets and ignition corrections may change without making the pull out of date.
    t.lamAlvo[1] = 0.7;
    t.ignRpm[3] -= 2;
    expect(puxadaAtual(S.builds.fernao, t)).toBe(true);
    expect(puxadaAtual({ ...S.builds.fernao, cmdAdm: 2 }, t)).toBe(false);
    S.puxada.fernao = [ponto({ lam: 1 })] as never;
    expect(aplicarAutoAcerto("fernao", S.builds.fernao, t).mudou).toEqual([3]);
    expect(puxadaAtual(S.builds.fernao, t)).toBe(false);
  });
});

describe("the auto-tune ends at a mixture that the dyno confirms", () => {
  it.each<[string, Partial<Build>]>([
    ["aspirated", {}],
    ["aspirated, race module", { ecu: "m3", comando: "c310", bicos: "b36" }],
    ["turbo", { turbo: "t50", wg: "m10", ic: "front", bicos: "b60" }],
    ["supercharged", { turbo: "blower", bicos: "b60" }],
  ])("%s", (_nome, pecas) => {
    const { b, t } = carro(pecas);
    const calor = { temp: 31, umid: 60, pressao: 1008 };
    const puxa = () => dynoSweep("fernao", b, t, calor);
    const erro = (): number =>
      Math.max(
        ...puxa()
          .filter((p) => p.rpm >= 2000)
          .map((p) => Math.abs(p.lam / mapInterp(t.lamAlvo, p.boost) - 1)),
      );
    /** A map that somebody left far too lean, worst in the middle. */
    const estraga = (): void => {
      // Takes 12, 15 and 18 points off in turn, so that one equal correction for all bands
      // couldn't mend it. The check below makes sure that there is an error to remove.
      t.injRpm = t.injRpm.map((v, i) => v - 12 - 3 * (i % 3));
      expect(erro()).toBeGreaterThan(0.1);
    };
    expect(Math.max(...puxa().map((p) => p.boost)) > 0.3).toBe("turbo" in pecas);

    estraga();
    autoajuste("fernao", b, t, calor);
    expect(erro()).toBeLessThan(0.03);

    // One pull on the dyno, one press of the button.
    estraga();
    // Half of the points are left out, so this way has to manage with a sparser pull and a single
    // correction, without the repeated sweeps of autoajuste.
    const px = puxa().filter((_, i) => i % 2 === 0);
    poeS({ cur: "fernao", bancada: "meu", cliente: null, puxada: { fernao: px } } as never);
    aplicarAutoAcerto("fernao", b, t);
    expect(erro()).toBeLessThan(0.03);
  });
});
