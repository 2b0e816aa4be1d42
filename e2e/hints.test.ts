/*
 * Follows hints through one game on a phone: the first is closed by a tap, the second by Escape
 * and the third by its button after the save was taken away. The steps build on each other in one
 * page, and after each the test checks that nothing but the hint reacted.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";
import { passa, sossego } from "../tools/driver";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test("a hint shows once, one tap closes it and does nothing else, and no hint outlives its game", async () => {
  const { page, erros, fecha } = await navegador.abre({
    janela: "celular",
    // An init script runs before the page's own scripts, so the flag is there when the game
    // starts.
    antes: (p) => p.addInitScript("window.__forcaDicas = true"),
  });
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    rq.S.flags["ato1"] = true;
    rq.irModo("hub");
  });
  const balao = page.locator(".ensina-balao");
  await balao.waitFor();
  expect(await balao.innerText()).toContain("Perdeu o rumo?");

  // On the framed card itself.
  const alvo = (await page.locator(".ensina-foco").boundingBox())!;
  await sossego(page);
  await page.touchscreen.tap(alvo.x + alvo.width / 2, alvo.y + alvo.height / 2);
  await balao.waitFor({ state: "detached" });
  // The tap landed on the middle of the framed card, yet no window opened; the hint is noted as
  // seen.
  expect(await page.evaluate(() => [window.rq.janela, window.rq.S.vistas])).toEqual([null, { hub_passo: 1 }]);

  await page.evaluate(() => window.rq.abrir("oficina"));
  await balao.waitFor();
  await page.keyboard.press("Escape");
  // Escape took away the hint alone: the window underneath is still open.
  expect([await balao.count(), await page.evaluate(() => window.rq.janela)]).toEqual([0, "oficina"]);

  // Whatever became of the game meanwhile: the screen is free again.
  await page.evaluate(() => window.rq.ensina("x", null, "Título", "Texto"));
  await balao.waitFor();
  await sossego(page);
  // Nothing else asks for the game while it is away.
  await passa(page, 0);
  // The save goes while the hint is still up, so its button has to work without one.
  await page.evaluate(() => window.rq.poeS(null));
  await page.getByRole("button", { name: "Entendi" }).click();
  expect(await page.locator(".ensina").count()).toBe(0);
  expect(erros).toEqual([]);
  await fecha();
});
