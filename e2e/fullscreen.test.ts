/*
 * Checks the fullscreen button against the browser's real fullscreen state: entered and left with
 * the button, ended from outside, and refused. The page shows just the button and a line of text,
 * which must survive it all. As fullscreen changes arrive later than the click, the tests wait for
 * the button's sign before going on.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test("fullscreen's button follows every change, and a screen with unsaved input isn't rebuilt", async () => {
  const { page, fecha } = await navegador.abre();
  await page.evaluate(() => {
    const { btnTelaCheia, el, poeModo, UI } = window.rq;
    poeModo("cena");
    UI.replaceChildren(btnTelaCheia("do-teste")!, el("p", { id: "fala" }, "Vai encarar?"));
  });
  const botao = page.locator(".do-teste");
  const aviso = page.locator("#tc-caiu");
  expect(await botao.textContent()).toBe("⛶");

  await botao.click();
  await page.waitForFunction(() => document.querySelector(".do-teste")?.textContent === "⤡");
  expect(await botao.getAttribute("aria-pressed")).toBe("true");

  // Left with the game's own button: nothing to explain.
  await botao.click();
  await page.waitForFunction(() => document.querySelector(".do-teste")?.textContent === "⛶");
  expect(await aviso.count()).toBe(0);

  // The browser lets go by itself, and no key is held.
  await page.evaluate(() => Object.defineProperty(navigator, "keyboard", { value: undefined, configurable: true }));
  await botao.click();
  await page.waitForFunction(() => document.querySelector(".do-teste")?.textContent === "⤡");
  // Goes past the game's button, so the game learns of it only from the change itself and has to
  // show the notice.
  await page.evaluate(() => document.exitFullscreen());
  await aviso.waitFor();
  // textContent joins the sentence and the labels of both buttons without a space.
  expect(await aviso.textContent()).toBe(
    "Saiu da tela cheia. No navegador o Esc sempre tira dela; para fechar janelas, use o ✕.⛶ Voltar✕",
  );
  await aviso.getByRole("button", { name: "⛶ Voltar" }).click();
  await page.waitForFunction(() => document.fullscreenElement && !document.querySelector("#tc-caiu"));
  // A redraw of the mode would have dropped this paragraph, which only the test put there.
  expect(await page.locator("#fala").textContent()).toBe("Vai encarar?");
  await fecha();
});

test("a browser that refuses is told about", async () => {
  const { page, fecha } = await navegador.abre();
  await page.evaluate(async () => {
    // Replaced on the element itself before the toggle is called; awaiting the toggle lets the
    // refusal be handled before the message is read.
    document.documentElement.requestFullscreen = () => Promise.reject(new TypeError("não"));
    await window.rq.alternaTelaCheia();
  });
  expect(await page.locator("#toasts").textContent()).toBe("O navegador não deixou entrar em tela cheia");
  await fecha();
});
