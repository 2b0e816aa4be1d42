import { beforeEach, describe, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { caixa3, type Solido, nitroNoMotor } from "../../bay3d";
import { instalaCatalogo } from "../../catalogue";
import { type Build, ganchos, type Race, S } from "../../core";
import { abrirCorrida, irStage, poeRace, race, armarNitro, nitroAperta } from "../../race";
import { buildOf, condDe, novoJogo, tuneOf } from "../../save";
import { carSim, climaDoDia, engineSpec, nitroPurga, shotMax, type Sim } from "../../sim";
import {
  acertaNitrometano,
  avisosNitro,
  custoRecarga,
  estadoChaveNitro,
  garrafaDe,
  nitroAoInstalar,
  nitroFimPassada,
  nitroPreparaCorrida,
  pontoComNitro,
  psiHoje,
  recarregarGarrafa,
  rotuloDisparo,
  simNitro,
} from "..";
import { instalaNitro } from "./install";

const avisos: string[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/screens", async (original) => ({
  ...(await original<typeof import("../../shell/screens")>()),
  irModo() {},
  renderUI() {},
  refresh() {},
}));

instalaNitro();

beforeEach(() => {
  semPagina();
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  avisos.length = 0;
});

/** Fits a kit to the current car, as the workshop does. */
function monta(kit: string, pecas: Partial<Build> = {}, o = {}): Build {
  const b = buildOf("fernao");
  const antes = { ...b };
  Object.assign(b, pecas, { nitro: kit });
  nitroAoInstalar("fernao", b, tuneOf("fernao"), "nitro", kit, antes, o);
  return b;
}

describe("the bottle", () => {
  it("comes full with its kit, and is filled as a whole or not at all", () => {
    const b = monta("umido");
    const g = garrafaDe("fernao")!;
    expect([g.kg, tuneOf("fernao").nitro?.shot, custoRecarga(g)]).toEqual([4.5, 50, 0]);
    g.kg = 0;
    expect(custoRecarga(g)).toBe(270);
    S.money = 269;
    expect(recarregarGarrafa("fernao")).toBe(false);
    expect([S.money, g.kg]).toEqual([269, 0]);
    S.money = 270;
    expect(recarregarGarrafa("fernao")).toBe(true);
    expect([S.money, g.kg]).toEqual([0, 4.5]);
    expect(recarregarGarrafa("fernao")).toBe(false);
    expect(avisos.at(-1)).toBe("A garrafa já está cheia.");

    g.kg = 1;
    nitroAoInstalar("fernao", { ...b, nitro: "direto" }, tuneOf("fernao"), "nitro", "direto", b, { simula: true });
    expect(garrafaDe("fernao")?.kg).toBe(1);
    expect(garrafaDe("fernao", { ...b, nitro: "nao" })).toBeNull();
  });

  it("of a damaged save reads as empty", () => {
    monta("umido");
    S.nitro = { fernao: { kit: "umido", kg: "x", cap: 99 } } as never;
    expect(garrafaDe("fernao")).toEqual({ kit: "umido", kg: 0, cap: 4.5 });
  });

  it("keeps the day's pressure, or its heater's", () => {
    const b = monta("umido");
    const t = tuneOf("fernao");
    expect([-10, 15, 20, 30, 45].map((temp) => psiHoje("fernao", b, t, { temp }))).toEqual([387, 679, 760, 952, 1150]);
    t.nitro!.aqPsi = 1200;
    expect(psiHoje("fernao", { ...b, aqNitro: "manta" }, t)).toBe(1100);
  });

  it.each([
    ["direto", 8, 450],
    ["umido", 6, 200],
    ["seco", 2, 50],
    ["seco", 1, 25],
  ])("the kit %s on %i cylinders takes %i cv", (nitro, cil, cv) => {
    expect(shotMax({ ...buildOf("fernao"), nitro }, cil)).toBe(cv);
  });

  it("another kit keeps the shot, as far as it goes", () => {
    monta("direto");
    tuneOf("fernao").nitro!.shot = 300;
    monta("umido");
    expect(tuneOf("fernao").nitro?.shot).toBe(150);
  });
});

/** The current car on the line, its nitrous ready. */
function naLinha(kit = "umido", acerto = {}): Race {
  monta(kit);
  Object.assign(tuneOf("fernao").nitro!, acerto);
  abrirCorrida({ tipo: "treino", local: "pista" });
  irStage();
  return race!;
}

describe("in the race", () => {
  it("a press before the launch purges; the button opens only with a new press after it", () => {
    const R = naLinha("umido", { modo: "botao" });
    const n = R.s.nos!;
    expect([n.kg, n.purgado, rotuloDisparo(R.s)]).toEqual([4.5, false, "PURGA"]);
    expect(nitroAperta(true)).toBe(true);
    expect([n.purgado, n.botao, estadoChaveNitro(R)]).toEqual([true, false, "purga"]);
    R.s.launched = true;
    n.purga = 0;
    expect([n.botao, rotuloDisparo(R.s), estadoChaveNitro(R)]).toEqual([false, "SEGURE", "armado"]);
    nitroAperta(true);
    expect(n.botao).toBe(true);
    armarNitro(false);
    expect([n.botao, estadoChaveNitro(R), tuneOf("fernao").nitro?.ligado]).toEqual([false, "desarmado", false]);
  });

  it("automatic kits say why the button does nothing", () => {
    const R = naLinha();
    R.s.launched = true;
    nitroAperta(true);
    armarNitro(false);
    nitroAperta(true);
    expect(R.pops.map((p) => p.txt)).toEqual([
      "AUTOMÁTICO: O TEMPORIZADOR ABRE",
      "NITRO DESARMADO",
      "ARME A CHAVE DO NITRO",
    ]);
    R.fase = "fim";
    expect([nitroAperta(true), armarNitro()]).toEqual([false, false]);
    poeRace(null);
    expect([nitroAperta(true), armarNitro()]).toEqual([false, false]);
  });

  it("only the end of a run takes from the bottle", () => {
    const R = naLinha();
    const n = R.s.nos!;
    nitroPurga(R.s);
    expect(garrafaDe("fernao")?.kg).toBe(4.5);
    Object.assign(n, { kg: 0.5, usado: 4, shot: 100 });
    expect(nitroFimPassada(R, R.s)).toEqual(["Nitro: 4,0 kg de N2O (sobrou 0,5 kg) · recarregue na Oficina"]);
    expect(garrafaDe("fernao")?.kg).toBe(0.5);
    expect(condDe("fernao", "internos")).toBe(99.6);
    expect(avisosNitro("fernao", buildOf("fernao"), tuneOf("fernao"))[0][0]).toBe("al");
  });

  it("a bottle of 0.03 kg can't be purged, one above it is empty afterwards", () => {
    const R = naLinha();
    R.s.nos!.kg = 0.03;
    expect(nitroPurga(R.s)).toBe(false);
    R.s.nos!.kg = 0.031;
    expect(nitroPurga(R.s)).toBe(true);
    R.s.nos!.purga = 0;
    expect(estadoChaveNitro(R)).toBe("vazio");
  });

  it("a kit without a bottle stays closed", () => {
    const s = naLinha().s;
    s.b = { ...s.b, nitro: "nao" };
    nitroPreparaCorrida(s, climaDoDia(1));
    expect(s.nos).toBeNull();
  });
});

describe("nitromethane", () => {
  const metanol = (nmPct: number): Partial<Build> => ({ alim: "inj", ecu: "m1", comb: "nitrometano", nmPct });
  const queimou = (litros: number, nmPct: number): Sim => {
    const b = { ...buildOf("fernao"), ...metanol(nmPct) };
    return Object.assign(carSim("fernao", b, tuneOf("fernao")), { litros });
  };

  it("is paid by the litre, as far as the money goes", () => {
    S.money = 1000;
    expect(nitroFimPassada(race!, queimou(3, 60))).toEqual(["Nitrometano 60%: 4,2 L · − R$ 517"]);
    expect([S.money, condDe("fernao", "ign")]).toEqual([483, 98.2]);
    nitroFimPassada(race!, queimou(30, 60));
    expect(S.money).toBe(0);
  });

  it("asks for a new setup with every blend", () => {
    const b = Object.assign(buildOf("fernao"), metanol(0));
    delete b.nmPct;
    const t = tuneOf("fernao");
    nitroAoInstalar("fernao", b, t, "comb", "nitrometano", b);
    expect([b.nmPct, t.nmPct]).toEqual([30, 30]);
    b.nmPct = 60;
    expect(avisosNitro("fernao", b, t)[0]).toEqual([
      "pe",
      "Nitrometano a 60% com o acerto de 30%: pobre, derrete pistão. Acerte a mistura no Cofre, em Combustível.",
    ]);
    const recalibra = vi.fn(() => "mapa" as const);
    ganchos.recalibra = recalibra;
    acertaNitrometano("fernao", b, t);
    expect(recalibra).toHaveBeenCalledWith("fernao", expect.objectContaining({ nmPct: 30 }), b, t, {});
    expect([t.nmPct, avisos.at(-1)]).toEqual([60, "Mapa refeito para 60% de nitrometano."]);
  });
});

it.each([
  ["umido", "carb", true],
  ["umido", "inj", true],
  ["seco", "inj", false],
  ["direto", "inj", true],
])("the kit %s on %s shows its lines in the engine bay", (nitro, alim, comCombustivel) => {
  const b = { ...buildOf("fernao"), nitro, alim };
  const motor = (): Solido[] => [
    caixa3([12, 20, 0], [4, 3, 15], "aluminio", { cat: "coletor" }),
    caixa3([12, 26, 0], [3, 3, 3], "aluminio", { cat: "alim" }),
  ];
  const P = motor();
  nitroNoMotor("fernao", b, "ap", P);
  const novos = P.slice(2);
  expect(novos.every((p) => p.cat === "nitro" && Number.isFinite("c" in p ? p.c[0] : p.a[0] + p.b[1]))).toBe(true);
  expect(novos.some((p) => p.mat === "vermelho")).toBe(comCombustivel);
  const semNada = motor();
  nitroNoMotor("fernao", { ...b, nitro: "nao" }, "ap", semNada);
  expect(semNada).toHaveLength(2);
});

it("the timing advised without a module keeps the engine from knocking, or says that nothing does", () => {
  const b = monta("umido");
  const conselho = (shot: number): unknown => {
    const t = structuredClone(tuneOf("fernao"));
    t.nitro!.shot = shot;
    const { alvo, detona } = pontoComNitro("fernao", b, t, shot);
    return [alvo, detona, simNitro("fernao", b, { ...t, ponto: alvo }).kn > 0.3];
  };
  expect(conselho(50)).toEqual([10, false, false]);
  expect(conselho(100)).toEqual([5, false, false]);
  expect(conselho(150)).toEqual([0, true, true]);
});

it("its simulated gain wears nothing, empties nothing and changes no record", () => {
  const b = monta("umido");
  const t = tuneOf("fernao");
  t.ponto = pontoComNitro("fernao", b, t, 50).alvo;
  const antes = JSON.stringify(S);
  const r = simNitro("fernao", b, t);
  expect(r.cvN).toBeGreaterThan(r.cv + 30);
  expect(r.et!).toBeLessThan(r.etSem!);
  expect(engineSpec("fernao", b).ecu).toBe("none");
  expect(JSON.stringify(S)).toBe(antes);
  expect(simNitro("fernao", b, t)).toBe(r);
});
