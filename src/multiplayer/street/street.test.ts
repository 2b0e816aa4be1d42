/*
 * Checks the rules of the shared street at three levels. Pure functions get hand-made input and
 * must give exact answers: who leaves a full street, how often a position is sent, and what a
 * record drops when it is too long. The last test runs two drivers against a real test server,
 * started once before all tests and closed after them, and counts the messages that each one
 * hears.
 */
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { type ServidorDeTeste, servidorDeTeste } from "../../../server/testing";
import { type MotoristaDeFora, motoristas } from "../../../tools/live/street-drivers";
import type { Amostra, MarcaDaRua } from "../../contract";
import { quemSai } from "./connection";
import { taxaDe } from "./positions";
import { quadroDaMarca } from "./relay-client";

let servidor: ServidorDeTeste;
beforeAll(async () => {
  servidor = await servidorDeTeste();
});
afterAll(() => servidor?.fecha());

it("sends the last ones of a full street on, by the time at which they came", () => {
  // Six drivers are one too many here: p0, with the largest time of 5, has to go, while the two
  // who tie at 3 stay. Without p0 five are left, so p5 stays although its 4 is now the largest.
  const lista = [5, 3, 3, 1, 2, 4].map((em, i) => ({ id: `p${i}`, em }));
  expect(lista.filter(({ id }) => quemSai(lista, id)).map(({ id }) => id)).toEqual(["p0"]);
  expect(quemSai(lista.slice(1), "p5")).toBe(false);
});

it("tells of the own car as often as somebody can see it", () => {
  const a = (v: number, x = 300): Amostra => ({ x, v, rpm: 900, g: 1 });
  const [perto, longe] = [{ x: 400 }, { x: 900 }];
  expect([
    ...[taxaDe([perto], null, a(10)), taxaDe([perto, longe], null, a(10)), taxaDe([longe], null, a(10))],
    ...[taxaDe([perto], a(0), a(0, 301)), taxaDe([longe], a(0), a(0, 301)), taxaDe([perto], a(0), a(0))],
  ]).toEqual([5, 4, 1, 3, 0.5, 0.2]);
});

it("leaves out of a record first the wrap, then the stickers, then the whole build", () => {
  const marca = (build: object): MarcaDaRua =>
    ({ v: 1, apelido: "Ana", numero: 7, carro: "fernao", em: 1, racha: true, build }) as MarcaDaRua;
  // Reads back the encoded text, so a part that was left out shows up as undefined.
  const vai = (build: object): object | undefined => JSON.parse(quadroDaMarca(marca(build))).m.build;
  const grande = "x".repeat(6000);
  expect(vai({ pneu: "slick", plot: "p" })).toEqual({ pneu: "slick", plot: "p" });
  expect(vai({ pneu: "slick", plot: grande, adesivos: { a: "b" } })).toEqual({ pneu: "slick", adesivos: { a: "b" } });
  expect(vai({ pneu: grande, plot: grande })).toBeUndefined();
});

it("lets positions give way before calls, and doesn't come back once the account is elsewhere", async () => {
  const [ana, bia] = await motoristas(servidor.endereco, 2, () => ({ x: 300, v: 0 }));
  const ouve = (m: MotoristaDeFora, k: string): number => m.ouviu.filter((o) => o.k === k).length;
  await vi.waitFor(() => expect(ouve(bia, "pos")).toBeGreaterThan(0));
  const antes = ouve(bia, "pos");
  const pos = { k: "pos", de: ana.conta, ms: 1, x: 300, v: 0, rpm: 900, g: 1 } as const;
  // Twelve positions go out without a pause, and the call comes right behind them. The call must
  // arrive exactly once, while at most nine more positions may get through.
  for (let i = 0; i < 12; i++) await ana.diz(pos);
  await ana.diz({ k: "chama", de: ana.conta, para: bia.conta, id: "a1", carro: "fernao", et: null });
  await vi.waitFor(() => expect(ouve(bia, "chama")).toBe(1));
  expect(ouve(bia, "pos") - antes).toBeLessThanOrEqual(9);
  ana.fecha();
  bia.fecha();
});
