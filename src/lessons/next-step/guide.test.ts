import { dialogo, fechaDialogo, montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, expect, it, vi } from "vitest";
import { circFase, FASES, gerarAgenda, type Oferta } from "../../career";
import { S } from "../../core";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { safeTune } from "../../sim";
import { fechaCorrida, race } from "../../race";
import { janela, janelaArgs, poeJanela, poeModo, poeLocal } from "../../shell";
import { ativarMissao } from "../../story";
import { fila } from "../../characters";
import { MISSOES } from "../../events";
import { cartoesDoQuadro, naOrdem } from "../../events/board/board-collector";
import type { Panfleto } from "../../events/board/flyer";
import { conselhoCompras } from "../shopping-list/advisor";
import { perdeuNaFase } from "./circuit-step";
import { irAoPasso, proximoPasso } from "./guide";

vi.mock("../../race/rival/rival-run", async (original) => ({
  ...(await original<typeof import("../../race/rival/rival-run")>()),
  preparaRival: (c: { rival?: object }) => c.rival && { ...c.rival, et: 9, rt: 0.1, reacao: 0.1, x: 0 },
}));

beforeAll(montaSemPagina);

/** With OBJETIVOS=todos every objective of the story is tried; else the first of each kind. */
const TODOS = process.env["OBJETIVOS"] === "todos";

it("every objective of the story leads somewhere, with money and without", { timeout: 1_800_000 }, () => {
  const fechados: string[] = [];
  const tipos = new Set<string>();
  for (const m of MISSOES.filter(({ emBreve }) => !emBreve))
    for (const [i, o] of m.obj.entries())
      for (const money of TODOS || !tipos.has(o.tipo) ? [0, 5_000_000] : []) {
        tipos.add(o.tipo);
        novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
        Object.assign(S, { money, nivel: 7, ato: m.ato ?? 1 });
        S.flags["ato1"] = true;
        S.mis = {};
        ativarMissao(m.id, true);
        if (!S.mis[m.id]) continue;
        Object.assign(S.mis[m.id], { estado: "ativa", obj: m.obj.map((_, k) => k !== i) });
        fila.length = 0;
        poeModo("hub");
        poeLocal("garagem");
        poeJanela(null);
        fechaDialogo();
        let abriu = "";
        for (let toques = 0; toques < 2 && !abriu; toques++) {
          const pp = proximoPasso();
          if (!pp.txt || /undefined|null|NaN/.test(pp.txt)) fechados.push(`${m.id} ${o.tipo}: "${pp.txt}"`);
          irAoPasso(pp);
          abriu = janela ?? (race ? "corrida" : dialogo() ? "diálogo" : "");
        }
        if (!abriu) fechados.push(`${m.id} ${o.tipo} ${money}: ${proximoPasso().txt}`);
        if (race) fechaCorrida();
      }
  expect(fechados).toEqual([]);
});

it("nobody pays for a service while the car stands in the body shop", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.cond["fernao"] = { pneu: 20 };
  S.obras = { fernao: { nome: "caixa de ar com tubs", ate: S.dia + 2 } } as never;
  expect(proximoPasso().titulo).toBe("Na funilaria");
});

it("leads to a locked phase of the circuit by the one before it", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { ato: 32, mis: {}, money: 1_000_000 });
  S.flags["cba_podio"] = true;
  for (const id of ["a21_fln", "a32_chefe"]) ativarMissao(id, true);
  S.mis["a21_fln"].estado = "feita";
  // In a car without any chance the step is what it lacks against who waits there.
  const [antes, ultima] = ["Circuito do Interior", "Campeão da Super Final"];
  for (const { id } of FASES.slice(0, 8)) circFase(id).chefe = true;
  expect(proximoPasso().txt).toContain(antes);
  for (const { id } of FASES.slice(0, -1)) circFase(id).chefe = true;
  expect(proximoPasso().txt).toContain(ultima);
  // Over 201 m a dragster may not start.
  Object.assign(S, { owned: ["flecha", "fernao"], cur: "flecha" });
  circFase(FASES[0].id).chefe = false;
  expect(perdeuNaFase(FASES[0].id)?.txt).toMatch(/^Essa é com o Fernão/);
});

it("an injection kit for a turbo engine is bought with the injectors that feed it", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { ato: 3, mis: {}, money: 21_000, nivel: 3 });
  const b = Object.assign(buildOf("fernao"), { comando: "c270", turbo: "t50", wg: "m07", ic: "front", bomba: "alta" });
  S.tunes["fernao"] = safeTune("fernao", b, tuneOf("fernao"));
  ativarMissao("a3_injecao", true);
  // Worked out between the frames: by now the card has been read.
  conselhoCompras();
  poeModo("hub");
  poeLocal("garagem");
  irAoPasso(proximoPasso());
  expect(janela).toBe("internet");
  expect(janelaArgs["pecas"]).toEqual(["ecu:m1", "alim:inj", "bicos:b60"]);
});

it("invitation points: the agenda as long as it has something to do today, else a race or a night's sleep", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { ato: 7, mis: {}, money: 20_000, nivel: 7 });
  ativarMissao("a7_pontos", true);
  poeModo("hub");
  poeLocal("garagem");
  const abre = (): string | null => {
    poeJanela(null);
    irAoPasso(proximoPasso());
    return janela;
  };
  expect(abre()).toBe("agenda");
  const A = gerarAgenda();
  const [oferta] = A.ofertas;
  const prova = { regras: "livre", formato: "pista", dist: 201, inscricao: 100 } as const;
  const contra = (nome: string, alvo: number, pontos: number): Oferta => ({ ...oferta, ...prova, nome, alvo, pontos });
  A.ofertas = [contra("Difícil", 5, 3), contra("Fácil", 14, 1), contra("Melhor", 14, 2)];
  expect(proximoPasso().txt).toMatch(/Agenda: Melhor\.$/);
  // No part wins a race against a dial.
  const marcada = { regras: "livre", formato: "bracket", dist: 201, dia: S.dia + 1 } as const;
  A.escolha = { ...oferta, ...marcada, feita: false, venceu: null };
  expect(proximoPasso().txt).toContain(`${oferta.nome} no dia ${S.dia + 1}.`);
  expect(abre()).not.toBe("agenda");
  A.escolha.dia = S.dia;
  expect(abre()).toBe("agenda");
  A.escolha.feita = true;
  expect(proximoPasso().txt).toContain("Nova agenda no dia 8.");
  expect(abre()).not.toBe("agenda");
  Object.assign(A, { escolha: null, recusou: true });
  expect(abre()).not.toBe("agenda");
});

it("while the story waits for the week's race, another mission goes on, and its flyer hangs first", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { ato: 7, mis: {}, money: 20_000, nivel: 7 });
  for (const { id } of FASES) Object.assign(circFase(id), { est: circFase(id).est.map(() => 1), chefe: true });
  for (const id of ["a7_pontos", "ap_zuleco"]) ativarMissao(id, true);
  poeModo("hub");
  Object.assign(gerarAgenda(), { escolha: null, recusou: true });
  const passo = proximoPasso();
  expect(passo.txt).toMatch(/^Pontos de convite: 0 de 5\. Nova agenda no dia 8\. Até lá: Entregue o Cometa do Zuleco/);
  const [pedido] = MISSOES.find(({ id }) => id === "ap_zuleco")!.obj;
  const quadro = cartoesDoQuadro(null);
  for (const objetivo of [undefined, pedido]) quadro.poe("servico", { titulo: "", objetivo } as Panfleto);
  expect(naOrdem(quadro, "servico")[0].objetivo).toBe(pedido);
  S.mis["ap_zuleco"].estado = "feita";
  expect(proximoPasso().txt).toContain("Até lá, durma na garagem.");
});
