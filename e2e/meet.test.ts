/*
 * Follows the player to places on the map and watches the cover that is shown on arrival: when it
 * comes, what ends it and when it stays away. Every test starts from noMapa, which prepares the
 * game and opens the map, and then travels by tap or by a direct call. The first one goes on
 * through a whole evening at the meet and reloads the page, to compare the saved night with the
 * one played.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type Abertura, abreNavegador, type Navegador, noTitulo } from "../tools/browser";
import { comCarretinha } from "../tools/city-screens";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

/** On the map, on a night with a meet; a car on slick tyres, and another one that can tow it. */
async function noMapa(o?: Abertura) {
  const aberto = await navegador.abre(o);
  await aberto.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 7, visual: rq.padraoJogador() });
    Object.assign(rq.S, { dia: 5, ato: 2, nivel: 4, money: 60_000 });
    rq.buildOf("fernao").pneu = "slick";
  });
  await comCarretinha(aberto.page);
  // The map is opened last, when the night, the car and its trailer are already in place.
  await aberto.page.evaluate(() => {
    window.rq.irModo("hub");
    window.rq.viajar("mapa");
  });
  return aberto;
}

const capa = (page: Page) => page.locator(".chegada");
const donos = (page: Page) => page.locator("button.encontro-vaga > b").allTextContents();

test("a night at the meet by thumb: towed there, skipped, the hood opened, and the same people after a reload", async () => {
  const { page, erros, fecha } = await noMapa({ janela: "celular" });
  await page.locator('[data-lugar="patio"]').tap();
  await capa(page).waitFor();
  expect(await page.locator(".toast").first().textContent()).toContain("chegou sem gastar o pneu");
  // A tap anywhere on the cover skips it; the cars behind can be used once it is gone.
  await capa(page).tap();
  await capa(page).waitFor({ state: "detached" });

  // Names in the order of their places, kept for the comparison after the reload.
  const vieram = await donos(page);
  expect(vieram).toHaveLength(8);
  await page.locator("button.encontro-vaga").first().tap();
  await page.getByRole("heading", { name: vieram[0] }).waitFor();
  await page.locator("button.encontro-vaga.eu").tap();
  await page.getByRole("button", { name: "Abrir o capô" }).tap();
  await page.getByRole("button", { name: "Ficar até o fim: ver o carro da noite" }).tap();
  await page.getByText("O encontro de hoje acabou.").waitFor();
  expect(await page.locator(".patio-tag.ouro").count()).toBe(1);
  // Neither the way there nor the evening has worn the slicks.
  expect(await page.evaluate(() => window.rq.condDe("fernao", "pneu"))).toBe(100);

  await page.reload();
  await noTitulo(page);
  await page.locator("#m-continuar").tap();
  // Back to the meet by a direct call, on the same night that was saved.
  await page.evaluate(() => {
    window.rq.irModo("hub");
    window.rq.irAoPatio();
  });
  // The same names in the same order: the guests aren't drawn anew when the game is loaded.
  expect(await donos(page)).toEqual(vieram);
  expect(await page.locator(".patio-tag.ouro").count()).toBe(1);
  // She has already arrived tonight, so the cover isn't shown a second time.
  expect(await capa(page).count()).toBe(0);
  expect(erros).toEqual([]);
  await fecha();
});

test("the key that opened a race doesn't end the scene of the arrival, the next one does", async () => {
  const { page, fecha } = await noMapa();
  await page.evaluate(() => window.rq.abrirCorrida({ tipo: "treino", local: "pista" }));
  await capa(page).waitFor();
  // With repeat set, this is the event that a key sends while it is still held down from before.
  await page.evaluate(() => dispatchEvent(new KeyboardEvent("keydown", { key: "Enter", repeat: true })));
  expect(await capa(page).count()).toBe(1);
  // A fresh press, and a key that does nothing else: even that one ends the scene.
  await page.keyboard.press("Shift");
  expect(await capa(page).count()).toBe(0);
  await fecha();
});

test("who wants no movement is told of the trip, not shown it", async () => {
  // The browser reports the system setting for reduced motion, and the game has to go by it.
  const { page, fecha } = await noMapa({ contexto: { reducedMotion: "reduce" } });
  await page.evaluate(() => window.rq.irAoPatio());
  expect(await capa(page).count()).toBe(0);
  // The trip itself still happens, and the message carries what the cover would have shown.
  expect(await page.locator(".toast").first().textContent()).toContain("na carretinha do");
  await fecha();
});
