/*
 * Follows an update through the desktop game, with a test shell in place of the real one.
 * `poeSituacao` tells the page what state the update is in, the tests read what the screens say
 * and press their buttons, and `feitos` lists what the shell was asked to do. They cover the
 * switch itself, a save that fails, the places where the player must not be disturbed, and the
 * news shown afterwards.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type Abertura, abreNavegador, type Navegador } from "../tools/browser";
import { comCascaDeTeste, poeSituacao } from "../tools/update-screens";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/**
 * Moves the page's clock on by this many milliseconds and then lets it run freely again.
 */
const passa = (page: Page, ms: number): Promise<void> =>
  page.evaluate(async (ms) => {
    await window.rqTempo!.passa(ms);
    window.rqTempo!.solta();
  }, ms);

const PRONTA = { fase: "pronta", versao: "9.9.9" } as const;

/** On the title, with a game, in a desktop shell that updates itself. */
async function noTitulo(o: Abertura = {}) {
  // `antes` stands after the spread, so the test shell is installed whatever the caller passes in.
  const jogo = await navegador.abre({ ...o, antes: comCascaDeTeste });
  const { page } = jogo;
  await page.evaluate(() => {
    window.rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    window.rq.abrirTitulo();
  });
  const feitos = () => page.evaluate(() => window.__ota!.feitos);
  return { ...jogo, feitos };
}

test("the title's lights follow a new version, and one press saves the game and opens it", async () => {
  const { page, erros, fecha, feitos } = await noTitulo({ janela: "celular" });
  const placa = page.locator("#ota-titulo");
  expect(await placa.isVisible()).toBe(false);
  await poeSituacao(page, { fase: "baixando", versao: "9.9.9", progresso: 50 });
  expect(await placa.textContent()).toBe("Versão 9.9.9 chegando\u00a0· 50%");
  // At 50 percent four amber lights are lit.
  expect(await placa.locator(".ambar.acesa").count()).toBe(4);

  await poeSituacao(page, PRONTA);
  // A tap on the words only explains what to do; the button beside them makes the switch.
  await placa.locator(".ota-frase").tap();
  await page.getByText("Versão 9.9.9 pronta: toque em ATUALIZAR para trocar agora").waitFor();
  await page.getByRole("button", { name: "Depois" }).tap();
  await placa.getByRole("button", { name: "VERDE! ATUALIZAR" }).tap();
  await page.getByText("O jogo foi salvo. Ele abre de novo em alguns segundos.").waitFor();
  // The restart comes after the message, so it is waited for before the list is read.
  await page.waitForFunction(() => window.__ota!.feitos.includes("reinicia"));
  expect(await feitos()).toContain("confirma 2.0.0");
  expect(erros).toEqual([]);
  await fecha();
});

test("a game that can't be saved goes on in this version", async () => {
  const { page, fecha, feitos } = await noTitulo();
  // Put in place once the game exists, so only the save before the switch fails.
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error("cheio");
    };
  });
  await poeSituacao(page, PRONTA);
  await page.getByRole("button", { name: "VERDE! ATUALIZAR" }).click();
  await page.getByText("O jogo não foi salvo, por isso a versão nova espera.").waitFor();
  // Gives a restart that was merely delayed time to show up. Neither the switching screen nor the
  // request may be there.
  await passa(page, 1000);
  expect([await page.locator("#ota-troca").count(), (await feitos()).includes("reinicia")]).toEqual([0, false]);
  await fecha();
});

test("a ready version is told once, and never in a scene or a race", async () => {
  const { page, fecha } = await noTitulo();
  const aviso = page.locator("#ota-aviso");
  // The scene comes first, then the version, so the notice has to be held back. Even a direct call
  // to `trocar` is turned down with `false`.
  await page.evaluate(() => window.rq.poeModo("cena"));
  await poeSituacao(page, PRONTA);
  expect(await page.evaluate(() => window.rq.OtaTela.trocar())).toBe(false);
  await page.getByText("Termine o que está fazendo").waitFor();
  await passa(page, 2500);
  expect(await aviso.count()).toBe(0);

  // Back in the hub the notice that was kept is shown.
  await page.evaluate(() => window.rq.irModo("hub"));
  await aviso.getByRole("button", { name: "depois" }).click();
  // The same version is reported again after "depois": no second notice, but the workshop's button
  // still offers it.
  await poeSituacao(page, PRONTA);
  expect(await aviso.count()).toBe(0);
  expect(await page.locator("#ota-oficina button").getAttribute("aria-label")).toBe("Versão 9.9.9 pronta");
  await fecha();
});

test("after an update the title tells once what is new, and never to a new player", async () => {
  // The stored text is JSON, which is why the version carries its own quotes and a player who has
  // seen none is "null". It is written before the game reads it.
  const vista = (versao: string) => (p: Page) =>
    p.addInitScript((v) => localStorage.setItem("rq2_versao_vista", v), versao);
  const { page, fecha } = await navegador.abre({ antes: vista('"1.9.0"') });
  await page.getByText("Você está na 2.0.0").waitFor();
  await page.getByRole("button", { name: "Fechar" }).click();
  // Opening the title again must not bring the news back; the 1500 ms leave time for it to appear
  // if it did.
  await page.evaluate(() => window.rq.abrirTitulo());
  await passa(page, 1500);
  expect(await page.getByText("Você está na 2.0.0").isVisible()).toBe(false);
  await fecha();

  const outro = await navegador.abre({ antes: vista("null") });
  await passa(outro.page, 1500);
  expect(await outro.page.getByText("Você está na 2.0.0").isVisible()).toBe(false);
  await outro.fecha();
});
