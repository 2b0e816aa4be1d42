/*
 * Plays lost races against the step that the hub's card proposes next. Each test starts a new
 * game, writes a defeat into the shared save and matches the Portuguese text that comes back,
 * through passoSemSaida or straight from depoisDaDerrota. Inside a test the car carries over from
 * one expectation to the next, so every change takes away the advice just seen and lets the next
 * in rank appear; the steps can't be reordered.
 */
import { montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, expect, it } from "vitest";
import { mkBuild } from "../../catalogue";
import { tempoDoCarroEmPartes } from "../../career";
import { deUmaVez, S } from "../../core";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { compostoDe, safeTune } from "../../sim";
import { registrarRival } from "../../story";
import type { Derrota } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { passoSemSaida } from "./blocked-step";

beforeAll(montaSemPagina);

/**
 * The parts are laid over those already fitted, so later calls add to earlier ones, and an empty
 * object only runs safeTune again.
 */
const monta = (pecas: Readonly<Record<string, string>>): void => {
  S.builds["fernao"] = mkBuild("fernao", { ...buildOf("fernao"), ...pecas });
  safeTune("fernao", buildOf("fernao"), tuneOf("fernao"));
};

/** What the card says after the second defeat by Rafa, lost by a driver who always starts late. */
function disse(d: Partial<Derrota> = {}): string {
  // Worked out anew at each call: the car then counts as no quicker since the race, unless a test
  // passes its own podia.
  const podia = deUmaVez(tempoDoCarroEmPartes("rua"));
  S.derrotas = { rafa: { n: 2, falta: 0.1, podia, erro: "atrasou", custou: 0.25, aoTodo: 0.25, ...d } };
  S.reacoes = Array.from({ length: 8 }, () => 0.36);
  const o = { tipo: "evento", ev: "racha_rafa", txt: "Vença o Rafa" } as const;
  return passoSemSaida<{ txt?: string }>({ txt: o.txt }, o).txt!;
}

it("after a defeat comes what is free, then what costs little, and the easy level when nothing is left", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 9000, nivel: 1, dia: 7 });
  registrarRival("rafa", false);
  const turbo = { turbo: "t47", wg: "m07", alim: "carb2", comando: "c270", bomba: "eletrica", reserv: "cash" };
  monta({ ...turbo, pneu: "drag_radial" });
  tuneOf("fernao").psi = 36;
  expect(disse()).toMatch(/^Calibragem /);
  tuneOf("fernao").psi = compostoDe("drag_radial").ideal;
  // 0.15 s lost in shifts is more than the 0.1 s that were missing, so Assistido alone had won;
  // 0.08 s below is not, and the car's turn comes.
  expect(disse({ trocas: 0.15 })).toMatch(
    /^Vença o Rafa\. Escolha o câmbio Assistido antes da largada: ele troca 0,15 s/,
  );
  expect(disse({ trocas: 0.08 })).toMatch(/^Suba o parafuso da wastegate para 3 voltas, de graça/);
  tuneOf("fernao").parafuso = 3;
  monta({});
  expect(disse()).toMatch(/custam R\$ .* Na Internet/);
  monta({ emb: "ref", alivioCab: "sim", saida: "aberto" });
  expect(disse()).toContain("No nível Fácil");
  // A car that got quicker since the race is tried first.
  expect(disse({ podia: 10.2 })).toMatch(/^Vença o Rafa\. A largada atrasou/);
});

it("who has to beat a phase's boss hears of him, whoever else won there", { timeout: 120_000 }, () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { ato: 5, money: 50_000, nivel: 5 });
  S.flags["cba_podio"] = true;
  const o = { tipo: "chefe", fase: "f8", txt: "Vença o último da Lenda do 201" } as const;
  const passo = (): string => passoSemSaida<{ txt?: string }>({ txt: o.txt }, o).txt!;
  // Nobody is sent to him in a car without any chance, nor pays for parts that don't take it there.
  S.derrotas = { "f8:1": { n: 5, falta: 0.2, podia: 11 } };
  expect(passo()).toMatch(/^Nesse carro não tem mais peça que chegue lá\. Faltam R\$ .* de arrancada, que faz ≈ 5,/);
  // The boss has his own key: five defeats under f8:1 didn't bring up his name, one under f8:chefe
  // does.
  S.derrotas["f8:chefe"] = { n: 1, falta: 3, podia: 11 };
  expect(passo()).toMatch(/^O Fantasma de Pedra Alta ganhou por 3,00 s/);
});

it("whoever goes on losing where no part helps hears of the easy level too", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  const diz = (derrota: Derrota): string | undefined =>
    depoisDaDerrota({ derrota, nome: "Lázaro", lugar: { local: "rua", regras: "livre" }, soPiloto: true })?.txt;
  const tarde = { falta: 0.2, podia: 6, erro: "depoisDaBuzina", custou: 0.4 } as const;
  expect(diz({ ...tarde, n: 2 })).toContain("terceira buzina");
  // With a known fault the easy level waits until n is above 3; without one, as below, 2 defeats
  // are enough.
  expect(diz({ ...tarde, n: 4 })).toContain("No nível Fácil");
  expect(diz({ n: 2, falta: 0.2, podia: 6 })).toMatch(/^Lázaro ganhou de novo\. No nível Fácil/);
});
