import { semPagina } from "../../../tools/without-page";
import { buildOf, tuneOf, condDe, novoJogo } from "../../save";
import { OPC } from "../../platform";
import { beforeEach, describe, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../../catalogue";
import { ganchos, type Race, S } from "../../core";
import { poeModo, toast } from "../../shell";
import { fila } from "../../characters";
import {
  abreModLivre,
  armarLivre,
  avancaCorrida,
  cabeModLivre,
  continuarLivre,
  dicaLivre,
  type EspacoMod,
  entrarLivre,
  fechaModLivre,
  fmtMed,
  gastaLivre,
  keys,
  largaLivre,
  medeLivre,
  posicionaLivre,
  race,
  rotuloVoltaLivre,
  sairLivre,
  soltaTeclas,
  type VoltaLivre,
} from "..";
import { termoFimPassada } from "../../powertrain";
import { acimaDe201 } from "../entry/power-rules";

vi.mock("../entry/power-rules", { spy: true });
vi.mock("../../powertrain/cooling/end-of-run", { spy: true });

vi.mock("./free-drive-summary", async (original) => ({
  ...(await original<typeof import("./free-drive-summary")>()),
  resumoLivre: () => ({}),
}));
vi.mock("../result/result-banner", () => ({ poeFaixa() {} }));
vi.mock("../../shell/screens", async (original) => {
  const telas = await original<typeof import("../../shell/screens")>();
  return {
    ...telas,
    get modo() {
      return telas.modo;
    },
    renderUI() {},
  };
});

vi.mock("../../shell/ui/toasts", () => ({ toast: vi.fn() }));

let R: Race;

beforeEach(() => {
  vi.useFakeTimers();
  semPagina();
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeModo("hub");
  soltaTeclas();
  entrarLivre();
  R = race!;
});

const anda = (s: number, dt = 1 / 60): void => {
  for (let t = 0; t < s - 1e-9; t += dt) avancaCorrida(dt);
};

/** One sample for the meter: position from the start, time and speed. */
function amostra(d: number, t: number, v: number, freia = false): void {
  Object.assign(R.s, { x: 240 + d, time: t, v });
  medeLivre(R, R.s, 0.001, freia);
}

const mensagens = (): string[] => R.pops.map((p) => p.txt);

describe("meter", () => {
  beforeEach(() => {
    largaLivre(R);
    amostra(0.01, 0.001, 0.1);
  });

  it("places a mark between two samples", () => {
    amostra(18, 2.4, 15);
    amostra(18.5, 2.43, 15.2);
    expect(R.livre!.med!.t60).toBeCloseTo(2.4174, 4);
    expect(R.livre!.med!.v60).toBeCloseTo(15.116, 3);
    expect(mensagens()).toEqual(["60 PES 2.417"]);
  });

  it("announces a best only over an earlier one", () => {
    for (const t of [3, 2.5, 2.8]) {
      armarLivre(R, 240);
      largaLivre(R);
      amostra(0.01, 0.001, 0.1);
      amostra(18.29, t, 15);
    }
    expect(mensagens()).toEqual(["60 PES 3.000", "60 PES 2.500 MELHOR!", "60 PES 2.800"]);
    expect(R.livre).toMatchObject({ saidas: 3, melhor: { t60: expect.closeTo(2.5, 9) } });
  });

  it.each([
    [0.4, false],
    [0.6, true],
  ])("braking after %f m ends it: %s", (d, acaba) => {
    amostra(d, 0.4, 2, true);
    expect(R.livre!.med).toMatchObject({ fim: acaba, freou: acaba });
  });

  it("refuses the 201 m of a car that is too strong for them, and times the rest", () => {
    vi.mocked(acimaDe201).mockReturnValue(true);
    amostra(201.2, 5, 80);
    amostra(402.4, 7, 90);
    vi.mocked(acimaDe201).mockReset();
    expect(mensagens().map((m) => m.slice(0, 5))).toEqual(["60 PE", "201 M", "0-100", "402 M"]);
    expect(mensagens()[1]).toBe("201 M: SÓ ATÉ 3.500 CV");
    expect(R.livre!.melhor.t201).toBeUndefined();
    expect(R.livre!.med).toMatchObject({ sem201: true, fim: true });
  });

  it("writes times as the face has room for them", () => {
    expect([9.876, 12.3456, 123.45, null].map(fmtMed)).toEqual(["9.876", "12.35", "123.5", "---"]);
  });
});

describe("outing", () => {
  it("drives off, is timed, stops and is armed again", () => {
    R.auto = true;
    keys.throttle = true;
    anda(14);
    expect(R.livre).toMatchObject({ parado: false, saidas: 1 });
    expect(R.s.gear).toBeGreaterThan(0);
    keys.throttle = false;
    keys.brake = true;
    anda(12);
    expect(R.livre!.parado).toBe(true);
    expect(R.livre!.ultMed!.t60).toBeGreaterThan(1.5);
    expect(R.livre!.ultimo!.log.length).toBeGreaterThan(300);
    expect(R.s).toMatchObject({ v: 0, launched: false });
    expect(condDe("fernao", "pneu")).toBeLessThan(100);
  });

  it("launches with the clutch let go on the throttle, never on the brake", () => {
    keys.clutch = true;
    keys.throttle = true;
    anda(1);
    expect(R.livre!.parado).toBe(true);
    keys.brake = true;
    keys.clutch = false;
    anda(0.1);
    expect(R.livre!.parado).toBe(true);
    keys.brake = false;
    keys.clutch = true;
    anda(0.1);
    keys.clutch = false;
    anda(0.1);
    expect(R.livre!.parado).toBe(false);
  });

  it.each([
    [300, 99.2, 99.7, 0.5],
    [100.585, 99.6, 99.9, Math.SQRT1_2],
  ])("wears a stretch of %f m like its share of one run", (m, pneu, emb, calor) => {
    buildOf("fernao").pneu = "radial";
    S.temp["fernao"] = 1;
    armarLivre(R);
    R.s.x += m;
    gastaLivre(R);
    expect([condDe("fernao", "pneu"), condDe("fernao", "emb")]).toEqual([pneu, emb].map((v) => expect.closeTo(v, 1)));
    expect(S.temp["fernao"]).toBeCloseTo(calor, 9);
  });

  it("says each notice of heat and oil once an outing, and the next one at the next stop", () => {
    vi.mocked(termoFimPassada).mockReturnValue(["A água ferveu.", "O óleo caiu."]);
    vi.mocked(toast).mockClear();
    for (let parada = 0; parada < 3; parada++) {
      armarLivre(R);
      R.s.x += 100;
      gastaLivre(R);
    }
    vi.mocked(termoFimPassada).mockReset();
    const ditos = vi.mocked(toast).mock.calls.map(([texto]) => texto);
    expect(ditos).toEqual(["A água ferveu.", "O óleo caiu."]);
  });

  it("stands the armed car no further back than the start", () => {
    expect([posicionaLivre(R, 100), R.s.x]).toEqual([true, 240]);
    expect([posicionaLivre(R, 300), R.s.x]).toEqual([true, 300]);
    largaLivre(R);
    expect([posicionaLivre(R, 400), R.s.x]).toEqual([false, 300]);
  });

  it("goes on from its summary, unmeasured while it rolls", () => {
    largaLivre(R);
    R.s.v = 10;
    sairLivre();
    expect(R.fase).toBe("fim");
    continuarLivre();
    expect(R).toMatchObject({ fase: "run", livre: { parado: false, med: null } });
    expect(dicaLivre(R)).toBe("Pare o carro para o medidor armar de novo.");
  });

  it("registers a blow-up once and ends with it", () => {
    largaLivre(R);
    R.s.v = 10;
    R.s.broke = "Biela fora.";
    const adiante = R.s;
    keys.brake = true;
    anda(8);
    expect([R.fase, R.s === adiante, S.stats.quebras]).toEqual(["fim", true, 1]);
    expect(S.quebrado["fernao"].motivo).toBe("Biela fora.");
    continuarLivre();
    expect(R.fase).toBe("fim");
  });

  it("changes a burst tyre for the spare, and ends without one", () => {
    buildOf("fernao").estepe = "sim";
    const estoura = (): void => {
      const { pn } = R.s;
      pn!.T.estourado = true;
      pn!.estourou = { eixo: "T", causa: "gasto", v: 5, x: 0 };
      anda(0.1);
    };
    estoura();
    expect([R.fase, R.s.pn!.T.estourado, condDe("fernao", "pneu"), buildOf("fernao").estepe]).toEqual([
      "run",
      false,
      40,
      "nao",
    ]);
    estoura();
    expect(R.fase).toBe("fim");
  });

  it("names the way back", () => {
    fila.length = 0;
    const volta: VoltaLivre = { local: "desmanche", localAnt: "desmanche", janela: null, janelaArgs: {} };
    expect([volta, { ...volta, janela: "carros" }, null].map((v) => rotuloVoltaLivre(v))).toEqual([
      "Voltar ao desmanche",
      "Voltar para Meus carros",
      "Voltar à garagem",
    ]);
  });
});

describe("settings", () => {
  it("needs the car to stand for the carburettor, and starts the engine with the new jet", () => {
    const caixa = Object.assign({} as HTMLElement, { atualiza() {} });
    ganchos.painelCarbDino = () => caixa;
    R.livre!.parado = false;
    abreModLivre(R);
    expect(mensagens()).toEqual(["PARE PARA ABRIR O CARBURADOR"]);
    R.livre!.parado = true;
    R.livre!.mod.carb = true;
    R.livre!.mod.desligado = true;
    anda(0.1);
    expect(R.s.we).toBe(0);
    tuneOf("fernao").gic = 145;
    delete ganchos.painelCarbDino;
    fechaModLivre(R, true);
    expect((R.s.we * 60) / (2 * Math.PI)).toBeCloseTo(900, 0);
    expect([R.s.t.gic, R.livre!.parado]).toEqual([145, true]);
  });

  const espaco = (o: Partial<EspacoMod>): EspacoMod => ({
    janela: { w: 844, h: 390 },
    e: 844 / 779,
    canto: [0, 0],
    margens: { l: 18, r: 18, t: 8 },
    larguraCena: 779,
    topoPainel: 257,
    carro: 240,
    toque: true,
    obstaculos: [{ x: 12, y: 200, w: 130, h: 150 }],
    dir: 700,
    base: 32,
    ...o,
  });

  it("lays the panel between controls and car", () => {
    const p = cabeModLivre(espaco({}));
    expect(p.h).toBeGreaterThanOrEqual(150);
    expect(p.x).toBe(148);
    expect(p.anc).toBeGreaterThan(499);
  });

  it("falls back to a small panel where nothing fits", () => {
    const p = cabeModLivre(espaco({ toque: false, obstaculos: [], dir: null, carro: 700 }));
    expect(p).toMatchObject({ w: 124, h: 80 });
  });
});

it("uses the unit of the player", () => {
  OPC.unidade = "mph";
  largaLivre(R);
  amostra(0.01, 0.001, 0.1);
  amostra(10, 2, 27);
  OPC.unidade = "kmh";
  expect(mensagens()).toEqual(["0-60 1.987"]);
});
