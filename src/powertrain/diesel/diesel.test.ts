/*
 * Runs the diesel code from the engine to the workshop: torque, smoke limiter, governor and
 * exhaust heat first, then the settings offered to the player, and last the part rules and the
 * change between fuels. `beforeEach` assembles the program and starts a new game, because the fuel
 * tests read and write the shared save `S`. `carro` supplies a matching build, tune and engine
 * spec, which the tests hand to the torque, prediction and panel functions. The expected numbers
 * hang on the diesel constants and the catalogue, so retuning either can break them.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { CARS, defaultBuild, mkBuild, MOTORES, motorDo, part } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { monta } from "../../montagem";
import { condDe, novoJogo, setCond } from "../../save";
import type { stepper } from "../../shell";
import {
  defaultTune,
  engineSpec,
  engineTorque,
  novaLeitura,
  novoPonto,
  predictET,
  debitoDe,
  debitoMax,
  egtDiesel,
  acertoSeguroDiesel,
  tuneDiesel,
} from "../../sim";
import { controlesDiesel } from "./diesel-controls";
import { leituraDiesel } from "./diesel-readout";
import { acertaDieselNaTroca, trocaDeCombustivel } from "./fuel-change";
import { catEscondida, motivoDiesel } from "./part-rules";

/**
 * These two cars cover both kinds of injection: the first takes mechanical pumps and has the
 * delivery screw, the second is common rail and refuses them.
 */
const MEC = "boiadeira";
const RAIL = "jaguatirica";

beforeEach(() => {
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});

/**
 * The tune is worked out from the finished build, and the overrides in `t` are spread last so that
 * they win over its defaults.
 */
const carro = (id: string, pecas: Partial<Build> = {}, t: Partial<Tune> = {}) => {
  const b = mkBuild(id, pecas);
  return { b, t: { ...defaultTune(id, b), ...t }, e: engineSpec(id, b) };
};

describe("a diesel engine", () => {
  const diesel = () => Object.keys(CARS).filter((id) => MOTORES[CARS[id].motor].diesel);

  // The torque check compares full load at 1800 rpm with 95% of the limit, both at spring boost;
  // the low point must be more than 10% stronger. The id goes along as the message, so a failure
  // names its car.
  it("pulls all four pick-ups down the strip unharmed, with its torque low down", () => {
    expect(diesel()).toHaveLength(4);
    for (const id of diesel()) {
      const { b, t, e } = carro(id);
      const { et, broke } = predictET(id, b, t);
      expect([broke, et < 13], id).toEqual([null, true]);
      const T = (rpm: number): number => engineTorque(e, t, rpm, 1, e.spring).T;
      expect(T(1800), id).toBeGreaterThan(1.1 * T(0.95 * e.lim));
    }
  });

  // Comparing the key lists also compares their order, so a reading added to the torque code but
  // not to `novaLeitura` fails here. Readings that are null or boolean skip the NaN check.
  it("gives every reading a number", () => {
    const { t, e } = carro(RAIL);
    const r = engineTorque(e, t, 2000, 1, 0.8);
    expect(Object.keys(r)).toEqual(Object.keys(novaLeitura()));
    for (const v of Object.values(r)) if (typeof v === "number") expect(v).not.toBeNaN();
  });

  it("burns as rich as its smoke limiter lets it, and governs itself", () => {
    // Little air: only the limiter keeps the engine from drowning in fuel.
    const lam = (debito: number): number => {
      // Without a turbo the big pump and injectors ask for more fuel than the air can burn, so
      // lambda rests on the limiter's floor. That floor is 1.3 at 100%, drops to 1.15 at 115% and
      // reaches 1 at 130%; at 200% it is clamped and stays 1.
      const { t, e } = carro(MEC, { bomba: "dzm_pista", bicos: "dzb_100", turbo: "none" }, { debito });
      return engineTorque(e, t, 2000, 1, 0).lam;
    };
    expect([100, 115, 130, 200].map(lam)).toEqual([1.3, 1.15, 1, 1].map((v) => expect.closeTo(v, 9)));
    const { t, e } = carro(MEC);
    const debito = (rpm: number): number => engineTorque(e, t, rpm, 1, e.spring).debito;
    // The governor leaves full delivery at 96% of the limit and has closed it completely at 101%,
    // where its numerator `1.01 * e.lim - rpm` is exactly 0.
    expect([0.96 * e.lim, 1.01 * e.lim].map(debito)).toEqual([expect.closeTo(1, 9), 0]);
  });

  it("heats its exhaust by mixture, speed and advance", () => {
    // With an intercooler fitted, nothing is added for hot intake air, which leaves mixture, speed
    // and advance.
    const { e } = carro(MEC, { ic: "front" });
    const egt = (lam: number, rpm: number, adv: number): number => {
      const r = { ...novaLeitura(), lam, adv };
      egtDiesel(e, { ...novoPonto(), rpm }, r);
      return r.egt;
    };
    // At 4000 rpm the speed factor is 1, so this is 110 + 770 / 1.45 ≈ 641.
    expect(egt(1.45, 4000, 0)).toBeCloseTo(641, 0);
    expect(egt(1, 4000, 0)).toBe(880);
    // Both inputs lie outside their ranges: lambda 0.5 counts as 0.9, and 9000 rpm stops at the
    // factor 0.8 + 0.2 × 1.25 = 1.05. Eight degrees of advance take off 72.
    expect(egt(0.5, 9000, 8)).toBeCloseTo(110 + (770 / 0.9) * 1.05 - 72, 9);
  });

  it("melts its pistons on too much fuel, and a safe setup keeps them", () => {
    const pecas = { bomba: "dzm_pista", bicos: "dzb_100" };
    const { b, t } = carro("tropeira", pecas, { debito: 260 });
    expect(predictET("tropeira", b, t).broke).toMatch(/^Escape quente demais \(\d{3,4} °C\): pistão derretido/);
    // Changes `t` in place, so the checks below read the corrected tune. Delivery must stay above
    // 100%, or the safe setup would waste the bigger pump and injectors.
    acertoSeguroDiesel("tropeira", b, t);
    expect(t.debito).toBeGreaterThan(100);
    expect(leituraDiesel("tropeira", b, t)!.egt).toBeLessThan(750);
    expect(predictET("tropeira", b, t).broke).toBeNull();
  });
});

describe("the diesel's settings", () => {
  it.each([
    [0, 100],
    [103, 105],
    [200, 115],
    [40, 100],
    [62, 60],
  ])("take a delivery of %i %% as %i %%", (pedido, vira) => {
    const { b, t, e } = carro(MEC);
    // Delivery snaps to steps of 5 and stops at what the parts allow: 103 gives 105, 62 gives 60
    // and 200 gives 115. A value below the minimum, such as 40, goes back to 100 and not up to 60.
    expect(tuneDiesel(MEC, b, { ...t, debito: pedido }, e).debito).toBe(vira);
    // The maximum is in percent, while `debitoDe` gives a factor, 1.15 for 115%.
    expect([debitoMax(e), debitoDe(e, { ...t, debito: 200 })]).toEqual([115, 1.15]);
  });

  it("offer what the parts allow", () => {
    const passos = (id: string, pecas: Partial<Build> = {}) => {
      const { b, t } = carro(id, pecas);
      const vistos: unknown[] = [];
      // Stands in for the real stepper: it notes the first word of the label, the range and the
      // formatted minimum, and draws nothing.
      const passo = ((nome: string, _sub, _get, _set, { min, max, fmt }) => {
        vistos.push([nome.split(" ")[0], min, max, fmt?.(min)]);
        return null as never;
      }) as typeof stepper;
      controlesDiesel(id, b, t, passo);
      return vistos;
    };
    expect(passos(MEC)).toEqual([
      ["Débito", 60, 115, "60%"],
      ["Parafuso", 0, 12, expect.stringMatching(/^0 voltas · \d,\d bar$/)],
    ]);
    expect(passos(MEC, { avanco: "av_reg" })[1]).toEqual(["Avanço", -2, 8, "-2°"]);
    expect(passos(RAIL)[0]).toEqual(["Débito", 60, 100, "60%"]);
    expect(passos("fernao")).toEqual([]);
  });
});

describe("parts and fuels", () => {
  it("refuses what needs a spark, and hides what an engine has no use for", () => {
    const { b } = carro(RAIL);
    // The engine family is taken from the same build, so each part is judged against the engine
    // that the car has now.
    const motivo = (cat: string, id: string) => motivoDiesel(RAIL, cat, part(cat, id)!, b, motorDo(RAIL, b));
    expect(motivo("bomba", "dzm_p")).toBe("Esse motor é common rail: usa bomba de alta, não bomba injetora mecânica.");
    expect(motivo("tracao", "serie")).toMatch(/ é 4x4 de fábrica: a tração integral não sai\.$/);
    expect([motivo("bomba", "cra_maior"), motivo("turbo", "t58"), motivo("comb", "diesel")]).toEqual([
      null,
      null,
      null,
    ]);
    const some = (id: string, cat: string) => catEscondida(id, defaultBuild(id), cat);
    expect([some(RAIL, "ign"), some(RAIL, "avanco"), some(RAIL, "modDiesel"), some(MEC, "modDiesel")]).toEqual([
      true,
      true,
      false,
      true,
    ]);
    expect([some("fusca", "radiador"), some("fusca", "aguaMet"), some("fusca", "oleo")]).toEqual([true, true, false]);
  });

  it("puts every paid part of the other fuel into the stock, both ways", () => {
    const b = Object.assign(
      S.builds["fernao"],
      mkBuild("fernao", { alim: "inj", bicos: "b60", bomba: "alta", ign: "bobinas", ampIgn: "fp4" }),
    );
    // A worn pump shows that condition travels with the part: the stock receives it at 60, and the
    // new pump in its place starts at 100.
    setCond("fernao", "bomba", 60);
    b.motor = "ea189";
    expect(acertaDieselNaTroca("fernao", b, "ea189")).toContain("Bobinas individuais");
    expect(S.estoque).toContainEqual({ cat: "bomba", id: "alta", cond: 60 });
    expect(S.estoque).toContainEqual(expect.objectContaining({ cat: "ampIgn", id: "fp4" }));
    expect(b).toMatchObject({ alim: "dz", bicos: "dzb_serie", bomba: "cra_fab", ign: "nenhuma", comb: "diesel" });
    expect(condDe("fernao", "bomba")).toBe(100);

    Object.assign(b, { bicos: "dzb_100", bomba: "cra_dupla" });
    b.motor = "ap";
    // More than two parts change here, but factory ones are not named, which leaves the injectors
    // and the pump.
    expect(acertaDieselNaTroca("fernao", b, "ap")).toHaveLength(2);
    expect(S.estoque.map(({ id }) => id)).toEqual(expect.arrayContaining(["dzb_100", "cra_dupla"]));
    // Going back gives the basic petrol parts, not the earlier ones: `alim` was "inj" before the
    // diesel and is now "carb".
    expect(b).toMatchObject({ alim: "carb", bicos: "nenhum", bomba: "serie", ign: "cabos", comb: "gas" });
  });

  it("changes a car on offer without touching the player's things", () => {
    const antes = JSON.stringify(S);
    const b = mkBuild("fernao", { alim: "inj", bicos: "b60", ecu: "m2" });
    // This list counts factory parts too, since they are filtered out only in
    // `acertaDieselNaTroca`.
    expect(trocaDeCombustivel(b, "s4t").length).toBeGreaterThan(2);
    expect([b.bomba, JSON.stringify(S) === antes]).toEqual(["dzm_serie", true]);
  });
});
