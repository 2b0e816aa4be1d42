/*
 * Tests the garage with one shared browser: trading a car by thumb, and running the engine in the
 * workshop by key. Both tests start a new game through window.rq, act on the visible buttons and
 * compare the state afterwards. The first is one chain, where each step needs the car or the slot
 * left by the one before.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";
import { sossego } from "../tools/driver";

let nav: Navegador;
beforeAll(async () => {
  nav = await abreNavegador();
});
afterAll(() => nav.fecha());

it("by thumb: a car is bought for a free slot, painted, driven home and sold", async () => {
  const { page, erros, fecha } = await nav.abre({ janela: "celular" });
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: rq.padraoJogador() });
    // Enough money and level for the purchase; the sums below start from these 20,000.
    Object.assign(rq.S, { money: 20_000, nivel: 2 });
    rq.abrir("carros");
  });
  const botao = (nome: string | RegExp) => page.getByRole("button", { name: nome });
  await botao("Vaga 2: livre. Toque para comprar um carro").tap();
  await page.locator("#modal").getByRole("button", { name: "Concessionária" }).tap();
  await page.locator("[data-modelo=fusca]").getByRole("button", { name: "Comprar" }).tap();
  await page.locator("#modal").getByRole("button", { name: "Comprar" }).tap();
  // The new car becomes the current one at once, and 20,000 - 14,800 leaves a price of 5,200.
  expect(await page.evaluate(() => [window.rq.S.cur, window.rq.S.money])).toEqual(["fusca", 14_800]);
  // Both slots are taken now, so the dealer refuses another car.
  await expect.poll(() => page.locator("[data-modelo=fernao] .btn").textContent()).toBe("Sem vaga na garagem");

  await page.evaluate(() => window.rq.abrir("carros"));
  await botao(/^Marrom$/).tap();
  await botao(/^Vaga 1: Fernão/).tap();
  // The paint went on the car that was current when the colour was tapped; switching to slot 1
  // afterwards doesn't take it along.
  expect(await page.evaluate(() => [window.rq.S.cur, window.rq.S.builds["fusca"].paint])).toEqual(["fernao", "marrom"]);
  await botao(/^Vaga 2: Besouro/).tap();
  await botao(/^Vender por/).tap();
  await page
    .locator("#modal")
    .getByRole("button", { name: /^Vender/ })
    .tap();
  // 4,150 more than after the purchase, and only the first car is left. It can't be sold, as the
  // next check shows.
  expect(await page.evaluate(() => [window.rq.S.owned, window.rq.S.money])).toEqual([["fernao"], 18_950]);
  expect(await botao(/^Vender por/).isDisabled()).toBe(true);
  expect(erros).toEqual([]);
  await fecha();
});

it("by key: the engine starts in its bay, revs to its limiter, and stops with the window", async () => {
  const { page, erros, fecha } = await nav.abre();
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: rq.padraoJogador() });
    rq.abrir("oficina", { sel: "turbo" });
  });
  // Kept as text, so that the comparison after revving is by value: running the engine in the bay
  // must not wear the car.
  const antes = await page.evaluate(() => JSON.stringify(window.rq.S.cond));
  await sossego(page);
  await page.getByRole("button", { name: "Ligar o motor" }).press("Enter");
  await page.keyboard.down("Space");
  // motorLivre is null until the engine runs, which counts as 0 rpm and keeps the wait going.
  await page.waitForFunction(() => (window.rq.motorLivre?.rpm ?? 0) > 6500);
  await page.keyboard.up("Space");
  await page.waitForFunction(() => (window.rq.motorLivre?.rpm ?? 0) < 1200);
  expect(await page.evaluate(() => JSON.stringify(window.rq.S.cond))).toBe(antes);
  await page.keyboard.press("Escape");
  // Closing the window has to stop the engine too, not just hide it.
  await page.waitForFunction(() => window.rq.motorLivre === null);
  expect(erros).toEqual([]);
  await fecha();
});
