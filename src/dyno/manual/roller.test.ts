/*
 * Plays the driver of the manual dyno without a screen: the tests write the shared `keys` and
 * `TPS.limite`, step `passoDino` by 1/60 s and read what comes out in the run record `dinoMan`,
 * the save `S` and the stored pulls. A car has to stand in `S` before its session is made, and the
 * session has to be in place before a helper drives, because the helpers take `dinoMan` as it is.
 * The last group mostly checks the calculations around a run by themselves: climate factors,
 * storage limits, log packing and layout.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { instalaCatalogo, mkBuild } from "../../catalogue";
import { type Build, poeS, S } from "../../core";
import { instalaMecanica } from "../../powertrain";
import { keys, TPS } from "../../race";
import { condDe, type Encomenda, saveNovo } from "../../save";
import { defaultTune, RPM_POR_RAD, TIRE } from "../../sim";
import { servicoAprovado } from "../auto/bench-job";
import { picoCv, type Puxada } from "../auto/pull-points";
import { guardaPuxada } from "../auto/stored-pulls";
import { compactaLogDino, logDaPuxada } from "./channels";
import { correcaoClima, fatorDino, normaDino } from "./climate-factors";
import { layoutQuadroDino } from "./dash-layout";
import { dinoLigaMotor, dinoMarcha } from "./driving";
import { encaixaPedais } from "./placement";
import { guardaPuxadaManual, puxadasManuais, type ResultadoDino } from "./pull-record";
import { cvRodaDe } from "./roller-power";
import { dinoMan, poeDinoMan } from "./run-record";
import { encerraDino, novaSessaoDino } from "./session";
import { passoDino } from "./step";

beforeAll(() => {
  vi.stubGlobal("navigator", {});
  instalaCatalogo();
  instalaMecanica();
});
// Run, pedals and save are module state, so a key still held or a limited throttle would carry
// over into the next test.
beforeEach(() => {
  encerraDino();
  Object.assign(keys, { throttle: false, clutch: false, brake: false });
  TPS.limite = 1;
  poeS(saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));
});

/**
 * Build and tune go into the save first: the session takes the very records of the car on the
 * bench and computes its reference pull from them at once.
 */
const noRolo = (b: Partial<Build> = {}, id = "fernao") => {
  S.cur = id;
  S.builds[id] = mkBuild(id, b);
  S.tunes[id] = defaultTune(id, S.builds[id]);
  poeDinoMan(novaSessaoDino());
  return dinoMan!;
};

/**
 * Simulated seconds, not real ones: `anda(0.1)` is six steps of 1/60 s.
 */
const anda = (s: number): void => {
  for (let i = 0; i < s * 60; i++) passoDino(1 / 60);
};

/** Full throttle in a gear from 2000 rpm until the limiter, then off the pedal and on the brake. */
function puxa(g: number): void {
  const D = dinoMan!;
  // Goes up one gear at a time, each spun at 60% throttle to 3300 rpm so that the next one doesn't
  // start too low. A run already in gear `g` skips this and starts with the braking. The step
  // limits keep a car that can't reach the speed from looping for ever.
  while (D.marcha < g) {
    dinoMarcha(1);
    keys.throttle = true;
    TPS.limite = 0.6;
    for (let i = 0; i < 60 * 20 && D.ligado && (D.s.we * RPM_POR_RAD < 3300 || D.s.shifting > 0); i++)
      passoDino(1 / 60);
  }
  keys.throttle = false;
  for (let i = 0; i < 600 && D.s.we * RPM_POR_RAD > 2300; i++) {
    keys.brake = true;
    passoDino(1 / 60);
  }
  keys.brake = false;
  TPS.limite = 1;
  keys.throttle = true;
  // Sampling marks a cut from 40 rpm below the limiter, and this goes on to 30 below. With a
  // limiter at 6000 the stretch ends above 5960 and the loop at 5970.
  for (let i = 0; i < 60 * 25 && D.ligado && D.s.we * RPM_POR_RAD < D.t.limiter - 30; i++) passoDino(1 / 60);
  keys.throttle = false;
  // About 15 samples with the foot off, enough to close the stretch if it is still open; only a
  // closed one can become a stored pull.
  anda(0.3);
}

describe("the car on the roller", () => {
  it("a pull by hand shows what the automatic one shows", () => {
    const D = noRolo();
    puxa(3);
    // The newest pull comes first, so this is the one in third and nothing left over from the
    // lower gears.
    const [res] = puxadasManuais();
    expect(res).toMatchObject({ g: 3, parcial: false, limpo: true });
    expect(Math.abs(res.roda - res.autoHoje)).toBeLessThan(0.06 * res.autoHoje);
    expect(Math.abs(picoCv(D.ultimaPts!).cv - D.refCv)).toBeLessThan(0.06 * D.refCv);
    expect(res.curva.length).toBeGreaterThan(30);
    expect(logDaPuxada(res).length).toBeGreaterThan(60);
    // Every later race drives on the tyre that the table has.
    expect(TIRE.rua.pk).toBeGreaterThan(0.02);
  });

  it("a strong car is measured as well", () => {
    const forte = { alim: "inj", ecu: "m2", turbo: "t88", wg: "m14", ic: "front", bicos: "b230", bomba: "mec" };
    const motor = { internos: "forj6", cabecote: "competicao", comando: "c290", comb: "gas", ign: "bobinas" };
    // Gives the share of the expected wheel power that third gear reaches on this tyre. The save
    // stays the same between two calls, and taking the first entry picks the pull just made.
    const em3a = (pneu: string) => {
      const D = noRolo({ ...forte, ...motor, emb: "multi", pneu }, "imperial_cupe");
      // What breaks has a test of its own.
      D.s.jogador = false;
      expect(D.refCv * D.ef).toBeGreaterThan(500);
      puxa(3);
      const [{ g, roda, curva }] = puxadasManuais();
      expect([g, curva.length > 20]).toEqual([3, true]);
      return { parte: roda / (D.refCv * D.ef), fala: D.fala?.txt ?? "" };
    };
    const slick = em3a("slick");
    expect(slick.parte).toBeGreaterThan(0.85);
    // A street tyre doesn't bring that much onto the roller, and the player is told.
    const rua = em3a("rua");
    expect(rua.parte).toBeLessThan(slick.parte);
    expect(rua.fala).toMatch(/patinou no rolo/);
  });

  it("the foot decides: nearly still it is one pull, eased it is another one that stays out of the curve", () => {
    const D = noRolo();
    dinoMarcha(1);
    keys.throttle = true;
    // Steps until sampling opens a stretch, for ten seconds at most.
    const emMarcha = (): void => {
      for (let i = 0; i < 600 && !D.seg; i++) passoDino(1 / 60);
    };
    emMarcha();
    const { t0 } = D.seg!;
    // Still at least 0.95 and within 0.06 of where the stretch began, so it goes on with its old
    // `t0`.
    TPS.limite = 0.96;
    anda(0.1);
    expect(D.seg).toMatchObject({ t0, parcial: false });
    // Only 0.02 less, but below 0.95 a stretch counts as partial. The full one is closed, and the
    // same sample can open a new one with a later `t0`.
    TPS.limite = 0.94;
    anda(0.1);
    expect(D.seg).toMatchObject({ parcial: true });
    expect(D.seg!.t0).toBeGreaterThan(t0);
  });

  it("gears: the lowest that the roller allows, neutral under first, and staging only at rest", () => {
    const D = noRolo();
    dinoMarcha(-1);
    expect(D.marcha).toBe(0);
    dinoMarcha(1);
    expect(D.marcha).toBe(1);
    dinoMarcha(-1);
    // 30 m/s is 108 km/h: from neutral, one shift up has to pass over first and second.
    D.s.v = 30;
    dinoMarcha(1);
    expect(D.marcha).toBeGreaterThan(2);
    D.s.v = 1;
    // `D.marcha` counts first gear as 1 and the simulation counts it as 0, so the two are set as a
    // pair.
    D.marcha = 1;
    D.s.gear = 0;
    keys.clutch = true;
    passoDino(1 / 60);
    expect(D.s.launched).toBe(true);
    keys.clutch = false;
    passoDino(1 / 60);
    // At 1 m/s the clutch left the car launched; at 0.1 it counts as standing and is staged.
    // Letting go launches it again, with a bite of 0.09 s instead of the 0.2 that a session starts
    // with.
    D.s.v = 0.1;
    keys.clutch = true;
    passoDino(1 / 60);
    expect(D.s.launched).toBe(false);
    keys.clutch = false;
    passoDino(1 / 60);
    expect([D.s.launched, D.dump]).toEqual([true, 0.09]);
  });

  it("short stretches wear the engine too, by the tenths that the save keeps", () => {
    noRolo();
    for (let i = 0; i < 6; i++) {
      // Risk adds up over the pulls, and a blown engine would end the test before the wear can be
      // read.
      dinoMan!.s.risk = 0;
      puxa(2);
    }
    expect(condDe("fernao", "bloco")).toBeLessThan(100);
    expect(condDe("fernao", "bloco")).toBeGreaterThan(98);
  });

  it("a car that may not run stays off, and says why", () => {
    S.quebrado["fernao"] = { motivo: "Bateu", custo: 800 };
    expect(noRolo()).toMatchObject({ ligado: false, quebrou: true });
    // The breakage has to go first: while it is there, the session shows no refusal message, and
    // the building work couldn't be seen as the reason.
    delete S.quebrado["fernao"];
    S.obras = { fernao: { ate: 9, nome: "Tubular", custo: 1 } };
    const D = noRolo();
    expect([D.ligado, !!D.msg?.txt]).toEqual([false, true]);
    dinoLigaMotor(true);
    expect(D.ligado).toBe(false);
  });

  it("an engine that breaks stays broken, and its price is booked at once", () => {
    const D = noRolo();
    // Just short of breaking, with most of the risk booked to heat, so that heat is named as the
    // cause.
    D.s.risk = 99.9;
    D.riscoCalor = 90;
    dinoMarcha(1);
    keys.throttle = true;
    D.sens.tAgua = 140;
    for (let i = 0; i < 200 && !D.quebrou; i++) {
      // Written again before each step because the cooling pulls it down. If harm began at 112 °C,
      // as on a customer's car, 28 × 2.2 / 60 would add about 1 point of risk a step at fragility
      // 1, far more than the 0.1 that is left.
      D.sens.tAgua = 140;
      passoDino(1 / 60);
    }
    expect(D).toMatchObject({ quebrou: true, ligado: false, marcha: 0 });
    expect(S.quebrado["fernao"]).toEqual({ motivo: "Ferveu nos rolos: a junta do cabeçote queimou.", custo: 800 });
    dinoLigaMotor(true);
    expect(D.ligado).toBe(false);
  });
});

describe("a customer's car", () => {
  const daBancada = () => {
    const b = mkBuild("fernao");
    const c = { key: "c1", nome: "Zuleco", car: "fernao", b, t: defaultTune("fernao", b), premio: 500, ok: false };
    S.cliente = { ...c, alvo: { cv: 55, limpo: true } } as Encomenda;
    // Makes the session take the customer's records: condition 100, no starting risk and a
    // standard cooling, whatever the player's own car is like.
    S.bancada = "cliente";
    poeDinoMan(novaSessaoDino());
    return dinoMan!;
  };

  it("keeps its water cool through eight pulls, and is approved by one", () => {
    const D = daBancada();
    // A new session has no listener, so it is set before the first pull; the job is judged by the
    // points stored here.
    D.aoMedir = (pts: Puxada) => void guardaPuxada({ id: D.id, b: D.b, t: D.t, cliente: true }, pts);
    for (let i = 0; i < 8; i++) {
      puxa(3);
      anda(20);
    }
    expect(D.sens.tAgua).toBeLessThan(100);
    expect([S.cliente!.ok, servicoAprovado(S.cliente)]).toEqual([true, true]);
    expect(Object.keys(S.dinoLog!)).toEqual(["cliente:c1"]);
    // The player owns the same model, and its block must not wear from a customer's pulls.
    expect(condDe("fernao", "bloco")).toBe(100);
  });

  it("is switched off before it breaks", () => {
    const D = daBancada();
    D.s.risk = 86;
    passoDino(1 / 60);
    expect(D).toMatchObject({ ligado: false, marcha: 0, quebrou: false });
    // Lowered from 86, so that the engine can be started again without being switched off at once.
    expect(D.s.risk).toBe(40);
    expect(D.fala?.txt).toMatch(/carro de cliente não é pra estourar/);
    expect(S.quebrado).toEqual({});
    dinoLigaMotor(true);
    expect(D.ligado).toBe(true);
  });
});

describe("records, norms and places", () => {
  it("the air's factors", () => {
    const f = (temp: number, umid: number, pressao: number) => {
      const { sae, din } = correcaoClima({ temp, umid, pressao });
      return [sae.toFixed(3), din.toFixed(3)];
    };
    // Each norm has its own reference air in which its factor is 1; warm, humid air asks for more,
    // here 1.3% and 1.7%.
    expect(f(25, 0, 990)[0]).toBe("1.000");
    expect(f(20, 50, 1013)[1]).toBe("1.000");
    expect(f(30, 60, 1013)).toEqual(["1.013", "1.017"]);
    // Every plain object inherits a property of this name, so a careless table lookup would accept
    // it as a norm.
    S.dinoNorma = "constructor";
    expect([normaDino(), fatorDino(null, "sae"), fatorDino({ sae: 2 }, "obs")]).toEqual(["sae", 1, 1]);
  });

  it("four pulls a car, eight cars", () => {
    const res = (n: number) => ({ n }) as ResultadoDino;
    for (let i = 1; i <= 5; i++) guardaPuxadaManual(res(i));
    expect(puxadasManuais().map(({ n }) => n)).toEqual([5, 4, 3, 2]);
    // Eight more cars after the first make nine, and the one stored first drops out.
    for (let i = 2; i <= 9; i++) {
      S.cur = `fernao~${i}`;
      guardaPuxadaManual(res(i));
    }
    expect(Object.keys(S.dinoLog!)).toHaveLength(8);
    expect(S.dinoLog).not.toHaveProperty("fernao");
  });

  it("a packed log reads back in time with the pull, and steady rolling takes little power", () => {
    const D = noRolo();
    dinoMarcha(1);
    keys.throttle = true;
    anda(2);
    const log = compactaLogDino(D.log, 0.5);
    // Three sample intervals of 0.02 s, which is why entry 10 of the packed log is compared with
    // entry 30 of the full one.
    expect(log.dt).toBe(0.06);
    const volta = logDaPuxada({ amostras: log });
    expect(volta[10].t).toBeCloseTo(D.log[30].t - 0.5, 1);
    expect(volta[10].rpm).toBeCloseTo(D.log[30].rpm, -1);
    expect(logDaPuxada({})).toEqual([]);
    // Without acceleration only drag is left: (15 + 0.012 × 30²) × 30 = 774 W, or 1.04 at 745.7 W
    // each.
    expect(cvRodaDe(D, { v: 30, g: 0 }, 0, false)).toBeCloseTo(1.04, 2);
  });

  it("instruments by engine, and pedals that leave the wheel in sight", () => {
    const E = { turbo: null, diesel: null, ecu: "none", step3: false };
    const so = layoutQuadroDino(E, "padrao", null);
    expect([so.pod?.h, so.H, so.mano, so.tres]).toEqual([38, 100, null, null]);
    // A layout name that doesn't exist must still give a usable dashboard.
    const com3 = layoutQuadroDino({ ...E, step3: true }, "não existe", null);
    expect([com3.pod?.h, com3.pod?.soLambda, com3.tres?.h]).toEqual([32, true, 96]);
    const mod = layoutQuadroDino({ ...E, ecu: "m2" }, "padrao", null);
    expect([mod.H, mod.mod.w, mod.mod.h, mod.pod, mod.mano]).toEqual([132, 198, 128, null, null]);

    const piso = { left: 4, bottom: 350 };
    expect(encaixaPedais(60, piso, { esq: 400, topo: 300 }, 50)).toEqual({ u: 60, sobe: 0 });
    // The pedals reach down to 350 and the wheel's top is at 330, so they rise by 20. In the next
    // case that would take 150, and they get narrower instead.
    expect(encaixaPedais(60, piso, { esq: 150, topo: 330 }, 50)).toEqual({ u: 60, sobe: 20 });
    expect(encaixaPedais(60, piso, { esq: 152, topo: 200 }, 50).u).toBeLessThan(60);
    // A front-driven car: its wheel is far away, its tail isn't.
    const sobre = encaixaPedais(58, piso, { esq: 260, topo: 200, cauda: 158 }, 50);
    expect([sobre.u < 58, sobre.u >= 44, sobre.sobe]).toEqual([true, true, 0]);
  });
});
