import { beforeEach, describe, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { instalaCatalogo } from "../../catalogue";
import { type Race, S } from "../../core";
import { buildOf, condDe, novoJogo, receberItem, salvar, setCond, tuneOf } from "../../save";
import { carSim, type Sim } from "../../sim";
import { impedeCorrer, resolverFalta, compraAgora } from "../../workshop";
import {
  acertoCaixaNova,
  avisoCambioLobby,
  cambioFimPassada,
  capacidadeCx,
  custoConsertoCaixa,
  custoRevisaoCaixa,
  instalarCaixa,
  jogoForjado,
  kitCaixa,
  melhorDasQueAguentam,
  motivoCaixa,
  riscoInicialCx,
  somCambioDe,
} from "..";
import { posSeletorCx, textoMarchaCx } from "../../race";
import { instalaCambio } from "./install";

const avisos: string[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/screens", async (original) => ({
  ...(await original<typeof import("../../shell/screens")>()),
  refresh() {},
}));

instalaCambio();

beforeEach(() => {
  instalaCatalogo();
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  S.money = 100_000;
  avisos.length = 0;
});

describe("which gearbox fits, and what fitting it costs", () => {
  it.each([
    ["kensei6", "altair", undefined, 3080],
    ["kensei6", "altair", "k20", 1480],
    ["auto6", "altair", undefined, 4580],
    ["auto6", "altair", "ea888", 2980],
    ["auto6", "varsa", undefined, 1600],
    ["auto8", "soberano", "ap", 4430],
    ["arr2", "imperial_cupe", "s250", 2830],
    ["forjado", "imperial_cupe", undefined, 1780],
    ["forjado6", "fusca", undefined, 1730],
    ["forjado", "altair", undefined, 1930],
    ["sumiu", "altair", undefined, 0],
  ])("%s in a %s with %s: R$ %i", (caixa, car, motor, preco) => {
    expect(kitCaixa(car, caixa, motor ? { ...buildOf(car), motor } : buildOf(car)).preco).toBe(preco);
  });

  it("refuses a housing that was made for another layout, and the car's own gearbox", () => {
    expect(motivoCaixa("altair", "arr2")).toMatch(
      /^É de motor na frente e tração traseira: não encaixa no .+ \(motor transversal e tração dianteira\)\.$/,
    );
    expect(motivoCaixa("varsa~2", "auto6")).toContain("ele já vem com essa caixa");
    expect(motivoCaixa("altair", "constructor")).toBe("Câmbio desconhecido.");
    expect(motivoCaixa("altair", "forjado")).toBeNull();
  });
});

describe("fitting", () => {
  it("pays the kit once and keeps each gearbox with its wear", () => {
    receberItem({ cat: "caixa", id: "forjado", cond: 70 });
    setCond("fernao", "caixa", 55);
    const kit = kitCaixa("fernao", "forjado").preco;

    expect(instalarCaixa("fernao", "forjado")).toBe(true);
    expect(S.money).toBe(100_000 - kit);
    expect(buildOf("fernao")).toMatchObject({ caixa: "forjado", kitsCx: ["forjado"] });
    expect(condDe("fernao", "caixa")).toBe(70);
    expect(tuneOf("fernao").cx?.rel?.["forjado"]).toEqual([2.92, 2.05, 1.56, 1.24, 1]);
    // The factory box leaves nothing behind.
    expect(S.estoque).toEqual([]);
    expect(instalarCaixa("fernao", "forjado")).toBe(false);

    expect(instalarCaixa("fernao", "serie")).toBe(true);
    expect(S.estoque).toEqual([{ cat: "caixa", id: "forjado", cond: 70 }]);
    expect(condDe("fernao", "caixa")).toBe(100);

    expect(instalarCaixa("fernao", "forjado")).toBe(true);
    expect(S.money).toBe(100_000 - kit);
  });

  it("buys and fits at once only when everything is paid for", () => {
    buildOf("imperial_cupe");
    S.money = 22_190;
    compraAgora("imperial_cupe", "forjado");
    expect([S.money, S.estoque, avisos]).toEqual([22_190, [], ["Dinheiro insuficiente"]]);
    S.money = 22_191;
    compraAgora("imperial_cupe", "forjado");
    expect([S.money, buildOf("imperial_cupe").caixa]).toEqual([0, "forjado"]);
  });

  it("sets the launch to the converter, and back to the clutch", () => {
    const b = buildOf("imperial_cupe");
    const t = tuneOf("imperial_cupe");
    t.limiter = 7000;
    receberItem({ cat: "caixa", id: "arr2" });
    instalarCaixa("imperial_cupe", "arr2");
    expect([t.largada, t.cx]).toMatchObject([5000, { prim: 1.76, conv: "r4500" }]);
    t.limiter = 5000;
    acertoCaixaNova("imperial_cupe", b, t, "arr2");
    expect(t.largada).toBe(4700);
    instalarCaixa("imperial_cupe", "serie");
    expect(t.largada).toBe(3800);
  });

  it("a model with a gearbox of its own names it, and settles a kit once paid for it", () => {
    const b = buildOf("varsa");
    expect(b.caixa).toBe("auto6");
    b.caixa = "serie";
    expect(buildOf("varsa").caixa).toBe("auto6");
    b.kitsCx = ["auto6", "forjado"];
    buildOf("varsa");
    expect([buildOf("varsa").kitsCx, S.estoque.length]).toEqual([["forjado"], 1]);
  });

  it("a missing gearbox brings no spare one", () => {
    buildOf("varsa").falta = ["cambio"];
    expect(resolverFalta("varsa", "cambio")).toBe(true);
    expect([buildOf("varsa").caixa, S.estoque, S.money]).toEqual(["auto6", [], 100_000 - 1400]);
  });
});

describe("wear and breakage", () => {
  const simDe = (car = "fernao", o = {}): Sim => carSim(car, buildOf(car), tuneOf(car), o);
  const acaba = (s: Sim, riscoCx0 = 0): string[] => cambioFimPassada({ riscoCx0 } as Race, s);

  it("starts with what is worn and takes what the run asked", () => {
    setCond("fernao", "caixa", 80);
    expect(riscoInicialCx("fernao")).toBe(10);
    expect(capacidadeCx("varsa", buildOf("varsa"), 80)).toBe(414);
    const s = simDe("fernao", { riscoCx: 10 });
    s.riscoCx = 20;
    expect(acaba(s, 10)).toEqual(["O câmbio sofreu com o torque (condição 77%)"]);
    expect(condDe("fernao", "caixa")).toBe(76.9);
    expect(acaba(simDe("fernao"))).toEqual([]);
    expect(condDe("fernao", "caixa")).toBe(76.8);
  });

  it("a broken gearbox stands the car until it is repaired", () => {
    const s = simDe();
    Object.assign(s, { broke: "Câmbio quebrou: a 2ª marcha estourou.", quebrouCx: true });
    expect(acaba(s)).toEqual(["Conserto do câmbio: R$ 900"]);
    expect(impedeCorrer("fernao")).toBe("Câmbio quebrado: conserte na Oficina, em Câmbio.");
    expect(S.stats.quebras).toBe(1);
  });

  it("free drive books it on the engine; the next save moves it", () => {
    S.quebrado.fernao = { motivo: "Câmbio quebrou: a 1ª marcha estourou.", custo: 1400 };
    S.quebrado.lince = { motivo: "Biela quebrou", custo: 800 };
    salvar();
    expect(S.cxQuebrado).toMatchObject({ fernao: { custo: 900 } });
    expect(Object.keys(S.quebrado)).toEqual(["lince"]);
  });

  it.each([
    ["fernao", { cambio: "competicao" }, 1450, 600],
    ["imperial_cupe", {}, 1100, 450],
    ["fernao", { caixa: "auto6" }, 2950, 1200],
    ["fernao", { caixa: "forjado6" }, 7050, 2800],
  ])("%s %o: R$ %i, serviced for R$ %i", (car, pecas, conserto, revisao) => {
    const b = { ...buildOf(car), ...pecas };
    expect([custoConsertoCaixa(car, b), custoRevisaoCaixa(car, b)]).toEqual([conserto, revisao]);
  });

  it("warns before the race by how far the torque goes", () => {
    const b = { ...buildOf("fernao"), turbo: "t3" };
    const t = tuneOf("fernao");
    expect(avisoCambioLobby("fernao", buildOf("fernao"), t)).toBeNull();
    setCond("fernao", "caixa", 30);
    expect(avisoCambioLobby("fernao", buildOf("fernao"), t)?.[1]).toContain("Câmbio com 30%");
    expect(avisoCambioLobby("fernao", { ...b, falta: ["motor"] }, t)).toBeNull();
  });
});

it("forged gear sets keep the ends and even the steps out", () => {
  const fabrica = [2.92, 2.05, 1.56, 1.24, 1];
  expect(jogoForjado(fabrica, 4)).toEqual([2.92, 2.04, 1.43, 1]);
  expect(jogoForjado(fabrica, 5)).toEqual([2.92, 2.23, 1.71, 1.31, 1]);
});

it("the quickest is the one that holds together; the earlier wins a tie", () => {
  const [a, b, c] = [
    { et: 8, broke: "quebrou" },
    { et: 9, broke: null },
    { et: 9, broke: null },
  ];
  expect(melhorDasQueAguentam([a, b, c])).toBe(b);
  expect(melhorDasQueAguentam([a])).toBeNull();
});

describe("a converter box in the race", () => {
  const corrida = (s: Partial<Sim>, R: Partial<Race> = {}): Race => {
    const b = { ...buildOf("varsa") };
    return { fase: "run", dist: 201, ...R, s: Object.assign(carSim("varsa", b, tuneOf("varsa")), s) } as Race;
  };

  it.each<[string, Partial<Sim>, Partial<Race>]>([
    ["D", {}, { fase: "tree" }],
    ["D2", { gear: 1 }, {}],
    ["M2", { gear: 1, cxModo: "M" }, {}],
    ["N", { x: 202, v: 7 }, {}],
    ["R", { gear: -1 }, {}],
  ])("reads %s", (texto, s, R) => {
    expect(textoMarchaCx(corrida(s, R))).toBe(texto);
  });

  it("whines by its gears", () => {
    const { s } = corrida({ gear: 0, lastT: 0 });
    expect(somCambioDe(s)).toMatchObject({ cambio: 0.04, travado: 1, cxReto: 0 });
    expect(somCambioDe({ ...s, gear: -1 })).toMatchObject({ cambio: 0.5, cxReto: 0.45 });
    expect(somCambioDe({ ...s, gears: [1], gear: 0 }).cxZ).toBeCloseTo(25.6, 1);
  });

  it("shows its selector where there is room", () => {
    const faixa = { L: 100, Rr: 540, topo: 257, base: 355 } as Parameters<typeof posSeletorCx>[1];
    const A = { x: 200, y: 280, w: 200, h: 75, x0: 200, total: 200, pod: null, tres: null };
    const onde = (muda: object, f = faixa): unknown =>
      posSeletorCx({ ...A, ...muda } as Parameters<typeof posSeletorCx>[0], f, { w: 43, h: 26 });
    expect(onde({})).toEqual({ x: 404, y: 329 });
    expect(onde({}, { ...faixa, Rr: 410 })).toEqual({ x: 153, y: 329 });
    expect(onde({ pod: { x: 402, y: 300, w: 60, h: 55 }, total: 262 })).toEqual({ x: 466, y: 329 });
    expect(onde({ pod: { x: 402, y: 300, w: 60, h: 55 }, total: 340 })).toEqual({ x: 404, y: 271 });
    expect(onde({}, { ...faixa, L: 190, Rr: 410 })).toEqual({ x: 357, y: 226 });
  });
});
