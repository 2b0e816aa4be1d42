import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { defaultBuild } from "../../catalogue";
import { ganchos, type Race, S } from "../../core";
import { ETS_DEGRAU, iniciarElim, type PilotoElim } from "../../events";
import { monta } from "../../montagem";
import { corrida, poeCorrida, aposPassadaHistoria } from "../../race";
import { novoJogo, passarDia, preparaSave, novidadesHistoria } from "../../save";
import { type BotaoModal, poeModo } from "../../shell";
import { defaultTune } from "../../sim";
import { ativarMissao, esqueceCenas } from "../../story";
import { agendaSave, type Escolha, fimSemana, type Oferta, semanaDe } from "./agenda-record";
import { correrAgenda, ctxAgenda } from "./agenda-race";
import { confirmaEscolha, recusarSemana } from "./choice";
import { COMPETICOES } from "./competitions";
import { montarOferta, sortearOfertas } from "./offers";
import { agendaResultado } from "./result";
import { agendaHoje, gerarAgenda } from "./week";

const avisos: string[] = [];
let dialogo: readonly BotaoModal[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../../shell/ui/dialog")>()),
  modal: (_: string, __: unknown, botoes: readonly BotaoModal[]) => {
    dialogo = botoes;
  },
}));
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);
let pet = 12;
vi.mock("../circuit/win-chance", async (original) => ({
  ...(await original<typeof import("../circuit/win-chance")>()),
  *tempoDoCarroEmPartes() {
    yield;
    return pet;
  },
  tempoSabido: () => pet,
}));
vi.mock("../../rules/rivals/natural-time", async (original) => ({
  ...(await original<typeof import("../../rules/rivals/natural-time")>()),
  tempoNatural: () => 9,
  *tempoNaturalEmPartes() {},
}));

beforeAll(() => {
  monta();
  for (let i = 0; i < 12; i++) for (const lugar of ["rua", "pista"]) ETS_DEGRAU.set(`${i}:${lugar}`, 12 - i / 2);
});
beforeEach(() => {
  semPagina();
  vi.stubGlobal("Image", class {});
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  Object.assign(S, { ato: 2, money: 5000, famaRua: 10, famaPista: 10, criado: 1_700_000_000_000 });
  pet = 12;
  esqueceCenas();
  poeModo("hub");
  poeCorrida(null);
  avisos.length = 0;
});

/** An offer with the first level that the draws give: 0.1 the easy one, 0.5 the even one, 0.9 the hard one. */
const oferta = (id: string, sorte: number): Oferta =>
  montarOferta(COMPETICOES.find((c) => c.id === id)!, 0, () => sorte);

/** Enters the first offer of the week that does. */
function escolhe(serve: (o: Oferta) => boolean = ({ formato }) => formato !== "elim8"): Escolha {
  const A = gerarAgenda();
  confirmaEscolha(A.ofertas.find(serve)!.id);
  esqueceCenas();
  poeModo("hub");
  return A.escolha!;
}

const ate = (dia: number): void => {
  while (S.dia < dia) passarDia();
};

it("prices an offer by its rival's time, format and level", () => {
  pet = 9.12;
  expect(oferta("quarto_aberto", 0.5)).toMatchObject({
    tier: 3,
    nivel: "medio",
    premio: 4050,
    inscricao: 300,
    fama: 5,
  });
  pet = 5.9;
  expect(oferta("elim_autodromo", 0.9)).toMatchObject({ tier: 7, premio: 15_900, inscricao: 1900, fama: 9 });
  pet = 14;
  expect(oferta("racha_galpoes", 0.1)).toMatchObject({ tier: 0, premio: 900, inscricao: 50, fama: 3 });
  pet = 7.4;
  expect(oferta("indice_secretaria", 0.5)).toMatchObject({ indice: 7.5, alvoIndice: 7.6 });
});

describe("a week", () => {
  it("offers both sides, the same three however often it is drawn, on days to come", () => {
    const A = gerarAgenda();
    expect(A.ofertas).toHaveLength(3);
    expect(new Set(A.ofertas.map(({ local }) => local)).size).toBe(2);
    expect(A.ofertas.every(({ dia }) => dia >= 3 && dia <= 7)).toBe(true);
    expect(sortearOfertas(0)).toEqual(A.ofertas);
    S.dia = 14;
    expect(gerarAgenda().ofertas.every(({ dia }) => dia === 14)).toBe(true);
  });

  it("offers only what some car may race: a dragster stays on the quarter mile", () => {
    Object.assign(S, { ato: 20, nivel: 6, owned: ["flecha"], cur: "flecha" });
    S.builds["flecha"] = defaultBuild("flecha");
    S.tunes["flecha"] = defaultTune("flecha", S.builds["flecha"]);
    expect(gerarAgenda().ofertas.map(({ local, dist }) => [local, dist])).toEqual(Array(3).fill(["pista", 402]));
  });

  it("takes the fee with the entry, and a point of fame from the other side", () => {
    S.money = 0;
    const { ofertas } = gerarAgenda();
    confirmaEscolha(ofertas[0].id);
    expect([S.agenda!.escolha, avisos.at(-1)]).toEqual([null, "Dinheiro insuficiente"]);
    S.money = ofertas[0].inscricao;
    confirmaEscolha(ofertas[0].id);
    confirmaEscolha(ofertas[1].id);
    const rua = ofertas[0].local === "rua";
    expect([S.money, S.famaRua, S.famaPista]).toEqual([0, rua ? 11 : 9, rua ? 9 : 11]);
    expect(S.agenda).toMatchObject({ ofertas: [], escolha: { id: ofertas[0].id, feita: false } });
  });

  it("is missed once when its race isn't run, however long the player stays away", () => {
    const e = escolhe();
    const fama = e.local === "rua" ? S.famaRua : S.famaPista;
    S.dia = 40;
    const A = gerarAgenda();
    expect([A.semana, A.hist]).toEqual([5, [{ semana: 0, nome: e.nome, local: e.local, res: "faltou" }]]);
    expect(e.local === "rua" ? S.famaRua : S.famaPista).toBe(fama - 2);
    recusarSemana();
    dialogo.find(({ pri }) => pri)!.fn!();
    S.dia = 50;
    expect(gerarAgenda().hist[0]).toMatchObject({ res: "recusou" });
    expect(preparaSave(JSON.parse(JSON.stringify(S)))!.agenda).toEqual(S.agenda);
  });

  it("books a race that is won on its last day, and counts its points before the week is over", () => {
    S.ato = 7;
    ativarMissao("a7_pontos", true);
    const e = escolhe(({ local, formato }) => local === "pista" && formato !== "elim8");
    correrAgenda();
    expect([corrida, avisos.at(-1)]).toEqual([null, `A prova é no dia ${e.dia}.`]);
    ate(fimSemana(0));
    expect(agendaHoje()).toBe(true);
    const c = ctxAgenda(e);
    expect(c).toMatchObject({ tipo: "agenda", agenda: e.id, premio: e.premio, famaPista: e.fama });
    // The race's end passes the day first.
    passarDia();
    expect(semanaDe(S.dia)).toBe(1);
    const linhas = aposPassadaHistoria(c, { rival: null } as Race, true, 0.1, 9);
    expect(linhas).toContain(`Pontos de convite: +${e.pontos} (${e.pontos} de 5)`);
    expect(agendaResultado(e.id, true)).toEqual([]);
    const A = gerarAgenda();
    expect(A.hist).toEqual([{ semana: 0, nome: e.nome, local: e.local, res: "venceu", pts: e.pontos }]);
    expect([A.convite, A.escolha]).toEqual([e.pontos, null]);
  });

  it("waits for an elimination that is still being run when it is over", () => {
    const A = gerarAgenda();
    const chave = { ...oferta("elim_posto", 0.5), dia: 1 };
    A.ofertas = [chave];
    const e = escolhe(() => true);
    const pil = Array.from({ length: 7 }, (_, i) => ({ nome: `P${i}`, etCorrida: 8 + i }) as PilotoElim);
    const def = {
      id: "ag",
      ofertaId: e.id,
      origem: "agenda",
      titulo: e.nome,
      local: "rua",
      dist: 201,
      premio: 0,
      pil,
    } as const;
    const E = iniciarElim(def, 7);
    E.luta = { rodada: 0, op: 6 };
    S.dia = 9;
    expect([gerarAgenda().pendente?.id, A.hist]).toEqual([e.id, []]);
    // The page is closed in the heat, and the game opened again.
    novidadesHistoria();
    expect(E.resultado).not.toBeNull();
    expect(agendaSave()).toMatchObject({ pendente: null, hist: [{ semana: 1, nome: e.nome, res: "perdeu", pts: 0 }] });
    expect([S.dia, avisos.at(-1)]).toEqual([10, `${e.nome}: você saiu no meio da bateria, e P6 passou por W.O.`]);
    novidadesHistoria();
    expect(S.dia).toBe(10);
  });
});

it("asks the agenda of every save for all that it needs", () => {
  expect(ganchos.migrarAgenda!({} as never)).toEqual({
    agenda: {
      ...{ semana: -1, ofertas: [], escolha: null, pendente: null, recusou: false, convite: 0, hist: [] },
      lado: { rua: 0, pista: 0 },
    },
    elim: null,
    rec402: {},
  });
});
