/*
 * Checks by their wording the steps towards a mission's part and towards a power on the dyno. Each
 * test starts from a new game and writes money, level and garage straight into S, which the steps
 * read afresh at every call. The last one also obeys the cards until the target is reached.
 */
import { fazOQueDiz } from "../../../tools/card-follower";
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { S } from "../../core";
import { MISSOES } from "../../events";
import { monta } from "../../montagem";
import type { ObjetivoMissao } from "../../rules";
import { buildOf, novoJogo, receberItem, simAula, tuneOf } from "../../save";
import { copia, safeTune } from "../../sim";
import { ativarMissao } from "../../story";
import { itensListaZe } from "../shopping-list/list-items";
import { passoDyno, passoPecaDaMissao } from "./tuning-steps";

vi.mock("../../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);

beforeAll(monta);
beforeEach(() => novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));

/** The part that a mission asks for, in a car as it left the factory. */
function pede(missao: string, car: string, money: number): () => string {
  Object.assign(S, { money, nivel: 7, mis: {}, owned: [car], cur: car });
  ativarMissao(missao, true);
  const o = MISSOES.find(({ id }) => id === missao)!.obj.find(({ tipo }) => tipo === "peca") as ObjetivoMissao<"peca">;
  // A function, so that a test can change money or stock and ask again.
  return () => passoPecaDaMissao(o).txt ?? "";
}

it("a part for a mission that then asks for a power is one that gets there, once there is money for it", () => {
  const passo = pede("a20_blower", "bravio", 700_000);
  expect(passo()).toContain("Compressor centrífugo Ciclone CR-2");
  // Now the strong one costs more than there is, so comForca leaves the mission's full choice
  // open.
  S.money = 20_000;
  expect(passo()).toContain("Compressor centrífugo por correia");
});

it("of several such parts in the garage the strongest goes on, and stands on the list", () => {
  const passo = pede("a12_puxada", "soberano", 50_000);
  for (const id of ["t47", "t67"]) receberItem({ cat: "turbo", id });
  expect(passo()).toMatch(/^Turbina 67 mm no estoque/);
  expect(itensListaZe().map(({ id }) => id)).toEqual(["t67"]);
});

it("one sentence names the pulley that brings the power", () => {
  const id = "bravio";
  Object.assign(S, { money: 50_000, nivel: 7, owned: [id], cur: id });
  Object.assign(buildOf(id), { turbo: "blower", bomba: "mec", ign: "bobinas", comb: "metanol" });
  const c = { id, b: buildOf(id), t: tuneOf(id), cliente: false };
  safeTune(id, c.b, c.t);
  // The target is what the car makes with parafuso at 4, tried on a copy of the tune. Rounding
  // down keeps it within reach: 512.7 would ask for 512.
  const cv = Math.floor(simAula(id, c.b, safeTune(id, c.b, { ...copia(c.t), parafuso: 4 })).cv);
  const ditos: string[] = [];
  // A new game has no such pull yet, so at least one card is followed.
  while (!(S.lastDyno?.limpo && S.lastDyno.cv >= cv)) {
    const { txt = "" } = passoDyno({ tipo: "dyno", txt: "Puxe o carro no Dinamômetro", cv, limpo: true });
    ditos.push(txt);
    expect(fazOQueDiz(c, txt) && ditos.length < 20, ditos.join("\n")).toBe(true);
  }
  // Going one pulley at a time would mention it more than once.
  expect(
    ditos.filter((d) => d.includes("polia")),
    ditos.join("\n"),
  ).toHaveLength(1);
});
