import { semPagina } from "../../../tools/without-page";
import { instalaAdversarios } from "../rivals/install";
import { DEGRAUS, type Missao, type ObjetivoMissao, RIVAIS, numeroDaPorta, rivalDe } from "../../rules";
import { novoJogo } from "../../save";
import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../../catalogue";
import { deUmaVez, ganchos, rng, S } from "../../core";
import type { CampeonatoHistoria } from "../story-tables/races";
import { corrida, fimDaPassada, poeCorrida, race, bloqueios, acimaDe201 } from "../../race";
import { modo, poeModo } from "../../shell";
import { climaDoDia } from "../../sim";
import { esqueceCenas, instalaHistoria } from "../../story";
import { itensDoDia } from "./board-draws";
import { ehCorrida, type ItemDeCorrida } from "./board-items";
import { gerarQuadro } from "./daily-board";
import { cartoesDoQuadro, naOrdem } from "./board-collector";
import { cardElimHist } from "../brackets/bracket-cards";
import { ELIM_HIST } from "../story-tables/tables";
import { cartoesDasMissoes } from "./story-cards";
import { rivalFacil } from "../rivals/easy-rival";
import { climaFixo } from "../fixed-climate";
import { entrarTreino } from "./practice";
import { entrarCamp, premioDoTitulo } from "../story/story-championship";

vi.mock("../../race/entry/power-rules", { spy: true });

// The ladder runs 12.0, 11.5, 11.0 … 6.5 s, the player as each test says.
let eu = 9;
vi.mock("../rivals/ladder-times", () => ({
  etDegrau: (i: number) => 12 - i / 2,
  etJogador: () => eu,
  temposDoDia: () => [],
}));

const avisos: string[] = [];
let dialogo: { texto: string; aceita(): void } | null = null;
vi.mock("../../race/result/result", () => ({ mostraResultado() {} }));
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../../shell/ui/dialog")>()),
  modal: (_: string, texto: string, botoes: { pri?: boolean; fn(): void }[]) => {
    dialogo = { texto, aceita: () => botoes.find((b) => b.pri)!.fn() };
  },
}));
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

beforeAll(() => {
  instalaCatalogo();
  instalaAdversarios();
  instalaHistoria();
});
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeModo("hub");
  poeCorrida(null);
  avisos.length = 0;
  dialogo = null;
  eu = 9;
});
afterEach(() => {
  for (const nome of [
    "MISSOES",
    "CAMPEONATOS",
    "ativas",
    "missaoPrincipal",
    "entrarAula",
    "entrarTreino402",
    "acimaDe201",
  ] as const)
    delete ganchos[nome];
  esqueceCenas();
});

const doDia = (dia: number): ItemDeCorrida[] => deUmaVez(itensDoDia(rng(dia * 7919 + 13), dia, 1)).filter(ehCorrida);

it("offers one rival who can be beaten and one who is a match", () => {
  for (const [tempo, faceis, dificil] of [
    [9, [9.5, 10], 8.5],
    // Nobody is slower, or nobody is near: the ends of the ladder.
    [14, [12], 12],
    [5, [6.5, 7], 6.5],
  ] as const) {
    eu = tempo;
    for (let dia = 1; dia < 30; dia++) {
      const [facil, duro] = doDia(dia);
      expect(faceis).toContain(facil.et);
      expect(duro.et).toBe(dificil);
      expect(facil.nome).not.toBe(duro.nome);
    }
  }
});

it("holds the easy rival back only while nobody on the ladder is slower than the player", () => {
  for (const [tempo, segura] of [
    [9, false],
    [14, true],
  ] as const) {
    eu = tempo;
    const [facil, duro] = doDia(1);
    const r = rivalDe(facil);
    if (!segura) expect(rivalFacil(r, facil)).toBe(r);
    // The starting car takes about 12.4 s on the street.
    else expect(rivalFacil(r, facil).etAlvo).toBeGreaterThan(12.5);
    expect(rivalFacil(r, duro)).toBe(r);
  }
});

it("gives the smallest index that the player stays above, and a rival who does too", () => {
  for (const [tempo, indice] of [
    [7, 7.5],
    [4.5, 4.9],
    [6.9, 7.5],
    [10.6, 10.5],
  ]) {
    eu = tempo;
    const prova = doDia(3).find((it) => it.tipo === "indice")!;
    expect(prova.indice).toBe(indice);
    expect(12 - prova.degrau / 2).toBeGreaterThan(indice);
  }
});

it("hangs for a day, and remembers what was won when the garage grows", () => {
  const quadro = gerarQuadro();
  expect(gerarQuadro()).toBe(quadro);
  expect(quadro.itens.map((it) => it.id)).toEqual(["r1facil", "r1dificil", "b1", "i1", "n1"]);
  quadro.itens[2].feito = true;
  S.nivel = 2;
  expect(
    gerarQuadro()
      .itens.filter((it) => it.feito)
      .map((it) => it.id),
  ).toEqual(["b1"]);
  S.dia = 2;
  expect(gerarQuadro().itens.some((it) => it.feito)).toBe(false);

  ganchos.MISSOES = [];
  S.nivel = 3;
  expect(gerarQuadro().itens).toEqual([]);
  S.flags["ato1"] = true;
  S.nivel = 4;
  expect(gerarQuadro().itens).toHaveLength(5);
});

it("builds rivals without touching the tables they come from", () => {
  const antes = JSON.stringify([RIVAIS["kelly"], DEGRAUS]);
  const [it] = doDia(1);
  const doQuadro = rivalDe(it);
  expect(doQuadro.b).toMatchObject({ paint: it.paint, roda: it.roda, num: numeroDaPorta(it.nome) });
  expect(rivalDe("kelly").b).toMatchObject({ paint: "vermelho", num: numeroDaPorta("Kelly Nitro") });
  expect(JSON.stringify([RIVAIS["kelly"], DEGRAUS])).toBe(antes);
  RIVAIS["kelly"].num = 8;
  expect(rivalDe("kelly").b.num).toBe(8);
  delete RIVAIS["kelly"].num;
});

it("sends the quickest cars to the quarter mile, and new drivers to the lesson", () => {
  const foi: string[] = [];
  ganchos.entrarAula = () => foi.push("aula");
  vi.mocked(acimaDe201).mockReturnValue(true);
  entrarTreino();
  expect(corrida!.dist).toBe(402);
  vi.mocked(acimaDe201).mockReset();
  entrarTreino();
  S.flags["aula"] = true;
  entrarTreino();
  expect(foi).toEqual(["aula"]);
  expect([modo, corrida!.tipo, corrida!.dist]).toEqual(["corrida", "treino", undefined]);
});

it("takes from the day what a race's own weather leaves open", () => {
  const { umid, pressao, noite } = climaDoDia(S.dia);
  expect(climaFixo({ temp: 11 })).toMatchObject({ temp: 11, umid, pressao, noite, desc: "frio", fixo: true });
  expect(climaFixo({ temp: 11, umid: 90 }).desc).toBe("frio");
  expect(climaFixo({ temp: 25, umid: 90 }, !noite)).toMatchObject({ desc: "úmido", noite: !noite, chuva: false });
});

it("says why a car may not enter", () => {
  S.quebrado[S.cur] = { motivo: "biela", custo: 900 };
  expect(bloqueios("turbo")).toEqual([
    "Motor quebrado: conserte no Cofre do motor.",
    "Fora do regulamento Turbo: precisa de turbo.",
  ]);
});

it("charges a championship once an attempt, and pays a champion a quarter", () => {
  const copa: CampeonatoHistoria = {
    titulo: "Copa",
    desc: "",
    local: "pista",
    regras: "livre",
    inscricao: 1000,
    premio: 15000,
    rounds: ["juninho", "rafa"],
    noprep: true,
  };
  ganchos.CAMPEONATOS = { copa };
  entrarCamp("copa");
  expect(dialogo!.texto).toBe(
    "Inscrição de R$ 1.000. Duas baterias mata-mata, em pista sem cola (no-prep). Quem perder uma está fora.",
  );
  dialogo!.aceita();
  expect([S.money, corrida!.titulo, corrida!.premioFinal]).toEqual([2000, "Copa · bateria 1 de 2", 15000]);

  // Lost: the next attempt pays again.
  Object.assign(race!, { fase: "run", greenAt: 2, released: 1, foul: true });
  fimDaPassada();
  expect(S.camp["copa"]).toEqual({ round: 0, campea: false });
  poeModo("hub");
  S.money = 500;
  entrarCamp("copa");
  dialogo!.aceita();
  expect([S.money, S.camp["copa"].inscrito, modo, avisos]).toEqual([500, undefined, "hub", ["Dinheiro insuficiente"]]);

  S.camp["copa"].campea = true;
  expect(premioDoTitulo("copa", copa)).toBe(3750);
  ganchos.ativas = () => [{ id: "m", obj: [{ tipo: "camp", camp: "copa" }] }];
  expect(premioDoTitulo("copa", copa)).toBe(15000);
});

it("what the next step speaks of hangs first, and nobody else calls", () => {
  vi.stubGlobal(
    "IntersectionObserver",
    class {
      observe() {}
    },
  );
  const corrida = { desc: "", local: "pista", regras: "livre", rival: "rafa", inscricao: 0, premio: 100 };
  const missao = (id: string, o: ObjetivoMissao): Missao => ({ id, titulo: id, desc: "", obj: [o] });
  const noite = { tipo: "elim", elim: "c" } as const;
  const missoes = [
    missao("a", { tipo: "evento", ev: "a" }),
    missao("b", { tipo: "evento", ev: "b" }),
    missao("c", noite),
  ];
  ELIM_HIST["c"] = { ...corrida, titulo: "c", local: "pista", dist: 201, pilotos: [], falas: {} };
  Object.assign(ganchos, {
    EVENTOS: { a: { ...corrida, titulo: "a" }, b: { ...corrida, titulo: "b" } },
    ativas: () => missoes,
  });
  for (const [principal, ordem] of [
    [1, "bac"],
    [2, "cab"],
  ] as const) {
    ganchos.missaoPrincipal = () => missoes[principal];
    const q = cartoesDoQuadro(null);
    deUmaVez(cartoesDasMissoes(q));
    cardElimHist(q.add, q.setCat, noite);
    expect(naOrdem(q, "historia").map(({ titulo, pri }) => [titulo, pri])).toEqual(
      [...ordem].map((titulo, i) => [titulo, !i]),
    );
  }
  delete ELIM_HIST["c"];
});
