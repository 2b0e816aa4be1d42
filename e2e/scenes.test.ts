/*
 * Plays story scenes in a real browser and checks how skipping, late loading and keys move them
 * on. Scenes are pushed onto rq.fila and tocarFila plays them; its callback opens the "quadro"
 * window, so the calendar dialog or the hub mode is the sign that the queue has ended. The browser
 * is shared by the tests, while each test opens and closes a page of its own.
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

/** A new game with R$ 499, and a friend who bets with whoever has more. */
async function comAposta(o?: Abertura) {
  const aberto = await navegador.abre(o);
  await aberto.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    // One short of the limit in the queue below: 499 >= 500 is false and 499 < 500 is true, so of
    // the two lines with a choice just "Sem dinheiro?" comes up.
    rq.S.money = 499;
    rq.fila.push([
      { cena: "garagem", palco: ["juninho"], se: () => true },
      { cena: "posto", palco: ["galego"], se: () => false },
      { q: "juninho", t: "Só eu e você, {apelido}. ".repeat(20) },
      {
        q: "juninho",
        t: "Quinhentos?",
        se: () => rq.S.money >= 500,
        escolha: [{ t: "Topo", efeito: { aposta: 500 } }],
      },
      { q: "juninho", t: "Sem dinheiro?", se: () => rq.S.money < 500, escolha: [{ t: "Fica para a próxima" }] },
    ]);
    rq.tocarFila(() => rq.abrir("quadro"));
  });
  return aberto;
}

const fala = (page: Page) => page.locator(".fala-txt").innerText();
const cena = (page: Page) => page.evaluate(() => [window.rq.cenaAtual?.cena, window.rq.modo, window.rq.janela]);

test("skipping stops at the choice that counts, and leaves it to the player", async () => {
  const { page, erros, fecha } = await comAposta();
  const pula = page.getByRole("button", { name: "Pular cena" });
  await pula.click();
  expect(await pula.isVisible()).toBe(false);
  // The button is hidden at a choice, so the skip is called directly: even then the line and its
  // scene must stay.
  await page.evaluate(() => window.rq.pularCena());
  expect(await fala(page)).toBe("Sem dinheiro?");
  expect(await cena(page)).toEqual(["garagem", "cena", null]);
  await page.getByRole("button", { name: "Fica para a próxima" }).click();
  await page.getByRole("dialog", { name: "Calendário de desafios" }).waitFor();
  expect(await cena(page)).toEqual([undefined, "hub", "quadro"]);
  expect(erros).toEqual([]);
  await fecha();
});

test("a scene of a late act waits for its words, also if their script fails at first", async () => {
  let faltam = 1;
  const { page, fecha } = await navegador.abre({
    // The first request finds 1 > 0 and is aborted, the second finds 0 and goes through, leaving
    // -1. A value below zero later proves that the game asked a second time.
    antes: (page) => page.route("**/scenes-*.js", (r) => (faltam-- > 0 ? r.abort() : r.continue())),
  });
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    rq.esqueceCenas();
    rq.fila.push("h29_inicio");
    rq.tocarFila(() => rq.abrir("quadro"));
  });
  await page.locator(".fala-txt", { hasText: /\S/ }).waitFor();
  expect(faltam).toBeLessThan(0);
  await page.getByRole("button", { name: "Pular cena" }).click();
  await page.getByRole("dialog", { name: "Calendário de desafios" }).waitFor();
  await fecha();
});

test("a key goes on letter by letter, line by line, and a held one never chooses", async () => {
  const { page, fecha } = await comAposta();
  await page.locator(".fala").waitFor();
  await sossego(page);
  expect(await page.locator(".fala-resto").count()).toBe(1);
  // The long line is still being spelled out here. The first key completes it, and the next one
  // moves on.
  await page.keyboard.press("Space");
  expect(await page.locator(".fala-resto").count()).toBe(0);
  expect((await fala(page)).trim()).toBe("Só eu e você, Ana. ".repeat(20).trim());
  await page.keyboard.down("Enter");
  expect(await fala(page)).toBe("Sem dinheiro?");
  // Enter has not been released, so these presses arrive as repeats of a held key. If they
  // counted, the sole choice would be taken and the text would change.
  for (let i = 0; i < 3; i++) await page.keyboard.down("Enter");
  expect(await fala(page)).toBe("Sem dinheiro?");
  await page.keyboard.up("Enter");
  await sossego(page);
  await page.keyboard.press("Enter");
  expect((await cena(page))[1]).toBe("hub");
  await fecha();
});
