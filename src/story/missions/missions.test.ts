/*
 * Runs the mission engine end to end on small made-up missions. Each test fills the shared tables,
 * activates missions, sends progress events and then checks the saved states, the scene queue and
 * the captured toasts. The tables and the game are module-wide, so they are reset before each
 * test, and a test that sets a hook has to remove it itself.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { novoJogo, novidadesHistoria } from "../../save";
import { ganchos, S } from "../../core";
import { monta } from "../../montagem";
import { poeModo } from "../../shell";
import { ATOS, atoNumero, CENAS, ENCOMENDAS, EVENTOS, MISSOES } from "../../events";
import type { Missao } from "../../rules";
import { encaixaBlocosHist } from "../assembly/story-joints";
import { fila } from "../../characters";
import { caminhoDoNivel } from "./garage-level";
import { LINHA_EXTRA, missaoPrincipal } from "./main-mission";
import { ativarMissao, ativas, progresso } from "./missions";
import { avisoPodioFora } from "./objective-progress";
import type { DadosDeProgresso } from "./progress-events";

/**
 * Vitest lifts the mock above the imports, but the array is read only when a toast is shown, by
 * which time it exists.
 */
const avisos: string[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeAll(() => monta());
beforeEach(() => {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  // Emptied in place: the code under test holds references to these same objects, so new ones
  // would go unnoticed.
  for (const tabela of [CENAS, EVENTOS, ENCOMENDAS]) for (const k of Object.keys(tabela)) delete tabela[k];
  MISSOES.length = 0;
  LINHA_EXTRA.length = 0;
  ATOS.length = 0;
  // Refilled each time because one test cuts the list short.
  for (let n = 0; n <= 35; n++) ATOS[n] = atoNumero(n);
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeModo("corrida");
  // Cleared last, so that toasts raised during the setup don't count.
  avisos.length = 0;
});

/**
 * The title defaults to the id, which is why the expected toasts name ids.
 */
const poe = (...missoes: (Partial<Missao> & Pick<Missao, "id">)[]): void => {
  MISSOES.push(...missoes.map((m) => ({ titulo: m.id, desc: "", obj: [], ...m })));
};
const estados = (): Record<string, string> =>
  Object.fromEntries(Object.entries(S.mis).map(([id, { estado }]) => [id, estado]));

/**
 * The defaults describe a valid 201 m run on the track; a test overrides only what it is about.
 */
const passada = (o: Partial<DadosDeProgresso["passada"]>): void =>
  progresso("passada", {
    ...{ local: "pista", rt: 0.3, et: 9, et402: null, foul: false, broke: null, dist: 201, car: "fernao" },
    ...o,
  });
const puxada = (cv: number, limpo = true): void => progresso("dyno", { cv, limpo, cliente: false, car: "fernao" });

it("leads from a reaction to the next act: end scene, act card, next mission", () => {
  poe(
    {
      id: "p4",
      obj: [{ tipo: "passada", local: "pista", rt: 0.6 }],
      fim: "p4_fim",
      rec: { famaPista: 5 },
      prox: ["a1", "sumiu"],
      ato_fim: 1,
    },
    { id: "a1", ato: 1, obj: [{ tipo: "dinheiro", valor: 1e9 }], inicio: "a1_inicio", flags: ["ato1"] },
  );
  ativarMissao("p4");
  // Three near misses: a reaction equal to the limit, since it must be below 0.6, then a foul,
  // then the wrong place.
  passada({ rt: 0.6 });
  passada({ rt: 0.2, foul: true });
  passada({ rt: 0.2, local: "rua" });
  expect(estados()).toEqual({ p4: "ativa" });
  passada({ rt: 0.599 });
  expect(avisos).toEqual(["Missão concluída: p4 · +5 fama na pista"]);
  // The order matters: the end scene closes the old act before the card and the opening of the new
  // one. The unknown id "sumiu" is passed over without leaving a state.
  expect(fila).toEqual(["p4_fim", { cartao: ATOS[1] }, "a1_inicio"]);
  expect([S.ato, S.flags["ato1"], estados()]).toEqual([1, true, { p4: "feita", a1: "ativa" }]);
});

it("takes objectives in order where the mission says so", () => {
  poe({ id: "p3", seq: true, obj: [{ tipo: "acerto" }, { tipo: "dyno", cv: 85, limpo: true }] });
  ativarMissao("p3");
  // Strong enough, but it comes before the setup change, so it neither counts nor is remembered
  // for later.
  puxada(90);
  expect(S.mis["p3"].obj).toEqual([false, false]);
  // From 140 to 140 is no change and doesn't meet the objective; 140 to 135 does.
  progresso("acerto", { campo: "gic", de: 140, para: 140, cliente: false });
  progresso("acerto", { campo: "gic", de: 140, para: 135, cliente: false });
  puxada(90, false);
  expect(S.mis["p3"].obj).toEqual([true, false]);
  // Exactly the power asked for is enough, while the stronger pull before it failed for not being
  // clean.
  puxada(85);
  expect(estados()).toEqual({ p3: "feita" });
});

it("times a 402 m run on its first 201 m, unless the mission asks for the quarter mile", () => {
  poe(
    { id: "curta", obj: [{ tipo: "tempo", et: 7.8, local: "pista" }] },
    { id: "longa", obj: [{ tipo: "tempo", et: 12, dist: 402 }] },
  );
  ativarMissao("curta");
  ativarMissao("longa");
  // Misses both: 7.9 is over 7.8, and 12.1 is over 12.
  passada({ et: 7.9, dist: 402, et402: 12.1 });
  // The breakage doesn't spoil the 201 m time of 7.75. There is no 402 m time, so the long mission
  // stays open.
  passada({ et: 7.75, dist: 402, broke: "biela" });
  expect(estados()).toEqual({ curta: "feita", longa: "ativa" });
});

it("lets a mission wait until its requirement holds, and pays bonuses once there is a wallet", () => {
  const ganhou: unknown[] = [];
  poe(
    {
      id: "espera",
      obj: [{ tipo: "flag", flag: "fim" }],
      // The other mission's requirement throws when evaluated. That has to count as not met,
      // without stopping the rest.
      requer: (s) => s.nivel > 1,
      flags: ["abriu"],
      inicio: "cena",
      extra: { diamantes: 30 },
    },
    { id: "quebrada", requer: () => JSON.parse("{") },
  );
  ativarMissao("espera");
  ativarMissao("quebrada");
  // A waiting mission holds back its flags and opening scene as well.
  expect([estados(), S.flags["abriu"], fila.length]).toEqual([{ espera: "espera", quebrada: "espera" }, undefined, 0]);
  S.nivel = 2;
  progresso("estado", {});
  expect([S.mis["espera"].estado, S.flags["abriu"], fila, avisos]).toEqual([
    "ativa",
    true,
    ["cena"],
    ["Nova missão: espera"],
  ]);
  S.flags["fim"] = true;
  // The mission finishes while nothing can pay the bonus. Once the hook exists, the next event
  // pays it, and the one after must not pay again.
  delete ganchos.ganharDiamantes;
  progresso("estado", {});
  ganchos.ganharDiamantes = (...o) => ganhou.push(o);
  progresso("estado", {});
  progresso("estado", {});
  expect(ganhou).toEqual([[30, "(espera)"]]);
  delete ganchos.ganharDiamantes;
});

it("counts jobs from the day on which the mission began", () => {
  S.stats.encomendas = 7;
  poe({ id: "fila", obj: [{ tipo: "servicos", n: 3 }] });
  ativarMissao("fila");
  // Two jobs since the start, 9 - 7, are short of three; 10 - 7 meets the goal. The seven done
  // earlier never count.
  S.stats.encomendas = 9;
  progresso("encomenda", { enc: "x" });
  expect(estados()).toEqual({ fila: "ativa" });
  S.stats.encomendas = 10;
  progresso("encomenda", { enc: "x" });
  expect(estados()).toEqual({ fila: "feita" });
});

it("tells a driver on the podium of the wrong class", () => {
  poe({ id: "estreia", titulo: "Estreia", obj: [{ tipo: "cba", cats: ["DT-C", "DT-B"] }] });
  ativarMissao("estreia");
  progresso("cba", { cat: "dta", pos: 2 });
  avisoPodioFora("dta", 2);
  // Fourth place is off the podium, so only the call before it gives a notice.
  avisoPodioFora("dta", 4);
  expect(avisos).toEqual([
    'Pódio na DT-A, mas a missão "Estreia" pede DT-C ou DT-B. ' +
      "Corra uma etapa de uma delas com um carro que passe na vistoria.",
  ]);
  progresso("cba", { cat: "dtb", pos: 3 });
  expect(estados()).toEqual({ estreia: "feita" });
});

it("brings an older game up to date: act card, news, and the scenes that nothing else would play", () => {
  EVENTOS["racha"] = { titulo: "", desc: "", local: "rua", rival: "rafa", regras: "livre", inscricao: 0, premio: 0 };
  poe(
    { id: "a5_lenda", ato: 5, ato_fim: 6 },
    { id: "corrida", ato: 6, obj: [{ tipo: "evento", ev: "racha" }], inicio: "corrida_inicio" },
    { id: "servico", ato: 6, obj: [{ tipo: "encomenda", enc: "x" }], inicio: "servico_inicio" },
    { id: "volta", ato: 6, obj: [{ tipo: "livre", marca: "t100", max: 3 }], inicio: "volta_inicio", adiar: true },
  );
  // The "novo" mark announces a mission in the news and "intro" means that its opening scene is
  // still owed. The third mission owes a scene without being new.
  const aberta = { estado: "ativa" as const, obj: [false], dia: 1 };
  S.ato = 5;
  S.mis = {
    a5_lenda: { estado: "feita", obj: [], dia: 1 },
    corrida: { ...aberta, novo: 1, intro: 1 },
    servico: { ...aberta, novo: 1, intro: 1 },
    volta: { ...aberta, intro: 1 },
  };
  novidadesHistoria();
  // The act card comes first, then the news, then the scenes. The race's scene is absent because
  // it plays on entering the race.
  expect([S.ato, fila[0], fila.slice(2)]).toEqual([6, { cartao: ATOS[6] }, ["servico_inicio", "volta_inicio"]]);
  // The first two entries are the stage setting and the greeting.
  expect((fila[1] as { t?: string }[]).slice(2).map(({ t }) => t)).toEqual([
    "Nova missão: corrida (no Posto Brasil).",
    "Nova missão: servico (na Pistarra do Vorara).",
  ]);
  // The scene stays owed, but the mission is no longer news.
  expect([S.mis["corrida"].intro, S.mis["corrida"].novo]).toEqual([1, undefined]);
  fila.length = 0;
  // A second call finds the act raised and the marks gone, so it queues nothing.
  novidadesHistoria();
  expect(fila).toEqual([]);
});

it("shows what leads the story on", () => {
  const aberto = { obj: [{ tipo: "flag", flag: "x" }] } as const;
  poe(
    { id: "rm1_pacoca", ato: 2, ...aberto },
    { id: "lado", ato: 9, ...aberto },
    { id: "a9_brasa", ato: 9, ...aberto },
    { id: "so_online", ato: 30, obj: [{ tipo: "online" }] },
  );
  LINHA_EXTRA.push("a9_brasa");
  const ordem: (string | undefined)[] = [];
  for (const { id } of MISSOES) ativarMissao(id);
  // Finishes each leading mission by hand to reveal the next. The listed one beats its neighbour
  // of the same act, and act 9 goes before the night line. The online mission never leads, so it
  // is the one still active.
  for (let m = missaoPrincipal(); m; m = missaoPrincipal()) {
    ordem.push(m.id);
    S.mis[m.id].estado = "feita";
  }
  expect([ordem, ativas().length]).toEqual([["a9_brasa", "lado", "rm1_pacoca"], 1]);
});

it("announces the acts that a build lacks", () => {
  ATOS.length = 15;
  poe({ id: "a14_vitor", ato: 14 });
  encaixaBlocosHist();
  // Called twice on purpose: the placeholder for the coming act must appear only once.
  encaixaBlocosHist();
  ativarMissao("a14_vitor");
  // With no objectives, the mission completes on any check of the state, and the placeholder then
  // starts waiting.
  progresso("estado", {});
  expect(estados()).toEqual({ a14_vitor: "feita", breve_15: "espera" });
  expect(MISSOES.map(({ titulo }) => titulo)).toEqual(["a14_vitor", "Em breve: Ato 15 · Seis graus"]);
});

it("a level of the garage: named by the mission that brings it, once that one is open", () => {
  const obj: Missao["obj"] = [{ tipo: "evento", ev: "racha", txt: "" }];
  poe(
    { id: "m2", titulo: "Sem citar nomes", obj, rec: { nivel: 2 } },
    { id: "m3", titulo: "Copa", obj, rec: { nivel: 3 } },
  );
  ativarMissao("m2");
  expect(caminhoDoNivel(1)).toBeNull();
  expect(caminhoDoNivel(2)?.txt).toMatch(/nível 2 .* no 1\. .*missão “Sem citar nomes”/);
  // This mission hasn't been activated, so the text must not give its title away.
  expect(caminhoDoNivel(3)?.txt).toMatch(/nível 3 .*missões da história/);
});
