import { semPagina } from "../../../tools/without-page";
import { buildOf, tuneOf, novoJogo } from "../../save";
import { OPC, type Contexto, canvasDe } from "../../platform";
import { afterEach, beforeAll, beforeEach, describe, expect, it, test, vi } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild } from "../../catalogue";
import { type Race, S, MAN } from "../../core";
import { poeANCHOR, poeModo, poeVW, VW, tonsFumacaBurn } from "../../shell";
import { autoRun, type TraceRow } from "../../sim";
import {
  abrirCorrida,
  fechaCorrida,
  BURN,
  type Burn,
  carroNoTraco,
  corFumacaBurn,
  desenhaBurnChao,
  estadoSomRival,
  iniciaQuebra,
  irBurnout,
  irStage,
  marchasDoLog,
  marchasValidas,
  novoBurnVis,
  passoBurnVis,
  passoQuebra,
  passoRivalOffline,
  perspectivaLa,
  poseRivalBurnout,
  proximidade,
  race,
  rivalNaLinha,
  rolaStage,
  ZOOM_CENA,
  zoomCarroComprido,
} from "..";
import type { RivalDoTicket } from "../../rules";
import { estadoPilotoTraco } from "../../art";
import { comZoom } from "./scene-zoom";

vi.mock("../../shell/screens", async (original) => ({
  ...(await original<typeof import("../../shell/screens")>()),
  irModo() {},
  renderUI() {},
}));

beforeAll(preparaArteNoNode);
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeModo("corrida");
  poeVW(640);
  poeANCHOR(410);
  OPC.fumaca = 1;
});
afterEach(() => vi.restoreAllMocks());

function contra(car = "fernao", b = defaultBuild(car)): Race {
  fechaCorrida();
  abrirCorrida({
    tipo: "evento",
    local: "pista",
    titulo: "Teste",
    rival: { nome: "Rui", car, b, t: tuneOf("fernao") },
  });
  return race!;
}

describe("driver", () => {
  const linha = (t: number, g: number): TraceRow => [t, 0, 20, 0, 0, 0, 0, 0, 0, 0, 0, 0, g];
  const rival = (): RivalDoTicket => ({ nome: "Rui", car: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") });

  it("moves the hand longer than the gearbox needs", () => {
    const rv = rival();
    estadoPilotoTraco(rv, linha(1.7, 1), 1.7);
    estadoPilotoTraco(rv, linha(1.8, 2), 1.8);
    const em = (rt: number) => estadoPilotoTraco(rv, linha(rt, 2), rt)!;
    expect(em(1.9).troca).toEqual({
      ativa: true,
      t: 0.417,
      dur: 0.24,
      de: 1,
      para: 2,
      sobe: true,
      gesto: { ativa: true, t: 0.333, dur: 0.3 },
    });
    expect(em(1.9).maos.dir).toBe("alavanca");
    expect([em(2.05).troca.ativa, em(2.05).troca.gesto.ativa, em(2.05).troca.de]).toEqual([false, true, 1]);
    expect([em(2.1).troca.gesto.ativa, em(2.1).troca.de, em(2.1).maos.dir]).toEqual([false, 2, "volante"]);
  });

  it("leaves the hand on the wheel of an automatic", () => {
    const rv = rival();
    rv.b = { ...rv.b, caixa: "auto6" };
    estadoPilotoTraco(rv, linha(1, 1), 1);
    const { cambio, maos, troca } = estadoPilotoTraco(rv, linha(1.1, 2), 1.1)!;
    expect([cambio, maos.dir, troca.gesto.dur]).toEqual(["auto", "volante", 0.32]);
  });

  it("keeps only gear lists that a run can have", () => {
    const log = [0, 0.5, 1.92, 2, 3.417].map((t, i) => ({ t, g: [1, 1, 2, 2, 3][i] }));
    const g = marchasDoLog(log);
    expect(g).toEqual([
      [0, 1],
      [1.92, 2],
      [3.42, 3],
    ]);
    expect(marchasValidas(g)).toBe(true);
    const trocas = (n: number) => Array.from({ length: n }, (_, i) => [i, 1 + (i % 2)]);
    expect([trocas(16), trocas(17)].map(marchasValidas)).toEqual([true, false]);
    for (const ruim of [
      null,
      [],
      [
        [0, 1],
        [120, 2],
      ],
      [[1, 1]],
      [[0, 10]],
      [
        [0, 1],
        [2, 1],
      ],
      [[0, "1"]],
      [0, 1],
    ])
      expect(marchasValidas(ruim)).toBe(false);
  });
});

describe("scene", () => {
  it("shrinks only for a car that is too long", () => {
    const R = contra();
    const arte = MAN!.cars!["fernao"];
    const { size } = arte;
    const zoom = (w: number): number => {
      arte.size = [w, 90];
      return zoomCarroComprido(R);
    };
    expect([zoom(605), zoom(606), zoom(2000)]).toEqual([1, 591 / 616, 0.6]);
    expect(() =>
      comZoom(canvasDe(1280, 720)[1], R, () => {
        expect(VW).toBe(Math.ceil(640 / 0.6));
        throw new Error("frame");
      }),
    ).toThrow("frame");
    expect([VW, ZOOM_CENA.z]).toEqual([640, 1]);
    arte.size = size;
  });

  it("rolls both cars over the last metre into the beam", () => {
    contra();
    irStage();
    const R = race!;
    expect(rolaStage(R)).toBeCloseTo(1.2, 9);
    R.clock = 0.45;
    expect(rolaStage(R)).toBeCloseTo(0.6, 9);
    R.clock = 1;
    expect(rolaStage(R)).toBe(0);
  });

  it("moves a replayed car evenly whatever the frame rate, and brakes it after its run", () => {
    const { tr } = autoRun("fernao", buildOf("fernao"), tuneOf("fernao"));
    const fundo = 201.17 + 230;
    const x = (t: number): number => carroNoTraco(tr, t, fundo).x;
    const fim = tr.at(-1)![0];
    for (const hz of [50, 60, 144]) {
      let antes = x(4) - x(4 - 1 / hz);
      for (let t = 4 + 1 / hz; t < fim + 20; t += 1 / hz) {
        const andou = x(t) - x(t - 1 / hz);
        expect(Math.abs(andou - antes) * hz * hz).toBeLessThan(30);
        expect(andou).toBeGreaterThanOrEqual(0);
        antes = andou;
      }
    }
    expect(x(fim + 60)).toBeLessThan(fundo);
    expect(x(fim + 60)).toBe(x(fim + 61));
  });
});

describe("burnout on the ground", () => {
  const burn = (o: Partial<Burn> = {}): Burn => ({
    jogo: true,
    fase: "agua",
    xm: 0,
    vRoda: 20,
    vCarro: 1,
    tPneu: 0.5,
    molhado: 0.9,
    giro: 4000,
    ...o,
  });

  it("stretches one mark, starts another on dry ground, and forgets the oldest", () => {
    const v = novoBurnVis();
    for (let x = 0; x < 3; x += 0.02) passoBurnVis(v, burn(), x, 1 / 60);
    expect(v.marcas).toHaveLength(1);
    passoBurnVis(v, burn({ molhado: 0.4 }), 3, 1 / 60);
    expect(v.marcas).toHaveLength(2);
    for (let i = 0; i < 30; i++) passoBurnVis(v, burn(), 10 + i, 1 / 60);
    expect(v.marcas).toHaveLength(20);
    expect(v.gotas.length).toBeLessThanOrEqual(18);
    desenhaBurnChao(canvasDe(640, 360)[1], v, (m) => 60 * m, 292);
  });

  it("throws no water from a dry tyre, nor without smoke", () => {
    const gotas = (b: Burn): number => {
      const v = novoBurnVis();
      for (let i = 0; i < 20; i++) passoBurnVis(v, b, 0, 1 / 60);
      return v.gotas.length;
    };
    expect(gotas(burn())).toBeGreaterThan(5);
    expect(gotas(burn({ molhado: 0.15 }))).toBe(0);
    OPC.fumaca = 0;
    expect(gotas(burn())).toBe(0);
  });

  test.each([
    [0.7, 0, "agua", ["#d1d3d7", "#fbfdff"]],
    [0.3, 0, "mista", ["#b9bfcb", "#e3e7f1"]],
    [0.25, 1.2, "borracha", ["#939fb9", "#c1cbe5"]],
    [0, 1.3, "queimado", ["#676d7b", "#9197a7"]],
  ])("smoke of a tyre %f wet and %f hot is %s", (molhado, tPneu, cor, tons) => {
    expect(corFumacaBurn(burn({ molhado, tPneu }))).toBe(cor);
    expect(tonsFumacaBurn(cor, 207)).toEqual(tons);
    expect(tonsFumacaBurn("toString", 207)).toBeNull();
  });
});

describe("offline rival", () => {
  const anda = (R: Race, s: number): void => {
    for (let t = 0; t < s; t += 1 / 60) passoRivalOffline(R, 1 / 60);
  };
  const noBurnout = (car?: string, b?: ReturnType<typeof defaultBuild>): Race => {
    contra(car, b);
    irBurnout();
    passoRivalOffline(race!, 1 / 60);
    return race!;
  };

  it("does the same all day and something else tomorrow", () => {
    const dur = (): object => noBurnout().rival!._burn!.dur;
    const hoje = dur();
    expect(dur()).toEqual(hoje);
    S.dia++;
    expect(dur()).not.toEqual(hoje);
  });

  it("burns out, comes back to the line and lets the race go on", () => {
    const R = noBurnout();
    const fases = new Set<string>();
    for (let i = 0; i < 1500 && R.rival!._burn!.fase !== "pronto"; i++) {
      anda(R, 1 / 60);
      fases.add(R.rival!._burn!.fase);
    }
    expect([...fases]).toEqual([
      "entra",
      "espera",
      "segura",
      "frita",
      "puxa",
      "para",
      ...(fases.has("re") ? ["re"] : []),
      "pronto",
    ]);
    expect(R.rival!._burn!.temp).toBeGreaterThan(0.5);
    expect(poseRivalBurnout(R)!.x).toBe(BURN.linha);
    expect(rivalNaLinha(R)).toBe(true);
  });

  it("hurries when the player lines up, and is put on the line after three seconds", () => {
    const R = noBurnout();
    anda(R, 5);
    expect(R.rival!._burn!.fritando).toBeGreaterThan(0);
    R.alinhando = true;
    anda(R, 1 / 60);
    expect(R.rival!._burn!.fase).toBe("para");
    R.rival!._burn!.x = -60;
    expect(rivalNaLinha(R)).toBe(false);
    anda(R, 2.9);
    expect(rivalNaLinha(R)).toBe(false);
    anda(R, 0.2);
    expect(rivalNaLinha(R)).toBe(true);
    expect(R.rival!._burn!.x).toBe(BURN.linha);
  });

  it("holds its launch limiter on the tree and is silent after its run", () => {
    const R = noBurnout("fernao", { ...defaultBuild("fernao"), ecu: "m2", turbo: "t50", alim: "inj" });
    const B = R.rival!._burn!;
    B.s.t = { ...B.s.t, twostep: 4500 };
    R.fase = "tree";
    R.treeTimes = [1, 1.5, 2, 2.5];
    const cortes: number[] = [];
    for (let i = 0; i < 200; i++) cortes.push(estadoSomRival(R, B, 1 / 60).corte);
    expect([...new Set(cortes)]).toEqual([2, 3, 1]);

    R.fase = "run";
    R.greenAt = 2.5;
    R.clock = 2.5 + R.rival!.rt + R.rival!.tr!.at(-1)![0] + 0.51;
    expect(estadoSomRival(R, B, 1 / 60).acabou).toBe(true);
  });

  it("fades with the distance", () => {
    const R = noBurnout();
    R.fase = "run";
    const a = (m: number): number => {
      R.rival!.x = m;
      return proximidade(R, R.rival!._burn!);
    };
    expect([a(0), a(75), a(110), a(300)]).toEqual([1, 0.5, 0.3, 0.3]);
  });

  it("is asked for once when its car can't be made", () => {
    const R = contra();
    const avisa = vi.spyOn(console, "warn").mockImplementation(() => {});
    R.fase = "tree";
    R.rival!.b = new Proxy(R.rival!.b, {
      get: () => {
        throw new Error("build");
      },
    });
    anda(R, 1);
    expect(avisa).toHaveBeenCalledTimes(1);
    expect(rivalNaLinha(R)).toBe(true);
  });
});

describe("engine blow-up", () => {
  const quebra = (v = 0): Race => {
    const R = contra();
    R.s.v = v;
    OPC.tremor = 1;
    iniciaQuebra(R);
    return R;
  };
  const anda = (R: Race, s: number): void => {
    for (let t = 0; t < s; t += 1 / 60) passoQuebra(R, 1 / 60);
  };

  it("throws less with smoke switched off", () => {
    const q = quebra().quebra!;
    expect([q.gotas.length, q.fumaca.length, q.pecas.filter((p) => p.tipo === "caco").length]).toEqual([34, 12, 9]);
    OPC.fumaca = 0;
    const leve = quebra().quebra!;
    expect([leve.gotas.length, leve.fumaca.length, leve.pecas.length]).toEqual([10, 4, 5]);
  });

  it("bounces a fast part and lets a slow one slide flat", () => {
    const R = quebra();
    const [p] = R.quebra!.pecas;
    R.quebra!.pecas = [p];
    const cai = (vy: number): number => {
      Object.assign(p, { tipo: "biela", y: 290, vy: vy - 588 / 600, vx: 3, a: 3, parada: false });
      passoQuebra(R, 1 / 600);
      return p.vy;
    };
    expect(cai(61)).toBeCloseTo(-0.34 * 61, 6);
    expect(cai(59)).toBe(0);
    expect([p.parada, p.a]).toEqual([true, Math.PI]);
  });

  it("leaves a puddle under a standing car and ends", () => {
    const R = quebra();
    expect(R.tremor).toBe(0.45);
    anda(R, 4.1);
    expect(R.quebra!.poca!.r).toBeGreaterThan(19);
    anda(R, 10);
    const { fumaca, tela, gotas, manchas, pecas } = R.quebra!;
    expect([fumaca.length, tela.length, gotas.length, pecas.every((p) => p.parada)]).toEqual([0, 0, 0, true]);
    expect(manchas.length).toBeGreaterThan(50);
    expect(manchas.length).toBeLessThanOrEqual(500);
  });
});

test("the far lane shrinks towards the nose and leaves the drawing as it was", () => {
  const g = canvasDe(100, 100)[1] as Contexto;
  g.fillStyle = "#ff0000";
  perspectivaLa(g, 50, 80, () => g.fillRect(0, 30, 50, 50));
  const vermelho = (x: number, y: number): boolean => g.getImageData(x, y, 1, 1).data[0] > 200;
  expect([vermelho(49, 79), vermelho(7, 60), vermelho(4, 60), vermelho(20, 33)]).toEqual([true, true, false, false]);
  expect(g.getTransform().a).toBe(1);
});
