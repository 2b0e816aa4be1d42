/*
 * Checks the module pages from the single step up to the simulated engine. The first tests step
 * loose values and list entries, and the next ones look at which maps and settings a build is
 * offered. A further group edits maps through the page data and then runs the dyno, launch or
 * strip simulation on the same tune, which shows that the edited arrays are the ones the engine
 * reads. The last group compares the Portuguese texts word for word. Tests get their car from
 * `carro`, which also sets the shared game state, so anything a test puts into `S` must come after
 * that call.
 */
import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { instalaCatalogo, mkBuild } from "../../catalogue";
import { type Build, poeS, S, type Tune } from "../../core";
import { poeModo } from "../../shell";
import { autoRun, boostTarget, carSim, defaultTune, dynoSweep, engineSpec, ESCALA, MAP_PTS, stepCar } from "../../sim";
import { explicaClimaModulo, linhaClima, textoRecursos } from "./climate-text";
import { textosDaPuxada } from "./lambda-page";
import { type ItemEcu, passoBar, passoDaInjecao, passoItem, passoMapa, valorNoMapa } from "./map-steps";
import { faixaRpmTxt, fmtGrau, fmtMap, fmtPct } from "./module-formats";
import type { PaginaEcu } from "./module-state";
import { paginaModuloDados } from "./page-data";

// The builds and sweeps below look parts up in the catalogue, so it is installed before the first
// test.
beforeAll(() => {
  instalaCatalogo();
  poeModo("hub");
});

const TURBO: Partial<Build> = { turbo: "t50", wg: "m07", ic: "front", bicos: "b60" };

/** The only car of a new game, with that engine. */
function carro(pecas: Partial<Build> = {}): { b: Build; t: Tune } {
  // `pecas` is spread last, so a test can replace any of these default parts.
  const b = mkBuild("fernao", { alim: "inj", ecu: "m3", ign: "bobinas", bomba: "alta", ...pecas });
  const t = defaultTune("fernao", b);
  // This state holds just the listed fields, hence the cast. It starts with no pulls, on day 0.
  poeS({ cur: "fernao", dia: 0, bancada: "meu", cliente: null, puxada: {}, flags: {} } as never);
  return { b, t };
}

const pagina = (pag: PaginaEcu, { b, t }: { b: Build; t: Tune }) => paginaModuloDados(pag, "fernao", b, t);
/**
 * A misspelt name gives undefined, and the test then fails where the entry is used.
 */
const item = (itens: readonly ItemEcu[], nome: string): ItemEcu => itens.find((i) => i.nome === nome)!;

describe("steps", () => {
  it("the boost of a gear begins at the spring", () => {
    // From the spring at 0.7 the next multiple of 0.2 is 0.8, and 3.9 goes to 4, where the scale
    // ends.
    expect([0, 0.7, 0.8, 1, 3.9, 4].map((v) => passoBar(v, 1, 0.7))).toEqual([0.8, 0.8, 1, 1.2, 4, 4]);
    // Going down, 0.8 would become 0.6, which is under the spring, so the cell returns to 0; 1.3
    // first falls to the grid at 1.2.
    expect([0, 0.8, 1, 1.3].map((v) => passoBar(v, -1, 0.7))).toEqual([0, 0, 0.8, 1.2]);
    const { mapas } = pagina("boost", carro({ ...TURBO, wg: "m10" }));
    const { arr, o } = mapas[0];
    // Read before the cell is stepped. With this spring at 1.10, one step up gives 1.2, and the
    // step back would give 1.0, so the cell drops to 0 again.
    const mola = o.fmtInfo?.(0);
    passoMapa(arr, 0, 1, o);
    expect([mola, arr[0], o.fmt(arr[0])]).toEqual(["MOLA (1,10 bar)", 1.2, "1,2"]);
    passoMapa(arr, 0, -1, o);
    expect([arr[0], o.fmt(arr[0])]).toEqual([0, "MOLA"]);
  });

  it("cells keep to their grid and range; beyond it they only come back", () => {
    const o = { step: 0.1, casas: 1, min: 0.5, max: 40 };
    // Each call gets an array of its own, so one case can't affect the next.
    const de = (v: number, d: 1 | 0 | -1): number => {
      const arr = [v];
      passoMapa(arr, 0, d, o);
      return arr[0];
    };
    // 3.06 is rounded to 3.1 by a step of 0. With a step up it becomes 3.16 and rounds to 3.2.
    expect([de(3.06, 0), de(3.06, 1), de(0.5, -1), de(40, 1)]).toEqual([3.1, 3.2, 0.5, 40]);
    // 59.7 lies above the maximum of 40, so the old value itself becomes the upper bound: up stays
    // put, down gives 59.6.
    expect([de(59.7, 1), de(59.7, -1)]).toEqual([59.7, 59.6]);
  });

  it("the key for all cells moves the shortest injection times too", () => {
    // 2 % of 1.7 is 0.034, less than one step, so the whole step of 0.1 is used; at 20 the 2 %
    // wins and moves the cell by 0.4.
    const aperta = (v: number, k: 1 | -1): number => valorNoMapa(passoDaInjecao(v, k), v, ESCALA.injMap);
    expect([1.7, 3, 20].map((v) => [aperta(v, -1), aperta(v, 1)])).toEqual([
      [1.6, 1.8],
      [2.9, 3.1],
      [19.6, 20.4],
    ]);
  });

  it("a limiter pulls the others down, and the burnout limiter has an off position", () => {
    const c = carro();
    const { itens } = pagina("larg", c);
    // With both at the same speed, a step down has to push the shift light too. The list was built
    // earlier, but its getters read the tune afresh.
    c.t.limiter = c.t.shift;
    passoItem(item(itens, "Corte de rotação"), -1);
    expect(c.t.shift).toBe(c.t.limiter - 100);
    const burnout = item(itens, "Limitador de burnout");
    expect(burnout.o.fmt(burnout.get())).toBe("desligado");
    // The first step up from off lands on 3000, and the step back falls below the minimum, which
    // is stored as 0.
    passoItem(burnout, 1);
    expect(c.t.burnMod).toBe(3000);
    passoItem(burnout, -1);
    expect(c.t.burnMod).toBe(0);
  });
});

describe("pages", () => {
  it("offer what engine and module have", () => {
    // Every call builds a new car, so the cases don't share parts or tune.
    const titulos = (pag: PaginaEcu, pecas: Partial<Build>) => pagina(pag, carro(pecas)).mapas.map((m) => m.tab);
    expect(titulos("ign", {})).toEqual(["ignRpm", "ignGear"]);
    expect(titulos("ign", TURBO)).toEqual(["ignRpm", "ignMap", "ignGear"]);
    expect(titulos("ign", { ...TURBO, ecu: "m1" })).toEqual(["ignRpm", "ignMap"]);
    expect(titulos("boost", { ...TURBO, turbo: "blower" })).toEqual([]);
    expect(titulos("clima", { ecu: "m1" })).toEqual([]);
    expect(titulos("inj", { alim: "carb2" })).toEqual([]);
    const m1 = pagina("larg", carro({ ecu: "m1" })).itens.map((i) => i.nome);
    // A level 1 module has no 2-step, traction or burnout entry, and its idle has a target but no
    // mixture.
    expect(m1).toEqual(["Corte de rotação", "Shift light", "Corte final", "Lenta alvo"]);
    // Eight entries come with this module and injection; the other two are cut choices.
    expect(pagina("larg", carro()).itens).toHaveLength(10);
  });

  it("open the fuel map where the last pull ended, and show an aspirated engine two cells", () => {
    const aspirado = pagina("inj", carro()).mapas[0];
    // The axis keeps its boost columns, but `n` limits an aspirated engine to the first two, and
    // without a pull the page starts at "0,0".
    expect([aspirado.o.n, aspirado.o.inicio, ...aspirado.xs.slice(0, 3)]).toEqual([2, 1, "-0,60", "0,0", "+0,25"]);
    const c = carro(TURBO);
    const px = {
      rpm: 5000,
      cv: 200,
      lam: 0.8,
      adv: 20,
      boost: 1.3,
      kn: true,
      lean: 0,
      duty: 0.5,
      ms: 9,
      bomba: false,
      malha: 0,
    };
    // Stored after `carro`, which starts from an empty `puxada`.
    S.puxada.fernao = [px];
    const { xs, o } = pagina("inj", c).mapas[0];
    // The page opens at the +1,5 column for a pull that ended at 1.3, while the lambda that was
    // read stands under 1.25, the nearest point.
    expect(xs[o.inicio!]).toBe("+1,5");
    expect(o.linhas).toEqual([["λ lida", MAP_PTS.map((p) => (p === 1.25 ? "0,80" : null))]]);
  });
});

describe("what a page changes, the engine does", () => {
  let c: ReturnType<typeof carro>;
  // The tests change the tune in place, so each one needs a fresh car.
  beforeEach(() => {
    c = carro(TURBO);
  });

  // Sweeps again at each call, so it reflects the tune as it is at that moment. `rpm` must be one
  // of the sweep's points.
  const noDino = (rpm: number) => dynoSweep("fernao", c.b, c.t).find((p) => p.rpm === rpm)!;
  /** Steps every cell of a page's map. */
  const mexe = (pag: PaginaEcu, mapa: number, d: 1 | -1, vezes: number): void => {
    const { arr, o } = pagina(pag, c).mapas[mapa];
    // The remainder walks through the map `vezes` times, one step per cell on each round.
    for (let i = 0; i < vezes * arr.length; i++) passoMapa(arr, i % arr.length, d, o);
  };

  it("fuel: richer by pressure, leaner by engine speed", () => {
    const antes = noDino(5000);
    mexe("inj", 0, 1, 8);
    const rico = noDino(5000);
    expect(rico.lam).toBeLessThan(antes.lam - 0.03);
    mexe("inj", 1, -1, 20);
    expect(noDino(5000).lam).toBeGreaterThan(rico.lam + 0.1);
  });

  it("ignition: by speed, by pressure and by gear", () => {
    for (const mapa of [0, 1, 2]) {
      // Measured anew for each map, because the retard from the maps before it stays in the tune.
      // Three steps on any one of them take off 3 degrees.
      const antes = noDino(5000);
      mexe("ign", mapa, -1, 3);
      expect(noDino(5000).adv).toBeCloseTo(antes.adv - 3, 5);
      expect(noDino(5000).T).toBeLessThan(antes.T);
    }
  });

  it("lambda: the closed loop follows the target", () => {
    // The loop has to be on for the target map to act; five steps up should then raise lambda by
    // 0.05.
    c.t.malha = true;
    const antes = noDino(4000).lam;
    mexe("lam", 0, 1, 5);
    expect(noDino(4000).lam).toBeCloseTo(antes + 0.05, 2);
  });

  it("boost: each gear for itself", () => {
    const { arr, o } = pagina("boost", c).mapas[0];
    // Only cell 3 is stepped, so the gain must show for gear argument 3 and not for 2.
    for (let i = 0; i < 3; i++) passoMapa(arr, 3, 1, o);
    const e = engineSpec("fernao", c.b);
    expect(boostTarget(e, c.t, 6000, 3)).toBeGreaterThan(boostTarget(e, c.t, 6000, 2) + 0.3);
  });

  /** Held flat out on the line with the clutch down: highest engine speed and boost at the end. */
  const naLinha = (): { rpm: number; boost: number } => {
    const s = carSim("fernao", c.b, c.t);
    let rpm = 0;
    // 1500 steps of 1/600 s make 2.5 s. The speed kept is the peak, converted from rad/s to rpm.
    for (let i = 0; i < 1500; i++) {
      stepCar(s, 1 / 600, { throttle: 1, clutchPressed: true });
      rpm = Math.max(rpm, (s.we * 30) / Math.PI);
    }
    return { rpm, boost: s.boost };
  };

  const ajusta = (nome: string, d: 1 | -1, vezes: number): void => {
    const ajuste = item(pagina("larg", c).itens, nome);
    for (let i = 0; i < vezes; i++) passoItem(ajuste, d);
  };

  it("launch: the 2-step holds its speed, and a late spark fills the turbo", () => {
    const antes = naLinha();
    ajusta("2-step (rotação)", -1, 8);
    // Eight steps of 100 rpm. A precision of -2 lets the result be up to 50 rpm off.
    expect(naLinha().rpm).toBeCloseTo(antes.rpm - 800, -2);
    // Taken after the speed was lowered, so the later spark is the one difference between the two
    // boosts.
    const cedo = naLinha().boost;
    ajusta("Ponto no 2-step", -1, 15);
    expect(naLinha().boost).toBeGreaterThan(1.2 * cedo);
  });

  it("limiter and traction: on the strip", () => {
    c.b.pneu = "drag_radial";
    const corre = (): { rpm: number; patina: number } => {
      let [rpm, patina, n] = [0, 0, 0];
      autoRun("fernao", c.b, c.t, {
        ate: 60,
        amostra: (s) => {
          // Samples from before the launch would distort the average slip.
          if (!s.launched) return;
          rpm = Math.max(rpm, (s.we * 30) / Math.PI);
          patina += s.slip;
          n++;
        },
      });
      return { rpm, patina: patina / n };
    };
    const antes = corre();
    ajusta("Corte de rotação", -1, 12);
    const cortado = corre();
    expect(cortado.rpm).toBeLessThan(antes.rpm - 500);
    ajusta("Controle de tração", 1, 12);
    // Compared with the run that already had the lower limiter, so that only traction control
    // accounts for the drop.
    expect(corre().patina).toBeLessThan(0.9 * cortado.patina);
  });
});

describe("what the module says", () => {
  it("writes its figures", () => {
    // Multiples of 0.5 get one decimal, other values two.
    expect([-0.6, 0, 0.25, 0.5, 4].map(fmtMap)).toEqual(["-0,60", "0,0", "+0,25", "+0,5", "+4,0"]);
    expect([8.1, -0.4, 0, -8.7].map(fmtPct)).toEqual(["+8%", "−0%", "0%", "−9%"]);
    // 0.04 is inside the band of 0.05 around zero, so it gets no sign and its ",0" is dropped.
    expect([-2, 0.04, 0.16].map(fmtGrau)).toEqual(["−2°", "0°", "+0,2°"]);
    expect([faixaRpmTxt([3000, 5000, 8000]), faixaRpmTxt([4000])]).toEqual(["3.000–8.000", "4.000"]);
  });

  it("explains the standard day in one breath, and a hot one with what is done about it", () => {
    const c = carro({ ecu: "m2" });
    expect(explicaClimaModulo("fernao", c.b, c.t)).toEqual([
      "Hoje: 22 °C, 1.013 hPa e 50% de umidade. O ar está igual ao dia padrão (22 °C, 1.013 hPa).",
      "O módulo mede o ar (temperatura e pressão) e põe +0% de combustível: a mistura fica no lugar.",
      "A malha fechada (±6%) está desligada.",
    ]);
    expect(linhaClima("fernao", c.b, c.t)).toBe(
      "HOJE 22 °C · 1.013 hPa · densidade do ar 0% · comb. +0% · ponto 0° · malha desligada",
    );
    // Switches the correction off and gives the last pull its own weather, so that both sentences
    // have something to report. Only their beginnings are compared, since the figures after them
    // depend on the day.
    c.t.compAr = false;
    S.dia = 3;
    S.puxadaInfo = { fernao: { dia: 2, clima: { temp: 10, umid: 50, pressao: 1013, dens: 1.042 }, assin: "" } };
    const frases = explicaClimaModulo("fernao", c.b, c.t).join("\n");
    expect(frases).toContain("Correção pelo clima desligada: a mistura fica ≈ ");
    expect(frases).toContain("Desde a última puxada (dia 2, 10 °C) a lambda deve sair ≈ ");
    const { R } = pagina("clima", c);
    expect(`${R!.nome}: ${textoRecursos(R!)}.`).toBe(
      "Módulo 2 PRO: correção pela temperatura do ar (tabela editável), pela pressão atmosférica, ponto pelo clima e pela temperatura do motor, malha fechada de ±6%, auto-acerto pela puxada.",
    );
  });

  it("tells what the last pull asks for", () => {
    const { t } = carro({ ecu: "m1" });
    const { R } = pagina("lam", carro({ ecu: "m1" }));
    // All cells start at −4 and the suggestion changes index 2 alone, so the text names just the 3
    // mil cell. The two limited speeds are written as one range.
    t.injRpm = t.injRpm.map(() => -4);
    const sug = {
      injRpm: t.injRpm.map((v, i) => (i === 2 ? 3 : v)),
      mudou: [2],
      limitado: [6000, 7000],
      semLeitura: [],
    };
    expect(textosDaPuxada(t, true, true, sug, R)).toEqual([
      "Sugestão para a CORREÇÃO POR ROTAÇÃO (o Módulo 1 não aplica sozinho: digite em INJEÇÃO): 3 mil −4% → +3%.",
      "Bico ou bomba no limite em 6.000–7.000 rpm: ali mais tempo de injeção não põe combustível. Bico ou bomba maior, ou menos pressão.",
    ]);
    // With nothing to change and no limit reached, one sentence is left.
    expect(textosDaPuxada(t, true, true, { ...sug, mudou: [], limitado: [] }, R)).toEqual([
      "A lambda lida já está no alvo em todas as faixas.",
    ]);
  });
});
