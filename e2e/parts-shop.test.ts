/*
 * Buys parts in the game's shop by touch and by keyboard, and follows them from the cart to the
 * stock. Each test opens a page of its own through naGaragem, which starts a new game and goes to
 * the hub, so money, cart and stock begin the same way each time. The tests then work the screen
 * and compare it with the game's state, read through jogo.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Abertura, type Navegador } from "../tools/browser";
import { sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

async function naGaragem(o?: Abertura) {
  const aberto = await navegador.abre(o);
  await aberto.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    rq.irModo("hub");
  });
  return aberto;
}

/**
 * Takes the first match, since several parts may offer a button of the same name.
 */
const botao = (page: Page, nome: string | RegExp) => page.getByRole("button", { name: nome }).first();
/**
 * A copy of the game's state at this moment. Later changes don't reach it, so each check has to
 * ask anew.
 */
const jogo = (page: Page) => page.evaluate(() => JSON.parse(JSON.stringify(window.rq.S)) as typeof window.rq.S);

test("by thumb: a clutch is found, paid and there after a night", async () => {
  const { page, erros, fecha } = await naGaragem({ janela: "celular" });
  await page.locator('[data-obj="pc"]').tap();
  const busca = page.getByRole("searchbox");
  await busca.tap();
  await page.keyboard.type("embreagem ref");
  // The results change while the player types. If that rebuilt the search box, it would lose the
  // focus and the remaining letters with it.
  expect(await busca.evaluate((e) => e === document.activeElement)).toBe(true);
  await page.getByRole("heading", { name: "1 resultado para “embreagem ref”" }).waitFor();

  await botao(page, "Adicionar").tap();
  await page.getByText("No carrinho: 1").waitFor();
  await botao(page, /^Carrinho/).tap();
  await botao(page, "Finalizar compra").tap();
  await sossego(page);
  await botao(page, "Pagar R$ 900").tap();
  await botao(page, "Meus pedidos (1)").tap();
  await page.getByText("1× Embreagem reforçada").waitFor();

  await page.evaluate(() => window.rq.passarDia());
  // The clutch cost 900 of the 3000 at the start, which leaves 2100. After the night it is no
  // longer among the deliveries but in the stock, with the price paid noted.
  expect(await jogo(page)).toMatchObject({
    money: 2100,
    entregas: [],
    estoque: [{ cat: "emb", id: "ref", cond: 100, pago: 900 }],
  });
  expect(erros).toEqual([]);
  await fecha();
});

test("by key: adding keeps the place, back closes the cart before the window", async () => {
  const { page, fecha } = await naGaragem();
  await page.evaluate(() => window.rq.abrir("internet", { cat: "emb" }));
  await botao(page, "Adicionar").focus();
  await sossego(page);
  await page.keyboard.press("Enter");
  // Pressed without setting the focus again: it works only if the button still has it after the
  // first one. Both then count on a single cart line, with qtd 2.
  await page.keyboard.press("Enter");
  expect((await jogo(page)).carrinho).toEqual([{ cat: "emb", id: "ref", qtd: 2 }]);

  await botao(page, /^Carrinho/).press("Enter");
  await page.getByRole("complementary", { name: "Carrinho" }).waitFor();
  // The first Escape closes just the cart, and the window stays "internet". The second one closes
  // the window, and janela becomes null.
  await page.keyboard.press("Escape");
  expect(await page.getByRole("complementary", { name: "Carrinho" }).count()).toBe(0);
  expect(await page.evaluate(() => window.rq.janela)).toBe("internet");
  await page.keyboard.press("Escape");
  expect(await page.evaluate(() => window.rq.janela)).toBeNull();
  await fecha();
});

test("of two parts that the player was sent for one lies in the stock: the other one is lit", async () => {
  const { page, fecha } = await naGaragem();
  await page.evaluate(() => {
    window.rq.S.nivel = 3;
    // One of the two wanted parts is in the stock before the window opens, so just gaiola:santo is
    // left to buy.
    window.rq.receberItem({ cat: "emb", id: "ref" });
    window.rq.abrir("internet", { cat: "gaiola", pecas: ["gaiola:santo", "emb:ref"] });
  });
  const acesos = page.locator(".pedidas .btn.pri");
  // A click fails when its locator matches more than one element, so this also shows that a single
  // "Adicionar" is lit. Once pressed, the light has to move on to "Fechar pedido".
  await acesos.filter({ hasText: "Adicionar" }).click();
  await acesos.filter({ hasText: "Fechar pedido" }).click();
  expect((await jogo(page)).carrinho).toEqual([{ cat: "gaiola", id: "santo", qtd: 1 }]);
  await fecha();
});
