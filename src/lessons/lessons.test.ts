import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { mkBuild } from "../catalogue";
import { ganchos, type Race, S } from "../core";
import { monta } from "../montagem";
import { buildOf, novoJogo, tuneOf } from "../save";
import { copia, previsaoJogador, safeTune, type Sim } from "../sim";
import { perigosDoAcerto } from "../powertrain";
import { DEGRAUS, tuneDegrau, type ObjetivoMissao } from "../rules";
import { poeModo } from "../shell";
import { ativarMissao } from "../story";
import { fila } from "../characters";
import { custoMotoboy } from "../workshop";
import { doCliente, fazOQueDiz } from "../../tools/card-follower";
import { assisteCenas } from "../../tools/played-moments";
import { gicDe } from "./client-jobs/defects";
import { rngServico } from "./client-jobs/job-of-the-day";
import { passosServico } from "./bench/service-steps";
import { reverAulaAcerto } from "./bench/lesson-replay";
import { textoPasso } from "./bench/step-texts";
import { botoesMotoboy, precoMecanico } from "./labour/mechanic-prices";
import { passoPeca } from "./next-step/part-step";
import { aplicarAcertoOficina, precoAcertoOficina } from "./paid-tune/shop-tune";
import { pedirAcertoVorara } from "./paid-tune/tune-offer";
import { oQueFaltou } from "./post-race/lost-race";
import { conselhoCompras } from "./shopping-list/advisor";
import { itensListaZe } from "./shopping-list/list-items";

const avisos: string[] = [];
vi.mock("../shell/ui/toasts", () => ({ toast: (texto: string) => void avisos.push(texto) }));
vi.mock("../platform/canvas/elements", async (original) =>
  (await import("../../tools/without-page")).elementosSemPagina(await original()),
);
const dialogos: string[] = [];
vi.mock("../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../shell/ui/dialog")>()),
  modal: (titulo: string) => void dialogos.push(titulo),
}));
vi.mock("../shell/screens", async (original) =>
  (await import("../../tools/without-page")).telasSemPagina(await original()),
);

beforeAll(() => {
  monta();
  // Portraits need a page.
  delete ganchos.charRetGerada;
});
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  avisos.length = 0;
  dialogos.length = 0;
  fila.length = 0;
  poeModo("hub");
});

const turboComModulo = { alim: "inj", ecu: "m2", turbo: "t58", wg: "m10", ic: "front", bicos: "b60", bomba: "alta" };

describe("what things cost", () => {
  it("the courier and the mechanic", () => {
    const pedido = (id: string) => ({ dia: 2, n: 1, itens: [{ cat: "alim", id }] });
    expect([custoMotoboy(pedido("carb2")), custoMotoboy({ dia: 2, n: 1, itens: [] })]).toEqual([60 + 48, 60]);
    expect(precoMecanico("step3", "fernao")).toBe(150);
    // 436 cv.
    const degrau = DEGRAUS[8];
    const forte = mkBuild(degrau.car, { ...degrau.b });
    const preco = (servico: string): number => precoMecanico(servico, degrau.car, forte, tuneDegrau(degrau, forte));
    expect(["modulo", "susp", "step3"].map(preco)).toEqual([800, 800, 400]);
    S.flags["bia_equipe"] = true;
    expect(preco("modulo")).toBe(400);
  });

  it("tomorrow's orders come together or not at all", () => {
    S.entregas = [
      { dia: 2, n: 1, itens: [{ cat: "alim", id: "carb2" }] },
      { dia: 2, n: 2, itens: [{ cat: "comando", id: "c270" }] },
      { dia: 3, n: 3, itens: [] },
    ];
    S.money = 120;
    const [botao] = botoesMotoboy();
    expect(botao.t).toBe("Motoboy agora · R$ 204");
    botao.fn!();
    expect([S.entregas.length, avisos]).toEqual([3, ["Dinheiro insuficiente"]]);
    S.money = 1000;
    botao.fn!();
    expect([S.entregas.length, S.money, S.estoque.length]).toEqual([1, 796, 2]);
  });

  it("a setup from the dyno shop changes only what it is paid for", () => {
    const t = tuneOf("fernao");
    t.gic = 200;
    const antes = copia(t);
    expect(precoAcertoOficina("fernao", buildOf("fernao"))).toBe(350);
    const r = aplicarAcertoOficina("fernao");
    expect(r).toMatchObject({ k: "carb", preco: 350, gic: 130 });
    expect({ ...t, gic: 0, ar: 0, ponto: 0 }).toEqual({ ...antes, gic: 0, ar: 0, ponto: 0 });
    expect([S.money, S.acertosOficina, S.gic.a.includes(t.ar)]).toEqual([2650, 1, true]);
    expect(precoAcertoOficina("fernao", mkBuild("fernao", { alim: "carb2", turbo: "t50" }))).toBe(500);
    expect(precoAcertoOficina("fernao", mkBuild("fernao", turboComModulo))).toBe(700);
    S.owned.push("tropeira");
    expect(aplicarAcertoOficina("tropeira")).toMatchObject({ k: "diesel" });
    // A carburettor whose spark a module sets.
    Object.assign(buildOf("fernao"), { ecu: "m1", turbo: "t50", wg: "m07" });
    S.gic = { p: [], a: [] };
    expect(aplicarAcertoOficina("fernao")).toMatchObject({ k: "modulo" });
    expect(S.gic).toEqual({ p: [t.gic], a: [t.ar] });
  });

  it("a paid setup also puts an end to what the open bottle does to the engine", () => {
    const [b, t] = [buildOf("fernao"), tuneOf("fernao")];
    Object.assign(b, { ...turboComModulo, turbo: "none", nitro: "seco" });
    Object.assign(t, safeTune("fernao", b, t), { nitro: { shot: 50, comb: 80 } });
    const perigos = () => perigosDoAcerto("fernao", b, t).map(({ k }) => k);
    expect(perigos()).toEqual(["nitro"]);
    const r = aplicarAcertoOficina("fernao");
    expect(r).toMatchObject({ k: "modulo", nitro: true });
    expect(perigos()).toEqual([]);
  });

  it("Bia is called once", () => {
    Object.assign(buildOf("fernao"), turboComModulo);
    pedirAcertoVorara();
    expect([S.flags["bia_modulo"], dialogos]).toEqual([true, []]);
    assisteCenas();
    pedirAcertoVorara();
    expect(dialogos).toEqual(["Acerto de módulo com a Bia", "Acerto de módulo com a Bia"]);
  });
});

describe("customers' cars", () => {
  it("the same car on the same day has the same fault; jets are those of the bench", () => {
    const sorte = (dia: number, car: string) => rngServico(dia, car)();
    expect(sorte(5, "fernao")).toBe(sorte(5, "fernao"));
    expect(new Set([5, 6, 7].map((dia) => sorte(dia, "fernao"))).size).toBe(3);
    expect([130 * 1.22, 130 * 0.9, 225 * 1.22, 81].map(gicDe)).toEqual([160, 115, 240, 100]);
  });

  it("without numbers only a new pull tells what a change did", () => {
    S.dificuldade = "dificil";
    Object.assign(S.flags, { aula_carb: true });
    S.stats.encomendas = 5;
    const b = mkBuild("fernao");
    const t = { ...tuneOf("fernao"), gic: 160 };
    const e = {
      cliente: "Seu Jair",
      char: null,
      car: "fernao",
      build: b,
      tune: t,
      alvo: { cv: 64, limpo: true },
      premio: 900,
    };
    ganchos.aceitarEnc!("e1", e, false);
    fazOQueDiz(doCliente(), "Puxe o carro");
    const c = S.cliente!;
    c.leu = true;
    const diz = (): string => {
      const st = passosServico(c);
      return `${st.atual + 1} ${textoPasso(c, st, st.passos[st.atual].id).longo}`;
    };
    expect(diz()).toBe("3 Mistura rica na puxada: ponha um gicleur menor no Cofre, em Alimentação, e puxe de novo.");
    c.t.gic = 155;
    expect(diz()).toMatch(/^5 Você mexeu no acerto: puxe de novo/);
  });

  it("a lesson played again changes nothing but what the player knows", () => {
    const antes = [S.money, S.dia, S.famaRua, { ...S.flags }, S.stats.encomendas];
    for (let vez = 0; vez < 2; vez++) {
      reverAulaAcerto("carb");
      const c = S.cliente!;
      expect([c.revisao, passosServico(c).atual]).toEqual([true, 0]);
      ganchos.entregarEnc!();
      expect(S.cliente).toBe(c);
      c.ok = true;
      ganchos.entregarEnc!();
      expect([S.cliente, S.bancada]).toEqual([null, "meu"]);
    }
    expect([S.money, S.dia, S.famaRua, S.flags, S.stats.encomendas]).toEqual(antes);
  });
});

describe("the way to a mission's parts", () => {
  const objetivos = (id: string): ObjetivoMissao<"peca">[] =>
    ganchos.ativas!()
      .find((m) => m.id === id)!
      .obj.filter((o): o is ObjetivoMissao<"peca"> => o.tipo === "peca");

  it("what else has to be ordered comes before the night", () => {
    S.mis = {};
    ativarMissao("p2", true);
    const [carb, comando] = objetivos("p2");
    S.entregas = [{ dia: 2, n: 1, itens: [{ cat: "alim", id: "carb2" }] }];
    expect(passoPeca(carb).txt).toBe("Antes de dormir: na Internet, em Comando: Comando 270° (R$ 900).");
    // No listed part fits: the order is all there is to say.
    const { ids } = comando;
    Object.assign(comando, { ids: ["nada"] });
    expect(passoPeca(carb).txt).toMatch(/^Carburador duplo progressivo chega no dia 2/);
    Object.assign(comando, { ids });
    S.money = 100;
    S.entregas = [];
    expect(passoPeca(comando)).toMatchObject({
      obj: "tedim",
      txt: expect.stringMatching(/^Faltam R\$ 800 para Comando/),
    });
  });

  it("the list holds what the mission asks for, and the advice reaches its pull", () => {
    S.mis = {};
    ativarMissao("a1_turbo", true);
    // A beginner's car: the spring and its screw do it.
    expect(conselhoCompras()!.cv2).toBeGreaterThanOrEqual(125);
    Object.assign(buildOf("fernao"), { alim: "carb2", comando: "c270" });
    S.nivel = 2;
    expect(itensListaZe()).toMatchObject([{ cat: "turbo", id: "t47", estado: "comprar", dep: false }]);
    const c = conselhoCompras()!;
    expect(c.cv2).toBeGreaterThanOrEqual(125);
    S.estoque.push({ cat: "turbo", id: "t47", cond: 100 });
    expect(itensListaZe()[0].estado).toBe("estoque");
  });

  it.each([
    ["a12_puxada", "soberano"],
    ["a17_avelino", "imperial_cupe"],
    ["a24_rolos", "bravio"],
  ])("the advice takes a stock car to the pull of %s", (missao, car) => {
    Object.assign(S, { mis: {}, nivel: 9, owned: [car], cur: car });
    S.builds[car] = mkBuild(car);
    S.tunes[car] = safeTune(car, S.builds[car], tuneOf(car));
    ativarMissao(missao, true);
    const { meta, cv2, limpo2 } = conselhoCompras()!;
    expect(cv2).toBeGreaterThanOrEqual(meta.cv!);
    expect(limpo2).toBe(true);
  });
});

it("what is said after a lost race is true", () => {
  S.dificuldade = "facil";
  const [b, t] = [buildOf("fernao"), tuneOf("fernao")];
  const { et } = previsaoJogador("fernao", b, t, "pista", 201);
  const corre = (rt: number | null, meu: number, dele: number): string[] | null =>
    oQueFaltou(
      { rival: { et: dele, rt: 0.1 }, trocas: [], local: "pista", dist: 201 } as unknown as Race,
      { id: "fernao", b, t } as Sim,
      rt,
      meu,
    );
  expect(corre(0.25, et, et)).toEqual(["Foi por pouco: 0,150 s. Mais uma tentativa costuma resolver."]);
  expect(corre(0.251, et, et)).toEqual(["Reação de 0,251 s: só ela custou 0,15 s. Solte no verde, não depois."]);
  expect(corre(0.1, et, et / 1.05)![0]).toMatch(/Falta uns 16% de potência/);
  // A jumped start has no reaction, and the quicker car.
  expect(corre(null, et, et + 1)).toEqual([]);
});
