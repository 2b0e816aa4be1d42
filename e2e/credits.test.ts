/*
 * Plays through the credits screen in a browser that is opened before the tests and shared by
 * them. Each test takes a page from it and closes that page itself at the end. One goes through
 * the tabs, the notes laid over them and the way back; the other answers the supporters' address
 * itself and counts how often it is asked.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test("credits: last tab, notes over them, and back one thing at a time", async () => {
  const { page, erros, fecha } = await navegador.abre();
  await page.locator("#m-creditos").click();
  await page.getByRole("tab", { name: "Onde queremos chegar" }).click();
  await page.getByRole("button", { name: "Novidades da versão" }).click();
  const notas = page.locator("#modal .sobre-versao > b");
  expect([await notas.count(), await notas.first().innerText(), await notas.last().innerText()]).toEqual([
    12,
    "v2.0.0 Beta (atual)",
    "v1.8.2",
  ]);
  await page.keyboard.press("Escape");
  // The first Escape takes away only the notes; the mode shows that the credits are still there
  // for the second one to leave.
  expect(await page.evaluate(() => window.rq.modo)).toBe("creditos");
  await page.keyboard.press("Escape");
  await page.locator("#m-creditos").click();
  expect(await page.getByRole("tab", { selected: true }).innerText()).toBe("Onde queremos chegar");

  await page.getByRole("tab", { name: "Equipe" }).click();
  // decode() rejects for a picture that can't be loaded, so a broken file fails here. Promise.all
  // keeps the order of the page, which the list below relies on.
  const desenhados = page
    .locator(".sobre img")
    .evaluateAll((todas) =>
      Promise.all(todas.map((img) => (img as HTMLImageElement).decode().then(() => (img as HTMLImageElement).alt))),
    );
  expect(await desenhados).toEqual(["Tarvo Game Studios", "Retrato de Tarcísio Lemos", "Retrato de Volnei Prado"]);
  expect(erros).toEqual([]);
  await fecha();
});

test("a service that doesn't know the supporters is asked once", async () => {
  let pedidos = 0;
  const { page, fecha } = await navegador.abre({
    antes: (p) =>
      p.route("**/apoio/apoiadores", (rota) => {
        // The handler runs in the test's process, so a plain variable can count.
        pedidos++;
        return rota.fulfill({ status: 404, body: "[]" });
      }),
  });
  await page.evaluate(() => {
    const { irModo, RQ_CONFIG } = window.rq;
    RQ_CONFIG.apoio = { api: `${location.origin}/apoio/`, apoiadores: ["A", { nome: "B", plano: "lenda" }] };
    irModo("creditos");
  });
  for (const aba of ["O jogo", "Equipe"]) await page.getByRole("tab", { name: aba }).click();
  // After the 404 the configured names still show, and B, who has a plan, comes before A although
  // listed second.
  expect(await page.locator(".sobre-corpo .chip").allTextContents()).toEqual(["B", "A"]);
  expect(pedidos).toBe(1);
  await fecha();
});
