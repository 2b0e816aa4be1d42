/*
 * Plays the end of a run in a browser page: the result after a broken engine, with its instant
 * rebuild for diamonds, and the summary of a free outing. One browser serves the whole group,
 * while each test opens and closes its own page. The first two tests jump to the result through
 * `quebra`, which sets the state inside the page; the third drives with the keys.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** A run that ended with a broken engine, in a garage with these diamonds. */
const quebra = (page: Page, diamantes: number) =>
  page.evaluate((diamantes) => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "<b>Ana</b>", numero: 7, visual: {} });
    rq.S.diamantes = diamantes;
    // Both hooks work on `rq.S.diamantes`, so the purse that pays is the one the tests read back.
    rq.ganchos.diamantes = () => rq.S.diamantes ?? 0;
    rq.ganchos.gastarDiamantes = (n) => {
      rq.S.diamantes = (rq.S.diamantes ?? 0) - n;
      return true;
    };
    Object.assign(rq.buildOf("fernao"), { turbo: "t50", alim: "inj", internos: "forj4" });
    rq.abrirCorrida({ tipo: "evento", local: "pista", titulo: "Desafio" });
    // Must be set before the run is ended, as the result is drawn from this state.
    rq.race!.s.broke = "Biela fora.";
    rq.fimDaPassada();
  }, diamantes);

test("the banner gives way to the slip, and a rebuild is sold once", async () => {
  const { page, fecha } = await navegador.abre({ janela: "celular" });
  await quebra(page, 9);
  // On a slow machine the banner goes by itself before a finger finds it.
  const faixa = page.locator(".faixa-fim", { hasText: "Xii, quebrô!" });
  // A missed tap is accepted if the banner is gone in the end; one that stays still fails the
  // test.
  await faixa.tap({ timeout: 1500 }).catch(() => faixa.waitFor({ state: "detached" }));
  const slip = page.locator(".timeslip");
  // The tags can be read as text because the nickname was not parsed as markup.
  await expect.poll(() => slip.textContent()).toContain("<b>Ana</b> #7");
  expect(await slip.textContent()).toContain("Retífica: R$\u00a03.300");

  await page.evaluate(() => {
    // Holding on to the element lets the second click reach it even if the first sale removed it.
    // 9 - 4 leaves 5; a second sale would leave 1.
    const botao = document.querySelector<HTMLElement>(".ofertas .btn")!;
    botao.click();
    botao.click();
  });
  expect(await page.evaluate(() => [window.rq.S.diamantes, window.rq.S.quebrado])).toEqual([5, {}]);
  expect(await page.locator(".ofertas .btn").count()).toBe(0);
  await fecha();
});

test("too few diamonds leave the result where it is", async () => {
  const { page, fecha } = await navegador.abre();
  await quebra(page, 1);
  await page.keyboard.press("Escape");
  // The price is 4 and the purse holds 1, hence the 3 missing in the next message.
  await page.getByText("Retífica na hora · 4 💎").click();
  await page.getByText("Faltam 3 💎").waitFor();
  expect(await page.evaluate(() => [window.rq.S.diamantes, window.rq.race?.fase])).toEqual([1, "fim"]);
  await page.keyboard.press("Escape");
  expect(await page.evaluate(() => window.rq.race)).toBeNull();
  await fecha();
});

test("an outing is timed by the meter and ends in its summary", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.evaluate(() => {
    window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    window.rq.OPC.cambio = "auto";
    window.rq.entrarLivre();
  });
  await page.keyboard.down("w");
  await page.waitForFunction(() => window.rq.race?.livre?.melhor.t60);
  await page.keyboard.up("w");
  await page.keyboard.down("s");
  await page.waitForFunction(() => window.rq.race?.livre?.parado);
  await page.keyboard.up("s");
  await page.keyboard.press("Escape");
  await page.getByText("1 saída medida na sessão.").waitFor();
  await page.getByRole("button", { name: "Continuar andando" }).click();
  expect(await page.evaluate(() => window.rq.race?.livre?.parado)).toBe(true);
  await page.keyboard.press("Escape");
  await page.keyboard.press("Escape");
  expect(await page.evaluate(() => [window.rq.race, window.rq.modo])).toEqual([null, "hub"]);
  expect(erros).toEqual([]);
  await fecha();
});
