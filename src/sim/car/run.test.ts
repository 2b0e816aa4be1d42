/*
 * Checks the car simulation at two depths: whole runs through `predictET`, `autoRun` and
 * `preStageIdeal`, and single steps through `stepCar` on a car made by `carSim`. The helpers build
 * the id, build and tune triple that is spread into these calls, so a test names just the parts it
 * changes. Step tests set the car's state by hand, advance the same `Sim` many times and then read
 * its fields. Expectations are mostly bounds or comparisons between two runs, so moderate retuning
 * of the physics need not break them.
 */
import { DEGRAUS, tuneDegrau } from "../../rules";
import { describe, expect, it, vi } from "vitest";
import { defaultBuild, mkBuild } from "../../catalogue";
import { type Build, type Tune, RQErro } from "../../core";
import { climaDoDia, defaultTune, zera2s } from "..";
import { autoRun } from "./auto-run";
import { carSim } from "./car-sim";
import { LEN, LEN402 } from "./distances";
import { riscoCaixa } from "./gearbox-damage";
import { predictET, predictETEmPartes, preStageIdeal } from "./predictions";
import type { EntradaSim, Sim } from "./record";
import { stepCar } from "./step";

/**
 * Ten of these steps make one 1/60 s trace row; 900 of them are 1.5 s.
 */
const DT = 1 / 600;

/**
 * Freezes children before their parent. Modules run in strict mode, so a write to any frozen
 * record throws and fails the test instead of passing unnoticed. Cyclic data would recurse without
 * end.
 */
function congela<T>(v: T): T {
  if (v && typeof v === "object") Object.values(v).forEach(congela);
  return Object.freeze(v);
}

/**
 * The default tune is worked out for the finished build, then `t` replaces whole top-level fields:
 * a map given here is not merged with the default one.
 */
const carro = (id: string, b: Partial<Build> = {}, t: Partial<Tune> = {}): [string, Build, Tune] => {
  const build = mkBuild(id, b);
  return [id, build, { ...defaultTune(id, build), ...t }];
};
const degrau = (i: number): [string, Build, Tune] => {
  const b = mkBuild(DEGRAUS[i].car, DEGRAUS[i].b);
  return [DEGRAUS[i].car, b, tuneDegrau(DEGRAUS[i], b)];
};
/**
 * Moves `s` itself and returns the same object, so a second call goes on from where the first
 * stopped. It leaves `s.time` alone, which `Sim` assigns to the caller.
 */
const anda = (s: Sim, passos: number, input: EntradaSim): Sim => {
  for (let i = 0; i < passos; i++) stepCar(s, DT, input);
  return s;
};

describe("a predicted run", () => {
  it("is the same bit for bit, whatever ran in between, and leaves build and tune alone", () => {
    const args = congela(degrau(8));
    const uma = JSON.stringify(predictET(...args));
    predictET(...carro("varsa"));
    expect(JSON.stringify(predictET(...args))).toBe(uma);
  });

  it("is the same worked out in parts, with another one in between", () => {
    const partes = predictETEmPartes(...degrau(8));
    const outras = predictETEmPartes(...carro("varsa"));
    let parte = partes.next();
    // Alternates the two generators. Calling `next()` on `outras` after it has finished is
    // harmless, and `parte.value` holds the prediction only once `done` is true.
    while (!parte.done) {
      outras.next();
      parte = partes.next();
    }
    expect(JSON.stringify(parte.value)).toBe(JSON.stringify(predictET(...degrau(8))));
  });

  it("repairs a broken tune on its own copy", () => {
    const [id, b, t] = carro("fernao", {}, { final: Number.NaN });
    // A run that never reaches the mark would give 99, so a time below 20 shows that the NaN ratio
    // was replaced before the run.
    expect(predictET(id, b, t).et).toBeLessThan(20);
    expect(t.final).toBeNaN();
  });

  it("has one row every 1/60 s from its first step on", () => {
    const { tr } = autoRun(...carro("fernao"), { burn: true });
    expect(tr[0][0]).toBeCloseTo(DT);
    // Rows fall at 1/600 + k/60 s: k = 119 gives 1.985 s and k = 120 gives 2.002 s, hence 120 rows
    // below 2 s.
    expect(tr.filter(([tempo]) => tempo < 2)).toHaveLength(120);
    // The run stops 30 m past the finish, but the last row may be up to 1/60 s older: at 40 m/s
    // that is 0.67 m, which the 29 allows for.
    expect(tr.at(-1)?.[1]).toBeGreaterThan(LEN + 29);
  });

  it("waits with the player until a slow turbo has filled, and with nobody else", () => {
    const pecas = { alim: "inj", comb: "metanol", bicos: "b720", bomba: "eng", ecu: "m3", wg: "m20" };
    const naLargada = (turbo: string, piloto?: "assistido", mistura = 1): number => {
      const boosts: number[] = [];
      const motor = { ...pecas, turbo, bloco: "2.1r", cabecote: "v16" };
      const prova = carro("fernao", motor, { boostGear: [3, 3, 3, 3, 3] });
      prova[2].injMap = prova[2].injMap.map((v) => v * mistura);
      // `amostra` is called after every step, so the first entry is the boost the car leaves with.
      // Stopping at 1 m keeps the run short.
      autoRun(...prova, { piloto, ate: 1, amostra: (s) => boosts.push(s.boost) });
      return boosts[0];
    };
    expect(naLargada("t106", "assistido")).toBeGreaterThan(naLargada("t106") * 1.1);
    expect(naLargada("t58", "assistido")).toBe(naLargada("t58"));
    // So lean that the engine takes longer than others to reach its 2-step.
    expect([naLargada("t106", "assistido", 0.875) > 0.4, naLargada("t106", undefined, 0.875)]).toEqual([true, 0]);
  });

  it("opens a nitrous bottle at the pressure of the day", () => {
    const prova = carro("fernao", { nitro: "direto", alim: "inj", ecu: "m3", bicos: "b24" });
    // Density is pinned at 1 on both days, so the temperature alone separates the two times.
    const et = (temp: number): number =>
      predictET(...prova, "pista", null, "assistido", { dens: 1, clima: { ...climaDoDia(1), temp } }).et;
    expect(et(35)).toBeLessThan(et(5) - 0.2);
  });

  it("tells both times of a quarter mile", () => {
    const p = predictET(...degrau(10), "pista", LEN402);
    expect(p.et).toBeGreaterThan(6);
    expect(p.etFim).toBeGreaterThan(p.et + 2);
    // Element 2 of a trace row is the speed; the first row past `LEN` gives it at the half-way
    // mark, and the car must still be gaining after that.
    expect(p.vFim).toBeGreaterThan(p.tr.find(([, x]) => x > LEN)![2]);
  });

  it("lets the launch search beat any launch rpm of the coarse grid", () => {
    const [id, b, t] = degrau(5);
    // Fits the 3-step that `preStageIdeal` assumes for a build without one, so both sides time the
    // same car. The search ignores gains under 0.0001 s, hence the tolerance below.
    const et = (largada: number) => predictET(id, { ...b, step3: "fx3" }, { ...t, largada }).et;
    const melhor = et(preStageIdeal(id, b, t));
    for (const rpm of [3000, 4500, 6000]) expect(melhor).toBeLessThanOrEqual(et(rpm) + 0.0001);
  });
});

describe("a step", () => {
  it("of no time changes nothing", () => {
    const s = carSim(...carro("fernao"));
    // The serialised state covers nested records too, so a change that is not scaled by the step's
    // duration shows up wherever it happens.
    const antes = JSON.stringify(s);
    stepCar(s, 0, { throttle: 1 });
    expect(JSON.stringify(s)).toBe(antes);
  });

  it("keeps the car still on the line and holds the engine near the launch rpm", () => {
    const s = anda(carSim(...carro("fernao", {}, { largada: 3800 })), 900, { throttle: 1, clutchPressed: true });
    expect(s).toMatchObject({ x: 0, v: 0, launched: false });
    // `we` is in rad/s: 3800 rpm is about 398. The band is lopsided because a limiter lets the
    // engine sag well below its target but barely overshoot it.
    expect((s.we * 60) / (2 * Math.PI)).toBeGreaterThan(3300);
    expect((s.we * 60) / (2 * Math.PI)).toBeLessThan(3850);
  });

  it("cuts on a full 2-step, and the turbo spools all the same", () => {
    const m2 = { alim: "inj", ecu: "m2", turbo: "t50", ign: "bobinas", bicos: "b60" };
    const s = anda(carSim(...carro("fernao", m2, { twostep: 4500, ponto2s: 0 })), 900, {
      throttle: 1,
      clutchPressed: true,
    });
    expect(s.boost).toBeGreaterThan(0.2);
    expect(s.em2s).toBe(true);
    const vazio = anda(zera2s(carSim(...carro("fernao", m2, { twostep: 4500, ponto2s: 0 }))), 400, {
      throttle: 1,
      clutchPressed: true,
    });
    expect(vazio.f2s).toBeGreaterThan(0);
    expect(vazio.f2s).toBeLessThan(1);
  });

  it("has as much boost as the foot asks for", () => {
    const s = carSim(...carro("fernao", { turbo: "t50", wg: "m07" }));
    Object.assign(s, { v: 25, gear: 2, launched: true, clutch: 1 });
    const com = (throttle: number): number => anda(s, 900, { throttle }).boost;
    // Order matters: all three share one car, and each throttle gets 1.5 s to settle from the
    // boost that the previous one left.
    const [fundo, meio, solto] = [com(1), com(0.4), com(0)];
    expect(fundo).toBeGreaterThan(0.5);
    expect(meio).toBeLessThan(0.7 * fundo);
    expect(solto).toBeLessThan(0.05);
  });

  it("breaks the block only of the player's own car", () => {
    const args = carro("fernao", { turbo: "t58", wg: "m14", alim: "inj", ecu: "m2", ign: "bobinas", bicos: "b8x80" });
    const corre = (jogador: boolean) => {
      const s = Object.assign(carSim(...args, { burn: true }), { launched: true, jogador, gear: 2 });
      // Set after `carSim`, on this car's engine record, so that five seconds of full throttle
      // overload the block; the two runs then differ in `jogador` alone.
      s.E.forca = 30;
      return anda(s, 3000, { throttle: 1 });
    };
    expect(corre(false).riscoBloco).toBe(0);
    const meu = corre(true);
    expect(meu.broke).toMatch(/^Torque demais para o .*: biela entortou/);
    expect(meu.lastT).toBeLessThanOrEqual(0);
  });

  it("adds gearbox risk above the rating, for the player alone", () => {
    const s = carSim(...carro("fernao"));
    riscoCaixa(s, 1, s.cx.nm * 1.1);
    // One second at 10% above the rating; calling `riscoCaixa` directly keeps shifts and engine
    // torque out of the figure.
    expect(s.riscoCx).toBeCloseTo(1.265, 3);
    const fraco = (jogador: boolean) => {
      const c = Object.assign(carSim(...carro("fernao"), { burn: true }), { launched: true, jogador, gear: 2 });
      c.cx.nm = 25;
      return anda(c, 3000, { throttle: 1 });
    };
    expect(fraco(false)).toMatchObject({ riscoCx: 0, broke: null });
    expect(fraco(true)).toMatchObject({
      quebrouCx: true,
      broke: expect.stringMatching(/^Câmbio quebrou: a \dª marcha/),
    });
  });

  it("goes on with a speed that is no number, and reports it once", () => {
    const relata = vi.spyOn(RQErro, "relatar").mockReturnValue(true);
    const s = anda(Object.assign(carSim(...carro("fernao")), { launched: true }), 600, { throttle: 1 });
    const x = s.x;
    // Spoils the speed three times, yet one report is expected, since the car remembers in
    // `relatouNaN` that it has reported.
    for (let i = 0; i < 3; i++) {
      s.v = Number.NaN;
      s.carga = Number.NaN;
      anda(s, 60, { throttle: 1 });
    }
    expect([s.v, s.x, s.we, s.ww, s.carga].every(Number.isFinite)).toBe(true);
    // Recovery must not throw the car back behind the place where its speed was spoilt.
    expect(s.x).toBeGreaterThanOrEqual(x);
    expect(relata).toHaveBeenCalledTimes(1);
    const [erro, onde] = relata.mock.calls[0] as [Error, string];
    expect(onde).toBe("física");
    expect(erro.message).toMatch(
      /^velocidade não finita na física · carro fernao · marcha 0 · câmbio serie .*estragados: .*carga/,
    );
    relata.mockRestore();
  });

  it("has no bad number left after a step with a bad engine speed", () => {
    const relata = vi.spyOn(RQErro, "relatar").mockReturnValue(true);
    const s = anda(Object.assign(carSim(...carro("flecha")), { launched: true }), 60, { throttle: 1 });
    s.we = Number.NaN;
    anda(s, 10, { throttle: 1 });
    // Looks at the top-level numbers of the car only; on failure the list names the fields that
    // are still bad.
    expect(Object.entries(s).filter(([, v]) => typeof v === "number" && !Number.isFinite(v))).toEqual([]);
    relata.mockRestore();
  });

  it("runs four-wheel drive with two compounds no better than with the better one alone", () => {
    const et = (pneuL?: string) =>
      predictET(...carro("imperial_cupe", { tracao: "awd", pneu: "slick", turbo: "t67", wg: "m10", pneuL })).t60;
    // A longer time is a worse run. Without an argument `pneuL` stays undefined, which leaves the
    // slick as the only compound.
    expect(et("rua")).toBeGreaterThanOrEqual(et());
  });

  it("slows a car with its parachute past the finish", () => {
    const fim = (para: string) =>
      autoRun("fernao", { ...defaultBuild("fernao"), para }, defaultTune("fernao"), { ate: 400 }).s;
    expect(fim("duplo").chute).toBe(1);
    expect(fim("duplo").v).toBeLessThan(fim("nao").v);
  });
});
