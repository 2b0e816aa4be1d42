import { beforeEach, describe, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../../catalogue";
import { type Corrida, ganchos, type Race, S } from "../../core";
import { buildOf, tuneOf, condDe, novoJogo } from "../../save";
import { climaDoDia, type Sim } from "../../sim";
import { fila } from "../../characters";
import { faltaSegPassada, FAIXAS_SEG } from "../../workshop";
import {
  abrirCorrida,
  comoGanhou,
  comoLargou,
  type DecididaPor,
  diamantesDaRetifica,
  dicaCorrida,
  fimDaPassada,
  type PassadaFeita,
  passoPassada,
  podeFazer,
  race,
  ultimaVitoria,
} from "..";

let feita: PassadaFeita;
vi.mock("../../workshop/inspection/safety-bands", { spy: true });
vi.mock("../result/result", async (original) => ({
  ...(await original<typeof import("../result/result")>()),
  mostraResultado: (P: PassadaFeita) => {
    feita = P;
  },
}));
vi.mock("../../shell/screens", async (original) => ({
  ...(await original<typeof import("../../shell/screens")>()),
  irModo() {},
  renderUI() {},
}));

const GANCHOS = { ...ganchos };

beforeEach(() => {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  vi.stubGlobal("navigator", {});
  vi.stubGlobal("document", { querySelector: () => null, querySelectorAll: () => [] });
  for (const nome of Object.keys(ganchos)) delete ganchos[nome as keyof typeof ganchos];
  Object.assign(ganchos, GANCHOS);
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
});

interface Passada extends Partial<Omit<Race, "s" | "rival">> {
  s?: Partial<Sim>;
  /** Time, reaction and dial of the rival. */
  rival?: { et: number; rt?: number; dial?: number };
}

/** Runs that ticket against Rui: by default 9.8 s on a reaction of 0.1 s. */
function corre(c: Partial<Corrida> = {}, { s, rival, ...resto }: Passada = {}): PassadaFeita {
  abrirCorrida({
    tipo: "evento",
    local: "pista",
    ...(rival && { rival: { nome: "Rui", car: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") } }),
    ...c,
  });
  const R = race!;
  Object.assign(R, { fase: "run", greenAt: 2, released: 2.1, ...resto });
  Object.assign(R.s, { t201: 9.8, v201: 36, vmax: 36, ...s });
  if (rival) Object.assign(R.rival!, { rt: 0.1, ...rival });
  fimDaPassada();
  return feita;
}

const VENCE = { rival: { et: 12 } };

describe("verdict", () => {
  const cravado = (dial: number, o: object = {}): Partial<Corrida> => ({ tipo: "bracket", bracket: { dial, ...o } });
  const indice = cravado(9.77, { indice: true, perto: true });

  it.each<[string, Partial<Corrida>, Passada, boolean]>([
    ["Vitória sobre Rui!", {}, { rival: { et: 9.9 } }, true],
    ["Rui venceu por 0,100 s.", {}, { rival: { et: 9.7 } }, false],
    ["Você não terminou a passada. Rui leva.", {}, { s: { t201: null }, rival: { et: 12 } }, false],
    ["Queimou a largada: desclassificado.", {}, { foul: true, rival: { et: 12 } }, false],
    ["Biela fora.", { rivalQueima: true }, { s: { broke: "Biela fora." }, rival: { et: 12 } }, false],
    ["Rui queimou a largada! Vitória.", { rivalQueima: true }, { rival: { et: 9 } }, true],
    ["Estourou o tempo cravado em 0,020 s: Rui leva.", cravado(9.82), { rival: { et: 9.9, dial: 9.85 } }, false],
    ["Os dois estouraram, mas você menos. Vitória!", cravado(9.82), { rival: { et: 9.8, dial: 9.85 } }, true],
    ["Rui estourou o tempo cravado. Vitória!", cravado(9.7), { rival: { et: 9.5, dial: 9.55 } }, true],
    [
      "Mais perto do índice: 0,030 s acima, contra 0,050 s. Vitória!",
      indice,
      { rival: { et: 9.82, dial: 9.77 } },
      true,
    ],
    [
      "Sinal perdido.",
      { online: true, decidida: { venceu: null, linha: "Sinal perdido." } },
      { rival: { et: 12 } },
      false,
    ],
    ["Passada concluída", {}, {}, false],
  ])("%s", (linha, c, passada, venceu) => {
    expect(corre(c, passada)).toMatchObject({ linhaRes: linha, venceu });
  });

  it.each<[DecididaPor | null, Partial<Corrida>, Passada]>([
    ["vermelha", { rivalQueima: true }, { rival: { et: 9 } }],
    ["largada", {}, { rival: { et: 9.7, rt: 0.3 } }],
    ["pista", {}, { rival: { et: 9.9, rt: 0.05 } }],
    ["inteira", {}, { rival: { et: 9.9, rt: 0.3 } }],
    [null, {}, { rival: { et: 9.7 } }],
    [null, cravado(9.7), { rival: { et: 9.9, dial: 9.7 } }],
  ])("knows what decided a won race: %s", (por, c, passada) => {
    corre(c, passada);
    expect(ultimaVitoria).toBe(por);
  });

  it("disqualifies an official run that lacks what its time asks for, and only warns in practice", () => {
    vi.mocked(faltaSegPassada).mockReturnValue([{ cat: "gaiola", min: "a", texto: "", faixa: FAIXAS_SEG[0] }]);
    const P = corre({}, VENCE);
    expect(P).toMatchObject({ venceu: false, segDq: true, recorde: false });
    expect(P.linhaRes).toBe(
      "Desclassificado na vistoria de segurança: 9,800 s pede gaiola completa (modelo A). Monte os itens na Oficina (Carroceria e segurança).",
    );
    expect(corre({ tipo: "treino" })).toMatchObject({ segDq: false, recorde: true });
    expect(race!.segFalta).toHaveLength(1);
    vi.mocked(faltaSegPassada).mockReset();
  });
});

describe("money", () => {
  it("pays prize, stake, pass and sponsor, in this order", () => {
    Object.assign(ganchos, { vipAtivo: () => true, patroAtual: () => ({ nome: "Zé", semana: 0, bonus: 2200 }) });
    const P = corre({ premio: 2000, aposta: 1000, famaRua: 3 }, VENCE);
    expect(S.money).toBe(3000 + 4000 + 500 + 400);
    expect(S.stats).toMatchObject({ ganhos: 3500, vitorias: 1, corridas: 1 });
    expect(P.ganhos).toEqual([
      "Novo recorde do carro",
      "+ R$ 3.000",
      "VIP +25%: + R$ 500",
      "+3 fama na rua",
      "Bônus do patrocínio (Zé): + R$ 400",
    ]);
    expect(P.aposta).toBe(1000);
    expect(S.dia).toBe(2);
  });

  it("takes stake and day of a loser, and neither from practice", () => {
    corre({ aposta: 500, premio: 900 }, { foul: true, ...VENCE });
    expect(feita.ganhos).toEqual(["Aposta perdida: − R$ 500"]);
    expect([S.money, S.dia, condDe("fernao", "pneu") < 100]).toEqual([3000, 2, true]);
    corre({ tipo: "treino" });
    expect([S.money, S.dia, feita.aposta]).toEqual([3000, 2, 0]);
  });

  it.each([
    [250, 0, "Passou da área de escape: para-choque R$ 250 (o que tinha no caixa)"],
    [0, 0, "Passou da área de escape: para-choque R$ 0 (o que tinha no caixa)"],
    [900, 500, "Passou da área de escape: para-choque R$ 400"],
  ])("charges the barrier from R$ %i", (tem, fica, linha) => {
    S.money = tem;
    corre({ tipo: "treino" }, { escape: true });
    expect(S.money).toBe(fica);
    expect(feita.ganhos).toContain(linha);
  });

  it("prices the rebuild of a broken engine", () => {
    Object.assign(buildOf("fernao"), { turbo: "t50", alim: "inj", internos: "forj4" });
    corre({ tipo: "treino" }, { s: { t201: null, broke: "Biela fora." } });
    expect(feita.ganhos).toContain("Retífica: R$ 3.300");
    expect(S.quebrado["fernao"]).toEqual({ motivo: "Biela fora.", custo: 3300 });
    expect([2300, 3300].map(diamantesDaRetifica)).toEqual([3, 4]);
  });
});

describe("settlement", () => {
  it("asks the other rooms in the order that they rely on", () => {
    const ordem: string[] = [];
    const anota = (nome: string, linhas?: unknown) => () => {
      ordem.push(nome);
      return linhas;
    };
    const nomes = "recordeCategoria salvarFantasma circuitoResultado bonusPassada conquistaEvento progresso".split(" ");
    for (const nome of nomes) Object.assign(ganchos, { [nome]: anota(nome, nome === "bonusPassada" ? ["bônus"] : []) });
    ganchos.Online = { recorde: anota("recorde") };
    corre({ tipo: "circuito" }, VENCE);
    expect(ordem).toEqual([...nomes.slice(0, 2), "recorde", ...nomes.slice(2)]);
    expect(feita.ganhos.at(-1)).toBe("bônus");
  });

  it("goes on when another room fails, and books a run once", () => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    const falha = (): never => {
      throw new Error("falhou");
    };
    Object.assign(ganchos, { recordeCategoria: falha, bonusPassada: falha, progresso: falha });
    corre({ premio: 1000 }, VENCE);
    fimDaPassada();
    expect(feita.ganhos).toEqual(["Novo recorde do carro", "+ R$ 1.000"]);
    expect([S.money, S.stats.corridas, S.dia]).toEqual([4000, 1, 2]);
  });

  it("keeps the last twelve reactions, and records by venue and distance", () => {
    for (let i = 0; i < 13; i++) corre({ tipo: "treino" }, { released: 2 + i / 100 });
    expect(S.reacoes).toHaveLength(12);
    expect(S.reacoes![0]).toBeCloseTo(0.01, 9);
    corre({ tipo: "treino", dist: 402 }, { s: { tFim: 15.12345 } });
    expect([S.records["fernao:pista"], S.rec402, S.vars["et"]]).toEqual([9.8, { fernao: 15.123 }, "15,123"]);
  });

  it("never lets a slower run take a record's place", () => {
    for (const t201 of [9.8, 10.4, 9.9]) expect(corre({ tipo: "treino" }, { s: { t201 } }).recorde).toBe(t201 === 9.8);
    for (const tFim of [15, 15.5]) corre({ tipo: "treino", dist: 402 }, { s: { tFim } });
    expect([S.records, S.rec402]).toEqual([{ "fernao:pista": 9.8 }, { fernao: 15 }]);
  });

  it("brakes the assisted car past the line, and leaves the other to its driver", () => {
    const freia = (auto: boolean): number => {
      abrirCorrida({ tipo: "treino", local: "pista" });
      const R = race!;
      Object.assign(R, { fase: "run", greenAt: 2, released: 2.1, auto });
      Object.assign(R.s, { x: R.dist + 1, v: 40, gear: 3, tFim: 9.8 });
      for (let i = 0; i < 600; i++) passoPassada(R, 1 / 600);
      return 40 - R.s.v;
    };
    expect(freia(true)).toBeGreaterThan(3 * freia(false));
  });

  it("publishes the quarter mile of cars that run nothing else", () => {
    const publicadas: string[] = [];
    ganchos.Online = { recorde: (_R, s) => void publicadas.push(s.id) };
    const quartoDeMilha = (id: string): void => {
      corre({ tipo: "treino", dist: 402 }, { s: { id, tFim: 15 } });
    };
    ["fernao", "flecha", "flecha"].forEach(quartoDeMilha);
    expect(publicadas).toEqual(["flecha"]);
  });

  it("moves a story championship on, and crowns its winner once", () => {
    fila.length = 0;
    Object.assign(ganchos, { CAMPEONATOS: { copa: { rounds: [1, 2], vitoria: "copa_v", derrota: "copa_d" } } });
    const copa: Partial<Corrida> = { tipo: "camp", camp: "copa", premioFinal: 5000, famaFinal: 20 };
    corre(copa, VENCE);
    expect(feita.ganhos).toContain("Passou para a bateria 2");
    corre(copa, VENCE);
    expect(feita.ganhos).toContain("Campeão! + R$ 5.000 · +20 fama na pista");
    expect([S.camp["copa"], fila]).toEqual([{ round: 0, campea: true }, ["copa_v"]]);
    corre(copa, { foul: true, ...VENCE });
    expect([S.camp["copa"], fila]).toEqual([{ round: 0, campea: true }, ["copa_d", "copa_v"]]);
  });
});

it("praises no run that never reached the line", () => {
  const diz = (s: object, dist = 201): string => {
    corre({ tipo: "treino", dist }, { s: { t201: null, tFim: null, ...s } });
    return dicaCorrida(race!.s, 0.15);
  };
  expect([diz({}), diz({ t201: 9.8 }, 402), diz({ emp: { quebrou: true } })]).toEqual([
    expect.stringMatching(/^Essa não chegou/),
    expect.stringMatching(/^Essa não chegou/),
    expect.stringMatching(/^A frente subiu/),
  ]);
});

it("praises no run that lost its time in the gears", () => {
  const diz = (t201: number, rpm: number, rl = rpm, luz = false): string => {
    corre({ tipo: "treino" }, { s: { t201, tFim: null } });
    race!.trocas = [{ t: 1, rpm, rl, luz }];
    return dicaCorrida(race!.s, 0.15);
  };
  const { limiter } = tuneOf(S.cur);
  expect([diz(15, limiter), diz(15, limiter, 2000), diz(15, 2000), diz(15, 2000, 2000, true), diz(11, 2000)]).toEqual([
    expect.stringContaining("no corte"),
    expect.stringContaining("patinava"),
    expect.stringContaining("cedo demais"),
    expect.stringMatching(/^Boa passada/),
    expect.stringMatching(/^Boa passada/),
  ]);
});

it("says first how it went: what a win was won by, and whether late starts get earlier", () => {
  const diz = (rt: number, dele: number): string | null => {
    const { venceu, s } = corre({}, { released: 2 + rt, rival: { et: dele } });
    return venceu ? comoGanhou(s, rt) : comoLargou(rt);
  };
  expect([diz(0.05, 10), diz(0.4, 10.5), diz(0.6, 9), diz(0.45, 9), diz(0.2, 9)]).toEqual([
    "Ganhou por 0,25 s, na frente desde a largada.",
    "Ganhou por 0,40 s, mesmo saindo atrás.",
    "Largou 0,20 s pior que na última.",
    "Largou 0,15 s melhor que na última.",
    null,
  ]);
});

it("a record of the slower place doesn't hide that of the quicker one", () => {
  corre({ tipo: "treino" });
  const { ganhos } = corre({ tipo: "treino", local: "rua" }, { s: { t201: 11 } });
  expect(ganhos).toEqual(["Novo recorde do carro", "Recorde da rua: na pista ele já fez 9,800 s"]);
});

it("names what decided a lost race: the start, the car or the gears", () => {
  const { dia } = S;
  corre({ tipo: "evento" }, {});
  const pode = podeFazer(race!.s, race!).et;
  const { limiter } = tuneOf(S.cur);
  const diz = (rt: number, atrasou: number, dele: number, rpm = 0): string => {
    const rival = { et: pode + dele, rt: 0.08 };
    S.dia = dia;
    corre({ tipo: "evento" }, { rival, s: { t201: pode + atrasou, tFim: null } });
    race!.trocas = rpm ? [{ t: 5, rpm, rl: rpm }] : [];
    return dicaCorrida(race!.s, rt);
  };
  const naLargada = "Essa se perdeu na largada: reação de 0,350 s contra 0,080 s. Solta assim que o verde acender.";
  expect([
    diz(0.35, 0, 0.05),
    diz(0.35, 0.3, 0.4),
    diz(0.4, 0, -1),
    diz(0.3, 0.6, -0.1, limiter),
    diz(0.1, 0.4, 0),
    diz(0.15, 0, 0.5),
  ]).toEqual([
    naLargada,
    naLargada,
    expect.stringMatching(/^O carro rival anda mais/),
    expect.stringMatching(/no corte.* Custou 0,60 s\.$/),
    expect.stringMatching(/^As trocas saíram no ponto.* 0,40 s/),
    expect.stringMatching(/^Boa passada/),
  ]);
});

it("names what decided a race against the dials", () => {
  const diz = (rt: number, et: number, reacao: number, dele: number, indice = false): string => {
    corre({ tipo: "evento", bracket: { dial: 11, indice } }, { s: { t201: et, tFim: null } });
    Object.assign(race!, { rival: { ...race!.rival!, et: dele, dial: 11, rt: reacao, reacao } });
    return dicaCorrida(race!.s, rt);
  };
  expect([diz(0.1, 10.97, 0.1, 11.1), diz(0.1, 10.97, 0.1, 11.1, true), diz(0.3, 11.1, 0.1, 11.1)]).toEqual([
    "Você andou 0,030 s abaixo do tempo cravado. Crava um tempo mais baixo, ou alivia o pé antes da linha.",
    "Você andou 0,030 s abaixo do índice. Alivia o pé antes da linha.",
    expect.stringMatching(/^Essa se perdeu na largada/),
  ]);
  expect([diz(0.1, 11.4, 0.1, 11.1), diz(0.1, 11.05, 0.1, 11.1)]).toEqual([
    expect.stringMatching(/^O tempo cravado sobrou 0,400 s/),
    expect.stringMatching(/^Boa passada/),
  ]);
});

it("tells no diesel to run richer", () => {
  const diz = (diesel: object | null): string => {
    Object.assign(S, { owned: ["marola"], cur: "marola" });
    corre({ tipo: "treino" }, { s: { t60: 2.5, t201: 8 }, lamMax: 6.8 });
    Object.assign(race!.s.E, { diesel });
    return dicaCorrida(race!.s, 0.15);
  };
  expect([diz(null), diz({})]).toEqual([
    expect.stringMatching(/^A lambda subiu/),
    expect.stringMatching(/^Boa passada/),
  ]);
});

it("calls a launch weak that is slower than the weather makes it", () => {
  const diz = (c: Partial<Corrida>): string => {
    corre(c, { s: { t60: 3.16 } });
    return dicaCorrida(race!.s, 0.15);
  };
  const chuva = { ...climaDoDia(1), chuva: true, forte: true, molhado: 0.72, preparo: 0.7 };
  expect([diz({}), diz({ clima: chuva }), diz({ noprep: true })]).toEqual([
    expect.stringMatching(/^Os primeiros 18 metros/),
    expect.stringMatching(/^Boa passada/),
    expect.stringMatching(/^Boa passada/),
  ]);
});
