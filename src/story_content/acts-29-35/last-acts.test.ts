/*
 * Plays the last acts through the assembled program and checks which mission opens when. The
 * program is put together once, while each test gets a new save, race mode and an empty scene
 * queue. Events go in through progresso; mission states, toasts, flags and queued scenes are read
 * back.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { ganchos, S } from "../../core";
import { monta } from "../../montagem";
import { novoJogo } from "../../save";
import { poeModo } from "../../shell";
import { ativarMissao, progresso } from "../../story";
import { fila } from "../../characters";
import { CAMPEONATOS } from "../../events";

const avisos: string[] = [];
// Vitest lifts this call above the imports. That works because avisos is touched only when a toast
// fires, not when the mock is made.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeAll(() => {
  monta();
});
beforeEach(() => {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  poeModo("corrida");
  fila.length = 0;
});

const estado = (id: string): string | undefined => S.mis[id]?.estado;

it("the works on the track wait for the race and for the customers, whichever comes first", () => {
  const passos = {
    a29_beneficente: () => progresso("elim", { elim: "x29_posto", venceu: true }),
    a29_mutirao: () => {
      S.stats.encomendas += 3;
      progresso("encomenda", { enc: "avulso" });
    },
  };
  const ids = Object.keys(passos) as (keyof typeof passos)[];
  // Runs both finishing orders: a29_obra has to hold at "espera" after the first mission and turn
  // "ativa" after the second.
  for (const ordem of [ids, ids.toReversed()]) {
    S.mis = {};
    for (const id of ids) ativarMissao(id);
    progresso("estado", {});
    passos[ordem[0]]();
    expect([estado(ordem[0]), estado(ordem[1]), estado("a29_obra")], ordem[0]).toEqual(["feita", "ativa", "espera"]);
    passos[ordem[1]]();
    expect(estado("a29_obra")).toBe("ativa");
    expect(avisos.at(-1)).toBe("Nova missão: A obra do autódromo");
  }
});

it("after the final comes a slow drive, then the key, then the man with the receipts", () => {
  const ganhos: number[] = [];
  const antes = ganchos.ganharDiamantes;
  // Notes only the diamonds whose reason starts with a bracket, so other gains cannot upset the
  // final count.
  ganchos.ganharDiamantes = (n, motivo) => void (motivo?.startsWith("(") && ganhos.push(n));
  const repete = (): boolean => !!CAMPEONATOS["c35_superfinal"].repetivel;
  const volta = (v: number): void => progresso("livre", { k: "t402", v, car: S.cur });

  ativarMissao("a35_final");
  progresso("evento", { ev: "e35_final", venceu: true });
  // 30.01 leaves the mission open and 29.9 closes it, so the limit lies between them.
  volta(30.01);
  expect([estado("a35_volta"), estado("a35_chave"), repete()]).toEqual(["ativa", undefined, false]);
  volta(29.9);
  expect([estado("a35_chave"), estado("a35_black")]).toEqual(["ativa", "espera"]);
  // Drops the scenes queued so far, to show that losing to Nico adds none.
  fila.length = 0;
  progresso("evento", { ev: "e35_nico", venceu: false });
  expect(fila).toEqual([]);
  progresso("evento", { ev: "e35_nico", venceu: true });
  expect([fila, estado("a35_black"), S.flags["zerou35"], repete()]).toEqual([
    ["h35_fim", "bk_volta"],
    "ativa",
    true,
    true,
  ]);
  expect(ganhos).toEqual([50, 100]);
  ganchos.ganharDiamantes = antes;
});
